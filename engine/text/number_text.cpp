#include "number_text.h"

#include <charconv>
#include <cmath>

namespace Engine {
namespace {

template <class T> QByteArray shortest(T value)
{
    if (std::isnan(value))
        return "NaN";
    if (std::isinf(value))
        return value < 0 ? "-Infinity" : "Infinity";
    const T size = std::abs(value);
    const bool plain = size == 0 || (size >= T(1e-5) && size < T(1e15));
    char text[64];
    const auto end = std::to_chars(text, text + sizeof text, value, plain ? std::chars_format::fixed
                                                                          : std::chars_format::scientific);
    QByteArray result(text, end.ptr - text);
    if (plain && !result.contains('.'))
        result += ".0";
    return result;
}

}  // namespace

QByteArray shortestDecimal(double value) { return shortest(value); }
QByteArray shortestDecimal(float value) { return shortest(value); }

}  // namespace Engine
