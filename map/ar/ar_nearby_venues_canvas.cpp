#include "map/ar/ar_nearby_venues_canvas.h"

#include "core/session/game_session.h"
#include "engine/object/scene.h"
#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "game/map/gps_service.h"
#include "game/navigation/screen_identifiers.h"
#include "map/ar/ar_scene.h"
#include "ui/navigation/screens_controller.h"

namespace UI::Screens::ARNearbyVenues {

int ARNearbyVenuesCanvas::Identifier() const { return UI::ScreenIdentifier::ARNearbyVenues; }

void ARNearbyVenuesCanvas::onCreated()
{
    ScreenCanvas::onCreated();
    closeButton->onClick.add({this, &ARNearbyVenuesCanvas::goBack});
}

void ARNearbyVenuesCanvas::OnEnter(const ScreenPayloadPtr& given)
{
    ScreenCanvas::OnEnter(given);
    payload = payloadAs<Payload>(given);
    noPosition->setActive(true);
    if (!payload)
        return;
    const auto responses = Engine::present(service<Services::IGPSService>()->GpsResponse());
    positions = Engine::distinct(responses, Services::GPSResponseComparer())
                    .subscribe([this](const Services::GPSResponsePtr& position) { onPosition(*position); })
                    .until(this);
}

void ARNearbyVenuesCanvas::onPosition(const Services::GPS::GPSResponse& position)
{
    if (arModeInstance) {
        if (position.HasNoErrors())
            arModeInstance->getBelow<AR::VenueMarkerSpawner>()->MoveTo(position.Coordinates);
        return;
    }
    if (!position.HasNoErrors()) {
        Engine::Log::error(QStringLiteral("GPS service get location error: {0} - {1}. Will not instantiate AR prefab!"),
                           position.Error, position.Message());
        return;
    }
    noPosition->setActive(false);
    arModeInstance = Engine::Scene::instance().copy(arScene, sceneParent);
    arModeInstance->getBelow<AR::VenueMarkerSpawner>()->SpawnMarkers(payload->Venues, position.Coordinates);
}

void ARNearbyVenuesCanvas::OnExit()
{
    ScreenCanvas::OnExit();
    positions.clear();
    if (arModeInstance)
        arModeInstance->destroy();
}

void ARNearbyVenuesCanvas::goBack()
{
    if (payload)
        ScreensController::Instance()->OpenScreen(payload->BackScreenIdentifier, payload->BackScreenPayload, false);
    else
        ScreensController::Instance()->OpenScreen(UI::ScreenIdentifier::MapScreen);
}

}  // namespace UI::Screens::ARNearbyVenues
