#include "dashboard/rankings/ranking_screen_canvas.h"

#include "core/session/game_session.h"
#include "dashboard/rankings/ranking_screen_tab.h"
#include "engine/reactive/operators.h"
#include "game/account/player_service.h"
#include "game/navigation/screen_identifiers.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/screens_controller.h"

namespace UI::Screens::Ranking {

void GuestBlockedContent::onCreated()
{
    Behaviour::onCreated();
    registerButton->onClick.add([] { ScreensController::Instance()->OpenScreen(ScreenIdentifier::LogInScreen); });
    closeButton->onClick.add([this] {
        if (closeAction)
            closeAction();
        else
            ScreensController::Instance()->OpenScreen(ScreenIdentifier::DashboardScreen);
    });
}

int RankingScreenCanvas::Identifier() const { return UI::ScreenIdentifier::RankingScreen; }

Engine::Event<>& RankingScreenCanvas::OnRankingsRefresh()
{
    static Engine::Event<> event;
    return event;
}

void RankingScreenCanvas::onCreated()
{
    ScreenCanvas::onCreated();
    backButton->onClick.add({this, &RankingScreenCanvas::OnClosedRanking});
    guestBlockedContent->Init([this] { OnClosedRanking(); });
    tabsGroup->OnClosedCallback = [this] { OnClosedRanking(); };
    tabsGroup->OnSwiped = [this](int index) { OnSwiped(index); };
}

void RankingScreenCanvas::onEnabled()
{
    ScreenCanvas::onEnabled();
    tabsGroup->SetDefaultTab(currentType);
}

void RankingScreenCanvas::OnEnter(const ScreenPayloadPtr& payload)
{
    ScreenCanvas::OnEnter(payload);
    if (const auto given = payloadAs<Payload>(payload))
        screenPayload = given;
    timer->setActive(false);
    loader->setActive(backButton->isActive());
    auto* const player = service<Services::IPlayerService>();
    const auto isGuest = Engine::map(player->PlayerProfileModel(), [](const auto& profile) { return profile.IsGuest; });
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

    isFailing = false;
    const Engine::DateTime next = co_await GetNextRefreshTime(Services::ILeaderboardService::TypeParameter::Cities());
    if (token.isCancelled())
        co_return;
    leaderboardsRefreshTime = next;
    countdown.start(this, next,
                    {.label = timerText,
                     .onTick = [this](Engine::TimeSpan) { timer->setActive(!leaderboardsRefreshTime.isMinimum()); },
                     .reload = [this](bool) { return refresh(); }});
}

Engine::Task<Engine::DateTime>
RankingScreenCanvas::GetNextRefreshTime(Services::ILeaderboardService::TypeParameter type)
{
    const Engine::CancellationToken token = CTS().token();
    const auto unknown = Engine::DateTime::fromTicks(0, Engine::DateKind::Utc);
    const auto response = co_await service<Services::ILeaderboardService>()->GetLeaderboard(type, token);
    if (token.isCancelled())
        co_return unknown;
    const auto* const board = boardOf(response, !isFailing);
    isFailing = !board;
    co_return board && !board->NextLbExpectedTime.isMinimum() ? board->NextLbExpectedTime.toUtc() : unknown;
}

Engine::Task<bool> RankingScreenCanvas::refresh()
{
    const Engine::CancellationToken token = CTS().token();
    OnRankingsRefresh().raise();
    const Engine::DateTime next = co_await GetNextRefreshTime(Services::ILeaderboardService::TypeParameter::All());
    if (token.isCancelled())
        co_return false;
    leaderboardsRefreshTime = next;
    countdown.setEnd(next);
    co_return !isFailing;
}

void RankingScreenCanvas::OnSwiped(int index)
{
    if (Services::ILeaderboardService::isType(index))
        currentType = index;
    else
        qCritical("No element inside dicitionary for leadboard type: %d", index);
}

void RankingScreenCanvas::OnClosedRanking()
{
    const Payload back = screenPayload ? *screenPayload : Payload(ScreenIdentifier::DashboardScreen, {});
    ScreensController::Instance()->OpenScreen(back.PrevScreenIdentifier, back.PrevScreenPayload);
}

}  // namespace UI::Screens::Ranking
