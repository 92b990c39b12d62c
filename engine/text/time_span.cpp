/*
 * Makes time spans from counts of units and from ISO 8601 text, writes them as text and calculates
 * with them. Fractional counts and products go through fromUnits, while sums and differences stay
 * in whole ticks. parseIso runs readUnits over the date part and again over what follows the "T",
 * both adding to the same ticks. Arithmetic stops at the ends of the range, but parsing gives none
 * when a value does not fit.
 */
#include "engine/text/time_span.h"

#include "engine/text/rounding.h"

namespace Engine {
namespace {

TimeSpan fromUnits(double count, qint64 ticks) { return TimeSpan::fromTicks(toInt64(count * double(ticks))); }

struct Unit {
    char16_t letter;
    qint64 ticks;
};
// The order is part of the grammar, as readUnits only moves forward. "M" stands in both tables:
// months before the "T", minutes after it.
constexpr Unit dateUnits[] = {{u'Y', 365 * TimeSpan::TicksPerDay},
                              {u'M', 30 * TimeSpan::TicksPerDay},
                              {u'W', 7 * TimeSpan::TicksPerDay},
                              {u'D', TimeSpan::TicksPerDay}};
constexpr Unit timeUnits[] = {
    {u'H', TimeSpan::TicksPerHour}, {u'M', TimeSpan::TicksPerMinute}, {u'S', TimeSpan::TicksPerSecond}};

// Reads "2Y3M" and the like up to the end or the "T"; each unit once, in their order, only seconds with a fraction.
template <size_t Count>
bool readUnits(QStringView& rest, const Unit (&units)[Count], qint64& ticks)
{
    size_t unit = 0;
    while (!rest.isEmpty() && rest.front() != u'T') {
        qsizetype size = 0;
        while (size < rest.size() && QStringView(u"0123456789.,").contains(rest[size]))
            ++size;
        // Either a letter without a number, or a number at the end without its letter.
        if (size == 0 || size == rest.size())
            return false;
        // The search goes on behind the last unit found: in "2Y3M" Y is at 0 and M at 1, while
        // "3M2Y" finds no Y after M and fails.
        while (unit < Count && units[unit].letter != rest[size])
            ++unit;
        if (unit == Count)
            return false;
        QStringView whole = rest.first(size);
        qint64 fraction = 0;
        // The later of the two marks, or -1 for none. If both occur, the other one stays in the
        // whole part and makes toLongLong fail.
        const qsizetype point = std::max(whole.indexOf(u'.'), whole.indexOf(u','));
        if (point >= 0) {
            const QStringView digits = whole.sliced(point + 1);
            if (units[unit].letter != u'S' || digits.isEmpty() || digits.contains(u'.') || digits.contains(u','))
                return false;
            // Seven places are exactly ticks: "5" becomes "5000000", half a second. Further digits
            // are cut off.
            fraction = digits.toString().leftJustified(7, u'0', true).toLongLong();
            whole = whole.first(point);
        }
        bool fits = false;
        const qint64 count = whole.toLongLong(&fits);
        qint64 length = 0;
        // A minus is not among the characters read, so count is at least 0 and the sum only grows.
        // After a failure ticks may be partly changed; parseIso discards it then.
        if (!fits || __builtin_mul_overflow(count, units[unit].ticks, &length)
            || __builtin_add_overflow(ticks, length, &ticks) || __builtin_add_overflow(ticks, fraction, &ticks))
            return false;
        ++unit;
        rest = rest.sliced(size + 1);
    }
    return true;
}

}  // namespace

TimeSpan TimeSpan::fromDays(double days) { return fromUnits(days, TicksPerDay); }
TimeSpan TimeSpan::fromHours(double hours) { return fromUnits(hours, TicksPerHour); }
TimeSpan TimeSpan::fromMinutes(double minutes) { return fromUnits(minutes, TicksPerMinute); }
TimeSpan TimeSpan::fromSeconds(double seconds) { return fromUnits(seconds, TicksPerSecond); }

std::optional<TimeSpan> TimeSpan::parseIso(QStringView text)
{
    QStringView rest = text;
    const bool negative = rest.startsWith(u'-');
    if (negative)
        rest = rest.sliced(1);
    if (!rest.startsWith(u'P') || rest.size() < 3)
        return std::nullopt;
    rest = rest.sliced(1);
    qint64 ticks = 0;
    if (!readUnits(rest, dateUnits, ticks))
        return std::nullopt;
    if (rest.startsWith(u'T')) {
        rest = rest.sliced(1);
        // A "T" needs something after it, so "P1DT" fails, and a second "T" leaves a rest that
        // fails, too.
        if (rest.isEmpty() || !readUnits(rest, timeUnits, ticks) || !rest.isEmpty())
            return std::nullopt;
    }
    // ticks is never negative here, so changing the sign cannot overflow.
    return fromTicks(negative ? -ticks : ticks);
}

QString TimeSpan::toString() const
{
    // Each part carries the sign of the whole, so it is dropped here and written once in front:
    // minus 26.5 hours gives "-1.02:30:00".
    const auto part = [](qint64 value, int width) {
        return QString::number(std::abs(value)).rightJustified(width, u'0');
    };
    QString text = m_ticks < 0 ? QStringLiteral("-") : QString();
    if (days() != 0)
        text += part(days(), 1) + u'.';
    text += part(hours(), 2) + u':' + part(minutes(), 2) + u':' + part(seconds(), 2);
    if (m_ticks % TicksPerSecond != 0)
        text += u'.' + part(m_ticks % TicksPerSecond, 7);
    return text;
}

// By subtraction, because the lowest value has no positive counterpart; it gives the highest one
// instead.
TimeSpan TimeSpan::operator-() const { return TimeSpan() - *this; }

TimeSpan operator+(TimeSpan a, TimeSpan b) { return TimeSpan::fromTicks(addSaturated(a.m_ticks, b.m_ticks)); }

TimeSpan operator-(TimeSpan a, TimeSpan b)
{
    qint64 ticks = 0;
    // Only operands of different sign can overflow, so the sign of b tells which end was passed.
    if (__builtin_sub_overflow(a.m_ticks, b.m_ticks, &ticks))
        ticks = b.m_ticks < 0 ? std::numeric_limits<qint64>::max() : std::numeric_limits<qint64>::min();
    return TimeSpan::fromTicks(ticks);
}

// The span serves as the unit and the factor as the count. Beyond 2^53 ticks, some 28 years, the
// way through double may lose the last ticks.
TimeSpan operator*(TimeSpan a, double factor) { return fromUnits(factor, a.m_ticks); }

}  // namespace Engine
