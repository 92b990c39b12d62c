#pragma once
#include "engine/async/task.h"
#include "game/map/gps_service.h"

#include <functional>

namespace Core {
struct LocationModel;
}

namespace Map {

// The phone's position. It rests while the player is elsewhere. Made once, for the whole process.
class GPSService : public Game::IGPSService, public Core::ILocationProvider, public Engine::Owner {
public:
    enum class PermissionState { NotAsked = 0, Granted = 1, Denied = 2, ShouldAsk = 3 };

    void StartLocationUpdate() override;
    void StopLocationUpdate() override;
    void CheckPermissions() override;
    Game::GPSResponsePtr GetLocation() const override { return response.value(); }
    Engine::Stream<Game::GPSResponsePtr> GpsResponse() const override { return response; }
    void OpenSettings() override;
    void HookIntoEvents(Core::ServiceRegistry&) override {}

private:
    void initialize();
    void publish(const Core::Coordinates& coordinates, Game::ResponseError error);
    Engine::Task<> requestPermission();
    void handle(PermissionState state);
    void startUpdates();
    void onLocationChanged(const Core::LocationModel& location);
    void onStatusChanged(bool isAvailable);
    void onFocus(bool isFocused);

    Engine::Property<Game::GPSResponsePtr> response{Game::GPSResponsePtr()};
    PermissionState permission = PermissionState::NotAsked;
    std::function<void()> onNextFocus;
    bool isInitialized = false;
    bool isAsking = false;
};

}  // namespace Map
