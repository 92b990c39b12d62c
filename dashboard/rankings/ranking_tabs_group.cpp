/*
 * Connects the pages of boards with the buttons they share. A board's scrolling reaches
 * RankingTabContent::updateHeader, which turns it into a yes or no for OnHalfContentSwiped, and
 * the group shows or hides scrollUpButton by it. The group listens only to the selected page:
 * tabSelected subscribes and tabDeselected unsubscribes.
 */
#include "dashboard/rankings/ranking_tabs_group.h"

#include "dashboard/rankings/ranking_screen_tab.h"
#include "engine/text/logging.h"

namespace Dashboard {
namespace {

RankingTabContent* asRankingPage(UI::ITabPage* page)
{
    auto* const content = dynamic_cast<RankingTabContent*>(page);
    if (!content)
        Engine::Log::error("Wrong type of content, should be: RankingTabContent");
    return content;
}

}  // namespace

RankingScreenTab* RankingTabContent::board() const
{
    auto* const tab = dynamic_cast<RankingScreenTab*>(Content());
    if (!tab)
        Engine::Log::error("Wrong content in Ranking Tab Content!");
    return tab;
}

void RankingTabContent::OpenTab()
{
    // Comes first because board() looks at the content.
    InitContent();
    if (auto* const tab = board())
        tab->OnScrolledY.add({this, &RankingTabContent::updateHeader});
    TabContent::OpenTab();
}

void RankingTabContent::ScrollUp()
{
    if (auto* const tab = board())
        tab->ScrollUp();
}

void RankingTabContent::updateHeader(Engine::Behaviour* contentScrolled, double)
{
    // With a list 4000 high the button appears beyond 2000; at exactly 2000 it is still hidden.
    OnHalfContentSwiped(contentScrolled->anchoredPosition().y() > contentScrolled->height() * 0.5);
}

void RankingTabsGroup::onCreated()
{
    TabsGroup::onCreated();
    scrollUpButton->onClick.add({this, &RankingTabsGroup::onScrolledUp});
    closeButton->onClick.add([this] {
        if (OnClosedCallback)
            OnClosedCallback();
    });
}

void RankingTabsGroup::tabSelected(UI::ITabPage& page, int index)
{
    // Selecting the open tab again must not subscribe to its page a second time or report a swipe.
    if (index == selectedTab)
        return;
    if (RankingTabContent* const content = asRankingPage(&page))
        content->OnHalfContentSwiped.add({this, &RankingTabsGroup::onHalfContentSwiped});
    if (OnSwiped)
        OnSwiped(index);
    TabsGroup::tabSelected(page, index);
}

void RankingTabsGroup::tabDeselected(UI::ITabPage& page)
{
    if (RankingTabContent* const content = asRankingPage(&page))
        content->OnHalfContentSwiped.remove({this, &RankingTabsGroup::onHalfContentSwiped});
    // The page that is left can no longer report its position, so the button is hidden here.
    onHalfContentSwiped(false);
    TabsGroup::tabDeselected(page);
}

void RankingTabsGroup::onScrolledUp()
{
    if (RankingTabContent* const content = asRankingPage(page(selectedTab)))
        content->ScrollUp();
}

}  // namespace Dashboard
