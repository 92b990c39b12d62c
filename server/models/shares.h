/*
 * Models for shares and for printing them: totals per share, the limits and price of an order, a
 * player's count and the cards used for printing. PrintShares is the composite one, with a price
 * and restrictions that may each be missing.
 */
#pragma once
#include <QString>

#include <optional>

namespace Server::Shares {

struct Share {
    qint64 MaxShares = 0;
    qint64 BoughtShares = 0;  // by all players
    static void Fields(auto& model, auto& field)
    {
        field("maxShares", model.MaxShares);
        field("boughtShares", model.BoughtShares);
    }
};

struct PrintPricePerShare {
    // A price per share may be a fraction while the minimum is whole, so compare before rounding:
    // at 0.25 a share, 10 shares come to 2.5, which is below a minimum of 5.
    double Coin = 0;
    qint64 CoinMinimalCost = 0;  // of one order
    static void Fields(auto& model, auto& field)
    {
        field("coin", model.Coin);
        field("coinMinimalCost", model.CoinMinimalCost);
    }
};

struct Restrictions {
    qint64 MinLevel = 0;
    bool Available = false;
    static void Fields(auto& model, auto& field)
    {
        field("minLevel", model.MinLevel);
        field("available", model.Available);
    }
};

struct PrintShares {
    qint64 MinShares = 0;
    qint64 MaxShares = 0;
    // Qualified, as the member hides the type of the same name. On the wire it is called just
    // "price".
    std::optional<Server::Shares::PrintPricePerShare> PrintPricePerShare;
    std::optional<Server::Shares::Restrictions> Restrictions;
    static void Fields(auto& model, auto& field)
    {
        field("minShares", model.MinShares);
        field("maxShares", model.MaxShares);
        field("price", model.PrintPricePerShare);
        field("restrictions", model.Restrictions);
    }
};

struct Shares {
    // The wire says "shares" here, the same key that PrintingCard uses for its own number.
    qint64 SharesCount = 0;
    static void Fields(auto& model, auto& field) { field("shares", model.SharesCount); }
};

struct PrintingCard {
    QString Id;
    qint64 Shares = 0;
    qint32 UsesLeft = 0;
    QString ExpiresAt;  // a date and time
    static void Fields(auto& model, auto& field)
    {
        field("id", model.Id);
        field("shares", model.Shares);
        field("usesLeft", model.UsesLeft);
        field("expiresAt", model.ExpiresAt);
    }
};

}  // namespace Server::Shares
