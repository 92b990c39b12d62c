/*
 * Holds a list of achievements with completed and total counts for achievements and stars.
 */
#pragma once
#include "server/models/achievements.h"

namespace Game {

using Server::Achievement;

struct Achievements {
    qint32 AchievementsCompleted = 0;
    qint32 AchievementsTotal = 0;
    qint32 StarsAcquired = 0;
    qint32 StarsTotal = 0;
    QList<Achievement> List;
};

}  // namespace Game
