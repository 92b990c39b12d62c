#pragma once
#include "core/utils/calculation_utils.h"

namespace Models::GPS {

// A place on the earth, in degrees. 0, 0 stands for no position.
struct Coordinates {
    Coordinates() = default;
    Coordinates(double latitude, double longitude) : Latitude(latitude), Longitude(longitude) {}
    explicit Coordinates(Engine::Vector2d place) : Coordinates(place.x, place.y) {}
    operator Engine::Vector2d() const { return {Latitude, Longitude}; }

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
    return Models::GPS::Coordinates(Math::CalculationUtils::CoordinatesOffset(coord.Latitude, coord.Longitude, offset));
}

}  // namespace Utils::Extensions::CoordinatesExtensions
