/*
 * Ends subscriptions by hand or with the objects they are bound to. Copies of a handle share one
 * State, so whichever end comes first counts for them all, and dispose() then cuts the links to
 * the other owners.
 */
#include "engine/reactive/subscription.h"

namespace Engine {

Subscription::Subscription(std::function<void()> atEnd) : m_state(std::make_shared<State>())
{
    if (atEnd)
        m_state->life.atEnd(std::move(atEnd));
}

void Subscription::dispose() const
{
    if (!m_state)
        return;
    // Keeps the state alive even if the ending action destroys the handle that was called.
    const auto state = m_state;
    std::vector<Life::Link> links = std::exchange(state->links, {});
    for (Life::Link& link : links)
        link.cut();
    state->life.end();
}

const Subscription& Subscription::until(const Owner* owner) const { return bind(owner ? &owner->life() : nullptr); }

const Subscription& Subscription::untilHidden(const Owner* owner) const
{
    return bind(owner ? &owner->shownLife() : nullptr);
}

const Subscription& Subscription::bind(const Life* life) const
{
    if (!isActive())
        return *this;
    if (!life) {
        dispose();
        return *this;
    }
    // The binding keeps the subscription: nobody else needs to hold it.
    const Life::Link link = life->atEnd([subscription = *this] { subscription.dispose(); });
    if (isActive())
        m_state->links.push_back(link);
    return *this;
}

void Bag::add(Subscription subscription)
{
    if (m_disposed) {
        subscription.dispose();
        return;
    }
    // Ended ones are swept out at each add, so that a long-lived bag does not pile them up.
    std::erase_if(m_subscriptions, [](const Subscription& old) { return !old.isActive(); });
    m_subscriptions.push_back(std::move(subscription));
}

void Bag::clear()
{
    // Emptied before anything ends, so that an action may add to the bag without disturbing the
    // loop.
    const std::vector<Subscription> ended = std::exchange(m_subscriptions, {});
    for (const Subscription& subscription : ended)
        subscription.dispose();
}

void Bag::dispose()
{
    m_disposed = true;
    clear();
}

}  // namespace Engine
