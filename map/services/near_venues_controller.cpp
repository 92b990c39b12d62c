/*
 * Gathers the venues near the agent and near the player into one filtered list for the map screen.
 * Initialize feeds owned shares and places into the agent and player sources; when either source's
 * venues, the player's level or the filter options change, setData builds the list again from
 * both.
 */
#include "map/services/near_venues_controller.h"

#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "game/account/player_service.h"
#include "game/map/agent_service.h"
#include "game/map/gps_service.h"
#include "ui/navigation/screen/screen_canvas.h"

namespace Map {

NearVenuesController::NearVenuesController(UI::ScreenCanvas* mapScreenCanvasReference)
    : mapScreenCanvas(mapScreenCanvasReference),
      playerService(service<Game::IPlayerService>()),
      portfolioService(service<Game::IPortfolioService>()),
      agentService(service<Game::IAgentService>()),
      gpsService(service<Game::IGPSService>()),
      filteringOptions(UI::FilteringOptionsController::getData(Core::SettingsKey::MAP_FILTER,
                                                               {this, &NearVenuesController::setData}))
{
}

NearVenuesController::~NearVenuesController()
{
    // The pair has to match the one registered in the constructor, or the options would go on
    // calling an object that is gone.
    filteringOptions->RemoveCallback({this, &NearVenuesController::setData});
}

void NearVenuesController::Initialize()
{
    // Drops the subscriptions of an earlier call, so initializing again does not handle each
    // change twice.
    disposables.clear();
    player.Follow(mapScreenCanvas.get());
    agent.Follow(mapScreenCanvas.get());
    // Subscriptions are held in disposables and also end when the canvas is hidden, so updates
    // need a new Initialize after that.
    const auto follow = [this](const auto& stream, const auto& handler) {
        disposables += stream.subscribe(handler).untilHidden(mapScreenCanvas.get());
    };
    follow(Engine::present(portfolioService->PortfolioModel()), [this](const auto& portfolio) {
        agent.SetOwned(*portfolio);
        player.SetOwned(*portfolio);
    });
    follow(Engine::distinct(Engine::present(gpsService->GpsResponse()), Game::GPSResponseComparer()),
           [this](const Game::GPSResponsePtr& response) { onPosition(*response); });
    follow(agentService->AgentStateSubj(), [this](const Game::AgentStatePtr& state) {
        // On a journey the agent has no place here, so his venues are tied to where he has
        // settled.
        agent.SetPlace(state->IsSettled() ? state->Location : std::nullopt);
    });
    follow(agent.Venues(), [this](const Game::NearVenues&) { setData(); });
    follow(player.Venues(), [this](const Game::NearVenues&) { setData(); });
    follow(playerService->PlayerProfileModel(), [this](const Game::Profile::PlayerProfile& profile) {
        // The exchange stores the new level and returns the old one: 4 to 5 rebuilds the list, 5
        // to 5 does not. The level matters because the locked filter depends on it.
        if (std::exchange(playerLevel, profile.Level) != profile.Level)
            setData();
    });
}

// Without a word of where the agent is, there are no venues around him.
Engine::Stream<bool> NearVenuesController::HaveAgentVenuesFailed() const
{
    return Engine::map(Engine::combineLatest(agent.HasFailed().stream(), agentService->HasFailed()),
                       [](const auto& failed) { return std::get<0>(failed) || std::get<1>(failed); });
}

// Both parts load together. Without an agent state there is no place to load venues for, so the
// state is fetched instead and reaches the agent source through the subscription in Initialize.
Engine::Task<> NearVenuesController::ReloadVenues()
{
    return Engine::whenAll(
        {player.Load(), agentService->AgentState().value() ? agent.Load() : agentService->UpdateAgentState({})});
}

void NearVenuesController::onPosition(const Game::GPSResponse& response)
{
    if (!response.HasNoErrors()) {
        isLost = true;
        return;
    }
    using Core::distanceCoordinates;
    // After a response with errors the old place is ignored, so the next good position is taken
    // however near it is.
    const auto place = isLost ? std::nullopt : player.Place();
    // The distance runs from the last accepted place, not the last response, so small steps add
    // up: moving straight on by half the offset each time, the first step is skipped and the
    // second accepted.
    if (place && distanceCoordinates(*place, response.Coordinates) < CHANGE_FOR_UPDATE_LOCATION_OFFSET)
        return;
    isLost = false;
    player.SetPlace(response.Coordinates);
}

void NearVenuesController::setData()
{
    // The agent's venues come before the player's. The list is assembled in a local and assigned
    // once, so sortedVenues does not hold half of it.
    Game::NearVenues both = filterProperties(agent.Venues().value());
    std::ranges::copy(filterProperties(player.Venues().value()), std::back_inserter(both));
    sortedVenues = both;
}

Game::NearVenues NearVenuesController::filterProperties(const Game::NearVenues& records) const
{
    using Record = const Game::NearVenuePtr&;
    // A venue counts as sold when its share record shows 10 of 10 bought, not 9 of 10, and not
    // when it has no such record. Nearby is true throughout, as these records come from the two
    // nearby sources.
    return filteringOptions->Filter(
        records,
        {.Collection = [](Record record, const QString& id) { return Game::Venues::isOfCollection(record->Venue, id); },
         .Tier = [](Record record, int tier) { return Game::Venues::passesTier(record->Venue, tier); },
         .IsLocked = [this](Record record) { return record->Venue.IsLockedFor(playerLevel); },
         .IsSold =
             [](Record record) { return record->Share && record->Share->BoughtShares == record->Share->MaxShares; },
         .IsNearby = [](Record) { return true; }});
}

}  // namespace Map
