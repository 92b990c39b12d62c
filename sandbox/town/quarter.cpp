/*
 * Divides the ground inside one frame of main roads into streets, parks and blocks. quarterAt
 * passes the frame to Planner::divide, which cuts it in two again and again until a piece becomes
 * a park or a block; blocks go on to build. The cutting is done on the plain net, and bent is
 * applied only when streets and outlines are made. Results gather in a single Quarter, and each
 * piece has a seed of its own, so place and detail alone decide the outcome.
 */
#include "sandbox/town/quarter.h"

#include "sandbox/town/kept.h"
#include "sandbox/town/street_net.h"

#include <algorithm>
#include <numbers>

namespace Sandbox::Town {
namespace {

constexpr double Pavement = 2.5;

// A piece of the quarter, with the half width of the street along each of its edges.
struct Piece {
    Line ring;
    // Entry i belongs to the edge from ring[i] to the next point, so both vectors must grow
    // together.
    std::vector<double> halfWidths;
};

// The span of the ring's shadow on the direction, which must have length 1 for the result to be a
// true distance.
double widthAcross(const Line& ring, Point direction)
{
    double low = dot(ring[0], direction);
    double high = low;
    for (Point p : ring) {
        low = std::min(low, dot(p, direction));
        high = std::max(high, dot(p, direction));
    }
    return high - low;
}

Point longAxis(const Line& ring)
{
    Point best{1, 0};
    double narrowest = widthAcross(ring, leftOf(best));
    // Tries axes 10 degrees apart over half a turn; the other half would give the same widths. The
    // long axis is the one across which the ring is narrowest.
    for (int i = 1; i < 18; ++i) {
        const double angle = std::numbers::pi * i / 18;
        const Point axis{std::cos(angle), std::sin(angle)};
        const double across = widthAcross(ring, leftOf(axis));
        if (across < narrowest) {
            narrowest = across;
            best = axis;
        }
    }
    return best;
}

struct Cut {
    Piece left;
    Piece right;
    Line street;
};

// Cuts a piece in two along a line. Nothing when the line meets its outline more than twice.
bool cutAlong(const Piece& piece, Point through, Point direction, double halfWidth, Cut& cut)
{
    const size_t count = piece.ring.size();
    std::vector<double> sides(count);
    // Positive is left of the direction and negative right; a point exactly on the line counts as
    // left.
    for (size_t i = 0; i < count; ++i)
        sides[i] = cross(direction, piece.ring[i] - through);
    int crossings = 0;
    Point ends[2];
    for (size_t i = 0; i < count; ++i) {
        const size_t next = (i + 1) % count;
        const Point a = piece.ring[i];
        const Point b = piece.ring[next];
        const double half = piece.halfWidths[i];
        Piece& here = sides[i] >= 0 ? cut.left : cut.right;
        here.ring.push_back(a);
        here.halfWidths.push_back(half);
        if ((sides[i] >= 0) == (sides[next] >= 0))
            continue;
        // The pieces are half filled at this point, so a failed Cut can't be used again; divide
        // takes a fresh one for each attempt.
        if (crossings == 2)
            return false;
        // Sides of 6 and -2 put the meeting at 0.75 of the edge.
        const Point meeting = mix(a, b, sides[i] / (sides[i] - sides[next]));
        ends[crossings++] = meeting;
        Piece& there = sides[i] >= 0 ? cut.right : cut.left;
        here.ring.push_back(meeting);  // the new street begins here
        here.halfWidths.push_back(halfWidth);
        // The other piece carries on along the rest of the same old edge, so it keeps that edge's
        // half width.
        there.ring.push_back(meeting);
        there.halfWidths.push_back(half);
    }
    cut.street = {ends[0], ends[1]};
    return crossings == 2;
}

// The ring moved inward by a distance of its own for each edge; empty when little remains.
Line inset(const Piece& piece, double more)
{
    const Line& ring = piece.ring;
    const size_t count = ring.size();
    Line out;
    for (size_t i = 0; i < count; ++i) {
        const size_t before = (i + count - 1) % count;
        const Point from = unit(ring[i] - ring[before]);
        const Point to = unit(ring[(i + 1) % count] - ring[i]);
        const double first = piece.halfWidths[before] + more;
        const double second = piece.halfWidths[i] + more;
        const double turn = cross(from, to);
        // The sine of the turn is small when the edges run almost straight on. Their moved lines
        // would then meet far away or nowhere, so the point moves along the mean normal instead,
        // by the larger distance.
        if (std::abs(turn) < 0.2) {
            out.push_back(ring[i] + unit(leftOf(from) + leftOf(to)) * std::max(first, second));
            continue;
        }
        // Where the two moved edges meet.
        const Point a = ring[i] + leftOf(from) * first;
        const Point b = ring[i] + leftOf(to) * second;
        // With ring[i] at the origin, from east, to north and distances 2 and 3, a is (0, 2), b is
        // (-3, 0), and the corner lands on (-3, 2).
        out.push_back(a + from * (cross(b - a, to) / turn));
    }
    return out;
}

Piece bentPiece(const Piece& piece)
{
    Piece out;
    for (size_t i = 0; i < piece.ring.size(); ++i) {
        // Long edges get points in between before bending, or they would stay straight where the
        // streets beside them curve.
        const Line edge = densified({piece.ring[i], piece.ring[(i + 1) % piece.ring.size()]}, 40, false);
        for (size_t k = 0; k + 1 < edge.size(); ++k) {
            // Points that nearly coincide would give inset an edge with no dependable direction.
            if (!out.ring.empty() && length(bent(edge[k]) - out.ring.back()) < 1)
                continue;
            out.ring.push_back(bent(edge[k]));
            out.halfWidths.push_back(piece.halfWidths[i]);
        }
    }
    return out;
}

// Holds a reference to the Quarter it fills, which must outlive it.
class Planner {
public:
    Planner(Quarter& quarter, Detail detail) : m_quarter(quarter), m_detail(detail) {}

