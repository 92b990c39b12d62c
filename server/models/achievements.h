/*
 * Carries a player's progress in achievements: overall counts and a list of single entries. Fields
 * in both structs ties the members to the names used in the exchanged data, so renaming a member
 * is harmless there, but changing a quoted name is not.
 */
#pragma once
#include <QList>
#include <QString>

#include <optional>

namespace Server {

struct Achievement {
    QString ID;  // the BackendId of the balance's achievement
    qint32 Level = 0;
    bool Completed = false;
    qint64 Start = 0;
    qint64 Goal = 0;
    qint64 Current = 0;
    qint32 TotalLevels = 0;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.ID);
        field("level", model.Level);
        field("completed", model.Completed);
        field("start", model.Start);
        field("goal", model.Goal);
        field("current", model.Current);
        field("totalLevels", model.TotalLevels);
    }
};

struct Achievements {
    qint32 AchievementsCompleted = 0;
    qint32 AchievementsTotal = 0;
    qint32 StarsAcquired = 0;
    qint32 StarsTotal = 0;
    // A list that is missing differs from one that is empty, so test for it before walking through
    // it.
    std::optional<QList<Achievement>> List;
    static void Fields(auto& model, auto& field)
    {
        field("achievementsCompleted", model.AchievementsCompleted);
        field("achievementsTotal", model.AchievementsTotal);
        field("starsAcquired", model.StarsAcquired);
        field("starsTotal", model.StarsTotal);
        field("list", model.List);
    }
};

}  // namespace Server
