#pragma once
#include "engine/async/task.h"
#include "engine/text/ordered_map.h"

#include <QByteArray>
#include <QImage>
#include <QList>

#include <optional>

namespace Platform {

// The service that collects problem reports. The fake keeps what it was sent: `sdk reports late 5` delays it,
// `fail` and `absent` refuse it.
class UserReportingSdk {
public:
    struct NamedValue {
        QString Name;
        QString Value;
        friend bool operator==(const NamedValue&, const NamedValue&) = default;
    };
    struct Attachment {
        QString Name;
        QString FileName;
        QString ContentType;
        QByteArray Data;
    };
    struct Report {
        QString ProjectIdentifier;
        QString Summary;
        QList<NamedValue> DeviceMetadata;
        QList<NamedValue> Dimensions;
        QList<NamedValue> Fields;
        QList<Attachment> Attachments;
        QList<QImage> Screenshots;
    };
    struct ClientConfiguration {
        int MaximumEventCount = 0;
        int MaximumMeasureCount = 0;
        int FramesPerMeasure = 0;
        int MaximumScreenshotCount = 0;
    };
    struct Client {
        ClientConfiguration Configuration;
        QString ProjectIdentifier = QStringLiteral("placeholder");
        bool IsSelfReporting = false;
        bool SendEventsToAnalytics = false;
    };

    static UserReportingSdk& Instance();

    void Configure(const ClientConfiguration& configuration) { CurrentClient = Client{configuration}; }
    std::optional<Client> CurrentClient;
    // Tells the service that the program runs.
    void Ping(const QByteArray& json) { m_pings += json; }

    void TakeScreenshot(int maximumWidth, int maximumHeight);
    // With the screenshots taken since the last one.
    Engine::Task<Report> CreateReport();
    Engine::Task<bool> SendReport(Report report);

    const QList<Report>& Received() const { return m_received; }
    const QList<QByteArray>& Pings() const { return m_pings; }

private:
    QList<QImage> m_screenshots;
    QList<Report> m_received;
    QList<QByteArray> m_pings;
};

}  // namespace Platform
