/*
 * Turns anchors and offsets into a rectangle and back. Size and position are not stored but
 * derived from the two offsets, so their setters shift the offsets.
 */
#include "engine/object/rect.h"

namespace Engine {

void RectPlace::setSizeDelta(const QSizeF& size)
{
    const QSizeF old = sizeDelta();
    const QPointF grown(size.width() - old.width(), size.height() - old.height());
    // The pivot point stays put while the edges move. With pivot x 0.25, a width grown by 40 moves
    // the left edge by -10 and the right one by +30.
    offsetMin -= QPointF(grown.x() * pivot.x(), grown.y() * pivot.y());
    offsetMax += QPointF(grown.x() * (1 - pivot.x()), grown.y() * (1 - pivot.y()));
}

QPointF RectPlace::anchoredPosition() const
{
    const QSizeF size = sizeDelta();
    return offsetMin + QPointF(size.width() * pivot.x(), size.height() * pivot.y());
}

void RectPlace::setAnchoredPosition(const QPointF& position)
{
    const QPointF moved = position - anchoredPosition();
    offsetMin += moved;
    offsetMax += moved;
}

void RectPlace::setPivot(const QPointF& value) { pivot = value; }

QRectF RectPlace::rectIn(const QSizeF& parent) const
{
    const QPointF low(anchorMin.x() * parent.width() + offsetMin.x(), anchorMin.y() * parent.height() + offsetMin.y());
    const QPointF high(anchorMax.x() * parent.width() + offsetMax.x(), anchorMax.y() * parent.height() + offsetMax.y());
    return QRectF(low, high);
}

void RectPlace::setRectIn(const QSizeF& parent, const QRectF& rect)
{
    // With y upward, topLeft() is the low corner and bottomRight() the high one, so they pair with
    // the min and max anchors.
    offsetMin = rect.topLeft() - QPointF(anchorMin.x() * parent.width(), anchorMin.y() * parent.height());
    offsetMax = rect.bottomRight() - QPointF(anchorMax.x() * parent.width(), anchorMax.y() * parent.height());
}

}  // namespace Engine
