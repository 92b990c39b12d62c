/*
 * Runs the base class's step first, then fills the icon if the model offers the icon interface
 * that the marker asks for.
 */
#include "map/markers/venue_markers.h"

namespace Map {

void PropertyMarker::onVisible()
{
    Marker::onVisible();
    if (const auto* const venue = model<Game::IIconMarker>())
        venueIcon->Setup(venue->GetIcon());
}

void PremiumMarker::onVisible()
{
    Marker::onVisible();
    if (const auto* const venue = model<Game::IPremiumIconMarker>())
        venueIcon->Setup(venue->GetIcon());
}

}  // namespace Map
