#pragma once

#include "engine/text/date_time.h"

#include <QList>
#include <QString>

#include <optional>

namespace Models::Rewards {

struct LevelUpReward {
    qint32 From = 0;
    qint32 To = 0;
    qint32 Coins = 0;
    QString Id;
};

// The levels that the player has reached and not claimed yet.
struct LevelUp {
    QString PlayerId;
    std::optional<QList<LevelUpReward>> LevelUpRewards;
};

struct LevelUpClaimedReward {
    qint64 Coins = 0;
};
using LevelUpDoubleReward = LevelUpClaimedReward;
using ChestRewardDoubleReward = LevelUpClaimedReward;

// What adverts can take off a paperwork or a construction.
struct PaperworkSpeedUp {
    qint32 LeftToWatch = 0;
    qint32 DailyLimit = 0;
    QString SpeedUpDuration;  // ISO 8601
    float SpeedUpPercentage = 0;
    QString ResetDate;  // a date and time
};

}  // namespace Models::Rewards

namespace Models::Bank {

// The day's allowance of adverts for coins, or for influence.
struct RewardConfig {
    qint32 LeftToWatch = 0;
    qint32 DailyLimit = 0;
    qint32 Reward = 0;
    Engine::DateTime ResetDate;  // the minimum when the backend named none
};

struct Data {
    qint32 LeftToWatch = 0;
    qint32 Amount = 0;
};

struct Claims {
    QString ID;
    QString Version;
    std::optional<Bank::Data> Data;
    QString PlayerID;
    QString Secret;
};

struct AdToken {
    std::optional<Bank::Claims> Claims;
    QString Token;
};

struct ClaimReward {
    qint32 LeftToWatch = 0;
    QString FirstWatchedAt;
};

}  // namespace Models::Bank

namespace Models::Bank::Reward {

struct FreeBoost {
    qint32 LeftToWatch = 0;
    qint32 DailyLimit = 0;
    QString Period;     // ISO 8601
    QString ResetDate;  // a date and time
};

}  // namespace Models::Bank::Reward
