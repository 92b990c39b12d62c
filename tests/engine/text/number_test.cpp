/*
 * Checks whole numbers of any size, the texts made from floating-point values, the casts and
 * roundings that stop at a range's end, and the strict reading of decimals. Tables pair an input
 * with its expected text, so a new case is usually one more row. The division by zero writes to
 * the log, so its message is announced before the call.
 */
#include "engine/text/big_integer.h"
#include "engine/text/number_text.h"
#include "engine/text/rounding.h"
#include "tests/support/log.h"
#include "tests/support/printing.h"

#include <gtest/gtest.h>

using namespace Engine;

namespace {

// Dereferences the parse result unchecked, so the digits must form a valid whole number.
BigInteger big(const char* digits) { return *BigInteger::parse(std::string_view(digits)); }

TEST(BigInteger, ParsesOnlyWholeNumbers)
{
    const struct {
        const char* text;
        const char* value;
    } cases[] = {
        {"0", "0"},
        {" +010 ", "10"},
        {"-0", "0"},
        {"000", "0"},
        {"-9223372036854775808", "-9223372036854775808"},
        {"0123456789012345678901234567890", "123456789012345678901234567890"},
        {"", nullptr},
        {"-", nullptr},
        {"--1", nullptr},
        {"1.0", nullptr},
        {"1e3", nullptr},
        {"0x10", nullptr},
        {"1 2", nullptr},
        {"١", nullptr},
    };
    // A null value stands for a refusal: it becomes a null QString, the same as the one used when
    // nothing was parsed.
    for (const auto& [text, value] : cases) {
        const std::optional<BigInteger> parsed = BigInteger::parse(QString::fromUtf8(text));
        EXPECT_EQ(parsed ? parsed->toString() : QString(), QString(value)) << text;
    }
    // Every digit is valid here; one more than the maximum is reason enough to refuse.
    EXPECT_FALSE(BigInteger::parse(QString(BigInteger::MaximumDigits + 1, u'1')));
}

TEST(BigInteger, ComputesExactlyAcrossTheBorderOf64Bits)
{
    const BigInteger highest = std::numeric_limits<qint64>::max();
    const BigInteger lowest = std::numeric_limits<qint64>::min();
    // The rows cross 2^63 both ways. Division cuts toward zero and the remainder takes the sign of
    // the dividend: -7 / 2 is -3, and -3 * 2 - 1 gives -7 again.
    const struct {
        BigInteger result;
        const char* expected;
    } cases[] = {
        {highest + 1, "9223372036854775808"},
        {highest + 1 - 1, "9223372036854775807"},
        {-lowest, "9223372036854775808"},
        {lowest / -1, "9223372036854775808"},
        {highest * highest, "85070591730234615847396907784232501249"},
        {big("-7") / 2, "-3"},
        {big("-7") % 2, "-1"},
        {BigInteger::powerOfTen(30) / BigInteger::powerOfTen(28), "100"},
        {BigInteger::fromDouble(-1.9e19), "-19000000000000000000"},
        {big("-123456789012345678901").abs(), "123456789012345678901"},
    };
    for (const auto& [result, expected] : cases)
        EXPECT_EQ(result.toString(), QString(expected));
    EXPECT_TRUE((highest + 1 - 1).fitsInt64());
    EXPECT_EQ(highest + 1 - 1, highest);
    EXPECT_LT(lowest - 1, lowest);
    EXPECT_LT(highest, highest + 1);
    // Below the range the conversion stops at the lowest value instead of wrapping round to the
    // highest.
    EXPECT_EQ((lowest - 1).toInt64(), lowest.toInt64());
    TestSupport::expectLog("Division of a big integer by zero");
    EXPECT_EQ(highest / 0, 0);
}

TEST(Numbers, PrintForTheirReaders)
{
    // The three writers differ in rounding and exponents: 0.1 + 0.2 keeps all its digits in json
    // and plain but is 0.3 in general, and only plain writes 1e-7 out.
    const struct {
        double value;
        const char* json;
        const char* general;
        const char* plain;
    } cases[] = {
        {0, "0.0", "0", "0"},
        {1, "1.0", "1", "1"},
        {-13.7372, "-13.7372", "-13.7372", "-13.7372"},
        {0.1 + 0.2, "0.30000000000000004", "0.3", "0.30000000000000004"},
        {100000, "100000.0", "100000", "100000"},
        {1e-7, "1e-07", "1E-07", "0.0000001"},
        {1.5e20, "1.5e+20", "1.5E+20", "150000000000000000000"},
    };
    for (const auto& [value, json, general, plain] : cases) {
        EXPECT_EQ(shortestDecimal(value), json);
        EXPECT_EQ(generalDecimal(value), QString(general));
        EXPECT_EQ(plainDecimal(value), QString(plain));
    }
    // A float has to be written as a float: widened to double, 0.1f would print as
    // 0.10000000149011612.
    EXPECT_EQ(shortestDecimal(0.1f), "0.1");
    EXPECT_EQ(generalDecimal(16777216.0f), "1.677722E+07");
    EXPECT_EQ(generalDecimal(100.0f / 3), "33.33333");
}

TEST(Numbers, CastsStopAtTheEndsOfTheRange)
{
    EXPECT_EQ(toInt32(std::numeric_limits<double>::quiet_NaN()), 0);
    EXPECT_EQ(toInt32(-2.9f), -2);
    EXPECT_EQ(toInt32(3e9), std::numeric_limits<qint32>::max());
    // This literal rounds to 2^63 as a float, one beyond the highest value, so a bare cast would
    // be undefined.
    EXPECT_EQ(toInt64(9223372036854775807.0f), std::numeric_limits<qint64>::max());
    EXPECT_EQ(toInt64(-std::numeric_limits<double>::infinity()), std::numeric_limits<qint64>::min());
    // 2^63 - 1024 is the largest double that still fits, and it must pass unchanged.
    EXPECT_EQ(toInt64(9223372036854774784.0), 9223372036854774784);

    EXPECT_EQ(roundHalfEven(2.5f), 2.0f);
    EXPECT_EQ(roundHalfEven(-3.5), -4.0);
    EXPECT_EQ(roundHalfAway(-2.5), -3.0);
    // 0.125 is exact in binary and so a true tie, which goes to the even digit 2.
    EXPECT_EQ(roundHalfEven(0.125, 2), 0.12);
}

TEST(Decimals, AreReadWholeOrNotAtAll)
{
    for (const double value : {0.0, -0.5, 1.5e20, 5e-324, 1.7976931348623157e308})
        EXPECT_EQ(parseDecimal(shortestDecimal(value).toStdString()), value);
    EXPECT_EQ(parseDecimal("1e3"), 1000);
    for (const char* bad : {"", "-", "1.2.3", "1e400", " 1", "1 ", "+1", "inf", "nan", "0x10", "1,5"})
        EXPECT_FALSE(parseDecimal(bad)) << bad;
}

}  // namespace
