#include "market/exchange/influence_converter_content.h"

#include "engine/async/waits.h"
#include "market/exchange/broker.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/navigation/popup/failure.h"
#include "ui/particles/counter_bursts.h"
#include "ui/particles/particle_templates.h"
#include "ui/particles/ui_particle_controller.h"

namespace UI::Flyout::Influence {

void InfluenceConverterContent::onCreated()
{
    TransactionContent::onCreated();
    xButton->onClick.add([this] { Close(); });
    paperworkObject->OnPaperworkFinished.add({this, &InfluenceConverterContent::OnOpened});
}

Engine::Task<> InfluenceConverterContent::UpdateUI()
{
    constexpr double RETRY_SECONDS = 3;
    cts.cancel();
    cts = Engine::CancellationSource(this);
    const Engine::CancellationToken token = cts.token();
    loader->setActive(!graphObject->isActive() && !paperworkObject->isActive());

    auto status =
        co_await service<Services::IStockExchangeService>()->GetBrokerBusyStatus(SELL_CURRENCY, BUY_CURRENCY, token);
    // Neither view can work without the answer. The player is told of the first failure only.
    succeeded(status, token);
    while (!status.Content && co_await Engine::delay(RETRY_SECONDS, token))
        status = co_await service<Services::IStockExchangeService>()->GetBrokerBusyStatus(SELL_CURRENCY, BUY_CURRENCY,
                                                                                          token);
    // A failed graph is asked for again by the view's timer.
    if (status.Content && !status.Content->IsBusy)
        succeeded(
            co_await service<Services::IStockExchangeService>()->GetPriceGraph(SELL_CURRENCY, BUY_CURRENCY, token),
            token);
    if (token.isCancelled())
        co_return;
    loader->setActive(false);

    graphObject->setActive(!status.Content->IsBusy);
    paperworkObject->setActive(status.Content->IsBusy);
    if (status.Content->IsBusy) {
        paperworkObject->Initialize();
        co_return;
    }
    graphObject->Initialize(
        {.Points = chartPoints,
         .OnGraphUpdate =
             [token] { service<Services::IStockExchangeService>()->GetPriceGraph(SELL_CURRENCY, BUY_CURRENCY, token); },
         .OnExchange = [this](Deal deal) { return exchange(std::move(deal)); }});
}

Engine::Task<> InfluenceConverterContent::exchange(Deal deal)
{
    using GameServices::AnalyticsLogger;
    const Engine::CancellationToken token = cts.token();
    co_await playEffects();
    const auto response = co_await service<Services::IStockExchangeService>()->BuyCurrency(
        SELL_CURRENCY, BUY_CURRENCY, deal.Influence, deal.RateID, token);
    if (!succeeded(response, token))
        co_return;
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::INFLUENCE_BOUGHT,
                              {{AnalyticsLogger::EventParams::COINS_SPENT, deal.Coins},
                               {AnalyticsLogger::EventParams::INFLUENCE_EARNED, deal.Influence}});
    co_await UpdateUI();
}

Engine::Task<> InfluenceConverterContent::playEffects()
{
    using namespace ::Particles;
    const auto particles = GameSession::ParticleController;
    const auto coins =
        std::make_shared<::Particles::Templates::StaticParticle>(graphObject->exchangeButton->screenPosition());
    coins->SimulationSpeed = 8;
    return Engine::whenAll(
        {particles->ExecuteParticle(ParticleType::CoinsClickedStationary, coins),
         flyToCounter(ParticleType::InfluenceCollectedDynamic, influenceAnimationRoot->screenPosition())});
}

}  // namespace UI::Flyout::Influence
