#pragma once
#include <cmath>
#include <vector>

// Plane geometry of the town. Units are metres at middle latitudes, x east, y north.
namespace Sandbox::Town {

struct Point {
    double x = 0;
    double y = 0;

    Point operator+(Point o) const { return {x + o.x, y + o.y}; }
    Point operator-(Point o) const { return {x - o.x, y - o.y}; }
    Point operator*(double f) const { return {x * f, y * f}; }
    bool operator==(const Point&) const = default;
};

inline double dot(Point a, Point b) { return a.x * b.x + a.y * b.y; }
inline double cross(Point a, Point b) { return a.x * b.y - a.y * b.x; }
inline double length(Point a) { return std::hypot(a.x, a.y); }
inline Point mix(Point a, Point b, double t) { return a + (b - a) * t; }
inline Point leftOf(Point direction) { return {-direction.y, direction.x}; }
Point unit(Point a);

struct Box {
    double left = 0;
    double bottom = 0;
    double right = 0;
    double top = 0;

    Box grown(double by) const { return {left - by, bottom - by, right + by, top + by}; }
    bool holds(Point p) const { return p.x >= left && p.x < right && p.y >= bottom && p.y < top; }
    bool meets(const Box& o) const { return o.left < right && o.right > left && o.bottom < top && o.top > bottom; }
};

// An open line, or a ring whose last point is joined to the first. Rings run counter-clockwise.
using Line = std::vector<Point>;

Box boundsOf(const Line& line);
double areaOf(const Line& ring);
Point centreOf(const Line& ring);
double lengthOf(const Line& line);
bool contains(const Line& ring, Point point);

// The line with no step longer than the given one.
Line densified(const Line& line, double step, bool closed);
// The line without points that lie closer than the tolerance to what remains.
Line simplified(const Line& line, double tolerance);
// Cuts the corners of a ring twice, which makes a soft outline.
Line rounded(const Line& ring);

Line clippedRing(const Line& ring, const Box& box);
std::vector<Line> clippedLine(const Line& line, const Box& box);

}  // namespace Sandbox::Town
