/*
 * Describes the state of owned venues: how far they are levelled up, what a share earns, their
 * upgrades and their shareholders. The states in PropertyStateView are kept by venue id in its
 * Root, and their LevelUp is shared through the alias LevelUpState with PropertyDetails and
 * GetPortfolioCard::Root, so a change to it reaches those as well. Shareholder tiers appear in two
 * units, as fractions in ShareHoldersTiersConfig and as numbers of shares in Threshold, and the
 * two must not be mixed.
 */
#pragma once
#include "engine/text/date_time.h"
#include "engine/text/ordered_map.h"
#include "server/models/portfolio.h"

#include <QList>
#include <QString>

#include <optional>

namespace Server::PropertyStateView {

struct OwnedView {
    // These counts are qint32, while Property counts shares in qint64, so check the range before
    // assigning from one to the other.
    qint32 MaxShares = 0;
    qint32 BoughtShares = 0;
    static void Fields(auto& model, auto& field)
    {
        field("maxShares", model.MaxShares);
        field("boughtShares", model.BoughtShares);
    }
};

struct Finished {
    std::optional<qint64> Tier;
    std::optional<qint64> NextTierValuation;
    // Empty and 0 say different things: a cost of 0 is still a price, an empty one is no price at
    // all.
    std::optional<qint64> CostInCash;
    std::optional<qint64> CostInCoin;
    static void Fields(auto& model, auto& field)
    {
        field("tier", model.Tier);
        field("nextTierValuation", model.NextTierValuation);
        field("costInCash", model.CostInCash);
        field("costInCoin", model.CostInCoin);
    }
};

struct InProgress {
    std::optional<qint64> From;
    std::optional<qint64> To;
    // Kept as text, so it has to be parsed before any time left can be worked out. Its key is the
    // shorter "end".
    QString EndDate;  // a date and time
    std::optional<qint64> CostInCoin;
    std::optional<qint64> NextTierValuation;
    static void Fields(auto& model, auto& field)
    {
        field("from", model.From);
        field("to", model.To);
        field("end", model.EndDate);
        field("costInCoin", model.CostInCoin);
        field("nextTierValuation", model.NextTierValuation);
    }
};

struct LevelUp {
    // Which of the two optionals is filled tells the states apart. The type itself also allows
    // both or neither, so code that branches on them needs an answer for those cases too.
    std::optional<Server::PropertyStateView::Finished> Finished;
    std::optional<Server::PropertyStateView::InProgress> InProgress;
    static void Fields(auto& model, auto& field)
    {
        // These two keys begin with a capital, unlike the other keys here. JSON keys are case
        // sensitive, so the spelling has to stay.
        field("Finished", model.Finished);
        field("InProgress", model.InProgress);
    }
};

struct PropertyStateView {
    // The path starts at Server:: because inside this struct the bare name PropertyStateView means
    // the struct itself and not the namespace around it, and the struct has no nested type of that
    // name.
    std::optional<Server::PropertyStateView::OwnedView> OwnedView;
    std::optional<Server::PropertyStateView::LevelUp> LevelUp;
    static void Fields(auto& model, auto& field)
    {
        field("ownedView", model.OwnedView);
        field("levelUp", model.LevelUp);
    }
};

// By venue id.
using Root = Engine::OrderedMap<PropertyStateView>;

}  // namespace Server::PropertyStateView

