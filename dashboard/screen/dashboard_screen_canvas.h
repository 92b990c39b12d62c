#pragma once
#include "engine/object/layout_part.h"
#include "game/dashboard/dashboard_screen_payload.h"
#include "ui/bars/top_bar_drawer.h"
#include "ui/navigation/screen/screen_canvas.h"
#include "ui/tabs/tabs_group.h"

namespace Dashboard {

// The player's home screen: the top bar over five tabs. It does not remember the tab that was open last.
class DashboardScreenCanvas : public UI::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::TopBarDrawer, topBarDrawer)
    LAYOUT_PART(UI::TabsGroup, tabsGroup)

public:
    using Payload = Game::DashboardScreenPayload;
    using ScreenCanvas::ScreenCanvas;

    int Identifier() const override;
    void OnReopened(const Game::ScreenPayloadPtr& payload) override;
    void OnWillEnter(const Game::ScreenPayloadPtr& payload) override;
    void OnEnter(const Game::ScreenPayloadPtr& payload) override;
    void OnExit() override;

protected:
    void onCreated() override;
    void onStarted() override;

private:
    void openTab(Game::SubScreenType tab);
};

}  // namespace Dashboard
