/*
 * Fills a tab strip from the tabs listed in its layout and ties the arrow buttons and drags to it
 * while it is enabled. Enabled without tabs, it starts build(), which waits a frame and hands the
 * configs and a page width to Init(); enabled with tabs, it selects the default one again. Init()
 * makes each page through addTab() and has initPage() fill it.
 */
#include "ui/tabs/tabs_group.h"

#include "engine/async/waits.h"
#include "engine/ui/layout/canvas.h"

namespace UI {

void TabsGroup::onEnabled()
{
    TabStrip::onEnabled();
    if (nextTabButton)
        nextTabButton->onClick.add({this, &TabsGroup::onSelectedNextTabButton});
    if (previousTabButton)
        previousTabButton->onClick.add({this, &TabsGroup::onSelectedPreviousTabButton});
    scrollRectHelper->OnBeginDragAction.add({this, &TabsGroup::onTabBeginDragged});
    scrollRectHelper->OnEndDragAction.add({this, &TabsGroup::onTabEndDragged});
    if (TabsCount() > 0)
        selectDefaultTab();
    else
        Engine::startRoutine(this, [this] { return build(); });
}

// Removes the same pairs of object and method that onEnabled() added, so the two lists must stay
// alike.
void TabsGroup::onDisabled()
{
    if (nextTabButton)
        nextTabButton->onClick.remove({this, &TabsGroup::onSelectedNextTabButton});
    if (previousTabButton)
        previousTabButton->onClick.remove({this, &TabsGroup::onSelectedPreviousTabButton});
    scrollRectHelper->OnBeginDragAction.remove({this, &TabsGroup::onTabBeginDragged});
    scrollRectHelper->OnEndDragAction.remove({this, &TabsGroup::onTabEndDragged});
    TabStrip::onDisabled();
}

// The canvas has its size then.
Engine::Task<> TabsGroup::build()
{
    co_await Engine::nextFrame();
    // Init() is public and can have made the tabs during the wait; without this second look they
    // would be made twice.
    if (TabsCount() > 0)
        co_return;
    Payload payload;
    for (const TabEntry* entry : std::as_const(tabsList))
        payload.Configs.push_back(entry->Config());
    const auto* const canvas = getAbove<Engine::Canvas>();
    payload.Width = canvas ? canvas->object()->rectSize().width() : Engine::Canvas::rootSize().width();
    Init(payload);
}

void TabsGroup::Init(const Payload& payload)
{
    for (const TabConfig& config : payload.Configs) {
        // A page that could not be made comes back null and is passed over; the tabs after it are
        // still built.
        if (TabContent* const page = addTab<TabContent>(config))
            initPage(*page, config, payload.Width);
    }
    selectDefaultTab();
}

void TabsGroup::initPage(TabContent& page, const TabConfig& config, double width)
{
    page.Init({config.Content, width});
}

void TabsGroup::SetDefaultTab(int index) { defaultTabToOpen = std::clamp(index, 0, int(tabsList.size())); }

void TabsGroup::onSelectedNextTabButton() { select(selectedTab == NO_TAB ? 0 : selectedTab + 1); }
// NO_TAB is INT_MIN, so taking 1 from it would overflow; it goes to select() unchanged.
void TabsGroup::onSelectedPreviousTabButton() { select(selectedTab - (selectedTab == NO_TAB ? 0 : 1)); }

}  // namespace UI
