#pragma once
#include "game/navigation/identifiers.h"
#include "game/property/property_payload.h"

namespace Game::Portfolio {
struct Venue;
}

namespace Game::Categories {
struct Venue;
}

namespace Game {

// Which of the six cards shows a venue, and what it is opened with:
//
//     const auto card = VenueCard::Of(venue, PurchaseContext::Player, OpenFromContext::Map);
//     ScreensController::Instance()->EnqueueFlyout(card.Identifier, card.Payload);
struct VenueCard {
    // By what the player holds at this moment.
    static VenueCard Of(const Venues::Venue& venue, PurchaseContext context, OpenFromContext from);
    static VenueCard Of(const Categories::Venue& venue, PurchaseContext context, OpenFromContext from);
    // For a venue of which he holds no shares.
    static VenueCard ToBuy(const Venues::Venue& venue, PurchaseContext context, OpenFromContext from);
    static VenueCard Owned(const Venues::Venue& venue, OpenFromContext from);
    static VenueCard Owned(const Portfolio::Venue& venue, OpenFromContext from);

    FlyoutIdentifier Identifier;
    std::shared_ptr<PropertyPayload> Payload;
};

}  // namespace Game
