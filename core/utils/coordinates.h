#pragma once
#include "calculation_utils.h"

namespace Models::GPS {

// A place on the earth, in degrees.
struct Coordinates {
    double Latitude = 0;
    double Longitude = 0;
    friend bool operator==(const Coordinates&, const Coordinates&) = default;
};

}  // namespace Models::GPS

namespace Utils::Extensions::CoordinatesExtensions {

// Metres along the earth's surface.
inline double DistanceCoordinates(const Models::GPS::Coordinates& coord1, const Models::GPS::Coordinates& coord2)
{
    return Math::CalculationUtils::DistanceCoordinates(coord1.Latitude, coord1.Longitude, coord2.Latitude,
                                                       coord2.Longitude);
}

// Moved by metres to the east (x) and north (y).
inline Models::GPS::Coordinates Offset(const Models::GPS::Coordinates& coord, const QPointF& offset)
{
    const Engine::Vector2d moved = Math::CalculationUtils::CoordinatesOffset(coord.Latitude, coord.Longitude, offset);
    return {moved.x, moved.y};
}

}  // namespace Utils::Extensions::CoordinatesExtensions
