/*
 * Describes auctions of venue shares, with their bids, and the bodies for opening an auction and
 * for bidding. An Auction carries its end as a point in time, whereas PostAuction gives a length.
 */
#pragma once
#include "engine/text/big_integer.h"
#include "engine/text/date_time.h"

#include <QList>
#include <QString>
#include <QStringList>

#include <optional>

namespace Server {

struct Bid {
    QString Bidder;     // a player's id
    qint64 Amount = 0;  // cash
    QString ID;
    static void Fields(auto& model, auto& field)
    {
        field("bidder", model.Bidder);
        field("amount", model.Amount);
        field("id", model.ID);
    }
};

struct Auction {
    QString ID;
    bool Featured = false;
    QString UserID;
    QString VenueID;
    qint64 Shares = 0;
    qint64 ShareValue = 0;
    Engine::DateTime EndDate;
    // The plain numbers start at 0, so a bound that was not sent looks the same as a real 0.
    qint64 MinimumBid = 0;
    qint64 MaximumBid = 0;
    // Separate from Bids and optional on its own; one list may be there without the other.
    std::optional<QStringList> Bidders;
    std::optional<QList<Bid>> Bids;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.ID);
        field("featured", model.Featured);
        field("userId", model.UserID);
        field("venueId", model.VenueID);
        field("shares", model.Shares);
        field("shareValue", model.ShareValue);
        field("endDate", model.EndDate);
        field("minimumBid", model.MinimumBid);
        field("maximumBid", model.MaximumBid);
        field("bidders", model.Bidders);
        field("bids", model.Bids);
    }
};

struct PostAuction {
    QString VenueId;
    qint64 Shares = 0;
    // One day is written P1D.
    QString Duration;  // ISO 8601
    bool Featured = false;
    static void Fields(auto& model, auto& field)
    {
        field("venueId", model.VenueId);
        field("shares", model.Shares);
        field("duration", model.Duration);
        field("featured", model.Featured);
    }
};

struct PostBid {
    // A BigInteger, whereas Bid::Amount is a qint64.
    Engine::BigInteger Amount;
    // The default lets a caller set the amount alone, also when the struct is brace-initialized
    // with just that.
    QString Type = QStringLiteral("single-bid");
    static void Fields(auto& model, auto& field)
    {
        field("amount", model.Amount);
        field("type", model.Type);
    }
};

}  // namespace Server
