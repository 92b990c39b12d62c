#pragma once
#include "engine/async/waits.h"

namespace Core {

// Repeats what has failed until it succeeds, in the pauses of a ReloadSchedule up to the longest. Ends with whoever
// holds it. Where a clock ticks anyway, use a ReloadSchedule itself.
class Retry : public Engine::Owner {
public:
    // Answers whether it succeeded.
    using Attempt = std::function<Engine::Task<bool>()>;

    // With `attempts` 0 what it repeats has not been tried yet.
    explicit Retry(int longestPause = 120, int attempts = 1) : m_longestPause(longestPause), m_attempts(attempts) {}

    // Does nothing while it runs already.
    void Start(const Attempt& attempt);
    // In place of what runs. The first attempt is made at once, and is all that the task waits for.
    Engine::Task<> StartNow(Attempt attempt);
    void Stop();

private:
    Engine::Task<> run(Attempt attempt);

    int m_longestPause;  // seconds
    int m_attempts;
    Engine::Routine m_run;
    int m_stops = 0;
};

}  // namespace Core
