/*
 * Loads one leaderboard and lays it out as a pooled list, with a pinned copy of the player's own
 * row. OnTabOpen, ScrollUp and a recount of the rankings all lead to getCurrentLeaderboard, which
 * puts the answer into rankingViewModel and lets showRankingList rebuild the rows from it.
 * Movement of the list then goes through onScrolled, which pins the copy again, tells OnScrolledY
 * and drives the header. ownEntry and currentScrollValue belong to the rows shown now and are set
 * anew with each rebuild, whereas the view model outlives the closing of the tab.
 */
#include "dashboard/rankings/ranking_screen_tab.h"

#include "core/session/game_session.h"
#include "dashboard/rankings/ranking_screen_canvas.h"
#include "engine/text/logging.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/lists/pool/row_stack.h"
#include "ui/navigation/popup/failure.h"

namespace Dashboard {

// The pointer leads into response, so it is valid only as long as the caller keeps that answer. An
// answer without errors but without content gives null too, and nothing is logged or shown for it.
const Game::Leaderboards::Leaderboard* boardOf(const Game::ILeaderboardService::LeaderboardResponse& response,
                                               bool showError)
{
    if (response.HasNoErrors() && !response.Error)
        return response.Content ? &*response.Content : nullptr;
    Engine::Log::error("Failed to recieve Ranking tab data due to error: {0}",
                       response.Error ? response.Error->Reason : QString());
    // Without an answer of the boards there are no words of theirs either.
    if (showError)
        UI::showFailure(response.HasNoErrors() ? response.Error : std::nullopt);
    return nullptr;
}

void RankingScreenTab::onCreated()
{
    using Platform::AnalyticsLogger;
    using Type = Game::ILeaderboardService::TypeParameter;
    Tab::onCreated();
    loadMeasurement =
        AnalyticsLogger::InitScreenPerformanceMeasurement(AnalyticsLogger::Param::SCREEN_LOAD_LEADERBOARD_LIST);
    objectPool->SetPoolElement(rowTemplate, POOL_SIZE);

    const auto show = [this](const Type& type, const QString& key) {
        leaderboardRequestParameter = type;
        beamText->SetKey(key);
    };
    if (ratingType == Cities)
        return show(Type::Cities(), CITY_BEAM_KEY);
    if (ratingType == Countries)
        return show(Type::Countries(), COUNTRY_BEAM_KEY);
    // An unknown value is logged and then treated as All, so a request parameter is set in every
    // case.
    if (ratingType != All)
        Engine::Log::error("Unexpected ratingType: {0}", int(ratingType));
    show(Type::All(), GLOBAL_BEAM_KEY);
}

void RankingScreenTab::OnTabOpen()
{
    Tab::OnTabOpen();
    playerRanking->setActive(false);
    emptyList->setActive(false);
    loadFailed->Hide();
    // The loader is also a flag: getCurrentLeaderboard takes a live loader to mean that this
    // opening has no rows yet.
    loader->setActive(true);
    RankingScreenCanvas::OnRankingsRefresh().add({this, &RankingScreenTab::onRecounted});
    open();
}

Engine::Task<> RankingScreenTab::open()
{
    using Platform::AnalyticsLogger;
    // Taken before the wait, so that a load cancelled meanwhile logs no rank.
    const Engine::CancellationToken token = CTS().token();
    co_await getCurrentLeaderboard(true);
    if (token.isCancelled())
        co_return;
    // 0 stands both for an unranked player and for no board loaded so far. After a failed reload
    // this is the rank from the last board that came.
    const int rank = rankingViewModel ? rankingViewModel->Leaderboards.OwnRank() : 0;
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::LEADERBOARD_RANK,
                              {{AnalyticsLogger::EventParams::LEADERBOARD_RANK, rank}});
}

// Undoes the subscriptions made by OnTabOpen and showRankingList. rankingViewModel is kept, so the
// next opening updates it.
void RankingScreenTab::OnTabClose()
{
    Tab::OnTabClose();
    ScrollRect()->onValueChanged.remove({this, &RankingScreenTab::onScrolled});
    objectPool->Clear();
    RankingScreenCanvas::OnRankingsRefresh().remove({this, &RankingScreenTab::onRecounted});
    loadMeasurement->Dispose();
}

// The screen reads a board at the same moment, and tells the player when that fails.
void RankingScreenTab::onRecounted() { getCurrentLeaderboard(false); }

void RankingScreenTab::ScrollUp()
{
    ScrollRect()->setVerticalNormalizedPosition(1);
    getCurrentLeaderboard(true);
}

