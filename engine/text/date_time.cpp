/*
 * Turns calendar dates, ISO 8601 texts and Unix times into ticks of 100 ns since the start of year
 * 1, and back. std::chrono does the calendar arithmetic in whole days. The device's time zone
 * enters only through localOffsetAt(), from which utcOfLocal() works out the way back. Parsing
 * eats a view from the front with takeDigits() and take(), which shorten it only on success.
 * Computed ticks pass through fromTicks(), which clamps them to the valid range.
 */
#include "engine/text/date_time.h"

#include "engine/text/rounding.h"

#include <chrono>
#include <ctime>

namespace Engine {
namespace {

using std::chrono::year_month_day;

// chrono counts days from 1970 and ticks count from year 1; 719,162 days lie between.
constexpr qint64 daysToUnixEpoch = DateTime::UnixEpochTicks / TimeSpan::TicksPerDay;

// Callers clamp or check the parts first, so the date exists. January 1 of year 1 gives 0.
qint64 daysOf(int year, int month, int day)
{
    const year_month_day date{std::chrono::year(year), std::chrono::month(unsigned(month)),
                              std::chrono::day(unsigned(day))};
    return std::chrono::sys_days(date).time_since_epoch().count() + daysToUnixEpoch;
}

int daysIn(int year, int month)
{
    const std::chrono::year_month_day_last last{std::chrono::year(year),
                                                std::chrono::month_day_last(std::chrono::month(unsigned(month)))};
    return int(unsigned(last.day()));
}

// How far the device's local time is ahead of UTC at a UTC time.
qint64 localOffsetAt(qint64 utcTicks)
{
    const std::time_t seconds = std::time_t((utcTicks - DateTime::UnixEpochTicks) / TimeSpan::TicksPerSecond);
    std::tm local{};
    // Whole minutes, as texts have them: before time zones, places were ahead by odd seconds.
    return localtime_r(&seconds, &local) ? local.tm_gmtoff / 60 * TimeSpan::TicksPerMinute : 0;
}

// The UTC time of a local one. A time that a clock change skips or repeats counts by the offset before the change.
qint64 utcOfLocal(qint64 localTicks)
{
    // One day to either side gives the offsets before and after a change nearby. A day is longer
    // than any offset, so local ticks can stand in for UTC ones here.
    const qint64 before = localOffsetAt(localTicks - TimeSpan::TicksPerDay);
    const qint64 after = localOffsetAt(localTicks + TimeSpan::TicksPerDay);
    const qint64 guess = localTicks - before;
    // Take a change from +1 to +2 hours at 01:00 UTC. Local 03:30 gives the guess 02:30 UTC, where
    // the offset is already 2, while 01:30 UTC fits the later offset and wins. The skipped 02:30
    // fits neither, so the guess of 01:30 UTC stands. In a repeated hour the guess fits at once.
    return localOffsetAt(guess) == before || localOffsetAt(localTicks - after) != after ? guess : localTicks - after;
}

// Takes exactly `count` digits from the front.
std::optional<int> takeDigits(QStringView& rest, int count)
{
    if (rest.size() < count)
        return std::nullopt;
    int value = 0;
    for (const QChar digit : rest.first(count)) {
        // Only ASCII digits pass; for those of other scripts, subtracting '0' would give a wrong
        // value.
        if (digit < u'0' || digit > u'9')
            return std::nullopt;
        value = value * 10 + digit.unicode() - u'0';
    }
    rest = rest.sliced(count);
    return value;
}

bool take(QStringView& rest, QChar character)
{
    if (!rest.startsWith(character))
        return false;
    rest = rest.sliced(1);
    return true;
}

// "+02:00", "+0200" or "+02".
std::optional<qint64> takeOffset(QStringView& rest)
{
    const bool west = rest.startsWith(u'-');
    if (!take(rest, u'-') && !take(rest, u'+'))
        return std::nullopt;
    const std::optional<int> hours = takeDigits(rest, 2);
    take(rest, u':');
    // Minutes may be missing, as in "+02"; whatever follows the hours must otherwise start with
    // two digits.
    const std::optional<int> minutes = rest.isEmpty() ? 0 : takeDigits(rest, 2);
    if (!hours || !minutes || *hours > 14 || *minutes > 59)
        return std::nullopt;
    const qint64 offset = *hours * TimeSpan::TicksPerHour + *minutes * TimeSpan::TicksPerMinute;
    // The sign comes last so that it covers the minutes too: "-03:30" is -210 minutes, not -150.
    return west ? -offset : offset;
}

}  // namespace

DateTime::DateTime(int year, int month, int day, int hour, int minute, int second, DateKind kind) : m_kind(kind)
{
    year = std::clamp(year, 1, 9999);
    month = std::clamp(month, 1, 12);
    // Year and month must be in range by now, as they decide the month's length: February 31, 2023
    // becomes February 28.
    const qint64 days = daysOf(year, month, std::clamp(day, 1, daysIn(year, month)));
    m_ticks = days * TimeSpan::TicksPerDay + std::clamp(hour, 0, 23) * TimeSpan::TicksPerHour
              + std::clamp(minute, 0, 59) * TimeSpan::TicksPerMinute
              + std::clamp(second, 0, 59) * TimeSpan::TicksPerSecond;
}

DateTime DateTime::fromTicks(qint64 ticks, DateKind kind)
{
    DateTime time;
    time.m_ticks = std::clamp<qint64>(ticks, 0, MaximumTicks);
    time.m_kind = kind;
    return time;
}

DateTime DateTime::fromUnixMilliseconds(qint64 milliseconds)
{
    constexpr qint64 farthest = MaximumTicks / TimeSpan::TicksPerMillisecond;
    // Clamping before the multiplication keeps the product and the sum within 64 bits; fromTicks()
    // then cuts what lies beyond the range.
    return fromTicks(UnixEpochTicks + std::clamp(milliseconds, -farthest, farthest) * TimeSpan::TicksPerMillisecond,
                     DateKind::Utc);
}

// Divides both tick counts before subtracting. Neither is negative, so both round down; dividing
// the difference would put half a millisecond before 1970 at 0 instead of -1.
qint64 DateTime::toUnixMilliseconds() const
{
    // Towards the past also before 1970.
    return toUtc().m_ticks / TimeSpan::TicksPerMillisecond - UnixEpochTicks / TimeSpan::TicksPerMillisecond;
}

std::optional<DateTime> DateTime::parse(QStringView text)
{
    QStringView rest = text.trimmed();
    const std::optional<int> year = takeDigits(rest, 4);
    const std::optional<int> month = take(rest, u'-') ? takeDigits(rest, 2) : std::nullopt;
    const std::optional<int> day = take(rest, u'-') ? takeDigits(rest, 2) : std::nullopt;
    // A part that failed is empty and is caught here. The month is checked before daysIn() uses
    // it.
    if (!year || !month || !day || *year < 1 || *month < 1 || *month > 12 || *day < 1 || *day > daysIn(*year, *month))
        return std::nullopt;
    qint64 ticks = daysOf(*year, *month, *day) * TimeSpan::TicksPerDay;
    if (rest.isEmpty())
        return fromTicks(ticks);

    if (!take(rest, u'T') && !take(rest, u' '))
        return std::nullopt;
    const std::optional<int> hour = takeDigits(rest, 2);
    const std::optional<int> minute = take(rest, u':') ? takeDigits(rest, 2) : std::nullopt;
    // Seconds may be left out and count as 0, but a second colon needs two digits behind it.
    const std::optional<int> second = take(rest, u':') ? takeDigits(rest, 2) : 0;
    if (!hour || !minute || !second || *hour > 23 || *minute > 59 || *second > 59)
        return std::nullopt;
    ticks += *hour * TimeSpan::TicksPerHour + *minute * TimeSpan::TicksPerMinute + *second * TimeSpan::TicksPerSecond;
    if (take(rest, u'.') || take(rest, u',')) {
        qint64 unit = TimeSpan::TicksPerSecond;
        if (rest.isEmpty() || rest.front() < u'0' || rest.front() > u'9')
            return std::nullopt;
        while (!rest.isEmpty() && rest.front() >= u'0' && rest.front() <= u'9') {
            // Each digit is worth a tenth of the one before: ".25" adds 2 × 1,000,000 and 5 ×
            // 100,000 ticks. From the eighth digit on the unit is 0, so finer digits are read but
            // add nothing.
            unit /= 10;
            ticks += unit * (rest.front().unicode() - u'0');
            rest = rest.sliced(1);
        }
    }
    if (rest.isEmpty())
        return fromTicks(ticks);
    if (rest == u"Z" || rest == u"z")
        return fromTicks(ticks, DateKind::Utc);
    const std::optional<qint64> offset = takeOffset(rest);
    if (!offset || !rest.isEmpty())
        return std::nullopt;
    // 10:00+02:00 is 08:00 UTC, hence the subtraction.
    return fromTicks(ticks - *offset, DateKind::Utc).toLocal();
}

QString DateTime::toString() const
{
    const Date parts = date();
    const auto two = [](qint64 value) { return QString::number(value).rightJustified(2, u'0'); };
    QString text = QString::number(parts.year).rightJustified(4, u'0') + u'-' + two(parts.month) + u'-' + two(parts.day)
                   + u'T' + two(hour()) + u':' + two(minute()) + u':' + two(second());
    if (const qint64 fraction = m_ticks % TimeSpan::TicksPerSecond) {
        // Leading zeros must be restored before trailing ones go: 50,000 ticks give "0050000" and
        // then ".005".
        QString digits = QString::number(fraction).rightJustified(7, u'0');
        while (digits.endsWith(u'0'))
            digits.chop(1);
        text += u'.' + digits;
    }
    if (m_kind == DateKind::Utc)
        return text + u'Z';
    if (m_kind == DateKind::Local) {
        // The sign is written apart and the division uses the magnitude, so -210 minutes give
        // "-03:30".
        const qint64 offset = (m_ticks - utcOfLocal(m_ticks)) / TimeSpan::TicksPerMinute;
        text += (offset < 0 ? u'-' : u'+') + two(std::abs(offset) / 60) + u':' + two(std::abs(offset) % 60);
    }
    return text;
}

DateTime DateTime::toUtc() const
{
    return m_kind == DateKind::Utc ? *this : fromTicks(utcOfLocal(m_ticks), DateKind::Utc);
}

DateTime DateTime::toLocal() const
{
    return m_kind == DateKind::Utc ? fromTicks(m_ticks + localOffsetAt(m_ticks), DateKind::Local) : as(DateKind::Local);
}

DateTime DateTime::addMonths(int months) const
{
    const Date from = date();
    // Counting months from year 0 lets one division give year and month: January 31, 2024 plus 13
    // months is 24,301, so year 2025 with remainder 1, February, and the day drops to 28.
    const qint64 wanted = qint64(from.year) * 12 + from.month - 1 + months;
    // Year 1 starts at 12 and year 10,000 at 120,000; results outside stop at the ends of the
    // range.
    if (wanted < 12)
        return fromTicks(0, m_kind);
    if (wanted >= 10'000 * 12)
        return fromTicks(MaximumTicks, m_kind);
    const int year = int(wanted / 12);
    const int month = int(wanted % 12) + 1;
    const qint64 days = daysOf(year, month, std::min(from.day, daysIn(year, month)));
    return fromTicks(days * TimeSpan::TicksPerDay + m_ticks % TimeSpan::TicksPerDay, m_kind);
}

DateTime operator+(const DateTime& time, TimeSpan span)
{
    return DateTime::fromTicks(addSaturated(time.m_ticks, span.ticks()), time.m_kind);
}

DateTime::Date DateTime::date() const
{
    // Ticks are not negative, so the division rounds down to the start of the day.
    const std::chrono::days days(m_ticks / TimeSpan::TicksPerDay - daysToUnixEpoch);
    const year_month_day date{std::chrono::sys_days(days)};
    return {int(date.year()), int(unsigned(date.month())), int(unsigned(date.day()))};
}

}  // namespace Engine
