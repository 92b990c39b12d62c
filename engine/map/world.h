#pragma once
#include "engine/map/lens.h"

#include <memory>
#include <optional>
#include <vector>

namespace Engine {

class Collider;
class MapView;
class WorldDrawing;
class WorldPlace;

// What a ray meets first.
struct WorldHit {
    QVector3D point;
    float distance = 0;
    Collider* collider = nullptr;  // none: the ground
};

// Everything that stands around the main camera. Once a frame, in the world phase, it has the maps drawn and the
// objects placed on the screen, and then tells who came into sight or went out of it.
class World {
public:
    static World& instance();

    // The nearest collider on the ray; the level ground is one.
    std::optional<WorldHit> hit(const Ray& ray) const;
    // Through a screen position, as the main camera sees it.
    std::optional<WorldHit> hitAt(const QPointF& screen) const;

    const std::vector<WorldDrawing*>& drawings() const { return m_drawings; }
    // Colliders that somebody asked to tell what enters them.
    std::vector<Collider*> triggers() const;

private:
    friend class Collider;
    friend class MapView;
    friend class WorldDrawing;
    friend class WorldPlace;

    World();
    void run(float frameTime);
    void runClicks();
    void sortByDepth();

    std::vector<MapView*> m_maps;
    std::vector<WorldPlace*> m_places;
    std::vector<Collider*> m_colliders;
    std::vector<WorldDrawing*> m_drawings;
    Collider* m_pressed = nullptr;
    QPointF m_pressedAt;
};

}  // namespace Engine
