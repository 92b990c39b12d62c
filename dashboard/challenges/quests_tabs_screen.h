#pragma once
#include "dashboard/challenges/quest_tab.h"
#include "engine/object/layout_part.h"
#include "game/dashboard/quests_screen_payload.h"
#include "game/navigation/screen_identifiers.h"
#include "ui/lists/load_failure.h"
#include "ui/navigation/screen/screen_canvas.h"
#include "ui/tabs/tabs_group.h"

namespace Dashboard {

// Hands a challenge to its page, when that is made.
class QuestsTabContent : public UI::TabContent {
    Q_OBJECT
    QML_ELEMENT

public:
    struct QuestsTabPayload : Payload {
        std::optional<Game::QuestsChallenges::QuestsChallenges> ChallengesData;
        std::function<void()> OnCloseCallback;
    };

    using TabContent::TabContent;

    void Init(const QuestsTabPayload& given);
    void OpenTab() override;

private:
    QuestsTabPayload payload;
};

// A tab for each challenge, in the backend's order. They are built anew at every showing, lie one over the other, and
// are not swiped.
class QuestsTabsGroup : public UI::TabsGroup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, loader)  // until the tabs are there
    LAYOUT_PART(UI::LoadFailure, loadFailed)

public:
    using TabsGroup::TabsGroup;

    std::function<void()> OnClosedCallback;

    void Init(const Payload& payload) override { buildTabs(payload); }

protected:
    void onCreated() override;
    void onEnabled() override;
    void onDisabled() override;
    void onTabBeginDragged(const Engine::PointerEvent&) override {}
    void onTabEndDragged(const Engine::PointerEvent&) override {}

private:
    Engine::Task<> buildTabs(Payload payload);

    Engine::CancellationSource CTS{this};
};

// The daily, weekly and monthly challenges.
class QuestsTabsScreen : public UI::ScreenCanvas {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Dashboard::QuestsTabsGroup, tabsGroup)
    LAYOUT_PART(Engine::Button, backButton)  // the way out while there are no pages

public:
    using Payload = Game::QuestsScreenPayload;
    using ScreenCanvas::ScreenCanvas;

    int Identifier() const override;
    void OnEnter(const Game::ScreenPayloadPtr& payload) override;

protected:
    void onCreated() override;

private:
    void goBack() override { onClosed(); }
    void onClosed();

    Payload wayBack{Game::ScreenIdentifier::MapScreen};
};

}  // namespace Dashboard
