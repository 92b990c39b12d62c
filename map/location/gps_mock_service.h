#pragma once
#include "engine/async/life.h"
#include "game/map/gps_service.h"

namespace Services {

// The position service of a desktop: the place that GPSMockServiceHelper holds.
class GPSMockService : public IGPSService, public ILocationProvider, public Engine::Owner {
public:
    static constexpr double UPDATE_INTERVAL_SECONDS = 10;

    GPSMockService();
    void StartLocationUpdate() override;
    void StopLocationUpdate() override {}
    void CheckPermissions() override {}
    GPSResponsePtr GetLocation() const override;
    Engine::Stream<GPSResponsePtr> GpsResponse() const override { return response; }
    void OpenSettings() override {}
    void HookIntoEvents(Game&) override {}

private:
    Engine::Property<GPSResponsePtr> response{GPSResponsePtr()};
    bool isInitialized = false;
};

}  // namespace Services
