/*
 * Shows either the exchange or, while the broker is busy, the paperwork, and carries out a
 * purchase. The broker's status drives it: each report runs show(), which loads a graph if needed
 * and switches between the two views. GraphConverter calls exchange() with the deal, and an answer
 * whose paperwork is still running is told to the broker, which leads back to show().
 */
#include "market/exchange/influence_converter_content.h"

#include "core/services/time_service.h"
#include "engine/async/waits.h"
#include "game/changes.h"
#include "market/exchange/broker.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/navigation/popup/failure.h"
#include "ui/particles/counter_bursts.h"
#include "ui/particles/particle_templates.h"
#include "ui/particles/ui_particle_controller.h"

namespace Market {

InfluenceConverterContent::InfluenceConverterContent(QQuickItem* parent)
    : TransactionContent(parent),
      broker(
          [] { return service<Game::IStockExchangeService>()->GetBrokerBusyStatus(SELL_CURRENCY, BUY_CURRENCY, {}); },
          Game::Holds::Broker)
{
    // A busy status turns at the end of its term; one that is not busy has no such moment.
    broker.TurnsAt([](const auto& told) { return told.IsBusy ? std::optional(told.Until) : std::nullopt; });
}

void InfluenceConverterContent::onCreated()
{
    TransactionContent::onCreated();
    xButton->onClick.add([this] { Close(); });
    // Paperwork that ends gives way to the loader, which stays until show() runs with the next
    // status.
    paperworkObject->OnEnded.add([this] {
        paperworkObject->setActive(false);
        loader->setActive(true);
    });
}

void InfluenceConverterContent::OnOpened()
{
    broker.Subscribe([this](const auto&) { show(); }).untilHidden(this);
}

Engine::Task<> InfluenceConverterContent::show()
{
    // A failed graph is asked for again by the view's timer.
    if (!broker.Value().IsBusy && !graphObject->isActive())
        UI::succeeded(co_await service<Game::IStockExchangeService>()->GetPriceGraph(SELL_CURRENCY, BUY_CURRENCY, {}),
                      {});
    // Read again, as the status may have changed while the graph was awaited.
    const bool isBusy = broker.Value().IsBusy;
    loader->setActive(false);
    paperworkObject->setActive(isBusy);
    // A status that changes nothing stops here; otherwise a visible graph would be initialized
    // again.
    if (graphObject->isActive() == !isBusy)
        co_return;
    graphObject->setActive(!isBusy);
    if (!isBusy)
        graphObject->Initialize(
            {.Points = chartPoints,
             .OnGraphUpdate =
                 [] { service<Game::IStockExchangeService>()->GetPriceGraph(SELL_CURRENCY, BUY_CURRENCY, {}); },
             .OnExchange = [this](Deal deal) { return exchange(std::move(deal)); }});
}

Engine::Task<> InfluenceConverterContent::exchange(Deal deal)
{
    using Platform::AnalyticsLogger;
    const Engine::CancellationToken token = Parent->CTS().token();
    const auto tell = broker.Word();
    // The request is made before the effects and awaited after them, so its answer is handled only
    // once both are done.
    const auto answer = service<Game::IStockExchangeService>()->BuyCurrency(SELL_CURRENCY, BUY_CURRENCY, deal.Influence,
                                                                            deal.RateID, token);
    co_await playEffects();
    const auto response = co_await answer;
    // Paperwork that ends 30 seconds from now makes the broker busy until then; a time already
    // reached is not told, and the exchange stays on view.
    if (response.Content && response.Content->Paperwork.Until > Core::TimeService::UtcNow())
        tell({.IsBusy = true, .Until = response.Content->Paperwork.Until});
    if (UI::succeeded(response, token))
        AnalyticsLogger::LogEvent(AnalyticsLogger::Events::INFLUENCE_BOUGHT,
                                  {{AnalyticsLogger::EventParams::COINS_SPENT, deal.Coins},
                                   {AnalyticsLogger::EventParams::INFLUENCE_EARNED, deal.Influence}});
}

Engine::Task<> InfluenceConverterContent::playEffects()
{
    const auto particles = UI::Particles::UIParticleController::OfSession;
    const auto coins = std::make_shared<UI::StaticParticle>(graphObject->exchangeButton->screenPosition());
    coins->SimulationSpeed = 8;
    // Both effects belong to one task, which ends with the later of them.
    return Engine::whenAll({particles->ExecuteParticle(Core::Particles::ParticleType::CoinsClickedStationary, coins),
                            UI::Particles::flyToCounter(Core::Particles::ParticleType::InfluenceCollectedDynamic,
                                                        influenceAnimationRoot->screenPosition())});
}

}  // namespace Market
