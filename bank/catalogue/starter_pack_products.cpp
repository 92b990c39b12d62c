/*
 * Sells the starter packs listed in the remote config and publishes those that can be bought now.
 * Each finished fetch, and the catalogue becoming ready, lead to renew, which reads the packs
 * again and publishes them through starterPacksModel. Before a payment the backend is asked
 * whether the player may still have one, and a delivery marks the purchase in the settings and
 * publishes anew.
 */
#include "bank/catalogue/starter_pack_products.h"

#include "core/config/remote/remote_config_key.h"
#include "core/services/time_service.h"
#include "core/session/game_session.h"
#include "core/settings/settings_service.h"
#include "engine/reactive/patience.h"
#include "game/bank/starter_pack_service.h"
#include "platform/remote/remote_json.h"
#include "server/models/starter_packs.h"
#include "ui/navigation/popup/notices.h"

namespace Bank {

using Engine::Log;

void StarterPackProducts::HookIntoEvents(Core::ServiceRegistry&)
{
    const auto follow = [this](bool isFetched) {
        if (isFetched)
            renew();
    };
    Platform::RemoteConfigHandler::IsFetchCompleted().subscribe(follow).until(this);
    // Otherwise the packs would wait for the next fetch, minutes later.
    catalogue.OnInAppListenerInitialized.add({this, &StarterPackProducts::renew});
}

// A ready catalogue also asks the store for those that are new.
void StarterPackProducts::renew()
{
    // Before the catalogue is ready GetBundleItems is called only for its effects, reading and
    // publishing; the items it returns are dropped, and the preparation asks for them itself.
    if (Game::InAppPurchaseListener::IsInitialized())
        catalogue.UpdateBundleItems(this, true);
    else
        GetBundleItems({});
}

Engine::Task<Game::BundleItems> StarterPackProducts::GetBundleItems(Engine::CancellationToken)
{
    // publish works on what readPacks has just stored, so the two cannot change places.
    readPacks();
    publish();
    if (!starterPack)
        Log::warning("InAppPurchase: no starterPacks during initialization");
    if (!starterPack || starterPack->Offers.isEmpty()) {
        Log::warning("InAppPurchase: no Consumables during initialization");
        // Null makes the catalogue log an error for this service and add nothing, while the other
        // services go on.
        co_return std::nullopt;
    }
    co_return starterPack->Offers;
}

Engine::Task<bool> StarterPackProducts::Purchase(QString bundleId)
{
    // Goes to the checkout directly because the shared buy has no place for the question, which is
    // asked only when a new payment is due.
    return catalogue.Checkout.Buy(requireProduct(bundleId), {bundleId, {}, Name, {}}, [this] { return isOffered(); });
}

// Nobody gets a second one, and the player may have bought the first on another phone since he was shown them.
Engine::Task<bool> StarterPackProducts::isOffered()
{
    const auto now = co_await Engine::orNothing(service<Game::IStarterPackService>()->GetPlayerState({}));
    // Only a clear answer that the pack is not offered stops the purchase; a failed request or an
    // answer without content lets it go on.
    if (!now || !now->Content || now->Content->IsOfferedAt(Core::TimeService::UtcNow()))
        co_return true;
    publish();
    UI::showToastOfKey(QStringLiteral("starter_pack_once"));
    co_return false;
}

void StarterPackProducts::readPacks()
{
    // Cleared first, so a config that cannot be read leaves no packs instead of outdated ones.
    starterPack.reset();
    const auto listed = Platform::readRemoteJson<Server::StarterPacks>(
        Core::RemoteConfigKey::STARTER_PACKS_ITEMS(),
        QStringLiteral("Failed to deserialize the starter packs due to error: "));
    if (!listed || !listed->StartingOffers)
        return Log::error("IAPStarterPackService: StarterPack config is null");

    starterPack.emplace().IconURL = listed->IconUrl;
    for (const auto& offer : *listed->StartingOffers)
        starterPack->Offers.append({offer.BundleId, offer.Name});
}

// Followers can tell three cases apart: null while the catalogue is not ready, an empty list when
// nothing can be sold now, and otherwise the packs with their store records.
void StarterPackProducts::publish()
{
    QList<Game::SellableStarterPack> offers;
    if (!starterPack) {
        Log::info("No starters pack to set");
    } else if (!Game::InAppPurchaseListener::IsInitialized()) {
        Log::error("Shop controler doesn't have products");
        return starterPacksModel.force(std::nullopt);
    } else if (catalogue.Checkout.IsOwed(Name)) {
        Log::info("A starter pack is on its way, and nobody gets a second one");
    } else {
        for (const auto& offer : std::as_const(starterPack->Offers)) {
            // A pack the store does not know is left out, for it would have no price to show.
            if (const std::optional<Platform::Product> product = catalogue.FindProduct(offer.ID))
                offers.append({starterPack->IconURL, offer, *product});
        }
    }
    starterPacksModel.force(offers);
}

void StarterPackProducts::OnDelivered(const Platform::StoreSdk::Order& order, const QByteArray& content)
{
    // Set before publishing, so whoever reacts to the new list already reads the setting as true.
    Core::SettingsKey::IS_COMPLETED_STARTER_PACK_PURCHASE.SetValue(true);
    // Whoever shows packs asks for the player's state again, and learns that there are no more.
    publish();
    ProductService::OnDelivered(order, content);
}

}  // namespace Bank
