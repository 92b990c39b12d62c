#pragma once
#include "ui/lists/pool/pooled_list.h"

namespace UI {

// One row as the list knows it. Callers derive their items from it.
struct IPoolDataD {
    virtual ~IPoolDataD() = default;

    QString PoolElementId;  // unique within the list
    double PrefabHeight = 0;
    double PrefabVerticalPosition = 0;  // 0 or negative: each row lies below the one before it
};

class PoolPrefabD : public PoolPrefab, public IPoolDataD {
public:
    using PoolPrefab::PoolPrefab;
    void Setup(const QString& id, double height, double verticalPosition);
};

// A list with rows of any heights. The caller lays it out: it gives each item an id, a height and a position, and fills
// a row whenever its item comes into view. In the `components` of a CustomScrollRect, or as the layout RowList.
//
//     list->SetPoolElement(rowTemplate, 10);   // once
//     list->Setup(items, [](Engine::Behaviour* row, const VenueItem& item) { row->get<VenueRow>()->SetData(item); });
//
// Setup() removes those who listen to the scroll view's movement; they add themselves again after it.
class CustomObjectPoolD : public UI::PooledList {
    Q_OBJECT
    QML_ELEMENT

public:
    using Items = std::vector<std::shared_ptr<IPoolDataD>>;
    using Filler = std::function<void(Engine::Behaviour* row, IPoolDataD& item)>;
    using PooledList::PooledList;

    // Of each row that scrolls out of view.
    Engine::Event<Engine::Behaviour*, IPoolDataD&> OnDeactivateSinglePoolElement;

    ScrollRect* ScrollRectElement() { return scroll(); }
    void SetPoolElement(const Engine::Template& poolElement, int size);

    // Without items the rows stay as they are; Clear() empties the list.
    void Setup(const Items& dataList, Filler callbackOnSpawn);
    template <class Item, class F>
    void Setup(const std::vector<std::shared_ptr<Item>>& dataList, F callbackOnSpawn)
    {
        const Filler filler = [fill = std::move(callbackOnSpawn)](Engine::Behaviour* row, IPoolDataD& item) {
            fill(row, static_cast<Item&>(item));
        };
        Setup(Items(dataList.begin(), dataList.end()), filler);
    }
    // For a reload that brings the same ids at the same places: the rows show the new items through the filler of the
    // last Setup(), and a tap or a fling that has begun goes on. False, with nothing changed, for any other items.
    bool Refill(const Items& dataList);
    void Clear();
    // Back at its top, and without rows.
    void ReturnAllToPool();

protected:
    void pool() override;
    PoolPrefab* makeMark() const override { return new PoolPrefabD; }
    bool canShow(int index) const override;
    void fill(PoolPrefab& row, int index) override;
    double positionOf(int index) const override { return item(index).PrefabVerticalPosition; }
    void tellDeactivated(Engine::Behaviour* row, int index) override;

private:
    IPoolDataD& item(int index) const { return *poolElementsData[std::size_t(index)]; }
    int lastIndex() const { return int(poolElementsData.size()) - 1; }
    // Below the upper end of the content.
    double top(int index) const { return std::abs(item(index).PrefabVerticalPosition); }
    double bottom(int index) const { return top(index) + item(index).PrefabHeight; }
    void showFirst();

    Items poolElementsData;
    Filler callbackOnSpawn;
    double scrollPosition = 0;
};

}  // namespace UI
