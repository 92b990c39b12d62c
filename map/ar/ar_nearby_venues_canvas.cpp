#include "map/ar/ar_nearby_venues_canvas.h"

#include "core/session/game_session.h"
#include "engine/object/scene.h"
#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "game/map/gps_service.h"
#include "game/navigation/screen_identifiers.h"
#include "map/ar/ar_scene.h"
#include "map/services/near_venues_controller.h"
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
    if (position.HasNoErrors())
        player = position.Coordinates;
    if (arModeInstance) {
        if (position.HasNoErrors())
            followWalk();
        return;
    }
    if (!position.HasNoErrors()) {
        Engine::Log::error(QStringLiteral("GPS service get location error: {0} - {1}. Will not instantiate AR prefab!"),
                           position.Error, position.Message());
        return;
    }
    noPosition->setActive(false);
    arModeInstance = Engine::Scene::instance().copy(arScene, sceneParent);
    venuesPlace = payload->Place;
    arModeInstance->getBelow<AR::VenueMarkerSpawner>()->ShowVenues(payload->Venues, player);
    // The map may still have waited for those of this place.
    followWalk();
}

void ARNearbyVenuesCanvas::followWalk()
{
    using ::Utils::Extensions::CoordinatesExtensions::DistanceCoordinates;
    arModeInstance->getBelow<AR::VenueMarkerSpawner>()->MoveTo(player);
    if (DistanceCoordinates(venuesPlace, player)
        < Map::Controllers::NearVenuesController::CHANGE_FOR_UPDATE_LOCATION_OFFSET)
        return;
    venuesPlace = player;
    if (!venuesAround) {
        venuesAround.emplace(Map::Controllers::VenuesAround::Whose::Player);
        venuesAround->Follow(this);
        venuesAround->Venues()
            .subscribe([this](const Map::Data::NearVenues& venues) {
                if (!venues.empty() && arModeInstance)
                    arModeInstance->getBelow<AR::VenueMarkerSpawner>()->ShowVenues(venues, player);
            })
            .until(this);
    }
    venuesAround->SetPlace(player);
}

void ARNearbyVenuesCanvas::OnExit()
{
    ScreenCanvas::OnExit();
    positions.clear();
    if (venuesAround)
        venuesAround->SetPlace(std::nullopt);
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
