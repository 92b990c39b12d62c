/*
 * Holds the data of owned venues and of the trade in their shares as plain structs, and tells a
 * visitor how to walk them. Each struct has a static Fields that hands every member to the field
 * callable together with its key, so the list of keys is written once per struct. Larger records
 * are built from smaller ones through std::optional: Property carries its venue, purchase and
 * paperwork, while VenueDetails gathers the price and the estimates. Nothing here checks a range
 * or a missing part; that is left to the code that uses the structs.
 */
#pragma once
#include "engine/json/json_value.h"
#include "engine/text/date_time.h"
#include "server/models/ad_rewards.h"
#include "server/models/discount.h"
#include "server/models/leaderboards.h"
#include "server/models/player.h"
#include "server/models/venues.h"

#include <QString>

#include <optional>

namespace Server::Portfolio {

struct Venue {
    QString ID;
    QString Name;
    std::optional<Venues::Address> Address;
    std::optional<Venues::Location> Location;
    std::optional<Venues::Category> Category;
    std::optional<Venues::Extras> Extras;
    bool IsSpecial = false;
    QString CategoryID;
    // Both parameters are auto&, so the model may be const or not. The body is compiled when a
    // visitor calls it, which means that a misspelt member shows up at that call and not here. A
    // member left out of the list still compiles, but visitors pass over it.
    static void Fields(auto& model, auto& field)
    {
        field("id", model.ID);
        field("name", model.Name);
        field("address", model.Address);
        field("location", model.Location);
        field("category", model.Category);
        field("extras", model.Extras);
        field("isSpecial", model.IsSpecial);
        field("categoryId", model.CategoryID);
    }
};

struct Purchase {
    Engine::DateTime Date;
    qint64 PriceCash = 0;
    qint64 PriceCoins = 0;
    static void Fields(auto& model, auto& field)
    {
        field("date", model.Date);
        field("priceCash", model.PriceCash);
        field("priceCoins", model.PriceCoins);
    }
};

// Runs after a purchase.
struct Paperwork {
    QString ID;
    Engine::DateTime EndDate;
    std::optional<qint64> FinishCost;  // coins that end it at once
    static void Fields(auto& model, auto& field)
    {
        field("id", model.ID);
        field("endDate", model.EndDate);
        field("finishCost", model.FinishCost);
    }
};

struct Property {
    // The type is written with its namespace because the member has the same name: plain Venue
    // would mean the type first and the member afterwards, which C++ does not allow within one
    // class.
    std::optional<Portfolio::Venue> Venue;
    qint64 ShareValue = 0;
    qint64 Shares = 0;
    qint64 TotalShares = 0;
    qint64 BoughtShares = 0;
    std::optional<Portfolio::Purchase> Purchase;
    std::optional<Portfolio::Paperwork> Paperwork;
    QString Auction;
    QString ShareholderTier;  // "majority", "top" or anything else for none
    static void Fields(auto& model, auto& field)
    {
        field("venue", model.Venue);
        field("shareValue", model.ShareValue);
        field("shares", model.Shares);
        field("totalShares", model.TotalShares);
        field("boughtShares", model.BoughtShares);
        field("purchase", model.Purchase);
        field("paperwork", model.Paperwork);
        field("auction", model.Auction);
        field("shareholderTier", model.ShareholderTier);
    }
};

struct RentEstimation {
    QString ID;  // of the venue
    double Profit = 0;
    // Empty means that no guaranteed amount was given, which differs from a guarantee of 0, so
    // test it before reading the value.
    std::optional<double> Guaranteed;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.ID);
        field("profit", model.Profit);
        field("guaranteed", model.Guaranteed);
    }
};

struct Contract {
    // The default of 0 lies outside the range, so a Contract that was not filled in points at none
    // of the contracts.
    qint32 Tier = 0;  // 1 to 5: which of the balance's contracts pays
    qint64 Cost = 0;
    static void Fields(auto& model, auto& field)
    {
        field("tier", model.Tier);
        field("cost", model.Cost);
    }
    bool operator==(const Contract&) const = default;
};

