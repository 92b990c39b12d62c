/*
 * Sets the server's time from the engine's clock in each frame's input phase.
 */
#include "standin.h"

#include "clock.h"
#include "mainloop.h"

StandIn::StandIn()
{
    Engine::MainLoop::instance().during(Engine::Phase::Input, [this](float) {
        m_server.setNow(Engine::DateTime::fromTicks(Engine::Clock::instance().utcTicks(), Engine::DateKind::Utc));
    });
}
