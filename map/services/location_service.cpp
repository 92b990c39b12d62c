/*
 * Keeps the last known places of the player and the agent, fed by the position service and the
 * agent service. HookIntoEvents finds both services and has to come before Initialize, which
 * subscribes to them; End stops the updates.
 */
#include "map/services/location_service.h"

#include "core/services/service_registry.h"
#include "engine/reactive/operators.h"
#include "game/map/agent_service.h"
#include "game/map/gps_service.h"

namespace Map {
namespace {

// Values without a place are filtered out first, which is what makes the dereference valid.
Engine::Stream<Game::LocationData> knownPlaces(const Game::ILocationService::Place& place)
{
    return Engine::map(Engine::present(place.stream()),
                       [](const std::optional<Game::LocationData>& data) { return *data; });
}

}  // namespace

void LocationService::HookIntoEvents(Core::ServiceRegistry& game)
{
    gpsService = game.GetService<Game::IGPSService>();
    agentService = game.GetService<Game::IAgentService>();
}

Engine::Stream<Game::LocationData> LocationService::PlayerLocationModel() const { return knownPlaces(playerLocation); }

Engine::Stream<Game::LocationData> LocationService::AgentLocationModel() const { return knownPlaces(agentLocation); }

void LocationService::Initialize()
{
    // A second call without End between them does nothing; otherwise each update would be handled
    // twice.
    if (std::exchange(isInitialized, true))
        return;
    disposables += gpsService->GpsResponse().subscribe([this](const Game::GPSResponsePtr& response) {
        // A response with errors leaves the last good position standing.
        if (response && response->HasNoErrors())
            playerLocation =
                Game::LocationData{dynamic_cast<const Core::ILocationProvider*>(gpsService), response->Coordinates};
    });
    disposables += agentService->AgentStateSubj().subscribe([this](const Game::AgentStatePtr& state) {
        // A state without a location likewise keeps the agent's earlier place.
        if (state->Location)
            agentLocation = Game::LocationData{agentService, *state->Location};
    });
}

void LocationService::End()
{
    // Only the updates stop: the last places stay readable, and the cleared flag lets Initialize
    // subscribe anew.
    disposables.clear();
    isInitialized = false;
}

}  // namespace Map
