/*
 * Describes the level of a property, the step now running and what the next level takes.
 * PropertyLevelInfo joins the two sides and adds the price in coins for finishing early.
 */
#pragma once
#include <QString>

#include <optional>

namespace Server {

struct NextProgress {
    QString Started;  // a date and time
    // A duration such as PT1H30M, which is 5400 seconds. Added to Started it gives the end, which
    // is not stored.
    QString Length;   // ISO 8601
    static void Fields(auto& model, auto& field)
    {
        field("started", model.Started);
        field("length", model.Length);
    }
};

struct ProgressionLevel {
    qint64 Level = 0;
    // Empty when no level-up is running, so test it before working out the time left.
    std::optional<NextProgress> NextInProgress;
    static void Fields(auto& model, auto& field)
    {
        field("level", model.Level);
        field("nextInProgress", model.NextInProgress);
    }
};

struct ValuationLevel {
    qint64 Valuation = 0;
    std::optional<qint64> LevelUpCostCash;
    std::optional<qint64> LevelUpCostCoins;
    QString LevelUpTime;  // ISO 8601
    static void Fields(auto& model, auto& field)
    {
        field("valuation", model.Valuation);
        field("levelUpCostCash", model.LevelUpCostCash);
        field("levelUpCostCoins", model.LevelUpCostCoins);
        field("levelUpTime", model.LevelUpTime);
    }
};

struct PropertyLevelInfo {
    std::optional<Server::ProgressionLevel> ProgressionLevel;
    std::optional<Server::ValuationLevel> ValuationLevel;
    std::optional<qint64> FinishCostCoins;
    static void Fields(auto& model, auto& field)
    {
        // The keys differ from the members: the current level goes under "propertyLevel" and the
        // figures of the next one under "nextLevel".
        field("propertyLevel", model.ProgressionLevel);
        field("nextLevel", model.ValuationLevel);
        field("finishCostCoins", model.FinishCostCoins);
    }
};

}  // namespace Server
