/*
 * Carries a marker's data and its click handler to a popup; PremiumPayload and NearPayload add no
 * fields to the shared base, so the type alone tells the receiver which kind of content is meant.
 */
#pragma once
#include "game/navigation/payload.h"
#include "map/venues/property_marker_data.h"

#include <functional>

namespace Map {

struct MarkerPopupContentPayload : Game::IPopupPayload {
    MarkerPopupContentPayload(const PropertyMarkerData& data, std::function<void()> onClicked)
        : Data(data), OnClicked(std::move(onClicked))
    {
    }

    PropertyMarkerData Data;
    std::function<void()> OnClicked;  // opens the venue's card
};

struct NearPayload : MarkerPopupContentPayload {
    using MarkerPopupContentPayload::MarkerPopupContentPayload;
};

struct PremiumPayload : MarkerPopupContentPayload {
    using MarkerPopupContentPayload::MarkerPopupContentPayload;
};

}  // namespace Map
