#include "map/markers/venue_markers.h"

namespace Map::Markers {

void PropertyMarker::OnVisible()
{
    Marker::OnVisible();
    if (const auto* const venue = model<Services::Map::IIconMarker>())
        venueIcon->Setup(venue->GetIcon());
}

void PremiumMarker::OnVisible()
{
    Marker::OnVisible();
    if (const auto* const venue = model<Services::Map::IPremiumIconMarker>())
        venueIcon->Setup(venue->GetIcon());
}

}  // namespace Map::Markers
