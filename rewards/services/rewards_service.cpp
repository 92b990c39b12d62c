/*
 * Runs the reward requests: coins and influence for watched ads, the free boost, level-up rewards,
 * doubled rewards, and speed-ups of construction and paperwork. Reads are plain gets, with the two
 * ad allowances kept in mirrors. Claims go through the claim helper, which posts the request and
 * attaches what has to follow, such as a balance refresh or a portfolio reload. Where a refusal
 * has a meaning of its own, refusedAs puts a specific code on the response.
 */
#include "rewards/services/rewards_service.h"

#include "core/session/backend_calls.h"
#include "engine/async/waits.h"
#include "engine/text/addresses.h"
#include "game/account/player_service.h"
#include "game/property/portfolio_service.h"
#include "rewards/services/reward_transformations.h"

namespace Rewards {

namespace {

using Engine::Task;

const QByteArray EMPTY_BODY("");

// The backend's refusal "nothing left, or used already" gets the call's own code.
template <class TResult>
Task<TResult> refusedAs(decltype(TResult::ErrorCode) code, Task<TResult> call)
{
    constexpr int UNPROCESSABLE = 422;
    TResult response = co_await call;
    // Other errors pass with their ErrorCode untouched. A 422 on an ad token request becomes
    // NoMoreAdsToWatch, while a 500 stays a general error.
    if (response.Error && response.Error->Code == UNPROCESSABLE)
        response.ErrorCode = code;
    co_return response;
}

// For claims that change the balance: the player service is asked to update it afterwards. The
// touched holdings differ from claim to claim, so the caller names them.
Core::BackendCalls::Afterwards refreshBalance(Core::BackendCalls::Holdings touched)
{
    return {.Steps = {{&Game::IPlayerService::UpdateBalance}},
            .Patience = Core::BackendCalls::Afterwards::SHORT_PATIENCE,
            .Touched = touched};
}

Core::BackendCalls::Afterwards startPortfolioReload()
{
    const auto start = [] {
        // The portfolio service may be absent, in which case the step does nothing.
        if (auto* const portfolio = service<Game::IPortfolioService>())
            portfolio->UpdatePortfolio({});
        // The step hands back this zero delay, not the portfolio's own task, so the speed-up does
        // not wait for the reload to finish.
        return Engine::delay(0);
    };
    return {.Wait = 0, .Steps = {{start}}, .Touched = Game::Touches::HurryWorks};
}

// The common path of the posts here. They are made under ANEW rather than a key of their own, and
// the request uses the token that change supplies as sure.
template <class TResult, class TConvert>
Task<TResult> claim(const QString& address, const std::optional<QByteArray>& body,
                    const Engine::CancellationToken& token, TConvert convert, Core::BackendCalls::Afterwards afterwards)
{
    return Core::BackendCalls::change(
        Core::BackendCalls::ANEW, token,
        [&](auto sure) { return Core::BackendCalls::post<TResult>(address, body, sure, convert); },
        std::move(afterwards));
}

// The allowance is the address of free coins or free influence; the token path below it is the
// same for both.
Task<Game::IRewardsService::AdTokenResponse> getAdToken(const QString& allowance,
                                                        const Engine::CancellationToken& token)
{
    return refusedAs(Game::GetFreeRewardForAdsError::NoMoreAdsToWatch,
                     Core::BackendCalls::get<Game::IRewardsService::AdTokenResponse>(
                         allowance + QStringLiteral("/ad-reward-token"), token, toCoinsForAds));
}

// The token obtained from getAdToken comes back here in the JSON body. A 422 now means that the
// token is invalid or used, not that no ads are left, hence a different code from the one in
// getAdToken.
Task<Game::IRewardsService::AdClaimResponse> claimAdToken(const QString& allowance, const QString& adToken,
                                                          const Engine::CancellationToken& token,
                                                          Core::BackendCalls::Afterwards afterwards)
{
    return refusedAs(Game::PostClaimFreeRewardForAdsError::InvalidOrUsedToken,
                     claim<Game::IRewardsService::AdClaimResponse>(
                         allowance + QStringLiteral("/ad-reward-token/claim"),
                         Engine::writeJson(Server::Bank::PostClaimRewardForAdsBody{adToken}), token, toClaimCoinsForAds,
                         std::move(afterwards)));
}

// The four speed-ups differ only in their address; the answer and the portfolio reload are the
// same.
Task<Game::IRewardsService::SpeedUpResponse> speedUp(const QString& address, const Engine::CancellationToken& token)
{
    return claim<Game::IRewardsService::SpeedUpResponse>(address, EMPTY_BODY, token, toPaperwork,
                                                         startPortfolioReload());
}

// The venue id is encoded because it is one segment of the path. Venue v1 gives
// /property-levelup/v1, to which a speed-up adds its suffix.
QString constructionOf(const QString& venueId)
{
    return QStringLiteral("/property-levelup/") + Engine::percentEncoded(venueId);
}

QString paperworkOf(const QString& venueId) { return QStringLiteral("/paperwork/") + Engine::percentEncoded(venueId); }

// These parts are joined by plain concatenation, so each brings its own leading slash.
constexpr QLatin1String FREE_COINS{"/free-coins"};
constexpr QLatin1String FREE_INFLUENCE{"/free-influence"};
constexpr QLatin1String BY_DURATION{"/duration"};
constexpr QLatin1String BY_PERCENTAGE{"/percentage"};

}  // namespace

RewardsService::RewardsService()
    : REWARDS_URL(Core::BackendCalls::address(&Server::ServerConnectionConfig::REWARDS_URL))
{
    // Tells a mirror when its allowance will be reset. There is no such moment without an
    // allowance, with a minimum date, or when isAnyUsed finds nothing used; the minimum check
    // keeps an unset date from being taken for a reset long past.
    const auto reset = [](const AdsConfig& allowance) {
        return allowance && !allowance->ResetDate.isMinimum() && Game::isAnyUsed(*allowance)
                   ? std::optional(allowance->ResetDate.toUtc())
                   : std::nullopt;
    };
    // Coins and influence follow the same reset rule and the same recount time, but in separate
    // mirrors.
    coinsAdsConfig.TurnsAt(reset, Game::SECONDS_TO_RECOUNT);
    influenceAdsConfig.TurnsAt(reset, Game::SECONDS_TO_RECOUNT);
}

Task<Game::IRewardsService::CoinsConfigResponse> RewardsService::GetCoinsForAdsConfig(Token ct)
{
    return coinsAdsConfig.Keep(
        Core::BackendCalls::get<CoinsConfigResponse>(REWARDS_URL + FREE_COINS, ct, toCoinsForAdsConfig));
}

Task<Game::IRewardsService::AdTokenResponse> RewardsService::GetFreeCoinsForAdsToken(Token ct)
{
    return getAdToken(REWARDS_URL + FREE_COINS, ct);
}

Task<Game::IRewardsService::AdClaimResponse> RewardsService::PostClaimCoinsForAds(QString token, Token ct)
{
    // No balance step is attached here, unlike the influence claim; the claim only names the
    // holdings it touches.
    return claimAdToken(REWARDS_URL + FREE_COINS, token, ct, {.Wait = 0, .Touched = Game::Touches::WatchForCoins});
}

Task<Game::IRewardsService::InfluenceConfigResponse> RewardsService::GetInfluenceForAdsConfig(Token ct)
{
    // The influence answer is read by the coins converter, as both allowances have the same
    // fields.
    return influenceAdsConfig.Keep(
        Core::BackendCalls::get<InfluenceConfigResponse>(REWARDS_URL + FREE_INFLUENCE, ct, toCoinsForAdsConfig));
}

Task<Game::IRewardsService::AdTokenResponse> RewardsService::GetFreeInfluenceForAdsToken(Token ct)
{
    return getAdToken(REWARDS_URL + FREE_INFLUENCE, ct);
}

Task<Game::IRewardsService::AdClaimResponse> RewardsService::PostClaimInfluenceForAds(QString token, Token ct)
{
    // Adds the step that updates the balance after the claim.
    return claimAdToken(REWARDS_URL + FREE_INFLUENCE, token, ct, refreshBalance(Game::Touches::WatchForInfluence));
}

Task<Game::IRewardsService::FreeBoostResponse> RewardsService::GetFreeBoost(Token ct)
{
    return Core::BackendCalls::get<FreeBoostResponse>(REWARDS_URL + QStringLiteral("/free-boost"), ct, toFreeBoost);
}

// The answer has the same model as GetFreeBoost. This claim sends no body at all, while the other
// posts here pass one, and a 422 is reported as AlreadyBoosted.
Task<Game::IRewardsService::BoostClaimResponse> RewardsService::PostClaimFreeBoost(Token ct)
{
    return refusedAs(Game::PostClaimFreeBoost::AlreadyBoosted,
                     claim<BoostClaimResponse>(REWARDS_URL + QStringLiteral("/free-boost/claim"), std::nullopt, ct,
                                               toFreeBoost, refreshBalance(Game::Touches::ClaimFreeBoost)));
}

Task<Game::IRewardsService::LevelUpResponse> RewardsService::GetLevelUp(Token ct)
{
    return Core::BackendCalls::get<LevelUpResponse>(REWARDS_URL + QStringLiteral("/levelup"), ct, toLevelUp);
}

// A refusal keeps the general error here, as no code of its own is assigned.
Task<Game::IRewardsService::LevelUpClaimResponse> RewardsService::PostClaimLevelUpReward(Token ct)
{
    return claim<LevelUpClaimResponse>(REWARDS_URL + QStringLiteral("/levelup/claim"), EMPTY_BODY, ct,
                                       toLevelUpClaimedReward, refreshBalance(Game::Touches::ClaimLevelReward));
}

Task<Game::IRewardsService::LevelUpDoubleResponse> RewardsService::PostDoubleLevelUpReward(Token ct)
{
    return claim<LevelUpDoubleResponse>(REWARDS_URL + QStringLiteral("/levelup/double"), EMPTY_BODY, ct,
                                        toLevelUpDoubleReward, refreshBalance(Game::Touches::DoubleReward));
}

// The id stands in the middle of the path, so it is encoded by itself: chest c7 gives
// /double-chest/c7/double after the base address.
Task<Game::IRewardsService::ChestDoubleResponse> RewardsService::PostDoubleChestReward(QString chestID, Token ct)
{
    const QString address =
        REWARDS_URL + QStringLiteral("/double-chest/") + Engine::percentEncoded(chestID) + QStringLiteral("/double");
    return claim<ChestDoubleResponse>(address, EMPTY_BODY, ct, toChestRewardDoubleReward,
                                      refreshBalance(Game::Touches::DoubleReward));
}

// For venue v1 this posts to /property-levelup/v1/duration; the percentage variant differs in the
// last segment only.
auto RewardsService::PostConstructionDurationSpeedUp(QString venueId, Token ct) -> Task<SpeedUpResponse>
{
    return speedUp(REWARDS_URL + constructionOf(venueId) + BY_DURATION, ct);
}

auto RewardsService::PostConstructionPercentSpeedUp(QString venueId, Token ct) -> Task<SpeedUpResponse>
{
    return speedUp(REWARDS_URL + constructionOf(venueId) + BY_PERCENTAGE, ct);
}

// Reads the address that the speed-ups extend with a suffix. The answer has the same model as
// theirs, but nothing is posted and no portfolio reload follows.
auto RewardsService::GetConstructionStatus(QString venueId, Token ct) -> Task<SpeedUpResponse>
{
    return Core::BackendCalls::get<SpeedUpResponse>(REWARDS_URL + constructionOf(venueId), ct, toPaperwork);
}

// Paperwork has the same two speed-ups as construction, under /paperwork/ instead of
// /property-levelup/.
auto RewardsService::PostSpeedUpDuration(QString venueId, Token ct) -> Task<SpeedUpResponse>
{
    return speedUp(REWARDS_URL + paperworkOf(venueId) + BY_DURATION, ct);
}

auto RewardsService::PostSpeedUpPercent(QString venueId, Token ct) -> Task<SpeedUpResponse>
{
    return speedUp(REWARDS_URL + paperworkOf(venueId) + BY_PERCENTAGE, ct);
}

// The paperwork counterpart of GetConstructionStatus: a plain read, not kept in a mirror.
auto RewardsService::GetPaperWorkStatus(QString venueId, Token ct) -> Task<SpeedUpResponse>
{
    return Core::BackendCalls::get<SpeedUpResponse>(REWARDS_URL + paperworkOf(venueId), ct, toPaperwork);
}

}  // namespace Rewards
