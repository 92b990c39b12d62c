#pragma once
#include "game/bank/iap_service.h"
#include "game/bank/starter_packs.h"

namespace Game {

// A pack that can be sold.
struct SellableStarterPack {
    QString IconUrl;
    StarterPackOffer OfferData;
    Platform::Product ProductData;
};

// None while the catalogue is not ready.
using SellableStarterPacks = std::optional<QList<SellableStarterPack>>;

class IAPStarterPackService : public virtual IAPService {
public:
    // The list at once, then again after GetBundleItems, a fetch of the remote configuration, and a purchase of a pack.
    virtual Engine::Stream<SellableStarterPacks> StarterPacks() const = 0;
    virtual SellableStarterPacks StarterPackOffers() const = 0;

    virtual Engine::Task<bool> Purchase(QString bundleId) = 0;
};

}  // namespace Game
