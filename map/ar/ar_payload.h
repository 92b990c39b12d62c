#pragma once
#include "game/map/near_venue.h"
#include "game/navigation/payload.h"

namespace UI::Screens::ARNearbyVenues {

struct ARNearbyVenuesPayload : IScreenPayload {
    ARNearbyVenuesPayload(Map::Data::NearVenues venues, int backScreenIdentifier, ScreenPayloadPtr backScreenPayload)
        : Venues(std::move(venues)),
          BackScreenIdentifier(backScreenIdentifier),
          BackScreenPayload(std::move(backScreenPayload))
    {
    }

    Map::Data::NearVenues Venues;
    int BackScreenIdentifier;
    ScreenPayloadPtr BackScreenPayload;
};

}  // namespace UI::Screens::ARNearbyVenues
