/*
 * Turns each performance call into a native call on the plugin's class, and the code that comes
 * back into a success flag with a message. The public methods differ only in the native method,
 * the arguments and the name used for the message; one helper does the rest. The arguments are
 * read by position on the other side, so their order here must match the plugin's.
 */
#include "platform/traces/app_performance_bridge.h"

#include "engine/device/native_calls.h"
#include "engine/json/json.h"
#include "platform/traces/performance_plugin.h"

namespace Platform {

namespace {

using Bridge = AppPerformanceBridge;
using Result = AppPerformanceBridge::TraceResult;

QString messageFor(const QString& code, const QString& name)
{
    const std::pair<QLatin1String, QString> messages[] = {
        {Bridge::TRACE_NOT_EXIST_CODE, QStringLiteral(" Trace with the given traceName:%1 does not exist.")},
        {Bridge::TRACE_ALREADY_RUNNING_CODE, QStringLiteral(" Trace with the given traceName:%1 is already running.")},
        {Bridge::HTTP_METRIC_NOT_EXIST_CODE, QStringLiteral(" HttpMetric with the given traceName:%1 does not exist.")},
        {Bridge::HTTP_METRIC_ALREADY_RUNNING_CODE,
         QStringLiteral(" HttpMetric with the given traceName:%1 is already running.")},
        {Bridge::REQUIRED_FIELDS_NOT_SET_CODE,
         QStringLiteral(" Did not received all required fields for the given traceName:%1")},
        {Bridge::PLUGIN_ERROR_CODE, QStringLiteral(" Plugin error.")},
    };
    for (const auto& [known, message] : messages) {
        // The table's text is const, so a copy is filled in. A text without %1, such as the plugin
        // error's, passes through unchanged.
        if (code == known)
            return QString(message).replace(QLatin1String("%1"), name);
    }
    return {};
}

// The operation is used only for the message, the method only for the native call. Stopping an
// unknown trace named boot gives code 101 and "StopTrace Trace with the given traceName:boot does
// not exist."
Result call(const char* operation, const char* method, const QString& name, const QVariantList& arguments)
{
    PerformancePlugin::Instance();  // where the phone has none, it answers the calls
    QString code;
    try {
        code = Engine::NativeCalls::instance()
                   .call(QString::fromLatin1(PerformancePlugin::CLASS), QString::fromLatin1(method), arguments)
                   .toString();
    } catch (const std::exception&) {
        // An exception becomes a code like the others, so callers get a failed result and no throw
        // from the native call.
        code = Bridge::PLUGIN_ERROR_CODE;
    }
    if (code == Bridge::SUCCESS_CODE || code == Bridge::PLATFORM_NOT_SUPPORTED_CODE)
        return Result(true);
    const QString message = messageFor(code, name);
    // A code missing from the table still fails, but with an empty message and without the
    // operation's name.
    return Result(false, message.isEmpty() ? message : QString::fromLatin1(operation) + message);
}

QString toJson(const Bridge::Attributes& attributes) { return QString::fromUtf8(Engine::writeJson(attributes)); }

}  // namespace

Result Bridge::StartHttpMetric(const QString& id, const QString& metricName, const QString& url,
                               const QString& httpMethod, qint64 requestPayloadSize)
{
    // The metric's name is not sent; it serves the message alone. The plugin files the request
    // under its URL.
    return call("StartHttpMetric", "startHttpMetric", metricName, {id, url, httpMethod, requestPayloadSize});
}

Result Bridge::StopHttpMetric(const QString& id, const QString& metricName, qint64 responsePayloadSize,
                              int responseCode, const QString& contentType)
{
    return call("StopHttpMetric", "stopHttpMetric", metricName, {id, responsePayloadSize, responseCode, contentType});
}

Result Bridge::AddAttributesToHttpMetric(const QString& id, const QString& metricName, const Attributes& attributes)
{
    // Attributes travel as one JSON string, which the plugin parses again.
    return call("AddAttributesToHttpMetric", "addHttpMetricAttributes", metricName, {id, toJson(attributes)});
}

Result Bridge::StartTrace(const QString& id, const QString& traceName)
{
    return call("StartTrace", "startTrace", traceName, {id, traceName});
}

Result Bridge::StopTrace(const QString& id, const QString& traceName)
{
    // The id alone picks the trace to stop; a wrong name would only spoil the message.
    return call("StopTrace", "stopTrace", traceName, {id});
}

Result Bridge::AddAttributesToTrace(const QString& id, const QString& traceName, const Attributes& attributes)
{
    return call("AddAttributesToTrace", "addTraceAttributes", traceName, {id, toJson(attributes)});
}

Result Bridge::PutMetricToTrace(const QString& id, const QString& traceName, const QString& metricName,
                                qint64 metricValue)
{
    return call("PutMetricToTrace", "putTraceMetric", traceName, {id, metricName, metricValue});
}

Result Bridge::IncrementMetricToTrace(const QString& id, const QString& traceName, const QString& metricName,
                                      qint64 metricIncrementValue)
{
    return call("IncrementMetricToTrace", "incrementTraceMetric", traceName, {id, metricName, metricIncrementValue});
}

// There is no single trace to name, so a fixed word fills the name's place in a message.
Result Bridge::StopAllTraces() { return call("StopAllTraces", "stopAllTraces", QStringLiteral("AllTraces"), {}); }

Result Bridge::StopAllHttpMetrics()
{
    return call("StopAllHttpMetrics", "stopAllHttpMetrics", QStringLiteral("AllHttpMetrics"), {});
}

}  // namespace Platform
