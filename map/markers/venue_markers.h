#pragma once
#include "map/markers/marker.h"
#include "ui/icons/premium_venue_icon.h"
#include "ui/icons/venue_icon.h"

namespace Map {

// An ordinary venue. Its icon is filled each time it comes into view.
class PropertyMarker : public Map::Marker {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::VenueIcon, venueIcon)

public:
    using Marker::Marker;

protected:
    void onVisible() override;
};

// An area, or a premium venue without a model.
class PremiumMarker : public Map::Marker {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::PremiumIconBase, venueIcon)

public:
    using Marker::Marker;

protected:
    void onVisible() override;
};

}  // namespace Map
