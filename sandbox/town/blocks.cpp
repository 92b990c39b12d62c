/*
 * Fills one block between streets with ground, houses and trees, and adds them to the quarter. The
 * block becomes either a small square with trees or a built-up block, whose outline is cut into
 * sides that are lined with houses one after another. Every accepted house, wing and tree crown
 * leaves its rectangle in m_plots, and later ones must keep clear of these, so houses come before
 * the courtyard's trees. All chance comes from one seeded Dice, so an added or moved draw changes
 * everything drawn after it in the block.
 */
#include "sandbox/town/quarter.h"
#include "sandbox/town/street_net.h"

#include <algorithm>
#include <array>

namespace Sandbox::Town {
namespace {

// A rectangle by its corners, counter-clockwise.
using Plot = std::array<Point, 4>;

// Two rectangles are apart if one side of either has the whole other rectangle beyond it. The
// outward direction relies on corners running counter-clockwise. The small tolerance lets
// neighbours share a wall.
bool apart(const Plot& a, const Plot& b)
{
    for (const Plot* plot : {&a, &b}) {
        for (size_t i = 0; i < 4; ++i) {
            const Point outward = leftOf((*plot)[i] - (*plot)[(i + 1) % 4]);
            const double edge = dot((*plot)[i], outward);
            const Plot& other = plot == &a ? b : a;
            if (std::all_of(other.begin(), other.end(), [&](Point p) { return dot(p, outward) >= edge - 0.01; }))
                return true;
        }
    }
    return false;
}

// Local axes at the street: along it, and away from it.
struct Frontage {
    Point corner;
    Point along;
    Point inward;

    Point at(double x, double y) const { return corner + along * x + inward * y; }
    Plot plot(double left, double front, double right, double back) const
    {
        return {at(left, front), at(right, front), at(right, back), at(left, back)};
    }
};

// Serves a single block: it keeps references to the quarter and the outline, so both must outlive
// it, and run is meant to be called once.
class Builder {
public:
    Builder(Quarter& quarter, const Line& block, Seed seed)
        : m_quarter(quarter), m_block(block), m_dice(seed), m_density(density(centreOf(block)))
    {
    }

