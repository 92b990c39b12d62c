/*
 * Creates the map on first use and carries out what the game asks of it: moving the camera,
 * replacing markers and showing the agent's path. Camera events flow back through the
 * subscriptions made in Initialize, which place the markers anew and then publish the update. The
 * member following records whom the camera is tied to; camera commands and an unlock change it
 * here, and the pin code reads it with each new position. HookIntoEvents has to come first, as the
 * services it stores are used without a null check.
 */
#include "map/world/map_service.h"

#include "core/config/look/map_config.h"
#include "core/session/game_session.h"
#include "engine/object/scene.h"
#include "engine/text/logging.h"
#include "game/map/agent_service.h"
#include "game/map/gps_service.h"
#include "map/world/map_controller.h"
#include "ui/navigation/config/layout_reference.h"

using Engine::Log;

namespace Map {

void MapService::HookIntoEvents(Core::ServiceRegistry& game)
{
    gpsService = game.GetService<Game::IGPSService>();
    agentService = game.GetService<Game::IAgentService>();
}

MapController* MapService::controller() const
{
    if (!mapController)
        Log::error("Map not initialized!");
    return mapController;
}

void MapService::Initialize(const Coordinates& coordinates)
{
    // A later call only shows the existing map again: it keeps its place, and the given
    // coordinates are ignored.
    if (mapController) {
        mapController->setActive(true);
        return;
    }
    const auto* const config = Core::GameSession::Configs().GetConfig<Core::MapConfig>();
    // Leaves isInitialized false, so a later call can try again.
    if (!config)
        return;
    const UI::LayoutFile layout{config->mapController};
    mapController = Engine::Scene::instance().copy<MapController>(layout.ToTemplate(), nullptr);
    if (!mapController)
        return;
    mapController->map->initialize(coordinates, int(config->initialZoom));

    QuadCameraMovement* const camera = mapController->cameraMovement;
    camera->MapLocation
        .subscribe([this, camera](const MovementParams& movement) {
            // A gesture ends the view of the agent's way only. Following the player or the agent
            // ends through the lock below.
            if (movement.IsManual && following == Following::AgentsWay)
                following = Following::Nobody;
            const Game::MapUpdateParams update = camera->Describe(movement);
            // The markers are placed before the update is published, so its subscribers find them
            // already moved.
            mapController->markersController->UpdateMarkers(update);
            onMapUpdated = update;
        })
        .until(this);
    camera->MapTappedGeoPos.subscribe([this](Engine::Vector2d at) { onMapTapped.publish(Coordinates(at)); })
        .until(this);
    camera->IsLockOnPosition
        .subscribe([this](bool isLocked) {
            // Whoever releases the lock, be it the camera or SetLockOnCurrentPosition, following
            // ends here. Code that sets following must therefore do so after camera calls that may
            // unlock.
            if (!isLocked)
                following = Following::Nobody;
        })
        .until(this);
    // Follows the subscriptions, so that a movement it publishes reaches them.
    camera->CenterOnLocation(coordinates, true);
    // Must stay last: it sets off the pin updates, which need the controller and its map.
    isInitialized = true;
}

// The controller is kept with its markers and subscriptions, and Initialize can activate it again.
void MapService::Destroy()
{
    if (MapController* const map = controller())
        map->setActive(false);
}

// --- The camera

void MapService::SetLocationZoomRotation(const std::optional<Coordinates>& coords, float zoom,
                                         const QVector3D& rotation, bool shouldLockOnLocation)
{
    const MapController* const map = controller();
    if (!map)
        return;
    // Missing coordinates leave both the camera and following as they were.
    if (!coords) {
        Log::error("Failed to set map position due to coordinates are null");
        return;
    }
    QuadCameraMovement* const camera = map->cameraMovement;
    camera->SetLocationZoomRotation(*coords, zoom, rotation, shouldLockOnLocation);
    // Cleared first and chosen anew below only if the camera really is locked after the call,
    // whatever shouldLockOnLocation asked for.
    following = Following::Nobody;
    if (!camera->IsLockOnPosition.value())
        return;
    // Whom it was locked on may have moved meanwhile.
    const bool isOnAgent = agentService->IsAgentEnabled();
    following = isOnAgent ? Following::Agent : Following::Player;
    // When the position isn't known yet, the camera stays at the given coordinates until one
    // arrives.
    if (const std::optional<Coordinates> present = (isOnAgent ? agent : player).coords.value())
        camera->FollowLocation(*present);
}

void MapService::CenterOnProperty(const Coordinates& coordinates, bool shouldResetRotation)
{
    // As a gesture does.
    if (following == Following::AgentsWay)
        following = Following::Nobody;
    const MapController* const map = controller();
    // A locked camera stays locked, so following is kept. The next player position would pull it
    // back from the property, except that isVenueLookedAt holds it off while the marker popup is
    // open.
    if (map && map->cameraMovement->IsLockOnPosition.value())
        map->cameraMovement->CenterAndLockOnLocation(coordinates, shouldResetRotation);
    else if (map)
        map->cameraMovement->CenterOnLocation(coordinates, shouldResetRotation);
}

void MapService::CenterAndLockOnPoint(const Coordinates& coordinates, bool shouldResetRotation)
{
    if (const MapController* const map = controller())
        map->cameraMovement->CenterAndLockOnLocation(coordinates, shouldResetRotation);
}

void MapService::CenterOnPlayer(bool shouldResetRotation)
{
    // The centring is announced only when a position was there to centre on.
    if (const std::optional<Coordinates> coords = player.coords.value()) {
        CenterAndLockOnPoint(*coords, shouldResetRotation);
        onMapCenteredOnPlayer.publish(true);
    } else {
        Log::error("Failed to center on Player position due to coordinates are null");
    }
    // Also to a position that is still to come.
    following = Following::Player;
    agentService->SetFocusOnAgent(false);
}

void MapService::CenterOnAgent(bool shouldResetRotation)
{
    // Stays Nobody if there are no coordinates or no map to show the way on.
    following = Following::Nobody;
    const std::optional<Coordinates> coords = agent.coords.value();
    if (!coords) {
        Log::error("Failed to center on Agent position due to coordinates are null");
    } else if (!isAgentTraveling) {
        CenterAndLockOnPoint(*coords, shouldResetRotation);
        // Set after the camera call, since an unlock during that call would reset it.
        following = Following::Agent;
    } else if (const MapController* const map = controller()) {
        const Game::AgentStatePtr trip = agentService->AgentState().value();
        // An end of the trip that is missing is replaced by the agent's present place, so the view
        // still covers the known part.
        map->cameraMovement->CenterOnWay(trip->TravellingFromLocation.value_or(*coords),
                                         trip->TravellingToLocation.value_or(*coords), shouldResetRotation);
        following = Following::AgentsWay;
    }
    agentService->SetFocusOnAgent(true);
}

void MapService::SetLockOnCurrentPosition(bool isLock)
{
    if (const MapController* const map = controller())
        map->cameraMovement->IsLockOnPosition = isLock;
}

void MapService::SwitchTo2DMode()
{
    if (const MapController* const map = controller()) {
        // The map's own centre is passed, so the place in the middle stays the same.
        map->cameraMovement->CenterOnLocation(map->map->centre(), true,
                                              QuadCameraMovement::StartPitchRotationZoomThreshold);
    }
}

void MapService::ResetRotation()
{
    if (const MapController* const map = controller())
        map->cameraMovement->CenterOnLocation(map->map->centre(), true);
}

// --- Markers

std::vector<Game::IMarker*> MapService::replaceMarkers(MarkerKind kind, const std::vector<Game::MapMarkerPtr>& markers)
{
    const MapController* const map = controller();
    // Before the map exists the models are dropped, not kept for later; the caller has to send
    // them again.
    return map ? map->markersController->Replace(kind, markers) : std::vector<Game::IMarker*>();
}

std::vector<Game::IMarker*> MapService::activeMarkers() const
{
    const MapController* const map = controller();
    return map ? map->markersController->ActiveMarkers() : std::vector<Game::IMarker*>();
}

void MapService::ClearAllMarkers()
{
    if (const MapController* const map = controller()) {
        map->markersController->ClearAll();
        // The views are back in their pools and may be handed out for other models, so movePin
        // must not move them any more. The coordinates stay, and the next position spawns new
        // pins.
        player.marker = nullptr;
        agent.marker = nullptr;
    }
}

bool MapService::AreMarkersClickable() const
{
    const MapController* const map = controller();
    return map && map->markersController->AreMarkersClickable();
}

void MapService::SetMarkersClickable(bool areClickable)
{
    if (const MapController* const map = controller())
        map->markersController->UpdateMarkersClickable(areClickable);
}

void MapService::SetAgentPath(const Coordinates& origin, const Coordinates& destination)
{
    if (const MapController* const map = controller())
        map->agentPath->SetAgentPath(origin, destination);
}

void MapService::HideAgentPath()
{
    if (const MapController* const map = controller())
        map->agentPath->HideAgentPath();
}

}  // namespace Map
