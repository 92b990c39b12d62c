#pragma once
#include "engine/async/task.h"

#include <chrono>
#include <functional>

namespace Core {

// Paces a load that is asked for on every tick until it has helped: one at a time, the first at once, the next ones in
// growing pauses after the last answer.
class ReloadSchedule : public Engine::Owner {
public:
    // Answers whether it succeeded. `showError` is false after a failure: a run of failures tells the player once.
    using Reload = std::function<Engine::Task<bool>(bool showError)>;

    // Starts the load if it is due.
    void Poll(const Reload& reload);
    // The load has helped: the next one is due at once.
    void Reset();
    // Somebody else's load has failed: the next one waits as after one of its own.
    void Failed(std::chrono::nanoseconds took);

    // How long to wait after so many attempts: 2, 4, 8, 16, 30, 60 and then 120 s, or by chance down to half of that;
    // before the first one 1 s.
    static int SecondsAfter(int attempts, int longest = 120);

private:
    Engine::Task<> run(Reload reload);
    void pause(bool failed, std::chrono::nanoseconds took);

    std::chrono::nanoseconds m_due{0};
    int m_attempts = 0;
    bool m_inFlight = false;
    std::chrono::nanoseconds m_began{0};  // the load in flight, or the reset since then
    bool m_isReset = false;
    bool m_failed = false;
};

}  // namespace Core
