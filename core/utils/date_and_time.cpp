/*
 * Writes time spans as short texts, either as numbers with unit signs or as clock digits. The unit
 * forms pick a largest unit and write a given number of units from there downwards, with signs
 * taken from NumberSigns::Current() at each call. A change of signs therefore shows in the next
 * text.
 */
#include "core/utils/date_and_time.h"

#include "core/utils/number_signs.h"

namespace Core {
namespace {

// The values index NumberSigns::Times and run from largest to smallest, which the loop in
// written() relies on.
enum Unit { Days, Hours, Minutes, Seconds };

// value() gives an empty sign when the list is too short, instead of reading past its end.
QString written(qint64 number, Unit unit) { return QString::number(number) + NumberSigns::Current().Times.value(unit); }

qint64 partOf(Engine::TimeSpan span, Unit unit)
{
    switch (unit) {
    case Days:
        return span.days();
    case Hours:
        return span.hours();
    case Minutes:
        return span.minutes();
    case Seconds:
        break;
    }
    return span.seconds();
}

// So many units, beginning with `from`.
QString written(Engine::TimeSpan span, Unit from, int count)
{
    QStringList parts;
    // Stops at seconds even if count is not used up. Zero parts are written too, as in "1d 0h".
    for (int unit = from; unit <= Seconds && count > 0; ++unit, --count)
        parts += written(partOf(span, Unit(unit)), Unit(unit));
    return parts.join(u' ');
}

// In the largest units that it fills.
QString inLargest(Engine::TimeSpan span, int count)
{
    for (const Unit unit : {Days, Hours, Minutes}) {
        if (partOf(span, unit) >= 1)
            return written(span, unit, count);
    }
    // Taken from the total ticks, with fractions dropped: 4.9 seconds give "4s".
    return written(span.ticks() / Engine::TimeSpan::TicksPerSecond, Seconds);
}

}  // namespace

QString DateAndTime::ToOneSignificant(Engine::TimeSpan span) { return inLargest(span, 1); }
QString DateAndTime::ToTwoSignificant(Engine::TimeSpan span) { return inLargest(span, 2); }

QString DateAndTime::ToTwoSignificant(Engine::TimeSpan span, ToTwoSignificantOptions options)
{
    return ToTwoSignificant(options.EnforceLowerBoundZeroSeconds ? std::max(span, Engine::TimeSpan()) : span);
}

QString DateAndTime::ToThreeSignificant(Engine::TimeSpan span)
{
    // The hours stay even when zero: five minutes give "0h 5m 0s".
    return written(span, span.days() >= 1 ? Days : Hours, 3);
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
    return span.days() >= 1 ? written(span.days(), Days) + u' ' + ToHHMMSS(span) : ToHHMMSS(span);
}

}  // namespace Core
