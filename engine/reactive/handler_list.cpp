/*
 * Keeps handlers in order and removes them without moving the others: a removed one leaves a null
 * gap, and the gaps are closed together once they exceed half the list. A list that grows past
 * SHORT places gets an index by key, which add() and remove() keep in step until closeGaps() drops
 * it.
 */
#include "engine/reactive/handler_list.h"

#include <algorithm>

namespace Engine {

namespace {
constexpr std::size_t SHORT = 16;  // a list that is looked through faster than anything else
}

void HandlerList::add(std::shared_ptr<Handler> handler)
{
    handler->place = m_handlers.size();
    if (m_byKey)
        m_byKey->emplace(handler->key, handler.get());
    m_handlers.push_back(std::move(handler));
    if (m_byKey || m_handlers.size() <= SHORT)
        return;
    m_byKey = std::make_unique<std::unordered_multimap<const void*, Handler*>>();
    for (const auto& one : m_handlers) {
        if (one)
            m_byKey->emplace(one->key, one.get());
    }
}

HandlerList::Handler* HandlerList::find(const void* key, const Test& test) const
{
    if (m_byKey) {
        const auto [begin, end] = m_byKey->equal_range(key);
        const auto found = std::find_if(begin, end, [&](const auto& one) { return test(*one.second); });
        return found == end ? nullptr : found->second;
    }
    const auto found =
        std::ranges::find_if(m_handlers, [&](const auto& one) { return one && one->key == key && test(*one); });
    return found == m_handlers.end() ? nullptr : found->get();
}

void HandlerList::remove(Handler& handler)
{
    handler.removed = true;
    if (m_byKey) {
        const auto [begin, end] = m_byKey->equal_range(handler.key);
        m_byKey->erase(std::find_if(begin, end, [&](const auto& one) { return one.second == &handler; }));
    }
    // The last reference may be this one, and its end may come back here.
    const std::shared_ptr<Handler> last = std::move(m_handlers[handler.place]);
    // With 10 places, the sixth gap closes them all.
    if (++m_gaps > m_handlers.size() / 2)
        closeGaps();
}

void HandlerList::removeIf(const Test& test)
{
    // Walks a copy, because remove() may close gaps and so shift m_handlers under the loop.
    const auto handlers = m_handlers;
    for (const auto& handler : handlers) {
        if (handler && !handler->removed && test(*handler))
            remove(*handler);
    }
}

void HandlerList::closeGaps()
{
    std::erase(m_handlers, nullptr);
    m_gaps = 0;
    for (std::size_t i = 0; i < m_handlers.size(); ++i)
        m_handlers[i]->place = i;
    // Dropped at 8 but built at 17, so a list that hovers around either length does not rebuild
    // its index again and again.
    if (m_handlers.size() <= SHORT / 2)
        m_byKey.reset();
}

}  // namespace Engine
