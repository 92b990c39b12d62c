#pragma once
#include "engine/map/map_view.h"
#include "engine/map/world_drawing.h"
#include "engine/object/layout_part.h"
#include "game/map/map_service.h"

namespace Nearby {

// The agent's route on the map: a line with a marker at each end. Active exactly while one is shown; it hides itself
// when the agent has settled. Its layout is AgentRoute.
class AgentPath : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::MapView, map)
    LAYOUT_PART(Engine::WorldLine, lineRenderer)

public:
    static constexpr float LINE_Y_POSITION = 1;

    using Behaviour::Behaviour;

    void SetAgentPath(const Core::Coordinates& startPoint, const Core::Coordinates& endPoint);
    void HideAgentPath();

protected:
    void onCreated() override;
    void onEnabled() override;

private:
    void updatePath();
    void placeEnds();

    Game::IMapService* mapService = nullptr;
    std::vector<Core::Coordinates> geoPoints;
    std::vector<Game::MapMarkerPtr> ends;  // start, then end; none while no route is shown
};

}  // namespace Nearby
