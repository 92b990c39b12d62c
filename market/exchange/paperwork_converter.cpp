/*
 * Shows the time left on the broker's paperwork and offers to end it for coins. Enabling the view
 * creates two mirrored answers, one with the deadline and one with the price, and disabling it
 * drops them, so each showing starts with blank texts and a locked button. A paid speed-up raises
 * OnEnded.
 */
#include "market/exchange/paperwork_converter.h"

#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "game/account/own_balance.h"
#include "game/changes.h"
#include "market/exchange/broker.h"
#include "ui/buttons/busy_button.h"
#include "ui/navigation/popup/failure.h"
#include "ui/text/amounts.h"

namespace Market {
namespace {

constexpr int PRICE_SECONDS = 60;

Game::IStockExchangeService& exchange() { return *service<Game::IStockExchangeService>(); }

}  // namespace

PaperworkConverter::Wait::Wait()
    : Paperwork([] { return exchange().GetBrokerPaperwork(SELL_CURRENCY, BUY_CURRENCY, {}); }, Game::Holds::Broker),
      Price([] { return exchange().GetBrokerPaperworkSpeedUp(SELL_CURRENCY, BUY_CURRENCY, {}); }, Game::Holds::Broker)
{
}

void PaperworkConverter::onEnabled()
{
    Behaviour::onEnabled();
    timerText->setText({});
    coinsText->setText({});
    speedUpButton->setInteractable(false);
    wait.emplace();
    wait->Paperwork.Subscribe([this](const auto& told) { countdown.Start(this, told.Until, {.label = timerText}); })
        .untilHidden(this);
    // combineLatest needs a first value from both sides, so the button stays locked until balance
    // and price are known. After that a change of either one binds the price again.
    Engine::combineLatest(Game::ownBalance(), wait->Price.Stream())
        .subscribe([this](const auto& now) { showPrice(std::get<0>(now), std::get<1>(now).Amount); })
        .untilHidden(this);
    // The price falls with the time that is left.
    Engine::interval(PRICE_SECONDS).subscribe([this](qint64) { wait->Price.Doubt(); }).untilHidden(this);
}

void PaperworkConverter::onDisabled()
{
    wait.reset();
    Behaviour::onDisabled();
}

void PaperworkConverter::showPrice(const UI::OwnBalance& balance, qint64 price)
{
    coinsText->setText(UI::Amounts::coins(price));
    speedUpButton->setInteractable(true);
    UI::bindCoinPrice(speedUpButton, balance, price, [this] { onSpeedUp(); });
}

Engine::Task<> PaperworkConverter::onSpeedUp()
{
    const UI::BusyButton busy(speedUpButton);
    // The view may have been hidden while the request ran, so OnEnded is raised only if it is
    // still active.
    if (UI::succeeded(co_await exchange().PutBrokerPaperworkSpeedUp(SELL_CURRENCY, BUY_CURRENCY, {}), {}) && isActive())
        OnEnded();
}

}  // namespace Market
