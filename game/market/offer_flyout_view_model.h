#pragma once
#include "engine/reactive/stream.h"
#include "game/map/venue.h"
#include "game/property/property_state.h"

namespace UI::Screens::Offers::Models {

// The venue of an offer, in short. What the venue lacks stays empty.
struct OfferFlyoutViewModel {
    OfferFlyoutViewModel(const std::optional<::Models::Venues::Venue>& venue,
                         const std::optional<::Models::Portfolio::PropertyStateView::PropertyStateView>& stateView)
    {
        if (!venue)
            return;
        venueName = venue->Name;
        if (venue->Category) {
            venueCategoryNameId = venue->Category->NameID;
            venueValuationLevel = venue->Category->ValuationLevel;
        }
        if (venue->Address) {
            venueCity = venue->Address->City;
            venueCountry = venue->Address->Country;
        }
        if (venue->Location) {
            venueLat = venue->Location->Latitude;
            venueLon = venue->Location->Longitude;
        }
        if (stateView)
            venueLevel = stateView->CurrentLevel().value_or(0);
    }

    Engine::Property<QString> venueCategoryNameId{QString()};
    Engine::Property<QString> venueName{QString()};
    Engine::Property<QString> venueCity{QString()};
    Engine::Property<QString> venueCountry{QString()};
    Engine::Property<qint32> venueValuationLevel{0};
    Engine::Property<qint64> venueLevel{0};
    Engine::Property<double> venueLat{0.0};
    Engine::Property<double> venueLon{0.0};
};

}  // namespace UI::Screens::Offers::Models
