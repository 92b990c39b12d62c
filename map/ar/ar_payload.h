#pragma once
#include "game/map/near_venue.h"
#include "game/navigation/payload.h"
#include "game/rewards/chest.h"

namespace UI::Screens::ARNearbyVenues {

struct ARNearbyVenuesPayload : IScreenPayload {
    ARNearbyVenuesPayload(Map::Data::NearVenues venues, Models::Chests::ChestPtr chest, int backScreenIdentifier,
                          ScreenPayloadPtr backScreenPayload)
        : Venues(std::move(venues)),
          Chest(std::move(chest)),
          BackScreenIdentifier(backScreenIdentifier),
          BackScreenPayload(std::move(backScreenPayload))
    {
    }

    Map::Data::NearVenues Venues;
    Models::Chests::ChestPtr Chest;  // may be missing
    int BackScreenIdentifier;
    ScreenPayloadPtr BackScreenPayload;
};

}  // namespace UI::Screens::ARNearbyVenues
