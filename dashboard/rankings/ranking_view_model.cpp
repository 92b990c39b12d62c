/*
 * Copies leaderboard answers into reactive models, first by building them and later by changing
 * them in place. Rows are matched by rank, and new ones are appended, so the collection need not
 * be in order of rank; whoever shows it has to sort.
 */
#include "dashboard/rankings/ranking_view_model.h"

#include <QSet>

namespace Dashboard {

void PlayerReactiveModel::Update(const Game::Leaderboards::Player& player)
{
    AvatarUrl = player.PrimaryAvatarUrl();
    ID = player.ID;
    Level = player.Level;
    Name = player.Name;
}

void RankingReactiveModel::Update(const Game::Leaderboards::Ranking& ranking)
{
    Player.Update(ranking.Player);
    PreviousRank = ranking.PreviousRank;
    Rank = ranking.Rank;
    Score = ranking.Score;
}

LeaderboardReactiveModel::LeaderboardReactiveModel(const Game::Leaderboards::Leaderboard& board)
{
    for (const auto& row : board.Ranking.value_or(QList<Game::Leaderboards::Ranking>()))
        Ranking.add(std::make_shared<RankingReactiveModel>(row));
    updateFacts(board);
}

void LeaderboardReactiveModel::Update(const Game::Leaderboards::Leaderboard& board)
{
    // An answer without a list leaves the rows as they are, unlike an empty list, which removes
    // them. The rows go before the facts because updateRows asks IsOwn and OwnRank for the
    // position from before this answer.
    if (board.Ranking)
        updateRows(*board.Ranking);
    updateFacts(board);
}

void LeaderboardReactiveModel::updateRows(const QList<Game::Leaderboards::Ranking>& received)
{
    const auto rowOf = [this](int rank) {
        const auto found = std::ranges::find(Ranking.items(), rank, [](const auto& row) { return row->Rank.value(); });
        return found == Ranking.items().end() ? nullptr : *found;
    };
    QSet<int> ranks;
    for (const auto& row : received) {
        ranks.insert(row.Rank);
        if (const RankingModelPtr held = rowOf(row.Rank))
            held->Update(row);
        else if (!IsOwn(row.Player.ID))
            Ranking.add(std::make_shared<RankingReactiveModel>(row));
        else if (const RankingModelPtr former = rowOf(OwnRank()))
            former->Update(row);
    }
    if (Ranking.size() <= received.size())
        return;
    // Runs backward so that a removal does not shift rows still to be checked. With ranks 1 to 5
    // held and 1 to 3 received, 5 goes first, then 4.
    for (int i = Ranking.size() - 1; i >= 0; --i) {
        if (!ranks.contains(Ranking[i]->Rank.value()))
            Ranking.removeAt(i);
    }
}

void LeaderboardReactiveModel::updateFacts(const Game::Leaderboards::Leaderboard& board)
{
    LastLbCountTime = board.LastLbCountTime;
    NextLbExpectedTime = board.NextLbExpectedTime;
    if (!board.PlayerPosition)
        PlayerPosition.reset();
    else if (PlayerPosition)
        PlayerPosition->Update(*board.PlayerPosition);
    else
        PlayerPosition = std::make_shared<RankingReactiveModel>(*board.PlayerPosition);
    Type = board.Type;
    Unit = board.Unit;
}

}  // namespace Dashboard
