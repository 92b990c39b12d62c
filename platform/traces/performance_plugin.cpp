/*
 * Answers the performance calls inside the program. The constructor registers a function for each
 * native method, and each passes its arguments to one of two collections, traces or HTTP requests,
 * which follow the same rules but have their own error codes. A measurement waits under its id
 * while it runs and moves to a bounded list of finished ones when stopped. The plugin must have
 * been built once, through Instance(), before the calls find their functions.
 */
#include "platform/traces/performance_plugin.h"

#include "engine/async/main_loop.h"
#include "engine/device/fake_service.h"
#include "engine/device/native_calls.h"
#include "engine/json/json.h"
#include "engine/script/script_facts.h"

namespace Platform {

namespace {

Engine::FakeService performance("performance");

// The bridge compares these codes as text, so they must equal its constants.
const QString SUCCESS = QStringLiteral("100");
const QString REQUIRED_FIELD_MISSING = QStringLiteral("105");
const QString NOT_SUPPORTED = QStringLiteral("198");

constexpr int KEPT = 500;

// Wraps a function with the state of the service, read anew at each call. Absence is answered with
// a code that the bridge counts as success, while failure throws, which the bridge turns into its
// plugin error. In both cases the function does not run and nothing is recorded.
void provide(const char* method, std::function<QString(const QVariantList&)> function)
{
    Engine::NativeCalls::instance().provide(
        QString::fromLatin1(PerformancePlugin::CLASS), QString::fromLatin1(method),
        [function = std::move(function)](const QVariantList& arguments) -> QVariant {
            if (performance.isAbsent())
                return NOT_SUPPORTED;
            if (performance.manner() == Engine::FakeService::Manner::Failing)
                throw Engine::Error(QStringLiteral("The performance service fails"));
            return function(arguments);
        });
}

}  // namespace

PerformancePlugin& PerformancePlugin::Instance()
{
    static PerformancePlugin plugin;
    return plugin;
}

PerformancePlugin::PerformancePlugin()
{
    using Arguments = const QVariantList&;
    // The id comes first and the URL takes the place of a name; the HTTP method and the payload
    // size that the bridge also sends are not kept.
    provide("startHttpMetric", [this](Arguments a) { return m_requests.Start(a[0].toString(), a[1].toString()); });
    provide("stopHttpMetric", [this](Arguments a) {
        Engine::OrderedMap<qint64> metrics;
        metrics[QStringLiteral("size")] = a[1].toLongLong();
        metrics[QStringLiteral("status")] = a[2].toInt();
        return m_requests.Stop(a[0].toString(), metrics);
    });
    provide("addHttpMetricAttributes",
            [this](Arguments a) { return m_requests.AddAttributes(a[0].toString(), a[1].toString()); });
    provide("startTrace", [this](Arguments a) { return m_traces.Start(a[0].toString(), a[1].toString()); });
    provide("stopTrace", [this](Arguments a) { return m_traces.Stop(a[0].toString()); });
    provide("addTraceAttributes",
            [this](Arguments a) { return m_traces.AddAttributes(a[0].toString(), a[1].toString()); });
    provide("putTraceMetric", [this](Arguments a) {
        return m_traces.ChangeMetric(a[0].toString(), a[1].toString(), a[2].toLongLong(), false);
    });
    provide("incrementTraceMetric", [this](Arguments a) {
        return m_traces.ChangeMetric(a[0].toString(), a[1].toString(), a[2].toLongLong(), true);
    });
    provide("stopAllTraces", [this](Arguments) { return m_traces.StopAll(); });
    provide("stopAllHttpMetrics", [this](Arguments) { return m_requests.StopAll(); });
}

QString PerformancePlugin::Kind::Start(const QString& id, const QString& name)
{
    if (id.isEmpty() || name.isEmpty())
        return REQUIRED_FIELD_MISSING;
    // An id that is already running keeps its first measurement untouched, and the caller gets the
    // code for it.
    return running.try_emplace(id, Measurement{name, {}, {}}).second ? SUCCESS : QString::fromLatin1(alreadyRunning);
}

QString PerformancePlugin::Kind::Stop(const QString& id, const Engine::OrderedMap<qint64>& metrics)
{
    // Taking the entry out frees the id at once, so it can be started again; a second stop of it
    // gets the code for an unknown one.
    const auto found = running.extract(id);
    if (!found)
        return QString::fromLatin1(unknown);
    // Final metrics overwrite those of the same name that were set while it ran.
    for (const auto& [metric, value] : metrics)
        found.mapped().metrics[metric] = value;
    finished += found.mapped();
    // The oldest goes first: the 501st finished measurement pushes out the first.
    if (finished.size() > KEPT)
        finished.removeFirst();
    return SUCCESS;
}

QString PerformancePlugin::Kind::AddAttributes(const QString& id, const QString& json)
{
    const auto found = running.find(id);
    if (found == running.end())
        return QString::fromLatin1(unknown);
    const auto attributes = Engine::readJson<Engine::OrderedMap<QString>>(json.toUtf8());
    // Unreadable JSON changes nothing, since the attributes are touched only after the whole text
    // has been parsed.
    if (!attributes.value)
        return REQUIRED_FIELD_MISSING;
    for (const auto& [name, value] : *attributes.value)
        found->second.attributes[name] = value;
    return SUCCESS;
}

QString PerformancePlugin::Kind::ChangeMetric(const QString& id, const QString& metric, qint64 value, bool add)
{
    const auto found = running.find(id);
    if (found == running.end())
        return QString::fromLatin1(unknown);
    qint64& current = found->second.metrics[metric];
    current = add ? current + value : value;
    return SUCCESS;
}

QString PerformancePlugin::Kind::StopAll()
{
    // Stop removes the entry, so the loop takes the new first one each time and holds no iterator
    // across the call. The key is copied so that the id does not refer into the entry being
    // removed.
    while (!running.empty())
        Stop(QString(running.begin()->first));
    return SUCCESS;
}

void PerformancePlugin::Forget()
{
    // Running measurements go too and do not reach the finished list; stopping one of them later
    // gets the code for an unknown id.
    for (Kind* kind : {&m_traces, &m_requests}) {
        kind->running.clear();
        kind->finished.clear();
    }
}

void PerformancePlugin::AddFacts()
{
    // The names are gathered whenever the fact is asked for, so the answer reflects the traces
    // finished by then. The first word is the name looked for; value(0) gives an empty string when
    // there is none.
    Engine::ScriptFacts::instance().addFact(QStringLiteral("trace"), [](const QStringList& words) {
        QStringList names;
        for (const Measurement& trace : Instance().FinishedTraces())
            names += trace.name;
        return Engine::ScriptFacts::Answer{names.contains(words.value(0)),
                                           QStringLiteral("traces: ") + names.join(u' ')};
    });
}

}  // namespace Platform
