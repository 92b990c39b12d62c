/*
 * Implements the game's rewards interface as asynchronous calls that each hand back an
 * Engine::Task. Coins and influence follow the same path: a call for the config, a call for an ad
 * token, and a claim that takes a token. The two ad configs are also offered as streams, which
 * come from mirrors built with the matching config calls.
 */
#pragma once

#include "core/session/mirror.h"
#include "game/changes.h"
#include "game/rewards/rewards_service.h"

namespace Rewards {

class RewardsService : public Game::IRewardsService {
public:
    RewardsService();
    // Required by the interface but empty, so calling it subscribes to nothing and leaves the
    // registry untouched.
    void HookIntoEvents(Core::ServiceRegistry&) override {}

    // The mirror is converted to a stream on return, so callers see the stream type and not the
    // mirror behind it.
    Engine::Stream<AdsConfig> CoinsAdsConfig() const override { return coinsAdsConfig; }
    Engine::Stream<AdsConfig> InfluenceAdsConfig() const override { return influenceAdsConfig; }

    Engine::Task<CoinsConfigResponse> GetCoinsForAdsConfig(Token ct) override;
    Engine::Task<AdTokenResponse> GetFreeCoinsForAdsToken(Token ct) override;
    Engine::Task<AdClaimResponse> PostClaimCoinsForAds(QString token, Token ct) override;
    Engine::Task<InfluenceConfigResponse> GetInfluenceForAdsConfig(Token ct) override;
    Engine::Task<AdTokenResponse> GetFreeInfluenceForAdsToken(Token ct) override;
    Engine::Task<AdClaimResponse> PostClaimInfluenceForAds(QString token, Token ct) override;
    Engine::Task<FreeBoostResponse> GetFreeBoost(Token ct) override;
    Engine::Task<BoostClaimResponse> PostClaimFreeBoost(Token ct) override;
    Engine::Task<LevelUpResponse> GetLevelUp(Token ct) override;
    Engine::Task<LevelUpClaimResponse> PostClaimLevelUpReward(Token ct) override;
    Engine::Task<LevelUpDoubleResponse> PostDoubleLevelUpReward(Token ct) override;
    Engine::Task<ChestDoubleResponse> PostDoubleChestReward(QString chestID, Token ct) override;
    Engine::Task<SpeedUpResponse> PostConstructionDurationSpeedUp(QString venueId, Token ct) override;
    Engine::Task<SpeedUpResponse> PostConstructionPercentSpeedUp(QString venueId, Token ct) override;
    Engine::Task<SpeedUpResponse> GetConstructionStatus(QString venueId, Token ct) override;
    Engine::Task<SpeedUpResponse> PostSpeedUpDuration(QString venueId, Token ct) override;
    Engine::Task<SpeedUpResponse> PostSpeedUpPercent(QString venueId, Token ct) override;
    Engine::Task<SpeedUpResponse> GetPaperWorkStatus(QString venueId, Token ct) override;

private:
    QString REWARDS_URL;
    // The pointer names the interface's method; as that is virtual, a call through it on this
    // object runs the override declared above.
    Core::BackendCalls::Mirror<AdsConfig> coinsAdsConfig{&IRewardsService::GetCoinsForAdsConfig, Game::Holds::Videos};
    Core::BackendCalls::Mirror<AdsConfig> influenceAdsConfig{&IRewardsService::GetInfluenceForAdsConfig,
                                                             Game::Holds::Videos};
};

}  // namespace Rewards
