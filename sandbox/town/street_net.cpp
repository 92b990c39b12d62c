/*
 * Lays out the net of main roads and rivers and the bend that hides its grid. crossing shifts each
 * grid point by chance, the line functions draw curves between crossings, and frameOf joins four
 * of them into the ring round a quarter. All of that lies on the plain net; callers apply bent
 * afterwards, and placesAround goes the opposite way from a box to the net. Nothing is stored:
 * neighbours agree on a shared edge because both compute it from the same seeds.
 */
#include "sandbox/town/street_net.h"

#include <algorithm>

namespace Sandbox::Town {
namespace {

constexpr Seed TownSeed = 20'011;
constexpr int RiverPhase = 5;
constexpr int CurveSteps = 8;

int wrapped(std::int64_t index, int count)
{
    // The remainder takes the sign of the index, so -1 with a count of 6 gives -1, which becomes
    // 5.
    const int rest = int(index % count);
    return rest < 0 ? rest + count : rest;
}

// Soft noise from -1 to 1 that closes at the date line.
double noise(Point p, double size, Seed salt)
{
    // The size is adjusted so that a whole number of cells fits round the earth; otherwise the
    // first and last columns would not match. Rows don't wrap.
    const int count = std::max(1, int(std::lround(EarthWidth / size)));
    const double step = EarthWidth / count;
    const double x = p.x / step;
    const double y = p.y / step;
    const auto column = std::int64_t(std::floor(x));
    const auto row = std::int64_t(std::floor(y));
    const auto at = [&](int dx, int dy) { return chance(seedOf(salt, wrapped(column + dx, count), row + dy)) * 2 - 1; };
    // Flat at 0 and 1, so the noise has no crease where two cells meet.
    const auto soft = [](double t) { return t * t * t * (t * (t * 6 - 15) + 10); };
    const double u = soft(x - std::floor(x));
    const double v = soft(y - std::floor(y));
    return std::lerp(std::lerp(at(0, 0), at(1, 0), u), std::lerp(at(0, 1), at(1, 1), u), v);
}

Point crossing(int column, int row)
{
    Dice dice(seedOfPlace(column, row));
    const double swing = isRiver(row) ? 0.26 : 0.2;
    // The seed wraps but the position doesn't: a column one full turn on has the same shift, moved
    // by the earth's width. With at most 0.2 either way, neighbours stay at least 0.6 of a column
    // apart.
    const double x = column + dice.between(-0.2, 0.2);
    const double y = row + dice.between(-swing, swing);
    return {x * ColumnWidth, y * RowHeight};
}

double riverHalfWidth(int column, int row) { return 30 + 16 * chance(seedOfPlace(column, row) + 7); }

// The tangent at a crossing, half the way between its two neighbours. Curves on both sides use the
// same one, so the road runs through without a kink.
Point alongRow(int column, int row) { return (crossing(column + 1, row) - crossing(column - 1, row)) * 0.5; }

// A cubic that starts at a with tangent ta and ends at b with tangent tb.
Point curve(Point a, Point ta, Point b, Point tb, double t)
{
    const double t2 = t * t;
    const double t3 = t2 * t;
    return a * (2 * t3 - 3 * t2 + 1) + ta * (t3 - 2 * t2 + t) + b * (3 * t2 - 2 * t3) + tb * (t3 - t2);
}

Point curveDirection(Point a, Point ta, Point b, Point tb, double t)
{
    const double t2 = t * t;
    return a * (6 * t2 - 6 * t) + ta * (3 * t2 - 4 * t + 1) + b * (6 * t - 6 * t2) + tb * (3 * t2 - 2 * t);
}

// Where a column's road meets a row: the crossing, or the quay above or below a river.
Point landing(int column, int row, int side)
{
    const Point at = crossing(column, row);
    if (!isRiver(row))
        return at;
    // Rows run east, so left is north: side 1 is the quay above the river and -1 the one below.
    return at + leftOf(unit(alongRow(column, row))) * (side * (riverHalfWidth(column, row) + QuayWidth));
}

}  // namespace

Seed seedOfPlace(int column, int row) { return seedOf(TownSeed, wrapped(column, Columns), row); }

bool isRiver(int row) { return wrapped(row, RowsBetweenRivers) == RiverPhase; }

int rankOf(int line)
{
    // Zero can be halved for ever, so it gets a rank above that of any other int worth drawing;
    // the loop would not end.
    if (line == 0)
        return 30;
    int rank = 0;
    // Counts how often the line can be halved: 12 goes to 6 and 3, which is rank 2. Odd lines have
    // rank 0.
    while ((line & 1) == 0) {
        line /= 2;
        ++rank;
    }
    return rank;
}

double halfWidthOfLine(int line) { return rankOf(line) > 0 ? MainHalfWidth : SideHalfWidth; }

Places placesAround(const Box& box)
{
    // Where the edge of the box lay before the bend: steps back until the bend leads to it.
    Line edge;
    for (Point wanted :
         densified({{box.left, box.bottom}, {box.right, box.bottom}, {box.right, box.top}, {box.left, box.top}},
                   std::max((box.right - box.left) / 4, 150.0), true)) {
        Point from = wanted;
        // The bend has no direct inverse, so each round moves the guess by 0.8 of the remaining
        // error. The number of rounds is fixed and the error left over isn't checked.
        for (int i = 0; i < 12; ++i)
            from = from + (wanted - bent(from)) * 0.8;
        edge.push_back(from);
    }
    // The jitter moves a crossing by less than half a column.
    const Box wide = boundsOf(edge).grown(ColumnWidth * 0.5);
    return {int(std::floor(wide.left / ColumnWidth)), int(std::ceil(wide.right / ColumnWidth)),
            int(std::floor(wide.bottom / RowHeight)), int(std::ceil(wide.top / RowHeight))};
}

Line rowLine(int column, int row)
{
    const Point a = crossing(column, row);
    const Point b = crossing(column + 1, row);
    Line line;
    for (int i = 0; i <= CurveSteps; ++i)
        line.push_back(curve(a, alongRow(column, row), b, alongRow(column + 1, row), double(i) / CurveSteps));
    return line;
}

Line bankLine(int column, int row, double away, int side)
{
    const Point a = crossing(column, row);
    const Point b = crossing(column + 1, row);
    const Point ta = alongRow(column, row);
    const Point tb = alongRow(column + 1, row);
    Line line;
    for (int i = 0; i <= CurveSteps; ++i) {
        const double t = double(i) / CurveSteps;
        // The width passes evenly from one crossing's to the next. With away equal to QuayWidth
        // the ends fall on the points of landing, which is what lets frameOf join banks to column
        // roads.
        const double half = std::lerp(riverHalfWidth(column, row), riverHalfWidth(column + 1, row), t) + away;
        line.push_back(curve(a, ta, b, tb, t) + leftOf(unit(curveDirection(a, ta, b, tb, t))) * (side * half));
    }
    return line;
}

Line columnLine(int column, int row)
{
    const Point a = landing(column, row, 1);
    const Point b = landing(column, row + 1, -1);
    // Quays shorten the span between the ends. The tangents shrink by the same share, as full ones
    // would make the curve swing too far.
    const double part = length(b - a) / length(crossing(column, row + 1) - crossing(column, row));
    const Point ta = (crossing(column, row + 1) - crossing(column, row - 1)) * (0.5 * part);
    const Point tb = (crossing(column, row + 2) - crossing(column, row)) * (0.5 * part);
    Line line;
    for (int i = 0; i <= CurveSteps; ++i)
        line.push_back(curve(a, ta, b, tb, double(i) / CurveSteps));
    return line;
}

// On a row without a river both ends are the same crossing.
Line bridge(int column, int row) { return {landing(column, row, -1), landing(column, row, 1)}; }

Frame frameOf(int column, int row)
{
    Frame frame;
    const auto add = [&](const Line& line, double halfWidth, bool backwards) {
        const size_t count = line.size() - 1;  // the last point is the first one of the next side
        for (size_t i = 0; i < count; ++i) {
            // Backwards runs from the last point down to the second. Each side gives 8 of its 9
            // points, so the ring has 32.
            frame.ring.push_back(backwards ? line[count - i] : line[i]);
            frame.halfWidths.push_back(halfWidth);
        }
    };
    const bool riverBelow = isRiver(row);
    const bool riverAbove = isRiver(row + 1);
    // The order is bottom, right, top, left, the last two backwards, which makes the ring
    // counter-clockwise. Beside a river the side follows the quay on this quarter's bank.
    add(riverBelow ? bankLine(column, row, QuayWidth, 1) : rowLine(column, row),
        riverBelow ? SideHalfWidth : halfWidthOfLine(row), false);
    add(columnLine(column + 1, row), halfWidthOfLine(column + 1), false);
    add(riverAbove ? bankLine(column, row + 1, QuayWidth, -1) : rowLine(column, row + 1),
        riverAbove ? SideHalfWidth : halfWidthOfLine(row + 1), true);
    add(columnLine(column, row), halfWidthOfLine(column), true);
    return frame;
}

Point bent(Point p)
{
    const Point farthest{noise(p, 80'000, 7), noise(p, 80'000, 8)};
    const Point far{noise(p, 15'000, 9), noise(p, 15'000, 10)};
    const Point wide{noise(p, 2300, 11), noise(p, 2300, 12)};
    const Point near{noise(p, 620, 13), noise(p, 620, 14)};
    // The shifts add up to at most 7,352 on each axis. They depend on the point alone, so edges
    // shared by two quarters bend alike.
    return p + farthest * 5500 + far * 1600 + wide * 210 + near * 42;
}

Line bent(const Line& line)
{
    Line out;
    out.reserve(line.size());
    // Only the points move, so long steps stay straight unless the line was densified first.
    for (Point p : line)
        out.push_back(bent(p));
    return out;
}

// Not clamped: it can run from -0.14 to 1.22.
double densityOfRegion(Point p) { return 0.54 + 0.5 * noise(p, 21'000, 20) + 0.18 * noise(p, 7'000, 23); }

double density(Point p)
{
    // With the two finer layers the sum could span -0.68 to 1.76, hence the clamp.
    return std::clamp(densityOfRegion(p) + 0.34 * noise(p, 2600, 21) + 0.2 * noise(p, 800, 22), 0.0, 1.0);
}

}  // namespace Sandbox::Town
