#pragma once
#include "engine/reactive/stream.h"
#include "game/portfolio/portfolio_view_model.h"
#include "platform/analytics/analytics_logger.h"
#include "portfolio/progress/speed_up_panel.h"

// Ends the wait of a property in the list. It belongs to no row: rows are refilled while it runs.
namespace Portfolio {

struct FinishOrder {
    Portfolio::Process Process = Portfolio::Process::Paperwork;
    Game::PropertyPtr Property;
    float TrendValue = 0;
    Engine::CancellationToken Token;  // the list's: once that is closed, the outcome is not shown
};

// Pays what the backend asks, which was shown as `coins`. A finished construction ends in its certificate. Does nothing
// while the venue is being finished already.
Engine::Task<> finishProcess(FinishOrder order, qint64 coins = 0);
bool isBeingFinished(const QString& venueID);
// Whenever isBeingFinished changes for a venue.
Engine::Stream<QString> finishingChanges();

// The first parameter of the event: what the time was bought with.
using SpeedUpMeans = std::pair<QString, Platform::AnalyticsValue>;
void logSpeedUp(Process process, const Game::PropertyViewModel& property, float trendValue, const SpeedUpMeans& means);

}  // namespace Portfolio
