#pragma once
#include "engine/ui/input/button.h"
#include "engine/ui/input/toggle.h"

namespace Nearby {

// Shows the player's or the agent's header of the nearby list, by the focus. Only a settled agent can be sent on.
class SwappableFlyoutHeader : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, defaultHeader)
    LAYOUT_PART(Engine::Behaviour, relocateAgentHeader)
    LAYOUT_PART(Engine::Button, relocateAgentButton)

public:
    using Behaviour::Behaviour;

protected:
    void onCreated() override;
};

// Colours a toggle's graphic by its state. In the `components` of the toggle.
class ToggleHighlight : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT

public:
    using Behaviour::Behaviour;
    void HighlightToggle(bool isOn);

protected:
    void onEnabled() override;
};

}  // namespace Nearby
