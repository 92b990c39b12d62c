/*
 * Checks a rectangle's size in each frame and, when it differs from the one last seen, clamps it
 * on the chosen axes.
 */
#include "ui/styles/fitting/ui_element_size_constraint.h"

#include "ui/styles/fitting/rect_size.h"

#include <cmath>

namespace UI {

void UIElementSizeConstraint::onCreated()
{
    Behaviour::onCreated();
    setTicking(true);
    UpdateConstraint();
}

void UIElementSizeConstraint::onFrame(float frameTime)
{
    Behaviour::onFrame(frameTime);
    if (!rectTransform)
        return;
    const QSizeF size = alignedSize();
    if (size == _lastElementSize)
        return;
    UpdateConstraint();
    // What is stored is the size from before the clamping. A width of 500 cut to 400 therefore
    // differs once more in the next frame, where the clamping finds nothing to do and 400 is
    // stored.
    _lastElementSize = size;
}

QSizeF UIElementSizeConstraint::alignedSize() const
{
    const qreal scale = Engine::Canvas::scaleFactor();
    const QSizeF size = rectTransform->rectSize();
    // At a scale of 3, 100.1 units are 300.3 pixels, rounded to 300 and so 100 units.
    return QSizeF(std::round(size.width() * scale), std::round(size.height() * scale)) / scale;
}

void UIElementSizeConstraint::UpdateConstraint()
{
    if (!rectTransform || !rectTransform->getAbove<Engine::Canvas>())
        return;
    const auto within = [](qreal length, qreal smallest, qreal largest) {
        return length < smallest ? smallest : length > largest ? largest : length;
    };
    const QSizeF size = alignedSize();
    QSizeF wanted = size;
    if (conformAxis != Vertical)
        wanted.setWidth(within(size.width(), minWidthConstraint, widthConstraint));
    if (conformAxis != Horizontal)
        wanted.setHeight(within(size.height(), minHeightConstraint, heightConstraint));
    if (wanted != size)
        setRectSize(rectTransform, wanted);
}

}  // namespace UI
