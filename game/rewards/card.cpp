/*
 * Gives a card its artwork by type from the inventory configuration, and compares cards by class
 * and id.
 */
#include "game/rewards/card.h"

#include "core/config/artwork/inventory_config.h"
#include "core/session/game_session.h"

namespace Game {

Card::Card(const QString& id, Server::CardType type) : Id(id)
{
    // Without the configuration Asset keeps its default, and the card is still constructed.
    if (const auto* const config = Core::GameSession::Configs().GetConfig<Core::InventoryConfig>())
        Asset = config->Configs().value(type).Asset;
}

// On polymorphic references typeid yields the runtime class, so equal ids of different kinds do
// not match.
bool Card::Equals(const Card& other) const { return typeid(*this) == typeid(other) && Id == other.Id; }

}  // namespace Game
