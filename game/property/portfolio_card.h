/*
 * Gathers what is known of a venue's earnings, next level, upgrades and shareholders into plain
 * data. The optional parts tell an absent answer from an empty list.
 */
#pragma once
#include "game/property/property_state.h"
#include "game/property/shareholders.h"
#include "game/property/upgrade.h"
#include "server/models/portfolio_card.h"

namespace Game::Portfolio {

using Server::Portfolio::Estimation;

struct PropertyDetails {
    std::optional<Estimation> Earnings;
    std::optional<Estimation> DailyEarnings;
    std::optional<Portfolio::LevelUp> LevelUp;
    std::optional<QList<Upgrade>> Upgrades;
    std::optional<QList<ShareHolder>> ShareHolders;
    qint64 TotalShares = 0;
};

}  // namespace Game::Portfolio

namespace Game {

using Server::GetPortfolioCard::DailyEstimations;

// What the card of an owned venue shows.
struct GetPortfolioCard {
    // The type is qualified because the member takes the same name and hides it inside the struct,
    // also for the line below.
    std::optional<Game::DailyEstimations> DailyEstimations;
    std::optional<Game::DailyEstimations> NextTierDailyEstimations;
    std::optional<Portfolio::LevelUp> LevelUp;
    std::optional<QList<Portfolio::Upgrade>> Upgrades;
    std::optional<QList<Portfolio::ShareHolder>> Shareholders;
    qint64 TotalShares = 0;
    // False until set, so an unfilled card allows no purchase.
    bool PurchaseAllowed = false;
};

}  // namespace Game
