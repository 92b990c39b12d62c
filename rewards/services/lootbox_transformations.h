#pragma once

#include "game/rewards/lootbox.h"
#include "server/models/lootboxes.h"

// From the wire to the client's models. An answer without a body is logged and gives none; a kind of reward that a
// chest does not hold, and a case without promotion, are the ordinary thing and pass in silence.
namespace Services::Lootboxes::ModelTransformations {

namespace Wire = Server::Models::Lootboxes;
namespace Client = Models::Lootboxes;

std::optional<Client::LootboxConfigData> ToLootboxConfigData(const std::optional<Wire::LootboxConfigData>& wire);
// An empty list gives none as well.
std::optional<QList<Client::PromotedLootboxData>>
ToPromotedLootboxDataArray(const std::optional<QList<Wire::PromotedLootboxData>>& wire);
std::optional<QList<Client::LootboxBundle>> ToLootboxBundles(const std::optional<QList<Wire::LootboxBundle>>& wire);
std::optional<Client::LootboxReward> ToLootboxReward(const std::optional<Wire::LootboxReward>& wire);

}  // namespace Services::Lootboxes::ModelTransformations
