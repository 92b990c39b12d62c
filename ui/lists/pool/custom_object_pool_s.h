#pragma once
#include "ui/lists/pool/pooled_list.h"

namespace UI {

// One row as the list knows it. Callers derive their items from it.
struct IPoolDataS {
    virtual ~IPoolDataS() = default;

    int PoolElementIndex = 0;  // by the list
};

class PoolPrefabS : public PoolPrefab, public IPoolDataS {
public:
    using PoolPrefab::PoolPrefab;
    void Setup(int poolElementIndex) { PoolElementIndex = poolElementIndex; }
};

// A list with rows of one height, which it places itself. It can open at any row, keep its place while its items are
// replaced, and grow at its end. In the `components` of a CustomScrollRect.
class CustomObjectPoolS : public UI::PooledList {
    Q_OBJECT
    QML_ELEMENT

public:
    using Items = std::vector<std::shared_ptr<IPoolDataS>>;
    using Filler = std::function<void(Engine::Behaviour* row, IPoolDataS& item)>;
    using PooledList::PooledList;

    // Of each row that scrolls out of view.
    Engine::Event<Engine::Behaviour*, IPoolDataS&> OnDeactivateSinglePoolElement;

    ScrollRect* ScrollRectElement() { return scroll(); }
    const Engine::Template& Prefab() const { return prefab; }
    std::vector<Engine::Behaviour*> GetElements() const { return rows(); }

    // Without a height it is that of the template.
    void SetPoolElement(const Engine::Template& poolElement, int size, double elementHeight = 0);
    // Room below the rows, from the next Setup() on.
    void SetContentHeightOffset(double offset) { contentHeightOffset = offset; }

    void Setup(const Items& items, const Filler& fill);
    // With this row at the top of the view.
    void Setup(const Items& items, const Filler& fill, int cursorPosition);
    void SetupWithCurrentScrollPosition(const Items& items, const Filler& fill);
    void AppendData(const Items& items);
    void Clear();
    // The content stays where it is.
    void ReturnAllToPool();

    qint64 CountDataElements() const { return qint64(poolElementsData.size()); }
    // The row at the top of the view.
    int GetCursorPosition();
    int GetAmountOfVisibleElementsInViewport() const;

protected:
    void pool() override;
    PoolPrefab* makeMark() const override { return new PoolPrefabS; }
    bool canShow(int index) const override;
    void fill(PoolPrefab& row, int index) override;
    double positionOf(int index) const override { return -poolElementHeight * index; }
    void tellDeactivated(Engine::Behaviour* row, int index) override;

private:
    void showFirst();

    Items poolElementsData;
    Filler callbackOnSpawn;
    double poolElementHeight = 1;
    double contentHeightOffset = 0;
};

}  // namespace UI
