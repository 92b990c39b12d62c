#pragma once
#include "engine/reactive/stream.h"
#include "game/map/venue.h"
#include "game/property/property_state.h"

namespace Game {

// The venue of an offer in short. What is not known stays empty or 0.
struct OfferFlyoutViewModel {
    OfferFlyoutViewModel(const std::optional<Venues::Venue>& venue, const std::optional<PropertyStateView>& stateView);

    Engine::Property<QString> venueCategoryNameId{QString()};
    Engine::Property<QString> venueName{QString()};
    Engine::Property<QString> venueCity{QString()};
    Engine::Property<QString> venueCountry{QString()};
    Engine::Property<qint32> venueValuationLevel{0};
    Engine::Property<qint64> venueLevel{0};
    Engine::Property<double> venueLat{0};
    Engine::Property<double> venueLon{0};
};

}  // namespace Game
