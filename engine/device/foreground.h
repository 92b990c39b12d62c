#pragma once
#include "engine/async/task.h"

#include <Qt>

#include <set>

namespace Engine {

// Whether the game is in front, told to the scene as focus and pause. What waits to be written is written when it is
// not: a phone may end a program then at any time, without another word.
class Foreground {
public:
    static Foreground& instance();

    // What Qt tells between two frames. The game hears of it at once: when a phone leaves it, its frames have stopped
    // already, and the next one comes after the return.
    void hear(Qt::ApplicationState state);
    Qt::ApplicationState state() const { return m_state; }

    // Lies over the game while it lives, as what a phone's service shows does. For the fakes of such services.
    class Sheet {
    public:
        // Suspended, where it fills the screen.
        explicit Sheet(Qt::ApplicationState left = Qt::ApplicationInactive);
        ~Sheet();
        Sheet(const Sheet&) = delete;
        Sheet& operator=(const Sheet&) = delete;

    private:
        const Qt::ApplicationState m_left;
    };
    // One that the player answers at once.
    static Task<> showSheet();

private:
    Foreground() = default;
    void tell() const;

    Qt::ApplicationState m_state = Qt::ApplicationActive;
    std::multiset<Qt::ApplicationState> m_left;  // by the sheets
};

}  // namespace Engine
