#pragma once
#include "engine/async/clock.h"
#include "engine/async/waits.h"

namespace Engine {

// Waits for a task, but not for longer than so many seconds: whether it has ended. It goes on in any case.
template <class T>
Task<bool> endsWithin(Task<T> task, double seconds, CancellationToken token = {})
{
    const auto isOver = [task, end = Clock::instance().steady() + std::chrono::duration<double>(seconds)] {
        return task.isDone() || Clock::instance().steady() >= end;
    };
    co_await until(isOver, token);
    co_return task.isDone();
}

}  // namespace Engine
