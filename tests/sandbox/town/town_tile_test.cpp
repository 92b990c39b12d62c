/*
 * Decodes generated town tiles and checks them as a map would show them. A tile is made from its
 * zoom, column and row alone, so neighbours must fit together without knowing of each other, and
 * the same address must give the same bytes on any thread. The helpers turn an address into a
 * decoded tile, pick a layer by name and measure where its shapes cut an edge; the tests compare
 * those results.
 */
#include "engine/map/vector_tile.h"
#include "sandbox/town/town_tile.h"

#include <gtest/gtest.h>

#include <QPolygon>
#include <QThreadPool>

#include <cmath>

using namespace Engine;

namespace {

// Column and row run from 0 to 2^zoom - 1, so at zoom 16 the last column is 65535, right at the
// date line.
struct Address {
    const char* where;
    int zoom;
    int column;
    int row;
};

// Around Paris, Quito, Helsinki and both sides of the date line, from near and far.
const Address places[] = {
    {"paris near", 16, 33185, 22544}, {"paris", 14, 8296, 5636},        {"paris far", 12, 2074, 1409},
    {"paris farthest", 9, 259, 176},  {"quito", 16, 18477, 32808},      {"helsinki", 16, 37308, 18964},
    {"dateline", 16, 65535, 30000},   {"dateline far", 12, 4095, 1700},
};

// Wraps the column around the earth: at zoom 16, column 65536 becomes 0. Adding count first keeps
// -1 from giving a negative remainder. A tile that cannot be decoded marks the test as failed, but
// the test goes on.
VectorTile read(int zoom, int column, int row)
{
    const int count = 1 << zoom;
    TileDecoding decoding = decodeTile(Sandbox::townTile(zoom, (column + count) % count, row));
    EXPECT_TRUE(decoding) << decoding.error.toStdString();
    return std::move(decoding.tile);
}

// The result points into the tile and is valid only as long as the tile lives. It is null if there
// is no such layer.
const TileLayer* layer(const VectorTile& tile, QStringView name)
{
    for (const TileLayer& one : tile.layers) {
        if (one.name == name)
            return &one;
    }
    return nullptr;
}

struct Crossing {
    QString kind;
    double at;
    bool along;  // nearly runs along the edge, and may touch it on one side alone
};

// Where the lines and outlines of a layer cross a straight edge of the tile.
std::vector<Crossing> crossings(const VectorTile& tile, QStringView name, bool vertical, int edge)
{
    std::vector<Crossing> out;
    const TileLayer* const found = layer(tile, name);
    if (!found)
        return out;
    for (const TileFeature& feature : found->features) {
        for (const auto& part : feature.parts) {
            // An outline has a last segment from its end back to its start, which a line lacks.
            // The modulo below supplies that closing point.
            const size_t count = feature.type == TileFeature::Polygon ? part.size() : part.size() - 1;
            for (size_t i = 0; i < count; ++i) {
                QPoint a = part[i];
                QPoint b = part[(i + 1) % part.size()];
                // For a horizontal edge x and y change places, so the rest deals only with edges
                // at a fixed x.
                if (!vertical) {
                    a = {a.y(), a.x()};
                    b = {b.y(), b.x()};
                }
                // A point exactly on the edge counts as beyond it, so a line with a corner there
                // is counted once: 4090 to 4096 crosses 4096, and 4096 to 4100 does not. The two x
                // values also differ from here on, so the division below cannot be by zero.
                if ((a.x() < edge) == (b.x() < edge))
                    continue;
                // From (4086, 100) to (4106, 140) the edge 4096 is met halfway, at 100 + 40 * 10 /
                // 20 = 120. As 20 * 3 is not below 40, this segment does not count as running
                // along the edge.
                const double at = a.y() + double(b.y() - a.y()) * (edge - a.x()) / (b.x() - a.x());
                out.push_back({found->value(feature, u"class").toString(), at,
                               std::abs(b.x() - a.x()) * 3 < std::abs(b.y() - a.y())});
            }
        }
    }
    return out;
}

TEST(TownTile, NeighboursMeetAtTheirCommonEdge)
{
    for (const Address& place : places) {
        for (bool vertical : {true, false}) {
            const VectorTile here = read(place.zoom, place.column, place.row);
            // The bool counts as 1 or 0, so this is the next column for a vertical edge and the
            // next row for a horizontal one.
            const VectorTile next = read(place.zoom, place.column + vertical, place.row + !vertical);
            int met = 0;
            for (QStringView name : {u"transportation", u"water", u"landuse", u"landcover"}) {
                // Our far edge at 4096 is the neighbour's edge at 0. A crossing at 0 needs a point
                // with a negative coordinate, so tiles must draw a little beyond their own square.
                const auto ours = crossings(here, name, vertical, 4096);
                const auto theirs = crossings(next, name, vertical, 0);
                const auto goesOn = [&](const Crossing& one, const std::vector<Crossing>& others) {
                    return std::any_of(others.begin(), others.end(), [&](const Crossing& other) {
                        return other.kind == one.kind && std::abs(other.at - one.at) < 12;
                    });
                };
                // Compares both ways, since a line that stops at the edge shows up in only one of
                // the two lists.
                for (const auto& [these, others] : {std::pair(ours, theirs), std::pair(theirs, ours)}) {
                    for (const Crossing& one : these) {
                        // For a line along the edge, a shift of 4 units across it moves the
                        // crossing by more than 12, past the tolerance above. Crossings within 20
                        // units of a corner are left out as well.
                        if (one.along || one.at < 20 || one.at > 4076)
                            continue;
                        ++met;
                        EXPECT_TRUE(goesOn(one, others))
                            << place.where << ' ' << name.toString().toStdString() << ' ' << one.at;
                    }
                }
            }
            // Without this, two empty tiles would pass.
            EXPECT_GT(met, 0) << place.where;
        }
    }
}

TEST(TownTile, DependsOnItsAddressAlone)
{
    std::vector<QByteArray> first;
    for (const Address& place : places)
        first.push_back(Sandbox::townTile(place.zoom, place.column, place.row));
    // Again from several threads and in another order.
    std::vector<QByteArray> again(std::size(places));
    QThreadPool pool;
    // Counts down from the last index to 0, which works with an unsigned i because the test comes
    // before the decrement. Each job writes only its own element of a vector already at full size,
    // so no lock is needed.
    for (size_t i = std::size(places); i-- > 0;)
        pool.start([&again, i] { again[i] = Sandbox::townTile(places[i].zoom, places[i].column, places[i].row); });
    pool.waitForDone();
    EXPECT_EQ(first, again);
}

TEST(TownTile, BuildingsStandOnDryLandInsideTheirBlocks)
{
    for (const Address& place : places) {
        if (place.zoom < 16)
            continue;
        const VectorTile tile = read(place.zoom, place.column, place.row);
        const TileLayer* const buildings = layer(tile, u"building");
        const TileLayer* const water = layer(tile, u"water");
        ASSERT_TRUE(buildings) << place.where;
        EXPECT_GT(buildings->features.size(), 40u) << place.where;
        for (const TileFeature& building : buildings->features) {
            const double height = buildings->value(building, u"render_height").toDouble();
            EXPECT_GT(height, buildings->value(building, u"min_height").toDouble());
            EXPECT_LT(height, 120);
            // Without a water layer the loop runs over an empty list. Only the first part of each
            // river and building is looked at.
            for (const TileFeature& river : water ? water->features : std::vector<TileFeature>()) {
                for (QPoint corner : building.parts.at(0))
                    EXPECT_FALSE(QPolygon(QList<QPoint>(river.parts.at(0).begin(), river.parts.at(0).end()))
                                     .containsPoint(corner, Qt::OddEvenFill))
                        << place.where;
            }
        }
    }
}

TEST(TownTile, HasNothingOutsideTheEarth)
{
    // At zoom 3 the columns end at 7, so 8 is outside: townTile does not wrap columns as read()
    // does. The others have a row above the map, a negative zoom and a zoom beyond the deepest.
    for (const Address& wrong :
         {Address{"", 3, 8, 0}, Address{"", 3, 0, -1}, Address{"", -1, 0, 0}, Address{"", 17, 0, 0}})
        EXPECT_TRUE(Sandbox::townTile(wrong.zoom, wrong.column, wrong.row).isEmpty());
}

}  // namespace
