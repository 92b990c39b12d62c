#include "desktopbackend.h"

#include "clock.h"
#include "folders.h"
#include "mainloop.h"
#include "platform.h"

// It knows the player again whose credentials the client has kept. Bundles that are packed anew while the client runs
// reach it with its next look for new versions.
DesktopBackend::DesktopBackend()
    : m_server({.bundleFolder = Engine::Folders::shipped() + "/Bundles",
                .appVersion = Engine::Platform::instance().version,
                .stateFile = Engine::Folders::persistentData() + "/backend.json"})
{
    Engine::MainLoop::instance().during(Engine::Phase::Input, [this](float) {
        m_server.setNow(Engine::DateTime::fromTicks(Engine::Clock::instance().utcTicks(), Engine::DateKind::Utc));
    });
}
