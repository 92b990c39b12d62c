/*
 * Turns degrees into places of the town's net and back, and looks up buildings there with the
 * street each one stands at. A position is projected to the plane, unbent and divided into columns
 * and rows; the quarter found at that place yields the sites. The list m_recent holds them in
 * order of use while m_places points into it, so both must change together. Names of cities need
 * no quarter, just the numbers of the place.
 */
#include "sandbox/state/sites.h"

#include "sandbox/town/names.h"
#include "sandbox/town/quarter.h"
#include "sandbox/town/street_net.h"

#include <cmath>
#include <limits>
#include <numbers>

namespace Sandbox {
namespace {

using namespace Town;

constexpr size_t KEPT_QUARTERS = 400;
constexpr int CITY_PLACES = 16;  // places of the net between two names of cities

// The map's projection.
Point toPlane(double latitude, double longitude)
{
    // The tangent grows without bound towards the poles, so latitudes stop at 85 degrees.
    const double angle = std::clamp(latitude, -85.0, 85.0) * std::numbers::pi / 180;
    return {longitude / 360 * EarthWidth, std::asinh(std::tan(angle)) / (2 * std::numbers::pi) * EarthWidth};
}

double latitudeOf(double y)
{
    return std::atan(std::sinh(y / EarthWidth * 2 * std::numbers::pi)) * 180 / std::numbers::pi;
}

// Where the point lay before the plane was bent. The bend is gentle, so walking against it soon arrives.
Point unbent(Point point)
{
    // Each round shifts the guess by what bent(guess) still misses of the point. This settles only
    // while the bend changes slowly from place to place.
    Point guess = point;
    for (int i = 0; i < 12; ++i)
        guess = guess + (point - bent(guess));
    return guess;
}

struct Place {
    int column;
    int row;
};

Place placeAt(double latitude, double longitude)
{
    const Point point = unbent(toPlane(latitude, longitude));
    // Floor, not a plain cast: -0.3 must give -1, or the places on both sides of zero would share
    // a number.
    return {int(std::floor(point.x / ColumnWidth)), int(std::floor(point.y / RowHeight))};
}

double distanceToLine(Point point, const Line& line)
{
    double nearest = std::numeric_limits<double>::max();
    for (size_t i = 1; i < line.size(); ++i) {
        const Point step = line[i] - line[i - 1];
        // The lower bound avoids a division by zero where two points of the line coincide. The
        // clamp keeps the foot of the perpendicular within the segment.
        const double part = dot(point - line[i - 1], step) / std::max(dot(step, step), 1e-9);
        nearest = std::min(nearest, length(point - mix(line[i - 1], line[i], std::clamp(part, 0.0, 1.0))));
    }
    return nearest;
}

QString streetAt(Point point, const std::vector<Street>& streets)
{
    double nearest = std::numeric_limits<double>::max();
    const Street* found = nullptr;
    // Paths and main streets are passed over, so a house beside one gets the name of the nearest
    // other street, or none.
    for (const Street& street : streets) {
        if (street.kind == StreetClass::Path || street.kind == StreetClass::Main)
            continue;
        if (const double away = distanceToLine(point, street.line); away < nearest) {
            nearest = away;
            found = &street;
        }
    }
    if (!found)
        return {};
    return QString::fromUtf8(nameOf(found->kind == StreetClass::Side ? NameKind::Street : NameKind::Lane, found->name));
}

}  // namespace

const std::vector<Site>& Sites::buildingsAround(double latitude, double longitude)
{
    const Place place = placeAt(latitude, longitude);
    // The row passes through quint32 first; a negative one would otherwise spread its sign over
    // the column's half.
    const quint64 key = quint64(quint32(place.column)) << 32 | quint32(place.row);
    if (const auto known = m_places.find(key); known != m_places.end()) {
        // Splicing moves the entry without invalidating iterators, so m_places stays right.
        m_recent.splice(m_recent.begin(), m_recent, known->second);
        return m_recent.front().second;
    }
    const auto quarter = quarterAt(place.column, place.row, Detail::Everything);
    std::vector<Site> sites;
    for (const Building& building : quarter->buildings) {
        // Upper parts of a tower are no house of their own.
        if (building.bottom > 0)
            continue;
        const Point middle = centreOf(building.ring);
        sites.push_back({latitudeOf(middle.y), middle.x / EarthWidth * 360, streetAt(middle, quarter->streets)});
    }
    m_recent.emplace_front(key, std::move(sites));
    m_places[key] = m_recent.begin();
    if (m_recent.size() > KEPT_QUARTERS) {
        m_places.erase(m_recent.back().first);
        m_recent.pop_back();
    }
    return m_recent.front().second;
}

std::optional<Site> Sites::find(const Area& area, quint64 choice)
{
    const double height = area.north - area.south, width = area.east - area.west;
    // The area may lie where quarters meet: its corners ask the neighbours.
    constexpr double PLACES[][2] = {{0.5, 0.5}, {0, 0}, {1, 1}, {0, 1}, {1, 0}};
    for (const auto& [north, east] : PLACES) {
        std::vector<const Site*> inside;
        // The reference lasts until its quarter is dropped from the list, so the pointers are used
        // within this round and the chosen site is returned as a copy.
        for (const Site& site : buildingsAround(area.south + north * height, area.west + east * width)) {
            if (site.latitude >= area.south && site.latitude < area.north && site.longitude >= area.west
                && site.longitude < area.east)
                inside.push_back(&site);
        }
        if (!inside.empty())
            return *inside[choice % inside.size()];
    }
    return {};
}

QString Sites::cityAt(double latitude, double longitude)
{
    const Place place = placeAt(latitude, longitude);
    // Rounds down to a multiple of 16, also below zero: 37 gives 32, and -1 gives -16.
    const auto first = [](int number) { return int(std::floor(double(number) / CITY_PLACES)) * CITY_PLACES; };
    return QString::fromUtf8(nameOf(NameKind::City, seedOfPlace(first(place.column), first(place.row)) + 5));
}

}  // namespace Sandbox
