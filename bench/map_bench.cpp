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

#include <benchmark/benchmark.h>

#include <QElapsedTimer>
#include <QGuiApplication>
#include <QQuickWindow>

using namespace Engine;

namespace {

constexpr int Markers = 300;
constexpr double FrameBudget = 1.0 / 120;
constexpr Vector2d Start{48.85831, 2.294475};

class TownSource : public TileSource {
public:
    void fetch(const TileId& id, Receiver receiver) override
    {
        receiver({TileAnswer::Found, Sandbox::townTile(id.zoom, id.column, id.row)});
    }
};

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
        camera->transform.setLocalPosition(camera->transform.forward() * -600);
        map->setSource(std::make_shared<TownSource>());
        map->initialize(Start, 16);
        QObject::connect(
            &window, &QQuickWindow::beforeSynchronizing, &window, [this] { sync.start(); }, Qt::DirectConnection);
        QObject::connect(
            &window, &QQuickWindow::afterSynchronizing, &window, [this] { synced = sync.nsecsElapsed(); },
            Qt::DirectConnection);
        window.show();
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

Stage& stage()
{
    static Stage* const stage = new Stage;
    return *stage;
}

void moveMap(benchmark::State& state, bool moving)
{
    double sum = 0;
    int step = 0;
    for (auto _ : state) {
        step += moving;
        const double seconds = stage().frame(1e-6 * (step % 200));
        state.SetIterationTime(seconds);
        sum += seconds;
    }
    state.counters["buildings"] = stage().buildings();
    state.counters["markers"] = double(stage().markers.size());
    state.counters["share of a 120 Hz frame"] = sum / double(state.iterations()) / FrameBudget;
}

}  // namespace

int main(int argc, char** argv)
{
    QGuiApplication application(argc, argv);
    benchmark::Initialize(&argc, argv);
    benchmark::RegisterBenchmark("Map/still", moveMap, false)
        ->UseManualTime()
        ->Unit(benchmark::kMillisecond)
        ->Iterations(60);
    benchmark::RegisterBenchmark("Map/moving", moveMap, true)
        ->UseManualTime()
        ->Unit(benchmark::kMillisecond)
        ->Iterations(60);
    benchmark::RegisterBenchmark("Map/moving with markers",
                                 [](benchmark::State& state) {
                                     if (stage().markers.empty())
                                         stage().addMarkers();
                                     moveMap(state, true);
                                 })
        ->UseManualTime()
        ->Unit(benchmark::kMillisecond)
        ->Iterations(60);
    benchmark::RunSpecifiedBenchmarks();
    Scene::instance().clear();
    return 0;
}
