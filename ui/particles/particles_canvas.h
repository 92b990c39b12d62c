#pragma once
#include "engine/object/layout_part.h"

namespace UI {

// Where bursts are drawn, and where those that fly arrive.
class ParticlesScreenCanvas : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, spawnParent)
    LAYOUT_PART(Engine::Behaviour, influPosition)
    LAYOUT_PART(Engine::Behaviour, cashPosition)
    LAYOUT_PART(Engine::Behaviour, coinsPosition)

public:
    using Engine::Behaviour::Behaviour;
    Engine::Behaviour* SpawnParent() const { return spawnParent; }
    Engine::Behaviour* InfluPosition() const { return influPosition; }
    Engine::Behaviour* CashPosition() const { return cashPosition; }
    Engine::Behaviour* CoinsPosition() const { return coinsPosition; }
};

// Places the targets where the top bar shows the amounts.
class ParticlesBar : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, cashButton)
    LAYOUT_PART(Engine::Behaviour, coinsButton)
    LAYOUT_PART(Engine::Behaviour, influenceButton)

public:
    using Engine::Behaviour::Behaviour;

protected:
    void onCreated() override;

private:
    void arrange();
};

}  // namespace UI
