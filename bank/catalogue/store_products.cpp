#include "bank/catalogue/store_products.h"

#include "core/services/game.h"
#include "engine/text/logging.h"
#include "ui/navigation/popup/failure.h"

namespace Services::InAppPurchase {

using Engine::Log;
using Models::Bank::IBundleItem;
using Models::Bank::OfferType;

void StoreProducts::HookIntoEvents(Game& game) { configService = game.GetService<IConfigsService>(); }

Engine::Task<BundleItems> StoreProducts::GetBundleItems(Engine::CancellationToken token)
{
    const BalanceResponse response = co_await configService->GetConfigs(token);
    if (token.isCancelled())
        co_return std::nullopt;
    if (!response.HasNoErrors())
        UI::showFailure(response.Error);
    // The newest that was read, by whichever call.
    if (const BalanceConfig balance = configService->Configs().value())
        take(*balance);

    QList<IBundleItem> items;
    const auto add = [&items](const auto& list, const char* kind) {
        if (!list || list->isEmpty())
            return Log::warning(QStringLiteral("InAppPurchase: no {0} during initialization"), kind);
        for (const auto& entry : *list) {
            if (std::ranges::find(items, entry.ID, &IBundleItem::ID) == items.end())
                items.append({entry.ID, entry.Name});
        }
    };
    add(bundles, "bundles");
    add(rentExtensions, "rentExtensions");
    if (items.isEmpty()) {
        Log::warning(QStringLiteral("InAppPurchase: no Consumables during initialization"));
        co_return std::nullopt;
    }
    co_return items;
}

void StoreProducts::take(const Models::Configs::Config& balance)
{
    bundles = balance.Bank ? std::optional(balance.Bank->Bundles) : std::nullopt;
    rentExtensions = balance.RentExtensions ? std::optional(balance.RentExtensions->Id) : std::nullopt;
    if (rentExtensions)
        rentExtensions->removeIf([](const auto& extension) { return extension.ID.isEmpty(); });
}

IAPStoreService::Lines StoreProducts::CurrentlyAvailableBundles()
{
    if (!currentlyAvailableBundles.isEmpty())
        return currentlyAvailableBundles;

    const auto add = [this](const auto& list, const char* kind) {
        if (!list)
            return Log::error(QStringLiteral("No {0} to set"), kind);
        for (const auto& entry : *list) {
            const OfferType badge = entry.ID == MOST_POPULAR_LABEL_ID ? OfferType::MostPopular
                                    : entry.ID == BEST_OFFER_LABEL_ID ? OfferType::Best
                                                                      : OfferType::Basic;
            if (const std::optional<Product> product = catalogue.FindProduct(entry.ID))
                currentlyAvailableBundles.append({entry.ID, InAppProductData{entry, *product, badge}});
        }
    };
    add(bundles, "bundles");
    add(rentExtensions, "rent extensions");
    return currentlyAvailableBundles;
}

}  // namespace Services::InAppPurchase
