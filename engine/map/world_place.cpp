#include "engine/map/world_place.h"

#include "engine/async/main_loop.h"
#include "engine/map/world.h"

#include <cmath>

namespace Engine {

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

void WorldPlace::conceal() { object()->setVisible(false); }

void WorldPlace::project(const Lens& lens, bool drawing)
{
    Behaviour* const shown = object();
    const QVector3D screen = lens.toScreen(transform.position());
    m_depth = screen.z();
    m_onScreen = false;
    if (m_depth > 0) {
        QQuickItem* const parent = shown->parentItem();
        const QRectF window(QPointF(), lens.screen());
        const QRectF outer = parent ? parent->mapRectFromScene(window) : window;
        const qreal ratio = outer.width() / window.width();  // layout units a window pixel
        const qreal scale = lens.pixelsAt(m_depth) * ratio * transform.scale().x() / m_unitsPerWorldUnit;
        const QPointF at(outer.x() + screen.x() * ratio, outer.y() + (window.height() - screen.y()) * ratio);
        const QPointF pivot = shown->transformOriginPoint();
        const QRectF area(at - pivot * scale, shown->size() * scale);
        m_onScreen = area.intersects(outer) || outer.contains(at);
        if (m_onScreen) {
            shown->QQuickItem::setPosition(at - pivot);
            // A change that nobody can see would cost a new drawing of all its pictures.
            if (std::abs(shown->scale() - scale) > scale * 1e-3)
                shown->setScale(scale);
        }
    }
    shown->setVisible(m_onScreen && drawing && shown->isActive());
}

void WorldPlace::tell()
{
    if (m_onScreen == m_seen || !isLive())
        return;
    m_seen = m_onScreen;
    MainLoop::guarded("visibility", [this] { (m_seen ? becameVisible : becameInvisible).raise(); });
}

}  // namespace Engine
