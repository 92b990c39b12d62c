#pragma once
#include "game/bank/promo_offer.h"

// What analytics hears of a promotion.
namespace PromoEvents {

// The player sees it for the first time.
void triggered(const Models::SpecialOffers::PromoOffer& offer);
// Whoever opens its popup tells from where: "from_dashboard".
void opened(const Models::SpecialOffers::PromoOffer& offer, const QString& location);
void purchased(const Models::SpecialOffers::PromoOffer& offer);

}  // namespace PromoEvents
