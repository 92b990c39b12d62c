#include "market/card/auction_property_flyout.h"

#include "core/balance/configs_service.h"
#include "core/services/time_service.h"
#include "core/session/backend_change.h"
#include "engine/async/patience.h"
#include "engine/async/waits.h"
#include "game/balance/balance_lookup.h"
#include "game/market/marketplace_service.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/nearby/running_trend.h"
#include "market/shared/trader.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/popup/notices.h"
#include "ui/text/amounts.h"

using Services::TimeService;

namespace UI::New {

int AuctionPropertyFlyout::Identifier() const { return UI::FlyoutIdentifier::AuctionPropertyFlyout; }

void AuctionPropertyFlyout::OnInstantiated(const UI::PayloadPtr& given, int sortOrder, bool skipAnimation)
{
    payload = payloadAs<Payload>(given);
    BaseFlyout::OnInstantiated(payload, sortOrder, skipAnimation);
    if (!payload) {
        if (given)
            qCritical("Wrong type of payload inside auction flyout!");
        return Close();
    }
    auctionViewModel =
        std::make_shared<AuctionInfo::AuctionViewModel>(payload->Auction.MinimumBid, payload->Auction.MaximumBid);
    ShowLoading();
}

void AuctionPropertyFlyout::OnOpened()
{
    BaseFlyout::OnOpened();
    if (!payload)
        return;
    tick = Engine::timer(1).subscribe([this](qint64) { Tick(); }).untilHidden(this);
    showVenue();
    level.subscribe([this](const auto&) { showVenue(); }).untilHidden(this);
    const auto refresh = [this](qint64) {
        if (!IsClosing())
            auction.doubt();
    };
    auction.subscribe([this](const Latest& latest) { show(latest); }).untilHidden(this);
    Engine::interval(REFRESH_UPDATE_SECONDS_RATE).subscribe(refresh).untilHidden(this);
}

void AuctionPropertyFlyout::OnClosed()
{
    BaseFlyout::OnClosed();
    tick.clear();
}

Engine::TimeSpan AuctionPropertyFlyout::timeLeft() const { return payload->Auction.EndDate - TimeService::UtcNow(); }

void AuctionPropertyFlyout::Tick()
{
    auctionInfo->Tick(timeLeft());
    if (timeLeft() < Engine::TimeSpan()) {
        tick.clear();
        Close();
    }
}

Engine::Task<HttpResponseWithContent<AuctionPropertyFlyout::Latest>> AuctionPropertyFlyout::askLatest()
{
    const auto answer = co_await service<Services::IMarketplaceService>()->GetAuctionById(payload->Auction.ID, {});
    HttpResponseWithContent<Latest> latest(answer);
    latest.Error = answer.Error;
    if (answer.Content)
        latest.SetContent(Latest{answer.Content, co_await profilesOf(answer.Content->Bids)});
    else if (answer.HasNoErrors())
        latest.SetContent(Latest());
    co_return latest;
}

void AuctionPropertyFlyout::show(const Latest& latest)
{
    if (!latest.Auction) {
        showToastOfKey(QStringLiteral("message_error_bidding_failed_auction_ended"));
        return Close();
    }
    auctionViewModel->MinimumBid = latest.Auction->MinimumBid;
    auctionViewModel->MaximumBid = latest.Auction->MaximumBid;
    biddersInfo->Initialize(latest.Auction->Bids, latest.Bidders, CTS().token());
    auctionInfo->Initialize(*latest.Auction);
    if (!isBidBound)
        isBidBound = bindBid();
    if (std::exchange(isFilled, true))
        return;
    showShares();
    ShowSections();
}

// Of those who are shown, each once.
Engine::Task<BiddersInfo::Profiles> AuctionPropertyFlyout::profilesOf(QList<Models::Marketplace::Bid> bids)
{
    std::map<QString, Engine::Task<Services::IPlayerService::ProfileResponse>> requests;
    for (const Models::Marketplace::Bid& bid : BiddersInfo::TopBids(bids)) {
        if (!requests.contains(bid.Bidder))
            requests[bid.Bidder] =
                service<Services::IPlayerService>()->GetPlayerProfileByIDWithoutAvatar(bid.Bidder, CTS().token());
    }
    BiddersInfo::Profiles profiles;
    for (const auto& request : requests) {
        const auto response = co_await request.second;
        if (response.Content)
            profiles.insert(request.first, *response.Content);
    }
    co_return profiles;
}

void AuctionPropertyFlyout::showVenue()
{
    const auto category = payload->Venue.Category.value_or(Models::Venues::Category());
    const Models::Venues::Address& address = payload->Address;
    propertyInfo->Initialize(
        {.Name = payload->Venue.Name,
         .Country = address.Country,
         .City = address.City,
         .Shares = TotalSharesData{payload->Auction.Shares},
         .CollectionID = category.CollectionID,
         .CategoryID = category.NameID,
         .Level = level.hasValue() ? std::optional(level.value().ProgressionLevel.Level) : std::nullopt,
         .Valuation = category.ValuationLevel,
         .Latitude = payload->Lat,
         .Longitude = payload->Lon},
        true);
}

void AuctionPropertyFlyout::showShares()
{
    const auto category = payload->Venue.Category.value_or(Models::Venues::Category());
    const Models::Venues::Address& address = payload->Address;
    ownedSharesInfo->Initialize({.Info = Amounts::grouped(payload->Auction.SharesValue()),
                                 .Shares = payload->Auction.Shares,
                                 .ShareValue = payload->Auction.SharesValue(),
                                 .Trend = RunningTrend::valueFor(category.Id),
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
                                SharesValueInfo::Heading::Generic);
}

// What a bid costs may not be known yet: the next reload tries again.
bool AuctionPropertyFlyout::bindBid()
{
    const Services::BalanceConfig config = BalanceLookup::current();
    if (!config || !config->Marketplace) {
        qCritical("Marketplace config is null");
        return false;
    }
    const QString venueType = QLatin1String(payload->Venue.IsSpecial ? "special" : "standard");
    const QList<Models::Configs::BidConfig>& fees = config->Marketplace->BidConfigs;
    if (const auto fee = std::ranges::find(fees, venueType, &Models::Configs::BidConfig::VenueType); fee != fees.end())
        auctionViewModel->BidPrice = fee->BidPrice;
    auctionInfo->Bind(auctionViewModel, [this] { return PlaceBid(); });
    return true;
}

Engine::Task<> AuctionPropertyFlyout::PlaceBid()
{
    using GameServices::AnalyticsLogger;
    using Params = AnalyticsLogger::EventParams;
    const Engine::CancellationToken token = CTS().token();
    const Engine::BigInteger bid = auctionViewModel->BidValue.value();
    const auto response =
        co_await service<Services::IMarketplaceService>()->PostPlaceBid(payload->ID, payload->Auction.ID, bid, token);
    // In the last minutes the player will want to watch.
    const bool staysOpen = timeLeft().totalMinutes() <= 5;
    if (succeeded(response, token)) {
        const auto& category = payload->Venue.Category;
        AnalyticsLogger::LogEvent(AnalyticsLogger::Events::MARKETPLACE_MAKE_BID,
                                  {{Params::COINS_SPENT, auctionViewModel->BidPrice.value()},
                                   {Params::VENUE_CASH_ASKING_PRICE, bid},
                                   {Params::VENUE_TRANSACTION_ID, payload->Auction.ID},
                                   {Params::VENUE_TIER_LVL, category ? category->ValuationLevel : 0}});
        const Engine::Task<bool> update = auction.load();
        if (staysOpen)
            co_await update;
        else  // Meanwhile the list beneath learns of the bid, too.
            co_await Engine::endsWithin(update, BackendCalls::Afterwards::SHORT_PATIENCE);
    }
    if (!token.isCancelled() && !staysOpen)
        Close();
}

}  // namespace UI::New
