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
    struct RankingTabPayload : Payload {
        std::function<void()> OnCloseCallback;
    };

    using TabContent::TabContent;

    // With every movement: whether more than half of the list has passed.
    Engine::Event<bool> OnHalfContentSwiped;

    void Init(const RankingTabPayload& given);
    void OpenTab() override;
    void ScrollUp();

private:
    // Null, with an error in the log, for a content of another kind.
    UI::Screens::Ranking::RankingScreenTab* board() const;
    void OnClosed();
    void UpdateHeader(Engine::Behaviour* contentScrolled, double delta);

    RankingTabPayload payload;
};

// The boards side by side, with a button that leads back to the top of the open one.
class RankingTabsGroup : public UI::TabsGroup::TabsGroup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, scrollUpButton)

public:
    using TabsGroup::TabsGroup;

    std::function<void(int index)> OnSwiped;  // before the page opens
    std::function<void()> OnClosedCallback;   // handed to the pages when they are built

protected:
    void onCreated() override;
    void initPage(TabContent& page, const TabConfig& config, double width) override;
    void tabSelected(ITabPage& page, int index) override;
    void tabDeselected(ITabPage& page) override;

private:
    void OnScrolledUp();
    void OnHalfContentSwiped(bool show) { scrollUpButton->setActive(show); }
};

}  // namespace UI::TabsGroup::Ranking
