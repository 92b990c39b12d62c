/*
 * Checks which place names appear on the map, frame by frame. Each test builds a TileMesh, then
 * repeats arrange and finishPainting on one MapNames and reads shown() afterwards. The names kept
 * from earlier frames matter, so the same object has to live through the whole run.
 */
#include "engine/map/lens.h"
#include "engine/map/map_names.h"
#include "engine/map/tile_mesh.h"
#include "engine/map/vector_tile.h"
#include "sandbox/town/town_tile.h"
#include "tests/support/loop.h"

#include <QHash>

using namespace Engine;

namespace {

constexpr int Frames = 240;

// The names of a tile whose places lie in a row below each other.
std::shared_ptr<TileMesh> meshOf(const QStringList& names)
{
    VectorTile tile;
    TileLayer& layer = tile.layers.emplace_back();
    layer.name = QStringLiteral("place");
    layer.keys = {QStringLiteral("name")};
    for (const QString& name : names) {
        TileFeature& feature = layer.features.emplace_back();
        feature.type = TileFeature::Point;
        // values.size() is still the index of this name, as the name is appended last. With four
        // names the places get y = 0, 1000, 2000 and 3000.
        feature.parts = {{{2000, int(layer.values.size()) * 4000 / int(names.size())}}};
        // A tag is a pair of key index and value index. Appending the value before this line would
        // make the index one too large.
        feature.tags = {0, quint32(layer.values.size())};
        layer.values.push_back(name);
    }
    return std::make_shared<TileMesh>(buildMesh(tile, {16, 33185, 22544}, {}));
}

TEST(MapNames, AreNotPaintedWithoutMeasure)
{
    // A single name of 100,000 letters is dropped while the mesh is built, before MapNames sees
    // it.
    EXPECT_TRUE(meshOf({QStringLiteral("x").repeated(100'000)})->texts.empty());

    QStringList many;
    for (int i = 0; i < 1000; ++i)
        many += QStringLiteral("Place %1").arg(i);
    const auto mesh = meshOf(many);
    MapNames names;
    names.setSize({1080, 2300});
    QMatrix4x4 toItem;
    toItem.scale(0.25f, 0.5f);
    for (int frame = 0; frame < 6; ++frame) {
        names.arrange({{mesh, toItem}}, 10, 1.f / 60);
        names.finishPainting();
    }
    EXPECT_GT(names.shown().size(), 10u);
    // Of the thousand names at most 300 may be painted over the six frames.
    EXPECT_LE(names.painted(), 300);
}

TEST(MapNames, StayWhileTheMapMovesAndNeverLieOverEachOther)
{
    const TileId id{16, 33185, 22544};
    const TileDecoding decoding = decodeTile(Sandbox::townTile(id.zoom, id.column, id.row));
    const auto mesh = std::make_shared<TileMesh>(buildMesh(decoding.tile, id, {}));
    MapNames names;
    names.setSize({1080, 2300});

    QHash<QString, int> lastSeen;
    size_t most = 0;
    QMatrix4x4 toItem;
    for (int frame = 0; frame < Frames; ++frame) {
        // The tile lies flat under the screen and slides by.
        toItem.setToIdentity();
        // The move comes before the scale in code, so it applies last and counts in item pixels,
        // not in scaled tile units.
        toItem.translate(-300 - float(frame), -100 - float(frame) / 2);
        toItem.scale(0.7f);
        names.arrange({{mesh, toItem}}, 10, 1.f / 60);
        names.finishPainting();
        const auto shown = names.shown();
        most = std::max(most, shown.size());
        for (size_t i = 0; i < shown.size(); ++i) {
            // A name not seen before gets 0, one from the previous frame 1. A gap of 2 to 60
            // frames counts as flicker, a longer one as a proper return.
            const int gone = frame - lastSeen.value(shown[i].text, frame);
            EXPECT_TRUE(gone <= 1 || gone > 60) << shown[i].text.toStdString() << " flickers in frame " << frame;
            lastSeen[shown[i].text] = frame;
            for (size_t other = 0; other < i; ++other) {
                // Names that are fading may overlap, so the distance is checked just for pairs
                // that are both fully visible.
                if (shown[i].opacity > 0.99 && shown[other].opacity > 0.99)
                    EXPECT_GT(QLineF(shown[i].middle, shown[other].middle).length(), 20);
            }
        }
    }
    // Without this the checks above would pass with no names at all.
    EXPECT_GT(most, 5u);

    // A landmark rises on the upper half while the map stands still.
    const QRectF landmark(0, 0, 1080, 1150);
    // Runs thirty frames, half a second, before it counts, so that names can fade in or out.
    // toItem keeps the position of the last frame above.
    const auto namesOnIt = [&] {
        for (int frame = 0; frame < 30; ++frame) {
            names.arrange({{mesh, toItem}}, 10, 1.f / 60);
            names.finishPainting();
        }
        return std::ranges::count_if(names.shown(), [&](const auto& name) { return landmark.contains(name.middle); });
    };
    // Some names must lie there first, or the zero below would prove nothing.
    ASSERT_GT(namesOnIt(), 0);
    names.keepOff({landmark});
    EXPECT_EQ(namesOnIt(), 0);
}

}  // namespace
