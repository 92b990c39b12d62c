#pragma once
#include "engine/map/camera.h"
#include "engine/map/map_view.h"
#include "engine/map/world_place.h"
#include "game/map/gps_service.h"
#include "game/navigation/identifiers.h"
#include "map/screen/map_loading_ui.h"
#include "ui/location/location_dialogs.h"
#include "ui/navigation/screen/screen_canvas.h"

namespace UI::Screens::Map {

// The main screen: the town around the player, who stands in its middle. The map is made with the first good position
// and then follows him.
class MapScreenCanvas : public UI::Screens::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::MapView, map)
    LAYOUT_PART(Engine::Camera, camera)
    LAYOUT_PART(UI::Screens::Map::MapLoadingUI, loadingScreen)
    LAYOUT_PART(Engine::WorldPlace, playerPin)
    LAYOUT_PART(UI::Screens::Map::GPSPermissionDialogs::LocationDialogs, gpsDialog)

public:
    using ScreenCanvas::ScreenCanvas;
    int Identifier() const override { return UI::ScreenIdentifier::MapScreen; }
    void OnWillEnter(const ScreenPayloadPtr& payload) override;

protected:
    void onCreated() override;
    void onFrame(float frameTime) override;

private:
    void OnGPSResponseUpdated(const Services::GPSResponsePtr& response);
    void InitMap(const Models::GPS::Coordinates& coordinates);

    Services::IGPSService* gpsService = nullptr;
    Models::GPS::Coordinates player;
};

}  // namespace UI::Screens::Map
