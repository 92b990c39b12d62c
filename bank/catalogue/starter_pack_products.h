#pragma once
#include "bank/catalogue/product_service.h"
#include "game/bank/iap_starter_pack_service.h"

namespace Services::InAppPurchase {

// The packs that the remote configuration lists.
class StarterPackProducts : public IAPStarterPackService, public ProductService {
public:
    explicit StarterPackProducts(Catalogue& catalogue) : ProductService(catalogue, "IAPStarterPackService") {}

    void HookIntoEvents(Game& game) override;
    Engine::Task<BundleItems> GetBundleItems(Engine::CancellationToken token) override;
    Engine::Stream<StarterPack::Offers> StarterPacks() const override { return starterPacksModel; }
    StarterPack::Offers StarterPackOffers() const override { return starterPacksModel.value(); }
    Engine::Task<bool> Purchase(QString bundleId) override { return buy(bundleId); }
    void OnOwed() override { publish(); }
    void OnDelivered(const StoreSdk::Order& order, const QByteArray& content) override;

private:
    void readPacks();
    void publish();

    std::optional<Models::StarterPacks::StarterPack> starterPack;
    Engine::Property<StarterPack::Offers> starterPacksModel{QList<StarterPack::StarterPackOffer>()};
};

}  // namespace Services::InAppPurchase
