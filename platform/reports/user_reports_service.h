#pragma once
#include "engine/object/behaviour.h"
#include "engine/reactive/event.h"
#include "platform/reports/user_reporting_sdk.h"

namespace Platform {
class UserReportingServiceConfig;
}

namespace Platform {

// Tells the reporting service once that the program runs.
class UserReportingListener : public Engine::Behaviour {
    Q_OBJECT

public:
    using Engine::Behaviour::Behaviour;

protected:
    void onStarted() override;
};

// Lets the player report a problem, with a picture of the screen. One report is made and one is sent at a time; a
// second call meanwhile is refused with a warning.
class UserReportsService {
public:
    using Report = UserReportingSdk::Report;
    struct ReportData {
        QString Summary;
        QString Category;
        QList<UserReportingSdk::NamedValue> Descriptions;
        QList<UserReportingSdk::Attachment> Attachments;
    };

    static inline Engine::Event<bool> OnReportSubmitted;

    static void Configure(const UserReportingServiceConfig& config);
    static bool IsInitialized() { return isInitialized; }
    // The size is the largest of the picture.
    static Engine::Task<bool> SendReport(ReportData data, int width, int height);
    static Engine::Task<bool> CreateReport(ReportData data, int width, int height);
    static Engine::Task<bool> SubmitReport();
    // Made and not yet sent.
    static const std::optional<Report>& CurrentUserReport() { return currentUserReport; }

private:
    static inline bool isInitialized = false;
    static inline bool isCreatingUserReport = false;
    static inline bool isSubmitting = false;
    static inline std::optional<Report> currentUserReport;
};

}  // namespace Platform
