/*
 * Takes a purchase from the tap to the delivered goods, and keeps trying with those that were paid
 * for but have not arrived. Buy pays and delivers at once; what fails there, or what Resume finds
 * in the store, goes into `late`, from which deliverLate takes it in repeated attempts. Both ways
 * end in deliver, which settles the purchase with the store and tells the seller. The flags
 * isPending and isDeliveringLate keep the two ways from running at the same time.
 */
#include "bank/catalogue/checkout.h"

#include "account/sign_in/provider_controller.h"
#include "bank/catalogue/catalogue.h"
#include "core/session/backend_change.h"
#include "core/session/calling_player.h"
#include "core/session/touches.h"
#include "game/account/player_service.h"
#include "game/changes.h"
#include "game/navigation/screen_identifiers.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/navigation/popup/notices.h"
#include "ui/navigation/screens_controller.h"

namespace Bank {
namespace {

constexpr QLatin1String STORE_UNAVAILABLE_KEY{"store_unavailable"};
constexpr QLatin1String STORE_BUSY_KEY{"store_busy"};
constexpr QLatin1String PURCHASE_FAILED_KEY{"store_purchase_failed"};
constexpr QLatin1String PAID_KEY{"store_paid"};
constexpr QLatin1String ARRIVED_KEY{"store_arrived"};

// The product may carry nothing but its ID, when deliver could not find it in the catalogue; price
// and currency are then left at their defaults.
void LogPurchaseEvent(const Platform::Product& product)
{
    using Platform::AnalyticsLogger;
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::PURCHASE_CUSTOM,
                              {{AnalyticsLogger::EventParams::BUNDLE_ID, product.ID},
                               {AnalyticsLogger::EventParams::PRICE, product.LocalizedPrice},
                               {AnalyticsLogger::EventParams::CURRENCY, product.IsoCurrencyCode}});
}

// Products hold money and levels of skills; the profile shows what skills allow.
Engine::Task<> refreshPlayer()
{
    auto* const player = service<Game::IPlayerService>();
    // Wrapped in a lambda because GetSkills wants a cancellation token, while the other two steps
    // can be named directly.
    const auto skills = [player] { return player->GetSkills(Engine::CancellationToken()); };
    return Core::BackendCalls::refresh(
        {.Steps = {{&Game::IPlayerService::UpdateBalance, skills, &Game::IPlayerService::UpdateProfile}},
         .Patience = Core::BackendCalls::Afterwards::SHORT_PATIENCE,
         .Touched = Game::Touches::BuyProduct});
}

// Without a navigator the game counts as not loading, so deliverLate does not wait for a screen
// that nobody shows.
bool isGameLoading()
{
    const auto* const navigator = UI::ScreensController::Instance();
    return navigator && navigator->CurrentScreenReference().ID() == Game::ScreenIdentifier::LoadingScreen;
}

}  // namespace

Checkout::Checkout(Catalogue& catalogue) : catalogue(catalogue)
{
    Core::BackendCalls::touches()
        .subscribe([this](const Core::BackendCalls::Touch& touch) {
            // A touch of single things is ignored; only one of everything sets off new deliveries
            // and fresh store records.
            if (touch.what != Core::BackendCalls::EVERYTHING)
                return;
            deliverSoon();
            if (isPending.value() || !Game::InAppPurchaseListener::IsInitialized())
                return;
            Resume();
            this->catalogue.FetchRecords();
        })
        .until(this);
    Core::BackendCalls::callingPlayer()
        .subscribe([this](const QString&) {
            // Another player owes nothing to the former one's purchases, so the sellers hear anew
            // what is still due to whoever plays now.
            for (const Platform::StoreSdk::Purchase& purchase : owed())
                this->catalogue.TellOwed(purchase.Order);
            deliverSoon();
        })
        .until(this);
}

Engine::Task<bool> Checkout::Buy(std::optional<Platform::Product> product, Platform::StoreSdk::Order order,
                                 std::function<Engine::Task<bool>()> isOffered)
{
    // Late deliveries block a purchase too, for the product asked for may be the very one that is
    // being delivered.
    if (isPending.value() || isDeliveringLate) {
        UI::showToastOfKey(STORE_BUSY_KEY);
        co_return false;
    }
    if (!product) {
        UI::showToastOfKey(STORE_UNAVAILABLE_KEY);
        co_return false;
    }

    // Set before the first wait, so that a second tap meanwhile is turned away above. Every path
    // from here on must reach the reset at the end.
    isPending = true;
    // A guest's order carries no buyer, which owed reads as belonging to whoever plays.
    order.Buyer = Account::ProviderController::IsGuest() ? QString() : Core::BackendCalls::callingPlayer().value();
    const QList<Platform::StoreSdk::Purchase> held = owed();
    // If this product was already paid for and has not arrived, that purchase is delivered and
    // neither isOffered nor the store's payment is called.
    const auto paid =
        std::ranges::find_if(held, [&](const auto& other) { return other.Order.ProductId == order.ProductId; });
    std::optional<Platform::StoreSdk::Purchase> purchase;
    if (paid != held.end())
        purchase = *paid;
    else if (!isOffered || co_await isOffered())
        purchase = co_await pay(std::move(order));
    bool isDelivered = false;
    if (purchase) {
        isDelivered = co_await deliver(*purchase);
        if (!isDelivered) {
            UI::showToastOfKey(PAID_KEY);
            addLate(*purchase);
            // Only the answer may have been lost.
            co_await refreshPlayer();
        }
    }
    isPending = false;
    co_return isDelivered;
}