    void divide(const Piece& piece, Seed seed, int depth)
    {
        Dice dice(seed);
        const double area = areaOf(piece.ring);
        const double crowd = density(centreOf(piece.ring));
        // Depth 0 is excluded so that the whole frame never turns into one park. The dice is
        // rolled only for pieces in the size range.
        if (depth > 0 && area > 9'000 && area < 95'000 && dice.odds(area > 30'000 ? 0.12 : 0.06))
            return park(piece, dice);
        // Comes after the draw for a park, so a piece that has just fallen below 40,000 may still
        // be one; it is only not divided further.
        if (m_detail == Detail::Parks && area < 40'000)
            return;
        // Dense places are cut finer: at density 1 the limit lies between 6,800 and 12,750, at
        // density 0 between 12,000 and 22,500.
        if (area < std::lerp(15'000, 8'500, crowd) * dice.between(0.8, 1.5) || depth > 7)
            return block(piece, dice);
        const Point axis = longAxis(piece.ring);
        const double reach = widthAcross(piece.ring, axis);
        const bool side = area > 90'000;
        // Each attempt draws a new slant and offset. A cut that crosses the outline too often or
        // leaves a sliver is dropped, and after four failures the piece becomes a block as it is.
        for (int attempt = 0; attempt < 4; ++attempt) {
            const double angle = dice.between(-0.13, 0.13);
            const Point across = leftOf(axis * std::cos(angle) + leftOf(axis) * std::sin(angle));
            const Point through = centreOf(piece.ring) + axis * (reach * dice.between(-0.11, 0.11));
            Cut cut;
            if (!cutAlong(piece, through, across, side ? SideHalfWidth : LaneHalfWidth, cut))
                continue;
            if (areaOf(cut.left.ring) < 3'000 || areaOf(cut.right.ring) < 3'000)
                continue;
            m_quarter.streets.push_back(
                {bent(densified(cut.street, 25, false)), side ? StreetClass::Side : StreetClass::Lane, dice.next()});
            // The halves are seeded from this piece's seed and not from its dice, so what one half
            // draws has no effect on the other.
            divide(cut.left, seedOf(seed, 1), depth + 1);
            divide(cut.right, seedOf(seed, 2), depth + 1);
            return;
        }
        block(piece, dice);
    }

private:
    void block(const Piece& piece, Dice& dice)
    {
        if (m_detail == Detail::Parks)
            return;
        const Line ring = inset(bentPiece(piece), Pavement);
        if (areaOf(ring) > 300)
            build(m_quarter, ring, seedOf(dice.next(), 3), m_detail);
    }

    void park(const Piece& piece, Dice& dice)
    {
        const Line ring = rounded(simplified(inset(bentPiece(piece), 1), 3));
        const double area = areaOf(ring);
        // Nothing is put in place of a park this small; the ground stays empty.
        if (area < 1'000)
            return;
        m_quarter.areas.push_back({ring, Ground::Park});
        const Point middle = centreOf(ring);
        const double size = std::sqrt(area);
        Line pond;
        if (area > 14'000 && dice.odds(0.75)) {
            const Point at = middle + Point{dice.between(-0.12, 0.12), dice.between(-0.12, 0.12)} * size;
            const double turn = dice.between(0, 3);
            for (int i = 0; i < 9; ++i) {
                const double angle = 2 * std::numbers::pi * i / 9;
                // A park of 40,000 has size 200, so the pond reaches 20 to 34 north and south and
                // half as much again east and west. turn shifts where the points fall, not the
                // direction of the stretch.
                const double reach = size * dice.between(0.1, 0.17);
                pond.push_back(at + Point{std::cos(angle + turn) * reach * 1.5, std::sin(angle + turn) * reach});
            }
            pond = rounded(pond);
            if (areaOf(pond) > 0)
                m_quarter.areas.push_back({pond, Ground::Pond});
        }
        // The pond is drawn before detail makes a difference, so it keeps its shape at each level.
        // Paths must come before trees, since plant looks them up in the quarter.
        if (m_detail != Detail::Parks)
            walks(ring, middle, dice);
        Line shore;  // trees keep away from the water
        // Without a pond this loop doesn't run, so centreOf isn't asked about an empty ring.
        for (Point p : pond)
            shore.push_back(centreOf(pond) + (p - centreOf(pond)) * 1.25);
        if (m_detail == Detail::Everything)
            plant(ring, shore, dice);
    }

    // Paths from the edge around the middle to the other side.
    void walks(const Line& ring, Point middle, Dice& dice)
    {
        const size_t count = ring.size();
        const size_t start = size_t(dice.roll() * double(count));
        Line around;
        for (Point p : ring)
            around.push_back(mix(middle, p, 0.66));
        around = simplified(rounded(around), 0.5);
        // Streets are open lines, so the loop has to repeat its first point to close.
        around.push_back(around.front());
        m_quarter.streets.push_back({around, StreetClass::Path, 0});
        for (int i = 0; i < 4; ++i) {
            const Point edge = ring[(start + count * size_t(i) / 4) % count];
            const Point outside = edge + unit(edge - middle) * 4;
            // Reaches from 4 beyond the edge to 0.64 of the way out from the middle, just inside
            // the loop at 0.66, so that the two meet.
            m_quarter.streets.push_back({{outside, mix(middle, edge, 0.64)}, StreetClass::Path, 0});
        }
    }

    void plant(const Line& ring, const Line& shore, Dice& dice)
    {
        const Box box = boundsOf(ring);
        constexpr double step = 13;
        for (double y = box.bottom; y < box.top; y += step) {
            for (double x = box.left; x < box.right; x += step) {
                const Point at{x + dice.between(0, step), y + dice.between(0, step)};
                const double size = dice.between(6, 12);
                // Position, size and odds are drawn before the other tests, so a cell uses four
                // values whether or not it gets a tree.
                if (!dice.odds(0.62) || !contains(ring, at) || (!shore.empty() && contains(shore, at)))
                    continue;
                if (!nearPath(at, 4))
                    m_quarter.trees.push_back({at, size});
            }
        }
    }

    bool nearPath(Point at, double distance) const
    {
        for (const Street& street : m_quarter.streets) {
            if (street.kind != StreetClass::Path)
                continue;
            for (size_t i = 1; i < street.line.size(); ++i) {
                const Point a = street.line[i - 1];
                const Point d = street.line[i] - a;
                const double t = std::clamp(dot(at - a, d) / std::max(dot(d, d), 1e-9), 0.0, 1.0);
                if (length(at - (a + d * t)) < distance)
                    return true;
            }
        }
        return false;
    }

    Quarter& m_quarter;
    Detail m_detail;
};

}  // namespace

std::shared_ptr<const Quarter> quarterAt(int column, int row, Detail detail)
{
    // Several tiles show parts of it, and venues look for their houses in it.
    static Kept<std::tuple<int, int, Detail>, std::shared_ptr<const Quarter>> known(200);
    // Detail is part of the key because each level yields a different Quarter. Making happens
    // outside the lock, so two threads may build the same one; both come out equal. Callers share
    // ownership, and a quarter in use outlives the emptying of the store.
    return known.get({column, row, detail}, [&] {
        auto quarter = std::make_shared<Quarter>();
        const Frame frame = frameOf(column, row);
        Planner(*quarter, detail).divide({frame.ring, frame.halfWidths}, mixed(seedOfPlace(column, row)), 0);
        return quarter;
    });
}

}  // namespace Sandbox::Town
