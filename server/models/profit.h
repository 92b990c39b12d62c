/*
 * Carries what rent brings in: the sums waiting to be collected or already lost, the cost of
 * getting them back, and estimates for shares. Collected sums are whole numbers of type
 * BigInteger, while the estimates are fractions in double because they concern a single share.
 * BuyEstimation is the short form with percentages, and Estimation splits the rent into its parts;
 * Estimate pairs two of the latter for comparing tiers. The request types at the end go the other
 * way.
 */
#pragma once
#include "engine/text/big_integer.h"
#include "engine/text/date_time.h"
#include "server/models/ad_rewards.h"
#include "server/models/player.h"

#include <QString>
#include <QStringList>

#include <optional>

namespace Server::Profit {

struct RentAvailableToCollect {
    // BigInteger and not qint64 as for other amounts, so do not narrow it without checking that
    // the value fits.
    Engine::BigInteger AvailableToCollect;
    Engine::BigInteger Lost;  // because it was left lying
    // Empty means that no recovery is priced, which is not the same as a free one at 0.
    std::optional<qint32> RecoveryCostCoins;
    static void Fields(auto& model, auto& field)
    {
        field("availableToCollect", model.AvailableToCollect);
        field("lost", model.Lost);
        field("recoveryCostCoins", model.RecoveryCostCoins);
    }
};

struct RentCollect {
    Engine::BigInteger Rent;
    Engine::BigInteger Lost;
    std::optional<PlayerBalance> Balance;
    static void Fields(auto& model, auto& field)
    {
        field("rent", model.Rent);
        field("lost", model.Lost);
        field("balance", model.Balance);
    }
};

struct RentCollectionDate {
    // Empty when no next collection is set, so there may be no time to count down to.
    std::optional<Engine::DateTime> NextCollectionDate;
    static void Fields(auto& model, auto& field) { field("nextCollectionDate", model.NextCollectionDate); }
};

struct RentExtensions {
    std::optional<QStringList> Current;
    QString Next;
    static void Fields(auto& model, auto& field)
    {
        field("current", model.Current);
        field("next", model.Next);
    }
};

struct CashRecovery {
    qint64 Cash = 0;
    std::optional<qint64> RecoveryCost;
    static void Fields(auto& model, auto& field)
    {
        field("cashToRecover", model.Cash);
        field("recoveryCost", model.RecoveryCost);
    }
};

// Percentages by which the rent is raised.
struct FactorsPercent {
    // These are percentages and not factors: 25 raises a rent of 100 to 125, so divide by 100
    // before multiplying.
    double Category = 0;
    double Tier = 0;
    static void Fields(auto& model, auto& field)
    {
        field("category", model.Category);
        field("tier", model.Tier);
    }
};

// For one share and day.
struct BuyEstimation {
    // Multiply by the number of shares for a whole purchase: a Profit of 0.4 on 50 shares comes to
    // 20 a day.
    double Rent = 0;
    double Costs = 0;
    double Profit = 0;
    std::optional<double> Guaranteed;
    std::optional<Server::Profit::FactorsPercent> FactorsPercent;
    static void Fields(auto& model, auto& field)
    {
        field("rent", model.Rent);
        field("costs", model.Costs);
        field("profit", model.Profit);
        field("guaranteed", model.Guaranteed);
        field("factorsPercent", model.FactorsPercent);
    }
};

// The parts of the rent of one owned share, for a day.
struct Estimation {
    double Revenue = 0;
    double Boost = 0;
    double Costs = 0;
    double Profit = 0;
    double Collection = 0;
    double Tarvenor = 0;
    double Innovator = 0;
    double Upgrades = 0;
    double Tier = 0;
    double SpecialVenue = 0;
    double Category = 0;
    std::optional<double> Guaranteed;
    float ShareholderTier = 0;
    static void Fields(auto& model, auto& field)
    {
        field("revenue", model.Revenue);
        field("boost", model.Boost);
        field("costs", model.Costs);
        field("profit", model.Profit);
        field("collection", model.Collection);
        field("tarvenor", model.Tarvenor);
        field("innovator", model.Innovator);
        field("upgrades", model.Upgrades);
        field("tier", model.Tier);
        field("specialVenue", model.SpecialVenue);
        field("category", model.Category);
        field("guaranteed", model.Guaranteed);
        field("shareholderTier", model.ShareholderTier);
    }
};

struct Estimate {
    std::optional<Estimation> Estimations;
    // May be missing even when the current estimate is there, so a gain can be worked out only
    // when both are filled.
    std::optional<Estimation> NextTierEstimations;
    static void Fields(auto& model, auto& field)
    {
        field("earnings", model.Estimations);
        field("nextTierEarnings", model.NextTierEstimations);
    }
};

}  // namespace Server::Profit

namespace Server::Profit::Request {

using PostDoubleRent = AdRewardAnswer;

// Holds two amounts, the cash to get back and the coins, under keys that differ from the
// "cashToRecover" and "recoveryCost" of CashRecovery.
struct PostCashRecover {
    qint64 Cash = 0;
    qint64 Coins = 0;
    static void Fields(auto& model, auto& field)
    {
        field("cash", model.Cash);
        field("coins", model.Coins);
    }
};

}  // namespace Server::Profit::Request
