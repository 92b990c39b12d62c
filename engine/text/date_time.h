#pragma once
#include "engine/text/time_span.h"

namespace Engine {

// Unspecified times count as local where an instant is needed.
enum class DateKind : quint8 { Unspecified, Utc, Local };

// A point in time from year 1 to 9999 in steps of 100 ns: a pure value that knows no clock. Comparisons and differences
// look at the date and time alone, not at the kind, so bring both sides to one kind first. Results beyond the range
// stop at its end.
class DateTime {
public:
    static constexpr bool isValue = true;

    static constexpr qint64 MaximumTicks = 3'155'378'975'999'999'999;
    static constexpr qint64 UnixEpochTicks = 621'355'968'000'000'000;

    // The first instant of year 1, which also stands for "no date".
    constexpr DateTime() = default;
    // Parts beyond their range are brought into it.
    DateTime(int year, int month, int day, int hour = 0, int minute = 0, int second = 0,
             DateKind kind = DateKind::Unspecified);
    static DateTime fromTicks(qint64 ticks, DateKind kind = DateKind::Unspecified);
    static DateTime fromUnixMilliseconds(qint64 milliseconds);

    // ISO 8601. "Z" gives a UTC time, an offset the same instant in local time, no zone an unspecified one.
    static std::optional<DateTime> parse(QStringView text);
    // Fraction only as far as it is not zero; "Z", the offset, or nothing behind it.
    QString toString() const;

    constexpr qint64 ticks() const { return m_ticks; }
    constexpr DateKind kind() const { return m_kind; }
    constexpr bool isMinimum() const { return m_ticks == 0; }
    int year() const { return date().year; }
    int month() const { return date().month; }
    int day() const { return date().day; }
    // 0 for Sunday to 6 for Saturday.
    int dayOfWeek() const { return int((m_ticks / TimeSpan::TicksPerDay + 1) % 7); }
    int hour() const { return timeOfDay().hours(); }
    int minute() const { return timeOfDay().minutes(); }
    int second() const { return timeOfDay().seconds(); }
    TimeSpan timeOfDay() const { return TimeSpan::fromTicks(m_ticks % TimeSpan::TicksPerDay); }
    // The same day at 0:00.
    DateTime midnight() const { return fromTicks(m_ticks - m_ticks % TimeSpan::TicksPerDay, m_kind); }
    qint64 toUnixMilliseconds() const;

    DateTime toUtc() const;
    DateTime toLocal() const;
    // The same date and time, read as another kind.
    DateTime as(DateKind kind) const { return fromTicks(m_ticks, kind); }

    // Keeps within the month: January 31 and one month give February 28 or 29.
    DateTime addMonths(int months) const;
    DateTime addYears(int years) const { return addMonths(years * 12); }

    friend DateTime operator+(const DateTime& time, TimeSpan span);
    friend DateTime operator-(const DateTime& time, TimeSpan span) { return time + -span; }
    friend TimeSpan operator-(const DateTime& a, const DateTime& b)
    {
        return TimeSpan::fromTicks(a.m_ticks - b.m_ticks);
    }
    friend constexpr bool operator==(const DateTime& a, const DateTime& b) { return a.m_ticks == b.m_ticks; }
    friend constexpr auto operator<=>(const DateTime& a, const DateTime& b) { return a.m_ticks <=> b.m_ticks; }

private:
    struct Date {
        int year;
        int month;
        int day;
    };
    Date date() const;

    qint64 m_ticks = 0;
    DateKind m_kind = DateKind::Unspecified;
};

}  // namespace Engine
