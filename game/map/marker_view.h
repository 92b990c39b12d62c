#pragma once
#include "engine/async/task.h"
#include "engine/reactive/stream.h"
#include "game/map/map_marker.h"

#include <QVector3D>

namespace Engine {
class Behaviour;
class MapView;
}  // namespace Engine

// The views of markers, as those see them who spawn and move them.
namespace Game {

struct Payload {
    MapMarkerPtr Marker;
    float Zoom = 0;  // of the map, when the marker was spawned
};

// An object of a pool. Forget it when its kind is cleared or spawned anew: it then shows another model, or none.
class IMarker {
public:
    virtual ~IMarker() = default;

    // `position` is the world's point for `coords`, which become the model's.
    virtual void SetPosition(const QVector3D& position, Engine::Vector2d coords) = 0;
    virtual void Scale(float zoom) = 0;
    virtual void Move(const QVector3D& pos) = 0;
    virtual void Rotate(const QVector3D& rot) = 0;
    virtual void Initialize(const Game::Payload& payload, bool isClickable) = 0;
    virtual void SetClickable(bool isClickable) = 0;
    virtual const Game::Payload& Payload() const = 0;
    virtual Engine::Behaviour* Object() = 0;
    virtual bool IsClickable() const = 0;
};

// The pin of the player or of the agent.
class IPositionMarker {
public:
    virtual ~IPositionMarker() = default;
    // Whether it is on the screen: at once, then at every change.
    virtual Engine::Stream<bool> OnVisibilityChange() const = 0;
};

// A marker that loads something of its own after it was spawned.
class IRefreshable {
public:
    virtual ~IRefreshable() = default;
    virtual Engine::Task<> Refresh() = 0;
    virtual void SetAbstractMap(Engine::MapView* map) = 0;
};

}  // namespace Game
