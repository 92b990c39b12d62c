#pragma once
#include <QPointF>
#include <QRectF>
#include <QSizeF>

namespace Engine {

// Where an object lies in its parent. y points upward: (0, 0) is the parent's lower left corner, (1, 1) its upper
// right. The offsets are the distances of the object's lower left and upper right corners from the two anchors.
struct RectPlace {
    QPointF anchorMin{0, 1};
    QPointF anchorMax{0, 1};
    QPointF pivot{0.5, 0.5};
    QPointF offsetMin{0, 0};
    QPointF offsetMax{0, 0};

    // What is added to the size of the anchored part of the parent.
    QSizeF sizeDelta() const { return {offsetMax.x() - offsetMin.x(), offsetMax.y() - offsetMin.y()}; }
    void setSizeDelta(const QSizeF& size);
    // The pivot's distance from the same point of the anchored part of the parent.
    QPointF anchoredPosition() const;
    void setAnchoredPosition(const QPointF& position);
    void setPivot(const QPointF& value);

    // The rectangle in the parent with y upward, and the place with these anchors that gives a rectangle.
    QRectF rectIn(const QSizeF& parent) const;
    void setRectIn(const QSizeF& parent, const QRectF& rect);

    friend bool operator==(const RectPlace&, const RectPlace&) = default;
};

}  // namespace Engine
