#pragma once
#include <QPointF>

#include <algorithm>
#include <cmath>
#include <numbers>

namespace Engine {

// Two numbers in double precision. As a position on the earth: x latitude, y longitude, in degrees.
struct Vector2d {
    double x = 0;
    double y = 0;
    bool operator==(const Vector2d&) const = default;
};

constexpr double EarthCircumference = 40'075'016.685578;
constexpr double LastLatitude = 85.0511287798066;

// The square map of the earth, 0 to 1 from the north-west.
inline QPointF toMercator(Vector2d geo)
{
    const double latitude = std::clamp(geo.x, -LastLatitude, LastLatitude) * std::numbers::pi / 180;
    return {(geo.y + 180) / 360, (1 - std::asinh(std::tan(latitude)) / std::numbers::pi) / 2};
}

inline Vector2d fromMercator(QPointF at)
{
    const double latitude = std::atan(std::sinh(std::numbers::pi * (1 - 2 * at.y()))) * 180 / std::numbers::pi;
    return {latitude, at.x() * 360 - 180};
}

// How much longer a metre is on the square map than at the equator.
inline double stretchAt(double latitude) { return 1 / std::cos(latitude * std::numbers::pi / 180); }

}  // namespace Engine
