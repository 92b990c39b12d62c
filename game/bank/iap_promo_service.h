#pragma once
#include "game/bank/iap_service.h"
#include "game/bank/promo_offer.h"

namespace Game {

class IAPPromoService : public virtual IAPService {
public:
    // Nothing, with an error in the log, while the store has no record of it.
    virtual std::optional<Platform::Product> GetProductForOffer(const PromoOffer& offer) const = 0;
    // A bought promotion is over: IPromoService::Offer has moved on when the task ends.
    virtual Engine::Task<bool> Purchase(PromoOffer offer) = 0;
};

}  // namespace Game
