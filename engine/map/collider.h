#pragma once
#include "engine/map/lens.h"
#include "engine/object/behaviour.h"
#include "engine/reactive/event.h"

#include <optional>
#include <variant>

namespace Engine {

class MapFeature;
class WorldPlace;

struct BoxShape {
    QVector3D centre;
    QVector3D size{1, 1, 1};
};

struct SphereShape {
    QVector3D centre;
    float radius = 0.5f;
};

// Three points a triangle.
struct MeshShape {
    std::vector<QVector3D> points;
};

// The area of the object's picture, which always faces the camera.
struct PictureShape {};

using Shape = std::variant<PictureShape, BoxShape, SphereShape, MeshShape>;

// Distance to where the ray enters the shape.
std::optional<float> meet(const BoxShape& box, const Ray& ray);
std::optional<float> meet(const SphereShape& sphere, const Ray& ray);
std::optional<float> meet(const MeshShape& mesh, const Ray& ray);

// Makes an object of the world one that a ray can hit and a finger can click. The shape is relative to the object's
// WorldPlace. A click is a press and a release over it without a drag between them, not over the interface.
class Collider : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool yields MEMBER yields FINAL)

public:
    explicit Collider(QQuickItem* parent = nullptr);
    ~Collider() override;

    const Shape& shape() const { return m_shape; }
    void setShape(Shape shape) { m_shape = std::move(shape); }

    std::optional<float> meet(const Ray& ray) const;

    // Whatever else lies under the finger takes the click, also when this is drawn over it.
    bool yields = false;

    // The box that holds the shape in the world; none for a picture.
    std::optional<BoxShape> worldBounds() const;

    Event<> clicked;
    // A feature of the map with a trigger of its own has come into the box around the shape. Told in the world phase.
    Event<MapFeature&> entered;

private:
    std::optional<float> meetPicture(const WorldPlace& place, const Ray& ray) const;

    Shape m_shape;
};

}  // namespace Engine
