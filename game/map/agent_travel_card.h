#pragma once
#include "game/rewards/usable_data.h"

#include <QList>

namespace Game::Agent {

// Brings the agent anywhere at once.
struct AgentTravelCard : IUsableData {
    Server::CardType Type() const override { return Server::CardType::AGENT_INSTANT_TRAVEL; }
    UsableDataPtr AfterUse() const override { return withOneLess(*this, &AgentTravelCard::Travels); }

    qint32 Travels = 0;  // that are left
    QList<Engine::DateTime> Usages;
};

}  // namespace Game::Agent
