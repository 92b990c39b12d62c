#pragma once
#include "game/map/location_service.h"

namespace Services {

class IAgentService;
class IGPSService;

class LocationService : public ILocationService {
public:
    Engine::Stream<LocationData> PlayerLocationModel() const override;
    Engine::Stream<LocationData> AgentLocationModel() const override;
    const Place& PlayerLocation() const override { return playerLocation; }
    const Place& AgentLocation() const override { return agentLocation; }
    void Initialize() override;
    void End() override;
    void HookIntoEvents(Game& game) override;

private:
    IGPSService* gpsService = nullptr;
    IAgentService* agentService = nullptr;
    Place playerLocation{std::nullopt};
    Place agentLocation{std::nullopt};
    Engine::Bag disposables;
    bool isInitialized = false;
};

}  // namespace Services
