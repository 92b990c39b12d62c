#pragma once
#include "engine/object/layout_part.h"
#include "engine/reactive/event.h"
#include "engine/ui/input/pointer.h"
#include "engine/ui/surface.h"

namespace Engine {

// Shows which part of a scroll view's content is seen, and moves it when its handle is dragged.
class Scrollbar : public Engine::Behaviour, public PointerSurface, public DragReceiver {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool vertical MEMBER m_vertical FINAL)
    LAYOUT_PART(Engine::Behaviour, handle)  // a child

public:
    using Behaviour::Behaviour;

    Event<double> onDragged;  // the normalised position: 0 left or below, 1 right or above

    // The normalised position, and how much of the content is seen.
    void show(double position, double seen);

    bool catchesPointer(const QPointF& local) const override { return contains(local); }
    void onBeginDrag(const PointerEvent& event) override;
    void onDrag(const PointerEvent& event) override;

private:
    double along(const QPointF& screen) const;

    bool m_vertical = true;
    double m_position = 0;
    double m_seen = 1;
    double m_grip = 0;
};

}  // namespace Engine
