#pragma once
#include "engine/object/behaviour.h"
#include "engine/reactive/event.h"
#include "engine/reactive/subscription.h"
#include "engine/ui/input/pointer.h"

namespace Dashboard {

// Tells a long press of the control that it is a component of, and again for every further period that it is held.
class LongPress : public Engine::Behaviour, public Engine::PointerDownReceiver, public Engine::PointerUpReceiver {
    Q_OBJECT
    QML_ELEMENT

public:
    using Behaviour::Behaviour;

    double Period = 1;  // seconds
    Engine::Event<> OnHeld;
    // Of the last press, so that its click can be left out.
    bool WasHeld() const { return m_wasHeld; }

    void onPointerDown(const Engine::PointerEvent& event) override;
    void onPointerUp(const Engine::PointerEvent&) override { m_ticks.clear(); }

private:
    Engine::Slot m_ticks;
    bool m_wasHeld = false;
};

}  // namespace Dashboard
