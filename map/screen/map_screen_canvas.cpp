#include "map/screen/map_screen_canvas.h"

#include "core/config/look/map_config.h"
#include "core/session/game_session.h"

namespace UI::Screens::Map {
namespace {

constexpr float DISTANCE = 240;       // of the camera from the player
constexpr float TILT = 52;            // degrees below the horizon
constexpr double STEPS_A_SECOND = 5;  // of the map's way to the player, each a part of what is left
constexpr double NEAR_METRES = 0.2;
constexpr double FAR_METRES = 3000;  // too far to glide there

}  // namespace

void MapScreenCanvas::onCreated()
{
    ScreenCanvas::onCreated();
    gpsService = GameSession::Game->GetService<Services::IGPSService>();
    if (const auto* const config = GameSession::Configuration->GetConfig<Config::MapConfig>())
        map->setSource(std::make_shared<Engine::AddressTileSource>(config->tileAddress));
    camera->transform.setLocalEuler({TILT, 0, 0});
    camera->transform.setLocalPosition(camera->transform.forward() * -DISTANCE);
    setTicking(true);
}

void MapScreenCanvas::OnWillEnter(const ScreenPayloadPtr& payload)
{
    ScreenCanvas::OnWillEnter(payload);
    if (!gpsService)
        return;
    gpsService->GpsResponse()
        .subscribe([this](const Services::GPSResponsePtr& response) { OnGPSResponseUpdated(response); })
        .untilHidden(this);
    gpsService->StartLocationUpdate();
}

void MapScreenCanvas::OnGPSResponseUpdated(const Services::GPSResponsePtr& response)
{
    gpsDialog->CloseAll();
    if (!response)
        return;
    if (!response->HasNoErrors()) {
        gpsDialog->SetError(*response);
        return;
    }
    // An exact 0 is no position.
    if (response->Coordinates.Latitude == 0 || response->Coordinates.Longitude == 0)
        return;
    player = response->Coordinates;
    if (!map->isInitialized())
        InitMap(player);
}

void MapScreenCanvas::InitMap(const Models::GPS::Coordinates& coordinates)
{
    const auto* const config = GameSession::Configuration->GetConfig<Config::MapConfig>();
    map->initialize(coordinates, config ? int(config->initialZoom) : 0);
    loadingScreen->SetLoading(false);
}

void MapScreenCanvas::onFrame(float frameTime)
{
    ScreenCanvas::onFrame(frameTime);
    if (!map->isInitialized())
        return;
    const Models::GPS::Coordinates centre(map->centre());
    const double metres = ::Utils::Extensions::CoordinatesExtensions::DistanceCoordinates(centre, player);
    if (metres > NEAR_METRES) {
        const double part = metres > FAR_METRES ? 1 : 1 - std::exp(-STEPS_A_SECOND * frameTime);
        map->setView({centre.Latitude + (player.Latitude - centre.Latitude) * part,
                      centre.Longitude + (player.Longitude - centre.Longitude) * part});
    }
    playerPin->transform.setPosition(map->toWorld(player));
}

}  // namespace UI::Screens::Map
