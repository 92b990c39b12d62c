#pragma once
#include "engine/text/ordered_map.h"

#include <QList>

#include <map>

namespace Platform {

// Plays the Android library that measures how long requests and screens take, behind the native calls that reach it.
// Keeps what was measured, for tests and scripts: `expect trace MapScreen`. With `sdk performance fail` every call
// throws, and `absent` is a platform without the library.
class PerformancePlugin {
public:
    static constexpr const char* CLASS = "com.morveskgames.performance.PerformanceMonitor";
    struct Measurement {
        QString name;
        Engine::OrderedMap<QString> attributes;
        Engine::OrderedMap<qint64> metrics;
    };
    static PerformancePlugin& Instance();

    const QList<Measurement>& FinishedTraces() const { return m_traces.finished; }
    const QList<Measurement>& FinishedRequests() const { return m_requests.finished; }
    qsizetype Running() const { return qsizetype(m_traces.running.size() + m_requests.running.size()); }
    void Forget();
    static void AddFacts();

private:
    // One kind of measurement, with its own codes.
    struct Kind {
        const char* unknown;
        const char* alreadyRunning;
        std::map<QString, Measurement> running;
        QList<Measurement> finished;

        QString Start(const QString& id, const QString& name);
        QString Stop(const QString& id, const Engine::OrderedMap<qint64>& metrics = {});
        QString AddAttributes(const QString& id, const QString& json);
        QString ChangeMetric(const QString& id, const QString& metric, qint64 value, bool add);
        QString StopAll();
    };
    PerformancePlugin();
    Kind m_traces{"101", "102", {}, {}};
    Kind m_requests{"103", "104", {}, {}};
};

}  // namespace Platform
