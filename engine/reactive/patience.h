#pragma once
#include "engine/async/clock.h"
#include "engine/async/waits.h"
#include "engine/reactive/operators.h"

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

namespace Detail {
template <class T>
struct OrNothing {
    using Type = std::optional<T>;
};
template <class T>
    requires requires(const T& value) { *value, static_cast<bool>(value); }
struct OrNothing<T> {
    using Type = T;
};
}  // namespace Detail

// A value that may be missing: a pointer or an optional can say so itself.
template <class T>
using OrNothing = typename Detail::OrNothing<T>::Type;

constexpr double PATIENCE = 3;  // seconds

// What one can do without: nothing after some seconds without a value, or when the last attempt has failed, and then
// whatever comes. With 0 seconds, the first one comes inside the subscribing call in any case.
//
//     Engine::orNothing(profit->NextCollection()).subscribe(…)
template <class T>
Stream<OrNothing<T>> orNothing(Stream<T> source, double seconds = PATIENCE, Stream<bool> hasFailed = {})
{
    return Stream<OrNothing<T>>([=](Handler<OrNothing<T>> handler) {
        const auto hasBegun = std::make_shared<bool>(false);
        const Subscription values = source.subscribe([hasBegun, handler](const T& value) {
            *hasBegun = true;
            handler(value);
        });
        const auto giveUp = [hasBegun, handler](bool) {
            if (!std::exchange(*hasBegun, true))
                handler({});
        };
        if (seconds <= 0)
            giveUp(true);
        if (*hasBegun)
            return values;
        const auto isOver = map(interval(seconds), [](qint64) { return true; });
        const auto reasons = merge<bool>({isOver, filter(hasFailed, [](bool failed) { return failed; })});
        const Subscription patience = first(reasons).subscribe(giveUp);
        return Subscription([values, patience] {
            values.dispose();
            patience.dispose();
        });
    });
}

// For what also tells of its failures.
template <class Record>
    requires requires(const Record& record) { record.Stream(), record.HasFailed(); }
auto orNothing(const Record& record)
{
    return orNothing(record.Stream(), PATIENCE, record.HasFailed().stream());
}

// The same for a task, which goes on in any case.
template <class T>
Task<OrNothing<T>> orNothing(Task<T> task, double seconds = PATIENCE, CancellationToken token = {})
{
    if (co_await endsWithin(task, seconds, token))
        co_return co_await task;
    co_return OrNothing<T>();
}

}  // namespace Engine
