#pragma once
#include "engine/object/behaviour.h"
#include "engine/reactive/event.h"

namespace Core {

// Tells services, which are no objects of the scene, that the player has left the program or is back.
class FocusTeller : public Engine::Behaviour {
    Q_OBJECT

public:
    using Engine::Behaviour::Behaviour;
    Engine::Event<bool> OnFocus;
    // Since this was made, and is not back yet.
    bool HasLeft() const { return m_hasLeft; }

protected:
    void onFocusChanged(bool focused) override
    {
        Behaviour::onFocusChanged(focused);
        m_hasLeft = !focused;
        OnFocus.raise(focused);
    }

private:
    bool m_hasLeft = false;
};

}  // namespace Core
