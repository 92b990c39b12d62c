/*
 * Draws the latest rates and turns the slider's coins into a deal at the newest one. Balance,
 * graph and slider each lead to showDeal(), which sets texts, button and slider from deal(). A tap
 * on the button runs exchange(), which hands the deal to the payload's callback and waits for it.
 * The subscriptions made by Initialize() last until onDisabled().
 */
#include "market/exchange/graph_converter.h"

#include "engine/reactive/operators.h"
#include "game/account/own_balance.h"
#include "market/exchange/broker.h"
#include "ui/buttons/busy_button.h"
#include "ui/buttons/price_binding.h"
#include "ui/text/amounts.h"

namespace Market {

void GraphConverter::Initialize(Payload newPayload)
{
    payload = std::move(newPayload);
    converterTimer->Init(GRAPH_TIMER_SECONDS);
    coinsSlider->OnValueChanged.add({this, &GraphConverter::onSliderValueChanged});
    subscriptions.clear();
    subscriptions += Game::ownBalance().subscribe([this](const auto& known) {
        // Coins that were just bought can be spent without a wait for the next rate.
        const qint64 before = coins();
        balance = known;
        // Only a rise moves the limit here. After a fall setSlider() does so with the next graph.
        if (coins() > before)
            coinsSlider->SetLimits(1, coins());
        showDeal();
    });
    subscriptions += Engine::timer(GRAPH_TIMER_SECONDS).subscribe([this](qint64) { payload.OnGraphUpdate(); });
    subscriptions += service<Game::IStockExchangeService>()->PriceGraphModel().subscribe(
        [this](const auto& graph) { updateGraph(graph); });
}

void GraphConverter::onDisabled()
{
    subscriptions.clear();
    Behaviour::onDisabled();
}

void GraphConverter::updateGraph(const Game::PriceGraph& graph)
{
    converterTimer->Tick();
    const auto points = graph.Newest(payload.Points);
    chart->clear(INFLUENCE_TEXT);
    for (qsizetype i = 0; i < points.size(); ++i)
        chart->add(INFLUENCE_TEXT, double(i), double(points[i].ExchangePrice.Amount));
    chart->redraw();

    const auto newest = points.isEmpty() ? std::nullopt : std::optional(points.last());
    // Compared before rate is overwritten, and by price alone: a new rate at the same price leaves
    // the terms as they are.
    if (rate && newest && rate->ExchangePrice.Amount != newest->ExchangePrice.Amount)
        exchangeButton->renewTerms();
    rate = newest;
    costPerCoin->setText(rate ? UI::Amounts::coins(1) + u'=' + UI::Amounts::shortInfluence(rate->ExchangePrice.Amount)
                              : QString());
    setSlider();
    showDeal();
}

// A choice that the player can no longer pay begins anew, and does not become all that is left.
void GraphConverter::setSlider()
{
    // Tested before SetLimits(), which might itself change the value. With 40 chosen and 25 coins
    // left the slider goes to 1, not to 25.
    const bool isTooDear = coinsSlider->Value() > coins();
    coinsSlider->SetLimits(1, coins());
    if (isTooDear)
        coinsSlider->SetValue(1);
}

Deal GraphConverter::deal() const
{
    const qint64 coinsToPay = coinsSlider->Value();
    // Without a rate the deal has no ID and an influence of 0. At 250 per coin, 3 coins give 750;
    // the product is formed as a BigInteger, so the multiplication itself cannot overflow.
    if (!rate)
        return {.Coins = coinsToPay};
    return {rate->ExchangeRateInTime.ID, (Engine::BigInteger(coinsToPay) * rate->ExchangePrice.Amount).toInt64(),
            coinsToPay};
}

void GraphConverter::showDeal()
{
    const Deal shown = deal();
    costInCoins->setText(UI::Amounts::coins(shown.Coins));
    influenceToTake->setText(UI::Amounts::shortInfluence(shown.Influence));
    exchangeButton->setInteractable(rate.has_value());
    coinsSlider->SetInteractable(!UI::isPaying(exchangeButton));
    UI::bindCoinPrice(exchangeButton, balance, shown.Coins, [this] { exchange(); });
    // A rate that comes while the finger is down is not what the player agreed to.
    exchangeButton->setTerms(exchangeButton->terms() + u'=' + QString::number(shown.Influence));
}

Engine::Task<> GraphConverter::exchange()
{
    {
        const UI::BusyButton busy(exchangeButton);
        // Runs while busy is held, so that the slider is locked. The deal is then fixed for the
        // callback, and a later rate does not alter it.
        showDeal();
        co_await payload.OnExchange(deal());
    }
    showDeal();
}

}  // namespace Market
