#pragma once

#include "game/rewards/card.h"
#include "game/rewards/chest.h"

namespace Rewards {

// Both give nothing for a kind that they do not know.
struct CardFactory {
    static Game::CardPtr CreateRewardCard(const QString& id, const Game::Reward& reward);
    static Game::CardPtr CreateUsableCard(const QString& id, const Game::UsableDataPtr& item);
};

}  // namespace Rewards
