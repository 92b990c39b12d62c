#include "map/services/location_service.h"

#include "core/services/game.h"
#include "engine/reactive/operators.h"
#include "game/map/agent_service.h"
#include "game/map/gps_service.h"

namespace Services {
namespace {

Engine::Stream<LocationData> knownPlaces(const ILocationService::Place& place)
{
    return Engine::map(Engine::present(place.stream()), [](const std::optional<LocationData>& data) { return *data; });
}

}  // namespace

void LocationService::HookIntoEvents(Game& game)
{
    gpsService = game.GetService<IGPSService>();
    agentService = game.GetService<IAgentService>();
}

Engine::Stream<LocationData> LocationService::PlayerLocationModel() const { return knownPlaces(playerLocation); }

Engine::Stream<LocationData> LocationService::AgentLocationModel() const { return knownPlaces(agentLocation); }

void LocationService::Initialize()
{
    if (std::exchange(isInitialized, true))
        return;
    disposables += gpsService->GpsResponse().subscribe([this](const GPSResponsePtr& response) {
        if (response && response->HasNoErrors())
            playerLocation = LocationData{dynamic_cast<const ILocationProvider*>(gpsService), response->Coordinates};
    });
    disposables += agentService->AgentStateSubj().subscribe([this](const AgentStatePtr& state) {
        if (state->Location)
            agentLocation = LocationData{agentService, *state->Location};
    });
}

void LocationService::End()
{
    disposables.clear();
    isInitialized = false;
}

}  // namespace Services
