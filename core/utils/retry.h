#pragma once
#include "engine/async/waits.h"

namespace Core {

// Repeats what has failed until it succeeds: 2, 4, 8 … s after the last answer, or from another first pause on, up to
// the longest. Ends with whoever holds it. Where a clock ticks anyway, see ReloadSchedule.
class Retry : public Engine::Owner {
public:
    // Answers whether it succeeded.
    using Attempt = std::function<Engine::Task<bool>()>;

    explicit Retry(int longestPause = 120, int firstPause = 2) : m_longestPause(longestPause), m_firstPause(firstPause)
    {
    }

    // Does nothing while it runs already.
    void Start(const Attempt& attempt);
    // In place of what runs. The first attempt is made at once, and is all that the task waits for.
    Engine::Task<> StartNow(Attempt attempt);
    void Stop();

private:
    Engine::Task<> run(Attempt attempt);

    int m_longestPause;  // seconds
    int m_firstPause;
    Engine::Routine m_run;
    int m_stops = 0;
};

}  // namespace Core
