/*
 * Fills the places of a format with arguments. fillText walks the format once, copies plain text
 * and asks TextArgument::toString for each place, which hands numeric values on to number(). The
 * first fault ends the walk and gives back the whole unfilled format with a reason, so no
 * half-filled text gets out. Inserted values are not scanned again, so braces in them stay as they
 * are.
 */
#include "engine/text/text_format.h"

#include "engine/text/logging.h"
#include "engine/text/number_text.h"

namespace Engine {
namespace {

// Formats may come from outside; without a limit, one like "d999999999" would ask for a gigantic
// text.
constexpr int mostDigits = 99;

// The number behind the letter of "d2"; 0 for none.
std::optional<int> widthOf(QStringView format)
{
    // The format must not be empty, as sliced(1) needs a first character; number() deals with
    // empty formats before it calls this.
    if (format.size() == 1)
        return 0;
    bool valid = false;
    const int width = format.sliced(1).toInt(&valid);
    return valid && width >= 0 && width <= mostDigits ? std::optional(width) : std::nullopt;
}

QString padded(const QString& digits, qsizetype width)
{
    // The sign is taken off before the zeros go in and does not count towards the width: "-5" at
    // width 3 gives "-005". Longer numbers are not cut.
    const bool negative = digits.startsWith(u'-');
    return (negative ? QStringLiteral("-") : QString()) + digits.sliced(negative).rightJustified(width, u'0');
}

template <class T>
std::optional<QString> number(const T& value, QStringView format, const Culture& culture)
{
    constexpr bool whole = std::is_same_v<T, qint64> || std::is_same_v<T, BigInteger>;
    const auto plain = [&] {
        if constexpr (std::is_same_v<T, qint64>)
            return QString::number(value);
        else if constexpr (whole)
            return value.toString();
        else
            return culture.plain(value);
    };
    if (format.isEmpty() || format.compare(u"G", Qt::CaseInsensitive) == 0)
        return plain();
    // One digit per zero: 5 with "000" gives "005". More than 99 zeros pass this by, match no
    // letter below and end as a format that does not fit.
    if (format.count(u'0') == format.size() && format.size() <= mostDigits) {
        if constexpr (whole)
            return padded(plain(), format.size());
        else
            return padded(Culture().grouped(value).remove(u','), format.size());
    }
    const std::optional<int> width = widthOf(format);
    const QChar letter = format.front().toLower();
    // Only whole numbers know "d"; a double with "d2" falls through to none, which fillText
    // reports as a fault.
    if (width && whole && letter == u'd')
        return padded(plain(), *width);
    // widthOf gives 0 for "n" as well as for "n0", so the size tells them apart: "n" alone means
    // two places, "n0" none.
    if (width && letter == u'n')
        return culture.grouped(value, format.size() == 1 ? 2 : *width);
    return std::nullopt;
}

}  // namespace

std::optional<QString> TextArgument::toString(QStringView format, const Culture& culture) const
{
    const bool general = format.isEmpty() || format.compare(u"G", Qt::CaseInsensitive) == 0;
    return std::visit(
        [&]<class T>(const T& value) -> std::optional<QString> {
            // Texts and truth values ignore the format, so "{0:d2}" with a text is no fault. An
            // enumeration shows its name in general, but its number with a format like "d2".
            if constexpr (std::is_same_v<T, QString>)
                return value;
            else if constexpr (std::is_same_v<T, bool>)
                return value ? QStringLiteral("True") : QStringLiteral("False");
            else if constexpr (std::is_same_v<T, Named>)
                return general ? value.name : number(value.value, format, culture);
            else if constexpr (std::is_same_v<T, DateTime>)
                return general ? std::optional(culture.dateAndTime(value)) : std::nullopt;
            else if constexpr (std::is_same_v<T, TimeSpan>)
                return general ? std::optional(value.toString()) : std::nullopt;
            else
                return number(value, format, culture);
        },
        m_value);
}

FilledText fillText(const QString& format, const QList<TextArgument>& arguments)
{
    const auto fault = [&](const QString& reason) { return FilledText{format, reason}; };
    QString text;
    text.reserve(format.size() + 16);
    for (qsizetype at = 0; at < format.size(); ++at) {
        const QChar character = format.at(at);
        if (character != u'{' && character != u'}') {
            text += character;
            continue;
        }
        // Doubled braces come before places are looked for: "{{0}}" gives "{0}", and "{{{0}}}"
        // with the argument 5 gives "{5}".
        if (at + 1 < format.size() && format.at(at + 1) == character) {
            text += character;
            ++at;
            continue;
        }
        const qsizetype end = format.indexOf(u'}', at);
        if (character == u'}' || end < 0)
            return fault(QStringLiteral("a single brace at %1").arg(at));
        const QStringView place = QStringView(format).sliced(at + 1, end - at - 1);
        const qsizetype colon = place.indexOf(u':');
        const QStringView number = colon < 0 ? place : place.first(colon);
        // toInt alone would accept a sign; asking for a digit first keeps the index from being
        // negative, so only its upper end is checked below.
        bool valid = !number.isEmpty() && number.front().isDigit();
        const int index = valid ? number.toInt(&valid) : 0;
        if (!valid)
            return fault(QStringLiteral("no number in the place {%1}").arg(place));
        if (index >= arguments.size())
            return fault(QStringLiteral("no argument for the place {%1}").arg(place));
        const QStringView how = colon < 0 ? QStringView() : place.sliced(colon + 1);
        const std::optional<QString> value = arguments.at(index).toString(how);
        if (!value)
            return fault(QStringLiteral("the format of the place {%1} does not fit").arg(place));
        text += *value;
        // Stops on the closing brace; the loop's own step then moves past it.
        at = end;
    }
    return {text, {}};
}

QString filled(const QString& format, const QList<TextArgument>& arguments)
{
    const FilledText result = fillText(format, arguments);
    // The faulty format goes in as an argument, not as the format, so its braces cannot cause
    // another fault here.
    if (!result.fault.isEmpty())
        Log::error("Cannot fill the text \"{0}\": {1}", format, result.fault);
    return result.text;
}

}  // namespace Engine
