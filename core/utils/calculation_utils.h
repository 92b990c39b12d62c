#pragma once
#include "engine/map/geo.h"
#include "engine/text/big_integer.h"

#include <QPointF>

namespace Core {

struct CalculationUtils {
    static qint64 Clamp(qint64 value, qint64 min, qint64 max);
    static Engine::BigInteger Clamp(const Engine::BigInteger& value, const Engine::BigInteger& min,
                                    const Engine::BigInteger& max);

    // The next amount on a scale whose steps grow with it: 7, 8, 9, 10, 20 … 100, 200; and down 200, 100, 90 … 1.
    static qint64 GetIncreasedValueWithDynamicStep(qint64 currentValue, qint64 min, qint64 max);
    static qint64 GetDecreasedValueWithDynamicStep(qint64 currentValue, qint64 min, qint64 max);
    static Engine::BigInteger GetIncreasedValueWithDynamicStep(const Engine::BigInteger& currentValue,
                                                               const Engine::BigInteger& min,
                                                               const Engine::BigInteger& max);
    static Engine::BigInteger GetDecreasedValueWithDynamicStep(const Engine::BigInteger& currentValue,
                                                               const Engine::BigInteger& min,
                                                               const Engine::BigInteger& max);

    // Metres along the earth's surface.
    static double DistanceCoordinates(double lat1, double long1, double lat2, double long2);
    static double Deg2Rad(double deg);
    // Moved by metres to the east (x) and north (y), measured at the equator.
    static Engine::Vector2d CoordinatesOffset(double lat, double lon, const QPointF& offset);
};

}  // namespace Core
