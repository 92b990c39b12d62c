#pragma once
#include <QList>
#include <QString>

namespace Models::Achievement {

struct Achievement {
    QString ID;  // the BackendID of the balance's achievement
    qint32 Level = 0;
    bool Completed = false;
    qint64 Start = 0;
    qint64 Goal = 0;
    qint64 Current = 0;
    qint32 TotalLevels = 0;
};

struct Achievements {
    qint32 AchievementsCompleted = 0;
    qint32 AchievementsTotal = 0;
    qint32 StarsAquired = 0;  // sic
    qint32 StarsTotal = 0;
    QList<Achievement> List;
};

}  // namespace Models::Achievement
