/*
 * Gives full screens their common behaviour: a cancellation source and payload for each visit,
 * defaults for the name and root, and the answer to the back key. OnWillEnter starts a visit and
 * OnExit cancels its work. Debug builds also watch the keyboard for a screenshot key.
 */
#include "ui/navigation/screen/screen_canvas.h"

#include "engine/device/folders.h"
#include "engine/device/screen_facts.h"
#include "engine/text/logging.h"
#include "engine/ui/input/input.h"
#include "ui/navigation/screens_controller.h"

#include <QDir>

namespace UI {

ScreenCanvas::ScreenCanvas(QQuickItem* parent) : Canvas(parent), cts(this) {}

void ScreenCanvas::OnInstantiated(int sortOrder) { setOrder(sortOrder); }

void ScreenCanvas::OnWillEnter(const Game::ScreenPayloadPtr& payload)
{
    // OnExit has cancelled the old source, so each visit needs a fresh one; otherwise its work
    // would be cancelled from the start.
    cts = Engine::CancellationSource(this);
    visitPayload = payload;
}

void ScreenCanvas::OnExit() { cts.cancel(); }

void ScreenCanvas::OnBackButtonPress()
{
    // The same key press also reaches the top flyout through the navigator, so going back here as
    // well would do two things at once. Flyouts that are already closing do not count.
    if (ScreensController::Instance()->OpenFlyouts().empty())
        goBack();
}

QSizeF ScreenCanvas::ScreenSize() const { return root ? root->rectSize() : rectSize(); }

void ScreenCanvas::onCreated()
{
    Canvas::onCreated();
    if (screenName.isEmpty())
        screenName = name();
    // A root set by the layout wins; without one and without children it stays null, and
    // ScreenSize falls back to the canvas itself.
    if (const auto children = childObjects(); !root && !children.empty())
        root = children.front();
#ifndef NDEBUG
    setTicking(true);
#endif
}

// For those who work on the program: S takes a picture, unless a text field has the keyboard.
void ScreenCanvas::onLateFrame(float frameTime)
{
    Canvas::onLateFrame(frameTime);
#ifndef NDEBUG
    const Engine::Input& input = Engine::Input::instance();
    if (input.focus() || !input.isKeyPressed(Qt::Key_S))
        return;
    const QString folder = Engine::Folders::persistentData() + QStringLiteral("/Screenshots");
    const QSize size = Engine::ScreenFacts::instance().size.value();
    QDir().mkpath(folder);
    // A screen named Map at 1080 by 1920 gives Map_1080x1920.png, so a later picture of the same
    // screen and size takes the same file name.
    const QString file = QStringLiteral("%1/%2_%3x%4.png").arg(folder, name()).arg(size.width()).arg(size.height());
    if (!Engine::ScreenFacts::instance().screenshot().save(file))
        Engine::Log::warning("Could not write {0}", file);
#endif
}

}  // namespace UI
