#include "rewards/lootboxes/promotion/open_promoted_lootboxes_button.h"

#include "core/utils/date_and_time.h"
#include "engine/reactive/operators.h"
#include "game/navigation/popup_identifiers.h"
#include "game/rewards/lootbox_payloads.h"
#include "platform/analytics/analytics_logger.h"
#include "rewards/lootboxes/promotion/promotion_countdown.h"
#include "ui/navigation/screens_controller.h"

namespace UI::Popups::Lootbox {

void OpenPromotedLootboxesButton::onCreated()
{
    Behaviour::onCreated();
    button->onClick.add({this, &OpenPromotedLootboxesButton::OpenPromotedLootboxesPopup});
}

void OpenPromotedLootboxesButton::onEnabled()
{
    Behaviour::onEnabled();
    startTicking();
}

void OpenPromotedLootboxesButton::Setup(const QList<Models::Lootboxes::LootboxBundle>& lootboxes)
{
    promotedLootboxes = lootboxes;
    setActive(!lootboxes.isEmpty());
    if (isLive())
        startTicking();
}

void OpenPromotedLootboxesButton::startTicking()
{
    disposable = Engine::interval(1).subscribe([this](qint64) { OnTick(); }).untilHidden(this);
    OnTick();
}

void OpenPromotedLootboxesButton::OnTick()
{
    std::optional<Engine::TimeSpan> nearest;
    for (const Models::Lootboxes::LootboxBundle& lootbox : std::as_const(promotedLootboxes)) {
        const Engine::TimeSpan left = lootbox.PromotedInfo ? timeLeftOf(*lootbox.PromotedInfo) : Engine::TimeSpan();
        if (left > Engine::TimeSpan())
            nearest = std::min(nearest.value_or(left), left);
    }
    timerBox->setActive(nearest.has_value());
    if (nearest)
        timerText->setText(Auxiliary::DateAndTime::ToTwoSignificant(*nearest));
    else
        disposable.clear();
}

void OpenPromotedLootboxesButton::OpenPromotedLootboxesPopup()
{
    if (promotedLootboxes.isEmpty()) {
        qCritical("Failed to show the lootbox popup due to no lootboxes to display");
        return;
    }
    GameServices::AnalyticsLogger::LogEvent(GameServices::Analytics::Events::LOOTBOX_ICON_CLICKED);
    ScreensController::Instance()->EnqueuePopup(
        UI::PopupIdentifier::LootboxPromoPopup,
        std::make_shared<LootboxPromoPayload>(promotedLootboxes, QString(),
                                              GameServices::Analytics::SourceScreen::Map()));
}

}  // namespace UI::Popups::Lootbox
