#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"

// The small buttons that move the map's camera, and the way to the inventory. Each stands in its button's `components`.
namespace Map {

class ActionButton : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Use one of its kinds")

public:
    using Engine::Behaviour::Behaviour;

protected:
    void onCreated() override;
    virtual void onClick() = 0;
};

// Offers the view that is not shown. The tilted one goes to the nearer of player and settled agent.
class Switch2d3dButton : public Map::ActionButton {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, icon2d)
    LAYOUT_PART(Engine::Behaviour, icon3d)

public:
    using ActionButton::ActionButton;

protected:
    void onEnabled() override;
    void onClick() override;
};

// Shows whom a click will go to.
class SwitchAgentButton : public Map::ActionButton {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, agentIcon)
    LAYOUT_PART(Engine::Behaviour, playerAvatar)

public:
    using ActionButton::ActionButton;

protected:
    void onEnabled() override;
    void onClick() override;
};

// A compass; a click turns the north up again.
class ResetMapRotationButton : public Map::ActionButton {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, needle)

public:
    using ActionButton::ActionButton;

protected:
    void onEnabled() override;
    void onClick() override;
};

class InventoryButton : public Map::ActionButton {
    Q_OBJECT
    QML_ELEMENT

public:
    using ActionButton::ActionButton;

protected:
    void onClick() override;
};

}  // namespace Map
