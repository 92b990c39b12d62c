#pragma once
#include "game/property/own_portfolio.h"
#include "game/property/venue_card.h"
#include "ui/navigation/popup/notices.h"
#include "ui/navigation/screens_controller.h"

namespace UI {

// Opens the card of a venue: that of an owner, or the one on which it can be bought. Before the player's portfolio is
// known nobody can say which, and he is told so.
template <class Venue>
Flyout* openVenue(const Venue& venue, Game::PurchaseContext context, Game::OpenFromContext from)
{
    if (!Game::isPortfolioKnown()) {
        showToastOfKey(QStringLiteral("list_failed_title"));
        return nullptr;
    }
    const auto card = Game::VenueCard::Of(venue, context, from);
    return ScreensController::Instance()->EnqueueFlyout(card.Identifier, card.Payload);
}

}  // namespace UI
