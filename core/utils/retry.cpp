/*
 * Runs an attempt again and again until it answers true, with growing pauses between; an exception
 * thrown by a repeated attempt is logged and counts as a failure.
 */
#include "core/utils/retry.h"

#include "core/utils/reload_schedule.h"
#include "engine/text/logging.h"

namespace Core {

void Retry::Start(const Attempt& attempt)
{
    if (!m_run.isRunning())
        m_run = Engine::startRoutine(this, [this, attempt] { return run(attempt); });
}

Engine::Task<> Retry::StartNow(Attempt attempt)
{
    Stop();
    // A Stop or another StartNow during the first attempt changes the count, and then no repeats
    // begin for this one.
    const int stops = m_stops;
    if (!co_await attempt() && stops == m_stops)
        Start(attempt);
}

void Retry::Stop()
{
    ++m_stops;
    m_run.stop();
}

Engine::Task<> Retry::run(Attempt attempt)
{
    bool succeeded = false;
    // Starting at 1, the pauses go by 2, 4, 8 s; starting at 0, a pause of 1 s comes first.
    for (int attempts = m_attempts; !succeeded; ++attempts) {
        co_await Engine::delay(ReloadSchedule::SecondsAfter(attempts, m_longestPause));
        try {
            succeeded = co_await attempt();
        } catch (const std::exception& error) {
            Engine::Log::exception(error);
        }
    }
}

}  // namespace Core
