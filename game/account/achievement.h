#pragma once
#include "server/models/achievements.h"

namespace Models::Achievement {

using Server::Models::Achievement::Achievement;

struct Achievements {
    qint32 AchievementsCompleted = 0;
    qint32 AchievementsTotal = 0;
    qint32 StarsAquired = 0;  // sic
    qint32 StarsTotal = 0;
    QList<Achievement> List;
};

}  // namespace Models::Achievement
