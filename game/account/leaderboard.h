#pragma once
#include "server/models/leaderboards.h"

namespace Game::Leaderboards {

// Also the player of a list of shareholders.
struct Player : Server::Leaderboards::Player {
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
    std::optional<QList<Leaderboards::Ranking>> Ranking;  // none in an answer that leaves the rows as they are
    QString Type;
    QString Unit;
};

}  // namespace Game::Leaderboards
