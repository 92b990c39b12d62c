#pragma once
#include "core/services/service.h"
#include "engine/reactive/event.h"
#include "engine/reactive/stream.h"
#include "game/bank/promo_offer.h"

namespace Game {

// Chooses the one promotion that is current. Choosing has effects: it starts and ends a promotion's time, and uses up
// what triggered it.
class IPromoService : public virtual Core::IService {
public:
    using Promo = std::optional<PromoOffer>;
    using Promos = std::optional<QList<PromoOffer>>;

    // Each time the list was read.
    Engine::Event<const Promos&> OnOffersUpdated;

    // The current one at once, then each other one.
    virtual Engine::Stream<Promo> Offer() const = 0;
    // When the current one's time is over.
    virtual std::optional<Engine::DateTime> OfferEnd() const = 0;
    // The current one, unless the player has seen it.
    virtual Promo GetPromoAvailableToSpawn() = 0;
    virtual void ReloadCurrentOffer() = 0;
    virtual void MarkOfferAsSeen(const PromoOffer& offer) = 0;
    // All that the remote configuration lists; none when it cannot be read.
    virtual Promos GetSpecialOffers() = 0;
};

}  // namespace Game
