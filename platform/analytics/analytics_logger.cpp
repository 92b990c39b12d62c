/*
 * Turns a call site's typed parameters into an SDK event and hands it to the shared AnalyticsSdk.
 * Sign-up events and screen timings pass through LogEvent too, so the one switch read by
 * reportEvents silences them all. User ids and exceptions go straight to the SDK, whatever that
 * switch says. The two measurement functions only hand out timers, which report back through
 * LogEvent when they end.
 */
#include "platform/analytics/analytics_logger.h"

#include "core/session/game_session.h"
#include "engine/text/enum_names.h"
#include "engine/text/logging.h"
#include "platform/analytics/analytics_logger_config.h"
#include "platform/analytics/analytics_sdk.h"
#include "platform/analytics/screen_load_analytic_logger.h"

namespace Platform {
namespace {

// What cannot be sent is said in the parameter itself, so that neither it nor the event is lost.
struct ToSent {
    // Used only in the error messages below, since a value doesn't know which parameter it belongs
    // to.
    QString name;
    AnalyticsSdk::Value operator()(qint64 value) const { return value; }
    AnalyticsSdk::Value operator()(double value) const { return value; }
    AnalyticsSdk::Value operator()(const QString& value) const { return value; }
    AnalyticsSdk::Value operator()(AnalyticsValue::Absent) const
    {
        Engine::Log::error("Skipped null parameter type of {0} ", name);
        return QStringLiteral("ParameterNullError");
    }
    AnalyticsSdk::Value operator()(const AnalyticsValue::Unsupported& value) const
    {
        Engine::Log::error("Skipped unexpected parameter type of {0}, typeof param is {1}", name, value.type);
        return QString(QStringLiteral("ParameterTypeError, typeof param is ") + value.type);
    }
};

// AnalyticsValue takes a null QString for an absent value, which would be sent as
// "ParameterNullError". A non-null empty string stays ordinary text.
QString orEmpty(const QString& text) { return text.isNull() ? QStringLiteral("") : text; }

}  // namespace

// Reporting is on unless a loaded config turns it off: with no Configuration yet, or no
// AnalyticsLoggerConfig in it, events still go out.
bool AnalyticsLogger::reportEvents()
{
    if (!Core::GameSession::Configuration)
        return true;
    const auto* const config = Core::GameSession::Configuration->GetConfig<AnalyticsLoggerConfig>();
    return !config || config->REPORT_EVENTS;
}

void AnalyticsLogger::LogEvent(const QString& name, const Parameters& parameters)
{
    if (!reportEvents())
        return;
    // An empty list takes the other overload, so the event carries no ENVIRONMENT parameter but
    // also reaches the engine's own analytics, which events with parameters don't.
    if (parameters.isEmpty()) {
        LogEvent(name);
        return;
    }
    AnalyticsSdk::Event event{name, {}};
    // ToSent narrows the five kinds of content to the three the SDK accepts, adding one entry per
    // parameter. A null text for SKILL_ID, for example, arrives as SKILL_ID =
    // "ParameterNullError".
    for (const auto& [parameter, value] : parameters)
        event.parameters.emplaceBack(parameter, std::visit(ToSent{parameter}, value.GetContent()));
    event.parameters.emplaceBack(EventParams::ENVIRONMENT, QStringLiteral("prod"));
    AnalyticsSdk::Instance().LogEvent(event);
}

void AnalyticsLogger::LogEvent(const QString& name)
{
    if (!reportEvents())
        return;
    AnalyticsSdk::Instance().LogEvent({name, {}});
    AnalyticsSdk::Instance().LogEngineEvent(name);
}

void AnalyticsLogger::SetUserID(const QString& id) { AnalyticsSdk::Instance().SetUserId(id); }

void AnalyticsLogger::LogException(const std::exception& exception)
{
    const QString text = QString::fromUtf8(exception.what());
    Engine::Log::error("Logging exception: {0}", text);
    AnalyticsSdk::Instance().ReportException(text);
}

void AnalyticsLogger::LogRegistered(Core::SignInProvider provider, const QString& mail, const QString& socialId)
{
    Parameters parameters{{EventParams::SIGN_UP_SERVICE, Engine::enumName(provider)}};
    // Guests have no mail to send. Leaving the parameter out, rather than passing a null, keeps
    // the error text of ToSent out of the event.
    if (provider != Core::SignInProvider::GUEST)
        parameters.emplaceBack(EventParams::SIGN_UP_EMAIL, mail);
    if (provider == Core::SignInProvider::FACEBOOK)
        parameters.emplaceBack(EventParams::SIGN_UP_FACEBOOK_ID, socialId);
    LogEvent(Events::SIGN_UP, parameters);
}

void AnalyticsLogger::LogRegisteredFailed(Core::SignInProvider provider, const QString& error, const QString& subcode)
{
    LogEvent(Events::SIGN_UP_FAILED, {{EventParams::SIGN_UP_SERVICE, Engine::enumName(provider)},
                                      {EventParams::ERROR, orEmpty(error)},
                                      {EventParams::ERROR_SUBCODE, orEmpty(subcode)}});
}

std::shared_ptr<ScreenLoadAnalyticLogger> AnalyticsLogger::InitScreenPerformanceMeasurement(const QString& name)
{
    // Each call gives a new, independent timer with a limit of 10000 ms; nothing is measured until
    // its StartLogging is called.
    return std::make_shared<ScreenLoadAnalyticLogger>(name, SCREEN_LOAD_PERFORMANCE_LOG_EXPIRATION);
}

ScreenLoadAnalyticLogger& AnalyticsLogger::AppStartMeasurement()
{
    // Built on the first call and shared by every later one, so the code that starts the
    // measurement and the code that completes it reach the same timer.
    static ScreenLoadAnalyticLogger measurement(Param::SCREEN_LOAD_STARTUP_TO_DASHBOARD,
                                                APP_START_PERFORMANCE_LOG_EXPIRATION);
    return measurement;
}

}  // namespace Platform
