#pragma once
#include <QString>

#include <optional>

namespace Game {

// How far a player has come in one collection of venues. What the highest level leaves open is absent.
struct Collection {
    QString ID;  // the NameId of the balance's collection
    qint32 CurrentLevel = 0;
    qint32 LevelMax = 0;
    qint64 RentBonusCurrent = 0;
    std::optional<qint64> RentBonusNext;
    std::optional<qint64> ProgressCurrent;
    std::optional<qint64> ProgressMax;
    std::optional<qint64> ProgressPreviousThreshold;
    std::optional<qint64> ProgressNextThreshold;
};

}  // namespace Game
