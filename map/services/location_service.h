/*
 * Declares the service that offers the places of player and agent, both as current values and as
 * streams of known places.
 */
#pragma once
#include "game/map/location_service.h"

namespace Game {
class IAgentService;
class IGPSService;
}

namespace Map {

class LocationService : public Game::ILocationService {
public:
    Engine::Stream<Game::LocationData> PlayerLocationModel() const override;
    Engine::Stream<Game::LocationData> AgentLocationModel() const override;
    const Place& PlayerLocation() const override { return playerLocation; }
    const Place& AgentLocation() const override { return agentLocation; }
    void Initialize() override;
    void End() override;
    void HookIntoEvents(Core::ServiceRegistry& game) override;

private:
    // Both services are null until HookIntoEvents, and Initialize uses them unchecked.
    Game::IGPSService* gpsService = nullptr;
    Game::IAgentService* agentService = nullptr;
    // Empty until the first good position; End does not empty it again.
    Place playerLocation{std::nullopt};
    Place agentLocation{std::nullopt};
    Engine::Bag disposables;
    bool isInitialized = false;
};

}  // namespace Map
