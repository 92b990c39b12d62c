#include "rewards/services/reward_transformations.h"

#include "core/session/conversion.h"

namespace Services::Rewards::RewardModelTransformation {

namespace {

void reportMissing(const char* model) { qCritical("Failed to convert %s model due to argument is null", model); }

std::optional<Models::Rewards::LevelUpClaimedReward> toCoins(const std::optional<Wire::LevelUpClaimedReward>& wire,
                                                             const char* model)
{
    if (!wire)
        reportMissing(model);
    return wire;
}

}  // namespace

std::optional<Models::Rewards::LevelUp> ToLevelUp(const std::optional<Wire::LevelUp>& wire)
{
    if (!wire) {
        reportMissing("LevelUp");
        return std::nullopt;
    }
    if (!wire->LevelUps)
        reportMissing("LevelUpReward");
    return Models::Rewards::LevelUp{wire->PlayerId, wire->LevelUps};
}

std::optional<Models::Rewards::LevelUpClaimedReward>
ToLevelUpClaimedReward(const std::optional<Wire::LevelUpClaimedReward>& wire)
{
    return toCoins(wire, "LevelUpClaimedReward");
}

std::optional<Models::Rewards::LevelUpDoubleReward>
ToLevelUpDoubleReward(const std::optional<Wire::LevelUpDoubleReward>& wire)
{
    return toCoins(wire, "LevelUpDoubleReward");
}

std::optional<Models::Rewards::ChestRewardDoubleReward>
ToChestRewardDoubleReward(const std::optional<Wire::ChestRewardDoubleReward>& wire)
{
    return toCoins(wire, "ChestRewardDoubleReward");
}

std::optional<Models::Rewards::PaperworkSpeedUp> ToPaperwork(const std::optional<Wire::PaperworkSpeedUp>& wire)
{
    if (!wire)
        return Conversion::failed("Faield to conver PaperworkSpeedUp model due to argument is null");
    return Models::Rewards::PaperworkSpeedUp{wire->LeftToWatch, wire->DailyLimit, wire->SpeedupDuration,
                                             wire->SpeedupPercentage, wire->ResetDate};
}

}  // namespace Services::Rewards::RewardModelTransformation

namespace Services::Bank::Rewards::ModelTransformations {

namespace {

std::nullopt_t missing(const char* serverModel, const char* gameModel)
{
    qCritical("Failed to convert %s server model to %s game model due to argument was null.", serverModel, gameModel);
    return std::nullopt;
}

}  // namespace

std::optional<Models::Bank::RewardConfig> ToCoinsForAdsConfig(const std::optional<Wire::RewardConfig>& wire)
{
    if (!wire)
        return missing("CoinsForAdsConfig", "CoinsForAdsConfig");
    return Models::Bank::RewardConfig{wire->LeftToWatch, wire->DailyLimit, wire->Reward,
                                      Engine::DateTime::parse(wire->ResetDate).value_or(Engine::DateTime())};
}

std::optional<Models::Bank::AdToken> ToCoinsForAds(const std::optional<Wire::AdToken>& wire)
{
    if (!wire)
        return missing("CoinsForAds", "CoinsForAds");
    return wire;
}

std::optional<Models::Bank::ClaimReward> ToClaimCoinsForAds(const std::optional<Wire::ClaimReward>& wire)
{
    if (!wire)
        return missing("ClaimCoinsForAds", "ClaimCoinsForAds");
    return wire;
}

std::optional<Models::Bank::Reward::FreeBoost> ToFreeBoost(const std::optional<Wire::Reward::FreeBoost>& wire)
{
    if (!wire)
        return missing("FreeBoost", "ClaimCoinsForAds");
    return wire;
}

}  // namespace Services::Bank::Rewards::ModelTransformations
