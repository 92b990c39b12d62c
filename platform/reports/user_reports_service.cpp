/*
 * Builds a player's problem report from ReportData, a screenshot and the device's metadata, then
 * hands it to UserReportingSdk. SendReport runs CreateReport and SubmitReport in turn, and
 * currentUserReport carries the result from one to the other. Configure comes first: it sets up
 * the SDK's client and adds the listener whose start sends the ping. The state is static, so all
 * callers share one report and its flags.
 */
#include "platform/reports/user_reports_service.h"

#include "engine/object/scene.h"
#include "engine/text/logging.h"
#include "platform/reports/user_reporting_service_config.h"

using Engine::Log;

namespace Platform {

void UserReportingListener::onStarted()
{
    Behaviour::onStarted();
    // The inner quotes make the text a JSON string.
    UserReportingSdk::Instance().Ping("\"Ping\"");
}

void UserReportsService::Configure(const UserReportingServiceConfig& config)
{
    if (std::exchange(isInitialized, true))
        return;
    UserReportingSdk& sdk = UserReportingSdk::Instance();
    // A client that is already there keeps its limits and project identifier; only the two
    // switches below are overwritten. The four limits go by position and are all int, so their
    // order must follow ClientConfiguration.
    if (!sdk.CurrentClient)
        sdk.Configure({config.MaximumEventCount, config.MaximumMeasureCount, config.FramesPerMeasure,
                       config.MaximumScreenshotCount});
    sdk.CurrentClient->IsSelfReporting = config.IsSelfReporting;
    sdk.CurrentClient->SendEventsToAnalytics = config.SendEventsToAnalytics;
    auto* const listener = new UserReportingListener;
    listener->setObjectName(QStringLiteral("UserReportingListener"));
    Engine::Scene::instance().add(listener, nullptr);
}

Engine::Task<bool> UserReportsService::CreateReport(ReportData data, int width, int height)
{
    // A refused call leaves before the screenshot, so it adds no picture to the report in
    // progress.
    if (std::exchange(isCreatingUserReport, true)) {
        Log::warning("Another report is already being created!");
        co_return false;
    }
    UserReportingSdk& sdk = UserReportingSdk::Instance();
    sdk.TakeScreenshot(width, height);
    Report report = co_await sdk.CreateReport();
    if (report.ProjectIdentifier.isEmpty())
        Log::warning("The project identifier of the user report is not set");
    QString platform = QStringLiteral("Unknown");
    QString version = QStringLiteral("0.0");
    for (const auto& [name, value] : std::as_const(report.DeviceMetadata)) {
        if (name == QLatin1String("Platform"))
            platform = value;
        else if (name == QLatin1String("Version"))
            version = value;
    }
    const UserReportingSdk::NamedValue category{QStringLiteral("Category"), data.Category};
    // Platform "Android" and Version "14" give "Android.14"; if neither were found, it would be
    // "Unknown.0.0".
    report.Dimensions += {QStringLiteral("Platform.Version"), platform + u'.' + version};
    report.Dimensions += category;
    report.Fields += category;
    report.Fields += data.Descriptions;
    report.Attachments += data.Attachments;
    report.Summary = data.Summary;
    currentUserReport = report;
    isCreatingUserReport = false;
    co_return true;
}

Engine::Task<bool> UserReportsService::SubmitReport()
{
    // A call with no report made is refused with the same warning.
    if (isSubmitting || !currentUserReport) {
        Log::warning("Another report is already being submitted!");
        co_return false;
    }
    isSubmitting = true;
    const bool isReceived = co_await UserReportingSdk::Instance().SendReport(*currentUserReport);
    Log::info("Completed");
    currentUserReport.reset();
    isSubmitting = false;
    co_return isReceived;
}

Engine::Task<bool> UserReportsService::SendReport(ReportData data, int width, int height)
{
    // A refused creation raises no event; past this point OnReportSubmitted tells the result,
    // false included.
    if (!co_await CreateReport(data, width, height))
        co_return false;
    Log::info("Report succeeded");
    const bool isReceived = co_await SubmitReport();
    OnReportSubmitted.raise(isReceived);
    co_return isReceived;
}

}  // namespace Platform