namespace Server::Portfolio {

using LevelUpState = PropertyStateView::LevelUp;

// Fractions of a venue's shares.
struct ShareHoldersTiersConfig {
    // A threshold of 0.5 on a venue with 1000 shares stands for 500 of them. Take care when
    // rounding, since a float holds few decimals exactly: 0.1f widened to double and multiplied by
    // 1000 gives slightly more than 100, which rounds up to 101.
    float MajorityThreshold = 0;
    float TopThreshold = 0;
    float BigThreshold = 0;
    static void Fields(auto& model, auto& field)
    {
        field("majorityThreshold", model.MajorityThreshold);
        field("topThreshold", model.TopThreshold);
        field("bigThreshold", model.BigThreshold);
    }
};

struct PortfolioConfig {
    // Test this before using the thresholds. Falling back on a default ShareHoldersTiersConfig
    // would set them to 0, and a check for "at least the threshold" would then pass for any
    // holding.
    std::optional<ShareHoldersTiersConfig> ShareholdersTiersConfig;
    static void Fields(auto& model, auto& field) { field("shareholdersTiers", model.ShareholdersTiersConfig); }
};

// Cash for one share.
struct Estimation {
    double RentBase = 0;
    double Rent = 0;
    double Boost = 0;
    double Costs = 0;
    double Profit = 0;
    double RentCollection = 0;
    double Tarvenor = 0;
    double Innovator = 0;
    double RentUpgrades = 0;
    double RentSkills = 0;
    double Tier = 0;
    double Category = 0;
    double SpecialVenue = 0;
    // Do not multiply this by the number of shares as the other amounts are. With 200 shares, a
    // Profit of 1.5 comes to 300 for the holding, while a Guaranteed of 300 is that total already.
    std::optional<double> Guaranteed;  // for the whole holding
    double ShareholderTier = 0;
    static void Fields(auto& model, auto& field)
    {
        field("rentBase", model.RentBase);
        field("rent", model.Rent);
        field("boost", model.Boost);
        field("costs", model.Costs);
        field("profit", model.Profit);
        field("rentCollection", model.RentCollection);
        field("tarvenor", model.Tarvenor);
        field("innovator", model.Innovator);
        field("rentUpgrades", model.RentUpgrades);
        field("rentSkills", model.RentSkills);
        field("tier", model.Tier);
        field("category", model.Category);
        field("specialVenue", model.SpecialVenue);
        field("guaranteed", model.Guaranteed);
        field("shareholderTier", model.ShareholderTier);
    }
};

struct PropertyDetails {
    // Both earnings have the same type, so nothing but the member and its key tells the daily
    // figures from the others; swapping them would compile.
    std::optional<Estimation> Earnings;
    std::optional<Estimation> DailyEarnings;
    std::optional<LevelUpState> LevelUp;
    // An empty optional means that no list was given, and a filled one with no entries means that
    // there are no upgrades. ShareHolders makes the same distinction.
    std::optional<QList<Upgrade>> Upgrades;
    std::optional<QList<ShareHolder>> ShareHolders;
    qint64 TotalShares = 0;
    static void Fields(auto& model, auto& field)
    {
        field("earnings", model.Earnings);
        field("dailyEarnings", model.DailyEarnings);
        field("levelUp", model.LevelUp);
        field("upgrades", model.Upgrades);
        field("shareholders", model.ShareHolders);
        field("totalShares", model.TotalShares);
    }
};

}  // namespace Server::Portfolio