    void run(Detail detail)
    {
        const double area = areaOf(m_block);
        // Decided before the detail is looked at, so a block is a square at every level of detail
        // or at none. Larger blocks do not draw here at all.
        if (area < 5'500 && m_dice.odds(0.1))
            return square();
        const bool gardens = m_density < GardenDensity;
        m_quarter.areas.push_back({m_block, gardens ? Ground::Garden : Ground::Block});
        if (detail != Detail::Everything)
            return;
        // For a square block this is the length of its side. One of 30 by 30 gives 900 / 30 = 30,
        // so houses are at most 12.6 deep before their own variation, which leaves room between
        // opposite rows.
        const double narrow = area / (perimeter() / 4);
        const double depth = std::min(gardens ? 10.0 : m_dice.between(12, 15), narrow * 0.42);
        for (const Line& side : sides())
            lineWithHouses(side, depth, gardens);
        if (!gardens)
            courtyard(depth);
        m_quarter.buildings.insert(m_quarter.buildings.end(), m_built.begin(), m_built.end());
    }

private:
    double perimeter() const
    {
        Line closed = m_block;
        closed.push_back(m_block.front());
        return lengthOf(closed);
    }

    // The outline, cut where it turns a corner.
    std::vector<Line> sides() const
    {
        const size_t count = m_block.size();
        // A turn of more than about 31 degrees counts as a corner; gentler bends stay within one
        // side.
        const auto isCorner = [&](size_t i) {
            const Point from = unit(m_block[i] - m_block[(i + count - 1) % count]);
            const Point to = unit(m_block[(i + 1) % count] - m_block[i]);
            return dot(from, to) < 0.86;
        };
        // Starting at a corner keeps a side from being split at the outline's first point. A round
        // block without corners is one single side.
        size_t start = 0;
        while (start < count && !isCorner(start))
            ++start;
        if (start == count)
            return {m_block};
        std::vector<Line> out;
        Line side{m_block[start]};
        // Runs up to and including count to come back to the first corner, which closes the last
        // side. The single point then left in side is dropped.
        for (size_t i = 1; i <= count; ++i) {
            const size_t at = (start + i) % count;
            side.push_back(m_block[at]);
            if (isCorner(at)) {
                out.push_back(side);
                side = {m_block[at]};
            }
        }
        return out;
    }

    // The point that lies this far along the side. A way beyond the end gives the end itself, and
    // the small bound guards against segments without length.
    static Point along(const Line& side, double way)
    {
        for (size_t i = 1; i < side.size(); ++i) {
            const double step = length(side[i] - side[i - 1]);
            if (way <= step || i + 1 == side.size())
                return mix(side[i - 1], side[i], std::min(way / std::max(step, 1e-6), 1.0));
            way -= step;
        }
        return side.back();
    }

    void lineWithHouses(const Line& side, double depth, bool gardens)
    {
        const double reach = lengthOf(side);
        double way = gardens ? 3 : 0;
        while (way < reach - 7) {
            double width = gardens ? m_dice.between(9, 14) : m_dice.between(13, 30);
            // A rest too short for another house goes to this one. In a dense block with 50 of
            // street, 25 used and a width of 18, 7 would remain, so the house takes 25 and reaches
            // the corner.
            if (reach - way - width < 9)
                width = reach - way - (gardens ? 3 : 0);
            width = std::min(width, 36.0);
            if (width < 6)
                break;
            const Point a = along(side, way);
            const Point b = along(side, way + width);
            // The front is the straight line between two points of the side, so on a curve the
            // house is a little narrower than the way it uses.
            const Point direction = unit(b - a);
            const Frontage front{a + leftOf(direction) * (gardens ? m_dice.between(3.5, 6) : 0.6), direction,
                                 leftOf(direction)};
            // Where a house does not fit, the next try starts 2.5 further on with fresh draws.
            // Both branches move forward, so the loop ends.
            if (house(front, length(b - a), depth, gardens))
                way += width + (gardens ? m_dice.between(4, 8) : m_dice.odds(0.16) ? m_dice.between(3, 6) : 0.0);
            else
                way += 2.5;
        }
    }

    // Tests the corners against the block's outline, and the whole rectangle against everything
    // placed so far.
    bool fits(const Plot& plot) const
    {
        return std::all_of(plot.begin(), plot.end(), [&](Point p) { return contains(m_block, p); })
               && std::all_of(m_plots.begin(), m_plots.end(), [&](const Plot& other) { return apart(plot, other); });
    }

    bool house(const Frontage& f, double width, double depth, bool gardens)
    {
        const double deep = depth * m_dice.between(0.9, 1.1);
        const Plot body = f.plot(0, 0, width, deep);
        if (!fits(body))
            return false;
        const double wing = gardens ? m_dice.between(3, 5) : m_dice.between(6, 12);
        const double thick = std::clamp(width * 0.32, 4.0, 9.0);
        // The wings are tested before this house's own plots are added, so they do not collide
        // with its body. They cannot meet each other either: a left wing needs a width above 20,
        // where both together take at most 0.64 of it.
        const Plot right = f.plot(width - thick, deep + 0.05, width, deep + wing);
        const Plot left = f.plot(0, deep + 0.05, thick, deep + wing);
        const bool withRight = width > 11 && m_dice.odds(0.42) && fits(right);
        const bool withLeft = width > 20 && m_dice.odds(withRight ? 0.55 : 0.3) && fits(left);
        // Traced counter-clockwise from the front left corner. Each wing adds its own corners in
        // passing, so body and wings form one outline; reordering the points would make it cross
        // itself.
        Line ring{f.at(0, 0), f.at(width, 0)};
        if (withRight) {
            ring.insert(ring.end(),
                        {f.at(width, deep + wing), f.at(width - thick, deep + wing), f.at(width - thick, deep)});
            m_plots.push_back(right);
        } else {
            ring.push_back(f.at(width, deep));
        }
        if (withLeft) {
            ring.insert(ring.end(), {f.at(thick, deep), f.at(thick, deep + wing), f.at(0, deep + wing)});
            m_plots.push_back(left);
        } else {
            ring.push_back(f.at(0, deep));
        }
        m_plots.push_back(body);
        // At a density of 0.5 the middle is 5 floors, varied to between 3.9 and 6.1, so 4 to 6
        // after rounding. The extra height on top keeps roofs from lining up.
        const double floors =
            gardens ? m_dice.between(1.6, 3.2) : std::lerp(2.5, 7.5, m_density) * m_dice.between(0.78, 1.22);
        const double height = std::round(floors) * 3.2 + m_dice.between(0.5, 1.8);
        m_built.push_back({ring, height, 0, m_dice.next()});
        if (m_density > 0.62 && width > 18 && m_dice.odds(0.07)) {
            const double rise = height + 3.2 * std::round(m_dice.between(3, 11));
            // The upper part begins at the roof of the house and is set back on all four sides. It
            // lies within the body's plot, so it needs none of its own. Its bottom above zero
            // tells it from a house, which Sites relies on.
            const Plot tower = f.plot(width * 0.14, 1.8, width * 0.86, deep - 1.8);
            m_built.push_back({Line(tower.begin(), tower.end()), rise, height, m_dice.next()});
        }
        return true;
    }

    // Green and trees where the houses leave room behind them.
    void courtyard(double depth)
    {
        const Point middle = centreOf(m_block);
        // Half the side of a square of equal area, less the houses and a margin. An area of 6400
        // and a depth of 14 give 40 - 14 - 5 = 21, so int(441 / 60) = 7 tries. Some may plant
        // nothing, as tree skips taken spots.
        const double room = std::sqrt(areaOf(m_block)) / 2 - depth - 5;
        if (room < 7)
            return;
        for (int i = 0; i < int(room * room / 60); ++i) {
            const Point at = middle + Point{m_dice.between(-room, room), m_dice.between(-room, room)};
            tree(at, m_dice.between(5, 9));
        }
    }

    void square()
    {
        m_quarter.areas.push_back({rounded(m_block), Ground::Square});
        Line inner;
        const Point middle = centreOf(m_block);
        // Drawn in to 0.8 of the way from the middle, so that the crowns have room inside the
        // outline.
        for (Point p : m_block)
            inner.push_back(mix(middle, p, 0.8));
        for (Point p : densified(inner, 11, true))
            tree(p, m_dice.between(6, 8));
    }

    void tree(Point at, double height)
    {
        const double r = height * 0.35;
        // The crown counts as an upright square: a tree of height 8 keeps 2.8 free to each side.
        // If it does not fit, the tree is silently left out.
        const Plot crown{Point{at.x - r, at.y - r}, {at.x + r, at.y - r}, {at.x + r, at.y + r}, {at.x - r, at.y + r}};
        if (fits(crown)) {
            m_quarter.trees.push_back({at, height});
            m_plots.push_back(crown);
        }
    }

    Quarter& m_quarter;
    const Line& m_block;
    Dice m_dice;
    double m_density;
    std::vector<Plot> m_plots;
    std::vector<Building> m_built;
};

}  // namespace

void build(Quarter& quarter, const Line& block, Seed seed, Detail detail) { Builder(quarter, block, seed).run(detail); }

}  // namespace Sandbox::Town
