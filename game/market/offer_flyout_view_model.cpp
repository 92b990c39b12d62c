/*
 * Copies a venue into the flat properties of the flyout once, at construction. Address, category
 * and location are tested separately, so one that is absent leaves only its own properties at
 * their defaults.
 */
#include "game/market/offer_flyout_view_model.h"

namespace Game {

OfferFlyoutViewModel::OfferFlyoutViewModel(const std::optional<Venues::Venue>& venue,
                                           const std::optional<PropertyStateView>& stateView)
{
    // Without a venue the level stays 0 too, even if a state view was given.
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
    // The level comes from the property's state, not from the venue's own Level.
    if (stateView)
        venueLevel = stateView->CurrentLevel().value_or(0);
}

}  // namespace Game
