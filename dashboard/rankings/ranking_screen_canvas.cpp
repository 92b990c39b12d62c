/*
 * Runs the ranking screen: guests see a page that leads to registration, other players the tabs
 * with a countdown to the next refresh. Entering subscribes to the profile's guest flag, and each
 * change of it runs show(), which switches the parts and, for players who aren't guests, asks the
 * leaderboard service for the next refresh time. When the countdown reloads, refresh() raises a
 * shared event and fetches a new end. The coroutines take their token before waiting and stop if
 * it was cancelled meanwhile.
 */
#include "dashboard/rankings/ranking_screen_canvas.h"

#include "core/session/game_session.h"
#include "dashboard/rankings/ranking_screen_tab.h"
#include "engine/reactive/patience.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/navigation/screen_identifiers.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/screens_controller.h"

namespace Dashboard {

void GuestBlockedContent::onCreated()
{
    Behaviour::onCreated();
    registerButton->onClick.add(
        [] { UI::ScreensController::Instance()->OpenScreen(Game::ScreenIdentifier::LogInScreen); });
    closeButton->onClick.add([this] {
        // The screen passes its own way of closing through Init(); without one, closing leads to
        // the dashboard.
        if (closeAction)
            closeAction();
        else
            UI::ScreensController::Instance()->OpenScreen(Game::ScreenIdentifier::DashboardScreen);
    });
}

int RankingScreenCanvas::Identifier() const { return Game::ScreenIdentifier::RankingScreen; }

Engine::Event<>& RankingScreenCanvas::OnRankingsRefresh()
{
    // Created on first use and shared by the whole program, so a listener needs no pointer to the
    // screen.
    static Engine::Event<> event;
    return event;
}

void RankingScreenCanvas::onCreated()
{
    ScreenCanvas::onCreated();
    backButton->onClick.add({this, &RankingScreenCanvas::onClosedRanking});
    guestBlockedContent->Init([this] { onClosedRanking(); });
    tabsGroup->OnClosedCallback = [this] { onClosedRanking(); };
    tabsGroup->OnSwiped = [this](int index) { onSwiped(index); };
}

void RankingScreenCanvas::onEnabled()
{
    ScreenCanvas::onEnabled();
    // Chosen again on each enabling, so the player comes back to the board last swiped to.
    tabsGroup->SetDefaultTab(currentType);
}

void RankingScreenCanvas::OnEnter(const Game::ScreenPayloadPtr& payload)
{
    ScreenCanvas::OnEnter(payload);
    if (const auto given = Game::payloadAs<Payload>(payload))
        screenPayload = given;
    timer->setActive(false);
    // show() hides the back button together with the loader, so a button that is still active
    // means show() hasn't run yet.
    loader->setActive(backButton->isActive());
    auto* const player = service<Game::IPlayerService>();
    const auto isGuest = Engine::map(Engine::orNothing(player->PlayerProfileModel()),
                                     [](const auto& profile) { return profile && profile->IsGuest; });
    // Profile updates that leave the guest flag alone are filtered out; otherwise each would run
    // show() again and restart the countdown. An empty profile counts as not being a guest.
    Engine::distinct(isGuest).subscribe([this](bool guest) { show(guest); }).untilHidden(this);
    player->GetCurrentPlayerProfile(CTS().token());
}

Engine::Task<> RankingScreenCanvas::show(bool isGuest)
{
    const Engine::CancellationToken token = CTS().token();
    loader->setActive(false);
    backButton->setActive(false);
    tabsGroup->setActive(!isGuest);
    guestBlockedContent->setActive(isGuest);
    if (isGuest)
        co_return;

    // A new showing starts a new series, so an earlier failure doesn't affect how its first
    // request is treated.
    isFailing = false;
    const Engine::DateTime next = co_await getNextRefreshTime(Game::ILeaderboardService::TypeParameter::Cities());
    if (token.isCancelled())
        co_return;
    leaderboardsRefreshTime = next;
    // Each tick hides the timer while the end is the minimum time, which is how an unknown refresh
    // time arrives here.
    countdown.Start(this, next,
                    {.label = timerText,
                     .onTick = [this](Engine::TimeSpan) { timer->setActive(!leaderboardsRefreshTime.isMinimum()); },
                     .reload = [this](bool) { return refresh(); }});
}

Engine::Task<Engine::DateTime> RankingScreenCanvas::getNextRefreshTime(Game::ILeaderboardService::TypeParameter type)
{
    const Engine::CancellationToken token = CTS().token();
    const auto unknown = Engine::DateTime::fromTicks(0, Engine::DateKind::Utc);
    const auto response = co_await service<Game::ILeaderboardService>()->GetLeaderboard(type, token);
    if (token.isCancelled())
        co_return unknown;
    // The second argument is true unless the request before this one failed, so the first failure
    // of a series can be told from its repeats. The flag is updated only after that.
    const auto* const board = boardOf(response, !isFailing);
    isFailing = !board;
    co_return board && !board->NextLbExpectedTime.isMinimum() ? board->NextLbExpectedTime.toUtc() : unknown;
}

Engine::Task<bool> RankingScreenCanvas::refresh()
{
    const Engine::CancellationToken token = CTS().token();
    // Raised before the wait, so listeners hear of the refresh without waiting for the next end
    // time.
    OnRankingsRefresh().raise();
    const Engine::DateTime next = co_await getNextRefreshTime(Game::ILeaderboardService::TypeParameter::All());
    if (token.isCancelled())
        co_return false;
    leaderboardsRefreshTime = next;
    countdown.SetEnd(next);
    // Tells the countdown whether a board was received; a cancelled run counts as false too.
    co_return !isFailing;
}

void RankingScreenCanvas::onSwiped(int index)
{
    // An index that is no board type leaves currentType alone, so the next enabling still has a
    // usable default.
    if (Game::ILeaderboardService::IsType(index))
        currentType = index;
    else
        Engine::Log::error("No element inside dicitionary for leadboard type: {0}", index);
}

void RankingScreenCanvas::onClosedRanking()
{
    // Without a payload from OnEnter() the way back is the dashboard.
    const Payload back = screenPayload ? *screenPayload : Payload(Game::ScreenIdentifier::DashboardScreen, {});
    UI::ScreensController::Instance()->OpenScreen(back.PrevScreenIdentifier, back.PrevScreenPayload);
}

}  // namespace Dashboard
