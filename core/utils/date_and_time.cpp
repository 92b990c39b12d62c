#include "core/utils/date_and_time.h"

namespace Auxiliary {
namespace {

QString wholeSeconds(Engine::TimeSpan span)
{
    return QStringLiteral("%1s").arg(span.ticks() / Engine::TimeSpan::TicksPerSecond);
}

}  // namespace

QString DateAndTime::ToOneSignificant(Engine::TimeSpan span)
{
    if (span.days() >= 1)
        return QStringLiteral("%1d").arg(span.days());
    if (span.hours() >= 1)
        return QStringLiteral("%1h").arg(span.hours());
    if (span.minutes() >= 1)
        return QStringLiteral("%1m").arg(span.minutes());
    return wholeSeconds(span);
}

QString DateAndTime::ToTwoSignificant(Engine::TimeSpan span)
{
    if (span.days() >= 1)
        return QStringLiteral("%1d %2h").arg(span.days()).arg(span.hours());
    if (span.hours() >= 1)
        return QStringLiteral("%1h %2m").arg(span.hours()).arg(span.minutes());
    if (span.minutes() >= 1)
        return QStringLiteral("%1m %2s").arg(span.minutes()).arg(span.seconds());
    return wholeSeconds(span);
}

QString DateAndTime::ToTwoSignificant(Engine::TimeSpan span, ToTwoSignificantOptions options)
{
    return ToTwoSignificant(options.EnforceLowerBoundZeroSeconds ? std::max(span, Engine::TimeSpan()) : span);
}

QString DateAndTime::ToThreeSignificant(Engine::TimeSpan span)
{
    if (span.days() >= 1)
        return QStringLiteral("%1d %2h %3m").arg(span.days()).arg(span.hours()).arg(span.minutes());
    return QStringLiteral("%1h %2m %3s").arg(span.hours()).arg(span.minutes()).arg(span.seconds());
}

QString DateAndTime::ToHHMMSS(Engine::TimeSpan span)
{
    return QStringLiteral("%1:%2:%3")
        .arg(span.hours(), 2, 10, QLatin1Char('0'))
        .arg(span.minutes(), 2, 10, QLatin1Char('0'))
        .arg(span.seconds(), 2, 10, QLatin1Char('0'));
}

QString DateAndTime::ToDDHHMMSS(Engine::TimeSpan span)
{
    return span.days() >= 1 ? QStringLiteral("%1d %2").arg(span.days()).arg(ToHHMMSS(span)) : ToHHMMSS(span);
}

}  // namespace Auxiliary
