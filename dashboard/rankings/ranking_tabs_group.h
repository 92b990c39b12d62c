#pragma once
#include "engine/object/layout_part.h"
#include "ui/tabs/tabs_group.h"

namespace Dashboard {
class RankingScreenTab;
}

namespace Dashboard {

// A page that holds a board.
class RankingTabContent : public UI::TabContent {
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
    RankingScreenTab* board() const;
    void updateHeader(Engine::Behaviour* contentScrolled, double delta);
};

// The boards side by side, with a button that leads back to the top of the open one.
class RankingTabsGroup : public UI::TabsGroup {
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
    void tabSelected(UI::ITabPage& page, int index) override;
    void tabDeselected(UI::ITabPage& page) override;

private:
    void onScrolledUp();
    void onHalfContentSwiped(bool show) { scrollUpButton->setActive(show); }
};

}  // namespace Dashboard
