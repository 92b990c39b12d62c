#pragma once
#include "server/models/marketplace.h"

namespace Game {

using Server::Bid;

// How a player stands in an auction.
enum class Standing { Default = 0, PlayerProperty = 1, WinningBid = 2, LosingBid = 3 };

// Shares of a venue that a player sells to the highest bidder.
struct Auction {
    QString ID;
    bool Featured = false;
    QString UserID;  // the seller
    QString VenueID;
    qint64 Shares = 0;
    qint64 ShareValue = 0;  // of one share
    Engine::DateTime EndDate;
    qint64 MinimumBid = 0;
    qint64 MaximumBid = 0;
    std::optional<QStringList> Bidders;
    QList<Bid> Bids;  // in the backend's order

    qint64 SharesValue() const;
    bool HasBidder(const QString& playerID) const { return Bidders && Bidders->contains(playerID); }
    // The earliest of equal ones; null without bids.
    const Bid* HighestBid() const;
    Standing StandingOf(const QString& playerID) const;

    // The same auction, whatever has happened in it since.
    friend bool operator==(const Auction& a, const Auction& b) { return a.ID == b.ID; }
};

}  // namespace Game
