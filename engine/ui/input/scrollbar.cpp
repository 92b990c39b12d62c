/*
 * Turns a scroll position into the handle's anchors, and a drag back into a position. The drag
 * only raises onDragged; the handle moves when show() is called again.
 */
#include "engine/ui/input/scrollbar.h"

namespace Engine {

void Scrollbar::show(double position, double seen)
{
    m_position = std::clamp(position, 0.0, 1.0);
    m_seen = std::clamp(seen, 0.08, 1.0);
    if (!handle)
        return;
    // At position 0.25 with 0.4 seen, the handle spans 0.15 to 0.55 of the bar.
    const double from = m_position * (1 - m_seen);
    RectPlace place = handle->place();
    if (m_vertical) {
        place.anchorMin.setY(from);
        place.anchorMax.setY(from + m_seen);
        place.offsetMin.setY(0);
        place.offsetMax.setY(0);
    } else {
        place.anchorMin.setX(from);
        place.anchorMax.setX(from + m_seen);
        place.offsetMin.setX(0);
        place.offsetMax.setX(0);
    }
    handle->setPlace(place);
}

double Scrollbar::along(const QPointF& screen) const
{
    const QPointF fromPivot = fromScreen(screen);
    const double place = m_vertical ? fromPivot.y() / std::max(1.0, height()) + pivot().y()
                                    : fromPivot.x() / std::max(1.0, width()) + pivot().x();
    // The inverse of show() for the handle's middle: 0.35 gives (0.35 - 0.2) / 0.6 = 0.25. A
    // handle that fills the bar leaves nothing to divide by.
    return m_seen < 1 ? (place - m_seen / 2) / (1 - m_seen) : 0;
}

// Measured where the finger went down, so the handle does not jump when the drag begins.
void Scrollbar::onBeginDrag(const PointerEvent& event) { m_grip = along(event.pressPosition) - m_position; }
void Scrollbar::onDrag(const PointerEvent& event)
{
    onDragged.raise(std::clamp(along(event.position) - m_grip, 0.0, 1.0));
}

}  // namespace Engine
