/*
 * Tests the way from the bytes of a vector tile to triangles: decodeTile reads the layers,
 * triangulate cuts outlines into triangles, and buildMesh makes vertices, features and texts.
 * Small tiles are put together by hand with bytes, layerWith and shaped, larger ones come from the
 * sandbox town. Much of it feeds in broken or oversized input, which must be refused, cut short or
 * drawn in part within set limits.
 */
#include "engine/map/tile_mesh.h"
#include "engine/map/triangulate.h"
#include "engine/map/vector_tile.h"
#include "sandbox/town/town_tile.h"
#include "tests/support/log.h"

#include <gtest/gtest.h>

using namespace Engine;

namespace {

// Shorthand for protobuf: one field with bytes in it.
QByteArray bytes(int field, const QByteArray& content)
{
    // The key is the field number shifted by three, plus 2 for content with a length, so field 3
    // gives 26. The length takes a single byte here, so content must stay below 128 bytes.
    return char(field << 3 | 2) + QByteArray(1, char(content.size())) + content;
}

// Puts more behind the feature. Keys and values passed this way come after the tags that point to
// them, so the decoder cannot resolve tags while it reads the feature.
QByteArray layerWith(const QByteArray& feature, const QByteArray& more = {})
{
    return bytes(3, bytes(1, "road") + bytes(2, feature) + more);
}

// Type 2 is a line, 3 a polygon.
QByteArray shaped(char type, const QByteArray& geometry, const QByteArray& tags = {})
{
    // Without tags the field is left out altogether rather than written empty.
    return (tags.isEmpty() ? QByteArray() : bytes(2, tags)) + QByteArray("\x18", 1) + QByteArray(1, type)
           + bytes(4, geometry);
}

// The length is given because the last byte is zero and would be lost if the text were measured up
// to its end.
const QByteArray line("\x09\x02\x02\x12\x04\x04\x06\x00", 8);  // from 1,1 on to 3,3 and 6,3

TEST(VectorTile, ReadsShapesAndTags)
{
    const TileDecoding tile =
        decodeTile(layerWith(shaped(2, line, QByteArray("\0\0", 2)), bytes(3, "class") + bytes(4, bytes(1, "lane"))));
    ASSERT_TRUE(tile) << tile.error.toStdString();
    const TileLayer& layer = tile.tile.layers.at(0);
    EXPECT_EQ(layer.value(layer.features.at(0), u"class").toString(), "lane");
    // Asking for a key that the layer lacks gives an invalid value, not an error.
    EXPECT_FALSE(layer.value(layer.features.at(0), u"name").isValid());
    EXPECT_EQ(layer.features[0].parts.at(0), (std::vector<QPoint>{{1, 1}, {3, 3}, {6, 3}}));
}

TEST(VectorTile, RefusesWhatCannotBe)
{
    const struct {
        const char* fault;
        QByteArray tile;
    } cases[] = {
        {"no protobuf", "hello, this is text"},
        {"a length beyond the end", QByteArray("\x1a\x7f\x0a", 3)},
        {"a number that never ends", QByteArray("\x1a\xff\xff\xff\xff\xff\xff\xff\xff\xff\xff\xff\x01", 13)},
        {"a tag without its value", layerWith(shaped(2, line, QByteArray("\0", 1)))},
        {"a tag beyond the keys", layerWith(shaped(2, line, QByteArray("\x05\x05", 2)))},
        {"more points than bytes", layerWith(shaped(2, QByteArray("\x09\x02\x02\xfa\xff\xff\xff\x0f\x02\x02", 10)))},
        {"a line without a beginning", layerWith(shaped(2, QByteArray("\x0a\x02\x02", 3)))},
        {"a closed line", layerWith(shaped(2, line + QByteArray("\x0f", 1)))},
        {"a command of its own", layerWith(shaped(2, QByteArray("\x0b\x02\x02", 3)))},
        {"a point beyond reach", layerWith(shaped(2, QByteArray("\x09\xff\xff\xff\xff\x0f\x02", 7)))},
        {"no extent", layerWith(shaped(2, line), QByteArray("\x28\x00", 2))},
        {"a later version", layerWith(shaped(2, line), QByteArray("\x78\x03", 2))},
    };
    for (const auto& one : cases) {
        const TileDecoding decoding = decodeTile(one.tile);
        EXPECT_FALSE(decoding) << one.fault;
        // A refused tile must not leave behind the layers that were read before the fault.
        EXPECT_TRUE(decoding.tile.layers.empty()) << one.fault;
    }
}

TEST(VectorTile, SurvivesACutAtAnyPlace)
{
    const QByteArray whole = Sandbox::townTile(16, 33185, 22544).left(6000);
    // Tries up to 858 lengths: 0, 7, 14 and so on. A cut between two fields can leave a valid
    // tile, so the outcome is not checked. What decodes must also go through buildMesh without a
    // crash.
    for (qsizetype size = 0; size < whole.size(); size += 7) {
        const TileDecoding decoding = decodeTile(QByteArrayView(whole).first(size));
        if (decoding)
            buildMesh(decoding.tile, {16, 33185, 22544}, {});
    }
    // No bytes at all are a valid tile without layers.
    EXPECT_TRUE(decodeTile({}));
}

TEST(Triangulation, CoversTheOutlineWithoutItsHoles)
{
    const Ring square{{0, 0}, {10, 0}, {10, 10}, {0, 10}};
    // The areas are outline minus holes. The L is 10 * 4 + 4 * 6 = 64, the comb 81 - 14 - 7 = 60,
    // and the hole behind another leaves 100 - 8 - 4 - 0.5 = 87.5.
    const struct {
        const char* shape;
        std::vector<Ring> rings;
        double area;
    } cases[] = {
        {"square", {square}, 100},
        {"other way round", {{{0, 10}, {10, 10}, {10, 0}, {0, 0}}}, 100},
        {"L", {{{0, 0}, {10, 0}, {10, 4}, {4, 4}, {4, 10}, {0, 10}}}, 64},
        {"comb",
         {{{0, 0}, {9, 0}, {9, 9}, {7, 9}, {7, 2}, {5, 2}, {5, 9}, {3, 9}, {3, 2}, {2, 2}, {2, 9}, {0, 9}}},
         60},
        {"one hole", {square, {{2, 2}, {2, 5}, {5, 5}, {5, 2}}}, 91},
        {"two holes side by side", {square, {{1, 4}, {1, 6}, {3, 6}, {3, 4}}, {{6, 4}, {6, 6}, {8, 6}, {8, 4}}}, 92},
        {"holes above each other", {square, {{4, 1}, {4, 3}, {6, 3}, {6, 1}}, {{4, 6}, {4, 8}, {6, 8}, {6, 6}}}, 92},
        {"a hole behind another",
         {square,
          {{6, 3}, {6, 7}, {8, 7}, {8, 3}},
          {{2, 4}, {2, 6}, {4, 6}, {4, 4}},
          {{4.5, 4.5}, {4.5, 5.5}, {5, 5.5}, {5, 4.5}}},
         87.5},
        {"two cuts to one corner",
         {{{4140, -17}, {4160, 28}, {4160, 42}, {4084, 54}, {4073, -19}},
          {{4089, -3}, {4093, 29}, {4103, 28}, {4101, -5}},
          {{4117, -4},
           {4119, 26},
           {4123, 26},
           {4123, 18},
           {4133, 16},
           {4129, 9},
           {4126, 10},
           {4123, 3},
           {4126, 2},
           {4124, -4}}},
         4339},
        {"a hole that touches",
         {{{2010, 307}, {1979, 338}, {1957, 327}, {1952, 337}, {1939, 330}, {1960, 289}},
          {{1957, 327}, {1965, 330}, {1969, 318}, {1962, 316}}},
         1811},
        {"points on one edge", {{{0, 0}, {5, 0}, {10, 0}, {10, 10}, {0, 10}}}, 100},
        {"no area", {{{0, 0}, {5, 0}, {10, 0}}}, 0},
    };
    for (const auto& one : cases) {
        Ring points;
        // The triangles index the points of all rings in sequence, so the rings are joined in the
        // same order here.
        for (const Ring& ring : one.rings)
            points.insert(points.end(), ring.begin(), ring.end());
        // triangulate counts this down through a reference. Something must be left, or the result
        // may be the shortened one that the next test looks at.
        qint64 steps = 10'000;
        const std::vector<quint32> triangles = triangulate(one.rings, steps);
        EXPECT_GT(steps, 0) << one.shape;
        double area = 0;
        for (size_t i = 0; i < triangles.size(); i += 3) {
            const double part =
                doubleArea({points.at(triangles[i]), points.at(triangles[i + 1]), points.at(triangles[i + 2])}) / 2;
            // Each triangle must turn the same way, even for an outline given the other way round.
            // Otherwise negative parts could cancel out overlaps in the sum.
            EXPECT_GE(part, 0) << one.shape;
            area += part;
        }
        EXPECT_NEAR(area, one.area, 0.5) << one.shape;
    }
}

TEST(Triangulation, EndsWhenItsStepsAreUsedUp)
{
    Ring star;
    // The angle i / 318.4 makes about one full turn over 2000 points, which jump between radius
    // 1000 and 100.
    for (int i = 0; i < 2000; ++i)
        star.emplace_back((i % 2 ? 100 : 1000) * std::cos(i / 318.4), (i % 2 ? 100 : 1000) * std::sin(i / 318.4));
    qint64 steps = 5000;
    // An outline of n points takes n - 2 triangles, here 1998 with 5994 indices. That number has
    // no room for the hole's points, so the hole is given up and the outline still filled.
    EXPECT_EQ(triangulate({star, {{0, 0}, {0, 9}, {9, 0}}}, steps).size(), 3 * (star.size() - 2));
    // The count may drop below zero, as a piece of work that has begun is finished, but not by
    // more than this bound.
    EXPECT_GT(steps, -10'000);
}

// A few hundred bytes on the wire can stand for each of these.
TEST(TileMesh, ATileBeyondAllMeasureIsDrawnInPart)
{
    const TileId id{14, 8298, 5634};
    const std::vector<QPoint> square{{0, 0}, {4000, 0}, {4000, 4000}, {0, 4000}};
    TileFeature lake{.type = TileFeature::Polygon, .parts = {square}};
    // Sets small holes in 120 columns. The last row starts at 10 + 133 * 29 = 3867 and each hole
    // is 9 wide, so they stay inside the square and do not touch.
    for (int i = 0; i < 16'000; ++i) {
        const QPoint at(10 + i % 120 * 30, 10 + i / 120 * 29);
        lake.parts.push_back({at, at + QPoint(0, 9), at + QPoint(9, 0)});
    }
    const TileMesh water = buildMesh({{{.name = "water", .features = {lake}}}}, id, {});
    // With every hole kept there would be at least 48,004 points, so these bounds show that some
    // holes are cut out and the rest skipped.
    EXPECT_GT(water.vertices.size(), 10'000u);
    EXPECT_LT(water.vertices.size(), 13'000u) << "holes are left out";

    TestSupport::expectLog(QStringLiteral("14/8298/5634 holds more than can be drawn"));
    const TileFeature wood{.type = TileFeature::Point, .parts = {std::vector<QPoint>(100'000, QPoint(5, 5))}};
    const VectorTile forest{{{.name = "tree", .features = {wood}}}};
    // The limit comes to less than 16 vertices for each of the 100,000 trees.
    EXPECT_LT(buildMesh(forest, id, {}).vertices.size(), 1'600'000u);

    // The flag is set before the build starts, so no vertices may come out at all.
    const std::atomic<bool> isGivenUp = true;
    EXPECT_TRUE(buildMesh(forest, id, {}, &isGivenUp).vertices.empty());
    // Each layer is empty and takes two bytes, so the number of layers has to be limited apart
    // from their content.
    EXPECT_FALSE(decodeTile(QByteArray("\x1a\0", 2).repeated(400'000))) << "layers without end";
}

TEST(TileMesh, DrawsAndNamesStreetsOnly)
{
    const struct {
        const char* kind;
        const char* brunnel;
        bool isDrawn;
    } cases[] = {{"minor", "", true},
                 {"primary", "bridge", true},
                 {"primary", "tunnel", false},
                 {"rail", "", false},
                 {"ferry", "", false}};
    for (const auto& one : cases) {
        TileLayer ways{.name = "transportation",
                       .keys = {"class", "brunnel", "name"},
                       .values = {one.kind, one.brunnel, "A name"}};
        ways.features.push_back({.type = TileFeature::Line, .tags = {0, 0, 1, 1, 2, 2}, .parts = {{{0, 0}, {900, 0}}}});
        // The same way goes into a second layer for names, so drawing and naming are judged on
        // equal tags.
        TileLayer names = ways;
        names.name = "transportation_name";
        const TileMesh mesh = buildMesh({{ways, names}}, {14, 8298, 5634}, {});
        EXPECT_EQ(!mesh.indices.empty(), one.isDrawn) << one.kind << one.brunnel;
        // isDrawn counts as 1 or 0 here: a drawn street has exactly one text, the others none.
        EXPECT_EQ(mesh.texts.size(), one.isDrawn) << one.kind << one.brunnel;
    }
}

TEST(TileMesh, HoldsEveryBuildingWithItsHeight)
{
    const TileDecoding tile = decodeTile(Sandbox::townTile(16, 33185, 22544));
    ASSERT_TRUE(tile);
    const TileMesh mesh = buildMesh(tile.tile, {16, 33185, 22544}, {});
    size_t buildings = 0;
    for (const TileLayer& layer : tile.tile.layers)
        buildings += layer.name == u"building" ? layer.features.size() : 0;
    EXPECT_EQ(mesh.features.size(), buildings);
    // Stops at the first bad index, since the loop below uses the indices to look up vertices.
    for (quint32 index : mesh.indices)
        ASSERT_LT(index, mesh.vertices.size());
    for (const MeshFeature& feature : mesh.features) {
        float top = 0;
        // Each feature owns a run of indices, and the highest vertex in it must match the stored
        // top exactly.
        for (quint32 i = feature.firstIndex; i < feature.firstIndex + feature.indexCount; ++i)
            top = std::max(top, mesh.vertices[mesh.indices[i]].height);
        EXPECT_EQ(top, feature.top);
    }
}

}  // namespace
