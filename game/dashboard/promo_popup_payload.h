#pragma once
#include "game/bank/promo_offer.h"
#include "game/navigation/payload.h"

namespace UI::Popups {

struct PromoPopUpPayload : UI::Widget::IPopupPayload {
    explicit PromoPopUpPayload(std::optional<Models::SpecialOffers::PromoOffer> offer) : PromoOffer(std::move(offer)) {}
    std::optional<Models::SpecialOffers::PromoOffer> PromoOffer;
};

}  // namespace UI::Popups
