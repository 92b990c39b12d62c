#pragma once
#include "engine/reactive/event.h"
#include "engine/ui/input/outer_drag.h"
#include "engine/ui/input/scrollbar.h"

namespace Engine {

// Moves its content under the finger, lets it glide on, and draws it back from beyond its ends.
//
// Positions are those of the game: content's anchored position, y upward. The content hangs from its upper left corner,
// unless the layout gives it another pivot than the middle; then its anchored y is 0 at the top. onValueChanged comes
// once for each frame in which the content has moved or changed its size, whoever did it; rows may be exchanged and the
// content resized inside it.
class ScrollView : public Engine::Behaviour, public PointerSurface, public DragReceiver, public WheelReceiver {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool horizontal MEMBER horizontal FINAL)
    Q_PROPERTY(bool vertical MEMBER vertical FINAL)
    Q_PROPERTY(MovementType movementType MEMBER movementType FINAL)
    Q_PROPERTY(double elasticity MEMBER elasticity FINAL)  // seconds of the way back
    Q_PROPERTY(bool inertia MEMBER inertia FINAL)
    Q_PROPERTY(double decelerationRate MEMBER decelerationRate FINAL)    // of the speed, what is left after a second
    Q_PROPERTY(double scrollSensitivity MEMBER scrollSensitivity FINAL)  // of the wheel
    Q_PROPERTY(BarVisibility horizontalScrollbarVisibility MEMBER horizontalScrollbarVisibility FINAL)
    Q_PROPERTY(BarVisibility verticalScrollbarVisibility MEMBER verticalScrollbarVisibility FINAL)
    Q_PROPERTY(double horizontalScrollbarSpacing MEMBER horizontalScrollbarSpacing FINAL)
    Q_PROPERTY(double verticalScrollbarSpacing MEMBER verticalScrollbarSpacing FINAL)
    // Hands drags that go across its only direction to the scroll view around it.
    Q_PROPERTY(bool passesCrossingDrags MEMBER passesCrossingDrags FINAL)
    // Can be dragged between its rows too.
    Q_PROPERTY(bool catchesPointers MEMBER catchesPointers FINAL)
    LAYOUT_PART(Engine::Behaviour, content)
    OPTIONAL_PART(Engine::Behaviour, viewport)  // by default the object itself
    OPTIONAL_PART(Engine::Scrollbar, horizontalScrollbar)
    OPTIONAL_PART(Engine::Scrollbar, verticalScrollbar)

public:
    enum MovementType { Unrestricted, Elastic, Clamped };
    Q_ENUM(MovementType)
    enum BarVisibility { Permanent, AutoHide, AutoHideAndExpandViewport };
    Q_ENUM(BarVisibility)

    using Behaviour::Behaviour;

    bool horizontal = true;
    bool vertical = true;
    MovementType movementType = Elastic;
    double elasticity = 0.1;
    bool inertia = true;
    double decelerationRate = 0.135;
    double scrollSensitivity = 1;
    BarVisibility horizontalScrollbarVisibility = Permanent;
    BarVisibility verticalScrollbarVisibility = Permanent;
    double horizontalScrollbarSpacing = 0;
    double verticalScrollbarSpacing = 0;
    bool passesCrossingDrags = true;
    bool catchesPointers = true;

    // With the normalised position.
    Event<const QPointF&> onValueChanged;

    // Units a second.
    QPointF velocity() const { return m_velocity; }
    void setVelocity(const QPointF& velocity) { m_velocity = velocity; }
    void stopMovement() { m_velocity = QPointF(); }
    bool isDragging() const { return m_dragging; }

    // Left 0, right 1; bottom 0, top 1. Setting it ends the movement on that axis.
    double horizontalNormalizedPosition() const;
    double verticalNormalizedPosition() const;
    QPointF normalizedPosition() const { return {horizontalNormalizedPosition(), verticalNormalizedPosition()}; }
    void setHorizontalNormalizedPosition(double position);
    void setVerticalNormalizedPosition(double position);
    void setNormalizedPosition(const QPointF& position);

    bool catchesPointer(const QPointF& local) const override { return catchesPointers && contains(local); }
    void onPossibleDrag(const PointerEvent& event) override;
    void onBeginDrag(const PointerEvent& event) override;
    void onDrag(const PointerEvent& event) override;
    void onEndDrag(const PointerEvent& event) override;
    void onWheel(const PointerEvent& event, const QPointF& notches) override;
    bool isGliding() const override;

protected:
    void onCreated() override;
    void onDisabled() override;
    void onLateFrame(float frameTime) override;
    // Seconds of the way back from beyond the ends.
    virtual double returnTime() const { return elasticity; }
    void setContentPosition(const QPointF& anchoredPosition);

private:
    // One axis of the view and of the content in it; the content is at least as large as the view.
    struct Range {
        double view = 0;  // its length; it begins at 0
        double low = 0;
        double high = 0;
        bool fits = false;  // the content is not larger than the view
        double beyond(double moved) const;
    };
    Range range(Qt::Orientation axis) const;
    QPointF beyond(const QPointF& moved) const;
    double normalized(Qt::Orientation axis) const;
    double shiftTo(Qt::Orientation axis, double normalized) const;
    void glide(double seconds);
    void showBars();
    QPointF inView(const PointerEvent& event) const;

    QPointF m_velocity;
    bool m_dragging = false;
    QPointF m_pointerStart;
    QPointF m_contentStart;
    // What was told last.
    QPointF m_toldPosition;
    QSizeF m_toldSize;
    QSizeF m_toldView;
    bool m_told = false;
    OuterDrag m_outer;
};

}  // namespace Engine
