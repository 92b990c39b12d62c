#include "engine/map/world_place.h"

#include "engine/async/main_loop.h"
#include "engine/map/world.h"

#include <cmath>

namespace Engine {
namespace {

// Seen from straight above all are equally far: then the lower ones on the screen count as nearer.
constexpr float Lean = 0.01f;

}  // namespace

WorldPlace::WorldPlace(QQuickItem* parent) : Behaviour(parent) {}

WorldPlace::~WorldPlace() { std::erase(World::instance().m_places, this); }

void WorldPlace::onEnabled()
{
    Behaviour::onEnabled();
    World::instance().m_places.push_back(this);
    conceal();  // not drawn where it was before, until the next world phase places it
}

void WorldPlace::onDisabled()
{
    std::erase(World::instance().m_places, this);
    m_onScreen = m_seen = false;
    Behaviour::onDisabled();
}

const Camera* WorldPlace::camera() const
{
    if (!m_camera)
        return Camera::main();
    const Camera* const own = m_camera->get();
    return own && own->isSeeing() ? own : nullptr;
}

void WorldPlace::conceal()
{
    m_view.reset();
    object()->setVisible(false);
}

bool WorldPlace::project(const Lens& lens, const QRectF& outer, bool drawing)
{
    Behaviour* const shown = object();
    const View view{lens,
                    transform.position(),
                    transform.scale().x() / float(m_unitsPerWorldUnit),
                    outer,
                    shown->size(),
                    shown->transformOriginPoint(),
                    m_order,
                    drawing && shown->isActive()};
    if (m_view == view)
        return false;
    m_view = view;
    const QVector3D screen = lens.toScreen(view.position);
    const float depth = screen.z();
    m_depth = depth + Lean * QVector3D::dotProduct(view.position - lens.position(), lens.up());
    m_onScreen = false;
    if (depth > 0) {
        const QRectF window(QPointF(), lens.screen());
        const qreal ratio = outer.width() / window.width();  // layout units a window pixel
        const qreal scale = lens.pixelsAt(depth) * ratio * view.scale;
        const QPointF at(outer.x() + screen.x() * ratio, outer.y() + (window.height() - screen.y()) * ratio);
        const QRectF area(at - view.pivot * scale, view.size * scale);
        m_onScreen = area.intersects(outer) || outer.contains(at);
        if (m_onScreen) {
            shown->QQuickItem::setPosition(at - view.pivot);
            // A change that nobody can see would cost a new drawing of all its pictures.
            if (std::abs(shown->scale() - scale) > scale * 1e-3)
                shown->setScale(scale);
        }
    }
    shown->setVisible(m_onScreen && view.isDrawn);
    return true;
}

void WorldPlace::tell()
{
    if (m_onScreen == m_seen || !isLive())
        return;
    m_seen = m_onScreen;
    MainLoop::guarded("visibility", [this] { (m_seen ? becameVisible : becameInvisible).raise(); });
}

}  // namespace Engine
