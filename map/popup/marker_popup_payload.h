#pragma once
#include "game/navigation/payload.h"
#include "map/venues/property_marker_data.h"

#include <functional>

namespace Map::Markers {

struct MarkerPopupContentPaylaod : UI::Widget::IPopupPayload {  // sic
    MarkerPopupContentPaylaod(const Services::Map::Data::PropertyMarkerData& data, std::function<void()> onClicked)
        : Data(data), OnClicked(std::move(onClicked))
    {
    }

    Services::Map::Data::PropertyMarkerData Data;
    std::function<void()> OnClicked;  // opens the venue's card
};

struct NearPayload : MarkerPopupContentPaylaod {
    using MarkerPopupContentPaylaod::MarkerPopupContentPaylaod;
};

struct PremiumPayload : MarkerPopupContentPaylaod {
    using MarkerPopupContentPaylaod::MarkerPopupContentPaylaod;
};

}  // namespace Map::Markers