Engine::Task<std::optional<Platform::StoreSdk::Purchase>> Checkout::pay(Platform::StoreSdk::Order order)
{
    const Platform::StoreSdk::Payment payment = co_await Platform::StoreSdk::Pay(std::move(order));
    switch (payment.Outcome) {
    case Platform::StoreSdk::Outcome::Paid:
        catalogue.TellPaid(payment.Purchase.Order);
        co_return payment.Purchase;
    case Platform::StoreSdk::Outcome::Failed:
        UI::showToastOfKey(PURCHASE_FAILED_KEY);
        // The store may hold a payment although it reported a failure; Resume then adds it to the
        // late ones.
        Resume();  // it may be paid for already
        break;
    case Platform::StoreSdk::Outcome::Absent:
        UI::showToastOfKey(STORE_UNAVAILABLE_KEY);
        break;
    case Platform::StoreSdk::Outcome::Cancelled:
        break;
    }
    co_return std::nullopt;
}

// Taken by value, since the entry in `late` that it may come from is removed before the end. The
// order matters: Finish comes only after the backend has answered with the content, and the seller
// is told last, when the balance has been refreshed.
Engine::Task<bool> Checkout::deliver(Platform::StoreSdk::Purchase purchase)
{
    const std::optional<QByteArray> content = co_await Platform::StoreSdk::Deliver(purchase);
    if (!content)
        co_return false;
    LogPurchaseEvent(
        catalogue.FindProduct(purchase.Order.ProductId).value_or(Platform::Product{.ID = purchase.Order.ProductId}));
    co_await refreshPlayer();
    Platform::StoreSdk::Finish(purchase);
    late.removeIf([&](const Platform::StoreSdk::Purchase& held) { return held.Id == purchase.Id; });
    catalogue.TellDelivered(purchase.Order, *content);
    co_return true;
}

Engine::Task<> Checkout::Resume()
{
    // No answer from the store is treated like an empty list; the next call asks again.
    const auto unfinished = co_await Platform::StoreSdk::Unfinished();
    for (const Platform::StoreSdk::Purchase& purchase : unfinished.value_or(QList<Platform::StoreSdk::Purchase>()))
        addLate(purchase);
}

bool Checkout::IsOwed(const QString& seller) const
{
    return std::ranges::any_of(owed(),
                               [&](const Platform::StoreSdk::Purchase& held) { return held.Order.Seller == seller; });
}

// Returns a copy, so deliverLate can walk through it while deliver removes entries from `late`.
// For player 7 it keeps purchases with buyer 7 or none and leaves out those of buyer 9; with no
// player known it is empty.
QList<Platform::StoreSdk::Purchase> Checkout::owed() const
{
    QList<Platform::StoreSdk::Purchase> mine = late;
    mine.removeIf([player = Core::BackendCalls::callingPlayer().value()](const Platform::StoreSdk::Purchase& held) {
        return player.isEmpty() || (!held.Order.Buyer.isEmpty() && held.Order.Buyer != player);
    });
    return mine;
}

void Checkout::addLate(const Platform::StoreSdk::Purchase& purchase)
{
    // The store names the same purchase at every Resume until it is finished. Its Id keeps it from
    // being listed, and its seller from being told, twice.
    if (std::ranges::find(late, purchase.Id, &Platform::StoreSdk::Purchase::Id) == late.end()) {
        late.append(purchase);
        catalogue.TellOwed(purchase.Order);
    }
    deliverSoon();
}

// Begins anew with short pauses.
void Checkout::deliverSoon()
{
    if (owed().isEmpty() || isDeliveringLate)
        return;
    lateDeliveries.Stop();
    lateDeliveries.Start([this] { return deliverLate(); });
}

Engine::Task<bool> Checkout::deliverLate()
{
    // False means that work is left, so the purchase under way can end first and the late ones
    // wait for another attempt.
    if (isPending.value())
        co_return false;
    // Set before the wait below, so Buy refuses purchases during the loading screen as well.
    isDeliveringLate = true;
    // What a case held would open over the loading screen, and be closed with it unseen.
    co_await Engine::until([] { return !isGameLoading(); });
    bool isAnyDelivered = false;
    // A purchase that fails does not stop the others, and however many arrive, one notice covers
    // them.
    for (const Platform::StoreSdk::Purchase& purchase : owed())
        isAnyDelivered |= co_await deliver(purchase);
    if (isAnyDelivered)
        UI::showToastOfKey(ARRIVED_KEY);
    isDeliveringLate = false;
    co_return owed().isEmpty();
}

}  // namespace Bank
