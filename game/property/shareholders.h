#pragma once
#include "game/account/leaderboard.h"

namespace Models::Portfolio {

struct ShareHolder {
    Leaderboards::Player Player;
    qint64 Shares = 0;
};

// Fractions of a venue's shares.
struct ShareHoldersTiersConfig {
    float MajorityThreshold = 0;
    float TopThreshold = 0;
    float BigThreshold = 0;
};

struct PortfolioConfig {
    ShareHoldersTiersConfig ShareholdersTiersConfig;
};

}  // namespace Models::Portfolio

namespace Models::Portfolio::ShareholdersTiers {

struct ShareholderPlayer {
    QString Id;
    QString Name;
    QString Photo;
    QString Avatar;  // as sent, not normalised
    qint64 Level = 0;
};

struct ShareholderProfile {
    ShareholderPlayer Player;
    qint64 Shares = 0;
    qint64 SharesValue = 0;
};

struct ShareholderInfo {
    Models::Portfolio::ShareholdersTiers::ShareholderProfile ShareholderProfile;
    bool Majority = false;
};

// The numbers of shares at which the tiers of a venue begin.
struct Threshold {
    qint64 MajorityThreshold = 0;
    qint64 TopThreshold = 0;
    qint64 BigThreshold = 0;
};

struct ShareholdersTiers {
    std::optional<ShareholderInfo> TopShareholder;
    std::optional<QList<ShareholderInfo>> BigShareholder;  // never empty
    Threshold Thresholds;
};

}  // namespace Models::Portfolio::ShareholdersTiers
