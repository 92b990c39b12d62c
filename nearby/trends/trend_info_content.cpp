#include "nearby/trends/trend_info_content.h"

#include "core/services/time_service.h"
#include "core/session/game_session.h"
#include "core/utils/date_and_time.h"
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

void TrendInfoContent::Set(const Payload& payload)
{
    shown = payload;
    setActive(true);
    trendValue->setText(Trends::TrendLook::percent(payload.Trend));
    SetBackgroundColor(payload.CollectionID);
    if (const auto icon = Trends::TrendLook::categoryIcon(payload.CollectionID, payload.CategoryID))
        venueIcon->Setup(*icon);
    Tick();
}

void TrendInfoContent::StartTimer(const Engine::Stream<qint64>& ticks)
{
    tickSubscription = ticks.subscribe([this](qint64) { Tick(); }).until(this);
}

void TrendInfoContent::Tick()
{
    if (!shown)
        return;
    const Engine::TimeSpan left = shown->EndDate - Services::TimeService::UtcNow();
    timerText->setText(Auxiliary::DateAndTime::ToTwoSignificant(left));
    if (left >= Engine::TimeSpan())
        return;
    setActive(false);
    // A copy: it may lead to the next Set.
    if (const auto completed = shown->OnCompleted)
        completed();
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
