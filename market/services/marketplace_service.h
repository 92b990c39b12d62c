/*
 * Holds one mirror of the auction list and a table of who leads each auction. Callers read the
 * list through AuctionsModel, and GetAuctions, which is also the mirror's own way to fetch, brings
 * in a new one. The private note functions compare old with new to find out when money or shares
 * have moved.
 */
#pragma once
#include "core/session/mirror.h"
#include "game/changes.h"
#include "game/market/marketplace_service.h"

namespace Market {

class MarketplaceService : public Game::IMarketplaceService, public Engine::Owner {
public:
    MarketplaceService();

    Engine::Stream<std::optional<AuctionList>> AuctionsModel() const override { return auctionsModel; }
    const Engine::Property<bool>& HaveAuctionsFailed() const override { return auctionsModel.HasFailed(); }
    // Fetches nothing itself; it only casts doubt on the list and leaves the rest to the mirror.
    void UpdateAuctions() override { auctionsModel.Doubt(); }
    Engine::Task<AuctionsResponse> GetAuctions(Engine::CancellationToken token) override;
    Engine::Task<BidsResponse> GetBids(QString venueID, QString auctionID, Engine::CancellationToken token) override;
    Engine::Task<PlaceAuctionResponse> PlaceAuction(QString venueID, qint64 shares, QString duration, bool featured,
                                                    Core::BackendCalls::Order seen,
                                                    Engine::CancellationToken token) override;
    Engine::Task<PlaceBidResponse> PostPlaceBid(QString venueID, QString auctionID, Engine::BigInteger bidValue,
                                                Engine::CancellationToken token) override;
    Engine::Task<AuctionResponse> GetAuctionById(QString id, Engine::CancellationToken token) override;
    void HookIntoEvents(Core::ServiceRegistry&) override {}

private:
    // Takes the id by value, because the coroutine runs on after its caller has returned.
    Engine::Task<> lookAtTheEnd(QString auctionID);
    void noteLeader(const QString& auctionID, const QList<Game::Bid>& bids);
    void noteEnds(const AuctionList& before, const AuctionList& now) const;
    QString addressOf(const QString& venueID, const QString& auctionID) const;

    QString MARKETPLACE_URL;
    // An entry appears once bids were read or the player's own bid succeeded, and it stays after
    // the auction is over.
    QHash<QString, QString> leaders;  // the highest bidder of each auction
    Core::BackendCalls::Mirror<std::optional<AuctionList>> auctionsModel{&IMarketplaceService::GetAuctions,
                                                                         Game::Holds::Auctions};
};

}  // namespace Market
