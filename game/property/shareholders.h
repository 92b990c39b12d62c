/*
 * Plain data on the shareholders of a venue: a player with his shares, and the grouping into one
 * top shareholder and several big ones, together with the thresholds.
 */
#pragma once
#include "game/account/leaderboard.h"
#include "server/models/portfolio_card.h"

namespace Game::Portfolio {

struct ShareHolder {
    Leaderboards::Player Player;
    qint64 Shares = 0;
};

using Server::Portfolio::ShareHoldersTiersConfig;

struct PortfolioConfig {
    ShareHoldersTiersConfig ShareholdersTiersConfig;
};

}  // namespace Game::Portfolio

namespace Game {

using Server::ShareholderPlayer;  // the avatar is not normalised
using Server::Threshold;

struct ShareholderProfile {
    ShareholderPlayer Player;
    qint64 Shares = 0;
    qint64 SharesValue = 0;
};

struct ShareholderInfo {
    Game::ShareholderProfile ShareholderProfile;
    bool Majority = false;
};

struct ShareholdersTiers {
    std::optional<ShareholderInfo> TopShareholder;
    // Having no big shareholders is therefore expressed by an absent list; code that fills this
    // must leave the optional unset rather than store an empty list.
    std::optional<QList<ShareholderInfo>> BigShareholder;  // never empty
    Threshold Thresholds;
};

}  // namespace Game
