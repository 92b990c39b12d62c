#include "game/rewards/card.h"

#include "core/config/artwork/inventory_config.h"
#include "core/session/game_session.h"

namespace Inventory::Models {

Card::Card(const QString& id, Config::CardType type) : Id(id)
{
    if (const auto* const config = GameSession::configs().GetConfig<Config::InventoryConfig>())
        Asset = config->Configs().value(type).Asset;
}

bool Card::Equals(const Card& other) const { return typeid(*this) == typeid(other) && Id == other.Id; }

}  // namespace Inventory::Models
