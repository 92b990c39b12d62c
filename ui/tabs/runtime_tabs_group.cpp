/*
 * Builds a group of tabs from a payload when it is first shown, and steps through them in a
 * circle. Init() stores the payload and activates the object; onEnabled() then connects buttons
 * and dragging and builds the pages, or only selects again when they exist. onDisabled() takes the
 * connections off.
 */
#include "ui/tabs/runtime_tabs_group.h"

#include "engine/text/logging.h"

namespace UI {

void RuntimeTabContent::Init(IRuntimeTabsGroup* group, std::shared_ptr<RuntimeTabContentPayload> payload, double width)
{
    TabsGroup = group;
    TabPayload = std::move(payload);
    object()->setSizeDelta(QSizeF(width, 0));
}

void RuntimeTabsGroup::Init(std::shared_ptr<RuntimeTabsGroupPayload> newPayload)
{
    // Has to precede setActive(): onEnabled() hides the group again when it finds no payload.
    payload = std::move(newPayload);
    object()->setActive(true);
}

void RuntimeTabsGroup::onEnabled()
{
    TabStrip::onEnabled();
    if (nextTabButton)
        nextTabButton->onClick.add({this, &RuntimeTabsGroup::OpenNextTab});
    if (previousTabButton)
        previousTabButton->onClick.add({this, &RuntimeTabsGroup::OpenPreviousTab});
    dragHandler = get<DragHandler>();
    if (dragHandler) {
        dragHandler->OnBeginDragged.add({this, &RuntimeTabsGroup::beginDrag});
        dragHandler->OnEndDragged.add({this, &RuntimeTabsGroup::endDrag});
    }
    if (!payload) {
        Engine::Log::error("Failed to show the RuntimeTabsGroup due to it was not init");
        object()->setActive(false);
    } else if (TabsCount() > 0) {
        // Built at an earlier showing. TabStrip::onDisabled() has deselected everything, so a tab
        // must be chosen anew.
        selectDefaultTab();
    } else {
        build(object()->rectSize().width());
    }
}

void RuntimeTabsGroup::onDisabled()
{
    if (nextTabButton)
        nextTabButton->onClick.remove({this, &RuntimeTabsGroup::OpenNextTab});
    if (previousTabButton)
        previousTabButton->onClick.remove({this, &RuntimeTabsGroup::OpenPreviousTab});
    if (dragHandler) {
        dragHandler->OnBeginDragged.remove({this, &RuntimeTabsGroup::beginDrag});
        dragHandler->OnEndDragged.remove({this, &RuntimeTabsGroup::endDrag});
    }
    TabStrip::onDisabled();
}

void RuntimeTabsGroup::build(double width)
{
    // Replaces what SetDefaultTab() set before the build; a call after it counts from the next
    // showing on.
    defaultTabToOpen = std::clamp(payload->DefaultTabIndex, 0, int(payload->Configs.size()));
    const auto payloads = tabContentPayloads();
    // `i` counts configs, so one that yields no page does not shift the payloads of those after
    // it. A page beyond the end of `payloads` gets null.
    for (std::size_t i = 0; i < payload->Configs.size(); ++i) {
        if (auto* const page = addTab<RuntimeTabContent>(payload->Configs[i]))
            page->Init(this, i < payloads.size() ? payloads[i] : nullptr, width);
    }
    selectDefaultTab();
}

void RuntimeTabsGroup::OpenTab(int index)
{
    glideFromHere();
    TabStrip::OpenTab(index);
}

void RuntimeTabsGroup::step(int by)
{
    const int count = TabsCount();
    if (count == 0)
        return;
    glideFromHere();
    // Adding `count` keeps the remainder from going negative: of three tabs, back from 0 gives (0
    // - 1 + 3) % 3 = 2, and on from 2 gives 6 % 3 = 0. With none selected, either direction leads
    // to 0.
    select(selectedTab == NO_TAB ? 0 : (selectedTab + by + count) % count);
}

}  // namespace UI
