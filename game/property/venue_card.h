#pragma once
#include "game/navigation/identifiers.h"
#include "game/property/property_payload.h"

namespace Models::Portfolio {
struct Venue;
}

namespace Models::Categories {
struct Venue;
}

namespace UI::New::Property {

// Which of the six cards shows a venue, and what it is opened with:
//
//     const auto card = VenueCard::of(venue, PurchaseContext::Player, OpenFromContext::Map);
//     ScreensController::Instance()->EnqueueFlyout(card.Identifier, card.Payload);
struct VenueCard {
    // By what the player holds at this moment.
    static VenueCard of(const Models::Venues::Venue& venue, PurchaseContext context, OpenFromContext from);
    static VenueCard of(const Models::Categories::Venue& venue, PurchaseContext context, OpenFromContext from);
    // For a venue of which he holds no shares.
    static VenueCard toBuy(const Models::Venues::Venue& venue, PurchaseContext context, OpenFromContext from);
    static VenueCard owned(const Models::Venues::Venue& venue, OpenFromContext from);
    static VenueCard owned(const Models::Portfolio::Venue& venue, OpenFromContext from);

    UI::FlyoutIdentifier Identifier;
    std::shared_ptr<PropertyPayload> Payload;
};

}  // namespace UI::New::Property
