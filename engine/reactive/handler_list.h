#pragma once
#include <cstddef>
#include <functional>
#include <memory>
#include <unordered_map>
#include <vector>

namespace Engine {

// The handlers of an event in their order, whatever its arguments. Finding one among thousands costs no more than among
// ten: all pictures of a map may listen to one event.
class HandlerList {
public:
    struct Handler {
        // Equal handlers have equal keys. A fixed one is never removed.
        explicit Handler(const void* key, bool fixed) : key(key), fixed(fixed) {}
        virtual ~Handler() = default;

        const void* const key;
        const bool fixed;
        bool removed = false;

    private:
        friend class HandlerList;
        std::size_t place = 0;
    };
    using Test = std::function<bool(const Handler&)>;

    void add(std::shared_ptr<Handler> handler);
    // The first one with this key that passes.
    Handler* find(const void* key, const Test& test) const;
    void remove(Handler& handler);
    void removeIf(const Test& test);

    bool isEmpty() const { return m_handlers.size() == m_gaps; }
    // With gaps where some were removed.
    const std::vector<std::shared_ptr<Handler>>& all() const { return m_handlers; }

private:
    void closeGaps();

    std::vector<std::shared_ptr<Handler>> m_handlers;
    std::size_t m_gaps = 0;
    // Only a long list has one.
    std::unique_ptr<std::unordered_multimap<const void*, Handler*>> m_byKey;
};

}  // namespace Engine
