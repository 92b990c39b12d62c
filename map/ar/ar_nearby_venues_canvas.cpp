/*
 * Opens the AR scene once there is a position and keeps its venues in step with the walking
 * player. OnEnter takes the payload and subscribes to positions; the first one without errors
 * copies the scene and shows the payload's venues, and later ones go to followWalk. That moves the
 * markers and, far enough from venuesPlace, has venuesAround look for a new list. OnExit ends the
 * updates and destroys the scene, but keeps venuesAround for the next entry.
 */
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

namespace Map {

int ARNearbyVenuesCanvas::Identifier() const { return Game::ScreenIdentifier::ARNearbyVenues; }

void ARNearbyVenuesCanvas::onCreated()
{
    ScreenCanvas::onCreated();
    closeButton->onClick.add({this, &ARNearbyVenuesCanvas::goBack});
}

void ARNearbyVenuesCanvas::OnEnter(const Game::ScreenPayloadPtr& given)
{
    ScreenCanvas::OnEnter(given);
    payload = Game::payloadAs<Payload>(given);
    noPosition->setActive(true);
    // Without a payload nothing is subscribed, so onPosition can rely on having one.
    if (!payload)
        return;
    const auto responses = Engine::present(service<Game::IGPSService>()->GpsResponse());
    positions = Engine::distinct(responses, Game::GPSResponseComparer())
                    .subscribe([this](const Game::GPSResponsePtr& position) { onPosition(*position); })
                    .until(this);
}

void ARNearbyVenuesCanvas::onPosition(const Game::GPSResponse& position)
{
    if (position.HasNoErrors())
        player = position.Coordinates;
    // Once the scene stands, a failed reading changes nothing: the markers stay arranged for the
    // last good position.
    if (arModeInstance) {
        if (position.HasNoErrors())
            followWalk();
        return;
    }
    if (!position.HasNoErrors()) {
        Engine::Log::error("GPS service get location error: {0} - {1}. Will not instantiate AR prefab!", position.Error,
                           position.Message());
        return;
    }
    noPosition->setActive(false);
    arModeInstance = Engine::Scene::instance().copy(arScene, sceneParent);
    venuesPlace = payload->Place;
    // This arranges the markers around the player, so MoveTo in followWalk finds a distance of 0
    // and does nothing; what counts there is the distance from the payload's place.
    arModeInstance->getBelow<VenueMarkerSpawner>()->ShowVenues(payload->Venues, player);
    // The map may still have waited for those of this place.
    followWalk();
}

void ARNearbyVenuesCanvas::followWalk()
{
    using Core::distanceCoordinates;
    arModeInstance->getBelow<VenueMarkerSpawner>()->MoveTo(player);
    if (distanceCoordinates(venuesPlace, player) < NearVenuesController::CHANGE_FOR_UPDATE_LOCATION_OFFSET)
        return;
    // Set before the answer arrives, so that the next positions do not ask again until the player
    // has walked the whole offset once more.
    venuesPlace = player;
    if (!venuesAround) {
        venuesAround.emplace(VenuesAround::Whose::Player);
        venuesAround->Follow(this);
        venuesAround->Venues()
            .subscribe([this](const Game::NearVenues& venues) {
                // An empty list leaves the former venues standing, and one that arrives after the
                // exit finds no scene to fill.
                if (!venues.empty() && arModeInstance)
                    arModeInstance->getBelow<VenueMarkerSpawner>()->ShowVenues(venues, player);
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
    // The reference must read as empty afterwards, since onPosition copies a new scene only then.
    if (arModeInstance)
        arModeInstance->destroy();
}

void ARNearbyVenuesCanvas::goBack()
{
    if (payload)
        UI::ScreensController::Instance()->OpenScreen(payload->BackScreenIdentifier, payload->BackScreenPayload, false);
    else
        UI::ScreensController::Instance()->OpenScreen(Game::ScreenIdentifier::MapScreen);
}

}  // namespace Map
