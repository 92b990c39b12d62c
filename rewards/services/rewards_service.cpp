#include "rewards/services/rewards_service.h"

#include "core/session/backend_calls.h"
#include "engine/async/waits.h"
#include "engine/text/addresses.h"
#include "game/account/player_service.h"
#include "game/property/portfolio_service.h"
#include "rewards/services/reward_transformations.h"

namespace Services {

namespace {

namespace AdModels = Bank::Rewards::ModelTransformations;
namespace RewardModels = Rewards::RewardModelTransformation;
using Engine::Task;

const QByteArray EMPTY_BODY("");

// The backend's refusal "nothing left, or used already" gets the call's own code.
template <class TResult>
Task<TResult> refusedAs(decltype(TResult::ErrorCode) code, Task<TResult> call)
{
    constexpr int UNPROCESSABLE = 422;
    TResult response = co_await call;
    if (response.Error && response.Error->Code == UNPROCESSABLE)
        response.ErrorCode = code;
    co_return response;
}

BackendCalls::Afterwards refreshBalance(BackendCalls::Holdings touched)
{
    return {.Steps = {{&IPlayerService::UpdateBalance}},
            .Patience = BackendCalls::Afterwards::SHORT_PATIENCE,
            .Touched = touched};
}

BackendCalls::Afterwards startPortfolioReload()
{
    const auto start = [] {
        if (auto* const portfolio = service<IPortfolioService>())
            portfolio->UpdatePortfolio({});
        return Engine::delay(0);
    };
    return {.Wait = 0, .Steps = {{start}}, .Touched = Touches::HurryWorks};
}

template <class TResult, class TConvert>
Task<TResult> claim(const QString& address, const std::optional<QByteArray>& body,
                    const Engine::CancellationToken& token, TConvert convert, BackendCalls::Afterwards afterwards)
{
    return BackendCalls::change(
        token, [&](auto sure) { return BackendCalls::post<TResult>(address, body, sure, convert); },
        std::move(afterwards));
}

Task<IRewardsService::AdTokenResponse> getAdToken(const QString& allowance, const Engine::CancellationToken& token)
{
    return refusedAs(Bank::Rewards::GetFreeRewardForAdsError::NoMoreAdsToWatch,
                     BackendCalls::get<IRewardsService::AdTokenResponse>(allowance + QStringLiteral("/ad-reward-token"),
                                                                         token, AdModels::ToCoinsForAds));
}

Task<IRewardsService::AdClaimResponse> claimAdToken(const QString& allowance, const QString& adToken,
                                                    const Engine::CancellationToken& token,
                                                    BackendCalls::Afterwards afterwards)
{
    return refusedAs(Bank::Rewards::PostClaimFreeRewardForAdsError::InvalidOrUsedToken,
                     claim<IRewardsService::AdClaimResponse>(
                         allowance + QStringLiteral("/ad-reward-token/claim"),
                         Engine::writeJson(Server::Models::Bank::PostClaimRewardForAdsBody{adToken}), token,
                         AdModels::ToClaimCoinsForAds, std::move(afterwards)));
}

Task<IRewardsService::SpeedUpResponse> speedUp(const QString& address, const Engine::CancellationToken& token)
{
    return claim<IRewardsService::SpeedUpResponse>(address, EMPTY_BODY, token, RewardModels::ToPaperwork,
                                                   startPortfolioReload());
}

QString constructionOf(const QString& venueId)
{
    return QStringLiteral("/property-levelup/") + Engine::percentEncoded(venueId);
}

QString paperworkOf(const QString& venueId) { return QStringLiteral("/paperwork/") + Engine::percentEncoded(venueId); }

constexpr QLatin1String FREE_COINS{"/free-coins"};
constexpr QLatin1String FREE_INFLUENCE{"/free-influence"};
constexpr QLatin1String BY_DURATION{"/duration"};
constexpr QLatin1String BY_PERCENTAGE{"/percentage"};

}  // namespace

RewardsService::RewardsService() : REWARDS_URL(BackendCalls::address(&Config::ServerConnectionConfig::REWARDS_URL))
{
    const auto reset = [](const AdsConfig& allowance) {
        return allowance && !allowance->ResetDate.isMinimum() ? std::optional(allowance->ResetDate.toUtc())
                                                              : std::nullopt;
    };
    coinsAdsConfig.endsAt(reset);
    influenceAdsConfig.endsAt(reset);
}

Task<IRewardsService::CoinsConfigResponse> RewardsService::GetCoinsForAdsConfig(Token ct)
{
    return coinsAdsConfig.keep(
        BackendCalls::get<CoinsConfigResponse>(REWARDS_URL + FREE_COINS, ct, AdModels::ToCoinsForAdsConfig));
}

Task<IRewardsService::AdTokenResponse> RewardsService::GetFreeCoinsForAdsToken(Token ct)
{
    return getAdToken(REWARDS_URL + FREE_COINS, ct);
}

Task<IRewardsService::AdClaimResponse> RewardsService::PostClaimCoinsForAds(QString token, Token ct)
{
    return claimAdToken(REWARDS_URL + FREE_COINS, token, ct, {.Wait = 0, .Touched = Touches::WatchForCoins});
}

Task<IRewardsService::InfluenceConfigResponse> RewardsService::GetInfluenceForAdsConfig(Token ct)
{
    return influenceAdsConfig.keep(
        BackendCalls::get<InfluenceConfigResponse>(REWARDS_URL + FREE_INFLUENCE, ct, AdModels::ToCoinsForAdsConfig));
}

Task<IRewardsService::AdTokenResponse> RewardsService::GetFreeInfluenceForAdsToken(Token ct)
{
    return getAdToken(REWARDS_URL + FREE_INFLUENCE, ct);
}

Task<IRewardsService::AdClaimResponse> RewardsService::PostClaimInfluenceForAds(QString token, Token ct)
{
    return claimAdToken(REWARDS_URL + FREE_INFLUENCE, token, ct, refreshBalance(Touches::WatchForInfluence));
}

Task<IRewardsService::FreeBoostResponse> RewardsService::GetFreeBoost(Token ct)
{
    return BackendCalls::get<FreeBoostResponse>(REWARDS_URL + QStringLiteral("/free-boost"), ct, AdModels::ToFreeBoost);
}

Task<IRewardsService::BoostClaimResponse> RewardsService::PostClaimFreeBoost(Token ct)
{
    return refusedAs(Bank::Rewards::PostClaimFreeBoost::AlreadyBoosted,
                     claim<BoostClaimResponse>(REWARDS_URL + QStringLiteral("/free-boost/claim"), std::nullopt, ct,
                                               AdModels::ToFreeBoost, refreshBalance(Touches::ClaimFreeBoost)));
}

Task<IRewardsService::LevelUpResponse> RewardsService::GetLevelUp(Token ct)
{
    return BackendCalls::get<LevelUpResponse>(REWARDS_URL + QStringLiteral("/levelup"), ct, RewardModels::ToLevelUp);
}

Task<IRewardsService::LevelUpClaimResponse> RewardsService::PostClaimLevelUpReward(Token ct)
{
    return claim<LevelUpClaimResponse>(REWARDS_URL + QStringLiteral("/levelup/claim"), EMPTY_BODY, ct,
                                       RewardModels::ToLevelUpClaimedReward, refreshBalance(Touches::ClaimLevelReward));
}

Task<IRewardsService::LevelUpDoubleResponse> RewardsService::PostDoubleLevelUpReward(Token ct)
{
    return claim<LevelUpDoubleResponse>(REWARDS_URL + QStringLiteral("/levelup/double"), EMPTY_BODY, ct,
                                        RewardModels::ToLevelUpDoubleReward, refreshBalance(Touches::DoubleReward));
}

Task<IRewardsService::ChestDoubleResponse> RewardsService::PostDoubleChestReward(QString chestID, Token ct)
{
    const QString address =
        REWARDS_URL + QStringLiteral("/double-chest/") + Engine::percentEncoded(chestID) + QStringLiteral("/double");
    return claim<ChestDoubleResponse>(address, EMPTY_BODY, ct, RewardModels::ToChestRewardDoubleReward,
                                      refreshBalance(Touches::DoubleReward));
}

auto RewardsService::PostConstructionDurationSpeedUp(QString venueId, Token ct) -> Task<SpeedUpResponse>
{
    return speedUp(REWARDS_URL + constructionOf(venueId) + BY_DURATION, ct);
}

auto RewardsService::PostConstructionPercentSpeedUp(QString venueId, Token ct) -> Task<SpeedUpResponse>
{
    return speedUp(REWARDS_URL + constructionOf(venueId) + BY_PERCENTAGE, ct);
}

auto RewardsService::GetConstructionStatus(QString venueId, Token ct) -> Task<SpeedUpResponse>
{
    return BackendCalls::get<SpeedUpResponse>(REWARDS_URL + constructionOf(venueId), ct, RewardModels::ToPaperwork);
}

auto RewardsService::PostSpeedUpDuration(QString venueId, Token ct) -> Task<SpeedUpResponse>
{
    return speedUp(REWARDS_URL + paperworkOf(venueId) + BY_DURATION, ct);
}

auto RewardsService::PostSpeedUpPercent(QString venueId, Token ct) -> Task<SpeedUpResponse>
{
    return speedUp(REWARDS_URL + paperworkOf(venueId) + BY_PERCENTAGE, ct);
}

auto RewardsService::GetPaperWorkStatus(QString venueId, Token ct) -> Task<SpeedUpResponse>
{
    return BackendCalls::get<SpeedUpResponse>(REWARDS_URL + paperworkOf(venueId), ct, RewardModels::ToPaperwork);
}

}  // namespace Services
