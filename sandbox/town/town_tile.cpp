/*
 * Draws one tile of the town from its address alone. TileDrawing turns the address into a box on
 * the plane, widens it by a margin and finds the lattice places that can touch it; draw() then
 * walks these places and sends rivers, roads, quarters and names through toTile() into the
 * writer's layers. Zoom decides the content: lines through a few crossings from far away, the full
 * curves and the quarters from MainNetZoom on. Names and chances come from seeds of lattice
 * places, not of tiles, so neighbours agree about what they share.
 */
#include "sandbox/town/town_tile.h"

#include "sandbox/town/names.h"
#include "sandbox/town/quarter.h"
#include "sandbox/town/street_net.h"
#include "sandbox/town/tile_writer.h"

#include <algorithm>

namespace Sandbox {
namespace {

using namespace Town;

constexpr int BlocksZoom = 16;
constexpr int LanesZoom = 14;
constexpr int FullNetZoom = 13;
constexpr int MainNetZoom = 12;
// Lines and outlines go on beyond the edge of the tile, so that their borders and joints meet those of the neighbour.
constexpr double Margin = 112.0 / TileLayer::Extent;
// Crossings between two changes of a main road's name.
constexpr int NameLength = 6;

// Rounds down for a negative a as well, where plain division rounds toward zero: floorDiv(-1, 6)
// is -1 and floorDiv(-7, 6) is -2. b must be positive.
int floorDiv(int a, int b) { return a >= 0 ? a / b : -((b - 1 - a) / b); }

// Joins pieces that share an end: the first point of `more` is skipped when the line has points
// already, so `more` must not be empty then.
void append(Line& line, const Line& more)
{
    line.insert(line.end(), more.begin() + (line.empty() ? 0 : 1), more.end());
}

class TileDrawing {
public:
    TileDrawing(int zoom, int column, int row) : m_zoom(zoom)
    {
        m_size = EarthWidth / double(1 << zoom);
        // The plane's origin is the middle of the earth and its y runs up, while tile rows count
        // down from the top: at zoom 1, row 1 starts at y = 0.
        m_box = {column * m_size - EarthWidth / 2, 0, 0, EarthWidth / 2 - row * m_size};
        m_box.right = m_box.left + m_size;
        m_box.bottom = m_box.top - m_size;
        m_wide = m_box.grown(m_size * Margin);
        m_places = placesAround(m_wide);
        // Distant zooms read only every second, fourth... crossing of a line.
        m_step = 1 << std::max(0, MainNetZoom - 1 - zoom);
    }

    // Adds to m_writer without clearing it, so an object is good for one call.
    QByteArray draw()
    {
        if (m_zoom <= MainNetZoom)
            regions();
        rivers();
        if (m_zoom >= MainNetZoom) {
            for (int row = m_places.firstRow; row <= m_places.lastRow; ++row)
                mainRow(row);
            for (int column = m_places.firstColumn; column <= m_places.lastColumn; ++column)
                mainColumn(column);
        } else {
            distantRoads();
        }
        if (m_zoom >= MainNetZoom)
            quarters();
        placeNames();
        return m_writer.encoded();
    }

private:
    Point toTile(Point p) const
    {
        const double scale = TileLayer::Extent / m_size;
        return {(p.x - m_box.left) * scale, (m_box.top - p.y) * scale};
    }

    Line toTile(const Line& line) const
    {
        Line out;
        for (Point p : line)
            out.push_back(toTile(p));
        return out;
    }

    // In town units: one tile unit from BlocksZoom on, three before it, so about 0.1 at zoom 16
    // and 0.6 at zoom 15.
    double tolerance() const { return m_size / TileLayer::Extent * (m_zoom >= BlocksZoom ? 1 : 3); }

