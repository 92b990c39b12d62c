#pragma once
#include <QString>

#ifndef Q_MOC_RUN
#include <compare>
#endif
#include <optional>

namespace Engine {

// A length of time in steps of 100 ns, perhaps negative. Sums and products stay within the range instead of wrapping.
class TimeSpan {
public:
    static constexpr bool isValue = true;

    static constexpr qint64 TicksPerMillisecond = 10'000;
    static constexpr qint64 TicksPerSecond = 1'000 * TicksPerMillisecond;
    static constexpr qint64 TicksPerMinute = 60 * TicksPerSecond;
    static constexpr qint64 TicksPerHour = 60 * TicksPerMinute;
    static constexpr qint64 TicksPerDay = 24 * TicksPerHour;

    constexpr TimeSpan() = default;
    static constexpr TimeSpan fromTicks(qint64 ticks)
    {
        TimeSpan span;
        span.m_ticks = ticks;
        return span;
    }
    static TimeSpan fromDays(double days);
    static TimeSpan fromHours(double hours);
    static TimeSpan fromMinutes(double minutes);
    static TimeSpan fromSeconds(double seconds);

    // ISO 8601, such as "P1DT2H30M". A month counts as 30 days and a year as 365; bad text gives none.
    static std::optional<TimeSpan> parseIso(QStringView text);

    constexpr qint64 ticks() const { return m_ticks; }
    // The parts, each with the sign of the whole: 1 day and 2 hours has 2 hours().
    constexpr int days() const { return int(m_ticks / TicksPerDay); }
    constexpr int hours() const { return int(m_ticks / TicksPerHour % 24); }
    constexpr int minutes() const { return int(m_ticks / TicksPerMinute % 60); }
    constexpr int seconds() const { return int(m_ticks / TicksPerSecond % 60); }
    constexpr int milliseconds() const { return int(m_ticks / TicksPerMillisecond % 1'000); }
    // The whole length in one unit: 1 day and 2 hours has 26 totalHours().
    constexpr double totalDays() const { return double(m_ticks) / double(TicksPerDay); }
    constexpr double totalHours() const { return double(m_ticks) / double(TicksPerHour); }
    constexpr double totalMinutes() const { return double(m_ticks) / double(TicksPerMinute); }
    constexpr double totalSeconds() const { return double(m_ticks) / double(TicksPerSecond); }

    // "2.05:03:01.1234567": days and fraction only when there are any.
    QString toString() const;

    TimeSpan operator-() const;
    friend TimeSpan operator+(TimeSpan a, TimeSpan b);
    friend TimeSpan operator-(TimeSpan a, TimeSpan b);
    friend TimeSpan operator*(TimeSpan a, double factor);
    friend constexpr auto operator<=>(TimeSpan a, TimeSpan b) = default;

private:
    qint64 m_ticks = 0;
};

}  // namespace Engine
