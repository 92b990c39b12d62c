#include "core/utils/retry.h"

#include "core/utils/part_of_pause.h"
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
    int pause = 0;
    while (!succeeded) {
        pause = std::clamp(2 * pause, m_firstPause, m_longestPause);
        co_await Engine::delay(pause * partOfPause()());
        try {
            succeeded = co_await attempt();
        } catch (const std::exception& error) {
            Engine::Log::exception(error);
        }
    }
}

}  // namespace Core
