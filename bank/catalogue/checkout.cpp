#include "bank/catalogue/checkout.h"

#include "core/session/backend_change.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/navigation/popup/notices.h"

namespace Services::InAppPurchase {
namespace {

constexpr QLatin1String STORE_UNAVAILABLE_KEY{"store_unavailable"};
constexpr QLatin1String PURCHASE_FAILED_KEY{"store_purchase_failed"};

void LogPurchaseEvent(const Product& product)
{
    using GameServices::AnalyticsLogger;
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::PURCHASE_CUSTOM,
                              {{AnalyticsLogger::EventParams::BUNDLE_ID, product.ID},
                               {AnalyticsLogger::EventParams::PRICE, product.LocalizedPrice},
                               {AnalyticsLogger::EventParams::CURRENCY, product.IsoCurrencyCode}});
}

// Products hold money and levels of skills; the profile shows what skills allow.
Engine::Task<> refreshPlayer()
{
    auto* const player = GameSession::Game->GetService<IPlayerService>();
    const auto skills = [player] { return player->GetSkills(Engine::CancellationToken()); };
    return BackendCalls::refresh({.Steps = {{&IPlayerService::UpdateBalance, skills, &IPlayerService::UpdateProfile}}});
}

}  // namespace

Engine::Task<bool> Checkout::Buy(std::optional<Product> product, Order order)
{
    if (isPending.value())
        co_return false;
    if (!product) {
        UI::showToastOfKey(STORE_UNAVAILABLE_KEY);
        co_return false;
    }

    isPending = true;
    bool isDelivered = false;
    try {
        isDelivered = co_await payAndDeliver(*product, std::move(order));
    } catch (const std::exception& error) {
        // A listener's fault must not leave the shop busy for good.
        Engine::Log::exception(error);
    }
    isPending = false;
    co_return isDelivered;
}

Engine::Task<bool> Checkout::payAndDeliver(Product product, Order order)
{
    const StoreSdk::Receipt receipt = co_await StoreSdk::purchase(order);
    switch (receipt.Outcome) {
    case StoreSdk::Outcome::Delivered:
        LogPurchaseEvent(product);
        co_await refreshPlayer();
        order.Delivered(receipt.Content);
        co_return true;
    case StoreSdk::Outcome::NotDelivered:
        UI::showToastOfKey(PURCHASE_FAILED_KEY);
        // Only the answer may have been lost.
        co_await refreshPlayer();
        break;
    case StoreSdk::Outcome::Failed:
        UI::showToastOfKey(PURCHASE_FAILED_KEY);
        break;
    case StoreSdk::Outcome::Absent:
        UI::showToastOfKey(STORE_UNAVAILABLE_KEY);
        break;
    case StoreSdk::Outcome::Cancelled:
        break;
    }
    co_return false;
}

}  // namespace Services::InAppPurchase
