#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "ui/tabs/tabs_group.h"

namespace UI::Screens::Messages {
class MessagesTab;
}

namespace UI::TabsGroup::Messages {

// A page of the messages. The group's header leaves with its list, and is back as soon as the player scrolls up.
class MessagesTabContent : public UI::TabsGroup::TabContent {
    Q_OBJECT
    QML_ELEMENT

public:
    struct MessagesTabPayload : Payload {
        Engine::Behaviour* Header = nullptr;
    };

    using TabContent::TabContent;

    // With every movement: whether more than half of the list has passed.
    Engine::Event<bool> OnHalfContentSwiped;

    void Init(const MessagesTabPayload& payload);
    void OpenTab() override;
    void ScrollUp();

private:
    // Null, with an error in the log, for a content of another kind.
    UI::Screens::Messages::MessagesTab* tab() const;
    void UpdateHeader(double currY, double delta, double height);
    void SetPosition(double y) { header->setAnchoredPosition({0, y}); }

    Engine::Behaviour* header = nullptr;
};

// Announcements, activities and offers side by side. Its layout is MessagesTabs.
class MessagesTabsGroup : public UI::TabsGroup::TabsGroup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, closeButton)
    LAYOUT_PART(Engine::Button, scrollUpButton)

public:
    using TabsGroup::TabsGroup;

protected:
    void onCreated() override;
    void initPage(TabContent& page, const TabConfig& config, double width) override;
    void tabSelected(ITabPage& page, int index) override;
    void tabDeselected(ITabPage& page) override;

private:
    void OnScrolledUp();
    void OnHalfContentSwiped(bool show) { scrollUpButton->setActive(show); }
};

}  // namespace UI::TabsGroup::Messages
