/*
 * Reads auctions and bids, places both, and works out from the answers when the player's cash or
 * shares have moved. GetAuctions feeds the mirror and compares the old list with the new one,
 * while GetBids and PostPlaceBid record who was last known to lead an auction. Where a comparison
 * shows a change, touch is called with the holdings concerned. A bid also starts lookAtTheEnd,
 * which fetches the list at once and again just after that auction closes.
 */
#include "market/services/marketplace_service.h"

#include "core/services/time_service.h"
#include "core/session/backend_calls.h"
#include "core/session/calling_player.h"
#include "core/utils/lookup.h"
#include "engine/async/waits.h"
#include "engine/text/addresses.h"
#include "game/account/player_service.h"
#include "game/property/portfolio_service.h"
#include "market/services/first_end.h"
#include "market/services/market_transformations.h"

namespace Market {

// With auctions ending at 10:05 and 10:20, firstEnd gives 10:05; an empty or absent list has no
// end.
MarketplaceService::MarketplaceService()
    : MARKETPLACE_URL(Core::BackendCalls::address(&Server::ServerConnectionConfig::MARKETPLACE_URL))
{
    // Then shares and cash change hands, perhaps a moment later.
    auctionsModel.EndsAt(firstEnd(&Game::Auction::EndDate));
}

// The ids are encoded one by one, so a slash inside an id cannot add a path segment. Callers
// append the action, as in /v1/a1/bids for venue v1 and auction a1.
QString MarketplaceService::addressOf(const QString& venueID, const QString& auctionID) const
{
    return MARKETPLACE_URL + u'/' + Engine::percentEncoded(venueID) + u'/' + Engine::percentEncoded(auctionID);
}

Engine::Task<Game::IMarketplaceService::AuctionsResponse>
MarketplaceService::GetAuctions(Engine::CancellationToken token)
{
    // A copy taken before the await, because Keep puts the new list in the mirror and noteEnds
    // needs both.
    const std::optional<AuctionList> before = auctionsModel.Value();
    const auto response = co_await auctionsModel.Keep(
        Core::BackendCalls::get<AuctionsResponse>(MARKETPLACE_URL + u'/', token, toAuctions));
    // The first list has nothing to be compared with, so only money is touched. An answer without
    // content touches nothing.
    if (response.Content && before)
        noteEnds(*before, *response.Content);
    else if (response.Content)  // The player may have been outbid since the start, also where all is over.
        Core::BackendCalls::touch(Game::Holds::Money);
    co_return response;
}

// The backend has no call for one auction.
Engine::Task<Game::IMarketplaceService::AuctionResponse>
MarketplaceService::GetAuctionById(QString id, Engine::CancellationToken token)
{
    using WireList = QList<Server::Auction>;
    // This list is searched for the one id and does not go through Keep, so the mirror's own list
    // stays as it was.
    const auto exchange =
        co_await Core::GameSession::ServerConnection->CreateGet<WireList>(MARKETPLACE_URL + u'/', token)->Send();
    AuctionResponse response = Server::handleResponse<Game::Auction, Server::CallError, WireList>(
        *exchange, Server::CallError::Unspecified,
        [&](const std::optional<WireList>& list) { return toAuction(list, id); });
    // The known list may still hold it.
    if (!response.Content && response.HasNoErrors())
        auctionsModel.Doubt();
    co_return response;
}

Engine::Task<Game::IMarketplaceService::BidsResponse> MarketplaceService::GetBids(QString venueID, QString auctionID,
                                                                                  Engine::CancellationToken token)
{
    // An answer without content leaves leaders alone, so a failed call is not mistaken for being
    // outbid.
    const auto response = co_await Core::BackendCalls::get<BidsResponse>(
        addressOf(venueID, auctionID) + QStringLiteral("/bids"), token, toBids);
    if (response.Content)
        noteLeader(auctionID, *response.Content);
    co_return response;
}

// Whoever is outbid has his cash back.
void MarketplaceService::noteLeader(const QString& auctionID, const QList<Game::Bid>& bids)
{
    // Of equal amounts the first in the list leads, and without bids the leader is an empty
    // string.
    const auto highest = std::ranges::max_element(bids, {}, &Game::Bid::Amount);
    const QString leader = highest == bids.end() ? QString() : highest->Bidder;
    // The exchange below stores the new leader and returns the former one. If the player led and a
    // rival now does, money is touched once; a second look that finds the same rival touches
    // nothing.
    const QString player = Core::BackendCalls::callingPlayer().value();
    if (std::exchange(leaders[auctionID], leader) == player && leader != player)
        Core::BackendCalls::touch(Game::Holds::Money);
}

// An auction that has gone has brought cash or shares to those who were in it.
void MarketplaceService::noteEnds(const AuctionList& before, const AuctionList& now) const
{
    const QString player = Core::BackendCalls::callingPlayer().value();
    // Only auctions that the player opened or bid in count. Whether one is gone is decided by the
    // equality of Auction, so a change to that operator changes what counts as ended.
    const auto hasEnded = [&](const Game::Auction& auction) {
        return (auction.UserID == player || auction.HasBidder(player)) && !now.contains(auction);
    };
    if (std::ranges::any_of(before, hasEnded))
        Core::BackendCalls::touch(Game::Touches::ByOthers & ~Game::Holds::Auctions);
}

Engine::Task<Game::IMarketplaceService::PlaceAuctionResponse>
MarketplaceService::PlaceAuction(QString venueID, qint64 shares, QString duration, bool featured,
                                 Core::BackendCalls::Order seen, Engine::CancellationToken token)
{
    const QByteArray body = Engine::writeJson(Server::PostAuction{venueID, shares, duration, featured});
    // The unary plus turns the lambda into a plain function pointer; the id of the new auction
    // passes through it unchanged.
    const auto send = [&](auto sure) {
        return Core::BackendCalls::post<PlaceAuctionResponse>(
            MARKETPLACE_URL + u'/', body, sure, +[](const std::optional<QString>& id) { return id; });
    };
    // seen becomes part of the order, so two requests alike in venue, shares, duration and flag
    // still differ if their seen differs.
    return Core::BackendCalls::change(
        Core::BackendCalls::Order{"auction", venueID, shares, duration, featured} + seen, token, send,
        {.Steps = {{&Game::IPlayerService::UpdateBalance, &Game::IPortfolioService::UpdatePortfolio}},
         .Patience = Core::BackendCalls::Afterwards::SHORT_PATIENCE,
         .Touched = Game::Touches::OfferAuction});
}

Engine::Task<Game::IMarketplaceService::PlaceBidResponse>
MarketplaceService::PostPlaceBid(QString venueID, QString auctionID, Engine::BigInteger bidValue,
                                 Engine::CancellationToken token)
{
    const QString address = addressOf(venueID, auctionID) + QStringLiteral("/bid");
    const QByteArray body = Engine::writeJson(Server::PostBid{.Amount = bidValue});
    const auto send = [&](auto sure) { return Core::BackendCalls::post<PlaceBidResponse>(address, body, sure); };
    const Core::BackendCalls::Afterwards afterwards{.Steps = {{&Game::IPlayerService::UpdateBalance}},
                                                    .Patience = Core::BackendCalls::Afterwards::SHORT_PATIENCE,
                                                    .Touched = Game::Touches::Bid};
    // The amount is part of the order: raising a bid from 100 to 120 is a different order, while a
    // repeated 100 is the same one.
    const PlaceBidResponse response =
        co_await Core::BackendCalls::change({"bid", auctionID, bidValue}, token, send, afterwards);
    // A rival may bid before anybody has asked who leads.
    if (response.HasNoErrors())
        leaders[auctionID] = Core::BackendCalls::callingPlayer().value();
    // Started without co_await, so the response does not wait until the auction closes. It also
    // runs after a failed bid.
    lookAtTheEnd(auctionID);
    co_return response;
}

// Who has bid sees the shares or his cash as they come, wherever he waits.
Engine::Task<> MarketplaceService::lookAtTheEnd(QString auctionID)
{
    std::ignore = co_await GetAuctions({});
    // The end is looked up in the mirror after the fetch. An auction that is no longer listed
    // needs no second look.
    const auto auction = Core::firstWith(auctionsModel.Value().value_or(AuctionList()), &Game::Auction::ID, auctionID);
    // Waits until one second past the end, so with 90 seconds left the delay is 91. If delay
    // returns false, the last fetch is skipped.
    if (auction && co_await Engine::delay((auction->EndDate - Core::TimeService::UtcNow()).totalSeconds() + 1))
        GetAuctions({});
}

}  // namespace Market
