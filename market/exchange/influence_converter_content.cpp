#include "market/exchange/influence_converter_content.h"

#include "core/session/touches.h"
#include "engine/async/waits.h"
#include "engine/reactive/operators.h"
#include "game/changes.h"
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
    paperworkObject->OnSpeedUpFailed.add([this] { loadStatus(false); });
    // Whoever left this page with an exchange on its way may be back before the broker has heard of it.
    Engine::queued(BackendCalls::touchesOf(Holds::Broker))
        .subscribe([this](const BackendCalls::Touch& touch) {
            if (askedAt <= touch.since && !graphObject->IsExchanging())
                UpdateUI();
        })
        .untilHidden(this);
}

Engine::Task<> InfluenceConverterContent::UpdateUI()
{
    cts.cancel();
    cts = Engine::CancellationSource(this);
    const Engine::CancellationToken token = cts.token();
    missingStatus.stop();
    loader->setActive(!graphObject->isActive() && !paperworkObject->isActive());
    // Neither view can work without the answer. The player is told of the first failure only.
    if (!co_await loadStatus(true) && !token.isCancelled())
        missingStatus.start([this] { return loadStatus(false); });
}

Engine::Task<bool> InfluenceConverterContent::loadStatus(bool showError)
{
    const Engine::CancellationToken token = cts.token();
    askedAt = BackendCalls::nextQuestion();
    const auto status =
        co_await service<Services::IStockExchangeService>()->GetBrokerBusyStatus(SELL_CURRENCY, BUY_CURRENCY, token);
    if (showError)
        succeeded(status, token);
    if (!status.Content)
        co_return token.isCancelled();
    // A failed graph is asked for again by the view's timer.
    if (!status.Content->IsBusy)
        succeeded(
            co_await service<Services::IStockExchangeService>()->GetPriceGraph(SELL_CURRENCY, BUY_CURRENCY, token),
            token);
    if (token.isCancelled())
        co_return true;
    loader->setActive(false);

    graphObject->setActive(!status.Content->IsBusy);
    paperworkObject->setActive(status.Content->IsBusy);
    if (status.Content->IsBusy) {
        paperworkObject->Initialize();
        co_return true;
    }
    graphObject->Initialize(
        {.Points = chartPoints,
         .OnGraphUpdate =
             [token] { service<Services::IStockExchangeService>()->GetPriceGraph(SELL_CURRENCY, BUY_CURRENCY, token); },
         .OnExchange = [this](Deal deal) { return exchange(std::move(deal)); }});
    co_return true;
}

Engine::Task<> InfluenceConverterContent::exchange(Deal deal)
{
    using GameServices::AnalyticsLogger;
    const Engine::CancellationToken token = cts.token();
    const auto answer = service<Services::IStockExchangeService>()->BuyCurrency(SELL_CURRENCY, BUY_CURRENCY,
                                                                                deal.Influence, deal.RateID, {});
    co_await playEffects();
    const auto response = co_await answer;
    if (!succeeded(response, token)) {
        // The broker may be busy all the same: only the answer was lost, or another phone was faster.
        if (!token.isCancelled())
            co_await loadStatus(false);
        co_return;
    }
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::INFLUENCE_BOUGHT,
                              {{AnalyticsLogger::EventParams::COINS_SPENT, deal.Coins},
                               {AnalyticsLogger::EventParams::INFLUENCE_EARNED, deal.Influence}});
    co_await UpdateUI();
}

Engine::Task<> InfluenceConverterContent::playEffects()
{
    using namespace ::Particles;
    const auto particles = UIParticleController::OfSession;
    const auto coins =
        std::make_shared<::Particles::Templates::StaticParticle>(graphObject->exchangeButton->screenPosition());
    coins->SimulationSpeed = 8;
    return Engine::whenAll(
        {particles->ExecuteParticle(ParticleType::CoinsClickedStationary, coins),
         flyToCounter(ParticleType::InfluenceCollectedDynamic, influenceAnimationRoot->screenPosition())});
}

}  // namespace UI::Flyout::Influence
