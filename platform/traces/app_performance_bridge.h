/*
 * Declares the calls that time traces and HTTP requests, the codes that the native side answers
 * with, and the result that callers see. A measurement is started under an id of the caller's
 * choice, may gain attributes or metrics while it runs, and is stopped by the same id.
 */
#pragma once
#include "engine/text/ordered_map.h"

#include <QString>

namespace Platform {

// Reports how long things take to the phone's performance service. Never throws; a platform without the service counts
// as success, so that callers need not care.
class AppPerformanceBridge {
public:
    // Both members are const, so a result can be copied but not assigned to. Test IsSuccess and
    // not the message, because a failure with an unlisted code has an empty message too.
    struct TraceResult {
        explicit TraceResult(bool isSuccess, const QString& message = QStringLiteral(""))
            : IsSuccess(isSuccess), Message(message)
        {
        }
        const bool IsSuccess;
        const QString Message;
    };
    using Attributes = Engine::OrderedMap<QString>;

    // These are compared as text with what the native call returns; the plugin's own constants
    // must keep the same values.
    static constexpr QLatin1String SUCCESS_CODE{"100"};
    static constexpr QLatin1String TRACE_NOT_EXIST_CODE{"101"};
    static constexpr QLatin1String TRACE_ALREADY_RUNNING_CODE{"102"};
    static constexpr QLatin1String HTTP_METRIC_NOT_EXIST_CODE{"103"};
    static constexpr QLatin1String HTTP_METRIC_ALREADY_RUNNING_CODE{"104"};
    static constexpr QLatin1String REQUIRED_FIELDS_NOT_SET_CODE{"105"};
    static constexpr QLatin1String PLATFORM_NOT_SUPPORTED_CODE{"198"};
    // The bridge sets this one itself when the native call throws.
    static constexpr QLatin1String PLUGIN_ERROR_CODE{"199"};

    static TraceResult StartHttpMetric(const QString& id, const QString& metricName, const QString& url,
                                       const QString& httpMethod, qint64 requestPayloadSize);
    static TraceResult StopHttpMetric(const QString& id, const QString& metricName, qint64 responsePayloadSize,
                                      int responseCode, const QString& contentType);
    static TraceResult AddAttributesToHttpMetric(const QString& id, const QString& metricName,
                                                 const Attributes& attributes);
    static TraceResult StartTrace(const QString& id, const QString& traceName);
    static TraceResult StopTrace(const QString& id, const QString& traceName);
    static TraceResult AddAttributesToTrace(const QString& id, const QString& traceName, const Attributes& attributes);
    // Replaces the metric's value, where IncrementMetricToTrace adds to it: with 5 stored, a 3
    // gives 3 here and 8 there.
    static TraceResult PutMetricToTrace(const QString& id, const QString& traceName, const QString& metricName,
                                        qint64 metricValue);
    static TraceResult IncrementMetricToTrace(const QString& id, const QString& traceName, const QString& metricName,
                                              qint64 metricIncrementValue);
    static TraceResult StopAllTraces();
    static TraceResult StopAllHttpMetrics();
};

}  // namespace Platform
