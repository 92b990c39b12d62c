#pragma once
#include "dashboard/rankings/ranking_tabs_group.h"
#include "engine/object/layout_part.h"
#include "game/account/leaderboard_service.h"
#include "game/dashboard/ranking_screen_payload.h"
#include "ui/countdown/countdown.h"
#include "ui/navigation/screen/screen_canvas.h"
#include "ui/text/extended_text.h"

namespace Dashboard {

// What a guest sees in place of the boards.
class GuestBlockedContent : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, registerButton)
    LAYOUT_PART(Engine::Button, closeButton)

public:
    using Behaviour::Behaviour;

    void Init(std::function<void()> closeButtonClickAction) { closeAction = std::move(closeButtonClickAction); }

protected:
    void onCreated() override;

private:
    std::function<void()> closeAction;
};

// The boards of the world, the player's city and the player's country, and the time until they are counted anew.
class RankingScreenCanvas : public UI::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Dashboard::RankingTabsGroup, tabsGroup)
    LAYOUT_PART(Dashboard::GuestBlockedContent, guestBlockedContent)
    LAYOUT_PART(Engine::Behaviour, timer)
    LAYOUT_PART(UI::ExtendedText, timerText)
    LAYOUT_PART(Engine::Behaviour, loader)
    LAYOUT_PART(Engine::Button, backButton)  // the way out until the profile is known

public:
    using Payload = Game::RankingScreenPayload;
    using ScreenCanvas::ScreenCanvas;

    // The boards have been counted anew.
    static Engine::Event<>& OnRankingsRefresh();

    int Identifier() const override;
    void OnEnter(const Game::ScreenPayloadPtr& payload) override;

protected:
    void onCreated() override;
    void onEnabled() override;

private:
    Engine::Task<> show(bool isGuest);
    // The earliest date when it could not be read.
    Engine::Task<Engine::DateTime> getNextRefreshTime(Game::ILeaderboardService::TypeParameter type);
    Engine::Task<bool> refresh();
    void onSwiped(int index);
    void goBack() override { onClosedRanking(); }
    void onClosedRanking();

    int currentType = 1;
    std::shared_ptr<Payload> screenPayload;
    Engine::DateTime leaderboardsRefreshTime;
    bool isFailing = false;  // a run of failures is told once
    UI::Countdown countdown;
};

}  // namespace Dashboard
