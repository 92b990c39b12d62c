/*
 * Carries out the order to finish paperwork or a construction and remembers which venues have such
 * an order running. finishProcess marks the venue, sends the request and unmarks it when the
 * coroutine ends. A finished construction leads to a level certificate, finished paperwork to an
 * analytics event. Others can ask isBeingFinished or follow finishingChanges, which names the
 * venue both when an order begins and when it ends.
 */
#include "portfolio/progress/finishing.h"

#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "engine/reactive/patience.h"
#include "game/navigation/popup_identifiers.h"
#include "game/portfolio/certificate_payload.h"
#include "game/property/portfolio_service.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/screens_controller.h"

#include <QScopeGuard>
#include <QSet>

namespace Portfolio {
namespace {

// The set is changed before the venue is published, so a subscriber that asks isBeingFinished gets
// the new state.
struct RunningFinishes {
    QSet<QString> venues;
    Engine::Subject<QString> changes;
};

RunningFinishes& runningFinishes()
{
    // Created on first use and shared by all callers, so the running orders do not depend on any
    // row or popup staying alive.
    static RunningFinishes running;
    return running;
}

// The venue in the portfolio that was published last, if it is there.
Game::PropertyPtr publishedProperty(const QString& venueID)
{
    Game::PropertyPtr found;
    const auto look = [&](const auto& properties) {
        if (properties)
            found = Game::PortfolioViewModel(*properties).Find(venueID);
    };
    // Takes only what the model delivers during the subscribe call. It is disposed of at once,
    // because the callback writes to a local variable. If nothing is delivered, the result is
    // null.
    service<Game::IPortfolioService>()->PortfolioModel().subscribe(look).dispose();
    return found;
}

Engine::Task<> presentLevelCertificate(FinishOrder order)
{
    const Game::PropertyViewModel& before = *order.Property;
    // Null if the venue is not in the published portfolio; then nothing is fetched and the
    // certificate uses the old data. A venue that is there counts as outdated if its level or its
    // value has not moved. Going from level 2 to 3, a published level 2 is outdated, and so is a
    // level 3 with the old share value.
    Game::PropertyPtr reloaded = publishedProperty(before.VenueID);
    // The portfolio may still be on its way, held up by a slow balance, and its levels may have come without the
    // values.
    if (reloaded && (reloaded->Level < before.NextLevel || reloaded->ShareValue == before.ShareValue)) {
        const auto answer = co_await Engine::orNothing(service<Game::IPortfolioService>()->GetPortfolio({}));
        // The order may have been cancelled during the wait, and then no certificate may appear.
        if (order.Token.isCancelled())
            co_return;
        // The answer only tells whether the request worked; the property itself is looked up in
        // the published portfolio again. After a failure it is null, so that outdated values do
        // not get on the certificate as new ones.
        reloaded = answer && answer->Content ? publishedProperty(before.VenueID) : nullptr;
    }
    const auto certificate = std::make_shared<Game::LevelCertificatePayload>();
    certificate->ID = before.VenueID;
    certificate->Name = before.Name;
    certificate->CollectionID = before.CollectionID;
    certificate->CategoryNameID = before.CategoryNameID;
    certificate->City = before.Address.City;
    certificate->Country = before.Address.Country;
    certificate->Level = before.NextLevel;
    certificate->Valuation = before.CategoryValuationLevel;
    // Without reloaded data the shares are those from before the level-up, and the new valuation
    // is left unset.
    certificate->Shares = {reloaded ? reloaded->Shares : before.Shares, before.TotalShares};
    if (reloaded)
        certificate->NewValuation = reloaded->OwnedSharesValue;
    UI::ScreensController::Instance()->EnqueuePopupInTurn(Game::PopupIdentifier::LevelCertificatePopup, certificate);
}

}  // namespace

bool isBeingFinished(const QString& venueID) { return runningFinishes().venues.contains(venueID); }

Engine::Stream<QString> finishingChanges() { return runningFinishes().changes; }

Engine::Task<> finishProcess(FinishOrder order, qint64 coins)
{
    const Game::PropertyViewModel& property = *order.Property;
    // A second order for the same venue ends here without a request. The venue is marked before
    // the first co_await, so no other order can slip in between on the same thread.
    if (isBeingFinished(property.VenueID))
        co_return;
    runningFinishes().venues.insert(property.VenueID);
    runningFinishes().changes.publish(property.VenueID);
    // Runs on every way out, after a failed request too, or the venue would stay marked. It holds
    // its own copy of the ID. As the certificate is awaited below, the venue remains marked until
    // that is queued or given up.
    const auto done = qScopeGuard([venueID = property.VenueID] {
        runningFinishes().venues.remove(venueID);
        runningFinishes().changes.publish(venueID);
    });

    auto& portfolio = *service<Game::IPortfolioService>();
    if (order.Process == Process::Construction) {
        // The request gets a default token, while the order's token is only looked at once the
        // answer is there.
        const auto answer = co_await portfolio.PutLevelUp(property.VenueID, {});
        if (UI::succeeded(answer, order.Token))
            co_await presentLevelCertificate(order);
    } else {
        const auto answer = co_await portfolio.PostCompletePaperwork(property.VenueID, {});
        // The coins serve the event alone; the request does not name them.
        if (UI::succeeded(answer, order.Token))
            logSpeedUp(order.Process, property, order.TrendValue,
                       {Platform::AnalyticsLogger::EventParams::COINS_SPENT, coins});
    }
}

// Paperwork is logged as PROPERTY_CONSTRUCTION_SPEEDUP, despite the word construction, and the
// construction of a level as LEVEL_UP_CONSTRUCTION_SPEED_UP. The means say what was spent or
// gained: coins, minutes or a percentage.
void logSpeedUp(Process process, const Game::PropertyViewModel& property, float trendValue, const SpeedUpMeans& means)
{
    using Logger = Platform::AnalyticsLogger;
    Logger::LogEvent(process == Process::Paperwork ? Logger::Events::PROPERTY_CONSTRUCTION_SPEEDUP
                                                   : Logger::Events::LEVEL_UP_CONSTRUCTION_SPEED_UP,
                     {means,
                      {Logger::EventParams::VENUE_SHARES, property.Shares},
                      {Logger::EventParams::VENUE_ID, property.VenueID},
                      {Logger::EventParams::VENUE_TIER_LVL, property.CategoryValuationLevel},
                      {Logger::EventParams::VENUE_CATEGORY, property.CategoryNameID},
                      {Logger::EventParams::VENUE_LAT, property.Latitude},
                      {Logger::EventParams::VENUE_LON, property.Longitude},
                      {Logger::EventParams::TREND_VALUE, trendValue}});
}

}  // namespace Portfolio
