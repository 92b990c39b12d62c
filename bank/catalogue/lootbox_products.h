#pragma once
#include "bank/catalogue/product_service.h"
#include "game/bank/iap_lootboxes_service.h"

namespace Services {
class ILootboxesService;
}

namespace Services::InAppPurchase {

class LootboxProducts : public IAPLootboxesService, public ProductService {
public:
    explicit LootboxProducts(Catalogue& catalogue) : ProductService(catalogue, "IAPLootboxesService") {}

    void HookIntoEvents(Game& game) override;
    Engine::Task<BundleItems> GetBundleItems(Engine::CancellationToken token) override;
    std::optional<Product> GetProductDataByID(const QString& sku) const override { return catalogue.FindProduct(sku); }
    Engine::Task<bool> Purchase(const Models::Lootboxes::LootboxBundle& lootbox,
                                const GameServices::Analytics::SourceScreen& source) override;
    void OnPaid() override { OnPurchaseStarted(); }
    void OnDelivered(const StoreSdk::Order& order, const QByteArray& content) override;

private:
    void follow();
    void present(const QByteArray& content);

    ILootboxesService* lootboxesService = nullptr;
    Engine::Slot following;
};

}  // namespace Services::InAppPurchase
