/*
 * Times a screen load and reports it once as a SCREEN_LOAD event. StartLogging notes the time and
 * sets a timer; whichever comes first of LogComplete, LogFailed or the timer ends the run through
 * stop, and later calls find nothing running. Dispose ends a run without reporting.
 */
#include "platform/analytics/screen_load_analytic_logger.h"

#include "engine/async/clock.h"
#include "engine/text/logging.h"
#include "platform/analytics/analytics_logger.h"

namespace Platform {

ScreenLoadAnalyticLogger::ScreenLoadAnalyticLogger(const QString& name, qint64 milliseconds)
    : sourceScreen(name), expirationMilliseconds(milliseconds)
{
}

ScreenLoadAnalyticLogger& ScreenLoadAnalyticLogger::StartLogging()
{
    // Drops a run still in progress unreported, so its old timer can't fail the new one.
    Dispose();
    started = Engine::Clock::instance().steady();
    // The callback holds a bare this, so the timer doesn't keep the object alive.
    expiration = Engine::MainLoop::instance().after(double(expirationMilliseconds) / 1000, [this] { LogFailed(); });
    return *this;
}

void ScreenLoadAnalyticLogger::LogComplete()
{
    // The time is checked again, because completion may come before a late timer has fired: with a
    // limit of 10000, 9999 ms is a success and 10000 a failure.
    if (const std::optional<qint64> elapsed = stop("LogComplete"))
        report(*elapsed, *elapsed < expirationMilliseconds);
}

void ScreenLoadAnalyticLogger::LogFailed()
{
    if (const std::optional<qint64> elapsed = stop("LogFailed"))
        report(*elapsed, false);
}

void ScreenLoadAnalyticLogger::Dispose()
{
    started.reset();
    expiration.cancel();
}

// Gives the elapsed time in whole milliseconds, rounded down, or nothing when no run is active.
std::optional<qint64> ScreenLoadAnalyticLogger::stop(const char* caller)
{
    if (!started) {
        Engine::Log::info("ScreenLoadAnalyticLogger: Skip the {0} logging due to stopwatch already stopped",
                          QString::fromLatin1(caller));
        return std::nullopt;
    }
    // Must be read before Dispose, which clears the start time.
    const auto elapsed = Engine::Clock::instance().steady() - *started;
    Dispose();
    return std::chrono::duration_cast<std::chrono::milliseconds>(elapsed).count();
}

void ScreenLoadAnalyticLogger::report(qint64 milliseconds, bool success) const
{
    using Params = AnalyticsLogger::EventParams;
    AnalyticsLogger::LogEvent(
        AnalyticsLogger::Events::SCREEN_LOAD,
        {{Params::SOURCE_SCREEN, sourceScreen}, {Params::TIME, milliseconds}, {Params::SUCCESS, success}});
    Engine::Log::info("{0}: {1} {2} in {3} ms", QStringLiteral("ScreenLoadAnalyticLogger"), sourceScreen,
                      success ? QStringLiteral("completed") : QStringLiteral("failed"), milliseconds);
}

}  // namespace Platform