    void road(const Line& line, const char* kind, const QByteArray& name, bool isBridge = false)
    {
        Tags tags{{"class", QByteArray(kind)}};
        if (isBridge)
            tags.push_back({"brunnel", QByteArray("bridge")});
        for (const Line& part : clippedLine(line, m_wide)) {
            const Line course = toTile(simplified(part, tolerance()));
            m_writer.layer("transportation").addLine(course, tags);
            if (!name.isEmpty())
                m_writer.layer("transportation_name").addLine(course, {{"class", QByteArray(kind)}, {"name", name}});
        }
    }

    // Each kind of ground in the layer that the schema has for it.
    void polygon(const QByteArray& kind, const Line& ring)
    {
        if (kind == "river" || kind == "lake")
            m_writer.layer("water").addPolygon(toTile(ring), {{"class", kind}});
        else if (kind == "residential")
            m_writer.layer("landuse").addPolygon(toTile(ring), {{"class", kind}});
        else if (kind == "square")
            m_writer.layer("transportation")
                .addPolygon(toTile(ring), {{"class", QByteArray("path")}, {"subclass", QByteArray("pedestrian")}});
        else
            m_writer.layer("landcover").addPolygon(toTile(ring), {{"class", QByteArray("grass")}, {"subclass", kind}});
    }

    void area(const char* kind, const Line& ring)
    {
        const double smallest = m_zoom > MainNetZoom ? 2e-5 : 5e-4;  // of the tile
        if (!boundsOf(ring).meets(m_wide) || areaOf(ring) < m_size * m_size * smallest)
            return;
        // The first point is repeated so that the closing side is simplified too. The whole ring
        // is simplified before it is clipped, so neighbours given the same ring at one zoom get
        // the same outline at their common edge.
        Line closed = ring;
        closed.push_back(ring.front());
        polygon(kind, clippedRing(simplified(closed, tolerance()), m_wide));
    }

    // From far away the blocks melt into their ground: built-up, or gardens.
    void regions()
    {
        polygon("residential", {{m_wide.left, m_wide.bottom},
                                {m_wide.right, m_wide.bottom},
                                {m_wide.right, m_wide.top},
                                {m_wide.left, m_wide.top}});
        if (m_zoom < 7)
            return;
        constexpr int Cells = 32;
        const double step = m_size / Cells;
        // Positive on the garden side, where the density is below 0.40; the border lies at zero.
        const auto gardens = [&](int x, int y) {
            const Point at{m_box.left + x * step, m_box.bottom + y * step};
            return GardenDensity + 0.04 - (m_zoom >= MainNetZoom - 1 ? density(at) : densityOfRegion(at));
        };
        // One extra cell on each side covers the margin: a cell is 4096 / 32 = 128 tile units
        // wide, the margin 112.
        for (int y = -1; y <= Cells; ++y) {
            for (int x = -1; x <= Cells; ++x) {
                // The part of the cell on the garden side of the border.
                const Point corners[] = {{0, 0}, {1, 0}, {1, 1}, {0, 1}};
                Line ring;
                for (int i = 0; i < 4; ++i) {
                    const Point a = corners[i];
                    const Point b = corners[(i + 1) % 4];
                    const double here = gardens(x + int(a.x), y + int(a.y));
                    const double next = gardens(x + int(b.x), y + int(b.y));
                    const Point corner{m_box.left + x * step, m_box.bottom + y * step};
                    if (here > 0)
                        ring.push_back(corner + a * step);
                    // Linear interpolation finds the border: 0.1 here and -0.3 next put it 0.1 /
                    // 0.4 = a quarter of the way along. The cell across this side walks it in the
                    // other direction and gets three quarters, the same point, so the patches
                    // meet. The signs differ, so the divisor is not zero.
                    if ((here > 0) != (next > 0))
                        ring.push_back(corner + mix(a, b, here / (here - next)) * step);
                }
                // Goes past area(), whose limit of 5e-4 would drop cells less than about half full
                // and leave holes: a whole cell is 1/1024 of the tile, 9.8e-4.
                if (ring.size() > 2)
                    polygon("garden", ring);
            }
        }
    }

