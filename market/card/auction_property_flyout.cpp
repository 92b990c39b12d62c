/*
 * Shows an auction, keeps it up to date while it is open and sends the player's bid.
 * OnInstantiated() stores the payload and builds the view model shared with AuctionInfo;
 * onOpened() starts the clock and joins the reloaded auction with its bids in show(). The first
 * show() also fills the parts that stay as they are. The card ends through end(), reached from the
 * clock or from a reload that finds no auction, and it may also close after a bid.
 */
#include "market/card/auction_property_flyout.h"

#include "core/balance/configs_service.h"
#include "core/services/time_service.h"
#include "core/session/backend_change.h"
#include "core/session/game_session.h"
#include "engine/async/waits.h"
#include "engine/reactive/patience.h"
#include "engine/text/logging.h"
#include "game/balance/balance_lookup.h"
#include "game/market/marketplace_service.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/nearby/running_trend.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/popup/notices.h"
#include "ui/text/amounts.h"

using Core::TimeService;

namespace Market {

int AuctionPropertyFlyout::Identifier() const { return Game::FlyoutIdentifier::AuctionPropertyFlyout; }

void AuctionPropertyFlyout::OnInstantiated(const Game::PayloadPtr& given, int sortOrder, bool skipAnimation)
{
    payload = Game::payloadAs<Payload>(given);
    BaseFlyout::OnInstantiated(payload, sortOrder, skipAnimation);
    // No payload at all closes the card in silence; only one of another type is logged. Most
    // methods read payload without a test and rely on this return and on the check in onOpened().
    if (!payload) {
        if (given)
            Engine::Log::error("Wrong type of payload inside auction flyout!");
        return Close();
    }
    auctionViewModel =
        std::make_shared<AuctionInfo::AuctionViewModel>(payload->Auction.MinimumBid, payload->Auction.MaximumBid);
    showLoading();
}

void AuctionPropertyFlyout::onOpened()
{
    BaseFlyout::onOpened();
    if (!payload)
        return;
    tick = Engine::timer(1).subscribe([this](qint64) { showTime(); }).untilHidden(this);
    // Shown at once without waiting for the level, then again whenever the level's mirror reports.
    showVenue();
    level.Subscribe([this](const auto&) { showVenue(); }).untilHidden(this);
    const auto refresh = [this](qint64) {
        if (IsClosing())
            return;
        auction.Doubt();
        bids.Doubt();
    };
    // orNothing() lets the auction appear though its bids are not known. show() then gets none for
    // them and uses those inside the auction.
    Engine::combineLatest(auction.Stream(), Engine::orNothing(bids))
        .subscribe([this](const auto& latest) { show(std::get<0>(latest), std::get<1>(latest)); })
        .untilHidden(this);
    Engine::interval(REFRESH_UPDATE_SECONDS_RATE).subscribe(refresh).untilHidden(this);
}

void AuctionPropertyFlyout::onClosed()
{
    BaseFlyout::onClosed();
    tick.clear();
}

Engine::TimeSpan AuctionPropertyFlyout::timeLeft() const { return payload->Auction.EndDate - TimeService::UtcNow(); }

void AuctionPropertyFlyout::showTime()
{
    auctionInfo->Tick(timeLeft());
    // AuctionInfo counts zero as over, while the card closes only below zero, so bidding is off no
    // later than the toast appears.
    if (timeLeft() < Engine::TimeSpan()) {
        tick.clear();
        end();
    }
}

void AuctionPropertyFlyout::end()
{
    // The clock and a reload can both find the end, and the second must not show the toast again.
    if (IsClosing())
        return;
    UI::showToastOfKey(QStringLiteral("message_error_bidding_failed_auction_ended"));
    Close();
}

Engine::Task<Server::HttpResponseWithContent<AuctionPropertyFlyout::Latest>> AuctionPropertyFlyout::askLatest()
{
    const auto answer = co_await service<Game::IMarketplaceService>()->GetAuctionById(payload->Auction.ID, {});
    Server::HttpResponseWithContent<Latest> latest(answer);
    latest.Error = answer.Error;
    // A failed request gets no content, so it is not mistaken for an answer without an auction,
    // which tells show() that the auction has ended.
    if (answer.HasNoErrors())
        latest.SetContent(answer.Content);
    co_return latest;
}

void AuctionPropertyFlyout::show(Latest latest, const std::optional<QList<Game::Bid>>& told)
{
    if (!latest)
        return end();
    // Bids only rise: the auction may tell of a newer one.
    const qint64 highest = latest->HighestBid() ? latest->HighestBid()->Amount : 0;
    // If the auction's highest bid is 500, a list that reaches only 450 is older and is dropped,
    // while one that reaches 500 or 520 replaces the auction's own. An empty list never replaces
    // it.
    if (told && std::ranges::any_of(*told, [=](const Game::Bid& bid) { return bid.Amount >= highest; }))
        latest->Bids = *told;
    // The limits must be set before auctionInfo->Initialize(), whose showControls() fits the
    // chosen bid to them.
    auctionViewModel->MinimumBid = latest->MinimumBid;
    auctionViewModel->MaximumBid = latest->MaximumBid;
    biddersInfo->Initialize(latest->Bids);
    auctionInfo->Initialize(*latest);
    // AuctionInfo::Bind() adds subscriptions, so it must succeed only once: the flag stays false
    // while bindBid() fails and stops further tries afterwards.
    if (!isBidBound)
        isBidBound = bindBid();
    // std::exchange() returns the old flag while setting it: the first auction goes on, each later
    // one stops here.
    if (std::exchange(isFilled, true))
        return;
    showShares();
    showSections();
}

void AuctionPropertyFlyout::showVenue()
{
    // A venue without a category is shown with the values of an empty one. The level, too, is left
    // out until its mirror has a value.
    const auto category = payload->Venue.Category.value_or(Game::Venues::Category());
    const Game::Venues::Address& address = payload->Address;
    propertyInfo->Initialize(
        {.Name = payload->Venue.Name,
         .Country = address.Country,
         .City = address.City,
         .Shares = Game::TotalSharesData{payload->Auction.Shares},
         .CollectionID = category.CollectionID,
         .CategoryNameID = category.NameID,
         .Level = level.HasValue() ? std::optional(level.Value().ProgressionLevel.Level) : std::nullopt,
         .Valuation = category.ValuationLevel,
         .Latitude = payload->Lat,
         .Longitude = payload->Lon},
        true);
}

void AuctionPropertyFlyout::showShares()
{
    // These values come from the payload, not from the reloaded auction, so filling them once is
    // enough.
    const auto category = payload->Venue.Category.value_or(Game::Venues::Category());
    const Game::Venues::Address& address = payload->Address;
    ownedSharesInfo->Initialize({.Info = UI::Amounts::grouped(payload->Auction.SharesValue()),
                                 .Shares = payload->Auction.Shares,
                                 .ShareValue = payload->Auction.SharesValue(),
                                 .Trend = Game::RunningTrend::valueFor(category.Id),
                                 .VenueID = payload->ID,
                                 .IsExpandable = false,
                                 .Level = payload->Venue.Level,
                                 .Tier = category.ValuationLevel,
                                 .Country = address.Country,
                                 .City = address.City,
                                 .Latitude = payload->Lat,
                                 .Longitude = payload->Lon,
                                 .CategoryName = category.NameID,
                                 .OpenExpanded = true},
                                Property::SharesValueInfo::Heading::Generic);
}

// What a bid costs may not be known yet: the next reload tries again.
bool AuctionPropertyFlyout::bindBid()
{
    const Core::BalanceConfig config = Game::BalanceLookup::current();
    if (!config || !config->Marketplace) {
        Engine::Log::error("Marketplace config is null");
        return false;
    }
    const QString venueType = QLatin1String(payload->Venue.IsSpecial ? "special" : "standard");
    const QList<Core::BidConfig>& fees = config->Marketplace->BidConfigs;
    if (const auto fee = std::ranges::find(fees, venueType, &Core::BidConfig::VenueType); fee != fees.end())
        auctionViewModel->BidPrice = fee->BidPrice;
    auctionInfo->Bind(auctionViewModel, [this] { return placeBid(); });
    return true;
}

Engine::Task<> AuctionPropertyFlyout::placeBid()
{
    using Platform::AnalyticsLogger;
    using Params = AnalyticsLogger::EventParams;
    const Engine::CancellationToken token = CTS().token();
    // Read before the request, so that the event records the amount that was sent, even if
    // BidValue changes during the wait.
    const Engine::BigInteger bid = auctionViewModel->BidValue.value();
    const auto response =
        co_await service<Game::IMarketplaceService>()->PostPlaceBid(payload->ID, payload->Auction.ID, bid, token);
    // In the last minutes the player will want to watch.
    const bool staysOpen = timeLeft().totalMinutes() <= 5;
    // The time left was taken after the answer came: with 4 minutes to go the card stays open,
    // with 20 it closes.
    if (UI::succeeded(response, token)) {
        const auto& category = payload->Venue.Category;
        AnalyticsLogger::LogEvent(AnalyticsLogger::Events::MARKETPLACE_MAKE_BID,
                                  {{Params::COINS_SPENT, auctionViewModel->BidPrice.value()},
                                   {Params::VENUE_CASH_ASKING_PRICE, bid},
                                   {Params::VENUE_TRANSACTION_ID, payload->Auction.ID},
                                   {Params::VENUE_TIER_LVL, category ? category->ValuationLevel : 0}});
        // One load serves both cases. A card that stays waits for its end; a card about to close
        // waits only for a short time.
        const Engine::Task<bool> update = auction.Load();
        if (staysOpen)
            co_await update;
        else  // Meanwhile the list beneath learns of the bid, too.
            co_await Engine::endsWithin(update, Core::BackendCalls::Afterwards::SHORT_PATIENCE);
    }
    if (!token.isCancelled() && !staysOpen)
        Close();
}

}  // namespace Market
