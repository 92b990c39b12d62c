#pragma once

#include "game/rewards/reward_models.h"
#include "server/models/bank.h"
#include "server/models/rewards.h"

// From the wire to the client's models. An answer without a body is logged and gives none.
namespace Services::Rewards::RewardModelTransformation {

namespace Wire = Server::Models::Reward;

std::optional<Models::Rewards::LevelUp> ToLevelUp(const std::optional<Wire::LevelUp>& wire);
std::optional<Models::Rewards::LevelUpClaimedReward>
ToLevelUpClaimedReward(const std::optional<Wire::LevelUpClaimedReward>& wire);
std::optional<Models::Rewards::LevelUpDoubleReward>
ToLevelUpDoubleReward(const std::optional<Wire::LevelUpDoubleReward>& wire);
std::optional<Models::Rewards::ChestRewardDoubleReward>
ToChestRewardDoubleReward(const std::optional<Wire::ChestRewardDoubleReward>& wire);
std::optional<Models::Rewards::PaperworkSpeedUp> ToPaperwork(const std::optional<Wire::PaperworkSpeedUp>& wire);

}  // namespace Services::Rewards::RewardModelTransformation

namespace Services::Bank::Rewards::ModelTransformations {

namespace Wire = Server::Models::Bank;

std::optional<Models::Bank::RewardConfig> ToCoinsForAdsConfig(const std::optional<Wire::RewardConfig>& wire);
std::optional<Models::Bank::AdToken> ToCoinsForAds(const std::optional<Wire::AdToken>& wire);
std::optional<Models::Bank::ClaimReward> ToClaimCoinsForAds(const std::optional<Wire::ClaimReward>& wire);
std::optional<Models::Bank::Reward::FreeBoost> ToFreeBoost(const std::optional<Wire::Reward::FreeBoost>& wire);

}  // namespace Services::Bank::Rewards::ModelTransformations
