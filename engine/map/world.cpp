#include "engine/map/world.h"

#include "engine/async/main_loop.h"
#include "engine/map/camera.h"
#include "engine/map/collider.h"
#include "engine/map/map_view.h"
#include "engine/map/world_drawing.h"
#include "engine/map/world_place.h"
#include "engine/ui/input/input.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace Engine {
namespace {

// A finger that moves farther than this part of the screen's width drags the map and clicks nothing.
constexpr double ClickReach = 0.025;

template <class T>
bool holds(const std::vector<T*>& list, const T* one)
{
    return std::find(list.begin(), list.end(), one) != list.end();
}

// What is drawn over others takes the click before them. Whatever a ray meets has a place.
int clickOrderOf(const Collider& collider)
{
    return collider.yields ? std::numeric_limits<short>::min() : collider.get<WorldPlace>()->order();
}

}  // namespace

World& World::instance()
{
    static World* const world = new World;
    return *world;
}

World::World()
{
    // Right after the interface's: what goes at a touch still covers the map for it.
    Input::instance();
    MainLoop::instance().during(Phase::Input, [this](float) { runClicks(); });
    MainLoop::instance().during(Phase::World, [this](float frameTime) { run(frameTime); });
}

std::optional<WorldHit> World::hit(const Ray& ray) const
{
    std::optional<WorldHit> nearest;
    std::optional<float> ground;
    if (ray.origin.y() > 0 && ray.direction.y() < -1e-6f)
        ground = -ray.origin.y() / ray.direction.y();
    for (Collider* collider : m_colliders) {
        const auto distance = collider->isOn() && collider->isLive() ? collider->meet(ray) : std::nullopt;
        // A picture is drawn over the ground, also where it reaches below its place.
        const bool isBuried =
            distance && ground && *ground < *distance && !std::holds_alternative<PictureShape>(collider->shape());
        if (!distance || isBuried)
            continue;
        const int above = nearest ? clickOrderOf(*collider) - clickOrderOf(*nearest->collider) : 1;
        if (above > 0 || (above == 0 && *distance < nearest->distance))
            nearest = WorldHit{ray.at(*distance), *distance, collider};
    }
    if (!nearest && ground)
        nearest = WorldHit{ray.at(*ground), *ground, nullptr};
    return nearest;
}

std::optional<WorldHit> World::hitAt(const QPointF& screen) const
{
    const Camera* const camera = Camera::main();
    return camera ? hit(camera->lens().ray(screen)) : std::nullopt;
}

std::vector<Collider*> World::triggers() const
{
    std::vector<Collider*> found;
    std::copy_if(m_colliders.begin(), m_colliders.end(), std::back_inserter(found),
                 [](const Collider* collider) { return !collider->entered.isEmpty(); });
    return found;
}

void World::runClicks()
{
    const Input& input = Input::instance();
    // Two fingers zoom and turn the map, and click nothing on it.
    if (input.touches().size() > 1)
        m_pressed = nullptr;
    if (m_colliders.empty() || (!input.isPointerPressed() && !input.isPointerReleased()))
        return;
    const QPointF at = input.pointerPosition();
    const auto hit = input.isOverInterface() ? std::nullopt : hitAt(at);
    Collider* const under = hit ? hit->collider : nullptr;
    if (input.isPointerPressed()) {
        m_pressed = under;
        m_pressedAt = at;
    }
    if (!input.isPointerReleased())
        return;
    const QPointF way = at - m_pressedAt;
    const Camera* const camera = Camera::main();
    const bool still = camera && std::hypot(way.x(), way.y()) <= camera->lens().screen().width() * ClickReach;
    Collider* const pressed = std::exchange(m_pressed, nullptr);
    const bool isCancelled = std::ranges::count(input.touches(), Touch::Cancelled, &Touch::phase) > 0;
    if (pressed && pressed == under && still && !isCancelled)
        MainLoop::guarded("clicked", [pressed] { pressed->clicked.raise(); });
}

void World::run(float frameTime)
{
    for (MapView* map : std::vector<MapView*>(m_maps)) {
        if (holds(m_maps, map))
            map->draw(frameTime);
    }
    const std::vector<WorldPlace*> places = m_places;
    std::vector<WorldPlace*> placed;
    const Camera* last = nullptr;
    Lens lens;
    const QQuickItem* parent = nullptr;  // mostly all have the same
    QRectF outer;
    bool isChanged = false;
    for (WorldPlace* place : places) {
        const Camera* const camera = place->camera();
        if (!camera) {
            place->conceal();
            continue;
        }
        // Behind a sheet all stays as it is until the camera draws again.
        if (!camera->isDrawing() && place->isLeftOut())
            continue;
        const QQuickItem* const around = place->object()->parentItem();
        if (camera != last || around != parent || placed.empty()) {
            lens = camera->lens();
            const QRectF window(QPointF(), lens.screen());
            outer = around ? around->mapRectFromScene(window) : window;
        }
        last = camera;
        parent = around;
        isChanged |= place->project(lens, outer, camera->isDrawing());
        placed.push_back(place);
    }
    if (isChanged)
        sortByDepth();
    // Told when all are in place. One that is hidden meanwhile has nothing to tell, and none is deleted in this phase.
    for (WorldPlace* place : placed)
        place->tell();
}

void World::sortByDepth()
{
    // Qt's order among siblings is changed only where it is wrong: each change costs a new order of all of them.
    std::vector<WorldPlace*> seen;
    std::copy_if(m_places.begin(), m_places.end(), std::back_inserter(seen),
                 [](WorldPlace* p) { return p->isOnScreen(); });
    std::stable_sort(seen.begin(), seen.end(), [](const WorldPlace* a, const WorldPlace* b) {
        return a->order() != b->order() ? a->order() < b->order() : a->depth() > b->depth();
    });
    qreal last = 0;
    for (WorldPlace* place : seen) {
        QQuickItem* const item = place->object();
        if (item->z() <= last || item->z() > last + 64)
            item->setZ(last + 1);
        last = item->z();
    }
}

}  // namespace Engine
