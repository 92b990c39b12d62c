#pragma once
#include "bank/catalogue/product_service.h"
#include "core/balance/configs_service.h"
#include "game/bank/iap_store_service.h"

namespace Services::InAppPurchase {

class StoreProducts : public IAPStoreService, public ProductService {
public:
    explicit StoreProducts(Catalogue& catalogue) : ProductService(catalogue, "IAPStoreService") {}

    void HookIntoEvents(Game& game) override;
    Engine::Task<BundleItems> GetBundleItems(Engine::CancellationToken token) override;
    Lines CurrentlyAvailableBundles() override;
    Engine::Task<bool> Purchase(QString productId) override { return buy(productId); }

private:
    void take(const Models::Configs::Config& balance);

    IConfigsService* configService = nullptr;
    std::optional<QList<Models::Configs::BundleConfig>> bundles;
    std::optional<QList<Models::Configs::RentExtensionConfig>> rentExtensions;
    Lines currentlyAvailableBundles;
};

}  // namespace Services::InAppPurchase
