#pragma once
#include "engine/text/date_time.h"

#include <QString>

#include <memory>
#include <optional>

namespace Game {

// The level of a venue: Finished or InProgress.
class ILevelUp {
public:
    virtual ~ILevelUp() = default;
    virtual std::optional<qint64> CurrentLevel() const = 0;
};

// No construction runs. The costs are those of the next level.
struct Finished : ILevelUp {
    std::optional<qint64> Tier;
    std::optional<qint64> NextTierValuation;
    std::optional<qint64> CostInCash;
    std::optional<qint64> CostInCoin;

    std::optional<qint64> CurrentLevel() const override { return Tier; }
};

struct InProgress : ILevelUp {
    std::optional<qint64> From;
    std::optional<qint64> To;
    Engine::DateTime EndDate;  // UTC
    std::optional<qint64> CostInCoin;
    std::optional<qint64> NextTierValuation;

    std::optional<qint64> CurrentLevel() const override { return From; }
    // By the backend's clock.
    bool IsEndDateInFuture() const;
};

struct OwnedView {
    qint64 BoughtShares = 0;  // by all players
    qint64 MaxShares = 0;
};

struct PropertyStateView {
    std::shared_ptr<const ILevelUp> LevelUp;
    std::optional<Game::OwnedView> OwnedView;

    std::optional<qint64> CurrentLevel() const { return LevelUp ? LevelUp->CurrentLevel() : std::nullopt; }
    // Null when the level is of the other kind, or missing.
    const Finished* AsFinished() const { return dynamic_cast<const Finished*>(LevelUp.get()); }
    const InProgress* AsInProgress() const { return dynamic_cast<const InProgress*>(LevelUp.get()); }
};

}  // namespace Game

namespace Game::Portfolio {

// The level part of an owned venue's card; both halves may be there at once.
struct LevelUp {
    std::optional<Game::Finished> Finished;
    std::optional<Game::InProgress> InProgress;
};

struct LevelValuation {
    std::pair<QString, qint32> Level;  // venue id and level
};

}  // namespace Game::Portfolio

namespace Game::PostLevelUp {

struct LevelUp {
    std::optional<qint64> From;
    std::optional<qint64> To;
    Engine::DateTime Started;
    QString DurationTime;  // as the backend wrote it
};

}  // namespace Game::PostLevelUp
