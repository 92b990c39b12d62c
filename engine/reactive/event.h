#pragma once
#include "engine/async/life.h"

#include <algorithm>
#include <functional>
#include <memory>
#include <type_traits>
#include <vector>

namespace Engine {

// A handler with identity. Two made from the same object and method are equal; one made from a lambda equals only its
// copies. A method of an Owner is no longer called once that owner's life has ended.
template <class... A>
class Action {
public:
    Action() = default;

    template <class Object, class Base>
    Action(Object* object, void (Base::*method)(A...))
        : m_target(std::make_shared<Method<Object, Base>>(object, method))
    {
    }

    template <class F>
        requires(std::is_invocable_v<F&, A...> && !std::is_same_v<std::decay_t<F>, Action>)
    Action(F function) : m_target(std::make_shared<Function>(std::move(function)))
    {
    }

    explicit operator bool() const { return bool(m_target); }
    void operator()(A... arguments) const
    {
        const auto target = m_target;
        if (target)
            target->call(arguments...);
    }
    friend bool operator==(const Action& a, const Action& b)
    {
        return a.m_target == b.m_target || (a.m_target && b.m_target && a.m_target->equals(*b.m_target));
    }

private:
    struct Target {
        virtual ~Target() = default;
        virtual void call(A... arguments) = 0;
        virtual bool equals(const Target&) const { return false; }
    };
    struct Function : Target {
        explicit Function(std::function<void(A...)> f) : function(std::move(f)) {}
        void call(A... arguments) override { function(arguments...); }
        std::function<void(A...)> function;
    };
    template <class Object, class Base>
    struct Method : Target {
        Method(Object* o, void (Base::*m)(A...)) : object(o), method(m)
        {
            if constexpr (std::is_base_of_v<Owner, Object>) {
                if (object)
                    life = object->life();
            }
        }
        void call(A... arguments) override
        {
            if (object && !life.ended())
                (object->*method)(arguments...);
        }
        bool equals(const Target& other) const override
        {
            const auto* same = dynamic_cast<const Method*>(&other);
            return same && same->object == object && same->method == method;
        }
        Object* object;
        void (Base::*method)(A...);
        Life life;
    };
    std::shared_ptr<Target> m_target;
};

// Handlers run inside the raising call, in the order in which they were added. An action stands in it once: adding an
// equal one moves it to the end, so binding again never doubles. During a raise a removed handler is skipped and an
// added one waits for the next raise. What a handler throws ends the raise and reaches the raiser.
template <class... A>
class Event {
public:
    Event() = default;
    Event(const Event&) = delete;
    Event& operator=(const Event&) = delete;

    void add(const Action<A...>& action)
    {
        remove(action);
        if (action)
            m_entries.push_back(std::make_shared<Entry>(Entry{action}));
    }
    void remove(const Action<A...>& action)
    {
        removeIf([&](const Entry& entry) { return !entry.fixed && entry.action == action; });
    }
    void removeAll()
    {
        removeIf([](const Entry& entry) { return !entry.fixed; });
    }
    void removeAllBut(const Action<A...>& kept)
    {
        removeIf([&](const Entry& entry) { return !entry.fixed && !(entry.action == kept); });
    }
    // Part of a template: no removal touches it.
    void addFixed(const Action<A...>& action) { m_entries.push_back(std::make_shared<Entry>(Entry{action, true})); }

    bool isEmpty() const { return m_entries.empty(); }
    bool contains(const Action<A...>& action) const
    {
        return std::any_of(m_entries.begin(), m_entries.end(),
                           [&](const auto& entry) { return entry->action == action; });
    }

    void raise(A... arguments) const
    {
        const auto entries = m_entries;
        for (const auto& entry : entries) {
            if (!entry->removed)
                entry->action(arguments...);
        }
    }
    void operator()(A... arguments) const { raise(arguments...); }

private:
    struct Entry {
        Action<A...> action;
        bool fixed = false;
        bool removed = false;
    };
    template <class F>
    void removeIf(F matches)
    {
        std::erase_if(m_entries, [&](const std::shared_ptr<Entry>& entry) {
            if (!matches(*entry))
                return false;
            entry->removed = true;
            return true;
        });
    }
    std::vector<std::shared_ptr<Entry>> m_entries;
};

}  // namespace Engine
