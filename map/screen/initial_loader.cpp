/*
 * Starts four requests when the object is created, none waiting for another, and passes them the
 * token of one shared cancellation source. The chest, trend and portfolio responses go through
 * UI::succeeded, while the result of GetCards is not looked at here.
 */
#include "map/screen/initial_loader.h"

#include "core/session/game_session.h"
#include "game/nearby/categories_service.h"
#include "game/property/portfolio_service.h"
#include "game/rewards/chests_service.h"
#include "game/rewards/inventory_service.h"
#include "platform/analytics/analytics_logger.h"
#include "platform/analytics/screen_load_analytic_logger.h"
#include "ui/navigation/popup/failure.h"

namespace Map {

void InitialLoader::onCreated()
{
    Behaviour::onCreated();
    loadChest();
    loadTrend();
    loadPortfolio();
    service<Game::IInventoryService>()->GetCards(loads.token());
}

Engine::Task<> InitialLoader::loadChest()
{
    UI::succeeded(co_await service<Game::IChestsService>()->GetChest(loads.token()), loads.token());
}

Engine::Task<> InitialLoader::loadTrend()
{
    using Platform::AnalyticsLogger;
    // Of the four loads this one is timed: the measurement starts just before the request and ends
    // as complete or failed, depending on what UI::succeeded returns.
    const auto timing =
        AnalyticsLogger::InitScreenPerformanceMeasurement(AnalyticsLogger::Param::SCREEN_LOAD_DASHBOARD_TREND);
    timing->StartLogging();
    const auto response = co_await service<Game::ICategoriesService>()->GetCurrentTrend(loads.token());
    if (UI::succeeded(response, loads.token()))
        timing->LogComplete();
    else
        timing->LogFailed();
}

Engine::Task<> InitialLoader::loadPortfolio()
{
    UI::succeeded(co_await service<Game::IPortfolioService>()->GetPortfolio(loads.token()), loads.token());
}

}  // namespace Map
