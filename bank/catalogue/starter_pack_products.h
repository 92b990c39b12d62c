/*
 * Keeps the starter packs on offer in one observable property, which callers can follow as a
 * stream or read as it stands. The store's listing and its word of an owed order both lead to
 * publish, while purchases and deliveries go through the overrides that ProductService and the
 * pack interface ask for.
 */
#pragma once
#include "bank/catalogue/product_service.h"
#include "game/bank/iap_starter_pack_service.h"

namespace Bank {

// The packs that the remote configuration lists.
class StarterPackProducts : public Game::IAPStarterPackService, public ProductService {
public:
    explicit StarterPackProducts(Catalogue& catalogue) : ProductService(catalogue, "IAPStarterPackService") {}

    void HookIntoEvents(Core::ServiceRegistry& game) override;
    Engine::Task<Game::BundleItems> GetBundleItems(Engine::CancellationToken token) override;
    Engine::Stream<Game::SellableStarterPacks> StarterPacks() const override { return starterPacksModel; }
    Game::SellableStarterPacks StarterPackOffers() const override { return starterPacksModel.value(); }
    Engine::Task<bool> Purchase(QString bundleId) override;
    void OnListed() override { publish(); }
    void OnOwed() override { publish(); }
    void OnDelivered(const Platform::StoreSdk::Order& order, const QByteArray& content) override;

private:
    Engine::Task<bool> isOffered();
    void renew();
    void readPacks();
    void publish();

    std::optional<Game::StarterPack> starterPack;
    // Starts with an empty list, so whoever follows it before the first publish already gets a
    // value.
    Engine::Property<Game::SellableStarterPacks> starterPacksModel{QList<Game::SellableStarterPack>()};
};

}  // namespace Bank
