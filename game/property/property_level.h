/*
 * Plain data that describes a venue's level: where it stands, the construction that may be
 * running, and the price and duration of the next step.
 */
#pragma once
#include "engine/text/date_time.h"

#include <optional>

namespace Game {

struct NextProgress {
    Engine::DateTime Started;  // UTC
    Engine::TimeSpan Length;
};

struct ProgressionLevel {
    qint64 Level = 0;
    std::optional<NextProgress> NextInProgress;
};

// The next level.
struct ValuationLevel {
    qint64 Valuation = 0;
    // Each price is optional on its own, so a missing price stays distinct from a price of 0.
    std::optional<qint64> LevelUpCostCash;
    std::optional<qint64> LevelUpCostCoins;
    Engine::TimeSpan LevelUpTime;
};

struct PropertyLevelInfo {
    Game::ProgressionLevel ProgressionLevel;
    std::optional<Game::ValuationLevel> ValuationLevel;
    std::optional<qint64> FinishCostCoins;  // ends a running construction at once
};

}  // namespace Game
