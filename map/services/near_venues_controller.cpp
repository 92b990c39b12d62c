#include "map/services/near_venues_controller.h"

#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "game/account/player_service.h"
#include "game/map/agent_service.h"
#include "game/map/gps_service.h"
#include "game/map/location_service.h"
#include "game/map/venues_service.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/screen/screen_canvas.h"

namespace UI::Screens::Map::Controllers {
namespace {

QSet<QString> venueIdsOf(const std::optional<Services::IPortfolioService::Properties>& portfolio)
{
    QSet<QString> ids;
    for (const auto& property : portfolio.value_or(Services::IPortfolioService::Properties()))
        ids.insert(property.Venue.ID);
    return ids;
}

}  // namespace

bool NearVenuesController::Side::holds(const QString& venueId) const
{
    return std::ranges::any_of(venues.value(), [&](const auto& record) { return record->Venue.Id == venueId; });
}

bool NearVenuesController::Side::isTouchedBy(const Portfolio& portfolio) const
{
    const QSet<QString> owned = venueIdsOf(portfolio);
    return std::ranges::any_of(venues.value(), [&](const auto& record) {
        return owned.contains(record->Venue.Id) || (record->IsOwned && owned.isEmpty());
    });
}

NearVenuesController::NearVenuesController(ScreenCanvas* mapScreenCanvasReference)
    : mapScreenCanvas(mapScreenCanvasReference),
      venuesService(GameSession::Game->GetService<Services::IVenuesService>()),
      playerService(GameSession::Game->GetService<Services::IPlayerService>()),
      portfolioService(GameSession::Game->GetService<Services::IPortfolioService>()),
      agentService(GameSession::Game->GetService<Services::IAgentService>()),
      locationService(GameSession::Game->GetService<Services::ILocationService>()),
      gpsService(GameSession::Game->GetService<Services::IGPSService>()),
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
    const auto follow = [this](const auto& stream, const auto& handler) {
        disposables += stream.subscribe(handler).untilHidden(mapScreenCanvas.get());
    };
    follow(portfolioService->LastUpdatedVenueID(), [this](const QString& id) { onVenueUpdated(id); });
    follow(portfolioService->PortfolioModel(), [this](const Portfolio& portfolio) { onPortfolio(portfolio); });
    follow(Engine::distinct(Engine::present(gpsService->GpsResponse()), Services::GPSResponseComparer()),
           [this](const Services::GPSResponsePtr& response) { onPosition(*response); });
    follow(agentService->AgentStateSubj(), [this](const Services::AgentStatePtr& state) { UpdateNearbyAgent(state); });
    follow(playerService->PlayerProfileModel(),
           [this](const Models::Profile::PlayerProfile& profile) { playerLevel = profile.Level; });
}

void NearVenuesController::onPosition(const Services::GPS::GPSResponse& response)
{
    if (!response.HasNoErrors() || player.venues.value().empty())
        lastCoordinates = {};
    const double walked =
        ::Utils::Extensions::CoordinatesExtensions::DistanceCoordinates(lastCoordinates, response.Coordinates);
    if (!response.HasNoErrors() || walked < CHANGE_FOR_UPDATE_LOCATION_OFFSET)
        return;
    lastCoordinates = response.Coordinates;
    refresh(&player, response.Coordinates);
}

Engine::Task<> NearVenuesController::onVenueUpdated(QString venueId)
{
    if (agent.holds(venueId))
        co_await UpdateNearbyAgent(cachedAgentState);
    if (player.holds(venueId))
        co_await refreshPlayerInPlace();
}

Engine::Task<> NearVenuesController::onPortfolio(Portfolio portfolio)
{
    if (agent.isTouchedBy(portfolio))
        co_await UpdateNearbyAgent(cachedAgentState);
    if (player.isTouchedBy(portfolio))
        co_await refreshPlayerInPlace();
}

Engine::Task<> NearVenuesController::UpdateNearbyAgent(Services::AgentStatePtr state)
{
    cachedAgentState = state;
    if (state->isSettled())
        co_await refresh(&agent, state->Location);
    else
        ClearAgentNearVenues();
}

