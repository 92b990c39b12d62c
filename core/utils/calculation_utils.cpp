/*
 * Clamps amounts, steps them along a scale that grows by powers of ten, and measures distances on
 * a sphere. The 64-bit stepping functions pass through the BigInteger ones, so both follow the
 * same scale. Moving a coordinate by metres reuses the distance function to find the length of one
 * degree.
 */
#include "core/utils/calculation_utils.h"

#include <cmath>
#include <numbers>

namespace Core {
namespace {

using Engine::BigInteger;

// The highest power of ten that is not above the value; 1 for everything below ten.
BigInteger stepOf(const BigInteger& value)
{
    // Counts digits: 345 has three, so the step is 10^2 = 100. Values below ten, negative ones
    // included, leave before the sign could count as a digit.
    return value < BigInteger(10) ? BigInteger(1) : BigInteger::powerOfTen(int(value.toString().size()) - 1);
}

}  // namespace

qint64 CalculationUtils::Clamp(qint64 value, qint64 min, qint64 max)
{
    // The lower bound is tested first, so it wins should min be above max.
    return value < min ? min : value > max ? max : value;
}

BigInteger CalculationUtils::Clamp(const BigInteger& value, const BigInteger& min, const BigInteger& max)
{
    return value < min ? min : value > max ? max : value;
}

BigInteger CalculationUtils::GetIncreasedValueWithDynamicStep(const BigInteger& currentValue, const BigInteger& min,
                                                              const BigInteger& max)
{
    const BigInteger step = stepOf(currentValue);
    // Division drops the remainder, so 345 becomes 100 * (3 + 1) = 400, and 10 becomes 20.
    return Clamp(step * (currentValue / step + BigInteger(1)), min, max);
}

BigInteger CalculationUtils::GetDecreasedValueWithDynamicStep(const BigInteger& currentValue, const BigInteger& min,
                                                              const BigInteger& max)
{
    const BigInteger step = stepOf(currentValue);
    BigInteger steps = currentValue / step;
    // An exact multiple goes down a whole step, 300 to 200; otherwise dropping the remainder is
    // the step, 345 to 300.
    if ((currentValue % step).sign() <= 0)
        steps -= BigInteger(1);
    // For 100 this is 0, which the branch below turns into 100 - 10 = 90. For 1 it becomes 1 - 0 =
    // 1.
    BigInteger lower = steps * step;
    // An amount is not stepped down to nothing; but neither is nothing raised.
    if (lower < step && currentValue.sign() > 0)
        lower = step - step / BigInteger(10);
    return Clamp(lower, min, max);
}

// Amounts near the end of 64 bits would wrap.
qint64 CalculationUtils::GetIncreasedValueWithDynamicStep(qint64 currentValue, qint64 min, qint64 max)
{
    // Clamping to 64-bit bounds happens before the conversion back, so the result fits.
    return GetIncreasedValueWithDynamicStep(BigInteger(currentValue), BigInteger(min), BigInteger(max)).toInt64();
}

qint64 CalculationUtils::GetDecreasedValueWithDynamicStep(qint64 currentValue, qint64 min, qint64 max)
{
    return GetDecreasedValueWithDynamicStep(BigInteger(currentValue), BigInteger(min), BigInteger(max)).toInt64();
}

double CalculationUtils::Deg2Rad(double deg) { return deg * std::numbers::pi / 180; }

double CalculationUtils::DistanceCoordinates(double lat1, double long1, double lat2, double long2)
{
    constexpr double EARTH_RADIUS = 6'371'000;
    const double acrossLatitude = std::sin(Deg2Rad(lat2 - lat1) / 2);
    const double acrossLongitude = std::sin(Deg2Rad(long2 - long1) / 2);
    // The haversine formula: a is the squared half chord between the points on a unit sphere.
    const double a = acrossLatitude * acrossLatitude
                     + std::cos(Deg2Rad(lat1)) * std::cos(Deg2Rad(lat2)) * acrossLongitude * acrossLongitude;
    // Rounding can lift a slightly above 1 for opposite points; max keeps the square root from
    // becoming NaN.
    return 2 * std::atan2(std::sqrt(a), std::sqrt(std::max(0.0, 1 - a))) * EARTH_RADIUS;
}

Engine::Vector2d CalculationUtils::CoordinatesOffset(double lat, double lon, const QPointF& offset)
{
    // One degree comes to about 111,195 metres, so 1,000 metres north add about 0.009 to the
    // latitude.
    return {lat + offset.y() / DistanceCoordinates(0, 0, 1, 0), lon + offset.x() / DistanceCoordinates(0, 0, 0, 1)};
}

}  // namespace Core
