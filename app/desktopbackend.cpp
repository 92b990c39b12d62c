#include "desktopbackend.h"

#include "clock.h"
#include "mainloop.h"

DesktopBackend::DesktopBackend()
{
    Engine::MainLoop::instance().during(Engine::Phase::Input, [this](float) {
        m_server.setNow(Engine::DateTime::fromTicks(Engine::Clock::instance().utcTicks(), Engine::DateKind::Utc));
    });
}