Engine::Task<> RankingScreenTab::getCurrentLeaderboard(bool showError)
{
    const Engine::CancellationToken token = CTS().token();
    loadMeasurement->StartLogging();
    auto* const leaderboard = service<Game::ILeaderboardService>();
    const auto response = co_await leaderboard->GetLeaderboard(leaderboardRequestParameter, token);
    if (token.isCancelled())
        co_return;
    const auto* const board = boardOf(response, showError);
    // Must be read before the next line switches the loader off, or a failed first load would not
    // offer a repeat.
    const bool isFirst = loader->isLive();
    loader->setActive(false);
    if (!board) {
        // Rows that are there stay when a reload fails.
        if (isFirst)
            loadFailed->ShowAndRepeat([this] { return getCurrentLeaderboard(false); });
        co_return;
    }
    loadFailed->Hide();

    if (rankingViewModel)
        rankingViewModel->Update(*board);
    else
        rankingViewModel.emplace(*board);
    const RankingModelPtr own = rankingViewModel->Leaderboards.PlayerPosition;
    if (own)
        playerRanking->PlayerDataSubscribe(own, true);
    showRankingList();
    loadMeasurement->LogComplete();
}

void RankingScreenTab::showRankingList()
{
    const double height = UI::rowHeightOf(rowTemplate);
    // A reload appends the ranks that are new, also those above the ones that were there.
    auto rankings = rankingViewModel->Leaderboards.Ranking.items();
    // The list is a copy, so sorting it leaves the order in the model alone. Equal ranks keep the
    // order they had there.
    std::ranges::stable_sort(rankings, {}, [](const RankingModelPtr& ranking) { return ranking->Rank.value(); });
    UI::RowStack<RankingPoolData> entries;
    ownEntry.reset();
    for (const RankingModelPtr& ranking : std::as_const(rankings)) {
        // Counted before the row is added, so the first row has index 0 and BACKGROUND_1_NAME, the
        // second index 1 and BACKGROUND_2_NAME.
        const int index = entries.Count();
        RankingPoolData& entry = entries.Add(height, LIST_ITEM_SPACING);
        entry.RankingModel = ranking;
        if (rankingViewModel->Leaderboards.IsOwn(ranking->Player.ID.value()))
            ownEntry = entries.Items().back();
        entry.BackgroundAssetType =
            Core::AssetType::Sprite(BACKGROUND_PATH, index % 2 ? BACKGROUND_2_NAME : BACKGROUND_1_NAME);
    }
    emptyList->setActive(entries.Count() == 0);
    objectPool->Clear();
    objectPool->Setup(entries.Items(),
                      [this](Engine::Behaviour* row, const RankingPoolData& entry) { onPoolItemSpawn(row, entry); });
    UI::addRoomBelow(*objectPool, BOTTOM_SPACE);

    // New rows begin at the top, and the pool has dropped those who listened.
    currentScrollValue = 1;
    ScrollRect()->onValueChanged.add({this, &RankingScreenTab::onScrolled});
    headerAnimation->ForceShowAnimation();
    // onScrolled pins only on movement, so the fresh rows need one call of their own, after
    // ownEntry is known.
    pinPlayerRanking();
}

void RankingScreenTab::onPoolItemSpawn(Engine::Behaviour* row, const RankingPoolData& entry)
{
    auto* const item = row->get<RankingListItem>();
    if (!item) {
        Engine::Log::warning("The template of the ranking's rows has no RankingListItem");
        return;
    }
    const bool isOwn = rankingViewModel->Leaderboards.IsOwn(entry.RankingModel->Player.ID.value());
    item->OnPlayerItemSpawn(entry.RankingModel, entry.BackgroundAssetType, isOwn);
}

// The copy stands at an edge of the list unless the player's own row is wholly in view.
void RankingScreenTab::pinPlayerRanking()
{
    // Distances are measured downward from the top of the content, hence the minus before the
    // row's position. With the content at 300 and a view 1000 high, the edges are 300 and 1300. A
    // row at -1200 that is 150 high spans 1200 to 1350, so it is not wholly in view and the copy
    // goes to bottomHolder; a row at -250 starts above 300 and sends it to topHolder.
    const double upperEdge = ScrollRect()->content->anchoredPosition().y();
    const double lowerEdge = upperEdge + ScrollRect()->height();
    // Without a row of the player's, these values lie just past the lower edge, so the copy stands
    // at the bottom.
    const double top = ownEntry ? -ownEntry->PrefabVerticalPosition : lowerEdge;
    const double bottom = ownEntry ? top + ownEntry->PrefabHeight : lowerEdge + 1;
    const bool isInView = top >= upperEdge && bottom <= lowerEdge;
    playerRanking->setActive(rankingViewModel->Leaderboards.PlayerPosition && !isInView);
    Engine::Behaviour* const holder = top < upperEdge ? topHolder : bottomHolder;
    if (playerRanking->parentObject() != holder)
        playerRanking->setParentObject(holder);
}

void RankingScreenTab::onScrolled(const QPointF& value)
{
    Engine::Behaviour* const content = ScrollRect()->content;
    // exchange stores the new position and gives back the old one: from 1 to 0.9 the delta is
    // -0.1, a movement down.
    const double delta = value.y() - std::exchange(currentScrollValue, value.y());
    // Comes before the check of playerRanking below, which needs the state for this position.
    pinPlayerRanking();
    OnScrolledY(content, delta);
    if (playerRanking->isActive() || !headerAnimation->IsVisible())
        headerAnimation->OnScrollHeaderAnimation(delta, content);
}

}  // namespace Dashboard
