#pragma once
#include "engine/text/big_integer.h"

#include <QString>

#include <optional>

namespace Models::Summary {

struct PlayerBalance {
    Engine::BigInteger Cash;
    qint64 Coins = 0;
    qint64 Influence = 0;
    qint64 Contract1 = 0;
    qint64 Contract2 = 0;
    qint64 Contract3 = 0;
    qint64 Contract4 = 0;
    qint64 Contract5 = 0;
};

struct PlayerSummary {
    std::optional<PlayerBalance> Balance;
    Engine::BigInteger PropertyValue;  // level progress is measured on it
    Engine::BigInteger CurrentLevelThreshold;
    Engine::BigInteger NextLevelThreshold;
    qint32 Level = 0;
    qint64 CashLimit = 0;
    qint64 LastRent = 0;
    qint64 MaxRefillCoins = 0;
    QString BoostEndDate;  // as date-time text; empty when no boost runs

    // From the current level's threshold to the next one, 0 to 1.
    float LevelProgress() const;
};

}  // namespace Models::Summary
