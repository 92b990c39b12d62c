/*
 * Shows a long list with few rows by working out which range of items is in view and handing that
 * range to the base class. Setup() returns the old rows, stores the items and shows the first
 * screenful; pool() then shifts the range by comparing the scroll position with the last one it
 * handled. The base class calls back into fill() and tellDeactivated() with item indexes, so
 * poolElementsData must match the shown rows until they are returned.
 */
#include "ui/lists/pool/custom_object_pool_d.h"

#include "engine/text/logging.h"

namespace UI {

void PoolPrefabD::Setup(const QString& id, double height, double verticalPosition)
{
    PoolElementId = id;
    PrefabHeight = height;
    PrefabVerticalPosition = verticalPosition;
}

void CustomObjectPoolD::SetPoolElement(const Engine::Template& poolElement, int size)
{
    prefab = poolElement;
    poolSize = size;
}

void CustomObjectPoolD::Setup(const Items& dataList, Filler fill)
{
    if (dataList.empty())
        return OnSpawned.raise(0);
    callbackOnSpawn = std::move(fill);
    // Cleared before ReturnAllToPool() scrolls to the top, so that this jump does not reach old
    // listeners.
    if (scroll())
        scroll()->onValueChanged.removeAll();
    if (!isReady())
        return OnSpawned.raise(0);
    const Items items = dataList;  // it may be the list's own
    // Must come before the new items are stored, since returned rows are looked up by index in the
    // old ones.
    ReturnAllToPool();
    poolElementsData = items;
    // The last item sets the height, so items must be in order from top to bottom: position -900
    // and height 100 give 1000.
    setContentHeight(bottom(lastIndex()));
    scroll()->onValueChanged.add({this, &CustomObjectPoolD::onScrolled});
    OnSpawned.raise(int(items.size()));
    showFirst();
}

bool CustomObjectPoolD::Refill(const Items& dataList)
{
    const auto placeOf = [](const std::shared_ptr<IPoolDataD>& item) {
        return std::tie(item->PoolElementId, item->PrefabHeight, item->PrefabVerticalPosition);
    };
    // Ids, heights and positions must all match in the same order; other fields may differ, as
    // they do not affect the layout.
    if (dataList.empty() || !std::ranges::equal(dataList, poolElementsData, {}, placeOf, placeOf))
        return false;
    poolElementsData = dataList;
    OnSpawned.raise(int(dataList.size()));
    refillRows();
    return true;
}

void CustomObjectPoolD::showFirst()
{
    if (poolElementsData.empty())
        return;
    int last = 0;
    // With a viewport of 250 and rows of 100, the tops are 0, 100, 200 and 300, so rows 0 to 2 are
    // shown.
    while (last < lastIndex() && top(last + 1) <= viewportHeight)
        ++last;
    showRange(0, last);
}

void CustomObjectPoolD::Clear()
{
    ReturnAllToPool();
    setContentHeight(0);
    poolElementsData.clear();
}

void CustomObjectPoolD::ReturnAllToPool()
{
    scrollTo(0);
    scrollPosition = 0;
    returnRows();
    forgetRange();
}

// The ends of the range move only as far as the way of the scroll view asks for, so a row in a gap at an edge does not
// come and go.
void CustomObjectPoolD::pool()
{
    if (poolElementsData.empty())
        return;
    const double y = scrolled();
    const double end = y + viewportHeight;
    int first = firstVisibleElementIndex;
    int last = std::max(0, lastVisibleElementIndex);
    // The outermost rows of which the ends are looked at.
    const auto upper = [&] { return first + std::clamp(lastIndex() - first, 0, offsetFirstPrefab); };
    // With first 2, last 6 and an offset of 1 this is row 5, so row 7 joins as soon as the view's
    // end passes the bottom of row 5.
    const auto lower = [&] { return last - std::clamp(last - first - 1, 0, offsetLastPrefab); };
    if (scrollPosition < y) {
        while (first < lastIndex() && y > bottom(upper()))
            ++first;
        while (last < lastIndex() && end > bottom(lower()))
            ++last;
    } else if (scrollPosition > y) {
        while (first >= 1 && y < top(upper()))
            --first;
        while (last >= 1 && end < top(lower()))
            --last;
    } else {
        // The view has grown.
        while (last < lastIndex() && end >= top(last + 1))
            ++last;
    }
    // The next call tells the direction of movement from this value.
    scrollPosition = y;
    showRange(first, last);
}

bool CustomObjectPoolD::canShow(int index) const
{
    // Ids identify shown rows, so an item whose id is already on screen is refused.
    const QString& id = item(index).PoolElementId;
    if (!anyShown<PoolPrefabD>([&](const PoolPrefabD& row) { return row.PoolElementId == id; }))
        return true;
    Engine::Log::warning("You try to activate currently active pool element.");
    return false;
}

void CustomObjectPoolD::fill(PoolPrefab& row, int index)
{
    // Own copies of the item and, below, the filler keep both alive even if the filler sets up the
    // list again.
    const std::shared_ptr<IPoolDataD> shown = poolElementsData[std::size_t(index)];
    static_cast<PoolPrefabD&>(row).Setup(shown->PoolElementId, shown->PrefabHeight, shown->PrefabVerticalPosition);
    const Filler filler = callbackOnSpawn;
    if (filler)
        filler(row.object(), *shown);
}

void CustomObjectPoolD::tellDeactivated(Engine::Behaviour* row, int index)
{
    // Held for the same reason while listeners run.
    const std::shared_ptr<IPoolDataD> shown = poolElementsData[std::size_t(index)];
    OnDeactivateSinglePoolElement.raise(row, *shown);
}

}  // namespace UI
