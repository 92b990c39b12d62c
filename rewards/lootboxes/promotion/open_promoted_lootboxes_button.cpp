/*
 * Keeps the list of promoted cases behind a map button, shows the button only while that list has
 * entries, and runs a timer to the nearest end among their promotions. Setup brings the data,
 * onEnabled picks the timer up again from the same stored list, and a click queues the popup with
 * that list.
 */
#include "rewards/lootboxes/promotion/open_promoted_lootboxes_button.h"

#include "engine/text/logging.h"
#include "game/navigation/popup_identifiers.h"
#include "game/rewards/lootbox_payloads.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/navigation/screens_controller.h"

namespace Rewards {

void OpenPromotedLootboxesButton::onCreated()
{
    Behaviour::onCreated();
    button->onClick.add({this, &OpenPromotedLootboxesButton::openPromotedLootboxesPopup});
}

void OpenPromotedLootboxesButton::onEnabled()
{
    Behaviour::onEnabled();
    countDown();
}

void OpenPromotedLootboxesButton::Setup(const QList<Game::Lootboxes::LootboxBundle>& lootboxes)
{
    promotedLootboxes = lootboxes;
    setActive(!lootboxes.isEmpty());
    // Otherwise the start is left to onEnabled, which reads the list stored above.
    if (isLive())
        countDown();
}

// To the end of the promotion that ends first, then to the next one's.
void OpenPromotedLootboxesButton::countDown()
{
    std::optional<Engine::DateTime> nearest;
    for (const Game::Lootboxes::LootboxBundle& lootbox : std::as_const(promotedLootboxes)) {
        // Cases without a promotion or with one that is over are skipped. With ends at 12:00,
        // 15:00 and 18:00 and a clock at 13:00, nearest becomes 15:00; at zero the restart skips
        // that one too and picks 18:00.
        if (const auto& promotion = lootbox.PromotedInfo; promotion && !UI::Countdown::IsOver(promotion->End))
            nearest = std::min(nearest.value_or(promotion->End.toUtc()), promotion->End.toUtc());
    }
    timerBox->setActive(nearest.has_value());
    if (nearest)
        countdown.Start(this, *nearest, {.label = timerText, .atZero = [this] { countDown(); }});
    else
        countdown.Stop();
}

void OpenPromotedLootboxesButton::openPromotedLootboxesPopup()
{
    if (promotedLootboxes.isEmpty()) {
        Engine::Log::error("Failed to show the lootbox popup due to no lootboxes to display");
        return;
    }
    Platform::AnalyticsLogger::LogEvent(Platform::Events::LOOTBOX_ICON_CLICKED);
    UI::ScreensController::Instance()->EnqueuePopup(
        Game::PopupIdentifier::LootboxPromoPopup,
        std::make_shared<Game::LootboxPromoPayload>(promotedLootboxes, QString(), Platform::SourceScreen::Map()));
}

}  // namespace Rewards
