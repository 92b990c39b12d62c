/*
 * Declares the seller of lootboxes, which joins the game's interface for them with the shared
 * ProductService. HookIntoEvents must run before anything else that needs the lootboxes service.
 */
#pragma once
#include "bank/catalogue/product_service.h"
#include "game/bank/iap_lootboxes_service.h"

namespace Game {
class ILootboxesService;
}

namespace Bank {

class LootboxProducts : public Game::IAPLootboxesService, public ProductService {
public:
    // The name is written into each order as its seller; if it changed, purchases the store still
    // holds would find no service.
    explicit LootboxProducts(Catalogue& catalogue) : ProductService(catalogue, "IAPLootboxesService") {}

    void HookIntoEvents(Core::ServiceRegistry& game) override;
    Engine::Task<Game::BundleItems> GetBundleItems(Engine::CancellationToken token) override;
    std::optional<Platform::Product> GetProductDataByID(const QString& sku) const override
    {
        return catalogue.FindProduct(sku);
    }
    Engine::Task<bool> Purchase(const Game::Lootboxes::LootboxBundle& lootbox,
                                const Platform::SourceScreen& source) override;
    void OnPaid() override { OnPurchaseStarted(); }
    void OnDelivered(const Platform::StoreSdk::Order& order, const QByteArray& content) override;

private:
    void follow();
    void present(const QByteArray& content);

    // Null until HookIntoEvents; not owned.
    Game::ILootboxesService* lootboxesService = nullptr;
    Engine::Slot following;
};

}  // namespace Bank
