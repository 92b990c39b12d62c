#pragma once
#include "engine/object/layout_part.h"
#include "ui/tabs/tabs_group.h"

namespace UI::Screens::Ranking {
class RankingScreenTab;
}

namespace UI::TabsGroup::Ranking {

// A page that holds a board.
class RankingTabContent : public UI::TabsGroup::TabContent {
    Q_OBJECT
    QML_ELEMENT

public:
    using TabContent::TabContent;

    // With every movement: whether more than half of the list has passed.
    Engine::Event<bool> OnHalfContentSwiped;

    void OpenTab() override;
    void ScrollUp();

private:
    // Null, with an error in the log, for a content of another kind.
    UI::Screens::Ranking::RankingScreenTab* board() const;
    void UpdateHeader(Engine::Behaviour* contentScrolled, double delta);
};

// The boards side by side, with a button that leads back to the top of the open one.
class RankingTabsGroup : public UI::TabsGroup::TabsGroup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, scrollUpButton)
    LAYOUT_PART(Engine::Button, closeButton)  // one for all boards, so that it stands still while they are swiped

public:
    using TabsGroup::TabsGroup;

    std::function<void(int index)> OnSwiped;  // before the page opens
    std::function<void()> OnClosedCallback;

protected:
    void onCreated() override;
    void tabSelected(ITabPage& page, int index) override;
    void tabDeselected(ITabPage& page) override;

private:
    void OnScrolledUp();
    void OnHalfContentSwiped(bool show) { scrollUpButton->setActive(show); }
};

}  // namespace UI::TabsGroup::Ranking
