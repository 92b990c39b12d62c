#include "desktopbackend.h"

#include "clock.h"
#include "folders.h"
#include "mainloop.h"

// It knows the player again whose credentials the client has kept.
DesktopBackend::DesktopBackend() : m_server({.stateFile = Engine::Folders::persistentData() + "/backend.json"})
{
    Engine::MainLoop::instance().during(Engine::Phase::Input, [this](float) {
        m_server.setNow(Engine::DateTime::fromTicks(Engine::Clock::instance().utcTicks(), Engine::DateKind::Utc));
    });
}
