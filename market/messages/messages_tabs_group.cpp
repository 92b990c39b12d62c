/*
 * Ties the pages of the messages to the group's header and its scroll-up button. When a page's
 * list moves, updateHeader shifts the header and raises OnHalfContentSwiped, which the group hears
 * from the selected page and uses to show or hide the button. A press of the button goes the other
 * way, through the selected page to its list.
 */
#include "market/messages/messages_tabs_group.h"

#include "engine/text/logging.h"
#include "game/navigation/screen_identifiers.h"
#include "market/messages/messages_tab.h"
#include "ui/navigation/screens_controller.h"

namespace Market {
namespace {

MessagesTabContent* asMessagesPage(UI::ITabPage* page)
{
    auto* const content = dynamic_cast<MessagesTabContent*>(page);
    if (!content)
        Engine::Log::error("Wrong type of content, should be: MessagesTabContent");
    return content;
}

}  // namespace

void MessagesTabContent::Init(const MessagesTabPayload& payload)
{
    TabContent::Init(payload);
    // The page doesn't own the header, and setPosition uses it unchecked, so Init has to come
    // before OpenTab and ScrollUp.
    header = payload.Header;
}

MessagesTab* MessagesTabContent::tab() const
{
    auto* const list = dynamic_cast<MessagesTab*>(Content());
    if (!list)
        Engine::Log::error("Wrong content in Message Tab Content!");
    return list;
}

void MessagesTabContent::OpenTab()
{
    // tab() looks at the content, so InitContent has to come before it.
    InitContent();
    if (auto* const list = tab()) {
        list->OnScrolledY.add({this, &MessagesTabContent::updateHeader});
        setPosition(0);
    }
    TabContent::OpenTab();
}

void MessagesTabContent::ScrollUp()
{
    if (auto* const list = tab()) {
        setPosition(0);
        list->ScrollUp();
    }
}

void MessagesTabContent::updateHeader(double currY, double delta, double height)
{
    // With a height of 2000 this turns true above 1000, not at 1000 itself.
    OnHalfContentSwiped(currY > height * 0.5);
    // On the way down the header moves as far as the content, and any movement up puts it back at
    // 0. Without a change it stays where it is.
    if (delta != 0)
        setPosition(delta < 0 ? currY : 0);
}

void MessagesTabsGroup::onCreated()
{
    TabsGroup::onCreated();
    closeButton->onClick.add(
        [] { UI::ScreensController::Instance()->OpenScreen(Game::ScreenIdentifier::MapScreen, {}, false); });
    scrollUpButton->onClick.add({this, &MessagesTabsGroup::onScrolledUp});
}

void MessagesTabsGroup::initPage(UI::TabContent& page, const UI::TabConfig& config, double width)
{
    if (MessagesTabContent* const content = asMessagesPage(&page))
        content->Init({{config.Content, width}, tabsHeader->object()});
}

void MessagesTabsGroup::tabSelected(UI::ITabPage& page, int index)
{
    if (MessagesTabContent* const content = asMessagesPage(&page))
        content->OnHalfContentSwiped.add({this, &MessagesTabsGroup::onHalfContentSwiped});
    TabsGroup::tabSelected(page, index);
}

void MessagesTabsGroup::tabDeselected(UI::ITabPage& page)
{
    if (MessagesTabContent* const content = asMessagesPage(&page))
        content->OnHalfContentSwiped.remove({this, &MessagesTabsGroup::onHalfContentSwiped});
    // The button is hidden by hand, because the page that is left can no longer do so once its
    // handler is removed.
    onHalfContentSwiped(false);
    TabsGroup::tabDeselected(page);
}

void MessagesTabsGroup::onScrolledUp()
{
    if (MessagesTabContent* const content = asMessagesPage(page(selectedTab)))
        content->ScrollUp();
}

}  // namespace Market
