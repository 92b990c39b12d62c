/*
 * Places the player's chest on the map and moves it along as he walks. Two streams drive it: a new
 * chest is spawned at once, and a new position spawns the current chest again if it lies far
 * enough from the last accepted one. Both end in onChest(), which takes the position from the GPS
 * service.
 */
#include "map/venues/chests_controller.h"

#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "game/map/gps_service.h"
#include "game/map/map_service.h"
#include "game/rewards/chests_service.h"
#include "map/markers/chest_marker.h"

using Map::ChestMapMarker;

namespace Map {

void ChestsController::Initialize(const Engine::Owner* screen)
{
    // Drops the subscriptions of an earlier call, so that no event is handled twice.
    disposables.clear();
    const auto responses = Engine::present(service<Game::IGPSService>()->GpsResponse());
    disposables += Engine::distinct(responses, Game::GPSResponseComparer())
                       .subscribe([this](const Game::GPSResponsePtr& response) { onPosition(*response); })
                       .untilHidden(screen);
    disposables += service<Game::IChestsService>()
                       ->Chest()
                       .subscribe([this](const Game::ChestPtr& chest) { onChest(chest); })
                       .untilHidden(screen);
}

void ChestsController::onPosition(const Game::GPSResponse& response)
{
    if (!response.HasNoErrors()) {
        // Once the position is back it is accepted however near it is, and the chest, still held
        // in currentChest, returns to the map.
        lastPosition.reset();
        service<Game::IMapService>()->ClearMarkers<ChestMapMarker>();
        return;
    }
    using Core::distanceCoordinates;
    // Measured from the last accepted position, not from the last report. Walking 30 metres and
    // another 30 in the same direction does nothing at first and moves the chest at 60.
    if (lastPosition && distanceCoordinates(*lastPosition, response.Coordinates) < CHANGE_FOR_UPDATE_LOCATION_OFFSET)
        return;
    lastPosition = response.Coordinates;
    if (currentChest)
        onChest(currentChest);
}

void ChestsController::onChest(const Game::ChestPtr& chest)
{
    // The former chest and its marker stay as they are.
    if (!chest) {
        Engine::Log::error("Failed to spawn chests due to chests are null");
        return;
    }
    currentChest = chest;
    // Only logged; the marker is spawned all the same.
    if (chest->ClaimedRewards && chest->ClaimedRewards->size() >= ChestMapMarker::MAX_CLAIMED_REWARDS)
        Engine::Log::warning("All rewards were claimed!");
    std::vector<std::shared_ptr<ChestMapMarker>> markers;
    const Game::GPSResponsePtr position = service<Game::IGPSService>()->GetLocation();
    // Without a usable position the list stays empty, but the chest is remembered and spawned by
    // the next good position.
    if (position && position->HasNoErrors())
        markers.push_back(std::make_shared<ChestMapMarker>(chest, position->Coordinates));
    service<Game::IMapService>()->SpawnMarkers(markers);
}

}  // namespace Map
