/*
 * Carries a promo offer to the popup that is opened with it; the offer may be absent.
 */
#pragma once
#include "game/bank/promo_offer.h"
#include "game/navigation/payload.h"

namespace Game {

struct PromoPopUpPayload : IPopupPayload {
    explicit PromoPopUpPayload(std::optional<Game::PromoOffer> offer) : PromoOffer(std::move(offer)) {}
    std::optional<Game::PromoOffer> PromoOffer;
};

}  // namespace Game
