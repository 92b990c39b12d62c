/*
 * Runs a row of tab buttons and the strip of pages that scrolls beneath it. Selection always goes
 * through a button: select() sets it, its callback reaches tabSelected(), and that opens the page.
 * `selectedTab` is the shared state; each frame swipeTab() moves the strip towards it. Pages are
 * reached by their index in `tabByIndex`.
 */
#include "ui/tabs/tab_strip.h"

#include "engine/text/logging.h"

namespace UI {

void TabStrip::onCreated()
{
    Behaviour::onCreated();
    setTicking(true);
    const Engine::Behaviour* const view = tabsContentHorizontalScroll->object();
    viewWidth = view->width();
    connect(view, &Engine::Behaviour::rectChanged, this, &TabStrip::followView);
}

// Pages are built for the view's width at that time, but a phone may unfold or share its screen.
void TabStrip::followView()
{
    const double width = tabsContentHorizontalScroll->object()->width();
    // exchange() stores the new width and returns the old one. From 400 to 600 each page gains
    // 200, and so keeps its own difference from the view.
    const double grown = width - std::exchange(viewWidth, width);
    if (grown == 0)
        return;
    for (Behaviour* const page : tabsContentContainer->childObjects())
        page->setSizeDelta(page->sizeDelta() + QSizeF(grown, 0));
}

void TabStrip::onDisabled()
{
    Behaviour::onDisabled();
    for (std::size_t i = 0; i < tabByIndex.size(); ++i)
        tabByIndex[i].tab->SetSelected(false);
    // Without this, choosing the same tab at the next showing would look like no change to
    // tabSelected(), and its page would stay unopened.
    selectedTab = NO_TAB;
}

void TabStrip::onFrame(float frameTime)
{
    Behaviour::onFrame(frameTime);
    swipeTab(double(frameTime));
}

bool TabStrip::addButton(const TabConfig& config, ITabPage* page)
{
    Engine::Behaviour* const made = Engine::Scene::instance().copy(config.TabButton, tabsHeader->contentParent);
    auto* const button = made ? made->getBelow<BaseTabButton>() : nullptr;
    if (!button || !page) {
        Engine::Log::error("A tab of {0} has no {1}", name(), button ? "page" : "button");
        return false;
    }
    // Read before push_back(), so it is the place that the new tab gets; the callback keeps it.
    const int index = TabsCount();
    tabByIndex.push_back({button, page});
    button->Init({config.IconOn, config.IconOff, [this, page, index] { tabSelected(*page, index); },
                  [this, page] { tabDeselected(*page); }, tabsHeader->group});
    return true;
}

void TabStrip::removeTabs()
{
    // Emptied first, as it holds plain pointers to what is destroyed below. Everything under both
    // holders goes.
    tabByIndex.clear();
    for (const Behaviour* holder : {tabsHeader->contentParent, tabsContentContainer}) {
        for (Behaviour* made : holder->childObjects())
            made->destroy();
    }
}

ITabPage* TabStrip::page(int index) const
{
    return index >= 0 && index < TabsCount() ? tabByIndex[std::size_t(index)].content : nullptr;
}

void TabStrip::OpenTab(int index)
{
    if (page(index))
        select(index);
    else
        Engine::Log::error("No {0} inside dictionary!", index);
}

void TabStrip::select(int index)
{
    if (page(index))
        tabByIndex[std::size_t(index)].tab->SetSelected(true);
}

void TabStrip::selectDefaultTab()
{
    timer = swipeTransitionDuration;  // it lies there from the start, so that it can be pressed
    // A default that has no page gives way to the first tab.
    select(page(defaultTabToOpen) ? defaultTabToOpen : 0);
}

void TabStrip::tabSelected(ITabPage& page, int index)
{
    // The new index is stored before the page opens, so code run by OpenTab() already sees it. A
    // repeated selection opens nothing.
    if (std::exchange(selectedTab, index) != index)
        page.OpenTab();
}

void TabStrip::endDrag(const Engine::PointerEvent& event)
{
    const QPointF offset = event.position - beginTouchPosition;
    // Only a mostly sideways drag counts: 80 across and 30 down does, 30 across and 80 down does
    // not.
    if (std::abs(offset.x()) <= std::abs(offset.y()) || selectedTab == NO_TAB)
        return;
    glideFromHere();
    // Leftwards leads to the next tab, rightwards to the previous one. At either end the clamp
    // keeps the tab, unlike the circle of RuntimeTabsGroup::step(). A cancelled drag changes no
    // tab.
    if (!event.isCancelled)
        select(std::clamp(selectedTab + (offset.x() < 0 ? 1 : -1), 0, TabsCount() - 1));
}

void TabStrip::swipeTab(double frameTime)
{
    if (!tabsContentHorizontalScroll)
        return;
    // Position from 0 to 1: tab 1 of three lies at 1 / 2 = 0.5. The max() avoids dividing by zero
    // when there is a single tab.
    const double target = std::clamp(double(selectedTab) / std::max(TabsCount() - 1, 1), 0.0, 1.0);
    const double current = std::max(tabsContentHorizontalScroll->horizontalNormalizedPosition(), 0.0);
    timer += frameTime;
    // A share of the distance still left, not of the whole way: with a duration of 0.3, a timer at
    // 0.15 covers half of the rest, and from 0.3 on all of it. A duration of 0 jumps at once.
    const double part = swipeTransitionDuration > 0 ? std::clamp(timer / swipeTransitionDuration, 0.0, 1.0) : 1;
    // A strip that lies where it should stays untouched.
    if (std::abs(target - current) > 1e-6)
        tabsContentHorizontalScroll->setHorizontalNormalizedPosition(current + (target - current) * part);
}

}  // namespace UI
