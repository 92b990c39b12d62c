/*
 * Declares how callers learn what adverts, boosts, new levels and speed-ups offer, and how they
 * claim it. The two streams carry the allowances for adverts, while each request is a task that
 * answers with its own response type. For an advert the order is fixed: the token request comes
 * first, and its token goes into the claim of the same currency.
 */
#pragma once

#include "core/services/service.h"
#include "engine/async/task.h"
#include "engine/reactive/stream.h"
#include "game/rewards/reward_models.h"
#include "server/response/service_response.h"

namespace Game {
// Both currencies share this type and the next, so a caller can treat their failures alike.
enum class GetFreeRewardForAdsError { NoMoreAdsToWatch = 0, Unspecified = 1 };
enum class PostClaimFreeRewardForAdsError { InvalidOrUsedToken = 0, Unspecified = 1 };
// IRewardsService has a method of the same name, which hides this type inside the class; that is
// why BoostClaimResponse spells it with Game:: in front.
enum class PostClaimFreeBoost { AlreadyBoosted = 0, NoMoreFreeBoosts = 1, Unspecified = 2 };

// What adverts and new levels earn. Claims return with the balance refreshed, whatever their outcome; only that of
// coins refreshes nothing. Speed-ups start a reload of the portfolio and do not wait for it.
class IRewardsService : public virtual Core::IService {
public:
    using Token = Engine::CancellationToken;
    using AdsConfig = std::optional<RewardConfig>;

    using CoinsConfigResponse = Server::HttpResponseWithContent<RewardConfig>;
    using InfluenceConfigResponse = Server::HttpResponseWithContent<RewardConfig>;
    using AdTokenResponse = Server::HttpResponseWithContent<AdToken, GetFreeRewardForAdsError>;
    using AdClaimResponse = Server::HttpResponseWithContent<ClaimReward, PostClaimFreeRewardForAdsError>;
    using FreeBoostResponse = Server::HttpResponseWithContent<FreeBoost>;
    using BoostClaimResponse = Server::HttpResponseWithContent<FreeBoost, Game::PostClaimFreeBoost>;
    using LevelUpResponse = Server::HttpResponseWithContent<Rewards::LevelUp>;
    using LevelUpClaimResponse = Server::HttpResponseWithContent<Rewards::LevelUpClaimedReward>;
    using LevelUpDoubleResponse = Server::HttpResponseWithContent<Rewards::LevelUpDoubleReward>;
    using ChestDoubleResponse = Server::HttpResponseWithContent<Rewards::ChestRewardDoubleReward>;
    using SpeedUpResponse = Server::HttpResponseWithContent<Rewards::PaperworkSpeedUp>;

    // What is left of the day's allowance.
    virtual Engine::Stream<AdsConfig> CoinsAdsConfig() const = 0;
    // The same type as the stream for coins, so the compiler does not notice when the two are
    // swapped. Subscribers must expect an empty value.
    virtual Engine::Stream<AdsConfig> InfluenceAdsConfig() const = 0;

    // After each advert a token is asked for and handed back at once, for one claim.
    virtual Engine::Task<CoinsConfigResponse> GetCoinsForAdsConfig(Token ct) = 0;
    virtual Engine::Task<AdTokenResponse> GetFreeCoinsForAdsToken(Token ct) = 0;
    // The token is passed by value, so a task that is still running does not depend on the
    // caller's string.
    virtual Engine::Task<AdClaimResponse> PostClaimCoinsForAds(QString token, Token ct) = 0;
    virtual Engine::Task<InfluenceConfigResponse> GetInfluenceForAdsConfig(Token ct) = 0;
    virtual Engine::Task<AdTokenResponse> GetFreeInfluenceForAdsToken(Token ct) = 0;
    virtual Engine::Task<AdClaimResponse> PostClaimInfluenceForAds(QString token, Token ct) = 0;

    // The query and the claim both carry a FreeBoost, so one handler can take either; only the
    // claim has errors of its own.
    virtual Engine::Task<FreeBoostResponse> GetFreeBoost(Token ct) = 0;
    virtual Engine::Task<BoostClaimResponse> PostClaimFreeBoost(Token ct) = 0;

    // The list of steps in the answer is optional: LevelUpPayload treats a missing one as empty
    // and then has no range.
    virtual Engine::Task<LevelUpResponse> GetLevelUp(Token ct) = 0;
    virtual Engine::Task<LevelUpClaimResponse> PostClaimLevelUpReward(Token ct) = 0;
    // In place of the claim.
    virtual Engine::Task<LevelUpDoubleResponse> PostDoubleLevelUpReward(Token ct) = 0;
    // The doubled chest, the doubled level-up and the plain claim are aliases of one type, so only
    // the method called tells them apart.
    virtual Engine::Task<ChestDoubleResponse> PostDoubleChestReward(QString chestID, Token ct) = 0;

    // These six answer with the same type, so the result of a speed-up can replace a status
    // fetched before.
    virtual Engine::Task<SpeedUpResponse> PostConstructionDurationSpeedUp(QString venueId, Token ct) = 0;
    virtual Engine::Task<SpeedUpResponse> PostConstructionPercentSpeedUp(QString venueId, Token ct) = 0;
    virtual Engine::Task<SpeedUpResponse> GetConstructionStatus(QString venueId, Token ct) = 0;
    virtual Engine::Task<SpeedUpResponse> PostSpeedUpDuration(QString venueId, Token ct) = 0;
    virtual Engine::Task<SpeedUpResponse> PostSpeedUpPercent(QString venueId, Token ct) = 0;
    virtual Engine::Task<SpeedUpResponse> GetPaperWorkStatus(QString venueId, Token ct) = 0;
};

}  // namespace Game
