#pragma once
#include "game/bank/promo_offer.h"
#include "game/navigation/payload.h"

namespace UI::Popups {

struct PromoPopUpPayload : UI::Widget::IPopupPayload {
    explicit PromoPopUpPayload(std::optional<Models::SpecialOffers::PromoOffer> offer) : PromoOffer(std::move(offer)) {}
    std::optional<Models::SpecialOffers::PromoOffer> PromoOffer;
};

// Whoever opens the popup tells analytics from where: "from_dashboard".
void reportPromoOpened(const Models::SpecialOffers::PromoOffer& offer, const QString& location);

}  // namespace UI::Popups
