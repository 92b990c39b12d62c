/*
 * Checks the ranking list and the quest tabs against answers given by a test backend. The first
 * test compares leaderboard models directly, without a screen. The others sign in, register an
 * answer, build a screen from QML and let time pass so that requests and layout can finish. An
 * answer has to be registered before the step that asks for it, be it opening a tab or scrolling
 * up.
 */
#include "dashboard/challenges/quests_tabs_screen.h"
#include "dashboard/rankings/ranking_screen_tab.h"
#include "tests/support/player_screens_test.h"

namespace {

// "1a 2me": ranks with the ids of their players. Without a text there is no list.
Game::Leaderboards::Leaderboard boardFrom(const QString& rows)
{
    Game::Leaderboards::Leaderboard board;
    // A null text leaves the ranking unset, while an empty one gives an empty list. The model
    // keeps its rows in the first case and clears them in the second.
    if (!rows.isNull())
        board.Ranking.emplace();
    for (const QString& row : rows.split(u' ', Qt::SkipEmptyParts)) {
        Game::Leaderboards::Ranking ranking;
        // The rank is a single digit, so the rows of these texts can only go up to 9.
        ranking.Rank = row.left(1).toInt();
        ranking.Player.ID = row.mid(1);
        *board.Ranking += ranking;
        if (ranking.Player.ID == u"me")
            board.PlayerPosition = ranking;
    }
    return board;
}

TEST(LeaderboardModel, RowsAreMatchedByRank)
{
    const struct {
        const char *before, *received, *after;
    } cases[] = {
        {"1a 2me", "1me 2a 3b", "1me 2a 3b"},
        {"1a 2b 3me", "1b 3me", "1b 3me"},
        {"1a 7me", "1a 5me 6b", "1a 5me 6b"},  // the own row moves to its new rank
        {"1a 2me", "", ""},                    // emptied, as after a season
        {"1a 2me", nullptr, "1a 2me"},
        {"1a", "1a 2me", "1a 2me"},  // ranked for the first time
    };
    for (const auto& [before, received, after] : cases) {
        // A new model for each case, so no rows carry over. In the second case rank 1 changes its
        // player from a to b, and rank 2 disappears because it was not received.
        Dashboard::LeaderboardReactiveModel model(boardFrom(before));
        model.Update(boardFrom(received));
        QStringList rows;
        for (const auto& row : model.Ranking.items())
            rows += QString::number(row->Rank.value()) + row->Player.ID.value();
        EXPECT_EQ(rows.join(u' '), after) << before << " -> " << received;
    }
}

// The base constructor runs first, so the player is signed in before a derived fixture loads its
// screen.
class SignedInScreens : public PlayerScreensTest {
protected:
    SignedInScreens() { signIn(); }
};

// Opens a board of a thousand ranks with the player at rank 500, and tells where the player's own
// row shows after a leap.
class RankingBoard : public SignedInScreens {
protected:
    RankingBoard()
    {
        const auto row = [](int rank) {
            // One call of arg fills both places marked %1, the rank and the number in the id.
            return QString(R"({"rank": %1, "score": 1234567, "player": {"id": "p%1", "name": "<b>", "level": 1}})")
                .arg(rank);
        };
        QStringList rows;
        for (int rank = 1; rank <= 1000; ++rank)
            rows += row(rank);
        const QByteArray json =
            QString(R"({"playerPosition": %1, "ranking": [%2]})").arg(row(500), rows.join(u',')).toUtf8();
        answer("GET", "LEADERBOARDS", "/qev/api/v1.0/player_position", json);
        board = make<Dashboard::RankingScreenTab>("import Dashboard.Layouts\nRankingBoard {}");
        board->OnTabOpen();
        pass(0.5);
    }
    // Where the player's own place shows after a leap that brings this rank to the top.
    QString ownPlaceAt(int rank)
    {
        // Rows are 186 high, so rank 497 reaches the top at 496 times 186, which is 92256.
        board->ScrollRect()->content->setAnchoredPosition({0, (rank - 1) * 186.0});
        pass(0.1);
        QStringList places;
        // Looks at the live, highlighted rows and names them by their parent. A row shown in two
        // places would give two words and none would give an empty text, so the comparisons also
        // check that there is exactly one.
        for (const auto* row : board->getAllBelow<Dashboard::RankingListItem>()) {
            if (!row->isLive() || !row->highlight->isActive())
                continue;
            const auto* const holder = row->parentObject();
            places += holder == board->topHolder ? "top" : holder == board->bottomHolder ? "bottom" : "list";
        }
        return places.join(u' ');
    }

