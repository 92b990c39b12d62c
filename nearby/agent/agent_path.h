#pragma once
#include "engine/map/map_view.h"
#include "engine/map/world_drawing.h"
#include "engine/object/layout_part.h"
#include "game/map/map_service.h"

namespace UI::Agent {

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

    void SetAgentPath(const Models::GPS::Coordinates& startPoint, const Models::GPS::Coordinates& endPoint);
    void HideAgentPath();

protected:
    void onCreated() override;
    void onEnabled() override;

private:
    void UpdatePath();
    void placeEnds();

    Services::IMapService* mapService = nullptr;
    std::vector<Models::GPS::Coordinates> geoPoints;
    std::vector<Services::Map::MapMarkerPtr> ends;  // start, then end; none while no route is shown
};

}  // namespace UI::Agent
