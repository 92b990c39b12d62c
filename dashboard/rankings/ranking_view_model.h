/*
 * Holds a leaderboard as observable properties, so that a view can follow a row while later
 * answers change it. RankingViewModel hands each board to LeaderboardReactiveModel, which owns the
 * rows and the player's position and passes the values down to the row and player models.
 */
#pragma once
#include "engine/reactive/stream.h"
#include "game/account/leaderboard.h"

namespace Dashboard {

struct PlayerReactiveModel {
    void Update(const Game::Leaderboards::Player& player);

    Engine::Property<QString> AvatarUrl;
    Engine::Property<QString> ID;
    Engine::Property<int> Level;
    Engine::Property<QString> Name;
};

// Rows are shared by pointer, so an Update reaches everyone who holds the same row.
struct RankingReactiveModel {
    explicit RankingReactiveModel(const Game::Leaderboards::Ranking& ranking) { Update(ranking); }
    void Update(const Game::Leaderboards::Ranking& ranking);

    PlayerReactiveModel Player;
    Engine::Property<std::optional<int>> PreviousRank;
    Engine::Property<int> Rank;
    Engine::Property<std::optional<Engine::BigInteger>> Score;
};
using RankingModelPtr = std::shared_ptr<RankingReactiveModel>;

// A board that later answers change in place. A row stands for a rank, whoever holds it.
struct LeaderboardReactiveModel {
    explicit LeaderboardReactiveModel(const Game::Leaderboards::Leaderboard& board);
    void Update(const Game::Leaderboards::Leaderboard& board);

    // False for every id while the player has no position.
    bool IsOwn(const QString& playerId) const
    {
        return PlayerPosition && PlayerPosition->Player.ID.value() == playerId;
    }
    // 0 means that the player is not ranked.
    int OwnRank() const { return PlayerPosition ? PlayerPosition->Rank.value() : 0; }

    Engine::Property<Engine::DateTime> LastLbCountTime;
    Engine::Property<Engine::DateTime> NextLbExpectedTime;
    // An object of its own, not one of the rows in Ranking, even when the board lists the player.
    RankingModelPtr PlayerPosition;  // null for a player who is not ranked yet
    Engine::Collection<RankingModelPtr> Ranking;
    Engine::Property<QString> Type;
    Engine::Property<QString> Unit;

private:
    void updateRows(const QList<Game::Leaderboards::Ranking>& received);
    void updateFacts(const Game::Leaderboards::Leaderboard& board);
};

// Can't exist without a board, since its constructor needs one.
struct RankingViewModel {
    explicit RankingViewModel(const Game::Leaderboards::Leaderboard& board) : Leaderboards(board) {}
    void Update(const Game::Leaderboards::Leaderboard& board) { Leaderboards.Update(board); }

    LeaderboardReactiveModel Leaderboards;
};

}  // namespace Dashboard
