/*
 * Turns floating-point values into text and back without regard to the locale, mostly by
 * std::to_chars. The public functions pick a template and a number of digits; float has its own
 * overloads, because 0.1f widened to double would read 0.10000000149011612.
 */
#include "engine/text/number_text.h"

#include <charconv>
#include <cmath>

namespace Engine {
namespace {

template <class T>
QByteArray shortest(T value)
{
    if (std::isnan(value))
        return "NaN";
    if (std::isinf(value))
        return value < 0 ? "-Infinity" : "Infinity";
    const T size = std::abs(value);
    // Sizes from 0.00001 to below 1e15 are written out, others get an exponent: 1e20 gives
    // "1e+20", without the ".0" added below.
    const bool plain = size == 0 || (size >= T(1e-5) && size < T(1e15));
    char text[64];
    const auto end = std::to_chars(text, text + sizeof text, value,
                                   plain ? std::chars_format::fixed : std::chars_format::scientific);
    QByteArray result(text, end.ptr - text);
    if (plain && !result.contains('.'))
        result += ".0";
    return result;
}

template <class T>
QString general(T value, int digits)
{
    if (!std::isfinite(value))
        return QString::fromLatin1(shortest(value));
    char text[64];
    // Rounding to the given digits hides binary noise: 0.1 + 0.2 gives "0.3" with 15. A float of
    // 16777216 needs eight digits and becomes "1.677722E+07" with 7.
    const auto end = std::to_chars(text, text + sizeof text, value, std::chars_format::general, digits);
    // Zero has no sign that anybody wants to read.
    return value == 0 ? QStringLiteral("0") : QString::fromLatin1(text, end.ptr - text).replace(u'e', u'E');
}

}  // namespace

QByteArray shortestDecimal(double value) { return shortest(value); }
QByteArray shortestDecimal(float value) { return shortest(value); }

QString generalDecimal(double value) { return general(value, 15); }
QString generalDecimal(float value) { return general(value, 7); }

std::optional<double> parseDecimal(std::string_view text)
{
    // Qt reads blanks, a plus and words, too.
    if (text.find_first_not_of("0123456789.-+eE") != std::string_view::npos || text.starts_with('+'))
        return std::nullopt;
    bool isNumber = false;
    const double value = QByteArrayView(text.data(), qsizetype(text.size())).toDouble(&isNumber);
    return isNumber ? std::optional(value) : std::nullopt;
}

QString plainDecimal(double value)
{
    if (!std::isfinite(value))
        return QStringLiteral("0");
    // Without an exponent the largest double takes 309 digits and the smallest 324 decimal places,
    // far more than the 64 characters that do above.
    char text[1'100];
    const auto end = std::to_chars(text, text + sizeof text, value, std::chars_format::fixed);
    return QString::fromLatin1(text, end.ptr - text);
}

}  // namespace Engine
