#pragma once
#include "engine/ui/input/button.h"
#include "ui/lists/scroll/custom_scroll_rect.h"
#include "ui/tabs/tab_button.h"

#include <climits>

namespace UI {

class TabHeader : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::ToggleGroup, group)
    LAYOUT_PART(Engine::Behaviour, contentParent)  // gets the buttons

public:
    using Behaviour::Behaviour;
};

// What a page of tabs answers to.
class ITabPage {
public:
    virtual ~ITabPage() = default;
    virtual void OpenTab() = 0;
    virtual void CloseTab() = 0;
};

// Pages side by side in a strip, under a header with a button for each. One is open; the strip lies at it, and glides
// there after a swipe. A swipe goes one page on, however short it was. Base of both kinds of tab groups.
class TabStrip : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Use a tab group")
    OPTIONAL_PART(Engine::Button, nextTabButton)
    OPTIONAL_PART(Engine::Button, previousTabButton)
    LAYOUT_PART(UI::CustomScrollRect, tabsContentHorizontalScroll)
    LAYOUT_PART(UI::TabHeader, tabsHeader)
    LAYOUT_PART(Engine::Behaviour, tabsContentContainer)
    LAYOUT_TEMPLATE(tabContentPrefab)
    // Chosen whenever the group is shown.
    Q_PROPERTY(int defaultTabToOpen MEMBER defaultTabToOpen FINAL)
    Q_PROPERTY(double swipeTransitionDuration MEMBER swipeTransitionDuration FINAL)

public:
    static constexpr int NO_TAB = INT_MIN;
    using Behaviour::Behaviour;

    virtual void OpenTab(int index);
    int SelectedTab() const { return selectedTab; }
    int TabsCount() const { return int(tabByIndex.size()); }

protected:
    void onCreated() override;
    void onFrame(float frameTime) override;
    void onDisabled() override;

    // Makes the button and the page of the next tab. Nothing, with an error in the log, when a template does not fit.
    template <class Page>
    Page* addTab(const TabConfig& config)
    {
        Engine::Behaviour* const made = Engine::Scene::instance().copy(tabContentPrefab, tabsContentContainer);
        Page* const page = made ? made->getBelow<Page>() : nullptr;
        return addButton(config, page) ? page : nullptr;
    }
    // For a hidden group that is to be built anew.
    void removeTabs();

    // The page's button was chosen, or another one.
    virtual void tabSelected(ITabPage& page, int index);
    virtual void tabDeselected(ITabPage& page) { page.CloseTab(); }
    ITabPage* page(int index) const;
    void selectDefaultTab();

    void beginDrag(const Engine::PointerEvent& event) { beginTouchPosition = event.position; }
    void endDrag(const Engine::PointerEvent& event);
    void select(int index);
    void glideFromHere() { timer = 0; }
    void swipeTab(double frameTime);

    int defaultTabToOpen = 0;
    double swipeTransitionDuration = 0.5;  // seconds
    int selectedTab = NO_TAB;

private:
    struct TabButtonContentPair {
        BaseTabButton* tab;
        ITabPage* content;
    };
    bool addButton(const TabConfig& config, ITabPage* page);
    void followView();

    std::vector<TabButtonContentPair> tabByIndex;
    QPointF beginTouchPosition;
    double timer = 0;
    double viewWidth = 0;
};

}  // namespace UI
