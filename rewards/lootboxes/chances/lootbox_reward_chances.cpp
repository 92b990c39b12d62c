/*
 * Shows the odds of a case in a popup, and provides the button that opens it. The button keeps a
 * payload from SetData and queues the popup with it when pressed. The popup turns the loadouts in
 * that payload into RewardChances once, then writes one label per kind of reward and reports that
 * it was opened. Both classes check for a bundle, since the payload may come without one.
 */
#include "rewards/lootboxes/chances/lootbox_reward_chances.h"

#include "engine/text/logging.h"
#include "engine/text/text_format.h"
#include "game/navigation/popup_identifiers.h"
#include "platform/analytics/analytics_logger.h"
#include "rewards/lootboxes/chances/reward_chances.h"
#include "rewards/lootboxes/premium_venue_look.h"
#include "ui/navigation/screens_controller.h"
#include "ui/text/amounts.h"

namespace Rewards {

namespace {

// The sign, when given, is the first value filled into the translated text and the percentage the
// second; without a sign the percentage comes first. The translation's placeholders have to follow
// that order. The lambda captures by copy, so it doesn't depend on the locals of this call.
void showChance(UI::TranslatableText* label, const char* key, RewardChances::Chance chance, const QString& sign = {})
{
    label->SetKey(QString::fromLatin1(key), [=](const QString& text) {
        return sign.isEmpty() ? Engine::filled(text, chance.Percent) : Engine::filled(text, sign, chance.Percent);
    });
}

// Visibility follows Weight and not Percent: a weight of 1 in a total of 1000 rounds to 0 percent,
// yet its row stays. The label's parent is taken to be the row, so a label moved in the layout
// would hide something else.
void showRow(UI::TranslatableText* label, const char* key, RewardChances::Chance chance, const QString& sign = {})
{
    showChance(label, key, chance, sign);
    label->parentObject()->setActive(chance.Weight > 0);
}

}  // namespace

int LootboxRewardChancesPopup::Identifier() const { return Game::PopupIdentifier::LootboxRewardChancesPopup; }

void LootboxRewardChancesPopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    closeButton->onClick.add({this, &LootboxRewardChancesPopup::Close});
    setupUI();
    // Runs even when setupUI has just closed the popup for want of data, which is why the logging
    // copes with an absent payload.
    logPopupOpenedEvent();
}

void LootboxRewardChancesPopup::setupUI()
{
    if (!PopUpPayload || !PopUpPayload->LootboxBundle) {
        Engine::Log::error("Failed to show LootboxRewardChancesPopup due to loadouts data is null");
        return Close();
    }
    const RewardChances chances = RewardChances::Of(PopUpPayload->LootboxBundle->Loadouts);
    // The premium chance goes through showChance, so its row isn't hidden at weight 0 as the rows
    // below are.
    showChance(premiumVenueChanceText, "lootbox_chance_premium", chances.Premium, UI::StringUtils::IconShares);
    const auto& estimation = PopUpPayload->VenueEstimation;
    estimatedProfitText->parentObject()->setActive(estimation.has_value());
    if (estimation)
        estimatedProfitText->setText(UI::Amounts::shortCash(estimation->ProfitPerShare));
    showRow(venueSharesChanceText, "lootbox_chance_random_shares", chances.RandomShares);
    showRow(influenceChanceText, "lootbox_chance_influence", chances.Influence, UI::StringUtils::IconInfluence);
    showRow(coinsChanceText, "lootbox_chance_coins", chances.Coins, UI::StringUtils::IconCoins);
    showRow(prizeCardChanceText, "lootbox_chance_prize_card", chances.PrizeCard);
    showRow(skillChanceText, "lootbox_chance_skill", chances.Skill);
}

void LootboxRewardChancesPopup::logPopupOpenedEvent() const
{
    using Logger = Platform::AnalyticsLogger;
    // Without a payload or a bundle, a default bundle stands in, and the event is sent with that
    // bundle's ids.
    const auto bundle =
        (PopUpPayload ? PopUpPayload->LootboxBundle : std::nullopt).value_or(Game::Lootboxes::LootboxBundle());
    Logger::LogEvent(
        Logger::Events::PREMIUM_LOOTBOX_TOOLTIP_OPEN,
        {{Logger::EventParams::LOOTBOX_ID, bundle.Id},
         {Logger::EventParams::VENUE_ID_PREMIUM, bundle.VenueId},
         {Logger::EventParams::SOURCE_SCREEN, PopUpPayload ? PopUpPayload->SourceScreen.Value : QString()}});
}

void LootboxRewardChancesButton::onCreated()
{
    Behaviour::onCreated();
    button->onClick.add({this, &LootboxRewardChancesButton::OpenRewardChancesPopup});
}

void LootboxRewardChancesButton::SetData(const std::optional<Game::Lootboxes::LootboxBundle>& lootboxBundle,
                                         const std::optional<Game::Profit::BuyEstimation>& estimations,
                                         const Platform::SourceScreen& sourceScreen)
{
    // Makes a new payload instead of changing the old one, so a popup already queued with the
    // earlier pointer keeps its data.
    data = std::make_shared<LootboxRewardChancesPopup::Payload>(lootboxBundle, estimations, sourceScreen);
}

void LootboxRewardChancesButton::OpenRewardChancesPopup()
{
    // Pressing the button before SetData, or after it was given no bundle, logs an error and
    // queues nothing.
    if (!data || !data->LootboxBundle)
        Engine::Log::error("Failed to open the reward chances popup due to lootboxBundle data is null");
    else
        UI::ScreensController::Instance()->EnqueuePopup(Game::PopupIdentifier::LootboxRewardChancesPopup, data);
}

}  // namespace Rewards
