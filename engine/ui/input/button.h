#pragma once
#include "engine/reactive/event.h"
#include "engine/ui/input/control.h"

namespace Engine {

class Button : public Engine::Control, public ClickReceiver {
    Q_OBJECT
    QML_ELEMENT

public:
    using Control::Control;

    Event<> onClick;

    // As if it were tapped: nothing while it cannot be used.
    void click();
    void onPointerClick(const PointerEvent& event) override;
};

}  // namespace Engine
