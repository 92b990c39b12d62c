/*
 * Gives a desktop player walking, skipped time and letter keys that work on other alphabets. A
 * step in each frame gathers the arrow keys into portions for the mocked receiver and looks for
 * F2, while an event filter on the window adds the Latin key for a letter of another layout. The
 * skipped hours are counted in the preferences, from which SkipAgain() moves the clock in a later
 * run.
 */
#include "app/desktop/desktop_keys.h"

#include "app/client.h"
#include "engine/async/clock.h"
#include "engine/async/main_loop.h"
#include "engine/device/platform.h"
#include "engine/device/preferences.h"
#include "engine/object/scene.h"
#include "engine/ui/input/input.h"
#include "map/location/gps_mock_service_helper.h"

#include <QKeyEvent>
#include <QWindow>

namespace App {

namespace {

const QString SKIPPED_HOURS = QStringLiteral("DESKTOP_SKIPPED_HOURS");

}  // namespace

DesktopKeys::DesktopKeys(QWindow& window, bool canSkipTime) : m_window(window)
{
    window.installEventFilter(this);
    Engine::MainLoop::instance().during(Engine::Phase::Frame, Engine::guard(this, [this, canSkipTime](float frameTime) {
                                            // Without a phone's pose the set position does it by itself.
                                            if (!Engine::Platform::instance().isEditor())
                                                walk(frameTime);
                                            if (canSkipTime && Engine::Input::instance().isKeyPressed(Qt::Key_F2))
                                                skipAnHour();
                                        }));
}

void DesktopKeys::SkipAgain()
{
    // The clock is moved by this much, not set to it, so a second call in one run would skip the
    // hours twice.
    Engine::Clock::instance().advance(std::chrono::hours(Engine::Preferences::instance().integer(SKIPPED_HOURS)));
}

bool DesktopKeys::eventFilter(QObject*, QEvent* event)
{
    // By their place, as X11 and Wayland number it.
    static const QHash<quint32, Qt::Key> letters{{25, Qt::Key_W}, {38, Qt::Key_A}, {39, Qt::Key_S},
                                                 {40, Qt::Key_D}, {26, Qt::Key_E}, {41, Qt::Key_F}};
    if (event->type() != QEvent::KeyPress && event->type() != QEvent::KeyRelease)
        return false;
    const auto* const key = static_cast<QKeyEvent*>(event);
    // Latin characters have codes below 0x100 and need no help. On a Russian layout the key with
    // scan code 25 gives 0x426, so W is pressed in its place.
    const bool isLatin = key->key() < 0x100;
    if (const auto letter = letters.find(key->nativeScanCode());
        letter != letters.end() && !isLatin && !key->isAutoRepeat()) {
        Engine::Input& input = Engine::Input::instance();
        event->type() == QEvent::KeyPress ? input.pressKey(*letter) : input.releaseKey(*letter);
    }
    // The event still goes on to the window; the letter is added to it, not put in its place.
    return false;
}

void DesktopKeys::walk(float frameTime)
{
    using Map::GPSMockServiceHelper;
    m_walked += GPSMockServiceHelper::ArrowKeys() * frameTime;
    m_sinceFix += frameTime;
    // m_sinceFix also grows while nobody walks, so the first step after a rest is told at once and
    // only the following ones are gathered.
    if (m_walked.isNull() || m_sinceFix < GPSMockServiceHelper::SECONDS_BETWEEN_MOVEMENTS / 2)
        return;
    m_sinceFix = 0;
    // The sum is emptied as it is handed over, so that no stretch is walked twice.
    GPSMockServiceHelper::Walk(std::exchange(m_walked, {}));
}

// As if the player had put the phone away for that long.
void DesktopKeys::skipAnHour()
{
    const int hours = Engine::Preferences::instance().integer(SKIPPED_HOURS) + 1;
    Engine::Preferences::instance().setInteger(SKIPPED_HOURS, hours);
    m_window.setTitle(QString("%1 (+%2 h)").arg(Client::NAME).arg(hours));
    // The focus goes before the clock jumps and comes back a moment later, so the game sees a
    // return after an absence and not a leap in the middle of play.
    Engine::Scene::instance().setFocused(false);
    Engine::Clock::instance().advance(std::chrono::hours(1));
    Engine::MainLoop::instance().after(0.1, [] { Engine::Scene::instance().setFocused(true); });
}

}  // namespace App
