#pragma once
#include "core/utils/calculation_utils.h"

namespace Core {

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

// Metres along the earth's surface.
inline double distanceCoordinates(const Coordinates& coord1, const Coordinates& coord2)
{
    return CalculationUtils::DistanceCoordinates(coord1.Latitude, coord1.Longitude, coord2.Latitude, coord2.Longitude);
}

// Moved by metres to the east (x) and north (y).
inline Coordinates offset(const Coordinates& coord, const QPointF& offset)
{
    return Coordinates(CalculationUtils::CoordinatesOffset(coord.Latitude, coord.Longitude, offset));
}

}  // namespace Core
