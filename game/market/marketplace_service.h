#pragma once
#include "core/services/service.h"
#include "core/session/order.h"
#include "engine/async/cancellation.h"
#include "engine/async/task.h"
#include "engine/reactive/stream.h"
#include "engine/text/big_integer.h"
#include "game/market/auction.h"
#include "server/response/service_response.h"

namespace Game {

// Auctions of shares between players.
class IMarketplaceService : public virtual Core::IService {
public:
    using AuctionList = QList<Auction>;
    using AuctionsResponse = Server::HttpResponseWithContent<AuctionList>;
    using AuctionResponse = Server::HttpResponseWithContent<Auction>;
    using BidsResponse = Server::HttpResponseWithContent<QList<Bid>>;
    using PlaceAuctionResponse = Server::HttpResponseWithContent<QString>;
    using PlaceBidResponse = Server::HttpResponse<>;

    // Every list that was fetched without an error, the last one at once. Absent for an answer without a list.
    virtual Engine::Stream<std::optional<AuctionList>> AuctionsModel() const = 0;
    virtual const Engine::Property<bool>& HaveAuctionsFailed() const = 0;
    // Asks again for whoever follows them.
    virtual void UpdateAuctions() = 0;
    virtual Engine::Task<AuctionsResponse> GetAuctions(Engine::CancellationToken token) = 0;
    virtual Engine::Task<BidsResponse> GetBids(QString venueID, QString auctionID, Engine::CancellationToken token) = 0;
    // Lists shares; the content names the listing. Balance and portfolio are fresh when it returns.
    virtual Engine::Task<PlaceAuctionResponse> PlaceAuction(QString venueID, qint64 shares, QString duration,
                                                            bool featured, Core::BackendCalls::Order seen,
                                                            Engine::CancellationToken token) = 0;
    // The balance is fresh when it returns; a new list follows.
    virtual Engine::Task<PlaceBidResponse> PostPlaceBid(QString venueID, QString auctionID, Engine::BigInteger bidValue,
                                                        Engine::CancellationToken token) = 0;
    // As the list tells of it. No error and no content for an auction that is not listed.
    virtual Engine::Task<AuctionResponse> GetAuctionById(QString id, Engine::CancellationToken token) = 0;
};

}  // namespace Game
