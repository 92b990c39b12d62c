#pragma once
#include "engine/async/main_loop.h"
#include "engine/reactive/subscription.h"

#include <concepts>
#include <functional>
#include <memory>
#include <optional>
#include <type_traits>
#include <vector>

class QString;
class QByteArray;

namespace Engine {

template <class T>
using Handler = std::function<void(const T&)>;

// Numbers, flags and texts compare by value, objects by identity; lists and records held by value are always new.
// A value type of ours opts in with `static constexpr bool isValue = true`.
template <class T>
        struct ComparesByValue : std::bool_constant < std::is_arithmetic_v<T>
    || std::is_enum_v<T> || std::is_pointer_v<T> || std::same_as<T, QString> || std::same_as<T, QByteArray>
    || requires {
    requires T::isValue;
} > {};
template <class T>
struct ComparesByValue<std::shared_ptr<T>> : std::true_type {};
template <class T>
struct ComparesByValue<std::optional<T>> : ComparesByValue<T> {};

template <class T>
bool isSameValue(const T& a, const T& b)
{
    if constexpr (ComparesByValue<T>::value)
        return a == b;
    else
        return false;
}

// Values over time, seen from the side of those who listen. A cheap handle: copy it. Values arrive inside the
// publishing call, in the order of subscription. Bind every subscription to its object:
// stream.subscribe(...).until(this). The operators stand in operators.h.
template <class T>
class Stream {
public:
    using Value = T;
    using Start = std::function<Subscription(Handler<T>)>;

    Stream() = default;
    explicit Stream(Start start) : m_start(std::move(start)) {}
    [[nodiscard]] Subscription subscribe(Handler<T> handler) const
    {
        return m_start ? m_start(std::move(handler)) : Subscription();
    }

private:
    Start m_start;
};

namespace Detail {

// The listeners of one source. Publishing, subscribing and ending are safe during a delivery.
template <class T>
class Listeners : public std::enable_shared_from_this<Listeners<T>> {
public:
    Subscription add(Handler<T> handler)
    {
        auto listener = std::make_shared<Listener>();
        listener->handler = std::move(handler);
        m_listeners.push_back(listener);
        std::weak_ptr<Listeners> self = this->weak_from_this();
        return Subscription([self, listener] {
            listener->ended = true;
            if (const auto listeners = self.lock())
                std::erase(listeners->m_listeners, listener);
        });
    }

    // With onlyNewest, a value that was published inside this delivery ends it, so that nobody gets an older value
    // after a newer one.
    void deliver(const T& value, bool onlyNewest)
    {
        const auto self = this->shared_from_this();
        const std::uint64_t delivery = ++m_deliveries;
        const auto listeners = m_listeners;
        for (const auto& listener : listeners) {
            if (onlyNewest && delivery != m_deliveries)
                return;
            if (!listener->ended)
                listener->handler(value);
        }
    }

    bool isEmpty() const { return m_listeners.empty(); }

private:
    struct Listener {
        Handler<T> handler;
        bool ended = false;
    };
    std::vector<std::shared_ptr<Listener>> m_listeners;
    std::uint64_t m_deliveries = 0;
};

}  // namespace Detail

// Publishes every value; a new subscriber gets nothing at first.
template <class T>
class Subject {
public:
    void publish(const T& value) { m_listeners->deliver(value, false); }
    [[nodiscard]] Subscription subscribe(Handler<T> handler) const { return m_listeners->add(std::move(handler)); }
    Stream<T> stream() const
    {
        return Stream<T>([listeners = m_listeners](Handler<T> handler) { return listeners->add(std::move(handler)); });
    }
    operator Stream<T>() const { return stream(); }

private:
    std::shared_ptr<Detail::Listeners<T>> m_listeners = std::make_shared<Detail::Listeners<T>>();
};

// Remembers its last value and gives it to a new subscriber at once. Base of Replay and Property.
template <class T>
class Remembering {
public:
    bool hasValue() const { return m_state->value.has_value(); }
    // The last value; a default one when there was none.
    T value() const { return m_state->value ? *m_state->value : T(); }
    [[nodiscard]] Subscription subscribe(Handler<T> handler) const { return m_state->subscribe(std::move(handler)); }
    Stream<T> stream() const
    {
        return Stream<T>([state = m_state](Handler<T> handler) { return state->subscribe(std::move(handler)); });
    }
    operator Stream<T>() const { return stream(); }

protected:
    struct State {
        std::optional<T> value;
        std::shared_ptr<Detail::Listeners<T>> listeners = std::make_shared<Detail::Listeners<T>>();

        Subscription subscribe(Handler<T> handler)
        {
            // One handler hears all values, so that what it remembers of the first is there for the second.
            const auto shared = std::make_shared<Handler<T>>(std::move(handler));
            const Subscription subscription = listeners->add([shared](const T& next) { (*shared)(next); });
            if (!value)
                return subscription;
            try {
                (*shared)(T(*value));
            } catch (...) {
                // Nobody gets the subscription, so nobody could end it.
                subscription.dispose();
                throw;
            }
            return subscription;
        }
    };
    void store(const T& value)
    {
        const auto state = m_state;
        const T published = value;
        state->value = published;
        state->listeners->deliver(published, true);
    }
    std::shared_ptr<State> m_state = std::make_shared<State>();
};

// Publishes every value, equal or not.
template <class T>
class Replay : public Remembering<T> {
public:
    void publish(const T& value) { this->store(value); }
};

// Publishes a value that differs from the one before.
template <class T>
class Property : public Remembering<T> {
public:
    Property() = default;
    explicit Property(const T& value) { this->m_state->value = value; }
    Property(const Property&) = delete;
    Property& operator=(const Property&) = delete;

    void set(const T& value)
    {
        if (!this->hasValue() || !isSameValue(*this->m_state->value, value))
            this->store(value);
    }
    // Publishes whatever stood there before.
    void force(const T& value) { this->store(value); }
    Property& operator=(const T& value)
    {
        set(value);
        return *this;
    }
};

// A list that tells its changes, in order. A new subscriber gets nothing at first.
template <class T>
class Collection {
public:
    enum class Kind { Clear, Add, Replace, Remove };
    struct Change {
        Kind kind = Kind::Clear;
        int index = 0;
        std::optional<T> item;  // the new item; of a removal, the old one
    };

    const std::vector<T>& items() const { return m_items; }
    int size() const { return int(m_items.size()); }
    bool isEmpty() const { return m_items.empty(); }
    const T& operator[](int index) const { return m_items[std::size_t(index)]; }

    void add(const T& item)
    {
        m_items.push_back(item);
        m_changes.publish({Kind::Add, size() - 1, item});
    }
    void replace(int index, const T& item)
    {
        m_items[std::size_t(index)] = item;
        m_changes.publish({Kind::Replace, index, item});
    }
    void removeAt(int index)
    {
        const T old = m_items[std::size_t(index)];
        m_items.erase(m_items.begin() + index);
        m_changes.publish({Kind::Remove, index, old});
    }
    void clear()
    {
        m_items.clear();
        m_changes.publish({});
    }
    Stream<Change> changes() const { return m_changes.stream(); }

private:
    std::vector<T> m_items;
    Subject<Change> m_changes;
};

}  // namespace Engine