    // The lower bank runs forward and the upper one back, which makes a ring. Points are added
    // before bending so that long sides can follow the bend.
    Line riverRing(int row, double away) const
    {
        Line below;
        Line above;
        for (int column = m_places.firstColumn; column < m_places.lastColumn; ++column) {
            append(below, bankLine(column, row, away, -1));
            append(above, bankLine(column, row, away, 1));
        }
        below.insert(below.end(), above.rbegin(), above.rend());
        return bent(densified(below, 40, true));
    }

    void rivers()
    {
        for (int row = m_places.firstRow; row <= m_places.lastRow; ++row) {
            if (!isRiver(row))
                continue;
            if (m_zoom < MainNetZoom - 1) {
                // The division numbers the rivers, and the rank of that number thins them out: at
                // zoom 10 a rank of 2 is enough, at zoom 6 it takes 6.
                if (m_zoom < 6 || rankOf(floorDiv(row, RowsBetweenRivers)) < MainNetZoom - m_zoom)
                    continue;
                for (const Line& part : clippedLine(crossings(true, row), m_wide))
                    m_writer.layer("waterway")
                        .addLine(toTile(simplified(part, tolerance())), {{"class", QByteArray("river")}});
                continue;
            }
            area("river", riverRing(row, 0));
            if (m_zoom < LanesZoom)
                continue;
            // 20 - 6 - 2 = 12 from the water, so the grass stops 2 short of the quay road's edge.
            // The ring spans the river as well.
            area("grass", riverRing(row, QuayWidth - SideHalfWidth - 2));
            if (m_zoom >= BlocksZoom)
                riverTrees(row);
        }
    }

    void riverTrees(int row)
    {
        for (int column = m_places.firstColumn; column < m_places.lastColumn; ++column) {
            for (int side : {-1, 1}) {
                // The seed belongs to the section and the side, so tiles that share a section
                // throw the same trees, and tree() picks those inside.
                Dice dice(seedOfPlace(column, row) + Seed(side + 1));
                const Line line = densified(bankLine(column, row, 7, side), 12, false);
                // Two points at both ends stay bare, clear of the crossings. Adding 2 on the left
                // keeps the unsigned size from wrapping on a short line.
                for (size_t i = 2; i + 2 < line.size(); ++i) {
                    if (dice.odds(0.8))
                        tree({bent(line[i]), dice.between(7, 10)});
                }
            }
        }
    }

    // Every main road keeps its name for a few crossings.
    QByteArray lineName(int line, int part, bool isRow) const
    {
        if (m_zoom < FullNetZoom && rankOf(line) < 3)
            return {};
        // The second number is odd for rows and even for columns, so a row and a column cannot ask
        // for the same place.
        const Seed seed =
            isRow ? seedOfPlace(part * NameLength, line * 2 + 1'000'001) : seedOfPlace(line, part * 2 + 2'000'000);
        return nameOf(rankOf(line) > 0 ? NameKind::Avenue : NameKind::Street, seed);
    }

    static const char* lineClass(int line) { return rankOf(line) > 0 ? "primary" : "secondary"; }

    bool isShown(int line) const { return m_zoom >= FullNetZoom || rankOf(line) > 0; }

    void mainRow(int row)
    {
        if (!isShown(row) || (m_zoom < FullNetZoom && isRiver(row)))
            return;
        for (int from = m_places.firstColumn; from < m_places.lastColumn;) {
            // Names change at multiples of NameLength, not where the tile starts: columns 8 to 15
            // split at 12, so a neighbour changes the name at the same crossing.
            const int part = floorDiv(from, NameLength);
            const int to = std::min((part + 1) * NameLength, m_places.lastColumn);
            if (isRiver(row)) {
                for (int side : {-1, 1}) {
                    Line quay;
                    for (int column = from; column < to; ++column)
                        append(quay, bankLine(column, row, QuayWidth, side));
                    road(smooth(quay), "secondary", nameOf(NameKind::Street, seedOfPlace(part, row) + Seed(side + 1)));
                }
            } else {
                Line line;
                for (int column = from; column < to; ++column)
                    append(line, rowLine(column, row));
                road(smooth(line), lineClass(row), lineName(row, part, true));
            }
            from = to;
        }
    }

