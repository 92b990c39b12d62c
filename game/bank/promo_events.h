#pragma once
#include "game/bank/promo_offer.h"

// What analytics hears of a promotion.
namespace Game::PromoEvents {

// The player sees it for the first time.
void triggered(const PromoOffer& offer);
// Whoever opens its popup tells from where: "from_dashboard".
void opened(const PromoOffer& offer, const QString& location);
void purchased(const PromoOffer& offer);

}  // namespace Game::PromoEvents
