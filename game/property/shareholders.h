#pragma once
#include "game/account/leaderboard.h"
#include "server/models/portfolio_card.h"

namespace Models::Portfolio {

struct ShareHolder {
    Leaderboards::Player Player;
    qint64 Shares = 0;
};

using Server::Models::Portfolio::ShareHoldersTiersConfig;

struct PortfolioConfig {
    ShareHoldersTiersConfig ShareholdersTiersConfig;
};

}  // namespace Models::Portfolio

namespace Models::Portfolio::ShareholdersTiers {

using Server::Models::Portfolio::ShareholdersTiers::ShareholderPlayer;  // the avatar is not normalised
using Server::Models::Portfolio::ShareholdersTiers::Threshold;

struct ShareholderProfile {
    ShareholderPlayer Player;
    qint64 Shares = 0;
    qint64 SharesValue = 0;
};

struct ShareholderInfo {
    Models::Portfolio::ShareholdersTiers::ShareholderProfile ShareholderProfile;
    bool Majority = false;
};

struct ShareholdersTiers {
    std::optional<ShareholderInfo> TopShareholder;
    std::optional<QList<ShareholderInfo>> BigShareholder;  // never empty
    Threshold Thresholds;
};

}  // namespace Models::Portfolio::ShareholdersTiers
