#include "map/location/gps_service.h"

#include "core/native/location.h"
#include "core/services/focus_teller.h"
#include "engine/device/platform.h"
#include "engine/device/positioning.h"
#include "engine/object/scene.h"
#include "engine/text/logging.h"

using Engine::Log;
using Engine::Platform;

namespace Services {

using GPS::ResponseError;

void GPSService::publish(const Models::GPS::Coordinates& coordinates, ResponseError error)
{
    response = std::make_shared<const GPS::GPSResponse>(coordinates, error);
}

void GPSService::Initialize()
{
    isInitialized = true;
    Native::Location::Instance().OnLocationChanged.add({this, &GPSService::OnLocationChanged});
    Native::Location::Instance().OnStatusChanged.add({this, &GPSService::OnStatusChanged});
    auto* const focus = Engine::Scene::instance().add(new FocusTeller, nullptr);
    focus->setObjectName(QStringLiteral("GPSServiceFocus"));
    focus->OnFocus.add({this, &GPSService::OnFocus});
}

void GPSService::StartLocationUpdate()
{
    if (!isInitialized)
        Initialize();
    if (permission == PermissionState::Granted)
        startUpdates();
    else
        CheckPermissions();
}

void GPSService::StopLocationUpdate()
{
    if (isInitialized)
        Native::Location::Instance().StopLocationUpdates();
}

void GPSService::CheckPermissions()
{
    if (!Native::Location::Instance().IsLocationEnabled()) {
        Log::error(QStringLiteral("GPSService: CheckPermissions LocationDisabled"));
        publish({}, ResponseError::LocationDisabled);
        return;
    }
    Log::info(QStringLiteral("GPSService: CheckPermissions LocationEnabled"));
    if (Platform::instance().isIos())
        startUpdates();  // which asks the player
    else if (Platform::instance().isAndroid() && !isAsking)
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
    Native::Location::Instance().StartLocationUpdates();
}

void GPSService::OnLocationChanged(const Native::LocationModel& location)
{
    if (Platform::instance().isIos() && permission != PermissionState::Granted)
        handle(PermissionState::Granted);
    publish({location.latitude, location.longitude},
            location.isFromMockProvider ? ResponseError::LocationMocked : ResponseError::None);
}

void GPSService::OnStatusChanged(bool isAvailable)
{
    if (Platform::instance().isIos())
        handle(isAvailable ? PermissionState::Granted : PermissionState::Denied);
    else if (!Platform::instance().isAndroid())
        return;
    else if (!isAvailable && Native::Location::Instance().IsLocationEnabled())
        handle(PermissionState::ShouldAsk);  // it was taken back
    else if (!isAvailable)
        publish({}, ResponseError::LocationDisabled);
    else if (permission != PermissionState::Granted)
        CheckPermissions();
}

void GPSService::OnFocus(bool isFocused)
{
    if (isFocused) {
        if (const auto action = std::exchange(onNextFocus, nullptr))
            action();
    }
    if (permission != PermissionState::Granted)
        return;
    if (isFocused) {
        Log::info(QStringLiteral("GPSService: OnFocus StartLocationUpdate"));
        StartLocationUpdate();
    } else {
        Log::info(QStringLiteral("GPSService: OnFocus StopLocationUpdate"));
        StopLocationUpdate();
    }
}

void GPSService::OpenSettings()
{
    Native::Location::Instance().OpenSettings();
    onNextFocus = [this] {
        Log::info(QStringLiteral("GPSService: CheckPermissions onAppFocus"));
        CheckPermissions();
    };
}

}  // namespace Services
