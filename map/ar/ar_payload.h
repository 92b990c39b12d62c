#pragma once
#include "game/map/near_venue.h"
#include "game/navigation/payload.h"

namespace UI::Screens::ARNearbyVenues {

struct ARNearbyVenuesPayload : IScreenPayload {
    ARNearbyVenuesPayload(Map::Data::NearVenues venues, Models::GPS::Coordinates place, int backScreenIdentifier,
                          ScreenPayloadPtr backScreenPayload)
        : Venues(std::move(venues)),
          Place(place),
          BackScreenIdentifier(backScreenIdentifier),
          BackScreenPayload(std::move(backScreenPayload))
    {
    }

    Map::Data::NearVenues Venues;
    Models::GPS::Coordinates Place;  // around which they are
    int BackScreenIdentifier;
    ScreenPayloadPtr BackScreenPayload;
};

}  // namespace UI::Screens::ARNearbyVenues
