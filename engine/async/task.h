#pragma once
#include "engine/async/cancellation.h"
#include "engine/async/life.h"

#include <exception>
#include <functional>
#include <memory>
#include <optional>
#include <type_traits>
#include <vector>
#ifndef Q_MOC_RUN
#include <concepts>
#include <coroutine>

namespace Engine {

// What the awaiting side gets when the awaited task ended with its owner. Never logged, and no std::exception: whoever
// handles errors must not take it for one.
struct Abandoned {};

// A run of tasks that can be stopped as one: see startRoutine in waits.h.
struct RoutineState {
    const Owner* host = nullptr;
    bool stopped = false;
};

namespace Detail {

struct PromiseBase;

// The right to resume a suspended coroutine, once. Copies share it. When the last copy goes unused (whatever it waited
// for is gone), the coroutine is destroyed with its locals, and whoever waits for it gets Abandoned.
class Continuation {
public:
    Continuation(std::coroutine_handle<> handle, PromiseBase* promise);
    void resume() const;
    // The coroutine has gone on, or its owner is gone.
    bool isOver() const;

private:
    struct Held;
    std::shared_ptr<Held> m_held;
};

// Those who wait for a result. Only the side that will give it holds them: when that side is gone, so are they.
struct Waiting {
    std::vector<Continuation> list;
    bool isAbandoned() const;
};

struct StateBase {
    StateBase() = default;
    StateBase(const StateBase&) = delete;
    virtual ~StateBase();
    // Resumes those who wait, in their order.
    void finish();
    void fail(std::exception_ptr reason);
    void rethrow();

    bool done = false;
    bool observed = false;
    std::exception_ptr error;
    std::weak_ptr<Waiting> waiting;
};

template <class T>
struct State : StateBase {
    std::optional<T> value;
    T take()
    {
        rethrow();
        if constexpr (std::is_copy_constructible_v<T>)
            return *value;
        else
            return std::move(*value);
    }
};

template <>
struct State<void> : StateBase {
    void take() { rethrow(); }
};

struct PromiseBase {
    PromiseBase();
    explicit PromiseBase(const Owner& owner);
    bool isOver() const { return (owned && life.ended()) || (routine && routine->stopped); }

    bool owned = false;
    Life life;
    std::shared_ptr<RoutineState> routine;
    std::shared_ptr<StateBase> base;
    std::shared_ptr<Waiting> waiting = std::make_shared<Waiting>();
};

template <class T>
struct TaskAwaiter {
    std::shared_ptr<State<T>> state;
    bool await_ready() const { return state->done; }
    template <class P>
    [[gnu::noinline]] void await_suspend(std::coroutine_handle<P> handle) const
    {
        // Without anybody who could end the wait, the coroutine ends here.
        const Continuation continuation(handle, &handle.promise());
        if (const auto waiting = state->waiting.lock())
            waiting->list.push_back(continuation);
    }
    T await_resume() const
    {
        state->observed = true;
        return state->take();
    }
};

// Ends the coroutine before anybody hears of it, so that no local of it is alive when the next one goes on.
struct FinalAwaiter {
    bool await_ready() const noexcept { return false; }
    template <class P>
    [[gnu::noinline]] void await_suspend(std::coroutine_handle<P> handle) const noexcept
    {
        const std::shared_ptr<StateBase> state = std::move(handle.promise().base);
        const std::shared_ptr<Waiting> waiting = std::move(handle.promise().waiting);
        handle.destroy();
        state->finish();
    }
    void await_resume() const noexcept {}
};

}  // namespace Detail

// A coroutine that runs at once, up to its first wait for something that is not done, and resumes on the main thread.
//
// A member coroutine of an Owner ends with it: it never runs again on a destroyed object, while whatever it was waiting
// for goes on. Members of services that outlive all screens are not bound to anything. A task may be left alone; an
// error that nobody awaits is logged. Pass parameters by value, and never make a capturing lambda a coroutine.
template <class T = void>
class Task {
public:
    struct promise_type;
    using Result = T;

    Task() = default;
    bool isValid() const { return bool(m_state); }
    bool isDone() const { return m_state && m_state->done; }
    // Somebody still works on it. One that went with its owner is never done.
    bool isPending() const { return m_state && !m_state->done && !m_state->waiting.expired(); }
    // The result of a task that is done; throws its error.
    T result() const
    {
        m_state->observed = true;
        return m_state->take();
    }

    static Task fromState(std::shared_ptr<Detail::State<T>> state)
    {
        Task task;
        task.m_state = std::move(state);
        return task;
    }

    Detail::TaskAwaiter<T> operator co_await() const { return {m_state}; }

private:
    std::shared_ptr<Detail::State<T>> m_state;
};

namespace Detail {

template <class T>
struct Promise : PromiseBase {
    using PromiseBase::PromiseBase;
    Task<T> start()
    {
        auto state = std::make_shared<State<T>>();
        result = state.get();
        state->waiting = waiting;
        base = state;
        return Task<T>::fromState(std::move(state));
    }
    std::suspend_never initial_suspend() const noexcept { return {}; }
    FinalAwaiter final_suspend() const noexcept { return {}; }
    void unhandled_exception() { base->error = std::current_exception(); }

    State<T>* result = nullptr;
};

template <class T>
struct ReturningPromise : Promise<T> {
    using Promise<T>::Promise;
    template <class U>
    void return_value(U&& value)
    {
        this->result->value.emplace(std::forward<U>(value));
    }
};

template <>
struct ReturningPromise<void> : Promise<void> {
    using Promise<void>::Promise;
    void return_void() const {}
};

}  // namespace Detail

template <class T>
struct Task<T>::promise_type : Detail::ReturningPromise<T> {
    promise_type() = default;
    template <std::derived_from<Owner> Self, class... Arguments>
    explicit promise_type(Self& self, Arguments&...) : Detail::ReturningPromise<T>(static_cast<const Owner&>(self))
    {
    }
    Task get_return_object() { return this->start(); }
};

// The other end of a task: somebody sets the result later. Only the first result counts.
template <class T = void>
class TaskSource {
public:
    TaskSource() { m_state->waiting = m_waiting; }
    Task<T> task() const { return Task<T>::fromState(m_state); }
    bool isSet() const { return m_state->done; }
    // Somebody has waited for it, and all who did are gone.
    bool isAbandoned() const { return m_waiting->isAbandoned(); }

    template <class... Value>
    void set(Value&&... value) const
    {
        if (m_state->done)
            return;
        if constexpr (!std::is_void_v<T>)
            m_state->value.emplace(std::forward<Value>(value)...);
        finish([](Detail::StateBase& state) { state.finish(); });
    }
    void fail(std::exception_ptr error) const
    {
        if (!m_state->done)
            finish([&](Detail::StateBase& state) { state.fail(std::move(error)); });
    }

private:
    // Whoever goes on may drop this source.
    template <class F>
    void finish(const F& end) const
    {
        const auto state = m_state;
        const auto waiting = m_waiting;
        end(*state);
    }
    std::shared_ptr<Detail::State<T>> m_state = std::make_shared<Detail::State<T>>();
    std::shared_ptr<Detail::Waiting> m_waiting = std::make_shared<Detail::Waiting>();
};

}  // namespace Engine
#else
namespace Engine {
template <class T = void>
class Task;
template <class T = void>
class TaskSource;
}
#endif
