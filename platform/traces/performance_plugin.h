#pragma once
#include "engine/text/ordered_map.h"

#include <QList>
#include <QVariant>

#include <map>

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
    static PerformancePlugin& instance();

    const QList<Measurement>& finishedTraces() const { return m_traces.finished; }
    const QList<Measurement>& finishedRequests() const { return m_requests.finished; }
    qsizetype running() const { return qsizetype(m_traces.running.size() + m_requests.running.size()); }
    void forget();
    static void addFacts();

private:
    // One kind of measurement, with its own codes.
    struct Kind {
        const char* unknown;
        const char* alreadyRunning;
        std::map<QString, Measurement> running;
        QList<Measurement> finished;

        QString start(const QString& id, const QString& name);
        QString stop(const QString& id, const Engine::OrderedMap<qint64>& metrics = {});
        QString addAttributes(const QString& id, const QString& json);
        QString changeMetric(const QString& id, const QString& metric, qint64 value, bool add);
        QString stopAll();
    };
    PerformancePlugin();
    Kind m_traces{"101", "102", {}, {}};
    Kind m_requests{"103", "104", {}, {}};
};
