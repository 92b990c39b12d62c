/*
 * Converts the backend's answers about level-ups, doubled rewards, paperwork and rewards for ads
 * into the client's models. An absent answer is logged with the model's name and yields an empty
 * result. Most models pass through without a change to their fields; the level-up and the ad
 * config are built field by field.
 */
#include "rewards/services/reward_transformations.h"

#include "core/session/conversion.h"
#include "engine/text/logging.h"

namespace Rewards {

namespace {

void reportMissing(const char* model)
{
    Engine::Log::error("Failed to convert {0} model due to argument is null", model);
}

// Shared by the three claim conversions, which differ only in the name that is logged. There is no
// early return: an absent wire is reported and then returned as the empty result.
std::optional<Game::Rewards::LevelUpClaimedReward>
toCoins(const std::optional<Server::Reward::LevelUpClaimedReward>& wire, const char* model)
{
    if (!wire)
        reportMissing(model);
    return wire;
}

}  // namespace

std::optional<Game::Rewards::LevelUp> toLevelUp(const std::optional<Server::Reward::LevelUp>& wire)
{
    if (!wire) {
        reportMissing("LevelUp");
        return std::nullopt;
    }
    // Absent level-ups are reported but do not fail the conversion: the player id is still
    // delivered, with LevelUps left empty.
    if (!wire->LevelUps)
        reportMissing("LevelUpReward");
    return Game::Rewards::LevelUp{wire->PlayerId, wire->LevelUps};
}

std::optional<Game::Rewards::LevelUpClaimedReward>
toLevelUpClaimedReward(const std::optional<Server::Reward::LevelUpClaimedReward>& wire)
{
    return toCoins(wire, "LevelUpClaimedReward");
}

std::optional<Game::Rewards::LevelUpDoubleReward>
toLevelUpDoubleReward(const std::optional<Server::Reward::LevelUpDoubleReward>& wire)
{
    return toCoins(wire, "LevelUpDoubleReward");
}

std::optional<Game::Rewards::ChestRewardDoubleReward>
toChestRewardDoubleReward(const std::optional<Server::Reward::ChestRewardDoubleReward>& wire)
{
    return toCoins(wire, "ChestRewardDoubleReward");
}

std::optional<Game::Rewards::PaperworkSpeedUp> toPaperwork(const std::optional<Server::Reward::PaperworkSpeedUp>& wire)
{
    if (!wire)
        return Core::Conversion::failed("Faield to conver PaperworkSpeedUp model due to argument is null");
    return wire;
}

namespace {

// Returns nullopt_t rather than a particular optional, so converters with different result types
// can log and return in one statement.
std::nullopt_t missing(const char* serverModel, const char* gameModel)
{
    Engine::Log::error("Failed to convert {0} server model to {1} game model due to argument was null.", serverModel,
                       gameModel);
    return std::nullopt;
}

}  // namespace

// Serves the influence allowance as well as the coins one.
std::optional<Game::RewardConfig> toCoinsForAdsConfig(const std::optional<Server::Bank::RewardConfig>& wire)
{
    if (!wire)
        return missing("CoinsForAdsConfig", "CoinsForAdsConfig");
    // An unreadable reset date becomes a default DateTime, and the limits and the reward are still
    // delivered.
    return Game::RewardConfig{wire->LeftToWatch, wire->DailyLimit, wire->Reward,
                              Engine::DateTime::parse(wire->ResetDate).value_or(Engine::DateTime())};
}

std::optional<Game::AdToken> toCoinsForAds(const std::optional<Server::Bank::AdToken>& wire)
{
    if (!wire)
        return missing("CoinsForAds", "CoinsForAds");
    return wire;
}

std::optional<Game::ClaimReward> toClaimCoinsForAds(const std::optional<Server::Bank::ClaimReward>& wire)
{
    if (!wire)
        return missing("ClaimCoinsForAds", "ClaimCoinsForAds");
    return wire;
}

std::optional<Game::FreeBoost> toFreeBoost(const std::optional<Server::FreeBoost>& wire)
{
    if (!wire)
        return missing("FreeBoost", "ClaimCoinsForAds");
    return wire;
}

}  // namespace Rewards
