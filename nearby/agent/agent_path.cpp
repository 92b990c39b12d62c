/*
 * Draws the agent's route and keeps it in step with the map. SetAgentPath stores the points,
 * activates the object, places the two end markers and then draws the line; later map updates
 * redraw the line from the same points. Hiding deactivates the object and clears the markers.
 */
#include "nearby/agent/agent_path.h"

#include "core/session/game_session.h"
#include "game/map/agent_service.h"
#include "nearby/agent/agent_journey.h"

namespace Nearby {

using Game::AgentPathMarkerData;

void AgentPath::onCreated()
{
    Behaviour::onCreated();
    mapService = service<Game::IMapService>();
    service<Game::IAgentService>()
        ->AgentStateSubj()
        .subscribe([this](const Game::AgentStatePtr& state) {
            if (state->IsSettled())
                HideAgentPath();
        })
        .until(this);
    object()->setActive(false);
}

void AgentPath::onEnabled()
{
    Behaviour::onEnabled();
    // Ends when the object is hidden, so it is made anew on each enabling.
    mapService->OnMapUpdated().subscribe([this](const auto&) { updatePath(); }).untilHidden(this);
}

void AgentPath::SetAgentPath(const Core::Coordinates& startPoint, const Core::Coordinates& endPoint)
{
    // The object starts inactive, and mapService, which the steps below use, is set only in
    // onCreated.
    ensureCreated();
    geoPoints = Journey::route(startPoint, endPoint);
    object()->setActive(true);
    placeEnds();
    updatePath();
}

void AgentPath::HideAgentPath()
{
    object()->setActive(false);
    // Emptying ends first makes a repeated hide harmless: the second call finds nothing and clears
    // no markers.
    if (!std::exchange(ends, {}).empty())
        mapService->ClearMarkers<AgentPathMarkerData>();
}

// The views are looked up each time: the map may have taken them back.
void AgentPath::placeEnds()
{
    using Game::AgentPathMarkerType;
    std::size_t moved = 0;
    for (auto* const view : mapService->GetMarkers<Game::IMarker>()) {
        const auto end = std::ranges::find(ends, view->Payload().Marker);
        if (end == ends.end())
            continue;
        // Relies on ends holding the start first, and on geoPoints having been filled.
        const Core::Coordinates at = end == ends.begin() ? geoPoints.front() : geoPoints.back();
        view->SetPosition(map->toWorld(at), at);
        ++moved;
    }
    // Both markers were found and moved. Otherwise a fresh pair is made and takes their place in
    // ends.
    if (moved == 2)
        return;
    const std::vector made{std::make_shared<AgentPathMarkerData>(geoPoints.front(), AgentPathMarkerType::StartPoint),
                           std::make_shared<AgentPathMarkerData>(geoPoints.back(), AgentPathMarkerType::EndPoint)};
    ends.assign(made.begin(), made.end());
    mapService->SpawnMarkers(made);
}

void AgentPath::updatePath()
{
    std::vector<QVector3D> points;
    // World positions are computed again on each update, from coordinates that stay the same.
    for (const Core::Coordinates& point : geoPoints)
        points.emplace_back(map->toWorld(point)).setY(LINE_Y_POSITION);
    lineRenderer->setPoints(std::move(points));
}

}  // namespace Nearby
