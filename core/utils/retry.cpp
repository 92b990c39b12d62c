#include "core/utils/retry.h"

#include "core/utils/reload_schedule.h"
#include "engine/text/logging.h"

namespace Auxiliary {

void Retry::start(const Attempt& attempt)
{
    if (!m_run.isRunning())
        m_run = Engine::startRoutine(this, [this, attempt] { return run(attempt); });
}

Engine::Task<> Retry::run(Attempt attempt)
{
    bool succeeded = false;
    for (int attempts = 1; !succeeded; ++attempts) {
        co_await Engine::delay(ReloadSchedule::secondsAfter(attempts));
        try {
            succeeded = co_await attempt();
        } catch (const Engine::Abandoned&) {
            co_return;
        } catch (const std::exception& error) {
            Engine::Log::exception(error);
        }
    }
}

}  // namespace Auxiliary
