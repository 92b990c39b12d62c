#include "app/desktop/desktop_keys.h"

#include "app/client.h"
#include "engine/async/clock.h"
#include "engine/async/main_loop.h"
#include "engine/device/platform.h"
#include "engine/device/preferences.h"
#include "engine/object/scene.h"
#include "engine/ui/input/input.h"
#include "map/location/gps_mock_service_helper.h"

#include <QWindow>

namespace {

const QString SKIPPED_HOURS = QStringLiteral("DESKTOP_SKIPPED_HOURS");

}  // namespace

DesktopKeys::DesktopKeys(QWindow& window, bool canSkipTime) : m_window(window)
{
    if (canSkipTime)
        Engine::Clock::instance().advance(std::chrono::hours(Engine::Preferences::instance().integer(SKIPPED_HOURS)));
    Engine::MainLoop::instance().during(Engine::Phase::Frame, Engine::guard(this, [this, canSkipTime](float frameTime) {
                                            // Without a phone's pose the set position does it by itself.
                                            if (!Engine::Platform::instance().isEditor())
                                                walk(frameTime);
                                            if (canSkipTime && Engine::Input::instance().isKeyPressed(Qt::Key_F2))
                                                skipAnHour();
                                        }));
}

void DesktopKeys::walk(float frameTime)
{
    using Utlis::GPSMock::GPSMockServiceHelper;
    m_walked += GPSMockServiceHelper::ArrowKeys() * frameTime;
    m_sinceFix += frameTime;
    if (m_walked.isNull() || m_sinceFix < GPSMockServiceHelper::SECONDS_BETWEEN_MOVEMENTS / 2)
        return;
    m_sinceFix = 0;
    GPSMockServiceHelper::Walk(std::exchange(m_walked, {}));
}

// As if the player had put the phone away for that long.
void DesktopKeys::skipAnHour()
{
    const int hours = Engine::Preferences::instance().integer(SKIPPED_HOURS) + 1;
    Engine::Preferences::instance().setInteger(SKIPPED_HOURS, hours);
    m_window.setTitle(QString("%1 (+%2 h)").arg(Client::NAME).arg(hours));
    Engine::Scene::instance().setFocused(false);
    Engine::Clock::instance().advance(std::chrono::hours(1));
    Engine::MainLoop::instance().after(0.1, [] { Engine::Scene::instance().setFocused(true); });
}
