/*
 * Opens the popup or sheet where a player can get what an order lacks: the bank for coins, the
 * refill page for cash, the conversion page for influence. Each of them goes through closeWith(),
 * which watches the order and closes what was opened once the order is refused or its button is
 * gone. IsRefused() makes the same refusal check at a single moment.
 */
#include "bank/services/shortfall_guide.h"

#include "engine/reactive/operators.h"
#include "game/bank/bank_popup_payload.h"
#include "game/bank/cash_refill_payload.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/navigation/popup_identifiers.h"
#include "ui/navigation/popup/notices.h"
#include "ui/navigation/screens_controller.h"

namespace Bank {
namespace {

using Game::Shortfall::Order;
using Game::TransactionFlyoutPayload;
using Game::TransactionType;

// The order may end, or become impossible, while the popup or sheet is open.
void closeWith(const Order& order, auto* offer)
{
    // Without a button there is no sign of the order's end, so what was opened stays until closed
    // otherwise.
    if (!offer || !order.Button)
        return;
    // Has three results: nothing while the order stands, an empty text when the button is gone,
    // and a reason when the order is refused. The first keeps the page open, the second closes it
    // silently, the third shows a toast as well.
    const auto end = [button = Engine::Ref(order.Button), refusal = order.Refusal]() -> std::optional<QString> {
        if (!button || !button->isLive())
            return QString();
        const QString reason = refusal ? refusal() : QString();
        return reason.isEmpty() ? std::nullopt : std::optional(reason);
    };
    const auto follow = [offer](const std::optional<QString>& reason) {
        if (!reason)
            return;
        if (!reason->isEmpty())
            UI::showToastOfKey(*reason);
        offer->Close();
    };
    // Bound to the opened page, so the watch ends with it.
    Engine::watch(end).subscribe(follow).until(offer);
}

void openPage(const Order& order, TransactionType type, std::shared_ptr<Game::ITransactionPayload> page = {})
{
    closeWith(order, UI::ScreensController::Instance()->EnqueueFlyout(
                         Game::FlyoutIdentifier::TransactionFlyout,
                         std::make_shared<TransactionFlyoutPayload>(type, std::move(page))));
}

}  // namespace

bool ShortfallGuide::IsRefused(const Order& order)
{
    // An order without a refusal function is never refused.
    const QString reason = order.Refusal ? order.Refusal() : QString();
    if (!reason.isEmpty())
        UI::showToastOfKey(reason);
    return !reason.isEmpty();
}

void ShortfallGuide::OfferCoins(qint64 missing, const Order& order)
{
    closeWith(order, UI::ScreensController::Instance()->EnqueuePopup(
                         Game::PopupIdentifier::BankPopup, std::make_shared<Game::BankPopupPayload>(missing)));
}

void ShortfallGuide::OfferCash(const Engine::BigInteger& missing, const Order& order, qint64 coinsToKeep)
{
    // Passes on the coins to keep, so the refill page can warn when too few would remain.
    openPage(order, TransactionType::CASHREFILL,
             std::make_shared<Game::CashRefillContentPayload>(missing, coinsToKeep));
}

void ShortfallGuide::OfferInfluence(const Order& order) { openPage(order, TransactionType::INFLUENCECONVERT); }

}  // namespace Bank
