/*
 * Cuts a polygon with holes into triangles by clipping ears. Building an Outline copies the points
 * of all rings into one list, gives the rings fixed directions and, as far as the steps allow,
 * splices the holes into the outline, so that a single ring of indices remains. triangles() then
 * walks that ring and takes off one corner at a time until three are left. Both stages lower the
 * same step count of the caller.
 */
#include "engine/map/triangulate.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace Engine {
namespace {

// Positive when a, b, c turn clockwise with y downward, zero when they lie on one line: (0,0),
// (1,0), (1,1) give 1. The tests of direction below rest on this sign.
double turn(QPointF a, QPointF b, QPointF c)
{
    return (b.x() - a.x()) * (c.y() - a.y()) - (b.y() - a.y()) * (c.x() - a.x());
}

// The corners must come in positive order, or points inside are refused. Points on an edge count
// as inside.
bool inTriangle(QPointF p, QPointF a, QPointF b, QPointF c)
{
    return turn(a, b, p) >= 0 && turn(b, c, p) >= 0 && turn(c, a, p) >= 0;
}

// The outline with all holes cut open into it, as indices into the points.
class Outline {
public:
    Outline(const std::vector<Ring>& rings, qint64& steps) : m_steps(steps)
    {
        for (const Ring& ring : rings) {
            std::vector<quint32> order;
            for (size_t i = 0; i < ring.size(); ++i)
                order.push_back(quint32(m_points.size() + i));
            m_points.insert(m_points.end(), ring.begin(), ring.end());
            // A ring too short to use has still added its points, so that indices match the
            // caller's numbering.
            if (ring.size() < 3)
                continue;
            const bool outer = &ring == &rings.front();
            // The outline gets a positive area and holes a negative one, so that the inside stays
            // on the same side of the edges once a hole is spliced in.
            if ((doubleArea(ring) > 0) != outer)
                std::reverse(order.begin(), order.end());
            if (outer)
                m_order = std::move(order);
            else
                m_holes.push_back(std::move(order));
        }
        if (m_order.empty())
            return;
        const auto rightmost = [this](std::vector<quint32>& hole) {
            return std::max_element(hole.begin(), hole.end(),
                                    [this](quint32 a, quint32 b) { return m_points[a].x() < m_points[b].x(); });
        };
        for (auto& hole : m_holes)
            std::rotate(hole.begin(), rightmost(hole), hole.end());
        // Holes farthest right go first: a cut runs to the right, so a hole that it may meet there
        // has had its turn already.
        std::sort(m_holes.begin(), m_holes.end(),
                  [this](const auto& a, const auto& b) { return m_points[a[0]].x() > m_points[b[0]].x(); });
        for (const auto& hole : m_holes) {
            // Paid before the work, by the corners of the outline times those that the hole adds:
            // 4 corners and a hole of 4 cost 4 * 6 = 24.
            m_steps -= qint64(m_order.size() * (hole.size() + 2));
            if (m_steps > 0 && !openAtSharedCorner(hole))
                open(hole);
        }
    }

    std::vector<quint32> triangles() const
    {
        const auto count = quint32(m_order.size());
        std::vector<quint32> out;
        if (count < 3)
            return out;
        std::vector<quint32> next(count);
        std::vector<quint32> before(count);
        for (quint32 i = 0; i < count; ++i) {
            next[i] = (i + 1) % count;
            before[i] = (i + count - 1) % count;
        }
        const auto at = [this](quint32 i) { return m_points[m_order[i]]; };
        const auto isEar = [&](quint32 i) {
            const QPointF a = at(before[i]);
            const QPointF b = at(i);
            const QPointF c = at(next[i]);
            if (turn(a, b, c) <= 0)
                return false;
            for (quint32 k = next[next[i]]; k != before[i]; k = next[k]) {
                --m_steps;
                const QPointF p = at(k);
                // Only a corner that bends inward can lie in the triangle of a sound outline.
                if (inTriangle(p, a, b, c) && p != a && p != b && p != c && turn(at(before[k]), p, at(next[k])) <= 0)
                    return false;
                // Where the outline touches itself, its other edges may leave this very corner into the triangle.
                const auto entersAtB = [&](QPointF end) { return turn(a, b, end) > 0 && turn(b, c, end) > 0; };
                if (p == b && (entersAtB(at(before[k])) || entersAtB(at(next[k]))))
                    return false;
            }
            return true;
        };
        out.reserve((count - 2) * 3);
        quint32 i = 0;
        quint32 left = count;
        quint32 tried = 0;
        while (left > 3) {
            const bool flat = turn(at(before[i]), at(i), at(next[i])) == 0;
            // A flat corner goes without a triangle. After a full round without an ear, or with no
            // steps left, a corner is cut off anyway, so the loop ends. isEar() stands last
            // because it is the costly test.
            if (flat || m_steps <= 0 || tried > left || isEar(i)) {
                if (!flat)
                    out.insert(out.end(), {m_order[before[i]], m_order[i], m_order[next[i]]});
                next[before[i]] = next[i];
                before[next[i]] = before[i];
                --left;
                tried = 0;
                // The removed corner keeps its links, so next[i] still leads back into the ring.
                // Going one corner further spreads the cuts, where staying would tend to make a
                // fan around one point.
                i = next[next[i]];
            } else {
                ++tried;
                i = next[i];
            }
        }
        out.insert(out.end(), {m_order[before[i]], m_order[i], m_order[next[i]]});
        return out;
    }

private:
    // Whether the way from a corner of the outline to the point begins inside the outline.
    bool faces(size_t corner, QPointF point) const
    {
        const size_t count = m_order.size();
        const QPointF before = m_points[m_order[(corner + count - 1) % count]];
        const QPointF here = m_points[m_order[corner]];
        const QPointF next = m_points[m_order[(corner + 1) % count]];
        const bool first = turn(before, here, point) >= 0;
        const bool second = turn(here, next, point) >= 0;
        // Where the corner bends outward, the point must be on the inner side of both edges; where
        // it bends inward, one is enough.
        return turn(before, here, next) > 0 ? first && second : first || second;
    }

