#include "market/exchange/paperwork_converter.h"

#include "engine/reactive/operators.h"
#include "game/changes.h"
#include "market/exchange/broker.h"
#include "market/shared/trader.h"
#include "ui/buttons/busy_button.h"
#include "ui/buttons/price_binding.h"
#include "ui/navigation/popup/failure.h"
#include "ui/text/amounts.h"

namespace UI::Flyout::Influence {
namespace {

constexpr int PRICE_SECONDS = 60;

Services::IStockExchangeService& exchange() { return *service<Services::IStockExchangeService>(); }

}  // namespace

PaperworkConverter::Wait::Wait()
    : Paperwork([] { return exchange().GetBrokerPaperwork(SELL_CURRENCY, BUY_CURRENCY, {}); }, Holds::Broker),
      Price([] { return exchange().GetBrokerPaperworkSpeedUp(SELL_CURRENCY, BUY_CURRENCY, {}); }, Holds::Broker)
{
}

void PaperworkConverter::onEnabled()
{
    Behaviour::onEnabled();
    timerText->setText({});
    coinsText->setText({});
    speedUpButton->setInteractable(false);
    wait.emplace();
    wait->Paperwork.subscribe([this](const auto& told) { countdown.start(this, told.Until, {.label = timerText}); })
        .untilHidden(this);
    Engine::combineLatest(Market::balance(), wait->Price.stream())
        .subscribe([this](const auto& now) { showPrice(std::get<0>(now).Coins, std::get<1>(now).Amount); })
        .untilHidden(this);
    // The price falls with the time that is left.
    Engine::interval(PRICE_SECONDS).subscribe([this](qint64) { wait->Price.doubt(); }).untilHidden(this);
}

void PaperworkConverter::onDisabled()
{
    wait.reset();
    Behaviour::onDisabled();
}

void PaperworkConverter::showPrice(qint64 coins, qint64 price)
{
    coinsText->setText(Amounts::coins(price));
    speedUpButton->setInteractable(!isPaying);
    Buttons::bindCoinPrice(speedUpButton, coins, price, [this] { OnSpeedUp(); });
}

Engine::Task<> PaperworkConverter::OnSpeedUp()
{
    isPaying = true;
    const Buttons::BusyButton busy(speedUpButton);
    const auto response = co_await exchange().PutBrokerPaperworkSpeedUp(SELL_CURRENCY, BUY_CURRENCY, {});
    isPaying = false;
    if (succeeded(response, {}))
        setActive(false);
}

}  // namespace UI::Flyout::Influence
