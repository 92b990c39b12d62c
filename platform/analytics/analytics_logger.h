#pragma once
#include "platform/analytics/analytics_catalogue.h"
#include "platform/analytics/analytics_value.h"

#include <exception>
#include <initializer_list>
#include <memory>
#include <utility>

namespace Core {
enum class SignInProvider;
}

namespace Platform {

class ScreenLoadAnalyticLogger;

// Every event that the client reports goes through here:
//
//     AnalyticsLogger::LogEvent(Events::BUY_SKILL, {{EventParams::SKILL_ID, skill.Id}, {EventParams::SKILL_LVL,
//     level}});
//
// Parameters arrive in the order given, typed by their value; an absent value is sent as such and never as 0. Values
// are never written to the log. Main thread only.
class AnalyticsLogger {
public:
    using Events = Platform::Events;
    using EventParams = Platform::EventParams;
    using Param = Platform::Param;
    using Parameters = QList<std::pair<QString, AnalyticsValue>>;

    static constexpr qint64 APP_START_PERFORMANCE_LOG_EXPIRATION = 60000;
    static constexpr qint64 SCREEN_LOAD_PERFORMANCE_LOG_EXPIRATION = 10000;

    static void LogEvent(const QString& name, const Parameters& parameters);
    static void LogEvent(const QString& name);
    static void SetUserID(const QString& id);
    // A handled failure, for the crash reporter.
    static void LogException(const std::exception& exception);

    static void LogRegistered(Core::SignInProvider provider, const QString& mail, const QString& socialId);
    static void LogRegisteredFailed(Core::SignInProvider provider, const QString& error, const QString& subcode);

    // Not started yet. Hold it as long as the measurement may run.
    static std::shared_ptr<ScreenLoadAnalyticLogger> InitScreenPerformanceMeasurement(const QString& name);
    static ScreenLoadAnalyticLogger& AppStartMeasurement();

private:
    static bool reportEvents();
};

}  // namespace Platform