namespace Server::GetPortfolioCard {

// Cash for one share.
struct DailyEstimations {
    // Close to Portfolio::Estimation but not interchangeable with it: the rent is called Revenue
    // here, the prefix Rent is dropped from Collection and Upgrades, and there is no Category or
    // RentSkills. Converting between them has to go member by member.
    double Profit = 0;
    double Revenue = 0;
    double Costs = 0;
    double Boost = 0;
    double Collection = 0;
    double Tarvenor = 0;
    double Innovator = 0;
    double Upgrades = 0;
    double Tier = 0;
    double SpecialVenue = 0;
    std::optional<double> Guaranteed;
    double ShareholderTier = 0;
    static void Fields(auto& model, auto& field)
    {
        field("profit", model.Profit);
        field("revenue", model.Revenue);
        field("costs", model.Costs);
        field("boost", model.Boost);
        field("collection", model.Collection);
        field("tarvenor", model.Tarvenor);
        field("innovator", model.Innovator);
        field("upgrades", model.Upgrades);
        field("tier", model.Tier);
        field("specialVenue", model.SpecialVenue);
        field("guaranteed", model.Guaranteed);
        field("shareholderTier", model.ShareholderTier);
    }
};

struct Root {
    std::optional<GetPortfolioCard::DailyEstimations> DailyEstimations;
    // Has the same type as the current figures so that the two can be subtracted: a Profit of 2.0
    // now and 2.5 at the next tier means 0.5 more for a share, or 50 for 100 shares. Either side
    // can be missing, so test both first.
    std::optional<GetPortfolioCard::DailyEstimations> NextTierDailyEstimations;
    std::optional<Portfolio::LevelUpState> LevelUp;
    std::optional<QList<Portfolio::Upgrade>> Upgrades;
    std::optional<QList<Portfolio::ShareHolder>> Shareholders;
    qint64 TotalShares = 0;
    // Starts as false, so a Root that was not filled in does not allow a purchase.
    bool PurchaseAllowed = false;
    static void Fields(auto& model, auto& field)
    {
        field("dailyEstimations", model.DailyEstimations);
        field("nextTierDailyEstimations", model.NextTierDailyEstimations);
        field("levelUp", model.LevelUp);
        field("upgrades", model.Upgrades);
        field("shareholders", model.Shareholders);
        field("totalShares", model.TotalShares);
        field("purchaseAllowed", model.PurchaseAllowed);
    }
};

}  // namespace Server::GetPortfolioCard

namespace Server::PostLevelUp {

struct LevelUp {
    std::optional<qint64> From;
    std::optional<qint64> To;
    // The end is not given here but follows from the start and the length, whereas
    // PropertyStateView::InProgress states its end directly.
    Engine::DateTime Started;
    QString Length;
    static void Fields(auto& model, auto& field)
    {
        field("from", model.From);
        field("to", model.To);
        field("started", model.Started);
        field("length", model.Length);
    }
};

}  // namespace Server::PostLevelUp

namespace Server {

struct ShareholderPlayer {
    QString Id;
    QString Name;
    QString Photo;
    QString Avatar;
    qint64 Level = 0;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.Id);
        field("name", model.Name);
        field("photo", model.Photo);
        field("avatar", model.Avatar);
        field("level", model.Level);
    }
};

struct ShareholderProfile {
    std::optional<ShareholderPlayer> Player;
    qint64 Shares = 0;
    qint64 SharesValue = 0;
    static void Fields(auto& model, auto& field)
    {
        field("player", model.Player);
        field("shares", model.Shares);
        // The key is singular although the member is called SharesValue.
        field("shareValue", model.SharesValue);
    }
};

struct ShareholderInfo {
    std::optional<Server::ShareholderProfile> ShareholderProfile;
    bool Majority = false;
    static void Fields(auto& model, auto& field)
    {
        field("profile", model.ShareholderProfile);
        field("majority", model.Majority);
    }
};

// The numbers of shares at which the tiers of a venue begin.
struct Threshold {
    // Compare these with a number of shares as they are; multiplying them by the total, as the
    // fractions in ShareHoldersTiersConfig require, would be wrong.
    qint64 MajorityThreshold = 0;
    qint64 TopThreshold = 0;
    qint64 BigThreshold = 0;
    static void Fields(auto& model, auto& field)
    {
        field("majorityThreshold", model.MajorityThreshold);
        field("topThreshold", model.TopThreshold);
        field("bigThreshold", model.BigThreshold);
    }
};

struct ShareholdersTiers {
    std::optional<ShareholderInfo> TopShareholder;
    // A list in spite of the singular name, next to a single top holder. There is no separate
    // entry for a majority holder: the Majority flag of a ShareholderInfo marks one.
    std::optional<QList<ShareholderInfo>> BigShareholder;
    std::optional<Threshold> Thresholds;
    static void Fields(auto& model, auto& field)
    {
        field("top", model.TopShareholder);
        field("big", model.BigShareholder);
        field("thresholds", model.Thresholds);
    }
};

}  // namespace Server
