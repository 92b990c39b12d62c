#pragma once
#include "game/navigation/payload.h"
#include "map/venues/property_marker_data.h"

#include <functional>

namespace Map {

struct MarkerPopupContentPaylaod : Game::IPopupPayload {  // sic
    MarkerPopupContentPaylaod(const PropertyMarkerData& data, std::function<void()> onClicked)
        : Data(data), OnClicked(std::move(onClicked))
    {
    }

    PropertyMarkerData Data;
    std::function<void()> OnClicked;  // opens the venue's card
};

struct NearPayload : MarkerPopupContentPaylaod {
    using MarkerPopupContentPaylaod::MarkerPopupContentPaylaod;
};

struct PremiumPayload : MarkerPopupContentPaylaod {
    using MarkerPopupContentPaylaod::MarkerPopupContentPaylaod;
};

}  // namespace Map
