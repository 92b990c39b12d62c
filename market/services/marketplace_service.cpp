#include "market/services/marketplace_service.h"

#include "core/session/backend_calls.h"
#include "core/session/calling_player.h"
#include "engine/text/addresses.h"
#include "game/account/player_service.h"
#include "game/property/portfolio_service.h"
#include "market/services/first_end.h"
#include "market/services/market_transformations.h"

namespace Services {

MarketplaceService::MarketplaceService()
    : MARKETPLACE_URL(BackendCalls::address(&Config::ServerConnectionConfig::MARKETPLACE_URL))
{
    // Then shares and cash change hands, perhaps a moment later.
    auctionsModel.endsAt(firstEnd(&Models::Marketplace::Auction::EndDate));
}

QString MarketplaceService::addressOf(const QString& venueID, const QString& auctionID) const
{
    return MARKETPLACE_URL + u'/' + Engine::percentEncoded(venueID) + u'/' + Engine::percentEncoded(auctionID);
}

Engine::Task<IMarketplaceService::AuctionsResponse> MarketplaceService::GetAuctions(Engine::CancellationToken token)
{
    const std::optional<AuctionList> before = auctionsModel.value();
    const auto response = co_await auctionsModel.keep(
        BackendCalls::get<AuctionsResponse>(MARKETPLACE_URL + u'/', token, Marketplace::ToAuctions));
    if (response.Content && before)
        noteEnds(*before, *response.Content);
    else if (response.Content)  // The player may have been outbid since the start, also where all is over.
        BackendCalls::touch(Holds::Money);
    co_return response;
}

// The backend has no call for one auction.
Engine::Task<IMarketplaceService::AuctionResponse> MarketplaceService::GetAuctionById(QString id,
                                                                                      Engine::CancellationToken token)
{
    using WireList = QList<Server::Models::Marketplace::Auction>;
    const auto exchange =
        co_await GameSession::ServerConnection->CreateGet<WireList>(MARKETPLACE_URL + u'/', token)->Send();
    AuctionResponse response = Server::handleResponse<Models::Marketplace::Auction, CallError, WireList>(
        *exchange, CallError::Unspecified,
        [&](const std::optional<WireList>& list) { return Marketplace::ToAuction(list, id); });
    if (response.Content) {
        const BidsResponse bids = co_await GetBids(response.Content->VenueID, id, token);
        // Those of the list stay when theirs cannot be had: a leader must not bid against himself.
        if (bids.Content)
            response.Content->Bids = *bids.Content;
    } else if (response.HasNoErrors()) {
        // The known list may still hold it.
        auctionsModel.doubt();
    }
    co_return response;
}

Engine::Task<IMarketplaceService::BidsResponse> MarketplaceService::GetBids(QString venueID, QString auctionID,
                                                                            Engine::CancellationToken token)
{
    const auto response = co_await BackendCalls::get<BidsResponse>(
        addressOf(venueID, auctionID) + QStringLiteral("/bids"), token, Marketplace::ToBids);
    if (response.Content)
        noteLeader(auctionID, *response.Content);
    co_return response;
}

// Whoever is outbid has his cash back.
void MarketplaceService::noteLeader(const QString& auctionID, const QList<Models::Marketplace::Bid>& bids)
{
    const auto highest = std::ranges::max_element(bids, {}, &Models::Marketplace::Bid::Amount);
    const QString leader = highest == bids.end() ? QString() : highest->Bidder;
    const QString player = BackendCalls::CallingPlayer().value();
    if (std::exchange(leaders[auctionID], leader) == player && leader != player)
        BackendCalls::touch(Holds::Money);
}

// An auction that has gone has brought cash or shares to those who were in it.
void MarketplaceService::noteEnds(const AuctionList& before, const AuctionList& now) const
{
    const QString player = BackendCalls::CallingPlayer().value();
    const auto hasEnded = [&](const Models::Marketplace::Auction& auction) {
        return (auction.UserID == player || auction.HasBidder(player)) && !now.contains(auction);
    };
    if (std::ranges::any_of(before, hasEnded))
        BackendCalls::touch(Touches::ByOthers & ~Holds::Auctions);
}

Engine::Task<IMarketplaceService::PlaceAuctionResponse>
MarketplaceService::PlaceAuction(QString venueID, qint64 shares, QString duration, bool featured,
                                 Engine::CancellationToken token)
{
    const QByteArray body =
        Engine::writeJson(Server::Models::Marketplace::Post::PostAuction{venueID, shares, duration, featured});
    const auto send = [&](auto sure) {
        return BackendCalls::post<PlaceAuctionResponse>(
            MARKETPLACE_URL + u'/', body, sure, +[](const std::optional<QString>& id) { return id; });
    };
    return BackendCalls::change(token, send,
                                {.Steps = {{&IPlayerService::UpdateBalance, &IPortfolioService::UpdatePortfolio}},
                                 .Patience = BackendCalls::Afterwards::SHORT_PATIENCE,
                                 .Touched = Touches::OfferAuction});
}

Engine::Task<IMarketplaceService::PlaceBidResponse> MarketplaceService::PostPlaceBid(QString venueID, QString auctionID,
                                                                                     Engine::BigInteger bidValue,
                                                                                     Engine::CancellationToken token)
{
    const QString address = addressOf(venueID, auctionID) + QStringLiteral("/bid");
    const QByteArray body = Engine::writeJson(Server::Models::Marketplace::Post::PostBid{.Amount = bidValue});
    const auto send = [&](auto sure) { return BackendCalls::post<PlaceBidResponse>(address, body, sure); };
    const BackendCalls::Afterwards afterwards{.Steps = {{&IPlayerService::UpdateBalance}},
                                              .Patience = BackendCalls::Afterwards::SHORT_PATIENCE,
                                              .Touched = Touches::Bid};
    const PlaceBidResponse response =
        co_await BackendCalls::change({"bid", auctionID, bidValue}, token, send, afterwards);
    // A rival may bid before anybody has asked who leads.
    if (response.HasNoErrors())
        leaders[auctionID] = BackendCalls::CallingPlayer().value();
    GetAuctions({});
    co_return response;
}

}  // namespace Services
