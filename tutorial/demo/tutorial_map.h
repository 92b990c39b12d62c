#pragma once
#include "engine/map/world_place.h"
#include "engine/ui/layout/canvas.h"
#include "map/camera/quad_camera_movement.h"

namespace Tutorial {

// The town around the landmark of the story, which stays in the middle of the screen.
class TutorialMap : public Engine::Canvas {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::MapView, map)
    LAYOUT_PART(Map::QuadCameraMovement, cameraMovement)

public:
    static constexpr double MAP_X = 48.8584;
    static constexpr double MAP_Y = 2.294338;
    using Engine::Canvas::Canvas;

    // The map lives until the event is raised.
    void Init(Engine::Event<>& tutorialCompleted);

    Engine::Replay<Game::MapUpdateParams> OnTutorialMapUpdated;

private:
    void destroySelf() { destroy(); }
};

// Where the player of the story stands. Like all that has a WorldPlace it faces the camera by itself.
class TutorialPinMarker : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Tutorial::TutorialMap, tutorialMap)
    LAYOUT_PART(Engine::WorldPlace, worldPlace)

public:
    static constexpr double MARKER_LAT = 48.858;
    static constexpr double MARKER_LON = 2.294338;
    using Engine::Behaviour::Behaviour;

protected:
    void onCreated() override;
};

}  // namespace Tutorial