    void mainColumn(int column)
    {
        if (!isShown(column))
            return;
        Line line;
        int part = floorDiv(m_places.firstRow, NameLength);
        // Reads part by reference, so it must run before part moves on, or the finished stretch
        // would get the next one's name.
        const auto finish = [&] {
            if (!line.empty())
                road(smooth(line), lineClass(column), lineName(column, part, false));
            line.clear();
        };
        for (int row = m_places.firstRow; row < m_places.lastRow; ++row) {
            if (isRiver(row) || floorDiv(row, NameLength) != part)
                finish();
            part = floorDiv(row, NameLength);
            // The bridge is a feature of its own, with its own name and tag. finish() has just
            // emptied the line, so the road starts afresh in this row.
            if (isRiver(row))
                road(smooth(bridge(column, row)), lineClass(column), nameOf(NameKind::Bridge, seedOfPlace(column, row)),
                     true);
            append(line, columnLine(column, row));
        }
        finish();
    }

    Line smooth(const Line& line) const { return bent(m_zoom >= LanesZoom ? densified(line, 30, false) : line); }

    // A line of the net by a few of its crossings.
    Line crossings(bool isRow, int index) const
    {
        Line line;
        const int first = isRow ? m_places.firstColumn : m_places.firstRow;
        const int last = isRow ? m_places.lastColumn : m_places.lastRow;
        // Starts at a multiple of m_step so that neighbours pick the same crossings, and goes past
        // the last place to lead the line out of the tile: step 8 from -3 to 10 reads -8, 0, 8 and
        // 16.
        for (int at = floorDiv(first, m_step) * m_step; at <= last + m_step; at += m_step)
            line.push_back(bent(isRow ? rowLine(at, index).front() : rowLine(index, at).front()));
        return line;
    }

    void distantRoads()
    {
        // At zoom 11 the rank is 3 and the stride 8. Lines of a higher rank are primary, and these
        // are the ones that remain one zoom farther out.
        const int rank = MainNetZoom + 2 - m_zoom;
        const int stride = 1 << rank;
        if (m_zoom < 5)
            return;
        for (int row = floorDiv(m_places.firstRow, stride) * stride; row <= m_places.lastRow; row += stride)
            road(crossings(true, row), rankOf(row) > rank ? "primary" : "secondary", {});
        for (int column = floorDiv(m_places.firstColumn, stride) * stride; column <= m_places.lastColumn;
             column += stride)
            road(crossings(false, column), rankOf(column) > rank ? "primary" : "secondary", {});
    }

    void quarters()
    {
        const Detail detail = m_zoom >= BlocksZoom    ? Detail::Everything
                              : m_zoom >= FullNetZoom ? Detail::Streets
                                                      : Detail::Parks;
        for (int row = m_places.firstRow; row < m_places.lastRow; ++row) {
            for (int column = m_places.firstColumn; column < m_places.lastColumn; ++column) {
                // Testing the frame first spares building a quarter that lies away from the tile.
                // The ring is bent for the test because m_wide lies on the bent plane.
                if (boundsOf(bent(frameOf(column, row).ring)).grown(30).meets(m_wide))
                    quarter(*quarterAt(column, row, detail));
            }
        }
    }

