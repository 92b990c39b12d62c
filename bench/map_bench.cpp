// What a moving map costs the main thread: the engine's frame, and the time it waits while its items hand their changes
// to the renderer. Needs a display (xvfb-run does); drawing itself is not counted. 120 frames a second leave 8.33 ms
// each.
#include "engine/async/main_loop.h"
#include "engine/map/camera.h"
#include "engine/map/map_view.h"
#include "engine/map/tile_mesh.h"
#include "engine/map/world_place.h"
#include "engine/object/scene.h"
#include "engine/ui/look/image.h"
#include "sandbox/town/town_tile.h"

#include <QElapsedTimer>
#include <QGuiApplication>
#include <QQuickWindow>

#include <cstdio>

using namespace Engine;

namespace {

// The index of a marker is also its hue in addMarkers, and QColor takes hues up to 359, so this
// can't go above 360.
constexpr int Markers = 300;
constexpr int Frames = 60;
constexpr Vector2d Start{48.85831, 2.294475};

class TownSource : public TileSource {
public:
    void fetch(const TileId& id, Receiver receiver) override
    {
        // The tile is made and handed over within the call, so no download or disk has a part in
        // the times.
        receiver({TileAnswer::Found, Sandbox::townTile(id.zoom, id.column, id.row)});
    }
};

// Holds a window with a map and a tilted camera. The constructor returns once the map's tiles are
// idle, so that frame() measures a settled map; addMarkers may follow at any time and makes the
// later frames dearer.
class Stage {
public:
    Stage()
    {
        window.resize(1080, 2300);
        Scene::instance().setStage(window.contentItem());
        map = Scene::instance().add(new MapView, nullptr);
        map->setStretched(true);
        camera = Scene::instance().add(new Camera, nullptr);
        camera->setFieldOfView(40);
        camera->transform.setLocalEuler({60, 0, 0});
        // The direction depends on the tilt set just before. Going back 600 units along it leaves
        // the camera looking at the point where it stood.
        camera->transform.setLocalPosition(camera->transform.forward() * -600);
        map->setSource(std::make_shared<TownSource>());
        map->initialize(Start, 16);
        // With a threaded render loop these signals come from the render thread while the main
        // thread waits. Direct connections read the clock at that very moment; queued ones would
        // run after the wait is over.
        QObject::connect(
            &window, &QQuickWindow::beforeSynchronizing, &window, [this] { sync.start(); }, Qt::DirectConnection);
        QObject::connect(
            &window, &QQuickWindow::afterSynchronizing, &window, [this] { synced = sync.nsecsElapsed(); },
            Qt::DirectConnection);
        window.show();
        // Runs at least 200 frames, and more until no tile is outstanding.
        for (int i = 0; i < 200 || !map->tiles().isIdle(); ++i) {
            MainLoop::instance().frame();
            QCoreApplication::processEvents();
        }
    }

    void addMarkers()
    {
        for (int i = 0; i < Markers; ++i) {
            auto* const place = new WorldPlace;
            place->setSizeDelta({96, 120});
            place->setPivot({0.5, 0});
            auto* const picture = new Image(place);
            picture->setStretched(true);
            picture->setColor(QColor::fromHsv(i, 160, 230));
            Scene::instance().add(place, map);
            markers.push_back(place);
            // Lays out 15 rows of 20 around the start: marker 0 is at -7 and -10 steps, marker 299
            // at +7 and +9. A spot has the same index as its marker, which frame() relies on.
            spots.push_back({Start.x + (i / 20 - 7) * 0.00022, Start.y + (i % 20 - 10) * 0.00022});
        }
    }

    int buildings() const
    {
        int count = 0;
        for (const TileStore::Mesh& mesh : map->tiles().meshes())
            count += int(mesh->features.size());
        return count;
    }

    // Seconds of the main thread for one frame.
    double frame(double moved)
    {
        QElapsedTimer timer;
        timer.start();
        map->setView({Start.x + moved, Start.y + moved}, 16.2f);
        for (size_t i = 0; i < markers.size(); ++i)
            markers[i]->transform.setPosition(map->toWorld(spots[i]) + QVector3D(0, 10, 0));
        MainLoop::instance().frame();
        const qint64 own = timer.nsecsElapsed();
        // Set to zero first, so that a grab without a hand-over doesn't count the one before. Of
        // the grab itself only the hand-over is added, as the engine's own time was taken already.
        synced = 0;
        window.grabWindow();
        return double(own + synced) * 1e-9;
    }

    QQuickWindow window;
    MapView* map;
    Camera* camera;
    std::vector<WorldPlace*> markers;
    std::vector<Vector2d> spots;
    QElapsedTimer sync;
    qint64 synced = 0;
};

// The mean of a frame while the map moves by so many degrees a frame.
double milliseconds(Stage& stage, double step)
{
    double sum = 0;
    // The offset counts from the start and not from the last frame: with a step of 1e-6 the frames
    // go from 0 to 0.000059 degrees, and the next run begins at the start again.
    for (int i = 0; i < Frames; ++i)
        sum += stage.frame(step * i);
    return sum / Frames * 1000;
}

}  // namespace

int main(int argc, char** argv)
{
    QGuiApplication application(argc, argv);
    Stage stage;
    // Both are measured before the markers exist. The later run uses the same step, so its
    // difference from the second is what the markers cost.
    const double still = milliseconds(stage, 0), moving = milliseconds(stage, 1e-6);
    stage.addMarkers();
    std::printf("a frame of a map of %d buildings: %.2f ms still, %.2f ms moving, %.2f ms moving with %d markers\n",
                stage.buildings(), still, moving, milliseconds(stage, 1e-6), Markers);
    // The scene's objects go while the window they are shown in still exists; the stage is
    // destroyed only after this.
    Scene::instance().clear();
    return 0;
}
