/*
 * Builds waits out of a TaskSource and the main loop: a loop callback keeps the source and sets it
 * later, while the caller gets its task. A wait gives true when it has run its course and false
 * when its token was cancelled. Routines use the current routine instead: it is set while the
 * first coroutine starts, so that the promises created there can pick it up.
 */
#include "engine/async/waits.h"

namespace Engine {

std::shared_ptr<RoutineState> exchangeCurrentRoutine(std::shared_ptr<RoutineState> routine);

namespace {

// Makes one test in the next frame and, if the condition is not met, queues itself again with the
// same source.
void testEachFrame(const TaskSource<bool>& source, std::function<bool()> condition, CancellationToken token)
{
    MainLoop::instance().nextFrame([source, condition = std::move(condition), token]() mutable {
        // Checked before the condition, which may refer to an object that went with the waiting
        // coroutine.
        if (token.isCancelled() || source.isAbandoned()) {
            source.set(false);
            return;
        }
        bool met = false;
        try {
            met = condition();
        } catch (...) {
            // The error goes to whoever awaits the task, instead of ending in the loop's log.
            source.fail(std::current_exception());
            return;
        }
        if (met)
            source.set(true);
        else
            testEachFrame(source, std::move(condition), std::move(token));
    });
}

}  // namespace

Task<bool> nextFrame(CancellationToken token)
{
    TaskSource<bool> source;
    // The token is read when the call runs, so a cancelled wait also ends in that frame, not
    // earlier.
    MainLoop::instance().nextFrame([source, token] { source.set(!token.isCancelled()); });
    return source.task();
}

Task<bool> endOfFrame(CancellationToken token)
{
    TaskSource<bool> source;
    MainLoop::instance().atEndOfFrame([source, token] { source.set(!token.isCancelled()); });
    return source.task();
}

Task<bool> delay(double seconds, CancellationToken token)
{
    TaskSource<bool> source;
    if (token.isCancelled() || seconds <= 0) {
        source.set(!token.isCancelled());
        return source.task();
    }
    // The link is cut when the time has passed, so that a token that lives long does not gather old waits.
    auto link = std::make_shared<Life::Link>();
    // Only the timer keeps the waiter: the waiter keeps its token, and the two would outlive a cleared loop together.
    const auto waiter = std::make_shared<TaskSource<bool>>(source);
    auto ticket = MainLoop::instance().after(seconds, [waiter, link] {
        link->cut();
        waiter->set(true);
    });
    *link = token.onCancel([known = std::weak_ptr(waiter), ticket]() mutable {
        // Locked before the cancel, which may release the timer's call and with it the last strong
        // reference to the waiter.
        const auto waiter = known.lock();
        ticket.cancel();
        if (waiter)
            MainLoop::instance().post([waiter] { waiter->set(false); });
    });
    return source.task();
}

Task<bool> until(std::function<bool()> condition, CancellationToken token)
{
    TaskSource<bool> source;
    if (token.isCancelled())
        source.set(false);
    else if (condition())
        source.set(true);
    else
        testEachFrame(source, std::move(condition), std::move(token));
    return source.task();
}

Task<> whenAll(std::vector<Task<>> tasks)
{
    std::exception_ptr error;
    // The tasks are already running, so awaiting them in turn costs no extra time: delays of 1, 3
    // and 2 s are over after 3 s.
    for (const Task<>& task : tasks) {
        try {
            co_await task;
        } catch (...) {
            // The error kept is the first by position in the list, not by time; Abandoned is
            // caught here too.
            if (!error)
                error = std::current_exception();
        }
    }
    if (error)
        std::rethrow_exception(error);
}

Routine startRoutine(const Owner* host, const std::function<Task<>()>& start)
{
    Routine routine;
    routine.m_state = std::make_shared<RoutineState>();
    routine.m_state->host = host;
    // Held weakly, so that the host does not keep the state of runs that nobody uses any more.
    host->routineLife().atEnd([state = std::weak_ptr(routine.m_state)] {
        if (const auto running = state.lock())
            running->stopped = true;
    });
    // Current only during start, so that tasks the caller begins afterwards do not join this
    // routine.
    auto outer = exchangeCurrentRoutine(routine.m_state);
    routine.m_task = start();
    exchangeCurrentRoutine(std::move(outer));
    return routine;
}

}  // namespace Engine
