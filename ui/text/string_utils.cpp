/*
 * Shortens amounts, changes the case of texts and decodes escaped ones. priceShortNotation()
 * parses the text, picks an order from THRESHOLDS and the sign at the same index in the language's
 * list, then has shortValue() round. convertToTextSize() leaves first letters to firstUpper(), and
 * parseEscapedAndEncodedCharacters() hands each backslash to unescaped() before it resolves
 * entities.
 */
#include "ui/text/string_utils.h"

#include "core/utils/number_signs.h"
#include "engine/async/main_loop.h"
#include "engine/text/culture.h"
#include "engine/text/logging.h"
#include "engine/text/rounding.h"
#include "ui/text/isolated.h"

#include <algorithm>
#include <cmath>

namespace UI::StringUtils {
namespace {

// Powers of ten in single precision: from 1e12 on they lie beside the exact ones.
constexpr double THRESHOLDS[] = {1e3f, 1e6f, 1e9f, 1e12f, 1e15f, 1e18f, 1e21f, 1e24f, 1e27f, 1e30f};

// From here on the letters end, and digits would fill the screen.
constexpr double LONGEST = 1e36;

// Joins the raised first letter of `text` to what follows the first letter in `rest`: "hELLO" with
// "hello" gives "Hello". `text` must not be empty.
QString firstUpper(const QString& text, const QString& rest)
{
    // A letter beyond the first 65,536 is two units long.
    const qsizetype first = text.at(0).isHighSurrogate() && text.size() > 1 ? 2 : 1;
    return Engine::Culture::current().toUpper(text.left(first)) + rest.mid(first);
}

// One escape, from the character after the backslash on; `at` moves behind it.
QString unescaped(const QString& text, qsizetype& at)
{
    const auto fail = [&] {
        throw Engine::Error(QStringLiteral("Unrecognized escape sequence at %1 of: %2").arg(at).arg(text));
    };
    // So many digits of a base; fewer do only where more are optional.
    const auto number = [&](qsizetype from, int digits, int fewest, int base) {
        // Stops at the first character that is no digit of the base: in "\18" the octal number is
        // 1 and the 8 stays as text.
        int code = 0;
        int read = 0;
        for (; read < digits && from + read < text.size(); ++read) {
            const int digit = QStringLiteral("0123456789abcdef").indexOf(text.at(from + read).toLower());
            if (digit < 0 || digit >= base)
                break;
            code = code * base + digit;
        }
        if (read < fewest)
            fail();
        at = from + read;
        return QString(QChar(ushort(code)));
    };
    if (at >= text.size())
        fail();
    const QChar sign = text.at(at);
    // Octal, one to three digits: "\101" is 65, "A". An 8 or 9 is no octal digit and fails further
    // down.
    if (sign >= u'0' && sign <= u'7')
        return number(at, 3, 1, 8);
    if (sign == u'x')
        return number(at + 1, 2, 2, 16);
    // Gives one UTF-16 unit, so a character beyond the first 65,536 takes two such escapes in a
    // row.
    if (sign == u'u')
        return number(at + 1, 4, 4, 16);
    if (sign == u'c') {
        // A control character: "\cA" and "\ca" both give 1. At the end of the text the letter is
        // 0, which lies below "@" and fails.
        const ushort letter = at + 1 < text.size() ? text.at(at + 1).toUpper().unicode() : 0;
        if (letter < '@' || letter > '_')
            fail();
        at += 2;
        return QString(QChar(letter - '@'));
    }
    // The two strings run in parallel: the letter at one index means the character at the same
    // index.
    static const QString LETTERS = QStringLiteral("nrtfvabe");
    static const QString MEANINGS = QStringLiteral("\n\r\t\f\v\a\b\x1b");
    ++at;
    if (const qsizetype known = LETTERS.indexOf(sign); known >= 0)
        return MEANINGS.mid(known, 1);
    // Unknown letters, digits and "_" are errors; other characters stand for themselves, so "\."
    // is ".".
    if (sign.isLetterOrNumber() || sign == u'_')
        fail();
    return sign;
}

}  // namespace

float shortValue(double number, double order, int precision)
{
    // 1,234,567 at order 1e6 and precision 100 gives 123.4567, rounded to 123 and returned as
    // 1.23. A tie such as 1,125,000 gives 112.5 and ends as 1.12.
    const float scaled = float(number / order) * float(precision);
    return Engine::roundHalfEven(scaled) / float(precision);
}

QString priceShortNotation(const QString& priceText, const QString& prefix, int extendOrders)
{
    // Read in the current culture, so the caller must have written the number that way; the output
    // further down follows the language alone.
    const std::optional<double> number = Engine::Culture::current().toDouble(priceText);
    if (!number) {
        if (!priceText.isEmpty())
            Engine::Log::error("Couldn't parse '{0}'. It's not a valid number string or number is too big", priceText);
        return prefix + QStringLiteral(" 0");
    }
    if (*number >= LONGEST)
        return prefix + QString::number(*number, 'e', 2);
    // The language's own way, whatever the region.
    const Engine::Culture culture =
        Engine::Culture::find(Engine::Culture::current().language()).value_or(Engine::Culture());
    // Only the choice of the order uses this value. With extendOrders 3, 1,250,000 is tested as
    // 1,250 and reaches the first threshold, not the second.
    const double tested = *number / std::pow(10.0f, float(extendOrders));
    const QStringList& signs = Core::NumberSigns::Current().Amounts;
    // The thresholds ascend, so the count less one is the index of the largest one reached:
    // 1,234,567 passes two and gets 1e6. The count is capped at the number of signs, so larger
    // amounts keep the last sign.
    const qsizetype reached = std::min<qsizetype>(
        signs.size(), std::ranges::count_if(THRESHOLDS, [=](double threshold) { return threshold <= tested; }));
    const QString sign = signs.value(reached - 1);
    // Amounts below the first threshold, negative ones among them, and orders whose sign is "-"
    // are written whole.
    if (reached == 0 || sign == u'-')
        return prefix + culture.grouped(*number);
    const double order = THRESHOLDS[reached - 1];
    if (sign.size() == 1)
        return prefix + culture.grouped(shortValue(*number, order, 100), 2) + sign;
    // A word takes more room than a letter, so three digits have to do.
    const int decimals = *number < 10 * order ? 2 : *number < 100 * order ? 1 : 0;
    // Ten to the power of `decimals`, so the value is rounded to just the places shown: 12,345,678
    // in millions has one and becomes 12.3.
    const int precision = decimals == 2 ? 100 : decimals == 1 ? 10 : 1;
    // 999,600 in thousands rounds to 1,000 here and is then held at 999. At the last sign there is
    // no next order, so the value may grow past that.
    float value = shortValue(*number, order, precision);
    // Rounded up it would be as long as a number of the next order.
    if (reached < signs.size())
        value = std::min(value, 999.0f);
    // The no-break space keeps number and word on one line.
    const QString words = culture.grouped(value, decimals) + u'\u00a0' + sign;
    return prefix + isolated(words, sign);
}

QString convertToTextSize(const QString& text, TextSizeChange sizeChange)
{
    // firstUpper() reads the first character, so an empty text must not get that far.
    if (text.isEmpty())
        return QStringLiteral("");
    const Engine::Culture culture = Engine::Culture::current();
    switch (sizeChange) {
    case TextSizeChange::Default:
        return text;
    case TextSizeChange::Uppercase:
        return culture.toUpper(text);
    case TextSizeChange::Lowercase:
        return culture.toLower(text);
    case TextSizeChange::FirstLetterCapital:
        return firstUpper(text, text);
    case TextSizeChange::OnlyFirstLetterCapital:
        return firstUpper(text, culture.toLower(text));
    }
    // Reached only by a number outside the enum; the text is returned unchanged.
    Engine::Log::error("Unexpected TextSizeChange format: {0}", qint32(sizeChange));
    return text;
}

QString parseEscapedAndEncodedCharacters(const QString& escapedStringValue)
{
    QString text;
    text.reserve(escapedStringValue.size());
    for (qsizetype at = 0; at < escapedStringValue.size();) {
        // Steps past the backslash first, since unescaped() starts at the character after it and
        // moves `at` behind the whole escape.
        const QChar sign = escapedStringValue.at(at++);
        text += sign == u'\\' ? unescaped(escapedStringValue, at) : QString(sign);
    }
    static const struct {
        const char* code;
        char sign;
    } ENTITIES[] = {{"&amp;", '&'}, {"&amp;lt;", '<'}, {"&amp;gt;", '>'}, {"&lt;", '<'},
                    {"&gt;", '>'},  {"&quot;", '"'},   {"&apos;", '\''}};
    if (text.contains(u'&')) {
        // The order matters: "&amp;" is resolved first, so "&amp;lt;" turns into "&lt;" and a
        // later entry makes it "<".
        for (const auto& [code, sign] : ENTITIES)
            text.replace(QLatin1String(code), QString(QLatin1Char(sign)));
    }
    return text;
}

}  // namespace UI::StringUtils
