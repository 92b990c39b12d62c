#pragma once
#include "engine/text/big_integer.h"
#include "engine/text/date_time.h"

#include <QList>
#include <QString>

#include <optional>

namespace Models::Leaderboards {

// Also the player of a list of shareholders.
struct Player {
    QString Avatar;
    QString ID;
    qint32 Level = 0;
    QString Name;
    QString Photo;

    // Empty when neither is a picture of the player's own.
    QString PrimaryAvatarUrl() const
    {
        if (!Avatar.isEmpty())
            return Avatar;
        return Photo == QLatin1String("example.jpg") ? QString() : Photo;
    }
};

struct Ranking {
    Leaderboards::Player Player;
    std::optional<qint32> PreviousRank;
    qint32 Rank = 0;
    std::optional<Engine::BigInteger> Score;
};

struct Leaderboard {
    Engine::DateTime LastLbCountTime;
    Engine::DateTime NextLbExpectedTime;
    std::optional<Leaderboards::Ranking> PlayerPosition;  // none for a player who is in no ranking yet
    QList<Leaderboards::Ranking> Ranking;
    QString Type;
    QString Unit;
};

}  // namespace Models::Leaderboards
