/*
 * Holds a collection's level, its rent bonus and the progress towards further levels, and lists
 * them under keys for a visitor.
 */
#pragma once
#include <QString>

#include <optional>

namespace Server {

struct Collection {
    QString ID;
    qint32 CurrentLevel = 0;
    qint32 LevelMax = 0;
    qint64 RentBonusCurrent = 0;
    // This and the progress numbers below are optional, so an absent one can be told from 0. Test
    // each before doing arithmetic with it.
    std::optional<qint64> RentBonusNext;
    std::optional<qint64> ProgressCurrent;
    std::optional<qint64> ProgressMax;
    std::optional<qint64> ProgressPreviousThreshold;
    std::optional<qint64> ProgressNextThreshold;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.ID);
        // Here the key turns the words of the member's name round.
        field("levelCurrent", model.CurrentLevel);
        field("levelMax", model.LevelMax);
        field("rentBonusCurrent", model.RentBonusCurrent);
        field("rentBonusNext", model.RentBonusNext);
        field("progressCurrent", model.ProgressCurrent);
        field("progressMax", model.ProgressMax);
        field("progressPreviousThreshold", model.ProgressPreviousThreshold);
        field("progressNextThreshold", model.ProgressNextThreshold);
    }
};

}  // namespace Server
