#pragma once
#include "engine/async/task.h"
#include "engine/reactive/subscription.h"
#include "game/map/gps_service.h"

#include <functional>

namespace Native {
struct LocationModel;
}

namespace Services {

// The phone's position. It rests while the player is elsewhere. Made once, for the whole process.
class GPSService : public IGPSService, public ILocationProvider, public Engine::Owner {
public:
    enum class PermissionState { NotAsked = 0, Granted = 1, Denied = 2, ShouldAsk = 3 };

    void StartLocationUpdate() override;
    void StopLocationUpdate() override;
    void CheckPermissions() override;
    GPSResponsePtr GetLocation() const override { return response.value(); }
    Engine::Stream<GPSResponsePtr> GpsResponse() const override { return response; }
    void OpenSettings() override;
    void HookIntoEvents(Game&) override {}

private:
    void Initialize();
    void publish(const Models::GPS::Coordinates& coordinates, GPS::ResponseError error);
    Engine::Task<> requestPermission();
    void handle(PermissionState state);
    void startUpdates();
    void OnLocationChanged(const Native::LocationModel& location);
    void OnStatusChanged(bool isAvailable);
    void OnFocus(bool isFocused);

    Engine::Property<GPSResponsePtr> response{GPSResponsePtr()};
    PermissionState permission = PermissionState::NotAsked;
    std::function<void()> onNextFocus;
    bool isInitialized = false;
    bool isAsking = false;
};

}  // namespace Services