// Of one share.
struct Price {
    qint64 Cash = 0;         // as charged
    // With a RegularCash of 1000 and a Cash of 900, the reductions take 100 off the share.
    qint64 RegularCash = 0;  // before reductions
    qint64 Coins = 0;
    qint64 CashExchange = 0;
    double Influence = 0;
    double InfluenceMinimalCost = 0;
    std::optional<Portfolio::Contract> Contract;
    qint64 ContractMinimalCost = 0;
    bool OnTrend = false;
    qint64 InfluenceFee = 0;
    static void Fields(auto& model, auto& field)
    {
        field("cash", model.Cash);
        field("regularCash", model.RegularCash);
        field("coins", model.Coins);
        field("cashExchange", model.CashExchange);
        field("influence", model.Influence);
        field("influenceMinimalCost", model.InfluenceMinimalCost);
        field("contract", model.Contract);
        field("contractMinimalCost", model.ContractMinimalCost);
        field("onTrend", model.OnTrend);
        field("influenceFee", model.InfluenceFee);
    }
    // Compares member by member, so a member added later takes part by itself. It relies on the
    // operator of Contract: two empty contracts are equal, an empty and a filled one differ, and
    // two filled ones are compared by tier and cost. The doubles must match exactly, so an
    // influence of 0.1 + 0.2 differs from one of 0.3.
    bool operator==(const Price&) const = default;
};

struct EstimatedEarnings {
    qint64 Rent = 0;
    qint64 Costs = 0;
    static void Fields(auto& model, auto& field)
    {
        field("rent", model.Rent);
        field("costs", model.Costs);
    }
};

struct Estimations {
    qint64 Rent = 0;
    qint64 Costs = 0;
    qint64 Profit = 0;
    // Held as raw JSON, unlike the std::optional<double> in RentEstimation, so code that wants a
    // number has to interpret it first.
    Engine::RawJson Guaranteed;
    static void Fields(auto& model, auto& field)
    {
        field("rent", model.Rent);
        field("costs", model.Costs);
        field("profit", model.Profit);
        field("guaranteed", model.Guaranteed);
    }
};

struct VenueDetails {
    qint64 Valuation = 0;
    // This part and the two below can be missing independently of one another; having a price says
    // nothing about the estimates.
    std::optional<Portfolio::Price> Price;
    std::optional<Portfolio::EstimatedEarnings> EstimatedEarnings;
    std::optional<Portfolio::Estimations> Estimations;
    static void Fields(auto& model, auto& field)
    {
        field("valuation", model.Valuation);
        field("price", model.Price);
        field("estimatedEarnings", model.EstimatedEarnings);
        field("estimations", model.Estimations);
    }
};

struct BuyVenue {
    std::optional<Portfolio::Paperwork> Paperwork;
    std::optional<PlayerBalance> Balance;
    static void Fields(auto& model, auto& field)
    {
        field("paperwork", model.Paperwork);
        field("balance", model.Balance);
    }
};

struct Upgrade {
    qint32 ID = 0;
    qint64 Price = 0;
    bool IsBought = false;
    std::optional<Discount::Price> PriceDetails;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.ID);
        field("price", model.Price);
        field("isBought", model.IsBought);
        field("priceDetails", model.PriceDetails);
    }
};

struct BuyUpgrade {
    std::optional<Server::PlayerBalance> PlayerBalance;
    std::optional<Portfolio::Upgrade> Upgrade;
    static void Fields(auto& model, auto& field)
    {
        field("balance", model.PlayerBalance);
        field("upgrade", model.Upgrade);
    }
};

struct ShareHolder {
    std::optional<Leaderboards::Player> Player;
    qint64 Shares = 0;
    qint64 ShareValue = 0;
    static void Fields(auto& model, auto& field)
    {
        field("player", model.Player);
        field("shares", model.Shares);
        field("shareValue", model.ShareValue);
    }
};

using DoubleRent = AdRewardToken<Engine::RawJson>;
using Claims = AdRewardClaims<Engine::RawJson>;
using PostDoubleRent = AdRewardTokenBody;

}  // namespace Server::Portfolio

namespace Server {

struct PostPortfolioBuy {
    QString Id;
    // The two counts are separate, so one request can hold both: 3 for cash and 2 for coins make 5
    // shares.
    qint64 SharesForCash = 0;
    qint64 SharesForCoins = 0;
    QString Context;  // "agent", "portfolio" or null
    static void Fields(auto& model, auto& field)
    {
        field("id", model.Id);
        field("sharesForCash", model.SharesForCash);
        field("sharesForCoins", model.SharesForCoins);
        field("context", model.Context);
    }
};

struct PostSell {
    QString Id;
    qint64 Shares = 0;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.Id);
        field("shares", model.Shares);
    }
};

struct Sell {
    std::optional<PlayerBalance> Balance;
    static void Fields(auto& model, auto& field) { field("balance", model.Balance); }
};

}  // namespace Server
