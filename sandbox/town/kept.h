#pragma once
#include <map>
#include <mutex>

namespace Sandbox {

// Things that are dear to make and asked for again and again, by any thread. When there are too many, it begins anew.
template <class Key, class Thing>
class Kept {
public:
    explicit Kept(std::size_t most) : m_most(most) {}

    template <class F>
    Thing get(const Key& key, const F& make)
    {
        {
            const std::lock_guard lock(m_mutex);
            if (const auto known = m_things.find(key); known != m_things.end())
                return known->second;
        }
        Thing made = make();
        const std::lock_guard lock(m_mutex);
        if (m_things.size() >= m_most)
            m_things.clear();
        return m_things.insert_or_assign(key, std::move(made)).first->second;
    }

private:
    const std::size_t m_most;
    std::mutex m_mutex;
    std::map<Key, Thing> m_things;
};

}  // namespace Sandbox
