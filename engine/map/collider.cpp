/*
 * Finds where a ray hits an object of the world, and which box encloses the object.
 * Collider::meet() brings the ray into the object's own space, lets the meet() function for the
 * stored shape measure there, and scales the distance back; a picture is tested on the screen
 * through the main camera instead. Each collider enters itself in the World's list when made and
 * leaves it when destroyed.
 */
#include "engine/map/collider.h"

#include "engine/map/camera.h"
#include "engine/map/world.h"
#include "engine/map/world_place.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace Engine {

// Cuts the ray down to the part between each pair of faces; what remains after three axes lies
// inside. From (0, 0, -5) along +z, a box of size 2 at the origin gives 4 to 6 on z, so the result
// is 4. As enter starts at 0, a ray that begins inside gives 0 and a box behind it gives none.
std::optional<float> meet(const BoxShape& box, const Ray& ray)
{
    float enter = 0;
    float leave = std::numeric_limits<float>::max();
    for (int axis = 0; axis < 3; ++axis) {
        const float low = box.centre[axis] - box.size[axis] / 2 - ray.origin[axis];
        const float high = box.centre[axis] + box.size[axis] / 2 - ray.origin[axis];
        const float way = ray.direction[axis];
        if (std::abs(way) < 1e-9f) {
            // The ray is parallel to these faces: there is nothing to divide by, and it misses
            // unless its origin lies between them.
            if (low > 0 || high < 0)
                return {};
            continue;
        }
        enter = std::max(enter, std::min(low / way, high / way));
        leave = std::min(leave, std::max(low / way, high / way));
    }
    return enter <= leave ? std::optional(enter) : std::nullopt;
}

std::optional<float> meet(const SphereShape& sphere, const Ray& ray)
{
    const QVector3D way = sphere.centre - ray.origin;
    const float along = QVector3D::dotProduct(way, ray.direction);
    // Half the chord squared, by Pythagoras, which needs a direction of length 1. With the centre
    // 5 ahead and radius 1 it is 1 - (25 - 25) = 1, so the ray enters at 4.
    const float square = sphere.radius * sphere.radius - (way.lengthSquared() - along * along);
    if (square < 0)
        return {};
    const float enter = along - std::sqrt(square);
    const float leave = along + std::sqrt(square);
    return leave < 0 ? std::nullopt : std::optional(std::max(enter, 0.f));
}

std::optional<float> meet(const MeshShape& mesh, const Ray& ray)
{
    std::optional<float> nearest;
    for (size_t i = 0; i + 2 < mesh.points.size(); i += 3) {
        const QVector3D first = mesh.points[i + 1] - mesh.points[i];
        const QVector3D second = mesh.points[i + 2] - mesh.points[i];
        const QVector3D across = QVector3D::crossProduct(ray.direction, second);
        // Near 0 the ray runs parallel to the triangle's plane or the triangle has no area. The
        // sign is not tested, so both sides can be hit.
        const float size = QVector3D::dotProduct(first, across);
        if (std::abs(size) < 1e-9f)
            continue;
        const QVector3D way = ray.origin - mesh.points[i];
        const float u = QVector3D::dotProduct(way, across) / size;
        const QVector3D turned = QVector3D::crossProduct(way, first);
        const float v = QVector3D::dotProduct(ray.direction, turned) / size;
        const float distance = QVector3D::dotProduct(second, turned) / size;
        // u and v are the weights of the second and third points; inside the triangle neither is
        // negative and their sum is at most 1.
        if (u >= 0 && v >= 0 && u + v <= 1 && distance >= 0 && (!nearest || distance < *nearest))
            nearest = distance;
    }
    return nearest;
}

Collider::Collider(QQuickItem* parent) : Behaviour(parent) { World::instance().m_colliders.push_back(this); }

Collider::~Collider()
{
    World& world = World::instance();
    std::erase(world.m_colliders, this);
    // Otherwise the World would keep a pointer to a destroyed collider.
    if (world.m_pressed == this)
        world.m_pressed = nullptr;
}

