/*
 * Turns a text of days, hours, minutes and seconds into seconds, falling back to 150 days when it
 * does not fit.
 */
#include "core/config/look/bundles_cache_config.h"

#include "engine/text/logging.h"

#include <QRegularExpression>

namespace Core {

qint64 BundlesCacheConfig::TTL() const
{
    constexpr qint64 DAY = 24 * 3600;
    if (timeSpan.isEmpty())
        report(QStringLiteral("empty string for timeSpan defined"));
    // The anchors demand that the whole text fit, and eight digits of days stay far within qint64.
    static const QRegularExpression form(QStringLiteral("\\A([0-9]{1,8}):([0-9]{1,2}):([0-9]{1,2}):([0-9]{1,2})\\z"));
    const QRegularExpressionMatch parts = form.match(timeSpan);
    const auto part = [&](int index) { return parts.capturedView(index).toLongLong(); };
    if (!parts.hasMatch() || part(2) > 23 || part(3) > 59 || part(4) > 59) {
        Engine::Log::error("Wrong format, specify format as for example 365(days):24(hours):60(minutes):60(seconds)");
        return 150 * DAY;
    }
    // For example, "1:02:03:04" gives 86400 + 7200 + 180 + 4 = 93784.
    return part(1) * DAY + part(2) * 3600 + part(3) * 60 + part(4);
}

}  // namespace Core
