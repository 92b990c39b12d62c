// Shows the town on the map, for whoever works on either:
//   map_viewer [--save FILE] [latitude longitude zoom pitch yaw [with-markers]]
// Drag moves the map, the wheel zooms, with Shift it turns, with Ctrl it tilts.
#include "engine/async/clock.h"
#include "engine/async/main_loop.h"
#include "engine/map/camera.h"
#include "engine/map/map_view.h"
#include "engine/map/world_drawing.h"
#include "engine/map/world_place.h"
#include "engine/object/scene.h"
#include "engine/ui/look/panel.h"
#include "sandbox/town/town_tile.h"

#include <QGuiApplication>
#include <QMouseEvent>
#include <QQuickWindow>
#include <QThreadPool>
#include <QTimer>

using namespace Engine;

namespace {

// Tiles are drawn on the thread pool, so several can be in work at once, and the receiver is
// called from a worker thread. The answer is Found even when the tile is empty.
class TownSource : public TileSource {
public:
    void fetch(const TileId& id, Receiver receiver) override
    {
        // fetch() returns without waiting for the work, so the job keeps its own copy of the id
        // and takes over the receiver.
        QThreadPool::globalInstance()->start([id, receiver = std::move(receiver)] {
            receiver({TileAnswer::Found, Sandbox::townTile(id.zoom, id.column, id.row)});
        });
    }
    int maximumZoom() const override { return Sandbox::TownMaximumZoom; }
};

// Dragging and zooming change the map's view and leave the camera's distance alone; turning and
// tilting change m_yaw and m_pitch, which take effect through aim().
class Viewer : public QQuickWindow {
public:
    Viewer(Vector2d centre, float zoom, float pitch, float yaw) : m_pitch(pitch), m_yaw(yaw)
    {
        resize(1080, 2300);
        Scene::instance().setStage(contentItem());
        m_map = Scene::instance().add(new MapView, nullptr);
        m_map->setStretched(true);
        m_camera = Scene::instance().add(new Camera, nullptr);
        m_camera->setFieldOfView(40);
        m_map->setSource(std::make_shared<TownSource>());
        m_map->initialize(centre, int(zoom));
        // initialize() gets the whole zoom, 17 for 17.5, and this call then sets the exact one.
        m_map->setView(centre, zoom);
        aim();
    }
    MapView* map() const { return m_map; }

    // Pins, a line and a model, to see how they stand among the buildings.
    void addThings()
    {
        std::vector<QVector3D> way;
        for (int i = 0; i < 24; ++i) {
            // x is latitude and y longitude, as main() passes them. Sine and cosine scatter the
            // pins the same way on each run; the first lands at +0.0004, +0.0006.
            const Vector2d at{m_map->centre().x + 0.0009 * std::sin(i * 2.1) + 0.0004,
                              m_map->centre().y + 0.0006 * std::cos(i * 1.3)};
            auto* const place = new WorldPlace;
            place->setSizeDelta({96, 96});
            place->setPivot({0.5, 0});
            auto* const pin = new Panel(place);
            pin->setStretched(true);
            pin->setColor(QColor::fromHsv(i * 15, 170, 225));
            pin->setRadius(48);
            place->transform.setPosition(m_map->toWorld(at) + QVector3D(0, 10, 0));
            place->transform.setLocalScale(QVector3D(2, 2, 2));
            Scene::instance().add(place, m_map);
            if (i % 8 == 0)
                way.push_back(m_map->toWorld(at) + QVector3D(0, 1, 0));
        }
        Scene::instance().add(new WorldLine, m_map)->setPoints(way);
        auto* const model = Scene::instance().add(new WorldModel, m_map);
        // A pyramid of four side triangles without a base; scaled by 18 it is 36 wide and 54 high.
        model->setMesh({{-1, 0, -1}, {1, 0, -1}, {1, 0, 1}, {-1, 0, 1}, {0, 3, 0}},
                       {0, 1, 4, 1, 2, 4, 2, 3, 4, 3, 0, 4}, QColor(0xf2, 0xb1, 0x34));
        model->transform.setLocalScale({18, 18, 18});
        model->transform.setPosition(m_map->toWorld({m_map->centre().x - 0.0004, m_map->centre().y}));
    }

protected:
    void mousePressEvent(QMouseEvent* event) override { m_last = event->position(); }
    void mouseMoveEvent(QMouseEvent* event) override
    {
        const Lens lens = m_camera->lens();
        // Mouse y runs down, so it is turned over for the lens. The step from the new point back
        // to the old one becomes the new centre, which makes the ground follow the pointer.
        const auto from = lens.toPlane({m_last.x(), height() - m_last.y()});
        const auto to = lens.toPlane({event->position().x(), height() - event->position().y()});
        // Without a point on the plane for both positions the view stays, but m_last still moves
        // on, so the next step does not jump.
        if (from && to)
            m_map->setView(m_map->toGeo(*from - *to));
        m_last = event->position();
    }
    void wheelEvent(QWheelEvent* event) override
    {
        // 120 is one notch. Both axes are summed because some platforms report a wheel turned with
        // Shift as horizontal.
        const float steps = float(event->angleDelta().y() + event->angleDelta().x()) / 120;
        if (event->modifiers() & Qt::ShiftModifier)
            m_yaw += steps * 5;
        else if (event->modifiers() & Qt::ControlModifier)
            m_pitch = std::clamp(m_pitch + steps * 2, 15.f, 90.f);
        else
            m_map->setView(m_map->centre(), std::clamp(m_map->zoom() + steps * 0.2f, 2.f, 21.f));
        aim();
    }

private:
    void aim()
    {
        // The rotation goes first because forward() depends on it; the camera is then set 600 back
        // from the origin, looking at it.
        m_camera->transform.setLocalEuler({m_pitch, m_yaw, 0});
        m_camera->transform.setLocalPosition(m_camera->transform.forward() * -600);
    }

    MapView* m_map;
    Camera* m_camera;
    float m_pitch;
    float m_yaw;
    QPointF m_last;
};

}  // namespace

int main(int argc, char** argv)
{
    QGuiApplication application(argc, argv);
    QStringList arguments = application.arguments().mid(1);
    QString picture;
    // Removing these two lets the numbers be counted from 0 with or without a picture.
    if (arguments.size() > 1 && arguments[0] == QLatin1String("--save")) {
        picture = arguments[1];
        arguments.remove(0, 2);
    }
    const auto number = [&](int i, double otherwise) {
        return i < arguments.size() ? arguments[i].toDouble() : otherwise;
    };
    Viewer viewer({number(0, 48.85831), number(1, 2.294475)}, float(number(2, 17.5)), float(number(3, 40)),
                  float(number(4, 0)));
    // A sixth argument turns the markers on, whatever its text.
    if (arguments.size() > 5)
        viewer.addThings();
    viewer.show();

    QTimer frames;
    int still = 0;
    // Counts frames in a row without tile work; loading sets it back to 0. At 8 ms a frame, 60 are
    // about half a second, and testing for exactly 60 takes the picture once.
    QObject::connect(&frames, &QTimer::timeout, &viewer, [&] {
        MainLoop::instance().frame();
        still = viewer.map()->tiles().isIdle() ? still + 1 : 0;
        if (!picture.isEmpty() && still == 60) {
            viewer.grabWindow().save(picture);
            application.quit();
        }
    });
    frames.start(8);
    const int result = application.exec();
    // Runs while the window and the application still exist, since both are destroyed on return.
    Scene::instance().clear();
    return result;
}
