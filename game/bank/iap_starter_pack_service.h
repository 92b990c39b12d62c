#pragma once
#include "game/bank/iap_service.h"
#include "game/bank/starter_packs.h"

namespace Services::InAppPurchase {

namespace StarterPack {

// A pack that can be sold.
struct StarterPackOffer {
    QString IconUrl;
    Models::StarterPacks::StarterPackOffer OfferData;
    Product ProductData;
};

// None while the catalogue is not ready.
using Offers = std::optional<QList<StarterPackOffer>>;

}  // namespace StarterPack

class IAPStarterPackService : public virtual IAPService {
public:
    // The list at once, then again after GetBundleItems, a fetch of the remote configuration, and a purchase of a pack.
    virtual Engine::Stream<StarterPack::Offers> StarterPacks() const = 0;
    virtual StarterPack::Offers StarterPackOffers() const = 0;

    virtual Engine::Task<bool> Purchase(QString bundleId) = 0;
};

}  // namespace Services::InAppPurchase
