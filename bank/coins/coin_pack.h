#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"
#include "game/bank/iap_store_service.h"
#include "ui/buttons/store/product_purchase_button.h"
#include "ui/locale/translatable_text.h"

namespace Bank {

// A bundle of coins with its badge and price: a card of the bank, or a pack of the popup for missing coins. Its layout
// is CoinBundleItem.
class CoinPack : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::ExtendedText, coinsText)
    LAYOUT_PART(Engine::Button, purchaseBundle)  // the whole card
    LAYOUT_PART(UI::ProductPurchaseButton, purchaseBundleButton)
    LAYOUT_PART(UI::TranslatableText, labelText)
    LAYOUT_PART(Engine::Behaviour, labelParent)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, bundleLoader)

public:
    static constexpr QLatin1String BEST_OFFER_KEY{"bank_bundle_best_offer"};
    static constexpr QLatin1String MOST_POPULAR_KEY{"bank_bundle_most_popular"};

    struct BundlePayload {
        QString BundleID;
        qint64 Coins = 0;
        Game::OfferType OfferType = Game::OfferType::Basic;
        QString LocalizedPrice;
        QString ImageBundlePath;
        bool IsBasic = false;
    };
    // The coin bundles on sale, in the catalogue's order. Each takes the next picture, shown or not.
    static QList<BundlePayload> OnSale();

    using Behaviour::Behaviour;
    void Initialize(const BundlePayload& bundle, std::function<void(const QString& bundleID)> onPurchase);

private:
    Engine::Slot followed;
};

}  // namespace Bank
