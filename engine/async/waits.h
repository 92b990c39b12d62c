#pragma once
#include "engine/async/main_loop.h"
#include "engine/async/task.h"

#include <tuple>
#include <variant>
#ifndef Q_MOC_RUN

namespace Engine {

// Waits end with true, or with false by the next frame once the token has fired. They follow the steady clock and go on
// while the object that waits is hidden.
Task<bool> nextFrame(CancellationToken token = {});
Task<bool> endOfFrame(CancellationToken token = {});
// 0 s or less is done at once.
Task<bool> delay(double seconds, CancellationToken token = {});
// Tested at once, then once a frame, and no more when the owner of the task that waits is gone.
Task<bool> until(std::function<bool()> condition, CancellationToken token = {});

// Over when all have ended; only then is the first error raised. Results by position.
template <class T>
Task<std::vector<T>> whenAll(std::vector<Task<T>> tasks)
{
    std::vector<T> results;
    std::exception_ptr error;
    for (const Task<T>& task : tasks) {
        try {
            results.push_back(co_await task);
        } catch (...) {
            if (!error)
                error = std::current_exception();
        }
    }
    if (error)
        std::rethrow_exception(error);
    co_return results;
}
Task<> whenAll(std::vector<Task<>> tasks);

namespace Detail {
template <class T>
Task<> endOf(Task<T> task)
{
    static_cast<void>(co_await task);
}
template <class T>
auto resultOf(const Task<T>& task)
{
    if constexpr (std::is_void_v<T>)
        return std::monostate();
    else
        return task.result();
}
}  // namespace Detail

// The same for tasks of several kinds:  const auto [card, holders] = co_await whenAll(GetCard(id), GetHolders(id));
template <class... T>
auto whenAll(Task<T>... tasks) -> Task<std::tuple<decltype(Detail::resultOf(tasks))...>>
{
    co_await whenAll(std::vector<Task<>>{Detail::endOf(tasks)...});
    co_return std::make_tuple(Detail::resultOf(tasks)...);
}

// A run of a task that is hosted by an object and ends when the object is no longer live, by its handle, or with all
// routines of the host. Stopped from inside, it runs on to its next wait.
class Routine {
public:
    Routine() = default;
    void stop() const
    {
        if (m_state)
            m_state->stopped = true;
    }
    bool isRunning() const { return m_state && !m_state->stopped && !m_task.isDone(); }
    const Task<>& task() const { return m_task; }

private:
    friend Routine startRoutine(const Owner* host, const std::function<Task<>()>& start);
    std::shared_ptr<RoutineState> m_state;
    Task<> m_task;
};

// `start` calls a member coroutine of the host: startRoutine(this, [this] { return blink(); }).
Routine startRoutine(const Owner* host, const std::function<Task<>()>& start);

}  // namespace Engine
#endif
