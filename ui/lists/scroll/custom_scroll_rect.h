#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/input/scroll_view.h"
#include "ui/lists/scroll/drag_handler.h"

namespace UI {

// The scroll view of every list, tab strip and sheet. It stops when a finger rests on the screen, not when one
// touches it, and it can take the drags of another object for its own.
class CustomScrollRect : public Engine::ScrollView {
    Q_OBJECT
    QML_ELEMENT
    OPTIONAL_PART(UI::DragHandler, dragHandler)

public:
    // How much longer the way back from beyond an end takes while the wheel turns.
    static constexpr double scrollSpeed = 3;

    using ScrollView::ScrollView;

    // Asked before every step of a drag, with its movement; true swallows the step.
    std::function<bool(const QPointF& delta)> OnDragging;

    void onPossibleDrag(const Engine::PointerEvent& event) override;
    void onDrag(const Engine::PointerEvent& event) override;

protected:
    void onEnabled() override;
    void onDisabled() override;
    void onLateFrame(float frameTime) override;
    double returnTime() const override;

private:
    void followRelay(bool follow);
};

}  // namespace UI
