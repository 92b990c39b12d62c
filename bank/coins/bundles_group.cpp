/*
 * Fills the coin section with one card for each basic bundle once the store's items have been
 * read, and leaves without adding cards if the load was cancelled meanwhile.
 */
#include "bank/coins/bundles_group.h"

#include "bank/coins/coin_pack.h"
#include "game/bank/in_app_purchase_listener.h"

namespace Bank {

Engine::Task<> BundlesGroup::Initialize()
{
    const Engine::CancellationToken token = beginLoad();
    auto* const store = Game::InAppPurchaseListener::GetService<Game::IAPStoreService>();
    co_await store->GetBundleItems(token);
    if (token.isCancelled())
        co_return;

    for (const CoinPack::BundlePayload& bundle : CoinPack::OnSale()) {
        if (!bundle.IsBasic)
            continue;
        auto* const card = spawn<CoinPack>(bundlePrefab);
        // Named by what follows the last dot: "a.b.coins3" becomes "coins3".
        card->setObjectName(bundle.BundleID.section(u'.', -1));
        card->Initialize(bundle, [store](const QString& id) { store->Purchase(id); });
    }
    ToggleLoading(false);
}

}  // namespace Bank
