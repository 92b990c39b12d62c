#pragma once
#include "engine/async/life.h"

#include <functional>
#include <memory>
#include <vector>

namespace Engine {

// A handle on something that goes on until it is ended: by dispose(), or with the first of the objects that it was
// bound to. Copies share it; dropping the handle ends nothing.
class Subscription {
public:
    Subscription() = default;
    explicit Subscription(std::function<void()> atEnd);

    // The same bindings for any action, such as the release of a picture.
    static Subscription action(std::function<void()> atEnd) { return Subscription(std::move(atEnd)); }

    bool isActive() const { return m_state && !m_state->life.ended(); }
    void dispose() const;

    // Ends with the destruction of the object; at once when there is none.
    const Subscription& until(const Owner* owner) const;
    // Ends with the next disabling or the destruction of the object; at once when there is none.
    const Subscription& untilHidden(const Owner* owner) const;

private:
    struct State {
        Life life;
        std::vector<Life::Link> links;
    };
    const Subscription& bind(const Life* life) const;
    std::shared_ptr<State> m_state;
};

// Holds one subscription; a new one ends the old. Ends it on destruction.
class Slot {
public:
    Slot() = default;
    Slot(const Slot&) = delete;
    Slot& operator=(const Slot&) = delete;
    ~Slot() { m_subscription.dispose(); }
    Slot& operator=(Subscription subscription)
    {
        const Subscription old = std::exchange(m_subscription, std::move(subscription));
        old.dispose();
        return *this;
    }
    void clear() { *this = Subscription(); }
    bool isActive() const { return m_subscription.isActive(); }

private:
    Subscription m_subscription;
};

// Holds many. clear() ends them all and the bag can be used again; after dispose() whatever is added ends at once.
class Bag {
public:
    Bag() = default;
    Bag(const Bag&) = delete;
    Bag& operator=(const Bag&) = delete;
    ~Bag() { dispose(); }
    void add(Subscription subscription);
    Bag& operator+=(Subscription subscription)
    {
        add(std::move(subscription));
        return *this;
    }
    void clear();
    void dispose();

private:
    std::vector<Subscription> m_subscriptions;
    bool m_disposed = false;
};

}  // namespace Engine
