/*
 * Prints the reason and, if asked to, also shows it in a window of its own, with an event loop
 * that runs until that is closed. A QGuiApplication must exist before a call with inWindow.
 */
#include "app/desktop/refusal.h"

#include "app/client.h"
#include "app/frame_timer.h"
#include "engine/object/scene.h"
#include "engine/ui/layout/canvas.h"
#include "ui/text/extended_text.h"

#include <QGuiApplication>

#include <cstdio>

namespace App {

int refuse(const QString& reason, bool inWindow)
{
    constexpr int REFUSED = 2;
    std::fprintf(stderr, "%s\n", qPrintable(reason));
    if (!inWindow)
        return REFUSED;

    Client client(QSize(480, 960));
    Engine::Scene& scene = Engine::Scene::instance();
    auto* const page = scene.add(new Engine::Canvas, nullptr);
    auto* const notice = new UI::ExtendedText;
    notice->setStretched(true);
    notice->setMargin(96);
    notice->setAlign(Engine::Label::Center);
    notice->setVerticalAlign(Engine::Label::Middle);
    scene.add(notice, page)->SetNamedStyle(UI::TextStyle::Heading);
    notice->SetOutsideText(reason);
    client.GetWindow().show();
    // Has to live as long as the event loop below, hence a named variable and no temporary.
    const FrameTimer frames;
    QGuiApplication::exec();
    return REFUSED;
}

}  // namespace App
