/*
 * Starts the tutorial's map at a fixed place and hands camera moves on to whoever listens. Init
 * subscribes to the moves before it initializes and centres the map, and the pin marker sets its
 * position anew at each update published.
 */
#include "tutorial/demo/tutorial_map.h"

namespace Tutorial {
namespace {

constexpr int ARRIVAL_ZOOM = 17;  // from here the camera swoops down

}  // namespace

void TutorialMap::Init(Engine::Event<>& tutorialCompleted)
{
    // Keeps a repeated call from subscribing a second time.
    if (map->isInitialized())
        return;
    tutorialCompleted.add({this, &TutorialMap::destroySelf});
    cameraMovement->MapLocation
        .subscribe(
            [this](const Map::MovementParams& move) { OnTutorialMapUpdated.publish(cameraMovement->Describe(move)); })
        .until(this);
    map->initialize({MAP_X, MAP_Y}, ARRIVAL_ZOOM);
    cameraMovement->CenterAndLockOnLocation({MAP_X, MAP_Y}, false);
}

void TutorialPinMarker::onCreated()
{
    Behaviour::onCreated();
    // The parameters are not used: an update is only the cue to convert the marker's fixed
    // coordinates again.
    tutorialMap->OnTutorialMapUpdated
        .subscribe([this](const Game::MapUpdateParams&) {
            worldPlace->transform.setPosition(tutorialMap->map->toWorld({MARKER_LAT, MARKER_LON}));
        })
        .until(this);
}

}  // namespace Tutorial
