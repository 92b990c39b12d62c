/*
 * Shows a trend with its percentage, colours, icon and time left, and opens the trends flyout on a
 * tap. Set does the filling; the countdown it starts hides the whole element once the time is up.
 */
#include "nearby/trends/trend_info_content.h"

#include "core/session/game_session.h"
#include "game/balance/balance_lookup.h"
#include "game/navigation/flyout_identifiers.h"
#include "nearby/trends/trend_look.h"
#include "ui/navigation/screens_controller.h"

namespace Nearby {

void TrendInfoContent::onCreated()
{
    Behaviour::onCreated();
    button->onClick.add({this, &TrendInfoContent::OpenTrendsFlyout});
}

void TrendInfoContent::OpenTrendsFlyout()
{
    UI::ScreensController::Instance()->EnqueueFlyout(Game::FlyoutIdentifier::TrendsFlyout);
}

void TrendInfoContent::Set(const Engine::Owner* screen, const Payload& payload)
{
    // Covers a trend that is already over when it arrives; atZero below covers one that ends while
    // shown.
    setActive(!UI::Countdown::IsOver(payload.EndDate));
    trendValue->setText(TrendLook::percent(payload.Trend));
    setBackgroundColor(payload.CollectionID);
    if (const auto icon = TrendLook::categoryIcon(payload.CollectionID, payload.CategoryNameID))
        venueIcon->Setup(*icon);
    countdown.Start(screen, payload.EndDate, {.label = timerText, .atZero = [this] { setActive(false); }});
}

void TrendInfoContent::setBackgroundColor(const QString& collectionID)
{
    // The ID is captured by value because the handler can run again with later configs, when the
    // caller's string may be gone. A collection without a colour becomes transparent.
    const auto tint = [this, collectionID](const Core::BalanceConfig& config) {
        venueBackground->setColor(
            Game::BalanceLookup::collectionColour(config, collectionID).value_or(QColor(Qt::transparent)));
    };
    configSubscription = service<Core::IConfigsService>()->Configs().subscribe(tint).until(this);
}

}  // namespace Nearby
