#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "ui/tabs/tabs_group.h"

namespace Market {
class MessagesTab;
}

namespace Market {

// A page of the messages. The group's header leaves with its list, and is back as soon as the player scrolls up.
class MessagesTabContent : public UI::TabContent {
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
    MessagesTab* tab() const;
    void updateHeader(double currY, double delta, double height);
    void setPosition(double y) { header->setAnchoredPosition({0, y}); }

    Engine::Behaviour* header = nullptr;
};

// Announcements, activities and offers side by side. Its layout is MessagesTabs.
class MessagesTabsGroup : public UI::TabsGroup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, closeButton)
    LAYOUT_PART(Engine::Button, scrollUpButton)

public:
    using TabsGroup::TabsGroup;

protected:
    void onCreated() override;
    void initPage(UI::TabContent& page, const UI::TabConfig& config, double width) override;
    void tabSelected(UI::ITabPage& page, int index) override;
    void tabDeselected(UI::ITabPage& page) override;

private:
    void onScrolledUp();
    void onHalfContentSwiped(bool show) { scrollUpButton->setActive(show); }
};

}  // namespace Market
