/*
 * Writes a venue's short address and sets up its icon from one payload, with the level and the top
 * left element skipped, so no level has to be supplied.
 */
#include "portfolio/common/base_info.h"

#include "game/map/venue.h"

namespace Portfolio {

void BaseInfo::Initialize(const Payload& payload)
{
    using Skipped = Game::VenueIconPayload::SkippableElements;
    venueAdressText->SetOutsideText(
        Game::Venues::Address{{.City = payload.City, .Country = payload.Country}}.GetShortAddress());
    venueIcon->Setup({.CollectionID = payload.CollectionID,
                      .CategoryNameID = payload.CategoryNameID,
                      .Valuation = payload.Valuation,
                      .SkipElements = Skipped::Level | Skipped::TopLeft});
}

}  // namespace Portfolio
