#include "map/location/gps_service.h"

#include "core/native/location.h"
#include "core/services/focus_teller.h"
#include "engine/device/platform.h"
#include "engine/device/positioning.h"
#include "engine/object/scene.h"
#include "engine/text/logging.h"

using Engine::Log;

namespace Map {

using Game::ResponseError;

void GPSService::publish(const Core::Coordinates& coordinates, ResponseError error)
{
    response = std::make_shared<const Game::GPSResponse>(coordinates, error);
}

void GPSService::initialize()
{
    isInitialized = true;
    Core::Location::Instance().OnLocationChanged.add({this, &GPSService::onLocationChanged});
    Core::Location::Instance().OnStatusChanged.add({this, &GPSService::onStatusChanged});
    auto* const focus = Engine::Scene::instance().add(new Core::FocusTeller, nullptr);
    focus->setObjectName(QStringLiteral("GPSServiceFocus"));
    focus->OnFocus.add({this, &GPSService::onFocus});
}

void GPSService::StartLocationUpdate()
{
    if (!isInitialized)
        initialize();
    if (permission == PermissionState::Granted)
        startUpdates();
    else
        CheckPermissions();
}

void GPSService::StopLocationUpdate()
{
    if (isInitialized)
        Core::Location::Instance().StopLocationUpdates();
}

void GPSService::CheckPermissions()
{
    if (!Core::Location::Instance().IsLocationEnabled()) {
        Log::error("GPSService: CheckPermissions LocationDisabled");
        publish({}, ResponseError::LocationDisabled);
        return;
    }
    Log::info("GPSService: CheckPermissions LocationEnabled");
    if (Engine::Platform::instance().isIos())
        startUpdates();  // which asks the player
    else if (Engine::Platform::instance().isAndroid() && !isAsking)
        requestPermission();
}

Engine::Task<> GPSService::requestPermission()
{
    using Engine::PositionPermission;
    PositionPermission answer = Engine::Positioning::instance().permission();
    if (answer != PositionPermission::Granted) {
        isAsking = true;
        answer = co_await Engine::Positioning::instance().askPermission();
        isAsking = false;
    }
    handle(answer == PositionPermission::Granted          ? PermissionState::Granted
           : answer == PositionPermission::RefusedForGood ? PermissionState::Denied
                                                          : PermissionState::ShouldAsk);
}

void GPSService::handle(PermissionState state)
{
    permission = state;
    if (state == PermissionState::Granted)
        StartLocationUpdate();
    else if (state == PermissionState::Denied)
        publish({}, ResponseError::PermissionDenied);
    else if (state == PermissionState::ShouldAsk)
        publish({}, ResponseError::PermissionPostponed);
}

void GPSService::startUpdates()
{
    if (permission == PermissionState::Granted && !response.value())
        publish({}, ResponseError::LocationNull);
    Core::Location::Instance().StartLocationUpdates();
}

void GPSService::onLocationChanged(const Core::LocationModel& location)
{
    if (Engine::Platform::instance().isIos() && permission != PermissionState::Granted)
        handle(PermissionState::Granted);
    publish({location.latitude, location.longitude},
            location.isFromMockProvider ? ResponseError::LocationMocked : ResponseError::None);
}

void GPSService::onStatusChanged(bool isAvailable)
{
    if (Engine::Platform::instance().isIos())
        handle(isAvailable ? PermissionState::Granted : PermissionState::Denied);
    else if (!Engine::Platform::instance().isAndroid())
        return;
    else if (!isAvailable && Core::Location::Instance().IsLocationEnabled())
        handle(PermissionState::ShouldAsk);  // it was taken back
    else if (!isAvailable)
        publish({}, ResponseError::LocationDisabled);
    else if (permission != PermissionState::Granted)
        CheckPermissions();
}

void GPSService::onFocus(bool isFocused)
{
    if (isFocused) {
        if (const auto action = std::exchange(onNextFocus, nullptr))
            action();
    }
    if (permission != PermissionState::Granted)
        return;
    if (isFocused) {
        Log::info("GPSService: OnFocus StartLocationUpdate");
        StartLocationUpdate();
    } else {
        Log::info("GPSService: OnFocus StopLocationUpdate");
        StopLocationUpdate();
    }
}

void GPSService::OpenSettings()
{
    Core::Location::Instance().OpenSettings();
    onNextFocus = [this] {
        Log::info("GPSService: CheckPermissions onAppFocus");
        CheckPermissions();
    };
}

}  // namespace Map
