#pragma once
#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <utility>

namespace Engine {

// The end of something, told once. Copies share the same life.
// Hooks run in the order in which they were added; one that is added after the end runs at once.
class Life {
public:
    using Hook = std::function<void()>;

    // Takes a hook back. Does nothing when the hook has run.
    class Link {
    public:
        Link() = default;
        void cut();

    private:
        friend class Life;
        std::weak_ptr<void> m_life;
        std::uint64_t m_id = 0;
    };

    Life();
    bool ended() const { return m_state->ended; }
    Link atEnd(Hook hook) const;
    void end() const;

private:
    friend class Link;
    struct State {
        bool ended = false;
        std::uint64_t lastId = 0;
        std::map<std::uint64_t, Hook> hooks;
    };
    std::shared_ptr<State> m_state;
};

// Something that tasks, subscriptions, listeners, tweens and timers hang on, and end with.
// Services are owners by deriving from it; objects of the scene have it through Behaviour.
class Owner {
public:
    Owner() = default;
    virtual ~Owner() { endLife(); }
    Owner(const Owner&) = delete;
    Owner& operator=(const Owner&) = delete;

    const Life& life() const { return m_life; }
    // Ends with the next disabling (for an owner that cannot be disabled: with its life).
    const Life& shownLife() const { return m_shown; }
    // Ends with being shown, or with stopAllRoutines.
    const Life& routineLife() const;
    // Called from inside one, that one runs on to its next wait. Routines that are started afterwards run.
    void stopAllRoutines() const;

protected:
    // Ends what hangs on being shown, and begins anew.
    void endShownLife()
    {
        const Life ended = std::exchange(m_shown, Life());
        ended.end();
    }
    void endLife()
    {
        m_shown.end();
        m_life.end();
    }

private:
    Life m_life;
    Life m_shown;
    mutable std::optional<Life> m_routines;
    mutable Life::Link m_routinesEnd;
};

// Wraps a callback that is given away: without the owner the call does nothing.
template <class F>
auto guard(const Owner* owner, F function)
{
    return [life = owner->life(), function = std::move(function)](auto&&... arguments) mutable {
        if (!life.ended())
            function(std::forward<decltype(arguments)>(arguments)...);
    };
}

}  // namespace Engine
