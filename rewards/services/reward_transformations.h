/*
 * Declares the conversions that RewardsService hands to its backend calls. Each takes the optional
 * wire model and returns an optional client model, so it can be passed directly as the converter
 * of a request.
 */
#pragma once

#include "game/rewards/reward_models.h"
#include "server/models/bank.h"
#include "server/models/rewards.h"

// From the wire to the client's models. An answer without a body is logged and gives none.
namespace Rewards {

// A result does not promise a reward list: LevelUps can still be empty and has to be checked.
std::optional<Game::Rewards::LevelUp> toLevelUp(const std::optional<Server::Reward::LevelUp>& wire);
std::optional<Game::Rewards::LevelUpClaimedReward>
toLevelUpClaimedReward(const std::optional<Server::Reward::LevelUpClaimedReward>& wire);
std::optional<Game::Rewards::LevelUpDoubleReward>
toLevelUpDoubleReward(const std::optional<Server::Reward::LevelUpDoubleReward>& wire);
std::optional<Game::Rewards::ChestRewardDoubleReward>
toChestRewardDoubleReward(const std::optional<Server::Reward::ChestRewardDoubleReward>& wire);
std::optional<Game::Rewards::PaperworkSpeedUp> toPaperwork(const std::optional<Server::Reward::PaperworkSpeedUp>& wire);

// Used for both free coins and free influence, whose answers have the same shape.
std::optional<Game::RewardConfig> toCoinsForAdsConfig(const std::optional<Server::Bank::RewardConfig>& wire);
std::optional<Game::AdToken> toCoinsForAds(const std::optional<Server::Bank::AdToken>& wire);
std::optional<Game::ClaimReward> toClaimCoinsForAds(const std::optional<Server::Bank::ClaimReward>& wire);
std::optional<Game::FreeBoost> toFreeBoost(const std::optional<Server::FreeBoost>& wire);

}  // namespace Rewards
