/*
 * Keeps a page of venues in step with three streams: the trends, the player's position and the
 * agent's place. A new trend clears the list and loads its venues; a walk of the player loads them
 * again, and a move of the agent only renews which of them it can buy. The paths meet in
 * spawnTrendItemsList, which builds the rows from venues, playerVenues and agentVenues. Two
 * cancellation sources, one for the list and one for the agent, drop answers that have been
 * overtaken. The member trend is set only once a list has loaded, and the other paths read it to
 * learn whether there is one.
 */
#include "nearby/trends/trend_list_tab.h"

#include "core/session/game_session.h"
#include "core/utils/list_extensions.h"
#include "engine/async/waits.h"
#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "game/map/agent_service.h"
#include "game/map/gps_service.h"
#include "game/map/venues_service.h"
#include "game/nearby/categories_service.h"
#include "nearby/trends/trend_list_item.h"
#include "ui/buttons/busy_button.h"
#include "ui/buttons/price_binding.h"
#include "ui/lists/pool/row_stack.h"
#include "ui/navigation/popup/failure.h"

namespace Nearby {
namespace {

struct TrendPoolData : UI::IPoolDataD {
    Game::Categories::Venue Venue;
    std::optional<Game::PurchaseContext> PurchaseContext;
    Core::ColorStyleID PrefabColor = {};
};

// Used after a failed reload for the player and after a failed search around the agent.
constexpr double PAUSE_AFTER_FAILURE = 30;  // seconds

}  // namespace

void TrendListTab::onCreated()
{
    Tab::onCreated();
    objectPool->SetPoolElement(trendListItemPrefab, POOL_SIZE);
}

void TrendListTab::OnTabOpen()
{
    Tab::OnTabOpen();
    Disposables() += service<Game::ICategoriesService>()->CurrentTrendModel().subscribe(
        [this](const auto& trends) { onTrendUpdated(trends); });
    // A travelling agent counts as having no place. Since repeats are dropped, followAgent runs
    // when the place changes and not at each update of the state.
    const auto agentPlaces =
        Engine::map(service<Game::IAgentService>()->AgentStateSubj(), [](const Game::AgentStatePtr& agent) {
            return agent->IsSettled() ? agent->Location : std::nullopt;
        });
    Disposables() += Engine::distinct(agentPlaces).subscribe([this](const auto& place) { followAgent(place); });
    Disposables() += service<Game::IGPSService>()->GpsResponse().subscribe(
        [this](const Game::GPSResponsePtr& position) { followPlayer(position); });
    // A trend that the service already holds needs no request, as the subscription above deals
    // with it.
    if (!service<Game::ICategoriesService>()->CurrentTrend())
        loadTrends();
}

void TrendListTab::OnTabClose()
{
    listCTS.cancel();
    agentCTS.cancel();
    withdrawUnlock();
    Tab::OnTabClose();
}

// The trends come by the service's stream.
Engine::Task<> TrendListTab::loadTrends()
{
    const Engine::CancellationToken token = CTS().token();
    if (UI::succeeded(co_await service<Game::ICategoriesService>()->GetCurrentTrend(token), token)
        || token.isCancelled())
        co_return;
    Core::ListExtensions::stopLoading(objectPool);
    loadFailed->Show([this] { return loadTrends(); });
}

void TrendListTab::onTrendUpdated(const Game::Categories::CategoriesTrendPtr& trends)
{
    // A wait for a position holds the trend it was started for, so it must not outlive an update.
    positionAwaited.clear();
    const auto newTrend = TrendTabsGroup::TrendOf(trends, contentType);
    // Only the next trend can be unlocked. A missing previous or current one ends in
    // showUnavailable below.
    const bool offersUnlock = !newTrend && contentType == TrendTabsGroup::Next;
    unlockSection->setActive(offersUnlock);
    venuesListContainer->setActive(!offersUnlock);
    offersUnlock ? offerUnlock() : withdrawUnlock();
    // The same category means the same list, so an update that changes nothing else of note keeps
    // the rows and the scroll position.
    if (trend && newTrend && trend->CategoryID == newTrend->CategoryID)
        return Core::ListExtensions::stopLoading(objectPool);

    // Venues that are still on their way belong to another trend.
    listCTS.cancel();
    // A cancelled source stays cancelled, so the new trend needs its own.
    listCTS = Engine::CancellationSource(this);
    objectPool->Clear();
    // From here until a load succeeds there is no list: followPlayer and followAgent do nothing,
    // and a failure is shown instead of being passed over.
    trend.reset();
    emptyListInfo->setActive(false);
    loadFailed->Hide();
    if (newTrend) {
        Core::ListExtensions::startLoading(objectPool);
        showNearTrendVenuesList(*newTrend);
    } else if (!offersUnlock) {
        showUnavailable("Failed to spawn content list due to trend is null");
    }
}

void TrendListTab::showUnavailable(const char* logLine)
{
    Engine::Log::error(logLine);
    Core::ListExtensions::stopLoading(objectPool);
    loadFailed->Hide();
    emptyListInfo->setActive(true);
}

void TrendListTab::loadOnceThereIsAPosition(const Game::Categories::CategoryTrend& newTrendValue)
{
    const auto look = [this, newTrendValue](const Game::GPSResponsePtr& position) {
        // A missing or faulty position keeps the wait going; the first good one ends it and starts
        // the load.
        if (!position || !position->HasNoErrors())
            return;
        positionAwaited.clear();
        emptyListInfo->setActive(false);
        Core::ListExtensions::startLoading(objectPool);
        showNearTrendVenuesList(newTrendValue);
    };
    positionAwaited = service<Game::IGPSService>()->GpsResponse().subscribe(look).untilHidden(this);
}

void TrendListTab::showFailed(const Game::Categories::CategoryTrend& newTrendValue, const char* logLine)
{
    Engine::Log::error(logLine);
    // Those of the place before stay.
    if (trend)
        return;
    Core::ListExtensions::stopLoading(objectPool);
    loadFailed->ShowAndRepeat([this, newTrendValue] { return showNearTrendVenuesList(newTrendValue); });
}

Engine::Task<> TrendListTab::showNearTrendVenuesList(Game::Categories::CategoryTrend newTrendValue)
{
    // The token is taken before the first wait. If another trend replaces listCTS meanwhile, this
    // run still sees its own cancellation and stops.
    const Engine::CancellationToken token = listCTS.token();
    // A response with an error holds 0, 0, which is no place to look around.
    const Game::GPSResponsePtr fix = service<Game::IGPSService>()->GetLocation();
    const auto position = fix && fix->HasNoErrors() ? std::optional(fix->Coordinates) : std::nullopt;

    const auto found =
        co_await service<Game::ICategoriesService>()->GetNearestTrendVenues(position, newTrendValue, token);
    if (token.isCancelled())
        co_return;
    // No result at all means that there was no position to search around, which is waited for; a
    // result without content is a failed request, which can be repeated. The code below
    // dereferences position and so relies on this exit.
    if (!found) {
        showUnavailable("ShowNearTrendVenuesList: No position to look for trend venues");
        co_return loadOnceThereIsAPosition(newTrendValue);
    }
    if (!found->Content)
        co_return showFailed(newTrendValue, "ShowNearTrendVenuesList: Failed to load the trend venues list");

    const std::optional<VenueIds> nearPlayer = co_await venuesNear(*position, token);
    if (token.isCancelled())
        co_return;
    if (!nearPlayer)
        co_return showFailed(newTrendValue, "ShowNearTrendVenuesList: Failed to load the player near venues list");

    // These change together, and only after both requests have succeeded. A failure thus leaves
    // the former list whole, and followPlayer can tell it by the unchanged place.
    trend = newTrendValue;
    place = position;
    venues = *found->Content;
    playerVenues = *nearPlayer;
    spawnTrendItemsList();
    // The player need not wait for the agent.
    auto* const agentService = service<Game::IAgentService>();
    co_await agentService->UpdateAgentState(token);
    const auto agent = agentService->AgentState().value();
    if (!token.isCancelled() && agent && agent->IsSettled())
        followAgent(agent->Location);
}

Engine::Task<> TrendListTab::followPlayer(Game::GPSResponsePtr position)
{
    using Core::distanceCoordinates;
    // Less than 50 metres from the place of the last list changes nothing: 49 is ignored, 50
    // reloads. While one reload runs, further positions are turned away by isFollowing.
    if (!trend || !place || isFollowing || !position || !position->HasNoErrors()
        || distanceCoordinates(*place, position->Coordinates) < WALK_TO_RELOAD)
        co_return;
    // Closing the tab cancels this source, and onTrendUpdated does not renew it when the tab
    // reopens with the same category.
    if (listCTS.isCancelled())
        listCTS = Engine::CancellationSource(this);
    isFollowing = true;
    const Engine::CancellationToken token = listCTS.token();
    const Core::Coordinates before = *place;
    co_await showNearTrendVenuesList(*trend);
    // Without this pause the next position would repeat a failed request at once, as the distance
    // is still too great.
    if (place == before)  // no new list has come
        co_await Engine::delay(PAUSE_AFTER_FAILURE, token);
    isFollowing = false;
    // He may have walked on.
    if (!listCTS.isCancelled())
        followPlayer(service<Game::IGPSService>()->GetLocation());
}

Engine::Task<> TrendListTab::followAgent(std::optional<Core::Coordinates> place)
{
    // An answer for the agent's former place must not overwrite that for the new one. In this
    // method place is the agent's and hides the member, which is the player's.
    agentCTS.cancel();
    // A list that is still to come looks for the agent itself.
    if (!trend)
        co_return;
    agentCTS = Engine::CancellationSource(this);
    const Engine::CancellationToken token = agentCTS.token();
    // No place gives an empty set, which takes the agent's mark off the rows. That differs from
    // none, which stands for a failed request and leaves the marks alone.
    const auto nearAgent = place ? co_await venuesNear(*place, token) : VenueIds();
    if (!nearAgent && co_await Engine::delay(PAUSE_AFTER_FAILURE, token))
        followAgent(place);
    // The trend may have been reset during the request, and spawnTrendItemsList dereferences it.
    if (token.isCancelled() || !nearAgent || !trend)
        co_return;
    agentVenues = *nearAgent;
    spawnTrendItemsList();
}

Engine::Task<std::optional<TrendListTab::VenueIds>> TrendListTab::venuesNear(Core::Coordinates position,
                                                                             Engine::CancellationToken token)
{
    const auto response = co_await service<Game::IVenuesService>()->SendGetNearby(position, token);
    if (!response.Content)
        co_return std::nullopt;
    VenueIds ids;
    for (const Game::Venues::Venue& venue : *response.Content)
        ids.insert(venue.Id);
    co_return ids;
}

void TrendListTab::spawnTrendItemsList()
{
    using Core::ColorStyleID;
    using Game::PurchaseContext;
    const double height = UI::rowHeightOf(trendListItemPrefab);
    UI::RowStack<TrendPoolData> rows(-POOL_LIST_TOP_PADDING);
    for (const Game::Categories::Venue& venue : venues) {
        const int index = rows.Count();
        TrendPoolData& item = rows.Add(height, LIST_ITEM_SPACING);
        // The shades alternate: rows 0 and 2 get BgLayer02, rows 1 and 3 BgLayer03.
        item.PrefabColor = index % 2 ? ColorStyleID::BgLayer03 : ColorStyleID::BgLayer02;
        item.Venue = venue;
        // The player comes first, so a venue near both is bought in the player's context.
        if (playerVenues.contains(venue.Id))
            item.PurchaseContext = PurchaseContext::Player;
        else if (agentVenues.contains(venue.Id))
            item.PurchaseContext = PurchaseContext::Agent;
    }
    loadFailed->Hide();
    emptyListInfo->setActive(venues.isEmpty());
    if (objectPool->Refill({rows.Items().begin(), rows.Items().end()}))
        return;
    // A walk brings others while the player reads.
    const double scrolled = objectPool->ScrollRectElement()->content->anchoredPosition().y();
    // The scroll offset had to be read before this, and it is restored last, when the rows and the
    // room below them are in place.
    objectPool->Clear();
    objectPool->Setup(rows.Items(), [of = *trend](Engine::Behaviour* row, const TrendPoolData& item) {
        if (auto* const view = row->get<TrendListItem>())
            view->OnItemSpawn(item.Venue, of, item.PurchaseContext, item.PrefabColor);
        else
            Engine::Log::warning("No dynamic button component of prefab!");
    });
    UI::addRoomBelow(*objectPool, POOL_LIST_BOTTOM_PADDING);
    UI::returnTo(*objectPool, scrolled);
}

void TrendListTab::offerUnlock()
{
    // Each update of the trends leads here while the offer stands; starting over would put the
    // loader back in place of a known price.
    if (priceNews.isActive())
        return;
    unlockButton->setInteractable(false);
    unlockButtonText->setText({});  // shows a loader
    unlockPrice.Doubt();
    priceNews = unlockPrice.Subscribe([this](const Game::Categories::NextTrendUnlock& told) {
        const qint64 price = told.Price.Coin;
        unlockButtonText->setText(UI::StringUtils::IconCoins + u' ' + QString::number(price));
        unlockButton->setInteractable(true);
        // Each price that arrives replaces the former subscription, so the button follows the
        // coins needed for the latest one.
        coinsSubscription = UI::followCoinPrice(unlockButton, price, [this] { unlockNextTrend(); });
    });
}

// The revealed trend reaches the page like any other, through the service.
Engine::Task<> TrendListTab::unlockNextTrend()
{
    const Engine::CancellationToken token = CTS().token();
    // Being a local of the coroutine, it lasts until the request has been answered.
    const UI::BusyButton busy(unlockButton);
    UI::succeeded(co_await service<Game::ICategoriesService>()->PostUnlockNextTrend(token), token);
}

}  // namespace Nearby
