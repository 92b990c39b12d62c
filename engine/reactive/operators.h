#pragma once
#include "engine/async/task.h"
#include "engine/reactive/event.h"
#include "engine/reactive/stream.h"

#include <deque>
#include <tuple>

namespace Engine {

template <class T, class F>
auto map(Stream<T> source, F convert)
{
    using R = std::decay_t<decltype(convert(std::declval<const T&>()))>;
    return Stream<R>([source, convert](Handler<R> handler) {
        return source.subscribe([convert, handler](const T& value) { handler(convert(value)); });
    });
}

template <class T, class F>
Stream<T> filter(Stream<T> source, F accept)
{
    return Stream<T>([source, accept](Handler<T> handler) {
        return source.subscribe([accept, handler](const T& value) {
            if (accept(value))
                handler(value);
        });
    });
}

// Leaves out what is null or absent.
template <class T>
Stream<T> present(Stream<T> source)
{
    return filter(std::move(source), [](const T& value) { return bool(value); });
}

template <class T, class F>
Stream<T> distinct(Stream<T> source, F isSame)
{
    return Stream<T>([source, isSame](Handler<T> handler) {
        auto last = std::make_shared<std::optional<T>>();
        return source.subscribe([last, isSame, handler](const T& value) {
            if (last->has_value() && isSame(**last, value))
                return;
            *last = value;
            handler(value);
        });
    });
}

template <class T>
Stream<T> distinct(Stream<T> source)
{
    return distinct(std::move(source), [](const T& a, const T& b) { return isSameValue(a, b); });
}

// Only the first value, then the subscription ends.
template <class T>
Stream<T> first(Stream<T> source)
{
    return Stream<T>([source](Handler<T> handler) {
        struct Once {
            Subscription inner;
            bool done = false;
        };
        auto once = std::make_shared<Once>();
        const Subscription inner = source.subscribe([once, handler](const T& value) {
            if (std::exchange(once->done, true))
                return;
            const Subscription ended = once->inner;
            ended.dispose();
            handler(value);
        });
        if (once->done)
            inner.dispose();
        else
            once->inner = inner;
        return inner;
    });
}

template <class T>
Stream<T> merge(std::vector<Stream<T>> sources)
{
    return Stream<T>([sources](Handler<T> handler) {
        auto inner = std::make_shared<std::vector<Subscription>>();
        for (const Stream<T>& source : sources)
            inner->push_back(source.subscribe(handler));
        return Subscription([inner] {
            for (const Subscription& subscription : *inner)
                subscription.dispose();
        });
    });
}

// Silent until every source has given a value; then the newest of each, on every change.
template <class... T>
Stream<std::tuple<T...>> combineLatest(Stream<T>... sources)
{
    using Tuple = std::tuple<T...>;
    return Stream<Tuple>([sources...](Handler<Tuple> handler) {
        auto latest = std::make_shared<std::tuple<std::optional<T>...>>();
        const auto changed = [latest, handler] {
            const bool complete = std::apply([](const auto&... one) { return (one.has_value() && ...); }, *latest);
            if (complete)
                handler(std::apply([](const auto&... one) { return Tuple(*one...); }, *latest));
        };
        auto inner = std::make_shared<std::vector<Subscription>>();
        const auto listen = [&]<std::size_t... I>(std::index_sequence<I...>) {
            (inner->push_back(sources.subscribe([latest, changed](const T& value) {
                std::get<I>(*latest) = value;
                changed();
            })),
             ...);
        };
        listen(std::index_sequence_for<T...>{});
        return Subscription([inner] {
            for (const Subscription& subscription : *inner)
                subscription.dispose();
        });
    });
}

// Posts every value: nothing is delivered inside the publishing call.
template <class T>
Stream<T> queued(Stream<T> source)
{
    return Stream<T>([source](Handler<T> handler) {
        const auto ended = std::make_shared<bool>(false);
        const Subscription inner = source.subscribe([ended, handler](const T& value) {
            MainLoop::instance().post([ended, handler, value] {
                if (!*ended)
                    handler(value);
            });
        });
        return Subscription([ended, inner] {
            *ended = true;
            inner.dispose();
        });
    });
}

// Subscribes on the next frame, and then delivers at once.
template <class T>
Stream<T> fromNextFrame(Stream<T> source)
{
    return Stream<T>([source](Handler<T> handler) {
        // A disposed bag ends what is added: the handler may end the subscription during its first delivery.
        auto inner = std::make_shared<Bag>();
        auto ended = std::make_shared<bool>(false);
        auto ticket = MainLoop::instance().nextFrame([inner, ended, source, handler] {
            inner->add(source.subscribe([ended, handler](const T& value) {
                if (!*ended)
                    handler(value);
            }));
        });
        return Subscription([inner, ended, ticket]() mutable {
            *ended = true;
            ticket.cancel();
            inner->dispose();
        });
    });
}

// What an event with one argument raises. The event must outlive the subscriptions.
template <class A>
Stream<std::decay_t<A>> fromEvent(Event<A>& event)
{
    return Stream<std::decay_t<A>>([&event](Handler<std::decay_t<A>> handler) {
        const Action<A> action(std::move(handler));
        event.add(action);
        return Subscription([&event, action] { event.remove(action); });
    });
}

// Reads a value at once and then once a frame, and reports changes.
template <class F>
auto watch(F read)
{
    using T = std::decay_t<decltype(read())>;
    return Stream<T>([read](Handler<T> handler) {
        struct Watch : std::enable_shared_from_this<Watch> {
            F read;
            Handler<T> handler;
            std::optional<T> last;
            MainLoop::Ticket ticket;
            bool ended = false;

            Watch(F f, Handler<T> h) : read(std::move(f)), handler(std::move(h)) {}
            void look()
            {
                ticket = MainLoop::instance().nextFrame([self = this->shared_from_this()] { self->look(); });
                T value = read();
                if (last && isSameValue(*last, value))
                    return;
                last = value;
                if (!ended)
                    handler(value);
            }
        };
        auto watching = std::make_shared<Watch>(read, std::move(handler));
        watching->look();
        return Subscription([watching] {
            watching->ended = true;
            watching->ticket.cancel();
        });
    });
}

// Ticks of a clock of its own for every subscriber: 0, 1, 2 and on. A tick does not wait for what the last one started;
// a stall is followed by one tick, not several. The first tick never comes inside the subscribing call.
Stream<qint64> timer(double period);                        // first tick on the next frame
Stream<qint64> interval(double period);                     // first tick after one period
Stream<qint64> interval(double firstAfter, double period);  // first tick after a delay of its own

#ifndef Q_MOC_RUN
// The first value of a stream; none when the token fired before it came.
template <class T>
Task<std::optional<T>> firstOf(Stream<T> source, CancellationToken token = {})
{
    TaskSource<std::optional<T>> result;
    if (token.isCancelled()) {
        result.set(std::nullopt);
        return result.task();
    }
    auto link = std::make_shared<Life::Link>();
    const Subscription subscription = first(source).subscribe([result, link](const T& value) {
        link->cut();
        result.set(value);
    });
    if (!result.isSet()) {
        *link = token.onCancel([result, subscription] {
            subscription.dispose();
            MainLoop::instance().post([result] { result.set(std::nullopt); });
        });
    }
    return result.task();
}
#endif

}  // namespace Engine
