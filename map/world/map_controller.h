#pragma once
#include "engine/ui/layout/canvas.h"
#include "map/camera/quad_camera_movement.h"
#include "map/world/markers_controller.h"
#include "nearby/agent/agent_path.h"

namespace Map {

// The map with all that stands on it, below every screen. The map service makes it once and is its only user.
class MapController : public Engine::Canvas {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::MapView, map)
    LAYOUT_PART(Map::QuadCameraMovement, cameraMovement)
    LAYOUT_PART(Map::MarkersController, markersController)
    LAYOUT_PART(Nearby::AgentPath, agentPath)

public:
    using Engine::Canvas::Canvas;
};

}  // namespace Map