    // A hole that shares a corner with the outline is open there already.
    bool openAtSharedCorner(std::vector<quint32> hole)
    {
        for (size_t own = 0; own < hole.size(); ++own) {
            const QPointF onward = m_points[hole[(own + 1) % hole.size()]];
            for (size_t i = 0; i < m_order.size(); ++i) {
                if (m_points[m_order[i]] != m_points[hole[own]] || !faces(i, onward))
                    continue;
                // The shared corner moves to the end of the hole. Outline A B C with hole B x y
                // becomes A B x y B C, so the way round returns to B before it goes on.
                std::rotate(hole.begin(), hole.begin() + qptrdiff(own) + 1, hole.end());
                m_order.insert(m_order.begin() + qptrdiff(i) + 1, hole.begin(), hole.end());
                return true;
            }
        }
        return false;
    }

    // Joins a hole to the outline by a cut from its rightmost point to a corner that it sees.
    void open(const std::vector<quint32>& hole)
    {
        const QPointF from = m_points[hole[0]];
        const size_t count = m_order.size();
        double nearest = std::numeric_limits<double>::max();
        size_t seen = count;
        for (size_t i = 0; i < count; ++i) {
            const QPointF a = m_points[m_order[i]];
            const QPointF b = m_points[m_order[(i + 1) % count]];
            // Edges that have the inside on this side run to greater y.
            if (a.y() >= from.y() || b.y() < from.y())
                continue;
            // The check above leaves b.y greater than a.y, so this never divides by zero. From
            // (4,4), the edge (10,0) to (12,8) is met at x = 10 + 2 * 4 / 8 = 11, and its right
            // end (12,8) becomes the first choice.
            const double x = a.x() + (b.x() - a.x()) * (from.y() - a.y()) / (b.y() - a.y());
            if (x >= from.x() && x < nearest) {
                nearest = x;
                seen = a.x() > b.x() ? i : (i + 1) % count;
            }
        }
        if (seen == count)
            return;  // the hole lies outside
        // A corner inside the triangle to that one hides it; the flattest of those is free, or the nearest of equals.
        // Points where an earlier cut begins stand there twice: only one of them faces the hole.
        const QPointF hit(nearest, from.y());
        const QPointF corner = m_points[m_order[seen]];
        const double farthest = std::max(hit.x(), corner.x());
        double flattest = std::numeric_limits<double>::max();
        double closest = flattest;
        for (size_t i = 0; i < count; ++i) {
            const QPointF p = m_points[m_order[i]];
            if (p == corner || p.x() < from.x() || p.x() > farthest || !faces(i, from))
                continue;
            // The corner may lie above or below the hit, which turns the triangle round, and
            // inTriangle() takes one direction only.
            if (!inTriangle(p, from, hit, corner) && !inTriangle(p, from, corner, hit))
                continue;
            const double away = p.x() - from.x();
            const double slope = std::abs(p.y() - from.y()) / std::max(away, 1e-9);
            if (slope < flattest || (slope == flattest && away < closest)) {
                flattest = slope;
                closest = away;
                seen = i;
            }
        }
        for (size_t i = 0; i < count && !faces(seen, from); ++i) {
            if (m_points[m_order[i]] == m_points[m_order[seen]] && faces(i, from))
                seen = i;
        }
        // The cut is walked there and back: after corner S come h0 h1 h2 h0 S, so the outline
        // grows by the hole's corners plus two.
        std::vector<quint32> cut(hole);
        cut.push_back(hole[0]);
        cut.push_back(m_order[seen]);
        m_order.insert(m_order.begin() + qptrdiff(seen) + 1, cut.begin(), cut.end());
    }

    // The caller's own count, held by reference, so that the const triangles() can lower it too.
    qint64& m_steps;
    std::vector<QPointF> m_points;
    std::vector<quint32> m_order;
    std::vector<std::vector<quint32>> m_holes;
};

}  // namespace

double doubleArea(const Ring& ring)
{
    double sum = 0;
    // A fan from the first point: a square with sides of 2 gives 4 + 4 = 8. Fewer than three
    // points give 0.
    for (size_t i = 1; i + 1 < ring.size(); ++i)
        sum += turn(ring[0], ring[i], ring[i + 1]);
    return sum;
}

std::vector<quint32> triangulate(const std::vector<Ring>& rings, qint64& steps)
{
    return rings.empty() ? std::vector<quint32>() : Outline(rings, steps).triangles();
}

}  // namespace Engine
