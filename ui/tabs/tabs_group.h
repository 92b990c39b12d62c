#pragma once
#include "ui/lists/scroll/scroll_rect_helper.h"
#include "ui/tabs/tab_content.h"

namespace UI {

// The tabs of a screen, written in its layout: see TabPages for one that is wired already. They are built once, in the
// frame after the group is shown for the first time. Whenever it is shown again, its default tab opens.
//
// Groups with more to do derive from it: initPage() hands another payload to the pages, tabSelected() and
// tabDeselected() follow the choice.
class TabsGroup : public UI::TabStrip {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QQmlListProperty<UI::TabEntry> tabsList READ tabsListProperty FINAL)
    LAYOUT_PART(UI::ScrollRectHelper, scrollRectHelper)

public:
    struct Payload {
        std::vector<TabConfig> Configs;
        double Width = 0;  // of every page
    };

    using TabStrip::TabStrip;

    virtual void Init(const Payload& payload);
    void SetDefaultTab(int index);

protected:
    virtual void onTabBeginDragged(const Engine::PointerEvent& event) { beginDrag(event); }
    virtual void onTabEndDragged(const Engine::PointerEvent& event) { endDrag(event); }
    void onEnabled() override;
    void onDisabled() override;
    virtual void initPage(TabContent& page, const TabConfig& config, double width);

private:
    Engine::Task<> build();
    void onSelectedNextTabButton();
    void onSelectedPreviousTabButton();
    QQmlListProperty<TabEntry> tabsListProperty() { return {this, &tabsList}; }

    QList<TabEntry*> tabsList;
};

}  // namespace UI
