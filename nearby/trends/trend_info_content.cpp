#include "nearby/trends/trend_info_content.h"

#include "core/session/game_session.h"
#include "game/balance/balance_lookup.h"
#include "game/navigation/flyout_identifiers.h"
#include "nearby/trends/trend_look.h"
#include "ui/navigation/screens_controller.h"

namespace UI::Screens::Map::ActionButtons {

void TrendInfoContent::onCreated()
{
    Behaviour::onCreated();
    button->onClick.add({this, &TrendInfoContent::OpenTrendsFlyout});
}

void TrendInfoContent::OpenTrendsFlyout()
{
    ScreensController::Instance()->EnqueueFlyout(FlyoutIdentifier::TrendsFlyout);
}

void TrendInfoContent::Set(const Engine::Owner* screen, const Payload& payload)
{
    setActive(!Countdown::isOver(payload.EndDate));
    trendValue->setText(Trends::TrendLook::percent(payload.Trend));
    SetBackgroundColor(payload.CollectionID);
    if (const auto icon = Trends::TrendLook::categoryIcon(payload.CollectionID, payload.CategoryID))
        venueIcon->Setup(*icon);
    countdown.start(screen, payload.EndDate, {.label = timerText, .atZero = [this] { setActive(false); }});
}

void TrendInfoContent::SetBackgroundColor(const QString& collectionID)
{
    const auto tint = [this, collectionID](const Services::BalanceConfig& config) {
        venueBackground->setColor(
            BalanceLookup::collectionColour(config, collectionID).value_or(QColor(Qt::transparent)));
    };
    configSubscription = service<Services::IConfigsService>()->Configs().subscribe(tint).until(this);
}

}  // namespace UI::Screens::Map::ActionButtons