std::optional<float> Collider::meetPicture(const WorldPlace& place, const Ray& ray) const
{
    const Camera* const camera = Camera::main();
    if (!camera || !place.isOnScreen())
        return {};
    const Lens lens = camera->lens();
    // The depth counts along the view, so a slanted ray has further to go: depth 10 with 0.5 here
    // is a distance of 20. At 0 or less the ray never gets there.
    const float along = QVector3D::dotProduct(ray.direction, lens.forward());
    if (along <= 0)
        return {};
    // What is drawn over others is met before them.
    const float distance = place.depth() / along;
    const QVector3D screen = lens.toScreen(ray.at(distance));
    const Behaviour* const shown = object();
    // The lens counts y from the bottom of the screen, the scene from the top.
    const QPointF local = shown->mapFromScene({screen.x(), lens.screen().height() - screen.y()});
    return distance > 0 && shown->contains(local) ? std::optional(distance) : std::nullopt;
}

std::optional<BoxShape> Collider::worldBounds() const
{
    const auto* const place = object()->get<WorldPlace>();
    std::vector<QVector3D> corners;
    const auto addBox = [&](const QVector3D& centre, const QVector3D& size) {
        for (int i = 0; i < 8; ++i) {
            // The three low bits of i choose a side on each axis, which gives the eight corners.
            const QVector3D side(i & 1 ? 0.5f : -0.5f, i & 2 ? 0.5f : -0.5f, i & 4 ? 0.5f : -0.5f);
            corners.push_back(centre + side * size);
        }
    };
    if (const auto* const box = std::get_if<BoxShape>(&m_shape))
        addBox(box->centre, box->size);
    else if (const auto* const sphere = std::get_if<SphereShape>(&m_shape))
        addBox(sphere->centre, QVector3D(2, 2, 2) * sphere->radius);
    else if (const auto* const mesh = std::get_if<MeshShape>(&m_shape))
        corners = mesh->points;
    if (!place || corners.empty())
        return {};
    // Each way into the world reckons the rotation anew, and this is asked for in every frame.
    const QVector3D origin = place->transform.toWorld({});
    const QVector3D east = place->transform.toWorld({1, 0, 0}) - origin;
    const QVector3D up = place->transform.toWorld({0, 1, 0}) - origin;
    const QVector3D north = place->transform.toWorld({0, 0, 1}) - origin;
    const auto toWorld = [&](const QVector3D& at) { return origin + at.x() * east + at.y() * up + at.z() * north; };
    // Starting from a real corner keeps the world's origin out of the box unless the shape reaches
    // it.
    QVector3D low = toWorld(corners[0]);
    QVector3D high = low;
    for (const QVector3D& corner : corners) {
        const QVector3D at = toWorld(corner);
        for (int axis = 0; axis < 3; ++axis) {
            low[axis] = std::min(low[axis], at[axis]);
            high[axis] = std::max(high[axis], at[axis]);
        }
    }
    return BoxShape{(low + high) / 2, high - low};
}

std::optional<float> Collider::meet(const Ray& ray) const
{
    const auto* const place = object()->get<WorldPlace>();
    if (!place)
        return {};
    if (std::holds_alternative<PictureShape>(m_shape))
        return meetPicture(*place, ray);
    // The shape keeps its numbers; the ray comes to it.
    const QVector3D from = place->transform.fromWorld(ray.origin);
    const QVector3D way = place->transform.fromWorld(ray.origin + ray.direction) - from;
    // A scaled object changes the length of the direction. If 1 in the world is 0.5 here, a hit at
    // 3 here is 3 / 0.5 = 6 in the world.
    const float stretch = way.length();
    if (stretch <= 0)
        return {};
    const Ray local{from, way / stretch};
    const auto distance = std::visit(
        [&](const auto& shape) -> std::optional<float> {
            if constexpr (std::is_same_v<std::decay_t<decltype(shape)>, PictureShape>)
                return {};
            else
                return Engine::meet(shape, local);
        },
        m_shape);
    return distance ? std::optional(*distance / stretch) : std::nullopt;
}

}  // namespace Engine
