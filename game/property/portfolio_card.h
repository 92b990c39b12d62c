#pragma once
#include "game/property/property_state.h"
#include "game/property/shareholders.h"
#include "game/property/upgrade.h"

namespace Models::Portfolio {

// Cash for one share.
struct Estimation {
    double RentBase = 0;
    double Rent = 0;
    double Boost = 0;
    double Costs = 0;
    double Profit = 0;
    double RentCollection = 0;
    double Category = 0;
    double Tarvenor = 0;
    double Innovator = 0;
    double RentUpgrades = 0;
    double Tier = 0;
    double SpecialVenue = 0;
    double RentSkills = 0;
    std::optional<double> Guaranteed;  // for the whole holding
    double ShareholderTier = 0;
};

struct PropertyDetails {
    std::optional<Estimation> Earnings;
    std::optional<Estimation> DailyEarnings;
    std::optional<Portfolio::LevelUp> LevelUp;
    std::optional<QList<Upgrade>> Upgrades;
    std::optional<QList<ShareHolder>> ShareHolders;
    qint64 TotalShares = 0;
};

}  // namespace Models::Portfolio

namespace Models::Portfolio::GetPortfolioCard {

// Cash for one share.
struct DailyEstimations {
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
};

// What the card of an owned venue shows.
struct GetPortfolioCard {
    std::optional<Models::Portfolio::GetPortfolioCard::DailyEstimations> DailyEstimations;
    std::optional<Models::Portfolio::GetPortfolioCard::DailyEstimations> NextTierDailyEstimations;
    std::optional<Portfolio::LevelUp> LevelUp;
    std::optional<QList<Upgrade>> Upgrades;
    std::optional<QList<ShareHolder>> Shareholders;
    qint64 TotalShares = 0;
    bool PurchaseAllowed = false;
};

}  // namespace Models::Portfolio::GetPortfolioCard
