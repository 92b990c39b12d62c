#pragma once
#include "game/property/property_payload.h"

namespace Game {

// Opens the card on which shares of an ordinary venue are bought.
struct BuyPropertyPayload : PropertyPayload {
    explicit BuyPropertyPayload(const PropertyPayload& venue)
        : PropertyPayload(venue), VenueId(venue.ID), VenueName(venue.Name)
    {
    }

    QString VenueId;
    QString VenueName;
};

}  // namespace Game
