#pragma once
#include <QtGlobal>

#include <optional>

namespace Models::Quests {

struct Prize {
    qint64 Cash = 0;
    qint64 Coin = 0;
};

// The seven tasks of a beginner: how often each is to be done, or has been.
struct TaskCounts {
    qint32 BuyPropertyOnNearby = 0;
    qint32 CollectIncome = 0;
    qint32 CollectChestsRewards = 0;
    qint32 UseBoost = 0;
    qint32 WatchVideoToEarnCoins = 0;
    qint32 BuyPropertyWithAgent = 0;
    qint32 RefillCash = 0;
};

struct Quest : TaskCounts {
    Quests::Prize Prize;
};

struct State : TaskCounts {
    bool Finished = false;
    bool Claimed = false;
};

struct Beginner {
    Quests::Quest Quest;
    Quests::State State;
};

struct BeginnerTask {
    std::optional<Quests::Beginner> Beginner;  // none for a player without the quest
};

}  // namespace Models::Quests
