#pragma once
#include "game/map/near_venue.h"
#include "game/property/property.h"

namespace UI::Screens::Map::Data {

struct OwnedVenue : VenueData {
    explicit OwnedVenue(Models::Portfolio::Property property) : Property(std::move(property)) {}

    const Models::Portfolio::Property Property;
};

using OwnedVenuePtr = std::shared_ptr<const OwnedVenue>;
using OwnedVenues = std::vector<OwnedVenuePtr>;

}  // namespace UI::Screens::Map::Data
