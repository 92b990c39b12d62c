#pragma once
#include "engine/async/life.h"
#include "engine/reactive/handler_list.h"

#include <type_traits>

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

    // Equal actions have equal keys.
    const void* key() const { return m_target ? m_target->key : nullptr; }

private:
    struct Target {
        explicit Target(const void* key) : key(key) {}
        virtual ~Target() = default;
        virtual void call(A... arguments) = 0;
        virtual bool equals(const Target&) const { return false; }
        const void* const key;
    };
    struct Function : Target {
        explicit Function(std::function<void(A...)> f) : Target(this), function(std::move(f)) {}
        void call(A... arguments) override { function(arguments...); }
        std::function<void(A...)> function;
    };
    template <class Object, class Base>
    struct Method : Target {
        Method(Object* o, void (Base::*m)(A...)) : Target(o), object(o), method(m)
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
            m_handlers.add(std::make_shared<Handler>(action, false));
    }
    void remove(const Action<A...>& action)
    {
        if (HandlerList::Handler* const same = find(action, false))
            m_handlers.remove(*same);
    }
    void removeAll()
    {
        m_handlers.removeIf([](const HandlerList::Handler& handler) { return !handler.fixed; });
    }
    void removeAllBut(const Action<A...>& kept)
    {
        m_handlers.removeIf(
            [&](const HandlerList::Handler& handler) { return !handler.fixed && !(actionOf(handler) == kept); });
    }
    // Part of a template: no removal touches it.
    void addFixed(const Action<A...>& action) { m_handlers.add(std::make_shared<Handler>(action, true)); }

    bool isEmpty() const { return m_handlers.isEmpty(); }
    bool contains(const Action<A...>& action) const { return find(action, false) || find(action, true); }

    void raise(A... arguments) const
    {
        const auto handlers = m_handlers.all();
        for (const auto& handler : handlers) {
            if (handler && !handler->removed)
                actionOf (*handler)(arguments...);
        }
    }
    void operator()(A... arguments) const { raise(arguments...); }

private:
    struct Handler : HandlerList::Handler {
        Handler(const Action<A...>& given, bool fixed) : HandlerList::Handler(given.key(), fixed), action(given) {}
        const Action<A...> action;
    };
    static const Action<A...>& actionOf(const HandlerList::Handler& handler)
    {
        return static_cast<const Handler&>(handler).action;
    }
    HandlerList::Handler* find(const Action<A...>& action, bool fixed) const
    {
        return m_handlers.find(action.key(), [&](const HandlerList::Handler& handler) {
            return handler.fixed == fixed && actionOf(handler) == action;
        });
    }

    HandlerList m_handlers;
};

}  // namespace Engine
