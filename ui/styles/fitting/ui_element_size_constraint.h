/*
 * Declares a per-frame size limiter whose limits, axes and target rectangle are set from the
 * layout.
 */
#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/layout/canvas.h"

namespace UI {

// Keeps a rectangle between its smallest and its largest size, whoever changes it.
class UIElementSizeConstraint : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, rectTransform)
    Q_PROPERTY(float widthConstraint MEMBER widthConstraint FINAL)
    Q_PROPERTY(float heightConstraint MEMBER heightConstraint FINAL)
    Q_PROPERTY(float minWidthConstraint MEMBER minWidthConstraint FINAL)
    Q_PROPERTY(float minHeightConstraint MEMBER minHeightConstraint FINAL)
    Q_PROPERTY(ConformAxis conformAxis MEMBER conformAxis FINAL)

public:
    // Tested by exclusion: Both passes the width check, not being Vertical, and the height check,
    // not being Horizontal.
    enum ConformAxis { Horizontal = 0, Vertical = 1, Both = 2 };
    Q_ENUM(ConformAxis)

    using Engine::Behaviour::Behaviour;
    void UpdateConstraint();

protected:
    void onCreated() override;
    void onFrame(float frameTime) override;

private:
    // In whole pixels of the screen.
    QSizeF alignedSize() const;

    // Zero is a limit like any other: with this left at 0, a width of 200 on a conforming axis
    // becomes 0.
    float widthConstraint = 0;
    float heightConstraint = 0;
    float minWidthConstraint = 0;
    float minHeightConstraint = 0;
    ConformAxis conformAxis = Horizontal;
    QSizeF _lastElementSize{0, 0};
};

}  // namespace UI
