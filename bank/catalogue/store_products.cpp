/*
 * Turns the bundles and rent extensions of the balance configuration into ids to ask the store
 * about, and later into lines that can be sold. GetBundleItems fetches the balance and collects
 * the ids; CurrentlyAvailableBundles reads the newest balance again and pairs its entries with the
 * catalogue's products. Both depend on the service that HookIntoEvents looks up, so that call has
 * to come first.
 */
#include "bank/catalogue/store_products.h"

#include "core/services/service_registry.h"
#include "engine/text/logging.h"
#include "ui/navigation/popup/failure.h"

namespace Bank {

using Engine::Log;
using Game::IBundleItem;
using Game::OfferType;

void StoreProducts::HookIntoEvents(Core::ServiceRegistry& game)
{
    configService = game.GetService<Core::IConfigsService>();
    // It may name packs that the store has not been asked about.
    configService->Configs()
        .subscribe([this](const Core::BalanceConfig&) { catalogue.UpdateBundleItems(this, true); })
        .until(this);
}

Engine::Task<Game::BundleItems> StoreProducts::GetBundleItems(Engine::CancellationToken token)
{
    const Core::BalanceResponse response = co_await configService->GetConfigs(token);
    if (token.isCancelled())
        co_return std::nullopt;
    // A failure is shown but does not end the call. The lists below come from the service's
    // current value and not from this response, so a balance read earlier can still supply the
    // ids.
    if (!response.HasNoErrors())
        UI::showFailure(response.Error);

    QList<IBundleItem> items;
    const auto add = [&items](const auto& list, const char* kind) {
        if (!list || list->isEmpty())
            return Log::warning("InAppPurchase: no {0} during initialization", kind);
        for (const auto& entry : *list) {
            // An id is asked about once, even when both lists hold it. The first entry wins, so a
            // bundle's name goes before that of a rent extension.
            if (std::ranges::find(items, entry.ID, &IBundleItem::ID) == items.end())
                items.append({entry.ID, entry.Name});
        }
    };
    add(bundles(), "bundles");
    add(rentExtensions(), "rentExtensions");
    if (items.isEmpty()) {
        Log::warning("InAppPurchase: no Consumables during initialization");
        co_return std::nullopt;
    }
    co_return items;
}

std::optional<QList<Core::BundleConfig>> StoreProducts::bundles() const
{
    const Core::BalanceConfig balance = configService->Configs().value();
    return balance && balance->Bank ? std::optional(balance->Bank->Bundles) : std::nullopt;
}

std::optional<QList<Core::RentExtensionConfig>> StoreProducts::rentExtensions() const
{
    const Core::BalanceConfig balance = configService->Configs().value();
    if (!balance || !balance->RentExtensions)
        return std::nullopt;
    QList<Core::RentExtensionConfig> named = balance->RentExtensions->Id;
    // An extension without an id cannot be matched to a product. If all of them lack one, the
    // result is an empty list, which is not the same as none.
    named.removeIf([](const auto& extension) { return extension.ID.isEmpty(); });
    return named;
}

Game::IAPStoreService::Lines StoreProducts::CurrentlyAvailableBundles()
{
    Lines available;
    // Android's ids are the same in small letters.
    const auto is = [](const QString& id, QLatin1String label) { return !id.compare(label, Qt::CaseInsensitive); };
    const auto add = [&](const auto& list, const char* kind) {
        if (!list)
            return Log::error("No {0} to set", kind);
        for (const auto& entry : *list) {
            const OfferType badge = is(entry.ID, MOST_POPULAR_LABEL_ID) ? OfferType::MostPopular
                                    : is(entry.ID, BEST_OFFER_LABEL_ID) ? OfferType::Best
                                                                        : OfferType::Basic;
            // An entry that the catalogue has no product for is left out without a log line.
            if (const std::optional<Platform::Product> product = catalogue.FindProduct(entry.ID))
                available.append({entry.ID, InAppProductData{entry, *product, badge}});
        }
    };
    add(bundles(), "bundles");
    add(rentExtensions(), "rent extensions");
    return available;
}

}  // namespace Bank
