/*
 * Carries the reward of a watched video from the end of the video to the backend's answer, even
 * across a restart. Watch shows the video, onWatched stores what is owed, and claim repeats the
 * way chosen by wayOf until the backend has answered. The list of owed rewards is shared by these
 * methods and written to the settings by save. HookIntoEvents has to run first, because it sets
 * the settings and resumes what was left unpaid. Screens follow along through the published news.
 */
#include "bank/services/video_rewards_service.h"

#include "core/session/calling_player.h"
#include "core/session/game_session.h"
#include "core/settings/settings_service.h"
#include "core/utils/reload_schedule.h"
#include "engine/async/waits.h"
#include "game/changes.h"
#include "game/map/agent_service.h"
#include "game/property/portfolio_service.h"
#include "game/rewards/rewards_service.h"
#include "platform/adverts/ad_mediation_service.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/popup/notices.h"

namespace Bank {
namespace {

using Engine::Task;
using Game::VideoNews;
using Game::VideoReward;
using Core::SettingsKey;
using Owed = VideoRewardsService::Owed;

// What the backend has said to a claim, if anything.
struct Verdict {
    bool IsAnswered = false;
    bool IsPaid = false;
    std::optional<Server::ErrorResponse> Error;
    std::optional<qint64> Coins{};
};

template <class Response>
Verdict verdictOf(const Response& response)
{
    // A refusal is as final as a success. Other failures, such as any status from 500 up, leave
    // IsAnswered false, and claim tries again.
    const bool isRefused = response.IsContentError && response.StatusCode() < 500 && Server::isRefusal(response.Error);
    Verdict verdict{response.HasNoErrors() || isRefused, response.HasNoErrors(), response.Error};
    // Not every response type has Coins; for those without, this block is not compiled.
    if constexpr (requires { response.Content->Coins; }) {
        if (response.Content)
            verdict.Coins = response.Content->Coins;
    }
    return verdict;
}

// The two overloads give byToken and byCount one way to call service methods with or without a
// text argument. This one drops the argument.
template <class Service, class Answer>
Answer call(Answer (Service::*method)(Engine::CancellationToken), const QString&)
{
    return (service<Service>()->*method)({});
}

template <class Service, class Answer>
Answer call(Answer (Service::*method)(QString, Engine::CancellationToken), const QString& argument)
{
    return (service<Service>()->*method)(argument, {});
}

qsizetype leftIn(const Game::Rewards::LevelUp& status)
{
    return status.LevelUpRewards ? status.LevelUpRewards->size() : 0;
}
qsizetype leftIn(const auto& status) { return status.LeftToWatch; }

using Prove = std::function<void(const QString& proof)>;

// The backend knows a token that was used, so a claim with it may be repeated.
template <auto GetToken, auto Claim>
Task<Verdict> byToken(Owed owed, Prove prove)
{
    constexpr int USED = 422;
    // A stored proof means that an earlier attempt, perhaps before a restart, may have reached the
    // backend. The same token is then sent again instead of a fresh one, which could pay twice.
    const bool isRepeated = !owed.Proof.isEmpty();
    if (!isRepeated) {
        const auto issued = co_await call(GetToken, {});
        if (!issued.HasNoErrors())
            co_return verdictOf(issued);
        if (!issued.Content || issued.Content->Token.isEmpty()) {
            Engine::Log::error("The reward of a watched video is lost: its token is empty");
            // Answered but unpaid ends the loop in claim, which then drops the reward.
            co_return Verdict{.IsAnswered = true};
        }
        owed.Proof = issued.Content->Token;
        // The token is saved before the claim goes out. If the answer is lost, the next attempt
        // can still repeat this very claim.
        prove(owed.Proof);
    }
    const auto answer = co_await call(Claim, owed.Proof);
    // A used token means success only on a repeat: the earlier claim was booked and its answer
    // lost. On a first claim the same code passes through verdictOf like any other error.
    if (isRepeated && answer.Error && answer.Error->Code == USED)
        co_return Verdict{.IsAnswered = true, .IsPaid = true};
    co_return verdictOf(answer);
}

// Without a token, how many are left tells whether the last claim was booked.
template <auto GetStatus, auto Claim>
Task<Verdict> byCount(Owed owed, Prove prove)
{
    const auto status = co_await call(GetStatus, owed.Reward.Thing);
    if (!status.Content)
        co_return verdictOf(status);
    const qsizetype left = leftIn(*status.Content);
    // Suppose 3 were left before the first claim, so "3" was stored, and the answer got lost. If 2
    // are left now, the claim was booked and counts as paid; if it is still 3, it is sent again.
    if (!owed.Proof.isEmpty() && left < owed.Proof.toLongLong())
        co_return Verdict{.IsAnswered = true, .IsPaid = true};
    // The count has to be stored before the claim, since afterwards it could no longer show a
    // difference.
    prove(QString::number(left));
    co_return verdictOf(co_await call(Claim, owed.Reward.Thing));
}

// Placement and kind together select the coroutine that claims the reward. The kind is empty where
// a placement has a single way.
struct Way {
    QLatin1String placement;
    QLatin1String kind;
    Task<Verdict> (*claim)(Owed, Prove);
};

// A card of a chest needs no claim: the backend hears of the video when the card is turned over.
const Way* wayOf(const VideoReward& reward)
{
    using Ads = Platform::AdMediationService;
    using Rewards = Game::IRewardsService;
    static const Way WAYS[] = {
        {Ads::FREE_COINS, {}, byToken<&Rewards::GetFreeCoinsForAdsToken, &Rewards::PostClaimCoinsForAds>},
        {Ads::FREE_INFLUENCE, {}, byToken<&Rewards::GetFreeInfluenceForAdsToken, &Rewards::PostClaimInfluenceForAds>},
        {Ads::DOUBLE_RENT,
         {},
         byToken<&Game::IPortfolioService::GetDoubleRentToken, &Game::IPortfolioService::PostDoubleRentToken>},
        {Ads::AGENT_SPEED_UP,
         {},
         byToken<&Game::IAgentService::GetSpeedUpAdvert, &Game::IAgentService::PostSpeedUpAdvert>},
        {Ads::FREE_BOOST, {}, byCount<&Rewards::GetFreeBoost, &Rewards::PostClaimFreeBoost>},
        {Ads::DOUBLE_LEVEL_REWARD, {}, byCount<&Rewards::GetLevelUp, &Rewards::PostDoubleLevelUpReward>},
        {Ads::PAPERWORK_SPEED_UP, VideoReward::PAPERWORK_DURATION,
         byCount<&Rewards::GetPaperWorkStatus, &Rewards::PostSpeedUpDuration>},
        {Ads::PAPERWORK_SPEED_UP, VideoReward::PAPERWORK_PERCENT,
         byCount<&Rewards::GetPaperWorkStatus, &Rewards::PostSpeedUpPercent>},
        {Ads::PAPERWORK_SPEED_UP, VideoReward::CONSTRUCTION_DURATION,
         byCount<&Rewards::GetConstructionStatus, &Rewards::PostConstructionDurationSpeedUp>},
        {Ads::PAPERWORK_SPEED_UP, VideoReward::CONSTRUCTION_PERCENT,
         byCount<&Rewards::GetConstructionStatus, &Rewards::PostConstructionPercentSpeedUp>},
    };
    // Both parts must match, as four rows share PAPERWORK_SPEED_UP. A null result means that there
    // is nothing to claim.
    const auto way = std::ranges::find_if(
        WAYS, [&](const Way& one) { return one.placement == reward.Placement && one.kind == reward.Kind; });
    return way == std::end(WAYS) ? nullptr : way;
}

}  // namespace

void VideoRewardsService::HookIntoEvents(Core::ServiceRegistry& game)
{
    settings = game.GetService<Core::ISettingsService>();
    for (const Owed& stored : settings->GetValue(SettingsKey::OWED_VIDEO_REWARDS, QList<Owed>())) {
        if (!stored.IsPaid && !wayOf(stored.Reward))  // of another version
            continue;
        // What is already paid just waits for Use. An unpaid one is claimed again, with the proof
        // that was stored for it.
        owed.push_back(std::make_shared<Owed>(stored));
        if (!stored.IsPaid)
            claim(owed.back());
    }
}

// Refuses while something is owed or kept for the same thing. The player is captured before the
// video starts, so the reward belongs to whoever began watching, even if someone else signs in
// meanwhile.
bool VideoRewardsService::Watch(const VideoReward& reward)
{
    return !find(reward)
           && Platform::AdMediationService::ShowRewardedVideo(
               reward.Placement,
               Engine::guard(this, [this, reward, player = Core::BackendCalls::callingPlayer().value()] {
                   onWatched(player, reward);
               }));
}

// Looks just at what belongs to the player signed in now; the entries of others stay in the list,
// unseen.
VideoRewardsService::OwedPtr VideoRewardsService::find(const VideoReward& reward) const
{
    const QString player = Core::BackendCalls::callingPlayer().value();
    const auto one = std::ranges::find_if(owed, [&](const OwedPtr& candidate) {
        return candidate->Player == player && candidate->Reward.IsForSameThing(reward);
    });
    return one == owed.end() ? nullptr : *one;
}

bool VideoRewardsService::IsClaimed(const VideoReward& reward) const
{
    const OwedPtr one = find(reward);
    return one && !one->IsPaid;
}

bool VideoRewardsService::IsAwaited(const VideoReward& reward) const
{
    return IsClaimed(reward) && find(reward)->IsAwaited;
}

bool VideoRewardsService::IsKept(const VideoReward& reward) const
{
    const OwedPtr one = find(reward);
    return one && one->IsPaid;
}

void VideoRewardsService::Use(const VideoReward& reward)
{
    if (!IsKept(reward))
        return;
    // Removed and saved before the news, so a listener that calls IsKept already gets false.
    std::erase(owed, find(reward));
    save();
    news.publish({reward, VideoNews::What::Used});
}

void VideoRewardsService::save() const
{
    QList<Owed> all;
    for (const OwedPtr& one : owed)
        all += *one;
    settings->SetValue(SettingsKey::OWED_VIDEO_REWARDS, all);
}

void VideoRewardsService::onWatched(const QString& player, const VideoReward& reward)
{
    // A card that was paid for and not taken went with its chest.
    std::erase_if(owed, [&](const OwedPtr& one) {
        // An unpaid one of the same placement stays, because its claim is still running.
        return one->IsPaid && one->Player == player && one->Reward.Placement == reward.Placement;
    });
    const auto one = std::make_shared<Owed>(player, reward);
    owed.push_back(one);
    // Without a way to claim, the reward counts as paid at once and is kept until Use.
    one->IsPaid = !wayOf(reward);
    save();
    // Published before the claim starts, so that Watched precedes any news from the claim.
    news.publish({reward, one->IsPaid ? VideoNews::What::Paid : VideoNews::What::Watched});
    if (!one->IsPaid)
        claim(one);
}

// Runs beside the claim and limits how long a screen waits for it. IsAwaited is not among the
// stored Fields, so it starts anew with each claim.
Task<> VideoRewardsService::holdUp(OwedPtr one)
{
    constexpr double LONGEST_WAIT = 30;
    one->IsAwaited = true;
    co_await Engine::delay(LONGEST_WAIT);
    one->IsAwaited = false;
    // After the wait the reward may be paid, gone, or owed to a player who is no longer signed in;
    // none of these is reported as late.
    if (find(one->Reward) == one && !one->IsPaid)
        news.publish({one->Reward, VideoNews::What::Late});
}

Task<> VideoRewardsService::claim(OwedPtr one)
{
    holdUp(one);
    // Never null here: both callers start a claim only for a reward that wayOf knows.
    const auto* const way = wayOf(one->Reward);
    // Writes into the shared entry, so the next round of the loop passes the new proof on to the
    // way.
    const auto prove = Engine::guard(this, [this, one](const QString& proof) {
        one->Proof = proof;
        save();
    });
    Verdict verdict;
    for (int attempts = 0; !verdict.IsAnswered; ++attempts) {
        // Reached once, after the first attempt without an answer; later attempts repeat silently.
        if (attempts == 1) {
            UI::showToastOfKey(QStringLiteral("video_reward_late"));
            news.publish({one->Reward, VideoNews::What::Late});
        }
        if (attempts > 0)
            co_await Engine::delay(Core::ReloadSchedule::SecondsAfter(attempts));
        // Whoever has signed in meanwhile cannot claim it.
        co_await Engine::until(
            [one] { return Core::GameSession::Game && one->Player == Core::BackendCalls::callingPlayer().value(); });
        // The way gets a copy of the entry as it is now; changes to the proof come back through
        // prove alone.
        verdict = co_await way->claim(*one, prove);
    }
    // A paid double rent is kept until Use. The rest leave the list here, paid or refused, and the
    // list is saved before the news goes out.
    one->IsPaid = verdict.IsPaid && one->Reward.Placement == Platform::AdMediationService::DOUBLE_RENT;
    if (!one->IsPaid)
        std::erase(owed, one);
    save();
    if (!verdict.IsPaid) {
        UI::showFailure(verdict.Error);
        // Another phone may have used up the day's last one.
        Core::BackendCalls::touch(Game::Holds::Videos);
    }
    news.publish({one->Reward, verdict.IsPaid ? VideoNews::What::Paid : VideoNews::What::Refused, verdict.Coins});
}

}  // namespace Bank
