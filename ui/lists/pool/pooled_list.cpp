/*
 * Moves a small set of row objects along with the visible part of a list. A scroll event reaches
 * onScrolled(), the derived pool() works out the range, and showRange() gives back the rows that
 * left before it spawns those that entered. Callbacks on the way may replace the items, so the
 * loops that call them remember `replacements` and stop once forgetRange() has raised it.
 * isReady() comes before any row is made, as it measures the view and checks the template.
 */
#include "ui/lists/pool/pooled_list.h"

#include "engine/text/logging.h"

namespace UI {
namespace {

// Compared with the squared length of the velocity, so the limit is a speed of about 0.32.
constexpr double CRAWL = 0.1;  // squared units a second

}  // namespace

void PooledList::onCreated()
{
    Behaviour::onCreated();
    scroll();
}

PooledList::ScrollRect* PooledList::scroll()
{
    // Looked up again as long as none was found, so it also works before onCreated(). Callers have
    // to expect null.
    if (!scrollRect)
        scrollRect = get<ScrollRect>();
    return scrollRect;
}

void PooledList::setContentHeight(double height)
{
    if (Engine::Behaviour* const content = scroll() ? scroll()->content : nullptr)
        content->setSizeDelta(QSizeF(content->sizeDelta().width(), height));
}

void PooledList::scrollTo(double y)
{
    if (!scroll() || !scroll()->content)
        return;
    // Speed left from an earlier swipe would carry the content away from its new place.
    scroll()->stopMovement();
    scroll()->content->setAnchoredPosition(QPointF(scroll()->content->anchoredPosition().x(), y));
}

bool PooledList::isReady()
{
    // A list may be filled before its page is shown for the first time.
    if (scroll())
        scroll()->ensureCreated();
    if (!scroll() || !scroll()->viewport || !scroll()->content) {
        Engine::Log::error("Viewport is null in custom scroll rect");
        return false;
    }
    viewportHeight = scroll()->viewport->rectSize().height();
    if (!prefab.isEmpty())
        return true;
    Engine::Log::error(
        "Setup ObjectPooling - poolElement field is null. Script which uses ObjectPooling should set prefab to "
        "spawn in pool. To do that use SetPoolElement method.");
    setContentHeight(0);
    return false;
}

void PooledList::onScrolled(const QPointF&)
{
    viewportHeight = scroll()->viewport->rectSize().height();
    const QPointF velocity = scroll()->velocity();
    // A velocity of (0, 0.3) gives 0.09 and ends the movement; (0, 0.4) gives 0.16 and moves the
    // rows.
    const double speed = QPointF::dotProduct(velocity, velocity);
    // Without any speed it was moved by code.
    if (speed > 0 && speed < CRAWL)
        scroll()->stopMovement();
    else
        pool();
}

void PooledList::showRange(int first, int last)
{
    const int before = replacements;
    // Both ends are stored before any callback runs, so a nested call compares with the new range.
    // Going from 3..9 to 5..11 returns rows 3 and 4, spawns 10 and 11 and leaves 5..9 untouched.
    const int oldFirst = std::exchange(firstVisibleElementIndex, first);
    const int oldLast = std::exchange(lastVisibleElementIndex, last);
    if (first == oldFirst && last == oldLast)
        return;
    // Those that leave come first: their objects serve those that enter.
    for (std::size_t i = 0; i < poolPrefabs.size() && before == replacements; ++i) {
        // Reached by index, not iterator: a callback that sets up the list again can make
        // poolPrefabs grow.
        PoolPrefab* const row = poolPrefabs[i];
        const int index = row ? row->m_index : -1;
        if (index < 0 || (index >= first && index <= last))
            continue;
        tellDeactivated(row->object(), index);
        // The handler may have returned this row already or given it another item.
        if (row->m_index == index)
            giveBack(*row);
    }
    for (int i = first; i <= last && before == replacements; ++i) {
        if (i < oldFirst || i > oldLast)
            spawn(i);
    }
}

void PooledList::forgetRange()
{
    // Stops a showRange() or refillRows() that is still running further up the stack. The empty
    // range 0..-1 makes the next showRange() spawn each of its rows.
    ++replacements;
    firstVisibleElementIndex = 0;
    lastVisibleElementIndex = -1;
}

void PooledList::spawn(int index)
{
    if (PoolPrefab* const row = canShow(index) ? freeRow() : nullptr)
        show(*row, index);
}

void PooledList::refillRows()
{
    const int before = replacements;
    for (std::size_t i = 0; i < poolPrefabs.size() && before == replacements; ++i) {
        PoolPrefab* const row = poolPrefabs[i];
        if (!row || row->m_index < 0)
            continue;
        // The view lets go of the old content as in giveBack(), but the object stays active.
        if (row->m_view)
            row->m_view->Dispose();
        show(*row, row->m_index);
    }
}

void PooledList::show(PoolPrefab& row, int index)
{
    Engine::Behaviour* const object = row.object();
    const int before = replacements;
    // Set before fill(), so that returnRows() finds this row if the filler replaces the items.
    row.m_index = index;
    // Replacing the owner ends whatever still hangs on the previous one.
    row.m_showing = std::make_unique<Engine::Owner>();
    object->setActive(true);
    // One item that fails leaves its row shown and does not keep the others from being filled.
    try {
        fill(row, index);
    } catch (const std::exception& error) {
        Engine::Log::error("Row {0} of a list could not be filled: {1}", index, error.what());
    }
    // After a replacement the index belongs to other items and the row may be back in the pool, so
    // it is not placed.
    if (before == replacements)
        object->setAnchoredPosition(QPointF(object->anchoredPosition().x(), positionOf(index)));
}

void PooledList::giveBack(PoolPrefab& row)
{
    // An index of -1 is what marks a row as free for freeRow() and hides it from anyShown().
    row.m_index = -1;
    row.m_showing.reset();
    if (row.m_view)
        row.m_view->Dispose();
    row.object()->setActive(false);
}

void PooledList::returnRows()
{
    for (std::size_t i = 0; i < poolPrefabs.size(); ++i) {
        if (PoolPrefab* const row = poolPrefabs[i]; row && row->m_index >= 0)
            giveBack(*row);
    }
}

std::vector<Engine::Behaviour*> PooledList::rows() const
{
    std::vector<Engine::Behaviour*> all;
    for (const PoolPrefab* row : poolPrefabs) {
        if (row && !row->object()->isDestroyed())
            all.push_back(row->object());
    }
    return all;
}

PoolPrefab* PooledList::freeRow()
{
    const auto isFree = [](PoolPrefab* row) { return row && row->m_index < 0 && !row->object()->isDestroyed(); };
    const auto found = std::find_if(poolPrefabs.begin(), poolPrefabs.end(), isFree);
    if (found != poolPrefabs.end())
        return *found;
    // Without a free row a whole batch is made, at least one. As poolSize then becomes the total,
    // batches double: 5 rows, 5 more, then 10 more.
    const std::size_t before = poolPrefabs.size();
    for (int i = 0, n = std::max(1, poolSize); i < n; ++i) {
        const auto prepare = [&](Engine::Behaviour* object) {
            PoolPrefab* const row = makeMark();
            object->addComponent(row);
            object->setActive(false);
            // Rows hang from their upper edge, unless the layout decides otherwise.
            if (object->pivot() == QPointF(0.5, 0.5))
                object->setPivot(QPointF(0.5, 1));
            row->m_view = object->get<IDisposable>();
            poolPrefabs.push_back(row);
        };
        Engine::Scene::instance().copy(prefab, scroll()->content, Engine::Scene::As::LastChild, prepare);
    }
    poolSize = int(poolPrefabs.size());
    // The first of the new batch, or null when no copy was made; spawn() then shows nothing.
    return before < poolPrefabs.size() ? poolPrefabs[before].data() : nullptr;
}

}  // namespace UI