void NearVenuesController::ClearAgentNearVenues()
{
    agent.lastApplied = agent.lastStarted;
    agent.running.clear();
    agent.venues = Data::NearVenues();
    agent.isLoading = false;
    SetData();
}

Engine::Task<> NearVenuesController::refreshPlayerInPlace()
{
    const auto place = locationService->PlayerLocation().value();
    return refresh(&player, place ? std::optional(place->Coordinates) : std::nullopt);
}

// The venues come before the end of the loading, so that no list shows itself empty in between.
Engine::Task<> NearVenuesController::refresh(Side* side, std::optional<Models::GPS::Coordinates> coordinates)
{
    const int number = ++side->lastStarted;
    side->running.insert(number);
    side->isLoading = true;
    // A tap on the navigation bar enters the map anew and cancels what is on its way; nobody else would ask again.
    const auto visit = [this] {
        return mapScreenCanvas ? std::optional(mapScreenCanvas->CTS().token()) : std::nullopt;
    };
    Data::NearVenues records;
    for (bool again = true; again;) {
        const auto begun = visit();
        records = co_await fetch(side, coordinates);
        const auto now = visit();
        const bool isWanted = number == side->lastStarted && number > side->lastApplied;
        again = isWanted && begun && begun->isCancelled() && now && !now->isCancelled();
    }
    side->running.erase(number);
    if (number > side->lastApplied) {
        side->lastApplied = number;
        side->venues = records;
        SetData();
    }
    side->isLoading = !side->running.empty();
}

Engine::Task<Data::NearVenues> NearVenuesController::fetch(const Side* side,
                                                           std::optional<Models::GPS::Coordinates> coordinates)
{
    Data::NearVenues records;
    if (!coordinates)
        qCritical("Failed to load the near venues data due to coordinates is null");
    if (!coordinates || !mapScreenCanvas)
        co_return records;
    const Engine::CancellationToken token = mapScreenCanvas->CTS().token();

    const auto nearby = co_await venuesService->SendGetNearby(*coordinates, token);
    if (!succeeded(nearby, token))
        co_return records;
    QStringList ids;
    for (const Models::Venues::Venue& venue : *nearby.Content)
        ids += venue.Id;
    if (ids.isEmpty()) {
        qInfo("No venues nearbuy");
        co_return records;
    }

    const auto sharesOnTheWay = portfolioService->GetShares(ids, token);
    const auto states = co_await portfolioService->GetPropertiesStateView(ids, token);
    const auto shares = co_await sharesOnTheWay;
    if (!succeeded(shares, token) || !succeeded(states, token))
        co_return records;
    const QSet<QString> owned = venueIdsOf(co_await latestPortfolio(token));
    if (token.isCancelled())
        co_return records;

    for (Models::Venues::Venue venue : *nearby.Content) {
        if (const auto* const state = states.Content ? states.Content->find(venue.Id) : nullptr)
            venue.SetVenueLevel(state->CurrentLevel().value_or(1));
        const auto* const found = shares.Content ? shares.Content->find(venue.Id) : nullptr;
        const auto share = found ? std::optional(*found) : std::nullopt;
        if (side == &agent)
            records.push_back(std::make_shared<Data::AgentNearVenue>(venue, share, owned.contains(venue.Id)));
        else
            records.push_back(std::make_shared<Data::PlayerNearVenue>(venue, share, owned.contains(venue.Id)));
    }
    co_return records;
}

Engine::Task<NearVenuesController::Portfolio> NearVenuesController::latestPortfolio(Engine::CancellationToken token)
{
    const auto published = Engine::firstOf(portfolioService->PortfolioModel(), token);
    if (!published.isDone())
        portfolioService->GetPortfolio(token);
    co_return (co_await published).value_or(std::nullopt);
}

void NearVenuesController::SetData()
{
    Data::NearVenues both = FilterProperties(agent.venues.value());
    std::ranges::copy(FilterProperties(player.venues.value()), std::back_inserter(both));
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
