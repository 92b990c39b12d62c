#include "map/services/near_venues_controller.h"

#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "game/account/player_service.h"
#include "game/map/agent_service.h"
#include "game/map/gps_service.h"
#include "ui/navigation/screen/screen_canvas.h"

namespace UI::Screens::Map::Controllers {

NearVenuesController::NearVenuesController(ScreenCanvas* mapScreenCanvasReference)
    : mapScreenCanvas(mapScreenCanvasReference),
      playerService(service<Services::IPlayerService>()),
      portfolioService(service<Services::IPortfolioService>()),
      agentService(service<Services::IAgentService>()),
      gpsService(service<Services::IGPSService>()),
      filteringOptions(Popups::SortingAndFiltering::FilteringOptionsController::GetData(
          Services::SettingsService::SettingsKey::MAP_FILTER, {this, &NearVenuesController::SetData}))
{
}

NearVenuesController::~NearVenuesController()
{
    filteringOptions->RemoveCallback({this, &NearVenuesController::SetData});
}

void NearVenuesController::Initialize()
{
    disposables.clear();
    player.Follow(mapScreenCanvas.get());
    agent.Follow(mapScreenCanvas.get());
    const auto follow = [this](const auto& stream, const auto& handler) {
        disposables += stream.subscribe(handler).untilHidden(mapScreenCanvas.get());
    };
    follow(Engine::present(portfolioService->PortfolioModel()), [this](const auto& portfolio) {
        agent.SetOwned(*portfolio);
        player.SetOwned(*portfolio);
    });
    follow(Engine::distinct(Engine::present(gpsService->GpsResponse()), Services::GPSResponseComparer()),
           [this](const Services::GPSResponsePtr& response) { onPosition(*response); });
    follow(agentService->AgentStateSubj(), [this](const Services::AgentStatePtr& state) {
        agent.SetPlace(state->isSettled() ? state->Location : std::nullopt);
    });
    follow(agent.Venues(), [this](const Data::NearVenues&) { SetData(); });
    follow(player.Venues(), [this](const Data::NearVenues&) { SetData(); });
    follow(playerService->PlayerProfileModel(), [this](const Models::Profile::PlayerProfile& profile) {
        if (std::exchange(playerLevel, profile.Level) != profile.Level)
            SetData();
    });
}

void NearVenuesController::onPosition(const Services::GPS::GPSResponse& response)
{
    if (!response.HasNoErrors()) {
        isLost = true;
        return;
    }
    using ::Utils::Extensions::CoordinatesExtensions::DistanceCoordinates;
    const auto place = isLost ? std::nullopt : player.Place();
    if (place && DistanceCoordinates(*place, response.Coordinates) < CHANGE_FOR_UPDATE_LOCATION_OFFSET)
        return;
    isLost = false;
    player.SetPlace(response.Coordinates);
}

void NearVenuesController::SetData()
{
    Data::NearVenues both = FilterProperties(agent.Venues().value());
    std::ranges::copy(FilterProperties(player.Venues().value()), std::back_inserter(both));
    sortedVenues = both;
}

Data::NearVenues NearVenuesController::FilterProperties(const Data::NearVenues& records) const
{
    using Record = const Data::NearVenuePtr&;
    return filteringOptions->Filter(
        records,
        {.Collection = [](Record record,
                          const QString& id) { return Models::Venues::isOfCollection(record->Venue, id); },
         .Tier = [](Record record, int tier) { return Models::Venues::passesTier(record->Venue, tier); },
         .IsLocked = [this](Record record) { return record->Venue.isLockedFor(playerLevel); },
         .IsSold =
             [](Record record) { return !record->Share || record->Share->BoughtShares == record->Share->MaxShares; },
         .IsNearby = [](Record) { return true; }});
}

}  // namespace UI::Screens::Map::Controllers
