/*
 * Turns a time span into text: negative spans return early, others get a clock part, preceded by
 * the day count from one whole day on.
 */
#include "ui/text/time_format.h"

#include "core/utils/date_and_time.h"

namespace UI {

QString TimeFormat::GetFormattedTimeFromTimeSpan(Engine::TimeSpan timeSpan, const QString& daysSign)
{
    if (timeSpan < Engine::TimeSpan())
        return QStringLiteral("00:00:00");
    const QString time = Core::DateAndTime::ToHHMMSS(timeSpan);
    return timeSpan.days() > 0 ? QString::number(timeSpan.days()) + daysSign + u' ' + time : time;
}

}  // namespace UI
