/*
 * Gathers what the product services sell, asks the store for its records of those products, and
 * passes news of each order back to the service that sold it. Initialize runs gather, which fills
 * inAppBundles service by service, and then becomeReady, which fetches all records in one request
 * before the state turns Ready. From then on services call UpdateBundleItems with `append` to
 * bring in what they publish later. Lookups go through FindProduct, while Checkout reports
 * payments and deliveries through the Tell methods.
 */
#include "bank/catalogue/catalogue.h"

#include "bank/catalogue/lootbox_products.h"
#include "bank/catalogue/offer_products.h"
#include "bank/catalogue/starter_pack_products.h"
#include "bank/catalogue/store_products.h"
#include "core/balance/configs_service.h"
#include "core/session/game_session.h"
#include "engine/text/logging.h"

namespace Bank {

using Engine::Log;
using Game::IBundleItem;

// The order of these lines is the order in which gather asks the services, so it decides who gets
// a product that is listed twice. Each service receives a catalogue that is still being built.
Catalogue::Catalogue()
{
    services.push_back(std::make_unique<StoreProducts>(*this));
    services.push_back(std::make_unique<StarterPackProducts>(*this));
    services.push_back(std::make_unique<PromoProducts>(*this));
    services.push_back(std::make_unique<BannerProducts>(*this));
    services.push_back(std::make_unique<IAPPersonalizedOffersService>(*this));
    services.push_back(std::make_unique<LootboxProducts>(*this));
}

// Defined here because the header only declares ProductService, and destroying the unique_ptrs
// needs the complete type.
Catalogue::~Catalogue() = default;

void Catalogue::HookIntoEvents(Core::ServiceRegistry& game)
{
    for (const auto& service : services)
        service->HookIntoEvents(game);
}

// The pointers are borrowed: the catalogue stays the owner, and they are valid only while it
// lives.
std::vector<Game::IAPService*> Catalogue::IapServices() const
{
    std::vector<Game::IAPService*> all;
    for (const auto& service : services)
        all.push_back(service.get());
    return all;
}

Engine::Task<> Catalogue::Initialize()
{
    Log::info("Will try to initialize InAppPurchaseListener...");
    // Only Unprepared may start. A second call during Preparing would clear the bundles that the
    // first one is still gathering.
    if (state != State::Unprepared) {
        Log::error("Cannot initialize InAppPurchaseListener: IsInitialized: {0}, isInitializing: {1}",
                   state == State::Ready, state == State::Preparing);
        co_return;
    }
    state = State::Preparing;
    // becomeReady is not awaited, so this task can end while the state is still Preparing. When
    // gather fails, going back to Unprepared lets a later call try again.
    if (co_await gather())
        becomeReady();
    else
        state = State::Unprepared;
    Log::info("Initialized InAppPurchaseListener");
}

Engine::Task<bool> Catalogue::gather()
{
    // A failed attempt may have left some bundles behind, so each attempt starts from an empty
    // list.
    inAppBundles.clear();
    Log::info("There are {0} iap services", int(services.size()));
    try {
        for (const auto& service : services)
            co_await UpdateBundleItems(service.get(), false);
    } catch (const std::exception& error) {
        Log::error("Caught exception when initializing instance of {0}: {1}", "InAppPurchaseListener", error);
        co_return false;
    }
    // The coin packs stand in the game's balance. Ready without them, the shop would lack them until the next start.
    if (!service<Core::IConfigsService>()->Configs().value())
        co_return false;
    if (inAppBundles.isEmpty())
        Log::info("There is nothing to sell");
    co_return !inAppBundles.isEmpty();
}

Engine::Task<> Catalogue::becomeReady()
{
    // An answer without any known product counts as a failure too, for fetchRecords returns true
    // even when the store's list is empty.
    if (!co_await FetchRecords() || records.isEmpty()) {
        Log::warning("The store has not told its products");
        state = State::Unprepared;
        co_return;
    }
    // The state must change before the event: its listeners append bundles, which
    // UpdateBundleItems ignores in any other state, and FindProduct finds nothing until then.
    state = State::Ready;
    OnInAppListenerInitialized();
    Checkout.Resume();
}

Engine::Task<bool> Catalogue::FetchRecords()
{
    QStringList ids;
    for (const IBundleItem& item : std::as_const(inAppBundles))
        ids.append(item.ID);
    return fetchRecords(ids);
}

Engine::Task<bool> Catalogue::fetchRecords(QStringList ids)
{
    const std::optional<QList<Platform::Product>> products = co_await Platform::StoreSdk::FetchProducts(ids);
    // A missing answer leaves the records alone. A newer record replaces the one with the same ID,
    // and a product that the answer omits keeps its old one.
    for (const Platform::Product& product : products.value_or(QList<Platform::Product>()))
        records.insert(product.ID, product);
    co_return products.has_value();
}

Engine::Task<> Catalogue::UpdateBundleItems(ProductService* service, bool append)
{
    if (append && state != State::Ready)
        co_return;

    // Promotions are appended every few seconds: only the preparation tells its steps.
    if (!append)
        Log::info("Getting bundles of {0}...", service->Name);
    const Game::BundleItems items = co_await service->GetBundleItems({});
    if (!append) {
        Log::info("Got {0} bundle items from service {1}", items ? QString::number(items->size()) : QString(),
                  service->Name);
    }
    if (!items) {
        Log::error("NULL bundle items returned from IAP service {0}! Will not add any bundle items to IAP "
                   "bundles list!",
                   service->Name);
        co_return;
    }

    QStringList newIds;
    for (const IBundleItem& item : *items) {
        // Each new item joins the list at once, so a repeated ID is caught within one batch as
        // well: of a, b, a with b already known, only the first a is added.
        if (!item.ID.isEmpty() && std::ranges::find(inAppBundles, item.ID, &IBundleItem::ID) == inAppBundles.end()) {
            inAppBundles.append(item);
            newIds.append(item.ID);
        }
    }
    // During the preparation no records are asked for here, since becomeReady fetches those of all
    // services together.
    if (!append || newIds.isEmpty())
        co_return;
    if (co_await fetchRecords(newIds)) {
        Log::info("Fetched additional products");
        service->OnListed();
        co_return;
    }
    Log::error("Error fetching additional products, reason {0}", "the store did not answer");
    // So they are new again when their service next publishes them.
    inAppBundles.removeIf([&](const IBundleItem& item) { return newIds.contains(item.ID); });
}

std::optional<Platform::Product> Catalogue::FindProduct(const QString& id) const
{
    const auto record = records.find(id);
    return state == State::Ready && record != records.end() ? std::optional(*record) : std::nullopt;
}

void Catalogue::TellPaid(const Platform::StoreSdk::Order& order)
{
    tellSeller(order, [](ProductService& seller) { seller.OnPaid(); });
}

void Catalogue::TellOwed(const Platform::StoreSdk::Order& order)
{
    tellSeller(order, [](ProductService& seller) { seller.OnOwed(); });
}

void Catalogue::TellDelivered(const Platform::StoreSdk::Order& order, const QByteArray& content)
{
    tellSeller(order, [&](ProductService& seller) { seller.OnDelivered(order, content); });
}

void Catalogue::tellSeller(const Platform::StoreSdk::Order& order, const std::function<void(ProductService&)>& tell)
{
    // Name is matched with the seller written into the order, which may stem from an earlier run.
    // An order whose seller is unknown is passed over silently.
    const auto seller = std::ranges::find_if(services, [&](const auto& one) { return one->Name == order.Seller; });
    if (seller == services.end())
        return;
    try {
        tell(**seller);
    } catch (const std::exception& error) {
        Log::exception(error);
    }
}

}  // namespace Bank
