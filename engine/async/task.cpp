/*
 * Takes a suspended coroutine from its wait to its resumption or its destruction. An awaiter puts
 * a Continuation into a Waiting list; the side that gives the result calls finish, which empties
 * the list and resumes its entries in order, with each coroutine's routine made current while it
 * runs. A coroutine whose owner has ended or whose routine was stopped is destroyed instead, and
 * whoever waits for it gets Abandoned.
 */
#include "engine/async/task.h"

#include "engine/async/main_loop.h"

namespace Engine {
namespace {

std::shared_ptr<RoutineState> currentRoutine;

}  // namespace

std::shared_ptr<RoutineState> exchangeCurrentRoutine(std::shared_ptr<RoutineState> routine)
{
    return std::exchange(currentRoutine, std::move(routine));
}

namespace Detail {

struct Continuation::Held {
    std::coroutine_handle<> handle;
    PromiseBase* promise = nullptr;

    ~Held()
    {
        if (!handle)
            return;
        // Moved out first, because destroying the handle frees the promise together with the
        // frame.
        const std::shared_ptr<StateBase> state = std::move(promise->base);
        const std::shared_ptr<Waiting> waiting = std::move(promise->waiting);
        handle.destroy();
        // Keeps ~StateBase from logging Abandoned as an error that nobody awaited.
        state->observed = true;
        // Not from here: this may be the middle of somebody's destructor.
        const auto abandon = [state, waiting] { state->fail(std::make_exception_ptr(Abandoned())); };
        if (waiting->list.empty())
            abandon();
        else
            MainLoop::instance().post(abandon);
    }
};

Continuation::Continuation(std::coroutine_handle<> handle, PromiseBase* promise) : m_held(std::make_shared<Held>())
{
    m_held->handle = handle;
    m_held->promise = promise;
}

void Continuation::resume() const
{
    // Emptying the shared handle makes a second resume through another copy do nothing, and keeps
    // ~Held from destroying a coroutine that is already running.
    const std::coroutine_handle<> handle = std::exchange(m_held->handle, nullptr);
    if (!handle)
        return;
    PromiseBase* const promise = m_held->promise;
    if (promise->isOver()) {
        const std::shared_ptr<StateBase> state = std::move(promise->base);
        const std::shared_ptr<Waiting> waiting = std::move(promise->waiting);
        handle.destroy();
        state->observed = true;
        state->fail(std::make_exception_ptr(Abandoned()));
        return;
    }
    // Tasks started while the coroutine runs read the current routine in their promise; the
    // previous one is put back because resumes can nest.
    auto outer = exchangeCurrentRoutine(promise->routine);
    handle.resume();
    exchangeCurrentRoutine(std::move(outer));
}

bool Continuation::isOver() const { return !m_held->handle || m_held->promise->isOver(); }

// An empty list does not count as abandoned: a source that nobody has awaited yet is still wanted.
bool Waiting::isAbandoned() const { return !list.empty() && std::ranges::all_of(list, &Continuation::isOver); }

StateBase::~StateBase()
{
    if (error && !observed)
        MainLoop::logError("a task", error);
}

void StateBase::finish()
{
    done = true;
    const std::shared_ptr<Waiting> waiters = waiting.lock();
    const std::vector<Continuation> resumed = waiters ? std::exchange(waiters->list, {}) : std::vector<Continuation>();
    for (const Continuation& continuation : resumed)
        continuation.resume();
}

void StateBase::fail(std::exception_ptr reason)
{
    error = std::move(reason);
    finish();
}

void StateBase::rethrow()
{
    if (error)
        std::rethrow_exception(error);
}

PromiseBase::PromiseBase() = default;

PromiseBase::PromiseBase(const Owner& owner) : owned(true), life(owner.life())
{
    // A helper task of the routine's own host stops with the routine; a service's call goes on.
    if (currentRoutine && currentRoutine->host == &owner)
        routine = currentRoutine;
}

}  // namespace Detail
}  // namespace Engine
