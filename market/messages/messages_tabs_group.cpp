#include "market/messages/messages_tabs_group.h"

#include "game/navigation/screen_identifiers.h"
#include "market/messages/messages_tab.h"
#include "ui/navigation/screens_controller.h"

namespace UI::TabsGroup::Messages {
namespace {

MessagesTabContent* asMessagesPage(ITabPage* page)
{
    auto* const content = dynamic_cast<MessagesTabContent*>(page);
    if (!content)
        qCritical("Wrong type of content, should be: MessagesTabContent");
    return content;
}

}  // namespace

void MessagesTabContent::Init(const MessagesTabPayload& payload)
{
    TabContent::Init(payload);
    header = payload.Header;
}

Screens::Messages::MessagesTab* MessagesTabContent::tab() const
{
    auto* const list = dynamic_cast<Screens::Messages::MessagesTab*>(Content());
    if (!list)
        qCritical("Wrong content in Message Tab Content!");
    return list;
}

void MessagesTabContent::OpenTab()
{
    InitContent();
    if (auto* const list = tab()) {
        list->OnScrolledY.add({this, &MessagesTabContent::UpdateHeader});
        SetPosition(0);
    }
    TabContent::OpenTab();
}

void MessagesTabContent::ScrollUp()
{
    if (auto* const list = tab()) {
        SetPosition(0);
        list->ScrollUp();
    }
}

void MessagesTabContent::UpdateHeader(double currY, double delta, double height)
{
    OnHalfContentSwiped(currY > height * 0.5);
    if (delta != 0)
        SetPosition(delta < 0 ? currY : 0);
}

void MessagesTabsGroup::onCreated()
{
    TabsGroup::onCreated();
    closeButton->onClick.add([] { ScreensController::Instance()->OpenScreen(ScreenIdentifier::MapScreen, {}, false); });
    scrollUpButton->onClick.add({this, &MessagesTabsGroup::OnScrolledUp});
}

void MessagesTabsGroup::initPage(TabContent& page, const TabConfig& config, double width)
{
    if (MessagesTabContent* const content = asMessagesPage(&page))
        content->Init({{config.Content, width}, tabsHeader->object()});
}

void MessagesTabsGroup::tabSelected(ITabPage& page, int index)
{
    if (MessagesTabContent* const content = asMessagesPage(&page))
        content->OnHalfContentSwiped.add({this, &MessagesTabsGroup::OnHalfContentSwiped});
    TabsGroup::tabSelected(page, index);
}

void MessagesTabsGroup::tabDeselected(ITabPage& page)
{
    if (MessagesTabContent* const content = asMessagesPage(&page))
        content->OnHalfContentSwiped.remove({this, &MessagesTabsGroup::OnHalfContentSwiped});
    OnHalfContentSwiped(false);
    TabsGroup::tabDeselected(page);
}

void MessagesTabsGroup::OnScrolledUp()
{
    if (MessagesTabContent* const content = asMessagesPage(page(selectedTab)))
        content->ScrollUp();
}

}  // namespace UI::TabsGroup::Messages
