#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/layout/groups.h"
#include "engine/ui/layout/layout_element.h"

#include <functional>

namespace UI {

// Sizes a grid and its cells by the room there is and the number of items. In the `components` list of an object that
// also has a GridGroup and a LayoutElement. It counts anew at the end of a frame in which it started, got another count
// or was asked to; another size of the screen alone does not do it.
class GridSizeFitter : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    // Whether the room is no longer than the constraint of its direction.
    Q_PROPERTY(bool toggleConstraint MEMBER toggleConstraint FINAL)
    Q_PROPERTY(float widthConstraint MEMBER widthConstraint FINAL)
    Q_PROPERTY(float heightConstraint MEMBER heightConstraint FINAL)
    // An item as it is laid out: its sides' ratio, and the cell's side that nothing else decides.
    OPTIONAL_PART(Engine::Behaviour, item)
    Q_PROPERTY(bool keepCellAspectRatio MEMBER keepCellAspectRatio FINAL)
    // Taken off the width.
    Q_PROPERTY(int totalMargins MEMBER totalMargins FINAL)
    // Whether the room is that of the whole canvas, and not that of the parent.
    Q_PROPERTY(bool useRoot MEMBER useRoot FINAL)

public:
    using Engine::Behaviour::Behaviour;

    int ItemsCount() const { return itemsCount; }
    void SetItemsCount(int count);
    void SetGridAndCellSizes();
    std::function<void()> OnRecalculated;

protected:
    void onStarted() override;

private:
    void recalculate();

    bool toggleConstraint = false;
    float widthConstraint = 0;
    float heightConstraint = 0;
    int itemsCount = 0;
    bool keepCellAspectRatio = false;
    int totalMargins = 0;
    bool useRoot = true;
};

}  // namespace UI
