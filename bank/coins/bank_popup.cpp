#include "bank/coins/bank_popup.h"

#include "engine/device/platform.h"
#include "game/account/own_balance.h"
#include "game/bank/bank_popup_payload.h"
#include "game/bank/in_app_purchase_listener.h"
#include "game/navigation/popup_identifiers.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/locale/filled_with.h"

namespace Bank {

using Platform::AnalyticsLogger;
using Game::InAppPurchaseListener;
using Game::IAPStoreService;

namespace {

QLatin1String MEDIUM_COIN_BUNDLE()
{
    return QLatin1String(Engine::Platform::instance().isIos() ? "com.morveskgames.tarvenorgo.coinBundle3"
                                                              : "com.morveskgames.tarvenorgo.coinbundle3");
}

}  // namespace

int BankPopup::Identifier() const { return Game::PopupIdentifier::BankPopup; }

void BankPopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    exitButton->onClick.add([this] { Close(); });
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::NOT_ENOUGH_COINS_BANK);
    if (const auto shortfall = Game::payloadAs<Game::BankPopupPayload>(payload)) {
        coinsToBuy = shortfall->CoinsToBuy;
        initialize();
        closeWhenCovered();
    }
}

// Coins that were paid for earlier may arrive while the popup is open. Nobody should buy them twice.
void BankPopup::closeWhenCovered()
{
    const auto follow = [this, enough = std::optional<qint64>()](const auto& balance) mutable {
        if (!balance)
            return;
        if (!enough)
            enough = balance->Coins + std::max<qint64>(coinsToBuy, 1);
        else if (balance->Coins >= *enough && !IsClosed())
            Close();
    };
    Game::ownBalance().subscribe(follow).until(this);
}

Engine::Task<> BankPopup::initialize()
{
    if (coinsToBuy > 0) {
        missingText->SetKey(QStringLiteral("missing_coins_amount"), UI::filledWith(coinsToBuy));
    }
    const Engine::CancellationToken token = CTS().token();
    loader->Play();
    co_await InAppPurchaseListener::GetService<IAPStoreService>()->GetBundleItems(token);
    if (token.isCancelled())
        co_return;
    loader->Stop();
    offerPacks();
    // The store may answer while the player waits here.
    if (!InAppPurchaseListener::IsInitialized())
        InAppPurchaseListener::Instance()->OnInAppListenerInitialized.add({this, &BankPopup::offerPacks});
}

void BankPopup::offerPacks()
{
    const QList<CoinPack::BundlePayload> bundles = CoinPack::OnSale();
    qint64 offered = 0;
    const auto offer = [&](CoinPack* pack, const auto& fits) {
        if (const auto bundle = std::ranges::find_if(bundles, fits);
            bundle != bundles.end() && offered != bundle->Coins) {
            offered = bundle->Coins;
            // A product that is listed again under another id looks as it does in the bank.
            CoinPack::BundlePayload shown = *bundle;
            shown.ImageBundlePath =
                std::ranges::find(bundles, shown.Coins, &CoinPack::BundlePayload::Coins)->ImageBundlePath;
            pack->Initialize(shown, [this](const QString& id) { purchase(id); });
            pack->setActive(true);
        }
    };
    offer(leftCoinPack, [&](const auto& bundle) { return bundle.Coins >= coinsToBuy; });
    offer(mediumCoinPack, [](const auto& bundle) { return bundle.BundleID == MEDIUM_COIN_BUNDLE(); });
    storeNotice->setActive(!leftCoinPack->isActive() && !mediumCoinPack->isActive());
}

// The purchase goes on without the popup, and refreshes the balance itself.
void BankPopup::purchase(const QString& bundleID)
{
    // One that ends at once was refused by the shop, which has said why.
    if (InAppPurchaseListener::GetService<IAPStoreService>()->Purchase(bundleID).isDone())
        return;
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::NOT_ENOUGH_COINS_BANK_PURCHASE);
    Close();
}

}  // namespace Bank
