#pragma once
#include "core/services/service.h"
#include "engine/reactive/stream.h"
#include "game/map/gps_response.h"

namespace Game {

// Where the device is, or why that is not known. No call fails: every trouble comes as a response with its error.
class IGPSService : public virtual Core::IService {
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

}  // namespace Game
