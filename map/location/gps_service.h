#pragma once
#include "gps_response.h"
#include "service.h"
#include "stream.h"
#include "subscription.h"
#include "task.h"

#include <functional>

namespace Native { struct LocationModel; }

namespace Services {

// Where the device is, or why that is not known. No call fails: every trouble comes as a response with its error.
class IGPSService : public virtual IService {
public:
    // Asks for the permission when it is not there yet.
    virtual void StartLocationUpdate() = 0;
    virtual void StopLocationUpdate() = 0;
    virtual void CheckPermissions() = 0;
    // The latest response; nothing before the first.
    virtual GPSResponsePtr GetLocation() const = 0;
    // That one at once, nothing included, then every new one.
    virtual Engine::Stream<GPSResponsePtr> GpsResponse() const = 0;
    // The system's page. Back from there, the permission is looked at again.
    virtual void OpenSettings() = 0;
};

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
