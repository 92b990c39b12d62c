/*
 * Checks how amounts, letter case, escaped translations and durations are turned into text, mostly
 * by tables of an input and its expected writing. The functions return strings and keep nothing,
 * but the amounts also depend on the current culture and number signs. Those are shared by the
 * process, so a test that changes them has to put them back. Bad input either gives a fallback
 * with a message in the log or throws Engine::Error.
 */
#include "ui/text/string_utils.h"

#include "core/utils/number_signs.h"
#include "engine/async/main_loop.h"
#include "engine/text/culture.h"
#include "tests/support/log.h"
#include "tests/support/printing.h"
#include "ui/text/time_format.h"

#include <gtest/gtest.h>

using namespace UI;
using namespace UI::StringUtils;

namespace {

TEST(ShortNotation, TakesTheLargestLetterThatTheAmountReaches)
{
    // 1e12 in single precision is 999999995904, so that amount already gets a T and the one below
    // it stays with B. With extendOrders 3 the letters begin three orders later: 999999 is written
    // in full, and 5000000 gets a K where it would otherwise get an M.
    const struct {
        const char* amount;
        const char* written;
        int extendOrders = 0;
    } cases[] = {
        {"0", "0"},
        {"999", "999"},
        {"1000", "1.00K"},
        {"1234", "1.23K"},
        {"1235", "1.24K"},
        {"1500", "1.50K"},
        {"1,234,567", "1.23M"},
        {"1245000", "1.24M"},       // halves go to the even neighbour after the steps in single precision
        {"999999", "1,000.00K"},    // the letter is chosen before rounding
        {"999999999999", "1.00T"},  // the thresholds are those of single precision
        {"999999995904", "1.00T"},
        {"999999995903", "1,000.00B"},
        {"12345678901234567890", "12.35Q"},
        {"1e33", "1,000.00n"},
        {"1e70", "1.00e+70"},
        {"-5000000", "-5,000,000"},
        {"999999", "999,999", 3},
        {"5000000", "5,000.00K", 3},
    };
    for (const auto& [amount, written, extendOrders] : cases)
        EXPECT_EQ(priceShortNotation(QLatin1String(amount), {}, extendOrders), QLatin1String(written)) << amount;
    // The icon goes directly before the digits, with no space.
    EXPECT_EQ(priceShortNotation(QStringLiteral("1500"), IconCash), IconCash + QStringLiteral("1.50K"));
}

TEST(ShortNotation, ALanguageMayHaveWordsAndWriteThousandsInFull)
{
    // The first entry stands for thousands, and "-" means that they have no word: 12340 is written
    // in full as 12.340. From a million on the word follows after a no-break space, so that a line
    // cannot end between the two.
    Core::NumberSigns::Current().Amounts = {"-", "Mio."};
    Engine::Culture::setCurrent(*Engine::Culture::find(QStringLiteral("de-AT")));
    EXPECT_EQ(priceShortNotation(QStringLiteral("999"), {}), QStringLiteral("999"));
    EXPECT_EQ(priceShortNotation(QStringLiteral("12340"), {}), QStringLiteral("12.340"));
    EXPECT_EQ(priceShortNotation(QStringLiteral("1234567"), {}), QStringLiteral("1,23\u00a0Mio."));
    // Three digits are shown in all, 90,0 here and 1,23 above. They are cut and not rounded:
    // 999999999 below stays at 999 Mio. and does not become 1.000.
    EXPECT_EQ(priceShortNotation(QStringLiteral("90000000"), {}), QStringLiteral("90,0\u00a0Mio."));
    Core::NumberSigns::Current().Amounts = {"-", "Mio.", "Mrd."};
    EXPECT_EQ(priceShortNotation(QStringLiteral("999999999"), {}), QStringLiteral("999\u00a0Mio."));
    // One that runs from right to left turns nothing but itself: in a column all signs stand on one side.
    Core::NumberSigns::Current().Amounts = {"-", QStringLiteral("مليون")};
    // Qt takes the direction of a text from its first strongly directed character, and digits are
    // not such characters. With nothing but the Arabic word after them the whole text would count
    // as right to left.
    EXPECT_FALSE(priceShortNotation(QStringLiteral("1234567"), {}).isRightToLeft());
    // Culture and number signs are global, and the other tests expect the defaults.
    Engine::Culture::setCurrent(Engine::Culture());
    Core::NumberSigns::Current() = {};
}

TEST(ShortNotation, WhatIsNoNumberShowsAsZero)
{
    // An empty amount is zero without a message, while "many" is logged first. Here a space does
    // stand between icon and digit.
    EXPECT_EQ(priceShortNotation({}, IconCash), IconCash + QStringLiteral(" 0"));
    TestSupport::expectLog(
        QStringLiteral("Couldn't parse 'many'. It's not a valid number string or number is too big"));
    EXPECT_EQ(priceShortNotation(QStringLiteral("many"), IconCash), IconCash + QStringLiteral(" 0"));
}

TEST(TextSize, ChangesTheCaseOfTheWholeText)
{
    // FirstLetterCapital leaves the rest alone, so "hELLO" becomes "HELLO"; OnlyFirstLetterCapital
    // also lowers the rest and gives "Hello".
    const struct {
        const char* text;
        TextSizeChange change;
        const char* expected;
    } cases[] = {
        {"hELLO", TextSizeChange::Default, "hELLO"},
        {"hELLO you", TextSizeChange::Uppercase, "HELLO YOU"},
        {"hELLO", TextSizeChange::Lowercase, "hello"},
        {"hELLO", TextSizeChange::FirstLetterCapital, "HELLO"},
        {"hELLO", TextSizeChange::OnlyFirstLetterCapital, "Hello"},
        {"é", TextSizeChange::OnlyFirstLetterCapital, "É"},
        {"", TextSizeChange::FirstLetterCapital, ""},
    };
    for (const auto& [text, change, expected] : cases)
        EXPECT_EQ(convertToTextSize(QString::fromUtf8(text), change), QString::fromUtf8(expected));
    TestSupport::expectLog(QStringLiteral("Unexpected TextSizeChange format: 9"));
    // A value outside the enum is logged and the text comes back unchanged.
    EXPECT_EQ(convertToTextSize(QStringLiteral("a"), TextSizeChange(9)), QStringLiteral("a"));
}

TEST(TranslationValues, EscapesAndEntitiesBecomeTheirCharacters)
{
    // Entities are decoded until none is left: &amp;amp;lt; becomes &amp;lt;, then &lt;, then <.
    // \101 is octal for A and \cA is the character 1. The expected A\x01 is a literal of its own,
    // since C++ would otherwise read the A as one more digit of \xa9.
    const struct {
        const char* written;
        const char* expected;
    } cases[] = {
        {R"(a\nb)", "a\nb"},
        {R"(\\ \" \t)", "\\ \" \t"},
        {R"(\x41\u00e9\101\cA)", "A\xc3\xa9"
                                 "A\x01"},
        {"Tom &amp;amp;lt;3", "Tom <3"},
        {"&quot;R&amp;D&quot; &apos;&lt;b&gt;", "\"R&D\" '<b>"},
        {"100 % & more", "100 % & more"},
    };
    for (const auto& [written, expected] : cases)
        EXPECT_EQ(parseEscapedAndEncodedCharacters(QString::fromUtf8(written)), QString::fromUtf8(expected)) << written;
    // Refused are an unknown letter, a backslash at the end, too few hex digits, digits that are
    // not hex, and 8, which is not octal.
    for (const char* bad : {R"(\q)", R"(a\)", R"(\x4)", R"(\u0x1f)", R"(\_)", R"(\8)"})
        EXPECT_THROW(parseEscapedAndEncodedCharacters(QLatin1String(bad)), Engine::Error) << bad;
}

TEST(DurationText, CountsDaysAndNeverShowsFractions)
{
    const struct {
        double seconds;
        const char* expected;
    } cases[] = {{2 * 86400 + 5 * 3600 + 3 * 60 + 1.25, "2d 05:03:01"}, {59, "00:00:59"}, {-1, "00:00:00"}};
    for (const auto& [seconds, expected] : cases)
        EXPECT_EQ(TimeFormat::GetFormattedTimeFromTimeSpan(Engine::TimeSpan::fromSeconds(seconds), QStringLiteral("d")),
                  QLatin1String(expected));
}

}  // namespace
