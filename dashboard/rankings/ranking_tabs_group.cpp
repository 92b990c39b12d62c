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

void RankingTabContent::Init(const RankingTabPayload& given)
{
    payload = given;
    TabContent::Init(given);
}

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
    if (auto* const tab = board()) {
        tab->OnScrolledY.add({this, &RankingTabContent::UpdateHeader});
        tab->OnClosed.add({this, &RankingTabContent::OnClosed});
    }
    TabContent::OpenTab();
}

void RankingTabContent::ScrollUp()
{
    if (auto* const tab = board())
        tab->ScrollUp();
}

void RankingTabContent::OnClosed()
{
    if (payload.OnCloseCallback)
        payload.OnCloseCallback();
}

void RankingTabContent::UpdateHeader(Engine::Behaviour* contentScrolled, double)
{
    OnHalfContentSwiped(contentScrolled->anchoredPosition().y() > contentScrolled->height() * 0.5);
}

void RankingTabsGroup::onCreated()
{
    TabsGroup::onCreated();
    scrollUpButton->onClick.add({this, &RankingTabsGroup::OnScrolledUp});
}

void RankingTabsGroup::initPage(TabContent& page, const TabConfig& config, double width)
{
    if (RankingTabContent* const content = asRankingPage(&page))
        content->Init({{config.Content, width}, OnClosedCallback});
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
