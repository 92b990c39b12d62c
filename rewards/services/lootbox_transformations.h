#pragma once

#include "game/rewards/lootbox.h"
#include "server/models/lootboxes.h"

// From the wire to the client's models. An answer without a body is logged and gives none; a kind of reward that a
// chest does not hold, and a case without promotion, are the ordinary thing and pass in silence.
namespace Rewards {

std::optional<Game::Lootboxes::LootboxConfigData>
toLootboxConfigData(const std::optional<Server::Lootboxes::LootboxConfigData>& wire);
std::optional<QList<Game::Lootboxes::PromotedLootboxData>>
toPromotedLootboxDataArray(const std::optional<QList<Server::Lootboxes::PromotedLootboxData>>& wire);
std::optional<QList<Game::Lootboxes::LootboxBundle>>
toLootboxBundles(const std::optional<QList<Server::Lootboxes::LootboxBundle>>& wire);
std::optional<Game::Lootboxes::LootboxReward>
toLootboxReward(const std::optional<Server::Lootboxes::LootboxReward>& wire);

}  // namespace Rewards