    Dashboard::RankingScreenTab* board = nullptr;
};

TEST_F(RankingBoard, AmongAThousandRowsTheOwnOneStaysInSightAlsoAfterAReload)
{
    // The score of 1234567 is shortened for display.
    EXPECT_TRUE(board->playerRanking->scoreText->text().endsWith("1.23M"));
    for (int round = 0; round < 2; ++round) {
        EXPECT_EQ(ownPlaceAt(1), "bottom");
        // With rank 497 at the top, rank 500 is three rows further down and visible in the list
        // itself. With 503 at the top it has just passed out of sight, so it is held at the upper
        // edge.
        EXPECT_EQ(ownPlaceAt(497), "list");
        EXPECT_EQ(ownPlaceAt(503), "top");
        EXPECT_EQ(ownPlaceAt(20), "bottom");
        EXPECT_EQ(ownPlaceAt(980), "top");
        // Scrolling up loads the list again, and the second round repeats the leaps on the
        // reloaded rows.
        board->ScrollUp();
        pass(0.5);
    }
    // A thousand ranks must not make a thousand items: rows are reused as the list moves.
    EXPECT_LT(board->getAllBelow<Dashboard::RankingListItem>().size(), 30u);
    // One request from opening the tab and one from each of the two scrolls up.
    EXPECT_EQ(backend.arrivals("LEADERBOARDS").size(), 3);
    board->OnTabClose();
}

using RecountedBoard = SignedInScreens;

TEST_F(RecountedBoard, ListsItsRanksInOrderWhenTheyHaveMovedUpAndKeepsThemAfterARefusal)
{
    const auto serve = [this](const QList<int>& ranks) {
        QStringList rows;
        for (const int rank : ranks)
            rows += QString(R"({"rank": %1, "player": {"id": "p%1"}})").arg(rank);
        answer("GET", "LEADERBOARDS", "/qev/api/v1.0/player_position",
               QString(R"({"ranking": [%1]})").arg(rows.join(u',')).toUtf8());
    };
    auto* const board = make<Dashboard::RankingScreenTab>("import Dashboard.Layouts\nRankingBoard {}");
    // Reads the rows by their place on the screen, because the order of the children need not
    // match it. Positions below the top are negative, so the negated value sorts from top to
    // bottom.
    const auto listed = [&] {
        pass(0.5);
        QMap<double, QString> fromTheTop;
        for (const auto* row : board->getAllBelow<Dashboard::RankingListItem>()) {
            if (row->isLive())
                fromTheTop[-row->anchoredPosition().y()] = row->rankText->text();
        }
        return fromTheTop.values().join(u' ').toStdString();
    };
    serve({7, 8, 9});
    board->OnTabOpen();
    EXPECT_EQ(listed(), "7. 8. 9.");
    // Rank 7 is in both answers but moves from first place to third, so a row that is kept also
    // has to change its place.
    serve({5, 6, 7});
    board->ScrollUp();
    EXPECT_EQ(listed(), "5. 6. 7.");

    TestSupport::expectLog("Failed to recieve Ranking tab data due to error: counting");
    // A refusal must leave the rows as they were and tell the player with a toast.
    answer("GET", "LEADERBOARDS", "/qev/api/v1.0/player_position", R"({"result": "error", "msg": "counting"})");
    board->ScrollUp();
    EXPECT_EQ(listed(), "5. 6. 7.");
    EXPECT_TRUE(navigator().CurrentToastReference());
    board->OnTabClose();
}

using ChallengeTabs = SignedInScreens;

TEST_F(ChallengeTabs, PairByPositionAndPaceTheReloadsOfAPeriodWithoutAnEnd)
{
    // The first challenge has a distant end and five checkpoints, of which just the last asks for
    // points. The second has an end that is no date, one open task and one that is claimed.
    answer("GET", "QUESTS_CHALLENGES_URL", "/summary", R"([
        {"challengeId": "Weekly", "endDate": "2999-01-01T00:00:00Z", "challengeCheckpoints": [{}, {}, {}, {}, {"pointsRequired": 9}]},
        {"challengeId": "Daily", "endDate": "soon", "tasks": [{"taskId": "collect_rent"}, {"taskId": "open_chest", "finished": true, "claimed": true}]}])");
    auto* const tabs = make<Dashboard::QuestsTabsScreen>("import Dashboard.Layouts\nQuestsTabsScreen {}")->tabsGroup;
    pass(0.5);
    // The tab found at an index must belong to the button with the same index. A missing tab makes
    // at() throw instead of reading past the end.
    const auto open = [&](int index) {
        tabs->OpenTab(index);
        return tabs->getAllBelow<Dashboard::QuestTab>().at(std::size_t(index));
    };
    const Dashboard::QuestTab* const weekly = open(0);
    EXPECT_EQ(weekly->challengeTitle->Key(), "Weekly");
    EXPECT_EQ(weekly->getAllBelow<Dashboard::QuestRewardChest>().at(4)->anchoredPosition().x(), 305);

    const Dashboard::QuestTab* const daily = open(1);
    pass(10);
    // One request for the first load and three in the ten seconds since. An end that cannot be
    // read must not cause a reload at every turn of the loop.
    EXPECT_EQ(backend.arrivals("QUESTS_CHALLENGES_URL").size(), 1 + 3);
    EXPECT_FALSE(daily->timerText->isLive());
    // With no chest left to win, only what is done stays.
    const auto rows = daily->getAllBelow<Dashboard::QuestsChallengesListItem>();
    EXPECT_FALSE(rows.at(0)->isLive());
    EXPECT_TRUE(rows.at(1)->isLive());

    // There are two challenges, so the third tab has nothing to show but its empty page.
    EXPECT_TRUE(open(2)->emptyPage->isLive());
}

}  // namespace
