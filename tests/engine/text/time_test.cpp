/*
 * Checks moments and spans of time: reading and writing ISO texts, the way between UTC and local
 * time, calendar steps, and the ends of the range. Each test runs in a fixed time zone, which
 * SetUp puts into the environment and TearDown takes out again, so the results do not depend on
 * the machine. A moment carries a kind beside its clock reading, and the kind decides how it is
 * written and converted.
 */
#include "engine/text/date_time.h"
#include "tests/support/printing.h"

#include <gtest/gtest.h>

#include <ctime>

using namespace Engine;

namespace {

// The tests' own time zone, with a clock change on March 31 and October 27, 2024.
class Times : public testing::Test {
    void SetUp() override
    {
        // A null array means that the variable was not set, and TearDown then removes it instead
        // of setting it to nothing.
        m_zone = qgetenv("TZ");
        // In this POSIX form offsets count westward, so CET-1 is an hour ahead of UTC. M3.5.0 is
        // the last Sunday of March, at 2:00 by default, and M10.5.0/3 the last Sunday of October
        // at 3:00.
        qputenv("TZ", "CET-1CEST,M3.5.0,M10.5.0/3");
        // The C library has to be told of the new value, or conversions could go on with the old
        // zone.
        tzset();
    }
    void TearDown() override
    {
        m_zone.isNull() ? qunsetenv("TZ") : qputenv("TZ", m_zone);
        tzset();
    }
    QByteArray m_zone;
};

TEST_F(Times, DatesReadAndWriteWithTheirZone)
{
    // Digits after the seventh are cut, not rounded. A numeric offset is turned into local time:
    // 10:00 at +05:30 is 04:30 UTC, which is 06:30 at +02:00 in May.
    const struct {
        const char* text;
        const char* written;
        DateKind kind;
    } cases[] = {
        {"2024-05-01T10:00:00Z", "2024-05-01T10:00:00Z", DateKind::Utc},
        {"2024-05-01T10:00:00.1234567899Z", "2024-05-01T10:00:00.1234567Z", DateKind::Utc},
        {"2024-05-01T10:00:00.500", "2024-05-01T10:00:00.5", DateKind::Unspecified},
        {"2024-02-29", "2024-02-29T00:00:00", DateKind::Unspecified},
        {"0001-01-01T00:00:00", "0001-01-01T00:00:00", DateKind::Unspecified},
        {"9999-12-31T23:59:59.9999999", "9999-12-31T23:59:59.9999999", DateKind::Unspecified},
        {"2024-05-01T10:00:00+05:30", "2024-05-01T06:30:00+02:00", DateKind::Local},
        {"2024-01-01T00:30:00+0000", "2024-01-01T01:30:00+01:00", DateKind::Local},
    };
    for (const auto& [text, written, kind] : cases) {
        const std::optional<DateTime> time = DateTime::parse(QString(text));
        // Stops the test here, since the lines below dereference the result.
        ASSERT_TRUE(time) << text;
        EXPECT_EQ(time->toString(), QString(written));
        EXPECT_EQ(time->kind(), kind) << text;
    }
    const char* const faulty[] = {
        "",
        "yesterday",
        "2024",
        "2023-02-29",
        "2024-13-01",
        "0000-01-01",
        "2024-05-01T",
        "2024-05-01T24:00:00",
        "2024-05-01T10:00:00.Z",
        "2024-05-01T10:00:00Zulu",
        "2024-05-01T10:00:00+99:00",
        "2024-05-01X10:00",
    };
    for (const char* bad : faulty)
        EXPECT_FALSE(DateTime::parse(QString(bad))) << bad;
}

TEST_F(Times, LocalTimesFollowTheClockChange)
{
    // In March the clock jumps from 2:00 to 3:00, so the second after 01:59:59 is 03:00:00. The
    // October row lies behind the repeated hour, in which a local time without an offset would
    // name two moments.
    const struct {
        const char* utc;
        const char* local;
    } cases[] = {
        {"2024-03-31T00:59:59Z", "2024-03-31T01:59:59+01:00"},
        {"2024-03-31T01:00:00Z", "2024-03-31T03:00:00+02:00"},
        {"2024-10-27T03:00:00Z", "2024-10-27T04:00:00+01:00"},
    };
    for (const auto& [utc, local] : cases) {
        const DateTime time = *DateTime::parse(QString(utc));
        EXPECT_EQ(time.toLocal().toString(), QString(local));
        EXPECT_EQ(time.toLocal().toUtc().toString(), QString(utc));
        // Dropping the kind keeps the clock reading, and toUtc takes an unspecified time for a
        // local one.
        EXPECT_EQ(time.toLocal().as(DateKind::Unspecified).toUtc(), time);
    }
}

TEST_F(Times, CalendarStepsKeepWithinTheMonthAndTheRange)
{
    const DateTime january(2024, 1, 31, 12, 30, 5, DateKind::Utc);
    // The expected values have no kind while january is UTC, so equality looks at the clock
    // reading alone. A day the month lacks becomes its last day.
    EXPECT_EQ(january.addMonths(1), DateTime(2024, 2, 29, 12, 30, 5));
    EXPECT_EQ(january.addMonths(-2), DateTime(2023, 11, 30, 12, 30, 5));
    EXPECT_EQ(DateTime(2024, 2, 29).addYears(1), DateTime(2025, 2, 28));
    EXPECT_EQ(january.dayOfWeek(), 3);
    EXPECT_EQ(january.midnight().toString(), "2024-01-31T00:00:00Z");
    EXPECT_EQ(january.toUnixMilliseconds(), 1706704205000);
    EXPECT_EQ(DateTime::fromUnixMilliseconds(1706704205000), january);
    EXPECT_EQ((january - DateTime(2024, 1, 30)).totalHours(), 36.501388888888890);

    EXPECT_TRUE((january - TimeSpan::fromDays(1e9)).isMinimum());
    // So many days exceed 64-bit ticks on their own, so the span has to be limited even before the
    // sum is.
    EXPECT_EQ((january + TimeSpan::fromDays(1e300)).ticks(), DateTime::MaximumTicks);
    EXPECT_TRUE(january.addMonths(std::numeric_limits<int>::min()).isMinimum());
    EXPECT_EQ(DateTime::fromUnixMilliseconds(std::numeric_limits<qint64>::max()).year(), 9999);
}

TEST_F(Times, SpansHavePartsTotalsAndText)
{
    // A year counts 365 days and a month 30: P1Y2M1W is 365 + 60 + 7 = 432. Units must come in
    // falling order and on their side of the T, and a fraction is taken for seconds but not for
    // hours.
    const struct {
        const char* iso;
        const char* text;
    } cases[] = {
        {"P1DT2H3M4S", "1.02:03:04"},
        {"PT90M", "01:30:00"},
        {"PT0.5S", "00:00:00.5000000"},
        {"P1Y2M1W", "432.00:00:00"},
        {"-PT5S", "-00:00:05"},
        {"PT36H", "1.12:00:00"},
        {"", nullptr},
        {"P", nullptr},
        {"PT", nullptr},
        {"1D", nullptr},
        {"P1", nullptr},
        {"P1H", nullptr},
        {"PT1D", nullptr},
        {"PT1S2M", nullptr},
        {"PT1.5H", nullptr},
        {"P1DT", nullptr},
        {"PT1H ", nullptr},
        {"P99999999999Y", nullptr},
    };
    for (const auto& [iso, text] : cases) {
        const std::optional<TimeSpan> span = TimeSpan::parseIso(QString(iso));
        EXPECT_EQ(span ? span->toString() : QString(), QString(text)) << iso;
    }
    const TimeSpan span = TimeSpan::fromHours(-26.5);
    // The parts are cut toward zero and share the sign: -26.5 hours are -1 day, -2 hours and -30
    // minutes.
    EXPECT_EQ(span.days(), -1);
    EXPECT_EQ(span.hours(), -2);
    EXPECT_EQ(span.minutes(), -30);
    EXPECT_EQ(span.totalMinutes(), -1590);
    // The lowest 64-bit number has no positive counterpart, so its negation stops at the highest.
    EXPECT_EQ((-TimeSpan::fromTicks(std::numeric_limits<qint64>::min())).ticks(), std::numeric_limits<qint64>::max());
}

}  // namespace
