#pragma once
#include "game/property/property_state.h"
#include "game/property/shareholders.h"
#include "game/property/upgrade.h"
#include "server/models/portfolio_card.h"

namespace Models::Portfolio {

using Server::Models::Portfolio::Estimation;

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

using Server::Models::Portfolio::GetPortfolioCard::DailyEstimations;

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
