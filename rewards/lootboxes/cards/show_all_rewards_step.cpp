/*
 * Lays out the rewards of a challenge checkpoint as a grid of cards and reports each card to
 * analytics. Init copies a card from the template for each grant it accepts, and showGrant turns
 * the loosely typed grant into the matching lootbox reward. Filling the card and describing it to
 * analytics happen in one call, so both follow the same branch.
 */
#include "rewards/lootboxes/cards/show_all_rewards_step.h"

#include "engine/object/scene.h"
#include "engine/text/logging.h"
#include "platform/analytics/analytics_logger.h"
#include "rewards/lootboxes/cards/lootbox_reward_cards.h"

namespace Rewards {

namespace {

using Platform::AnalyticsLogger;

// Fills the card, and answers what analytics hears of it.
AnalyticsLogger::Parameters showGrant(LootboxRewardCard& card, const Game::QuestsChallenges::Extras& grant)
{
    using namespace Game::Lootboxes;
    using Params = AnalyticsLogger::EventParams;
    // The card needs a number, so an absent amount shows as 0, while analytics receives the
    // optional as it came.
    const auto currency = [&](CurrencyReward::CurrencyType type, const QString& parameter) {
        card.Init(CurrencyReward{type, grant.Amount.value_or(0)});
        return AnalyticsLogger::Parameters{{parameter, grant.Amount}};
    };
    const auto usable = [&](const auto& reward, const QString& parameter) {
        card.Init(reward);
        return AnalyticsLogger::Parameters{{parameter, reward.Usages}};
    };

    // Currency is compared before Type, so a grant with one of these three currencies becomes a
    // currency card whatever its type says.
    if (grant.Currency == u"influence")
        return currency(CurrencyReward::CurrencyType::Influence, Params::INFLUENCE);
    if (grant.Currency == u"coin")
        return currency(CurrencyReward::CurrencyType::Coins, Params::COINS);
    if (grant.Currency == u"cash")
        return currency(CurrencyReward::CurrencyType::Cash, Params::CASH);

    // A duration that doesn't parse becomes a default TimeSpan instead of stopping the card.
    // Absent counts below fall back to 1.
    const Engine::TimeSpan duration = Engine::TimeSpan::parseIso(grant.Duration).value_or(Engine::TimeSpan());
    if (grant.Type == u"grant-free-upgrade-card")
        return usable(FreeUpgradeReward{grant.Upgrades.value_or(1), duration}, Params::FREE_UPGRADE_CARD);
    if (grant.Type == u"grant-printing-card")
        return usable(SharePrintingReward{grant.Uses.value_or(1), duration, grant.Shares.value_or(1)},
                      Params::PRINTING_CARD);
    if (grant.Type == u"grant-instant-travel-card")
        return usable(AgentTravelReward{grant.Travels.value_or(1), duration}, Params::INSTANT_TRAVEL_CARD);
    // An unrecognised grant keeps its card but gets no reward data. The empty parameters still let
    // Init log the event with the chest's own values.
    card.ShowBack(false);
    return {};
}

}  // namespace

void ShowAllRewardsStep::Init(const std::optional<Game::QuestsChallenges::ChallengeCheckpoint>& challengeCheckpoint,
                              const QString& challengeId)
{
    // Returns before setActive, so without a checkpoint this call doesn't bring the step up.
    if (!challengeCheckpoint) {
        Engine::Log::error("Cannot show rewards due to challenge data is null");
        return;
    }
    setActive(true);
    const AnalyticsLogger::Parameters chest{
        {AnalyticsLogger::EventParams::TASKS_TYPE, challengeId},
        {AnalyticsLogger::EventParams::CHEST_STARS, challengeCheckpoint->PointsRequired}};
    for (const auto& reward : challengeCheckpoint->CheckPointRewards) {
        // Type must be filled even for a currency grant, although showGrant would recognise that
        // one by Currency alone.
        if (!reward.Extras || reward.Extras->Type.isEmpty() || reward.Extras->Type == u"grant-shares")
            continue;
        auto* const card = Engine::Scene::instance().copy<LootboxRewardCard>(cardPrefab, gridParent);
        // showGrant fills the card while this argument is being built, so removing the logging
        // would also leave the cards unfilled.
        AnalyticsLogger::LogEvent(AnalyticsLogger::Events::TASKS_OPEN_CHEST, chest + showGrant(*card, *reward.Extras));
    }
}

}  // namespace Rewards
