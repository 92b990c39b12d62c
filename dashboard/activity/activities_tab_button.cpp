/*
 * Keeps a badge up to date while its button is shown: each new list of offers, and each change of
 * the date up to which they were seen, counts again. The activity tab moves that date on, which
 * clears the badge.
 */
#include "dashboard/activity/activities_tab_button.h"

#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "game/account/player_service.h"
#include "game/market/offers_service.h"

namespace Dashboard {

void ActivitiesTabButton::onEnabled()
{
    Behaviour::onEnabled();
    auto* const offers = service<Game::IOffersService>();
    const auto showCount = [this](const auto& both) {
        const Engine::DateTime seen = std::get<1>(both);
        const QString playerId = service<Game::IPlayerService>()->CurrentPlayerID();
        const auto count = std::ranges::count_if(*std::get<0>(both), [&](const Game::Offers::Offer& offer) {
            // The minimum date means that nothing was seen yet, so each waiting offer counts.
            return offer.WaitsFor(playerId) && (seen.isMinimum() || offer.ActiveUntil.toUtc() > seen.toUtc());
        });
        notificationsCounter->setActive(count > 0);
        notificationsCounterText->setText(QString::number(count));
    };
    // Subscribed on each showing and dropped on hiding, so subscriptions do not pile up.
    Engine::combineLatest(Engine::present(offers->Offers()), offers->LastSeenDate().stream())
        .subscribe(showCount)
        .untilHidden(this);
}

}  // namespace Dashboard
