/*
 * Shows a long list of equally high items through the few rows that PooledList keeps. Setup()
 * replaces the items, numbers them, sizes the content and shows the top; from then on each scroll
 * event leads to pool(), which turns the scroll position into a range of indices. PooledList then
 * calls back into canShow(), fill() and tellDeactivated() for single rows. SetPoolElement() has to
 * come before Setup(), which shows nothing without a template.
 */
#include "ui/lists/pool/custom_object_pool_s.h"

#include "engine/text/logging.h"

namespace UI {

void CustomObjectPoolS::SetPoolElement(const Engine::Template& poolElement, int size, double elementHeight)
{
    prefab = poolElement;
    poolSize = size;
    if (elementHeight <= 0) {
        const Engine::Behaviour* const sample = Engine::Scene::instance().sample(poolElement);
        elementHeight = sample ? sample->sizeDelta().height() : 0;
    }
    // Rows without any height would all be in view.
    poolElementHeight = std::max(1.0, elementHeight);
}

void CustomObjectPoolS::Setup(const Items& dataList, const Filler& fill)
{
    if (dataList.empty()) {
        Clear();
        return OnSpawned.raise(0);
    }
    callbackOnSpawn = fill;
    // Silent until the new items are in place, or scrollTo(0) could call pool() on a half replaced
    // list.
    if (scroll())
        scroll()->onValueChanged.remove({this, &CustomObjectPoolS::onScrolled});
    if (!isReady())
        return OnSpawned.raise(0);
    const Items items = dataList;  // it may be the list's own
    ReturnAllToPool();
    scrollTo(0);
    poolElementsData = items;
    for (std::size_t i = 0; i < items.size(); ++i)
        items[i]->PoolElementIndex = int(i);
    setContentHeight(poolElementHeight * double(items.size()) + contentHeightOffset);
    scroll()->onValueChanged.add({this, &CustomObjectPoolS::onScrolled});
    OnSpawned.raise(int(items.size()));
    showFirst();
}

void CustomObjectPoolS::showFirst()
{
    // A handler of OnSpawned runs just before this and may have cleared the list.
    if (poolElementsData.empty())
        return;
    // A view of 500 with rows of 120 and an offset of 1 gives 5 + 1, so rows 0 to 5; with three
    // items, 0 to 2.
    const double inView = std::ceil(viewportHeight / poolElementHeight) + offsetLastPrefab;
    showRange(0, int(std::clamp(inView, 1.0, double(poolElementsData.size()))) - 1);
}

void CustomObjectPoolS::Setup(const Items& items, const Filler& fill, int cursorPosition)
{
    Setup(items, fill);
    if (poolElementsData.empty() || !scroll())
        return;
    scrollTo(poolElementHeight * std::clamp(cursorPosition, 0, int(poolElementsData.size()) - 1));
    pool();
}

void CustomObjectPoolS::SetupWithCurrentScrollPosition(const Items& items, const Filler& fill)
{
    // Read first, because Setup() scrolls to 0.
    const double y = scroll() && scroll()->content ? scrolled() : 0;
    Setup(items, fill);
    if (poolElementsData.empty() || !scroll())
        return;
    scrollTo(y);
    pool();
}

void CustomObjectPoolS::AppendData(const Items& items)
{
    if (poolElementsData.empty()) {
        Engine::Log::error("Cannot append data if pool has not been setup!");
        return;
    }
    for (const auto& item : items) {
        // Taken before the push, so it equals the item's place: after ten items the next gets 10.
        item->PoolElementIndex = int(poolElementsData.size());
        poolElementsData.push_back(item);
    }
    setContentHeight(poolElementHeight * double(poolElementsData.size()));
}

void CustomObjectPoolS::Clear()
{
    ReturnAllToPool();
    setContentHeight(0);
    poolElementsData.clear();
}

void CustomObjectPoolS::ReturnAllToPool()
{
    // Rows returned this way do not raise OnDeactivateSinglePoolElement; showRange() does that for
    // rows that scroll out.
    returnRows();
    forgetRange();
}

int CustomObjectPoolS::GetCursorPosition()
{
    return poolElementsData.empty() || !scroll() ? 0 : int(std::floor(scrolled() / poolElementHeight));
}

int CustomObjectPoolS::GetAmountOfVisibleElementsInViewport() const
{
    return int(std::ceil(viewportHeight / poolElementHeight));
}

void CustomObjectPoolS::pool()
{
    if (poolElementsData.empty() || !scroll()->content)
        return;
    const double y = std::abs(scrolled());
    // With y = 500, a view of 500, rows of 120 and offsets of 1, the range is 4 - 1 = 3 to 8 + 1 =
    // 9, kept within the items.
    const auto rowAt = [&](double where, int offset) {
        const double row = std::floor(where / poolElementHeight) + offset;
        return int(std::clamp(row, 0.0, double(poolElementsData.size() - 1)));
    };
    showRange(rowAt(y, -offsetFirstPrefab), rowAt(y + viewportHeight, offsetLastPrefab));
}

bool CustomObjectPoolS::canShow(int index) const
{
    if (!anyShown<PoolPrefabS>([&](const PoolPrefabS& row) { return row.PoolElementIndex == index; }))
        return true;
    Engine::Log::warning("You try to activate currently active pool element with index {0}", index);
    return false;
}

void CustomObjectPoolS::fill(PoolPrefab& row, int index)
{
    // Held here, since the filler may replace the items while it still uses this one.
    const std::shared_ptr<IPoolDataS> shown = poolElementsData[std::size_t(index)];
    static_cast<PoolPrefabS&>(row).Setup(index);
    // A copy, because a filler that calls Setup() overwrites callbackOnSpawn while it runs.
    const Filler filler = callbackOnSpawn;
    if (filler)
        filler(row.object(), *shown);
}

void CustomObjectPoolS::tellDeactivated(Engine::Behaviour* row, int index)
{
    const std::shared_ptr<IPoolDataS> shown = poolElementsData[std::size_t(index)];
    OnDeactivateSinglePoolElement.raise(row, *shown);
}

}  // namespace UI
