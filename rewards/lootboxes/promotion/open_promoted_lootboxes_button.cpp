#include "rewards/lootboxes/promotion/open_promoted_lootboxes_button.h"

#include "game/navigation/popup_identifiers.h"
#include "game/rewards/lootbox_payloads.h"
#include "platform/analytics/analytics_logger.h"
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
    countDown();
}

void OpenPromotedLootboxesButton::Setup(const QList<Models::Lootboxes::LootboxBundle>& lootboxes)
{
    promotedLootboxes = lootboxes;
    setActive(!lootboxes.isEmpty());
    if (isLive())
        countDown();
}

// To the end of the promotion that ends first, then to the next one's.
void OpenPromotedLootboxesButton::countDown()
{
    std::optional<Engine::DateTime> nearest;
    for (const Models::Lootboxes::LootboxBundle& lootbox : std::as_const(promotedLootboxes)) {
        if (const auto& promotion = lootbox.PromotedInfo; promotion && !Countdown::isOver(promotion->End))
            nearest = std::min(nearest.value_or(promotion->End.toUtc()), promotion->End.toUtc());
    }
    timerBox->setActive(nearest.has_value());
    if (nearest)
        countdown.start(this, *nearest, {.label = timerText, .atZero = [this] { countDown(); }});
    else
        countdown.stop();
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
