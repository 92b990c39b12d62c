#pragma once

#include "game/rewards/card.h"
#include "game/rewards/chest.h"

namespace Inventory {

// Both give nothing for a kind that they do not know.
struct CardFactory {
    static Models::CardPtr CreateRewardCard(const QString& id, const ::Models::Chests::Rewards::Reward& reward);
    static Models::CardPtr CreateUsableCard(const QString& id, const UsableDataPtr& item);
};

}  // namespace Inventory
