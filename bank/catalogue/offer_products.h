/*
 * Declares the sellers of promo offers, banners and personalized offers. The first two build on
 * PublishedProducts, which keeps the latest published list and offers it to the catalogue; the
 * third has a fixed list and needs no events.
 */
#pragma once
#include "bank/catalogue/product_service.h"
#include "bank/offers/personalized_offer.h"
#include "game/bank/banners_service.h"
#include "game/bank/iap_banners_service.h"
#include "game/bank/iap_promo_service.h"
#include "game/bank/promo_service.h"

namespace Bank {

// Products that another service publishes from time to time.
class PublishedProducts : public ProductService {
public:
    using ProductService::ProductService;

    // Overrides must call this one too, since it arranges the append after the catalogue's
    // preparation.
    void HookIntoEvents(Core::ServiceRegistry& game) override;
    Engine::Task<Game::BundleItems> GetBundleItems(Engine::CancellationToken token) override;

protected:
    // Takes the whole current list, not just additions. Products that drop out of it stay in the
    // catalogue.
    void replace(const QList<Game::IBundleItem>& published);

private:
    void append() { catalogue.UpdateBundleItems(this, true); }

    // What was published last, even while the catalogue was not ready to take it.
    QList<Game::IBundleItem> items;
};

class PromoProducts : public Game::IAPPromoService, public PublishedProducts {
public:
    explicit PromoProducts(Catalogue& catalogue) : PublishedProducts(catalogue, "IAPPromoService") {}

    void HookIntoEvents(Core::ServiceRegistry& game) override;
    std::optional<Platform::Product> GetProductForOffer(const Game::PromoOffer& offer) const override;
    // The UUID travels in the order as its offer id, by which OnDelivered recognises the offer
    // again.
    Engine::Task<bool> Purchase(Game::PromoOffer offer) override { return buy(offer.ID, offer.UUID); }
    void OnDelivered(const Platform::StoreSdk::Order& order, const QByteArray& content) override;

private:
    void onOffersUpdated(const Game::IPromoService::Promos& offers);

    // Null until HookIntoEvents; OnDelivered relies on it.
    Game::IPromoService* promoService = nullptr;
};

class BannerProducts : public Game::IAPBannersService, public PublishedProducts {
public:
    explicit BannerProducts(Catalogue& catalogue) : PublishedProducts(catalogue, "IAPBannersService") {}

    void HookIntoEvents(Core::ServiceRegistry& game) override;
    std::optional<Platform::Product>
    GetProductForBundle(const std::optional<Game::DashboardBannerBundle>& bundle) const override;
    Engine::Task<bool> Purchase(Game::DashboardBanner banner) override;
    void OnDelivered(const Platform::StoreSdk::Order& order, const QByteArray& content) override;

private:
    void onBannersUpdated(const QList<Game::DashboardBanner>& banners);

    Game::IBannersService* bannersService = nullptr;
    QHash<QString, Game::DashboardBanner> selling;  // by id; one that was seen is published no more
};

// A fixed row of products without content: an offer names the one that sells it.
class IAPPersonalizedOffersService : public ProductService {
public:
    // Raising it makes the catalogue ask the store for further numbered products, which can be
    // sold only if the store knows them.
    static constexpr int PROMOS_AMOUNT = 17;

    explicit IAPPersonalizedOffersService(Catalogue& catalogue)
        : ProductService(catalogue, "IAPPersonalizedOffersService")
    {
    }

    Engine::Task<Game::BundleItems> GetBundleItems(Engine::CancellationToken token) override;
    // Empty while the catalogue is not ready or when the store has no such product; both are
    // logged.
    std::optional<Platform::Product> GetProductForOffer(const Offer& offer) const
    {
        return requireProduct(offer.ProductID);
    }
    // No offer id goes along, so on delivery only the product's ID tells what was bought.
    Engine::Task<bool> Purchase(const Offer& offer) { return buy(offer.ProductID); }
};

}  // namespace Bank
