/*
 * Carries the venues to show into the AR screen, and the way back out of it.
 */
#pragma once
#include "game/map/near_venue.h"
#include "game/navigation/payload.h"

namespace Map {

struct ARNearbyVenuesPayload : Game::IScreenPayload {
    ARNearbyVenuesPayload(Game::NearVenues venues, Core::Coordinates place, int backScreenIdentifier,
                          Game::ScreenPayloadPtr backScreenPayload)
        : Venues(std::move(venues)),
          Place(place),
          BackScreenIdentifier(backScreenIdentifier),
          BackScreenPayload(std::move(backScreenPayload))
    {
    }

    Game::NearVenues Venues;
    // Must belong to Venues: the screen measures from here whether the player has walked far
    // enough to need others.
    Core::Coordinates Place;  // around which they are
    int BackScreenIdentifier;
    Game::ScreenPayloadPtr BackScreenPayload;
};

}  // namespace Map
