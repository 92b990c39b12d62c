#include "map/venues/chests_controller.h"

#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "game/map/gps_service.h"
#include "game/map/map_service.h"
#include "game/rewards/chests_service.h"
#include "map/markers/chest_marker.h"

using Services::Map::Markers::Chests::ChestMapMarker;

namespace UI::Screens::Map::Controllers {

void ChestsController::Initialize(const Engine::Owner* screen)
{
    disposables.clear();
    const auto responses = Engine::present(service<Services::IGPSService>()->GpsResponse());
    disposables += Engine::distinct(responses, Services::GPSResponseComparer())
                       .subscribe([this](const Services::GPSResponsePtr& response) { onPosition(*response); })
                       .untilHidden(screen);
    disposables += service<Services::IChestsService>()
                       ->Chest()
                       .subscribe([this](const Models::Chests::ChestPtr& chest) { onChest(chest); })
                       .untilHidden(screen);
}

void ChestsController::onPosition(const Services::GPS::GPSResponse& response)
{
    if (!response.HasNoErrors()) {
        lastPosition.reset();
        service<Services::IMapService>()->ClearMarkers<ChestMapMarker>();
        return;
    }
    using ::Utils::Extensions::CoordinatesExtensions::DistanceCoordinates;
    if (lastPosition && DistanceCoordinates(*lastPosition, response.Coordinates) < CHANGE_FOR_UPDATE_LOCATION_OFFSET)
        return;
    lastPosition = response.Coordinates;
    if (currentChest)
        onChest(currentChest);
}

void ChestsController::onChest(const Models::Chests::ChestPtr& chest)
{
    if (!chest) {
        Engine::Log::error(QStringLiteral("Failed to spawn chests due to chests are null"));
        return;
    }
    currentChest = chest;
    if (chest->ClaimedRewards && chest->ClaimedRewards->size() >= ChestMapMarker::MAX_CLAIMED_REWARDS)
        Engine::Log::warning(QStringLiteral("All rewards were claimed!"));
    std::vector<std::shared_ptr<ChestMapMarker>> markers;
    const Services::GPSResponsePtr position = service<Services::IGPSService>()->GetLocation();
    if (position && position->HasNoErrors())
        markers.push_back(std::make_shared<ChestMapMarker>(chest, position->Coordinates));
    service<Services::IMapService>()->SpawnMarkers(markers);
}

}  // namespace UI::Screens::Map::Controllers
