#include "market/exchange/paperwork_converter.h"

#include "engine/async/waits.h"
#include "engine/reactive/operators.h"
#include "market/exchange/broker.h"
#include "market/shared/trader.h"
#include "ui/buttons/busy_button.h"
#include "ui/buttons/price_binding.h"
#include "ui/navigation/popup/failure.h"
#include "ui/text/amounts.h"

namespace UI::Flyout::Influence {

Engine::Task<> PaperworkConverter::Initialize()
{
    CTS.cancel();
    CTS = Engine::CancellationSource(this);
    const Engine::CancellationToken token = CTS.token();
    missingPaperwork.stop();
    timerText->setText({});
    coinsText->setText({});
    speedUpButton->setInteractable(false);
    // The player is told of the first failure only.
    if (!co_await load(true) && !token.isCancelled())
        missingPaperwork.start([this] { return load(false); });
}

Engine::Task<bool> PaperworkConverter::load(bool showError)
{
    const Engine::CancellationToken token = CTS.token();
    const auto response =
        co_await service<Services::IStockExchangeService>()->GetBrokerPaperwork(SELL_CURRENCY, BUY_CURRENCY, token);
    if (showError)
        succeeded(response, token);
    if (token.isCancelled() || !response.Content)
        co_return token.isCancelled();
    countdown.start(this, response.Content->Until, {.label = timerText, .atZero = [this] { Close(); }});
    // It has come in the place of the button that exchanges: who taps on there must see it before it can cost him.
    constexpr double SECONDS_TO_SEE = 1;
    co_await Engine::delay(SECONDS_TO_SEE, token);
    if (token.isCancelled())
        co_return true;
    // The price falls with the time that is left.
    constexpr double PRICE_SECONDS = 60;
    following =
        Engine::combineLatest(Market::balance(), Engine::timer(PRICE_SECONDS)).subscribe([this](const auto& now) {
            showPrice(std::get<0>(now).Coins);
        });
    co_return true;
}

void PaperworkConverter::onDisabled()
{
    CTS.cancel();
    missingPaperwork.stop();
    following.clear();
    Behaviour::onDisabled();
}

Engine::Task<> PaperworkConverter::showPrice(qint64 coins)
{
    const Engine::CancellationToken token = CTS.token();
    const auto response = co_await service<Services::IStockExchangeService>()->GetBrokerPaperworkSpeedUp(
        SELL_CURRENCY, BUY_CURRENCY, token);
    if (!priceLoads.succeeded(response, token) || !response.Content)
        co_return;
    const qint64 price = response.Content->Amount;
    coinsText->setText(Amounts::coins(price));
    speedUpButton->setInteractable(!isPaying);
    Buttons::bindCoinPrice(speedUpButton, coins, price, [this] { OnSpeedUp(); });
}

Engine::Task<> PaperworkConverter::OnSpeedUp()
{
    const Engine::CancellationToken token = CTS.token();
    isPaying = true;
    std::optional<Buttons::BusyButton> busy(speedUpButton);
    const auto response = co_await service<Services::IStockExchangeService>()->PutBrokerPaperworkSpeedUp(
        SELL_CURRENCY, BUY_CURRENCY, token);
    busy.reset();
    isPaying = false;
    if (succeeded(response, token))
        Close();
    else if (!token.isCancelled())
        OnSpeedUpFailed();
}

// The backend needs a moment to see the broker as free.
Engine::Task<> PaperworkConverter::Close()
{
    setActive(false);
    co_await Engine::delay(0.5);
    OnPaperworkFinished();
}

}  // namespace UI::Flyout::Influence
