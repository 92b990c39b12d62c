/*
 * Feeds promo offers, dashboard banners and personalized offers into the catalogue and handles
 * their delivery. Promos and banners arrive through events: each update replaces the published
 * list and asks the catalogue to append what is new. After a delivery these two lock the offer as
 * bought and have their own service reload before the general news goes out. Personalized offers
 * are a fixed list that is asked for only during the preparation.
 */
#include "bank/catalogue/offer_products.h"

#include "bank/offers/promo_cache.h"
#include "core/services/service_registry.h"
#include "core/services/time_service.h"
#include "engine/async/waits.h"
#include "engine/text/logging.h"
#include "game/bank/promo_events.h"

namespace Bank {

using Game::IBundleItem;
using Game::DashboardBanner;
using Game::PromoOffer;

namespace {

// Without a PromoCache nothing is locked, and the delivery goes on all the same.
void lockAsBought(const QString& uuid, const QString& productId, bool isForBanner)
{
    if (auto* const cache = PromoCache::Instance())
        cache->AddLockedPromoData(
            {uuid, productId, Core::TimeService::UtcNow(), LockedPromoData::State::Bought, isForBanner});
}

}  // namespace

// What was published while the store was being asked has missed the preparation.
void PublishedProducts::HookIntoEvents(Core::ServiceRegistry&)
{
    catalogue.OnInAppListenerInitialized.add({this, &PublishedProducts::append});
}

Engine::Task<Game::BundleItems> PublishedProducts::GetBundleItems(Engine::CancellationToken)
{
    co_await Engine::nextFrame();
    // Read after the wait, so a list published during that frame is already included.
    co_return items;
}

void PublishedProducts::replace(const QList<IBundleItem>& published)
{
    // Must come before append, which reads this list back through GetBundleItems. If the catalogue
    // is not ready, append does nothing and the list stays here for later.
    items = published;
    append();
}

void PromoProducts::HookIntoEvents(Core::ServiceRegistry& game)
{
    // The override hides the base's hook, so without this call nothing would be appended once the
    // catalogue is ready.
    PublishedProducts::HookIntoEvents(game);
    promoService = game.GetService<Game::IPromoService>();
    promoService->OnOffersUpdated.add({this, &PromoProducts::onOffersUpdated});
}

void PromoProducts::onOffersUpdated(const Game::IPromoService::Promos& offers)
{
    QList<IBundleItem> published;
    for (const PromoOffer& offer : offers.value_or(QList<PromoOffer>()))
        published.append({offer.ID, offer.UUID});
    replace(published);
}

std::optional<Platform::Product> PromoProducts::GetProductForOffer(const PromoOffer& offer) const
{
    return requireProduct(offer.ID);
}

void PromoProducts::OnDelivered(const Platform::StoreSdk::Order& order, const QByteArray& content)
{
    // The offer may no longer be listed when a late purchase arrives. Then only this event is
    // missing, for the lock below takes its ids from the order.
    for (const PromoOffer& offer : promoService->GetSpecialOffers().value_or(QList<PromoOffer>())) {
        if (offer.UUID == order.OfferId)
            Game::PromoEvents::purchased(offer);
    }
    lockAsBought(order.OfferId, order.ProductId, false);
    promoService->ReloadCurrentOffer();
    ProductService::OnDelivered(order, content);
}

void BannerProducts::HookIntoEvents(Core::ServiceRegistry& game)
{
    PublishedProducts::HookIntoEvents(game);
    bannersService = game.GetService<Game::IBannersService>();
    bannersService->OnBannersUpdated.add({this, &BannerProducts::onBannersUpdated});
}

void BannerProducts::onBannersUpdated(const QList<DashboardBanner>& banners)
{
    QList<IBundleItem> published;
    for (const DashboardBanner& banner : banners) {
        if (banner.IsBundle() && banner.Bundle) {
            published.append({banner.Bundle->ID, banner.Bundle->UUID});
            // Kept under the banner's own UUID, which Purchase writes into the order; the bundle's
            // UUID serves for the published item and for the lock.
            selling[banner.UUID] = banner;
        }
    }
    replace(published);
}

std::optional<Platform::Product>
BannerProducts::GetProductForBundle(const std::optional<Game::DashboardBannerBundle>& bundle) const
{
    if (bundle)
        return requireProduct(bundle->ID);
    Engine::Log::error("Banner bundle argument is null");
    return std::nullopt;
}

Engine::Task<bool> BannerProducts::Purchase(DashboardBanner banner)
{
    // The banner is remembered here as well, so OnDelivered finds it even if it never came with an
    // update.
    selling[banner.UUID] = banner;
    // A banner without a bundle yields an empty id, which the catalogue never lists, so the
    // checkout gets no product and refuses.
    return buy(banner.Bundle.value_or(Game::DashboardBannerBundle()).ID, banner.UUID);
}

void BannerProducts::OnDelivered(const Platform::StoreSdk::Order& order, const QByteArray& content)
{
    // After a restart no banner may have been published yet.
    if (!selling.contains(order.OfferId))
        bannersService->GetBanners();
    if (const auto sold = selling.constFind(order.OfferId); sold != selling.constEnd()) {
        // A copy, so the banner stays intact should the calls below lead to new banners that
        // change `selling`.
        const DashboardBanner banner = *sold;
        lockAsBought(banner.Bundle ? banner.Bundle->UUID : QString(), order.ProductId, true);
        bannersService->MarkPopUpAsPurchased(banner);
    }
    bannersService->GetBanners();
    ProductService::OnDelivered(order, content);
}

Engine::Task<Game::BundleItems> IAPPersonalizedOffersService::GetBundleItems(Engine::CancellationToken)
{
    co_await Engine::nextFrame();
    QList<IBundleItem> items;
    // Counts from 1 up to and including PROMOS_AMOUNT, so the names run from personalised1 to
    // personalised17, each also ending its product's ID.
    for (int i = 1; i <= PROMOS_AMOUNT; ++i) {
        const QString name = QStringLiteral("personalised%1").arg(i);
        items.append({QStringLiteral("com.morveskgames.tarvenorgo.") + name, name});
    }
    co_return items;
}

}  // namespace Bank
