#pragma once
#include "bank/catalogue/product_service.h"
#include "bank/offers/personalized_offer.h"
#include "game/bank/banners_service.h"
#include "game/bank/iap_banners_service.h"
#include "game/bank/iap_promo_service.h"
#include "game/bank/promo_service.h"

namespace Services::InAppPurchase {

// Products that another service publishes from time to time.
class PublishedProducts : public ProductService {
public:
    using ProductService::ProductService;

    void HookIntoEvents(Game& game) override;
    Engine::Task<BundleItems> GetBundleItems(Engine::CancellationToken token) override;

protected:
    void replace(const QList<Models::Bank::IBundleItem>& published);

private:
    void append() { catalogue.UpdateBundleItems(this, true); }

    QList<Models::Bank::IBundleItem> items;
};

class PromoProducts : public IAPPromoService, public PublishedProducts {
public:
    explicit PromoProducts(Catalogue& catalogue) : PublishedProducts(catalogue, "IAPPromoService") {}

    void HookIntoEvents(Game& game) override;
    std::optional<Product> GetProductForOffer(const Models::SpecialOffers::PromoOffer& offer) const override;
    Engine::Task<bool> Purchase(Models::SpecialOffers::PromoOffer offer) override { return buy(offer.ID, offer.UUID); }
    void OnDelivered(const StoreSdk::Order& order, const QByteArray& content) override;

private:
    void OnOffersUpdated(const IPromoService::Promos& offers);

    IPromoService* promoService = nullptr;
};

class BannerProducts : public IAPBannersService, public PublishedProducts {
public:
    explicit BannerProducts(Catalogue& catalogue) : PublishedProducts(catalogue, "IAPBannersService") {}

    void HookIntoEvents(Game& game) override;
    std::optional<Product>
    GetProductForBundle(const std::optional<Models::Banners::DashboardBannerBundle>& bundle) const override;
    Engine::Task<bool> Purchase(Models::Banners::DashboardBanner banner) override;
    void OnDelivered(const StoreSdk::Order& order, const QByteArray& content) override;

private:
    void OnBannersUpdated(const QList<Models::Banners::DashboardBanner>& banners);

    IBannersService* bannersService = nullptr;
    QHash<QString, Models::Banners::DashboardBanner> selling;  // by id; one that was seen is published no more
};

// A fixed row of products without content: an offer names the one that sells it.
class IAPPersonalizedOffersService : public ProductService {
public:
    static constexpr int PROMOS_AMOUNT = 17;

    explicit IAPPersonalizedOffersService(Catalogue& catalogue)
        : ProductService(catalogue, "IAPPersonalizedOffersService")
    {
    }

    Engine::Task<BundleItems> GetBundleItems(Engine::CancellationToken token) override;
    std::optional<Product> GetProductForOffer(const Models::PersonalizedOffers::Offer& offer) const
    {
        return requireProduct(offer.ProductID);
    }
    Engine::Task<bool> Purchase(const Models::PersonalizedOffers::Offer& offer) { return buy(offer.ProductID); }
};

}  // namespace Services::InAppPurchase
