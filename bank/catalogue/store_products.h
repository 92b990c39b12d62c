/*
 * Offers what the balance configuration names for sale, with the buying itself left to
 * ProductService.
 */
#pragma once
#include "bank/catalogue/product_service.h"
#include "core/balance/configs_service.h"
#include "game/bank/iap_store_service.h"

namespace Bank {

class StoreProducts : public Game::IAPStoreService, public ProductService {
public:
    explicit StoreProducts(Catalogue& catalogue) : ProductService(catalogue, "IAPStoreService") {}

    void HookIntoEvents(Core::ServiceRegistry& game) override;
    Engine::Task<Game::BundleItems> GetBundleItems(Engine::CancellationToken token) override;
    Lines CurrentlyAvailableBundles() override;
    Engine::Task<bool> Purchase(QString productId) override { return buy(productId); }

private:
    // Of the newest balance that was read, by whichever call.
    std::optional<QList<Core::BundleConfig>> bundles() const;
    std::optional<QList<Core::RentExtensionConfig>> rentExtensions() const;

    // Set by HookIntoEvents, which must run before GetBundleItems or CurrentlyAvailableBundles,
    // since both use it without a check for null.
    Core::IConfigsService* configService = nullptr;
};

}  // namespace Bank
