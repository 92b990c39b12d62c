#include "nearby/trends/trend_list_tab.h"

#include "core/session/game_session.h"
#include "core/utils/list_extensions.h"
#include "engine/reactive/operators.h"
#include "game/map/agent_service.h"
#include "game/map/gps_service.h"
#include "game/map/venues_service.h"
#include "game/nearby/categories_service.h"
#include "nearby/trends/trend_list_item.h"
#include "ui/buttons/busy_button.h"
#include "ui/buttons/price_binding.h"
#include "ui/lists/pool/row_stack.h"
#include "ui/navigation/popup/failure.h"

namespace UI::Flyout::Trends {
namespace {

namespace Lists = ::Utils::Extensions::ListExtensions;

struct TrendPoolData : ObjectPool::Dynamic::IPoolDataD {
    Models::Categories::Venue Venue;
    std::optional<New::Property::PurchaseContext> PurchaseContext;
    Config::UI::ColorStyleID PrefabColor = {};
};

}  // namespace

void TrendListTab::onCreated()
{
    Tab::onCreated();
    objectPool->SetPoolElement(trendListItemPrefab, POOL_SIZE);
}

void TrendListTab::OnTabOpen()
{
    Tab::OnTabOpen();
    Disposables() += service<Services::ICategoriesService>()->CurrentTrendModel().subscribe(
        [this](const auto& trends) { OnTrendUpdated(trends); });
    const auto agentPlaces =
        Engine::map(service<Services::IAgentService>()->AgentStateSubj(), [](const Services::AgentStatePtr& agent) {
            return agent->isSettled() ? agent->Location : std::nullopt;
        });
    Disposables() += Engine::distinct(agentPlaces).subscribe([this](const auto& place) { followAgent(place); });
    Disposables() += service<Services::IGPSService>()->GpsResponse().subscribe(
        [this](const Services::GPSResponsePtr& position) { followPlayer(position); });
    if (!service<Services::ICategoriesService>()->CurrentTrend())
        loadTrends();
}

void TrendListTab::OnTabClose()
{
    listCTS.cancel();
    withdrawUnlock();
    Tab::OnTabClose();
}

// The trends come by the service's stream.
Engine::Task<> TrendListTab::loadTrends()
{
    const Engine::CancellationToken token = CTS().token();
    if (succeeded(co_await service<Services::ICategoriesService>()->GetCurrentTrend(token), token)
        || token.isCancelled())
        co_return;
    Lists::StopLoading(objectPool);
    loadFailed->show([this] { return loadTrends(); });
}

void TrendListTab::OnTrendUpdated(const Models::Categories::CategoriesTrendPtr& trends)
{
    positionAwaited.clear();
    const auto newTrend = TrendTabsGroup::trendOf(trends, contentType);
    const bool offersUnlock = !newTrend && contentType == TrendTabsGroup::Next;
    unlockSection->setActive(offersUnlock);
    venuesListContainer->setActive(!offersUnlock);
    offersUnlock ? offerUnlock() : withdrawUnlock();
    if (trend && newTrend && trend->CategoryID == newTrend->CategoryID)
        return Lists::StopLoading(objectPool);

    // Venues that are still on their way belong to another trend.
    listCTS.cancel();
    listCTS = Engine::CancellationSource(this);
    objectPool->Clear();
    trend.reset();
    emptyListInfo->setActive(false);
    loadFailed->hide();
    if (newTrend) {
        Lists::StartLoading(objectPool);
        ShowNearTrendVenuesList(*newTrend);
    } else if (!offersUnlock) {
        showUnavailable("Failed to spawn content list due to trend is null");
    }
}

void TrendListTab::showUnavailable(const char* logLine)
{
    qCritical("%s", logLine);
    Lists::StopLoading(objectPool);
    loadFailed->hide();
    emptyListInfo->setActive(true);
}

void TrendListTab::loadOnceThereIsAPosition(const Models::Categories::CategoryTrend& newTrendValue)
{
    const auto look = [this, newTrendValue](const Services::GPSResponsePtr& position) {
        if (!position || !position->HasNoErrors())
            return;
        positionAwaited.clear();
        emptyListInfo->setActive(false);
        Lists::StartLoading(objectPool);
        ShowNearTrendVenuesList(newTrendValue);
    };
    positionAwaited = service<Services::IGPSService>()->GpsResponse().subscribe(look).untilHidden(this);
}

void TrendListTab::showFailed(const Models::Categories::CategoryTrend& newTrendValue, const char* logLine)
{
    qCritical("%s", logLine);
    // Those of the place before stay.
    if (trend)
        return;
    Lists::StopLoading(objectPool);
    loadFailed->showAndRepeat([this, newTrendValue] { return ShowNearTrendVenuesList(newTrendValue); });
}

Engine::Task<> TrendListTab::ShowNearTrendVenuesList(Models::Categories::CategoryTrend newTrendValue)
{
    const Engine::CancellationToken token = listCTS.token();
    // A response with an error holds 0, 0, which is no place to look around.
    const Services::GPSResponsePtr fix = service<Services::IGPSService>()->GetLocation();
    const auto position = fix && fix->HasNoErrors() ? std::optional(fix->Coordinates) : std::nullopt;

    const auto found =
        co_await service<Services::ICategoriesService>()->GetNearestTrendVenues(position, newTrendValue, token);
    if (token.isCancelled())
        co_return;
    place = position;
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

    trend = newTrendValue;
    venues = *found->Content;
    playerVenues = *nearPlayer;
    SpawnTrendItemsList();
    // The player need not wait for the agent.
    auto* const agentService = service<Services::IAgentService>();
    co_await agentService->UpdateAgentState(token);
    const auto agent = agentService->AgentState().value();
    if (!token.isCancelled() && agent && agent->isSettled())
        followAgent(agent->Location);
}

Engine::Task<> TrendListTab::followPlayer(Services::GPSResponsePtr position)
{
    using ::Utils::Extensions::CoordinatesExtensions::DistanceCoordinates;
    if (!trend || !place || isFollowing || !position || !position->HasNoErrors()
        || DistanceCoordinates(*place, position->Coordinates) < WALK_TO_RELOAD)
        co_return;
    if (listCTS.isCancelled())
        listCTS = Engine::CancellationSource(this);
    isFollowing = true;
    co_await ShowNearTrendVenuesList(*trend);
    isFollowing = false;
    // He may have walked on.
    if (!listCTS.isCancelled())
        followPlayer(service<Services::IGPSService>()->GetLocation());
}

Engine::Task<> TrendListTab::followAgent(std::optional<Models::GPS::Coordinates> place)
{
    // A list that is still to come looks for the agent itself.
    if (!trend)
        co_return;
    const Engine::CancellationToken token = CTS().token();
    const auto nearAgent = place ? co_await venuesNear(*place, token) : VenueIds();
    if (token.isCancelled() || !nearAgent || !trend)
        co_return;
    agentVenues = *nearAgent;
    SpawnTrendItemsList();
}

Engine::Task<std::optional<TrendListTab::VenueIds>> TrendListTab::venuesNear(Models::GPS::Coordinates position,
                                                                             Engine::CancellationToken token)
{
    const auto response = co_await service<Services::IVenuesService>()->SendGetNearby(position, token);
    if (!response.Content)
        co_return std::nullopt;
    VenueIds ids;
    for (const Models::Venues::Venue& venue : *response.Content)
        ids.insert(venue.Id);
    co_return ids;
}

void TrendListTab::SpawnTrendItemsList()
{
    using Config::UI::ColorStyleID, New::Property::PurchaseContext;
    const double height = ObjectPool::Dynamic::rowHeightOf(trendListItemPrefab);
    ObjectPool::Dynamic::RowStack<TrendPoolData> rows(-POOL_LIST_TOP_PADDING);
    for (const Models::Categories::Venue& venue : venues) {
        const int index = rows.count();
        TrendPoolData& item = rows.add(height, LIST_ITEM_SPACING);
        item.PrefabColor = index % 2 ? ColorStyleID::BgLayer03 : ColorStyleID::BgLayer02;
        item.Venue = venue;
        if (playerVenues.contains(venue.Id))
            item.PurchaseContext = PurchaseContext::Player;
        else if (agentVenues.contains(venue.Id))
            item.PurchaseContext = PurchaseContext::Agent;
    }
    loadFailed->hide();
    emptyListInfo->setActive(venues.isEmpty());
    if (objectPool->Refill({rows.items().begin(), rows.items().end()}))
        return;
    // A walk brings others while the player reads.
    const double scrolled = objectPool->ScrollRectElement()->content->anchoredPosition().y();
    objectPool->Clear();
    objectPool->Setup(rows.items(), [of = *trend](Engine::Behaviour* row, const TrendPoolData& item) {
        if (auto* const view = row->get<TrendListItem>())
            view->OnItemSpawn(item.Venue, of, item.PurchaseContext, item.PrefabColor);
        else
            qWarning("No dynamic button component of prefab!");
    });
    ObjectPool::Dynamic::addRoomBelow(*objectPool, POOL_LIST_BOTTOM_PADDING);
    ObjectPool::Dynamic::returnTo(*objectPool, scrolled);
}

void TrendListTab::offerUnlock()
{
    if (priceNews.isActive())
        return;
    unlockButton->setInteractable(false);
    unlockButtonText->setText({});  // shows a loader
    unlockPrice.doubt();
    priceNews = unlockPrice.subscribe([this](const Models::Categories::NextTrendUnlock& told) {
        const qint64 price = told.Price.Coin;
        unlockButtonText->setText(Utils::StringUtils::IconCoins + u' ' + QString::number(price));
        unlockButton->setInteractable(!isUnlocking);
        coinsSubscription = Buttons::followCoinPrice(unlockButton, price, [this] { UnlockNextTrend(); });
    });
}

// The revealed trend reaches the page like any other, through the service.
Engine::Task<> TrendListTab::UnlockNextTrend()
{
    const Engine::CancellationToken token = CTS().token();
    const Buttons::BusyButton busy(unlockButton);
    isUnlocking = true;
    const auto response = co_await service<Services::ICategoriesService>()->PostUnlockNextTrend(token);
    isUnlocking = false;
    succeeded(response, token);
}

}  // namespace UI::Flyout::Trends
