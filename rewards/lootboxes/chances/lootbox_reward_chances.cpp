#include "rewards/lootboxes/chances/lootbox_reward_chances.h"

#include "engine/text/text_format.h"
#include "game/navigation/popup_identifiers.h"
#include "platform/analytics/analytics_logger.h"
#include "rewards/lootboxes/chances/reward_chances.h"
#include "rewards/lootboxes/premium_venue_look.h"
#include "ui/navigation/screens_controller.h"
#include "ui/text/amounts.h"

namespace Services::Lootboxes::LootboxChancesTooltip {

namespace {

void showChance(UI::LocaleSystem::TranslatableText* label, const char* key, RewardChances::Chance chance,
                const QString& sign = {})
{
    label->SetKey(QString::fromLatin1(key), [=](const QString& text) {
        return sign.isEmpty() ? Engine::filled(text, chance.Percent) : Engine::filled(text, sign, chance.Percent);
    });
}

void showRow(UI::LocaleSystem::TranslatableText* label, const char* key, RewardChances::Chance chance,
             const QString& sign = {})
{
    showChance(label, key, chance, sign);
    label->parentObject()->setActive(chance.Weight > 0);
}

}  // namespace

int LootboxRewardChancesPopup::Identifier() const { return UI::PopupIdentifier::LootboxRewardChancesPopup; }

void LootboxRewardChancesPopup::OnInstantiated(const UI::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    closeButton->onClick.add({this, &LootboxRewardChancesPopup::Close});
    SetupUI();
    LogPopupOpenedEvent();
}

void LootboxRewardChancesPopup::SetupUI()
{
    namespace StringUtils = UI::Utils::StringUtils;
    if (!PopUpPayload || !PopUpPayload->LootboxBundle) {
        qCritical("Failed to show LootboxRewardChancesPopup due to loadouts data is null");
        return Close();
    }
    const RewardChances chances = RewardChances::of(PopUpPayload->LootboxBundle->Loadouts);
    showChance(premiumVenueChanceText, "lootbox_chance_premium", chances.Premium, StringUtils::IconShares);
    const auto& estimation = PopUpPayload->VenueEstimation;
    estimatedProfitText->parentObject()->setActive(estimation.has_value());
    if (estimation)
        estimatedProfitText->setText(UI::Amounts::shortCash(estimation->ProfitPerShare));
    showRow(venueSharesChanceText, "lootbox_chance_random_shares", chances.RandomShares);
    showRow(influenceChanceText, "lootbox_chance_influence", chances.Influence, StringUtils::IconInfluence);
    showRow(coinsChanceText, "lootbox_chance_coins", chances.Coins, StringUtils::IconCoins);
    showRow(prizeCardChanceText, "lootbox_chance_prize_card", chances.PrizeCard);
    showRow(skillChanceText, "lootbox_chance_skill", chances.Skill);
}

void LootboxRewardChancesPopup::LogPopupOpenedEvent() const
{
    using Logger = GameServices::AnalyticsLogger;
    const auto bundle =
        (PopUpPayload ? PopUpPayload->LootboxBundle : std::nullopt).value_or(Models::Lootboxes::LootboxBundle());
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

void LootboxRewardChancesButton::SetData(const std::optional<Models::Lootboxes::LootboxBundle>& lootboxBundle,
                                         const std::optional<Models::Profit::BuyEstimation>& estimations,
                                         const GameServices::Analytics::SourceScreen& sourceScreen)
{
    data = std::make_shared<LootboxRewardChancesPopup::Payload>(lootboxBundle, estimations, sourceScreen);
}

void LootboxRewardChancesButton::OpenRewardChancesPopup()
{
    if (!data || !data->LootboxBundle)
        qCritical("Failed to open the reward chances popup due to lootboxBundle data is null");
    else
        ScreensController::Instance()->EnqueuePopup(UI::PopupIdentifier::LootboxRewardChancesPopup, data);
}

}  // namespace Services::Lootboxes::LootboxChancesTooltip
