/*
 * Opens the bank sheet and fills its sections once the purchase listener is ready. If it is ready
 * on opening, fillStore runs at once; otherwise the sheet shows a notice and waits for the
 * listener's event, starting the initialization if none is running.
 */
#include "bank/flyout/bank_flyout.h"

#include "engine/text/logging.h"
#include "game/bank/in_app_purchase_listener.h"
#include "game/navigation/flyout_identifiers.h"
#include "platform/analytics/analytics_logger.h"

namespace Bank {

using Game::InAppPurchaseListener;

int BankFlyout::Identifier() const { return Game::FlyoutIdentifier::BankFlyout; }

void BankFlyout::onCreated()
{
    Flyout::onCreated();
    closeBtn->onClick.add([this] { Close(true); });
    showStore(InAppPurchaseListener::IsInitialized());
}

void BankFlyout::showStore(bool isReady)
{
    storeNotice->setActive(!isReady);
    // Coins are always on sale, so their loading look can slide in with the sheet.
    bundleGroup->ToggleLoading(isReady);
    bundleGroup->setActive(isReady);
}

void BankFlyout::onOpened()
{
    Flyout::onOpened();
    Platform::AnalyticsLogger::LogEvent(Platform::AnalyticsLogger::Events::BANK_ENTERED);
    // Asked again, as the listener may have become ready since onCreated.
    showStore(InAppPurchaseListener::IsInitialized());
    if (InAppPurchaseListener::IsInitialized())
        return fillStore();
    // Added before Initialize is called, so that an answer that comes at once is not missed.
    InAppPurchaseListener::Instance()->OnInAppListenerInitialized.add({this, &BankFlyout::fillStore});
    if (!InAppPurchaseListener::IsInitializing())
        InAppPurchaseListener::Instance()->Initialize();
}

void BankFlyout::fillStore()
{
    // Taken off first, so that a later initialization does not fill the sections a second time.
    InAppPurchaseListener::Instance()->OnInAppListenerInitialized.remove({this, &BankFlyout::fillStore});
    // The event may arrive after the sheet's token was cancelled.
    if (CTS().isCancelled())
        return;
    showStore(true);
    Engine::Log::info("In App initialized, load bundles");
    auto* const packs = InAppPurchaseListener::GetService<Game::IAPStarterPackService>();
    // Read before they are followed, so that the section is filled once.
    packs->GetBundleItems(CTS().token());
    packs->StarterPacks()
        .subscribe([this](const auto& offers) { starterPackGroup->Initialize(offers); })
        .untilHidden(this);
    bundleGroup->Initialize();
    offersGroup->Initialize();
    lootboxesGroup->Initialize();
}

}  // namespace Bank
