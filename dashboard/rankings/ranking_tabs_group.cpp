#include "dashboard/rankings/ranking_tabs_group.h"

#include "dashboard/rankings/ranking_screen_tab.h"

namespace UI::TabsGroup::Ranking {
namespace {

RankingTabContent* asRankingPage(ITabPage* page)
{
    auto* const content = dynamic_cast<RankingTabContent*>(page);
    if (!content)
        qCritical("Wrong type of content, should be: RankingTabContent");
    return content;
}

}  // namespace

Screens::Ranking::RankingScreenTab* RankingTabContent::board() const
{
    auto* const tab = dynamic_cast<Screens::Ranking::RankingScreenTab*>(Content());
    if (!tab)
        qCritical("Wrong content in Ranking Tab Content!");
    return tab;
}

void RankingTabContent::OpenTab()
{
    InitContent();
    if (auto* const tab = board())
        tab->OnScrolledY.add({this, &RankingTabContent::UpdateHeader});
    TabContent::OpenTab();
}

void RankingTabContent::ScrollUp()
{
    if (auto* const tab = board())
        tab->ScrollUp();
}

void RankingTabContent::UpdateHeader(Engine::Behaviour* contentScrolled, double)
{
    OnHalfContentSwiped(contentScrolled->anchoredPosition().y() > contentScrolled->height() * 0.5);
}

void RankingTabsGroup::onCreated()
{
    TabsGroup::onCreated();
    scrollUpButton->onClick.add({this, &RankingTabsGroup::OnScrolledUp});
    closeButton->onClick.add([this] {
        if (OnClosedCallback)
            OnClosedCallback();
    });
}

void RankingTabsGroup::tabSelected(ITabPage& page, int index)
{
    if (index == selectedTab)
        return;
    if (RankingTabContent* const content = asRankingPage(&page))
        content->OnHalfContentSwiped.add({this, &RankingTabsGroup::OnHalfContentSwiped});
    if (OnSwiped)
        OnSwiped(index);
    TabsGroup::tabSelected(page, index);
}

void RankingTabsGroup::tabDeselected(ITabPage& page)
{
    if (RankingTabContent* const content = asRankingPage(&page))
        content->OnHalfContentSwiped.remove({this, &RankingTabsGroup::OnHalfContentSwiped});
    OnHalfContentSwiped(false);
    TabsGroup::tabDeselected(page);
}

void RankingTabsGroup::OnScrolledUp()
{
    if (RankingTabContent* const content = asRankingPage(page(selectedTab)))
        content->ScrollUp();
}

}  // namespace UI::TabsGroup::Ranking
