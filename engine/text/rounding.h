#pragma once
#include <QtGlobal>

#include <cmath>
#include <concepts>
#include <limits>

namespace Engine {

// Casts that cut towards zero and stop at the ends of the target's range; not-a-number gives 0.
template <std::integral To, std::floating_point From>
constexpr To saturated(From value)
{
    if (value != value)
        return 0;
    // The first power of two beyond the range is exact in every floating-point type, the highest value is not.
    constexpr From beyond = From(std::numeric_limits<To>::max() / 2 + 1) * 2;
    if (value >= beyond)
        return std::numeric_limits<To>::max();
    if (value <= From(std::numeric_limits<To>::min()))
        return std::numeric_limits<To>::min();
    return To(value);
}
constexpr qint32 toInt32(std::floating_point auto value) { return saturated<qint32>(value); }
constexpr qint64 toInt64(std::floating_point auto value) { return saturated<qint64>(value); }

constexpr qint64 addSaturated(qint64 a, qint64 b)
{
    qint64 sum = 0;
    if (__builtin_add_overflow(a, b, &sum))
        return a < 0 ? std::numeric_limits<qint64>::min() : std::numeric_limits<qint64>::max();
    return sum;
}

// Halves go to the even neighbour: 2.5 gives 2, 3.5 gives 4.
template <std::floating_point T>
T roundHalfEven(T value)
{
    return value - std::remainder(value, T(1));
}

// Halves go away from zero: 2.5 gives 3, -2.5 gives -3.
template <std::floating_point T>
T roundHalfAway(T value)
{
    return std::round(value);
}

// The same to a number of decimal places.
inline double roundHalfEven(double value, int places)
{
    const double scale = std::pow(10.0, places);
    return roundHalfEven(value * scale) / scale;
}
inline double roundHalfAway(double value, int places)
{
    const double scale = std::pow(10.0, places);
    return roundHalfAway(value * scale) / scale;
}

}  // namespace Engine
