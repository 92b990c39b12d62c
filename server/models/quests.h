/*
 * Describes the beginner quest as two sets of the same counts. Quest holds how often each task is
 * to be done and the prize, State holds how often it has been done, and both inherit TaskCounts so
 * that the numbers can be compared member by member.
 */
#pragma once

#include <optional>

namespace Server {

struct Prize {
    qint64 Cash = 0;
    qint64 Coin = 0;
    static void Fields(auto& model, auto& field)
    {
        field("cash", model.Cash);
        field("coin", model.Coin);
    }
};

// How often each task is to be done, or has been.
struct TaskCounts {
    // A count of 3 in the Quest and 1 in the State leaves 2 to do.
    qint32 BuyPropertyOnNearby = 0;
    qint32 CollectIncome = 0;
    qint32 UseBoost = 0;
    qint32 CollectChestsRewards = 0;
    qint32 WatchVideoToEarnCoins = 0;
    qint32 BuyPropertyWithAgent = 0;
    qint32 RefillCash = 0;
    static void Fields(auto& model, auto& field)
    {
        field("buyPropertyOnNearby", model.BuyPropertyOnNearby);
        field("collectIncome", model.CollectIncome);
        field("useBoost", model.UseBoost);
        field("collectChestsRewards", model.CollectChestsRewards);
        field("watchVideoToEarnCoins", model.WatchVideoToEarnCoins);
        field("buyPropertyWithAgent", model.BuyPropertyWithAgent);
        field("refillCash", model.RefillCash);
    }
};

struct Quest : TaskCounts {
    std::optional<Server::Prize> Prize;
    static void Fields(auto& model, auto& field)
    {
        // This Fields hides the inherited one, so the base has to be called by name or the counts
        // would be left out. It accepts the derived model because its parameter is auto&.
        TaskCounts::Fields(model, field);
        field("prize", model.Prize);
    }
};

struct State : TaskCounts {
    bool Finished = false;
    bool Claimed = false;
    static void Fields(auto& model, auto& field)
    {
        TaskCounts::Fields(model, field);
        field("finished", model.Finished);
        field("claimed", model.Claimed);
    }
};

struct Beginner {
    std::optional<Server::Quest> Quest;
    std::optional<Server::State> State;
    static void Fields(auto& model, auto& field)
    {
        field("quest", model.Quest);
        field("state", model.State);
    }
};

struct Tasks {
    std::optional<Server::Beginner> Beginner;
    static void Fields(auto& model, auto& field) { field("beginner", model.Beginner); }
};

}  // namespace Server
