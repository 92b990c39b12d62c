#include "market/auctions/auction_list.h"

#include "core/services/time_service.h"
#include "core/session/game_session.h"
#include "core/settings/settings_key.h"
#include "core/utils/sequences.h"
#include "engine/async/waits.h"
#include "engine/reactive/operators.h"
#include "game/account/player_service.h"
#include "game/map/venues_service.h"
#include "game/navigation/popup_identifiers.h"
#include "market/auctions/auction_element.h"
#include "market/shared/trader.h"
#include "platform/analytics/analytics_logger.h"
#include "platform/analytics/screen_load_analytic_logger.h"
#include "ui/filters/list_choices.h"
#include "ui/lists/pool/row_stack.h"
#include "ui/navigation/popup/failure.h"

using Engine::TimeSpan;
using GameServices::AnalyticsLogger;
using Models::Marketplace::Auction;
using Services::TimeService;
using Services::SettingsService::SettingsKey;

namespace UI::Screens::Marketplace {
namespace {

struct AuctionPoolData : ObjectPool::Dynamic::IPoolDataD {
    Models::Marketplace::Auction Auction;
    std::optional<Models::Venues::Venue> Venue;
};

}  // namespace

void AuctionList::onCreated()
{
    Behaviour::onCreated();
    const Engine::Action<> rebuild{this, &AuctionList::buildRows};
    filteringOptions =
        Popups::SortingAndFiltering::FilteringOptionsController::GetData(SettingsKey::MARKETPLACE_FILTER, rebuild);
    sortingOptions = SortingOptionsData::GetData(SettingsKey::MARKETPLACE_SORTING, rebuild);
    marketplaceService = service<Services::IMarketplaceService>();
    objectPool->SetPoolElement(auctionElement, OBJECT_POOL_SIZE);

    sortingButton->onClick.add([this] { ListChoices::openSorting(PopupIdentifier::SortMarketplaceVenues, this); });
    filteringButton->onClick.add([this] { ListChoices::openFiltering(false, this); });
    scrollUpButton->onClick.add([this] { scrollUp(); });
}

void AuctionList::onDestroyed()
{
    filteringOptions->RemoveCallback({this, &AuctionList::buildRows});
    disposables.dispose();
    Behaviour::onDestroyed();
}

void AuctionList::Open(Engine::CancellationToken token)
{
    Close();
    isOpen = true;
    visit = std::move(token);
    loadingTimer =
        AnalyticsLogger::InitScreenPerformanceMeasurement(AnalyticsLogger::Param::SCREEN_LOAD_MARKETPLACE_LIST);
    loadingTimer->StartLogging();
    noAuctions->setActive(false);
    loadFailed->hide();
    loadingIndicator->OnStart();

    disposables += filteringOptions->IsActiveFiltering().subscribe(ListChoices::shimmerOf(filteringButton, "filter"));
    disposables += sortingOptions->IsActiveSorting().subscribe(ListChoices::shimmerOf(sortingButton, "sorting"));
    disposables += marketplaceService->AuctionsModel().subscribe([this](const auto& list) { take(list); });
    disposables += Engine::interval(TIMER_TICK).subscribe([this](qint64) { tick(); });
    load();
}

void AuctionList::Close()
{
    isOpen = false;
    disposables.clear();
    loading = {};
    loadingTimer.reset();
    objectPool->Clear();
    scrollUpButton->setActive(false);
}

void AuctionList::tick()
{
    timer.publish(0);
    if (reloadScreenAtDateTime <= TimeService::UtcNow())
        load();
}

Engine::Task<> AuctionList::load()
{
    if (!loading.isValid() || loading.isDone())
        loading = fetchAuctions();
    return loading;
}

// A list arrives by the service's stream.
Engine::Task<> AuctionList::fetchAuctions()
{
    const Engine::CancellationToken token = visit;
    const auto response = co_await marketplaceService->GetAuctions(token);
    if (token.isCancelled() || response.HasNoErrors())
        co_return;
    reloadScreenAtDateTime = TimeService::UtcNow() + TimeSpan::fromSeconds(REFRESH_UPDATE_RATE);
    if (!std::exchange(hasLoadFailed, true))
        showFailure(response.Error);
    buildRowsInPlace();
}

void AuctionList::take(const std::optional<Auctions>& list)
{
    if (!list || list->isEmpty())
        qWarning("%s", list ? "Empty auctions" : "No new auctions");
    hasLoadFailed = !list;
    const Engine::DateTime now = TimeService::UtcNow();
    Auctions live = list.value_or(Auctions());
    live.removeIf([&](const Auction& auction) { return auction.EndDate <= now; });
    reloadScreenAtDateTime = now + TimeSpan::fromSeconds(REFRESH_UPDATE_RATE);
    for (const Auction& auction : std::as_const(live))
        reloadScreenAtDateTime = std::min(reloadScreenAtDateTime, auction.EndDate);
    if (live.isEmpty() && list && !list->isEmpty()) {
        // All that was known has ended. Whether others have begun, the next answer tells.
        reloadScreenAtDateTime = now;
        marketplaceViewModel.reset();
        return;
    }
    updateModel(std::move(live));
}

Engine::Task<> AuctionList::updateModel(Auctions live)
{
    const Engine::CancellationToken token = visit;
    const int list = ++listsTaken;
    const auto isOutdated = [&] { return token.isCancelled() || list != listsTaken; };
    if (!live.isEmpty())
        co_await fetchVenues(live);
    if (isOutdated())
        co_return;

    std::vector<Engine::Task<Auction>> refreshes;
    for (const Auction& auction : std::as_const(live))
        refreshes.push_back(withFreshBids(auction));
    const std::vector<Auction> fresh = co_await Engine::whenAll(std::move(refreshes));
    if (isOutdated())
        co_return;
    marketplaceViewModel.emplace(Auctions(fresh.begin(), fresh.end()));
    buildRowsInPlace();
}

Engine::Task<> AuctionList::fetchVenues(Auctions live)
{
    const Engine::CancellationToken token = visit;
    const bool isSameList = std::exchange(auctions, live) == live;
    QStringList missing;
    for (const Auction& auction : std::as_const(live)) {
        if (!venues.contains(auction.VenueID))
            missing += auction.VenueID;
    }
    if (missing.isEmpty()) {
        qWarning("%s", isSameList ? "No new auctions" : "No new venues");
        co_return;
    }
    // The ids travel in the address, and servers refuse long ones.
    constexpr qsizetype IDS_IN_ONE = 100;
    std::vector<Engine::Task<Services::IVenuesService::VenuesByIdResponse>> requests;
    for (const QStringList& ids : Auxiliary::EnumberableExtensions::Section(missing, IDS_IN_ONE))
        requests.push_back(service<Services::IVenuesService>()->SendGetVenuesByIds(ids, token));
    for (const auto& response : co_await Engine::whenAll(std::move(requests))) {
        if (!venueLoads.succeeded(response, token) || !response.Content)
            continue;
        for (const auto& [id, venue] : *response.Content)
            venues.insert(venue.Id, venue);
    }
}

// Only where the player has bid do the bids decide anything.
Engine::Task<Auction> AuctionList::withFreshBids(Auction auction)
{
    const Engine::CancellationToken token = visit;
    if (!auction.HasBidder(service<Services::IPlayerService>()->CurrentPlayerID()))
        co_return auction;
    const auto response = co_await marketplaceService->GetBids(auction.VenueID, auction.ID, token);
    if (response.Content)
        auction.Bids = *response.Content;
    else if (!token.isCancelled() && !response.HasNoErrors())
        Engine::Log::error(QStringLiteral("Failed to load auction bid data due to: {0}"),
                           Market::textOf(response.Error));
    co_return auction;
}

void AuctionList::buildRows()
{
    objectPool->Clear();
    buildRowsInPlace();
}

void AuctionList::buildRowsInPlace()
{
    if (!isOpen)
        return;
    std::vector<Auction> ordered;
    if (marketplaceViewModel) {
        ordered =
            orderAuctions(marketplaceViewModel->Auctions.items(), venues,
                          service<Services::IPlayerService>()->CurrentPlayerID(), *filteringOptions, *sortingOptions);
        if (const auto measured = std::exchange(loadingTimer, nullptr))
            measured->LogComplete();
    }
    std::erase_if(ordered, [now = TimeService::UtcNow()](const Auction& auction) { return auction.EndDate <= now; });
    // Without its venue a row would be blank.
    const bool hadAuctions = !ordered.empty();
    std::erase_if(ordered, [this](const Auction& auction) { return !venues.contains(auction.VenueID); });
    showEmptiness(ordered.empty(), hadAuctions);

    const double height = ObjectPool::Dynamic::rowHeightOf(auctionElement);
    ObjectPool::Dynamic::RowStack<AuctionPoolData> rows(topPadding);
    for (const Auction& auction : ordered) {
        AuctionPoolData& row = rows.add(height, rowGap);
        row.PoolElementId = auction.ID;
        row.Auction = auction;
        if (venues.contains(auction.VenueID))
            row.Venue = venues.value(auction.VenueID);
    }
    loadingIndicator->OnStop();
    if (objectPool->Refill({rows.items().begin(), rows.items().end()}))
        return;

    auto* const scroll = objectPool->ScrollRectElement();
    const double scrolled = scroll->content->anchoredPosition().y();
    objectPool->Clear();
    objectPool->Setup(rows.items(), [this](Engine::Behaviour* row, const AuctionPoolData& data) {
        auto* const element = row->get<AuctionElement>();
        element->SetData(data.Auction, data.Venue);
        if (data.Venue)
            timer.subscribe([element](qint64) { element->Tick(); })
                .until(row->get<ObjectPool::PoolPrefab>()->Showing());
    });
    ObjectPool::Dynamic::addRoomBelow(*objectPool, bottomPadding);
    scroll->onValueChanged.add({this, &AuctionList::showScrollUpButton});
    ObjectPool::Dynamic::returnTo(*objectPool, scrolled);
}

void AuctionList::showEmptiness(bool isEmpty, bool lacksVenues)
{
    const bool isUnknown = lacksVenues || (hasLoadFailed && !marketplaceViewModel);
    noAuctions->setActive(isEmpty && !isUnknown);
    if (isEmpty && isUnknown)
        loadFailed->show([this] { return load(); });
    else
        loadFailed->hide();
}

void AuctionList::showScrollUpButton(const QPointF&)
{
    const double scrolled = objectPool->ScrollRectElement()->content->anchoredPosition().y();
    scrollUpButton->setActive(scrolled > SCROLL_UP_BUTTON_HEIGHT_SHOW_THRESHOLD);
}

// The rows come back with the list, or with its failure.
void AuctionList::scrollUp()
{
    if (emptiesOnScrollUp) {
        loadingIndicator->OnStart();
        objectPool->Clear();
    }
    objectPool->ScrollRectElement()->setVerticalNormalizedPosition(1);
    scrollUpButton->setActive(false);
    load();
}

}  // namespace UI::Screens::Marketplace
