#pragma once
#include <QList>
#include <QString>

#include <utility>
#include <variant>

namespace Platform {

// The analytics service of the phone, the engine's own one and the crash reporter. Here they keep what they were told,
// for tests and scripts: `expect event "screen_load" {"source_screen":"portfolio_list"}`.
class AnalyticsSdk {
public:
    using Value = std::variant<qint64, double, QString>;
    struct Event {
        QString name;
        QList<std::pair<QString, Value>> parameters;

        // Null when there is no such parameter.
        const Value* Find(const QString& parameter) const;
    };

    static AnalyticsSdk& Instance();

    void LogEvent(const Event& event);
    void SetUserId(const QString& id) { m_userId = id; }
    void LogEngineEvent(const QString& name) { m_engineEvents += name; }
    void ReportException(const QString& text) { m_exceptions += text; }

    const QList<Event>& Events() const { return m_events; }
    const QStringList& EngineEvents() const { return m_engineEvents; }
    const QStringList& Exceptions() const { return m_exceptions; }
    const QString& UserId() const { return m_userId; }
    void Forget();

    // Lets scripts expect events. Of an event's parameters only those that are named must agree. `expect events
    // 1 server_error` counts them.
    static void AddFacts();

private:
    QList<Event> m_events;
    QStringList m_engineEvents;
    QStringList m_exceptions;
    QString m_userId;
};

}  // namespace Platform
