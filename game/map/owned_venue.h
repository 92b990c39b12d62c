/*
 * Carries a property of the portfolio as venue data; the member is const, so a changed property
 * needs a new record.
 */
#pragma once
#include "game/map/near_venue.h"
#include "game/property/property.h"

namespace Game {

struct OwnedVenue : VenueData {
    explicit OwnedVenue(Portfolio::Property property) : Property(std::move(property)) {}

    const Portfolio::Property Property;
};

using OwnedVenuePtr = std::shared_ptr<const OwnedVenue>;
using OwnedVenues = std::vector<OwnedVenuePtr>;

}  // namespace Game
