/*
 * Presents a held place as a position service; permissions, settings and service events need no
 * work here, so those methods are empty.
 */
#pragma once
#include "engine/async/life.h"
#include "game/map/gps_service.h"

namespace Map {

// The position service of a desktop: the place that GPSMockServiceHelper holds.
class GPSMockService : public Game::IGPSService, public Core::ILocationProvider, public Engine::Owner {
public:
    static constexpr double UPDATE_INTERVAL_SECONDS = 10;

    GPSMockService();
    void StartLocationUpdate() override;
    // The interval is tied to this object and not to a stop, so updates go on as long as the
    // service lives.
    void StopLocationUpdate() override {}
    void CheckPermissions() override {}
    Game::GPSResponsePtr GetLocation() const override;
    Engine::Stream<Game::GPSResponsePtr> GpsResponse() const override { return response; }
    void OpenSettings() override {}
    void HookIntoEvents(Core::ServiceRegistry&) override {}

private:
    Engine::Property<Game::GPSResponsePtr> response{Game::GPSResponsePtr()};
    bool isInitialized = false;
};

}  // namespace Map
