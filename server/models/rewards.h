/*
 * Models for level-up rewards, claimed coin rewards and the state of a paperwork speed-up. LevelUp
 * ties a player to a list of LevelUpReward, each covering a span of levels.
 */
#pragma once
#include <QList>
#include <QString>

#include <optional>

namespace Server::Reward {

struct LevelUpReward {
    qint32 From = 0;
    qint32 To = 0;
    qint32 Coins = 0;
    QString Id;
    static void Fields(auto& model, auto& field)
    {
        field("from", model.From);
        field("to", model.To);
        field("coins", model.Coins);
        field("id", model.Id);
    }
};

struct LevelUp {
    QString PlayerId;
    std::optional<QList<LevelUpReward>> LevelUps;
    static void Fields(auto& model, auto& field)
    {
        field("playerId", model.PlayerId);
        field("levelUps", model.LevelUps);
    }
};

// The two aliases below are this very type, not copies of it: a member added here shows up in
// both, and overloads cannot tell them apart.
struct LevelUpClaimedReward {
    qint64 Coins = 0;
    static void Fields(auto& model, auto& field) { field("coins", model.Coins); }
};

using LevelUpDoubleReward = LevelUpClaimedReward;
using ChestRewardDoubleReward = LevelUpClaimedReward;

struct PaperworkSpeedUp {
    qint32 LeftToWatch = 0;
    qint32 DailyLimit = 0;
    QString SpeedUpDuration;  // ISO 8601
    float SpeedUpPercentage = 0;
    QString ResetDate;  // a date and time
    // Compares every member as it stands, the durations as text: "PT60M" and "PT1H" count as
    // different although they last equally long.
    bool operator==(const PaperworkSpeedUp&) const = default;
    static void Fields(auto& model, auto& field)
    {
        field("leftToWatch", model.LeftToWatch);
        field("dailyLimit", model.DailyLimit);
        field("speedupDuration", model.SpeedUpDuration);
        field("speedupPercentage", model.SpeedUpPercentage);
        field("resetDate", model.ResetDate);
    }
};

}  // namespace Server::Reward
