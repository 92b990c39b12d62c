/*
 * Sells lootboxes for money and shows what was in them. The products come from the SKUs of the
 * lootboxes config, first during the catalogue's preparation and again whenever the config model
 * changes afterwards. Purchase hands the order to the shared checkout; once it is delivered,
 * OnDelivered turns the backend's answer into a reward and puts a popup in the queue.
 */
#include "bank/catalogue/lootbox_products.h"

#include "core/services/service_registry.h"
#include "engine/json/json.h"
#include "engine/reactive/patience.h"
#include "engine/text/logging.h"
#include "game/navigation/popup_identifiers.h"
#include "game/rewards/lootbox_payloads.h"
#include "game/rewards/lootboxes_service.h"
#include "platform/analytics/analytics_logger.h"
#include "server/models/lootboxes.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/screens_controller.h"

namespace Bank {

void LootboxProducts::HookIntoEvents(Core::ServiceRegistry& game)
{
    lootboxesService = game.GetService<Game::ILootboxesService>();
    catalogue.OnInAppListenerInitialized.add({this, &LootboxProducts::follow});
}

// The preparation waits for them a little, and may have missed them.
void LootboxProducts::follow()
{
    // Kept in a single field, so a further call replaces the subscription instead of adding
    // another.
    following = lootboxesService->LootboxesConfigModel().subscribe(
        [this](const auto&) { catalogue.UpdateBundleItems(this, true); });
}

Engine::Task<Game::BundleItems> LootboxProducts::GetBundleItems(Engine::CancellationToken token)
{
    if (!lootboxesService->LootboxesConfig())
        co_await Engine::orNothing(lootboxesService->GetLootboxesConfig(token));
    // Read from the service again instead of using the awaited result, so a config that arrived by
    // another way counts too.
    const auto config = lootboxesService->LootboxesConfig();
    if (!config)
        Engine::Log::error("Failed to get the lootboxes config");
    QList<Game::IBundleItem> items;
    // Without a config the result is an empty list, not a null one: the catalogue adds nothing and
    // does not report the service as failing.
    for (const QString& sku : config ? config->Skus : QStringList())
        items.append({sku, {}});
    co_return items;
}

Engine::Task<bool> LootboxProducts::Purchase(const Game::Lootboxes::LootboxBundle& lootbox,
                                             const Platform::SourceScreen& source)
{
    using Platform::AnalyticsLogger;
    // Logged before the checkout is asked, so attempts that are cancelled or refused are counted
    // as well.
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::PREMIUM_LOOTBOX_PURCHASE_INIT,
                              {{AnalyticsLogger::EventParams::BUNDLE_ID, lootbox.Sku},
                               {AnalyticsLogger::EventParams::SOURCE_SCREEN, source.Value}});
    return buy(lootbox.Sku, {}, lootbox.VenueId);
}

void LootboxProducts::OnDelivered(const Platform::StoreSdk::Order& order, const QByteArray& content)
{
    // The general news of the purchase goes out before the reward is read, so it is told even when
    // the content turns out to be unreadable.
    ProductService::OnDelivered(order, content);
    present(content);
}

void LootboxProducts::present(const QByteArray& content)
{
    const auto reward =
        lootboxesService->ToLootboxReward(Engine::readJson<Server::Lootboxes::LootboxReward>(content).value);
    if (!reward) {
        Engine::Log::error("What the lootbox held could not be read");
        // It was paid for, so it must not end in silence.
        return UI::showFailure(std::nullopt);
    }
    // Listeners get the reward even if there is no navigator to show the popup.
    OnRewardReceived(*reward);
    if (auto* const navigator = UI::ScreensController::Instance()) {
        navigator->EnqueuePopup(Game::PopupIdentifier::LootboxRewardPopup,
                                std::make_shared<Game::LootboxRewardPayload>(reward));
    }
}

}  // namespace Bank
