#pragma once
#include "engine/object/scene.h"
#include "ui/lists/scroll/custom_scroll_rect.h"

namespace UI {

// For row views that hold something which must end when their row goes back to the pool.
class IDisposable {
public:
    virtual ~IDisposable() = default;
    virtual void Dispose() = 0;
};

// The mark that a list puts on each of its row objects.
class PoolPrefab : public Engine::Behaviour {
public:
    using Behaviour::Behaviour;

    // Lives as long as the row shows its present item. What may come late (answers, pictures, timers) hangs on it.
    const Engine::Owner* Showing() const { return m_showing.get(); }

private:
    friend class PooledList;
    std::unique_ptr<Engine::Owner> m_showing;
    IDisposable* m_view = nullptr;
    int m_index = -1;  // of the item, while it shows one
};

// What both kinds of lists are made of: items by index, and row objects for those in view.
//
// However long a list is, it has row objects for what is in view and no others. A row that leaves goes back to the
// pool: its view is disposed and its object disabled, so whatever is bound to either ends, and the next item finds it
// free. Rows follow every movement of the scroll view; items may be replaced at any time, also while a row is being
// filled.
class PooledList : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Use one of the lists")

public:
    using ScrollRect = CustomScrollRect;
    using Behaviour::Behaviour;

    // With the number of items, each time they are replaced; 0 when there is nothing to show.
    Engine::Event<int> OnSpawned;

    // Rows that exist above and below the view.
    void SetPrefabsOffset(int offsetPrefabs) { offsetFirstPrefab = offsetLastPrefab = offsetPrefabs; }

protected:
    void onCreated() override;

    // On the same object.
    ScrollRect* scroll();
    double scrolled() { return scroll()->content->anchoredPosition().y(); }
    void setContentHeight(double height);
    void scrollTo(double y);
    // Measures the view; false, with an error in the log, when rows cannot be shown.
    bool isReady();
    // A movement of the scroll view or a change of its size, except its last crawl, which is ended here.
    void onScrolled(const QPointF& normalizedPosition);

    // The rows of these items exist, and no others.
    void showRange(int first, int last);
    // Fills the rows in view again. They stay shown, so a finger that is on one keeps it.
    void refillRows();
    void forgetRange();
    void returnRows();
    // All row objects ever made, in that order.
    std::vector<Engine::Behaviour*> rows() const;
    template <class Mark, class F>
    bool anyShown(const F& matches) const
    {
        return std::any_of(poolPrefabs.begin(), poolPrefabs.end(), [&](PoolPrefab* row) {
            return row && row->m_index >= 0 && matches(*static_cast<Mark*>(row));
        });
    }

    virtual void pool() = 0;
    virtual PoolPrefab* makeMark() const = 0;
    // False, with a warning in the log, when another row shows it already.
    virtual bool canShow(int index) const = 0;
    virtual void fill(PoolPrefab& row, int index) = 0;
    virtual double positionOf(int index) const = 0;
    virtual void tellDeactivated(Engine::Behaviour* row, int index) = 0;

    Engine::Template prefab;
    int poolSize = 0;  // how many rows are made when none is free
    int offsetFirstPrefab = 0;
    int offsetLastPrefab = 0;
    double viewportHeight = 0;
    int firstVisibleElementIndex = 0;
    int lastVisibleElementIndex = -1;

private:
    void spawn(int index);
    void show(PoolPrefab& row, int index);
    void giveBack(PoolPrefab& row);
    PoolPrefab* freeRow();

    Engine::Ref<ScrollRect> scrollRect;
    std::vector<QPointer<PoolPrefab>> poolPrefabs;
    int replacements = 0;  // counts the replacements of what is shown
};

}  // namespace UI
