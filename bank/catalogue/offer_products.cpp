#include "bank/catalogue/offer_products.h"

#include "bank/offers/promo_cache.h"
#include "core/services/game.h"
#include "core/services/time_service.h"
#include "engine/async/waits.h"
#include "engine/text/logging.h"
#include "game/bank/promo_events.h"

namespace Services::InAppPurchase {

using Models::Bank::IBundleItem;
using Models::Banners::DashboardBanner;
using Models::SpecialOffers::PromoOffer;

namespace {

void lockAsBought(const QString& uuid, const QString& productId, bool isForBanner)
{
    if (auto* const cache = Promo::PromoCache::Instance())
        cache->AddLockedPromoData(
            {uuid, productId, TimeService::UtcNow(), Promo::LockedPromoData::State::Bought, isForBanner});
}

}  // namespace

// What was published while the store was being asked has missed the preparation.
void PublishedProducts::HookIntoEvents(Game&)
{
    catalogue.OnInAppListenerInitialized.add({this, &PublishedProducts::append});
}

Engine::Task<BundleItems> PublishedProducts::GetBundleItems(Engine::CancellationToken)
{
    co_await Engine::nextFrame();
    co_return items;
}

void PublishedProducts::replace(const QList<IBundleItem>& published)
{
    items = published;
    append();
}

void PromoProducts::HookIntoEvents(Game& game)
{
    PublishedProducts::HookIntoEvents(game);
    promoService = game.GetService<IPromoService>();
    promoService->OnOffersUpdated.add({this, &PromoProducts::OnOffersUpdated});
}

void PromoProducts::OnOffersUpdated(const IPromoService::Promos& offers)
{
    QList<IBundleItem> published;
    for (const PromoOffer& offer : offers.value_or(QList<PromoOffer>()))
        published.append({offer.ID, offer.UUID});
    replace(published);
}

std::optional<Product> PromoProducts::GetProductForOffer(const PromoOffer& offer) const
{
    return requireProduct(offer.ID);
}

void PromoProducts::OnDelivered(const StoreSdk::Order& order, const QByteArray& content)
{
    for (const PromoOffer& offer : promoService->GetSpecialOffers().value_or(QList<PromoOffer>())) {
        if (offer.UUID == order.OfferId)
            PromoEvents::purchased(offer);
    }
    lockAsBought(order.OfferId, order.ProductId, false);
    promoService->ReloadCurrentOffer();
    ProductService::OnDelivered(order, content);
}

void BannerProducts::HookIntoEvents(Game& game)
{
    PublishedProducts::HookIntoEvents(game);
    bannersService = game.GetService<IBannersService>();
    bannersService->OnBannersUpdated.add({this, &BannerProducts::OnBannersUpdated});
}

void BannerProducts::OnBannersUpdated(const QList<DashboardBanner>& banners)
{
    QList<IBundleItem> published;
    for (const DashboardBanner& banner : banners) {
        if (banner.IsBundle() && banner.Bundle) {
            published.append({banner.Bundle->ID, banner.Bundle->UUID});
            selling[banner.UUID] = banner;
        }
    }
    replace(published);
}

std::optional<Product>
BannerProducts::GetProductForBundle(const std::optional<Models::Banners::DashboardBannerBundle>& bundle) const
{
    if (bundle)
        return requireProduct(bundle->ID);
    Engine::Log::error(QStringLiteral("Banner bundle argument is null"));
    return std::nullopt;
}

Engine::Task<bool> BannerProducts::Purchase(DashboardBanner banner)
{
    selling[banner.UUID] = banner;
    return buy(banner.Bundle.value_or(Models::Banners::DashboardBannerBundle()).ID, banner.UUID);
}

void BannerProducts::OnDelivered(const StoreSdk::Order& order, const QByteArray& content)
{
    // After a restart no banner may have been published yet.
    if (!selling.contains(order.OfferId))
        bannersService->GetBanners();
    if (const auto sold = selling.constFind(order.OfferId); sold != selling.constEnd()) {
        const DashboardBanner banner = *sold;
        lockAsBought(banner.Bundle ? banner.Bundle->UUID : QString(), order.ProductId, true);
        bannersService->MarkPopUpAsPurchased(banner);
    }
    bannersService->GetBanners();
    ProductService::OnDelivered(order, content);
}

Engine::Task<BundleItems> IAPPersonalizedOffersService::GetBundleItems(Engine::CancellationToken)
{
    co_await Engine::nextFrame();
    QList<IBundleItem> items;
    for (int i = 1; i <= PROMOS_AMOUNT; ++i) {
        const QString name = QStringLiteral("personalised%1").arg(i);
        items.append({QStringLiteral("com.morveskgames.tarvenorgo.") + name, name});
    }
    co_return items;
}

}  // namespace Services::InAppPurchase
