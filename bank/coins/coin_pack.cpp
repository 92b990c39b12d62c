/*
 * Picks the coin bundles out of the store's lines and shows one of them as a card. OnSale builds
 * the payloads, and Initialize fills a card from one, then calls OnSale again at each new balance
 * to keep the amount right.
 */
#include "bank/coins/coin_pack.h"

#include "core/balance/configs_service.h"
#include "core/session/game_session.h"
#include "game/bank/in_app_purchase_listener.h"
#include "ui/buttons/price_binding.h"
#include "ui/text/amounts.h"

namespace Bank {

using Game::OfferType;
using Game::InAppPurchaseListener;
using Game::IAPStoreService;

QList<CoinPack::BundlePayload> CoinPack::OnSale()
{
    QList<BundlePayload> bundles;
    for (const auto& [id, line] : InAppPurchaseListener::GetService<IAPStoreService>()->CurrentlyAvailableBundles()) {
        if (const auto* const bundle = line.CoinBundle()) {
            // Counts the coin bundles taken so far, padded to two digits: the first gets
            // card_coin_01, the tenth card_coin_10. Lines of other kinds use up no number.
            const QString picture = QStringLiteral("card_coin_%1").arg(bundles.size() + 1, 2, 10, QLatin1Char('0'));
            bundles.append(
                {id, bundle->Coins, line.OfferType, line.ProductData.LocalizedPriceString, picture, bundle->IsBasic});
        }
    }
    return bundles;
}

void CoinPack::Initialize(const BundlePayload& bundle, std::function<void(const QString&)> onPurchase)
{
    // What it holds may change while it is looked at.
    followed = service<Core::IConfigsService>()->Configs().subscribe([this, bundle](const Core::BalanceConfig&) {
        // Only the amount is looked up again; price, badge and picture stay as they were given. A
        // bundle that has left the sale keeps the amount it came with.
        const QList<BundlePayload> bundles = OnSale();
        const auto now = std::ranges::find(bundles, bundle.BundleID, &BundlePayload::BundleID);
        coinsText->setText(UI::Amounts::coins(now == bundles.end() ? bundle.Coins : now->Coins));
    });
    bundleLoader->LoadSprite(QStringLiteral("assets_cards"), QStringLiteral("assets_cards"), bundle.ImageBundlePath);

    const bool hasBadge = bundle.OfferType != OfferType::Basic;
    if (hasBadge)
        labelText->SetKey(bundle.OfferType == OfferType::Best ? BEST_OFFER_KEY : MOST_POPULAR_KEY);
    labelParent->setActive(hasBadge);

    purchaseBundleButton->Init(
        bundle.LocalizedPrice, [onPurchase, id = bundle.BundleID] { onPurchase(id); },
        InAppPurchaseListener::GetService<IAPStoreService>()->OnPendingPurchase());
    UI::buyByCard(purchaseBundle, purchaseBundleButton->button);
}

}  // namespace Bank
