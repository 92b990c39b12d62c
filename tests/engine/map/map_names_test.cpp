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
        toItem.translate(-300 - float(frame), -100 - float(frame) / 2);
        toItem.scale(0.7f);
        names.arrange({{mesh, toItem}}, 10, 1.f / 60);
        names.finishPainting();
        const auto shown = names.shown();
        most = std::max(most, shown.size());
        for (size_t i = 0; i < shown.size(); ++i) {
            const int gone = frame - lastSeen.value(shown[i].text, frame);
            EXPECT_TRUE(gone <= 1 || gone > 60) << shown[i].text.toStdString() << " flickers in frame " << frame;
            lastSeen[shown[i].text] = frame;
            for (size_t other = 0; other < i; ++other) {
                if (shown[i].opacity > 0.99 && shown[other].opacity > 0.99)
                    EXPECT_GT(QLineF(shown[i].middle, shown[other].middle).length(), 20);
            }
        }
    }
    EXPECT_GT(most, 5u);

    // A landmark rises on the upper half while the map stands still.
    const QRectF landmark(0, 0, 1080, 1150);
    const auto namesOnIt = [&] {
        for (int frame = 0; frame < 30; ++frame) {
            names.arrange({{mesh, toItem}}, 10, 1.f / 60);
            names.finishPainting();
        }
        return std::ranges::count_if(names.shown(), [&](const auto& name) { return landmark.contains(name.middle); });
    };
    ASSERT_GT(namesOnIt(), 0);
    names.keepOff({landmark});
    EXPECT_EQ(namesOnIt(), 0);
}

}  // namespace