    void quarter(const Quarter& quarter)
    {
        // Shapes of a quarter go to the tile without bent(), so they must arrive already bent.
        for (const Street& street : quarter.streets) {
            if (street.kind == StreetClass::Path) {
                if (m_zoom > LanesZoom)
                    road(street.line, "path", {});
            } else if (street.kind == StreetClass::Side) {
                if (m_zoom >= FullNetZoom)
                    road(street.line, "secondary", nameOf(NameKind::Street, street.name));
            } else if (m_zoom >= LanesZoom) {
                road(street.line, "minor", nameOf(NameKind::Lane, street.name));
            }
        }
        for (const Area& part : quarter.areas) {
            switch (part.kind) {
            case Ground::Park:
                area("park", part.ring);
                break;
            case Ground::Garden:
                area("garden", part.ring);
                break;
            case Ground::Square:
                area("square", part.ring);
                break;
            case Ground::Block:
                area("residential", part.ring);
                break;
            case Ground::Pond:
                area("lake", part.ring);
                break;
            }
        }
        for (const Building& building : quarter.buildings) {
            // A building stands whole in the tile that holds its middle, so no wall is cut at an edge.
            if (!m_box.holds(centreOf(building.ring)))
                continue;
            // One decimal is kept, so 12.34 becomes 12.3, and equal heights share one entry in the
            // layer's value list.
            Tags tags{{"render_height", std::round(building.height * 10) / 10}};
            if (building.bottom > 0)
                tags.push_back({"render_min_height", std::round(building.bottom * 10) / 10});
            // Drops the low 32 bits of the id and sets the lowest bit of the rest, so the result
            // cannot be 0, which would mean no id.
            m_writer.layer("building").addPolygon(toTile(building.ring), tags, building.id >> 32 | 1);
        }
        for (const Tree& one : quarter.trees)
            tree(one);
    }

    void tree(const Tree& tree)
    {
        if (m_box.holds(tree.at))
            m_writer.layer("tree").addPoint(toTile(tree.at), {{"height", std::round(tree.height)}});
    }

    // Districts near by, towns from farther away, fewer the farther.
    void placeNames()
    {
        if (m_zoom < 6 || m_zoom > 15)
            return;
        const bool near = m_zoom >= FullNetZoom;
        // In lattice places: 18 at zooms 10 to 12, then doubling with each zoom farther out, up to
        // 288 at zoom 6.
        const int step = near ? 5 : 18 << std::max(0, 10 - m_zoom);
        // The chance below adds to row and column, so the walk begins early and needs nothing
        // after the last: firstRow 12 with step 5 starts at 5.
        for (int row = floorDiv(m_places.firstRow, step) * step - step; row <= m_places.lastRow; row += step) {
            for (int column = floorDiv(m_places.firstColumn, step) * step - step; column <= m_places.lastColumn;
                 column += step) {
                // The throws must keep their order, since the name uses the one after the others.
                // Near and far have separate seeds, so a town is not tied to the district of the
                // same place.
                Dice dice(seedOf(seedOfPlace(column, row), near ? 5 : 6));
                const int right = column + int(dice.between(0, step));
                const int up = row + int(dice.between(0, step));
                const Point at = bent(mix(rowLine(right, up).front(), rowLine(right + 1, up + 1).front(), 0.5));
                if (!m_box.holds(at) || (!near && dice.odds(0.3)))
                    continue;
                m_writer.layer("place").addPoint(
                    toTile(at), {{"class", QByteArray(near ? "suburb" : "town")},
                                 {"name", nameOf(near ? NameKind::District : NameKind::City, dice.next())}});
            }
        }
    }

    int m_zoom;
    int m_step = 1;
    double m_size = 0;
    // The exact tile decides who draws a building, a tree or a name, so neighbours do not both
    // draw it; m_wide is what roads and areas are clipped to.
    Box m_box;
    Box m_wide;
    Places m_places;
    TileWriter m_writer;
};

}  // namespace

QByteArray townTile(int zoom, int column, int row)
{
    // Zoom is checked first, so the shifts after it stay within range.
    if (zoom < 0 || zoom > TownMaximumZoom || column < 0 || row < 0 || column >= 1 << zoom || row >= 1 << zoom)
        return {};
    return TileDrawing(zoom, column, row).draw();
}

}  // namespace Sandbox
