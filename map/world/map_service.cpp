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

namespace Services {

void MapService::HookIntoEvents(Game& game)
{
    gpsService = game.GetService<IGPSService>();
    agentService = game.GetService<IAgentService>();
}

::Map::MapController* MapService::controller() const
{
    if (!mapController)
        Log::error(QStringLiteral("Map not initialized!"));
    return mapController;
}

void MapService::Initialize(const Coordinates& coordinates)
{
    if (mapController) {
        mapController->setActive(true);
        return;
    }
    const auto* const config = GameSession::configs().GetConfig<Config::MapConfig>();
    if (!config)
        return;
    const Config::LayoutFile layout{config->mapController};
    mapController = Engine::Scene::instance().copy<::Map::MapController>(layout.toTemplate(), nullptr);
    if (!mapController)
        return;
    mapController->map->initialize(coordinates, int(config->initialZoom));

    ::Map::QuadCameraMovement* const camera = mapController->cameraMovement;
    camera->MapLocation
        .subscribe([this, camera](const ::Map::MovementParams& movement) {
            if (movement.IsManual && following == Following::AgentsWay)
                following = Following::Nobody;
            const MapUpdateParams update = camera->Describe(movement);
            mapController->markersController->UpdateMarkers(update);
            onMapUpdated = update;
        })
        .until(this);
    camera->MapTappedGeoPos.subscribe([this](Engine::Vector2d at) { onMapTapped.publish(Coordinates(at)); })
        .until(this);
    camera->IsLockOnPosition
        .subscribe([this](bool isLocked) {
            if (!isLocked)
                following = Following::Nobody;
        })
        .until(this);
    camera->CenterOnLocation(coordinates, true);
    isInitialized = true;
}

void MapService::Destroy()
{
    if (::Map::MapController* const map = controller())
        map->setActive(false);
}

// --- The camera

void MapService::SetLocationZoomRotation(const std::optional<Coordinates>& coords, float zoom,
                                         const QVector3D& rotation, bool shouldLockOnLocation)
{
    const ::Map::MapController* const map = controller();
    if (!map)
        return;
    if (!coords) {
        Log::error(QStringLiteral("Failed to set map position due to coordinates are null"));
        return;
    }
    ::Map::QuadCameraMovement* const camera = map->cameraMovement;
    camera->SetLocationZoomRotation(*coords, zoom, rotation, shouldLockOnLocation);
    following = Following::Nobody;
    if (!camera->IsLockOnPosition.value())
        return;
    // Whom it was locked on may have moved meanwhile.
    const bool isOnAgent = agentService->IsAgentEnabled();
    following = isOnAgent ? Following::Agent : Following::Player;
    if (const std::optional<Coordinates> present = (isOnAgent ? agent : player).coords.value())
        camera->FollowLocation(*present);
}

void MapService::CenterOnProperty(const Coordinates& coordinates, bool shouldResetRotation)
{
    // As a gesture does.
    if (following == Following::AgentsWay)
        following = Following::Nobody;
    const ::Map::MapController* const map = controller();
    if (map && map->cameraMovement->IsLockOnPosition.value())
        map->cameraMovement->CenterAndLockOnLocation(coordinates, shouldResetRotation);
    else if (map)
        map->cameraMovement->CenterOnLocation(coordinates, shouldResetRotation);
}

void MapService::CenterAndLockOnPoint(const Coordinates& coordinates, bool shouldResetRotation)
{
    if (const ::Map::MapController* const map = controller())
        map->cameraMovement->CenterAndLockOnLocation(coordinates, shouldResetRotation);
}

void MapService::CenterOnPlayer(bool shouldResetRotation)
{
    if (const std::optional<Coordinates> coords = player.coords.value()) {
        CenterAndLockOnPoint(*coords, shouldResetRotation);
        onMapCenteredOnPlayer.publish(true);
    } else {
        Log::error(QStringLiteral("Failed to center on Player position due to coordinates are null"));
    }
    // Also to a position that is still to come.
    following = Following::Player;
    agentService->SetFocusOnAgent(false);
}

void MapService::CenterOnAgent(bool shouldResetRotation)
{
    following = Following::Nobody;
    const std::optional<Coordinates> coords = agent.coords.value();
    if (!coords) {
        Log::error(QStringLiteral("Failed to center on Agent position due to coordinates are null"));
    } else if (!isAgentTraveling) {
        CenterAndLockOnPoint(*coords, shouldResetRotation);
        following = Following::Agent;
    } else if (const ::Map::MapController* const map = controller()) {
        const AgentStatePtr trip = agentService->AgentState().value();
        map->cameraMovement->CenterOnWay(trip->TravellingFromLocation.value_or(*coords),
                                         trip->TravellingToLocation.value_or(*coords), shouldResetRotation);
        following = Following::AgentsWay;
    }
    agentService->SetFocusOnAgent(true);
}

void MapService::SetLockOnCurrentPosition(bool isLock)
{
    if (const ::Map::MapController* const map = controller())
        map->cameraMovement->IsLockOnPosition = isLock;
}

void MapService::SwitchTo2DMode()
{
    if (const ::Map::MapController* const map = controller()) {
        map->cameraMovement->CenterOnLocation(map->map->centre(), true,
                                              ::Map::QuadCameraMovement::StartPitchRotationZoomTreshold);
    }
}

void MapService::ResetRotation()
{
    if (const ::Map::MapController* const map = controller())
        map->cameraMovement->CenterOnLocation(map->map->centre(), true);
}

// --- Markers

std::vector<::Map::Markers::IMarker*> MapService::replaceMarkers(MarkerKind kind,
                                                                 const std::vector<Map::MapMarkerPtr>& markers)
{
    const ::Map::MapController* const map = controller();
    return map ? map->markersController->Replace(kind, markers) : std::vector<::Map::Markers::IMarker*>();
}

std::vector<::Map::Markers::IMarker*> MapService::activeMarkers() const
{
    const ::Map::MapController* const map = controller();
    return map ? map->markersController->ActiveMarkers() : std::vector<::Map::Markers::IMarker*>();
}

void MapService::ClearAllMarkers()
{
    if (const ::Map::MapController* const map = controller()) {
        map->markersController->ClearAll();
        player.marker = nullptr;
        agent.marker = nullptr;
    }
}

bool MapService::AreMarkersClickable() const
{
    const ::Map::MapController* const map = controller();
    return map && map->markersController->AreMarkersClickable();
}

void MapService::SetMarkersClickable(bool areClickable)
{
    if (const ::Map::MapController* const map = controller())
        map->markersController->UpdateMarkersCickable(areClickable);
}

void MapService::SetAgentPath(const Coordinates& origin, const Coordinates& destination)
{
    if (const ::Map::MapController* const map = controller())
        map->agentPath->SetAgentPath(origin, destination);
}

void MapService::HideAgentPath()
{
    if (const ::Map::MapController* const map = controller())
        map->agentPath->HideAgentPath();
}

}  // namespace Services
