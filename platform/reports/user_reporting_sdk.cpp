/*
 * Gathers pictures and device facts into a report and plays the service that receives it.
 * TakeScreenshot queues pictures, CreateReport moves the whole queue into a new report, and
 * SendReport keeps the report if the fake service accepts it. Without a client from Configure, the
 * queue has no limit and the project identifier is empty.
 */
#include "platform/reports/user_reporting_sdk.h"

#include "engine/async/waits.h"
#include "engine/device/fake_service.h"
#include "engine/device/platform.h"
#include "engine/device/screen_facts.h"
#include "engine/text/enum_names.h"

namespace Platform {

namespace {

Engine::FakeService reports("reports");

}  // namespace

UserReportingSdk& UserReportingSdk::Instance()
{
    static UserReportingSdk sdk;
    return sdk;
}

void UserReportingSdk::TakeScreenshot(int maximumWidth, int maximumHeight)
{
    const QImage shown = Engine::ScreenFacts::instance().screenshot();
    if (shown.isNull())
        return;
    // Only larger pictures are scaled, since scaled() would also enlarge: 1920x1080 within 960x960
    // becomes 960x540, while 400x300 stays as it is.
    const bool fits = shown.width() <= maximumWidth && shown.height() <= maximumHeight;
    m_screenshots +=
        fits ? shown : shown.scaled(maximumWidth, maximumHeight, Qt::KeepAspectRatio, Qt::SmoothTransformation);
    // The oldest go first: with a limit of 10, the eleventh picture pushes out the first.
    while (CurrentClient && m_screenshots.size() > CurrentClient->Configuration.MaximumScreenshotCount)
        m_screenshots.removeFirst();
}

Engine::Task<UserReportingSdk::Report> UserReportingSdk::CreateReport()
{
    co_await Engine::nextFrame();
    const Engine::Platform& platform = Engine::Platform::instance();
    Report report;
    report.ProjectIdentifier = CurrentClient ? CurrentClient->ProjectIdentifier : QString();
    // UserReportsService::CreateReport looks for the names Platform and Version, so they must
    // change together.
    report.DeviceMetadata = {{QStringLiteral("Platform"), Engine::enumName(platform.system)},
                             {QStringLiteral("Version"), platform.version},
                             {QStringLiteral("Model"), platform.deviceModel},
                             {QStringLiteral("System"), platform.operatingSystem}};
    // Emptying the queue keeps these pictures out of the next report.
    report.Screenshots = std::exchange(m_screenshots, {});
    co_return report;
}

Engine::Task<bool> UserReportingSdk::SendReport(Report report)
{
    const bool isReceived = co_await reports.respond() == Engine::FakeService::Response::Done;
    if (isReceived)
        m_received += report;
    co_return isReceived;
}

}  // namespace Platform
