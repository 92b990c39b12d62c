/*
 * Measures, resamples, smooths and clips the lines and rings that the town is drawn from. The
 * functions share no state and return new values, leaving their input as it was. Rings don't
 * repeat their first point at the end, so loops over their edges wrap round to it.
 */
#include "sandbox/town/plane.h"

#include <algorithm>
#include <limits>

namespace Sandbox::Town {

Point unit(Point a)
{
    const double size = length(a);
    // A vector without length has no direction; east stands in for it, which keeps the result
    // finite and of length 1.
    return size > 0 ? a * (1 / size) : Point{1, 0};
}

Box boundsOf(const Line& line)
{
    constexpr double far = std::numeric_limits<double>::max();
    // Starts inside out so that the first point sets all four sides. An empty line returns this
    // box, with left above right.
    Box box{far, far, -far, -far};
    for (Point p : line) {
        box.left = std::min(box.left, p.x);
        box.bottom = std::min(box.bottom, p.y);
        box.right = std::max(box.right, p.x);
        box.top = std::max(box.top, p.y);
    }
    return box;
}

// Adds up signed triangles fanned out from the first point. Counter-clockwise rings come out
// positive, clockwise ones negative, and fewer than three points give 0.
double areaOf(const Line& ring)
{
    double twice = 0;
    // Relative to the first point: far from the origin the products would swallow small rings.
    for (size_t i = 1; i + 1 < ring.size(); ++i)
        twice += cross(ring[i] - ring[0], ring[i + 1] - ring[0]);
    return twice / 2;
}

// The centre of the outline, not of the surface: the middle of each edge counts by the edge's
// length, so extra points on a straight edge don't pull it. The ring needs at least one point; if
// all points coincide, that point is returned.
Point centreOf(const Line& ring)
{
    Point sum;
    double weight = 0;
    for (size_t i = 0; i < ring.size(); ++i) {
        const Point a = ring[i] - ring[0];
        const Point b = ring[(i + 1) % ring.size()] - ring[0];
        const double part = length(b - a);
        sum = sum + (a + b) * (part / 2);
        weight += part;
    }
    return weight > 0 ? ring[0] + sum * (1 / weight) : ring.front();
}

double lengthOf(const Line& line)
{
    double sum = 0;
    for (size_t i = 1; i < line.size(); ++i)
        sum += length(line[i] - line[i - 1]);
    return sum;
}

bool contains(const Line& ring, Point p)
{
    bool inside = false;
    for (size_t i = 0, j = ring.size() - 1; i < ring.size(); j = i++) {
        const Point a = ring[i];
        const Point b = ring[j];
        // Counts the edges that a ray to the right of p crosses; an odd count means inside.
        // Comparing with > on both ends counts a corner shared by two edges properly and skips
        // level edges, which would divide by zero.
        if ((a.y > p.y) != (b.y > p.y) && p.x < (b.x - a.x) * (p.y - a.y) / (b.y - a.y) + a.x)
            inside = !inside;
    }
    return inside;
}

Line densified(const Line& line, double step, bool closed)
{
    Line out;
    const size_t edges = closed ? line.size() : line.size() - 1;
    for (size_t i = 0; i < edges; ++i) {
        const Point a = line[i];
        const Point b = line[(i + 1) % line.size()];
        // An edge of 100 with a step of 40 gives 3 parts of 33.3. The end of an edge is left to
        // the next edge, so no corner appears twice. The step must be above zero.
        const int parts = std::max(1, int(std::ceil(length(b - a) / step)));
        for (int part = 0; part < parts; ++part)
            out.push_back(mix(a, b, double(part) / parts));
    }
    if (!closed)
        out.push_back(line.back());
    return out;
}

namespace {

double distanceToSegment(Point p, Point a, Point b)
{
    const Point d = b - a;
    const double square = dot(d, d);
    const double t = square > 0 ? std::clamp(dot(p - a, d) / square, 0.0, 1.0) : 0;
    return length(p - (a + d * t));
}

// Keeps the point farthest from the chord between first and last if it is off by more than the
// tolerance, then does the same on both sides of it. Index 0 can mean "none", since the search
// starts after first.
void keepFarthest(const Line& line, size_t first, size_t last, double tolerance, std::vector<char>& keep)
{
    double worst = tolerance;
    size_t at = 0;
    for (size_t i = first + 1; i < last; ++i) {
        const double off = distanceToSegment(line[i], line[first], line[last]);
        if (off > worst) {
            worst = off;
            at = i;
        }
    }
    if (at) {
        keep[at] = 1;
        keepFarthest(line, first, at, tolerance, keep);
        keepFarthest(line, at, last, tolerance, keep);
    }
}

}  // namespace

Line simplified(const Line& line, double tolerance)
{
    if (line.size() < 3 || tolerance <= 0)
        return line;
    std::vector<char> keep(line.size(), 0);
    // Both ends stay whatever the tolerance. For a ring this means the first and last points
    // survive, and the edge that closes it is not examined.
    keep.front() = keep.back() = 1;
    keepFarthest(line, 0, line.size() - 1, tolerance, keep);
    Line out;
    for (size_t i = 0; i < line.size(); ++i) {
        if (keep[i])
            out.push_back(line[i]);
    }
    return out;
}

Line rounded(const Line& ring)
{
    Line out = ring;
    // Each pass replaces a corner by points at a quarter and three quarters of its edges and
    // doubles the count: 4 points become 8, then 16.
    for (int pass = 0; pass < 2; ++pass) {
        Line next;
        for (size_t i = 0; i < out.size(); ++i) {
            const Point a = out[i];
            const Point b = out[(i + 1) % out.size()];
            next.push_back(mix(a, b, 0.25));
            next.push_back(mix(a, b, 0.75));
        }
        out = std::move(next);
    }
    return out;
}

Line clippedRing(const Line& ring, const Box& box)
{
    Line out = ring;
    // Cuts by one side of the box after another, each working on what the last one left. A ring
    // that leaves the box and returns stays a single ring, joined along the side.
    for (int side = 0; side < 4 && !out.empty(); ++side) {
        const auto inside = [&](Point p) {
            switch (side) {
            case 0:
                return p.x - box.left;
            case 1:
                return box.right - p.x;
            case 2:
                return p.y - box.bottom;
            default:
                return box.top - p.y;
            }
        };
        Line next;
        for (size_t i = 0; i < out.size(); ++i) {
            const Point a = out[i];
            const Point b = out[(i + 1) % out.size()];
            const double da = inside(a);
            const double db = inside(b);
            if (da >= 0)
                next.push_back(a);
            // One end is in and one out, so da - db can't be zero. With da = 3 and db = -1 the cut
            // lies at 0.75 of the way.
            if ((da >= 0) != (db >= 0))
                next.push_back(mix(a, b, da / (da - db)));
        }
        out = std::move(next);
    }
    return out;
}

std::vector<Line> clippedLine(const Line& line, const Box& box)
{
    std::vector<Line> out;
    Line current;
    const auto finish = [&] {
        if (current.size() > 1)
            out.push_back(current);
        current.clear();
    };
    for (size_t i = 1; i < line.size(); ++i) {
        const Point a = line[i - 1];
        const Point d = line[i] - a;
        // The share of the segment within the box, narrowed by each side in turn. With x from -5
        // to 15 and a box from 0 to 10, it becomes 0.25 to 0.75.
        double from = 0;
        double to = 1;
        const double slopes[] = {-d.x, d.x, -d.y, d.y};
        const double rooms[] = {a.x - box.left, box.right - a.x, a.y - box.bottom, box.top - a.y};
        for (int side = 0; side < 4; ++side) {
            if (slopes[side] == 0) {
                // A segment parallel to this side and beyond it never enters; -1 lies below any
                // value of from, so the test after the loop rejects it.
                if (rooms[side] < 0)
                    to = -1;
            } else if (slopes[side] < 0) {
                from = std::max(from, rooms[side] / slopes[side]);
            } else {
                to = std::min(to, rooms[side] / slopes[side]);
            }
        }
        if (from > to) {
            finish();
            continue;
        }
        // If current holds points, the previous segment ended inside the box and its end is
        // already there as this one's start.
        if (current.empty())
            current.push_back(a + d * from);
        current.push_back(a + d * to);
        if (to < 1)
            finish();
    }
    finish();
    return out;
}

}  // namespace Sandbox::Town
