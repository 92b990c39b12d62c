/*
 * Keeps the running auctions on screen between Open() and Close(). A list that the service
 * publishes goes to take(), which drops what has ended, asks for unknown venues and for fresh
 * bids, and then has the rows built. New venues, bids, failures and changed choices also end in
 * buildRowsInPlace(), which decides between loader, failure, empty notice and rows. Rows are
 * refilled where the pool allows it, and otherwise set up anew at the old scroll position.
 */
#include "market/auctions/auction_list.h"

#include "core/services/time_service.h"
#include "core/session/game_session.h"
#include "core/settings/settings_key.h"
#include "engine/reactive/operators.h"
#include "engine/reactive/patience.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/navigation/popup_identifiers.h"
#include "market/auctions/auction_element.h"
#include "platform/analytics/analytics_logger.h"
#include "platform/analytics/screen_load_analytic_logger.h"
#include "ui/filters/list_choices.h"
#include "ui/lists/pool/row_stack.h"

using Platform::AnalyticsLogger;
using Game::Auction;
using Core::TimeService;
using Core::SettingsKey;

namespace Market {
namespace {

// Carries the venue along with the auction, so that filling a row needs no lookup.
struct AuctionPoolData : UI::IPoolDataD {
    Game::Auction Auction;
    Game::Venues::Venue Venue;
};

}  // namespace

void AuctionList::onCreated()
{
    Behaviour::onCreated();
    // A changed filter or sorting empties the pool before building, whereas fresh data go straight
    // to buildRowsInPlace, which tries to keep the rows.
    const Engine::Action<> rebuild{this, &AuctionList::buildRows};
    filteringOptions = UI::FilteringOptionsController::getData(SettingsKey::MARKETPLACE_FILTER, rebuild);
    sortingOptions = SortingOptionsData::GetData(SettingsKey::MARKETPLACE_SORTING, rebuild);
    marketplaceService = service<Game::IMarketplaceService>();
    objectPool->SetPoolElement(auctionElement, OBJECT_POOL_SIZE);

    sortingButton->onClick.add(
        [this] { UI::ListChoices::openSorting(Game::PopupIdentifier::SortMarketplaceVenues, this); });
    filteringButton->onClick.add([this] { UI::ListChoices::openFiltering(false, this); });
    scrollUpButton->onClick.add([this] { scrollUp(); });
}

void AuctionList::onDestroyed()
{
    filteringOptions->RemoveCallback({this, &AuctionList::buildRows});
    disposables.dispose();
    Behaviour::onDestroyed();
}

void AuctionList::Open()
{
    // Makes a second Open() without a Close() harmless: the old subscriptions go first, so nothing
    // is told or asked twice.
    Close();
    isOpen = true;
    areOver = false;
    loadingTimer =
        AnalyticsLogger::InitScreenPerformanceMeasurement(AnalyticsLogger::Param::SCREEN_LOAD_MARKETPLACE_LIST);
    loadingTimer->StartLogging();
    noAuctions->setActive(false);
    loadFailed->Hide();
    loadingIndicator->OnStart();

    disposables +=
        filteringOptions->IsActiveFiltering().subscribe(UI::ListChoices::shimmerOf(filteringButton, "filter"));
    disposables += sortingOptions->IsActiveSorting().subscribe(UI::ListChoices::shimmerOf(sortingButton, "sorting"));
    disposables += marketplaceService->AuctionsModel().subscribe([this](const auto& list) { take(list); });
    // The value told is ignored, since buildRowsInPlace reads both flags itself.
    for (const auto* const hasFailed : {&marketplaceService->HaveAuctionsFailed(), &newVenues.HasFailed()})
        disposables += hasFailed->subscribe([this](bool) { buildRowsInPlace(); });
    disposables +=
        Engine::interval(REFRESH_UPDATE_RATE).subscribe([this](qint64) { marketplaceService->UpdateAuctions(); });
    disposables += Engine::interval(TIMER_TICK).subscribe([this](qint64) { timer.publish(0); });
    marketplaceService->UpdateAuctions();
}

void AuctionList::Close()
{
    // A coroutine such as reload() may resume after this; it then finds the list closed and builds
    // nothing.
    isOpen = false;
    disposables.clear();
    venueNews.clear();
    newest.cancel();
    // The auctions go, but the venues stay, so the next visit asks only for those it does not
    // know.
    auctions.reset();
    loadingTimer.reset();
    objectPool->Clear();
    scrollUpButton->setActive(false);
}

Engine::Task<> AuctionList::take(std::optional<Auctions> list)
{
    // A newer list replaces the older one, so a take() that still waits for bids must not build
    // rows any more. Its token is cancelled before a new one is made.
    newest.cancel();
    newest = Engine::CancellationSource(this);
    const Engine::CancellationToken token = newest.token();
    Auctions running = list.value_or(Auctions());
    const bool wereAny = !running.isEmpty();
    running.removeIf([now = TimeService::UtcNow()](const Auction& auction) { return auction.EndDate <= now; });
    // Over means that there were auctions and all have ended: five listed and five ended is over,
    // an empty list is not. Others are asked for only on the change to over. If the next list has
    // ended as well, it goes on below and shows as empty, instead of asking again and again.
    const bool wereOver = std::exchange(areOver, wereAny && running.isEmpty());
    if (areOver && !wereOver)
        co_return co_await askForOthers(token);
    // Must be filled before the calls below: missingVenues() reads it, and takeFreshBids() writes
    // the bids into it.
    auctions.emplace(running.begin(), running.end());
    if (std::ranges::any_of(running, [this](const Auction& auction) { return !venues.contains(auction.VenueID); }))
        askForVenues();
    std::vector<Engine::Task<>> bids;
    for (const Auction& auction : running) {
        // Only where the player has bid do the bids decide anything.
        if (auction.HasBidder(service<Game::IPlayerService>()->CurrentPlayerID()))
            bids.push_back(takeFreshBids(auction, token));
    }
    // The wait is limited, so that slow answers about bids do not hold the rows back.
    co_await Engine::endsWithin(Engine::whenAll(std::move(bids)), Engine::PATIENCE, token);
    if (!token.isCancelled())
        buildRowsInPlace();
}

// All that were listed have ended, and others may have begun since. An answer is taken as every list is.
Engine::Task<> AuctionList::askForOthers(Engine::CancellationToken token)
{
    const auto answer = co_await marketplaceService->GetAuctions({});
    if (token.isCancelled() || answer.HasNoErrors())
        co_return;
    loadingIndicator->OnStop();
    loadFailed->Show([this] { return reload(); });
}

void AuctionList::askForVenues()
{
    // An active subscription is kept and only the question is repeated; a second one would build
    // the rows twice for each answer.
    newVenues.Retry();
    if (venueNews.isActive())
        return;
    venueNews = newVenues.Subscribe([this](const Game::IVenuesService::VenuesById& told) {
        // Added to the known venues and not put in their place, as an answer covers only those
        // that were missing.
        for (const auto& [id, venue] : told)
            venues.insert(venue.Id, venue);
        buildRowsInPlace();
    });
}

QStringList AuctionList::missingVenues() const
{
    QStringList missing;
    for (const Auction& auction : auctions.value_or(std::vector<Auction>())) {
        if (!venues.contains(auction.VenueID))
            missing += auction.VenueID;
    }
    return missing;
}

Engine::Task<Game::IVenuesService::VenuesByIdResponse> AuctionList::fetchMissingVenues()
{
    const QStringList asked = missingVenues();
    const auto response = co_await service<Game::IVenuesService>()->SendGetVenuesByIds(asked, {});
    // Noted only when there is content. After a failure the venues thus still count as awaited,
    // and not as closed.
    if (response.Content)
        answeredVenues = asked;
    co_return response;
}

Engine::Task<> AuctionList::takeFreshBids(Auction auction, Engine::CancellationToken token)
{
    const auto response = co_await marketplaceService->GetBids(auction.VenueID, auction.ID, token);
    if (token.isCancelled())
        co_return;
    if (!response.HasNoErrors())
        Engine::Log::error("Failed to load auction bid data due to: {0}", textOf(response.Error));
    if (!response.Content)
        co_return;
    std::ranges::find(*auctions, auction)->Bids = *response.Content;
    buildRowsInPlace();
}

Engine::Task<> AuctionList::reload()
{
    std::ignore = co_await marketplaceService->GetAuctions({});
    buildRowsInPlace();
}

void AuctionList::buildRows()
{
    objectPool->Clear();
    buildRowsInPlace();
}

void AuctionList::buildRowsInPlace()
{
    const bool hasFailed = marketplaceService->HaveAuctionsFailed().value() || newVenues.HasFailed().value();
    if (!isOpen || (!auctions && !hasFailed))
        return;
    std::vector<Auction> ordered =
        orderAuctions(auctions.value_or(std::vector<Auction>()), venues,
                      service<Game::IPlayerService>()->CurrentPlayerID(), *filteringOptions, *sortingOptions);
    // An auction can end between two lists, so the ended ones are dropped at each build as well.
    std::erase_if(ordered, [now = TimeService::UtcNow()](const Auction& auction) { return auction.EndDate <= now; });
    // Without its venue a row would be blank. One that has closed is waited for no longer.
    const auto isMissing = [this](const Auction& auction) { return !venues.contains(auction.VenueID); };
    // Has to be worked out before the auctions without a venue are erased, since it looks at just
    // these.
    const bool isAnyAwaited = std::ranges::any_of(ordered, [&](const Auction& auction) {
        return isMissing(auction) && !answeredVenues.contains(auction.VenueID);
    });
    std::erase_if(ordered, isMissing);
    // Tells an empty list from one that is not known yet. Three auctions whose venues are still
    // being asked for make it unknown; if the answer came without those venues, the list is empty
    // and the notice shows. A single row that can be shown makes it known.
    const bool isUnknown = ordered.empty() && (!auctions || isAnyAwaited);
    if (isUnknown && !hasFailed)
        return;  // the loader goes on
    noAuctions->setActive(ordered.empty() && !isUnknown);
    if (isUnknown)
        loadFailed->Show([this] { return reload(); });
    else
        loadFailed->Hide();
    // Taken out of the member, so that a visit is measured once. While there is no list, as after
    // a failure, the timer stays.
    if (const auto measured = auctions ? std::exchange(loadingTimer, nullptr) : nullptr)
        measured->LogComplete();

    const double height = UI::rowHeightOf(auctionElement);
    UI::RowStack<AuctionPoolData> rows(topPadding);
    for (const Auction& auction : ordered) {
        AuctionPoolData& row = rows.Add(height, rowGap);
        row.PoolElementId = auction.ID;
        row.Auction = auction;
        row.Venue = venues.value(auction.VenueID);
    }
    loadingIndicator->OnStop();
    if (objectPool->Refill({rows.Items().begin(), rows.Items().end()}))
        return;

    auto* const scroll = objectPool->ScrollRectElement();
    // Read before the pool is cleared, for returnTo() below.
    const double scrolled = scroll->content->anchoredPosition().y();
    objectPool->Clear();
    objectPool->Setup(rows.Items(), [this](Engine::Behaviour* row, const AuctionPoolData& data) {
        auto* const element = row->get<AuctionElement>();
        element->SetData(data.Auction, data.Venue);
        // Ends when the row stops showing; otherwise a row that is used again would gather one
        // subscription for each use.
        timer.subscribe([element](qint64) { element->Tick(); }).until(row->get<UI::PoolPrefab>()->Showing());
    });
    UI::addRoomBelow(*objectPool, bottomPadding);
    scroll->onValueChanged.add({this, &AuctionList::showScrollUpButton});
    UI::returnTo(*objectPool, scrolled);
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
    // 1 is the top of the list.
    objectPool->ScrollRectElement()->setVerticalNormalizedPosition(1);
    scrollUpButton->setActive(false);
    reload();
}

}  // namespace Market
