#pragma once
#include "game/rewards/usable_data.h"

#include <QList>

namespace Models::Agent {

// Brings the agent anywhere at once.
struct AgentTravelCard : Inventory::IUsableData {
    Config::CardType Type() const override { return Config::CardType::AGENT_INSTANT_TRAVEL; }
    Inventory::UsableDataPtr AfterUse() const override { return withOneLess(*this, &AgentTravelCard::Travels); }

    qint32 Travels = 0;  // that are left
    QList<Engine::DateTime> Usages;
};

}  // namespace Models::Agent
