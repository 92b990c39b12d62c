#include "core/session/backend_change.h"

#include "engine/async/waits.h"

namespace BackendCalls {

Engine::Task<> Refresh::Run() const
{
    try {
        co_await start();
    } catch (const Engine::Abandoned&) {
        throw;
    } catch (...) {
        Engine::MainLoop::logError("refreshing after a change", std::current_exception());
    }
}

Engine::Task<> refresh(Afterwards afterwards)
{
    co_await Engine::delay(afterwards.Wait);
    for (const std::vector<Refresh>& step : afterwards.Steps) {
        std::vector<Engine::Task<>> running;
        for (const Refresh& one : step)
            running.push_back(one.Run());
        co_await Engine::whenAll(std::move(running));
    }
}

}  // namespace BackendCalls
