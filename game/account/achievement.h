#pragma once
#include "server/models/achievements.h"

namespace Game {

using Server::Achievement;

struct Achievements {
    qint32 AchievementsCompleted = 0;
    qint32 AchievementsTotal = 0;
    qint32 StarsAquired = 0;  // sic
    qint32 StarsTotal = 0;
    QList<Achievement> List;
};

}  // namespace Game
