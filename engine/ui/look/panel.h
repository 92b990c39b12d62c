/*
 * Holds the look of a rounded surface and offers it to QML as properties. The setters pass through
 * change(), which stores a new value and schedules a redraw; the builders then read the fields
 * when the mesh is made. Corner radii and colours sit in arrays indexed by Corner, and the
 * properties for sides are shorthands that write two entries. Nothing is clamped on setting:
 * limits that depend on the size are applied where the shape is used.
 */
#pragma once
#include "engine/ui/look/image.h"

namespace Engine {

// A surface with round corners, a gradient, a border and a soft shadow, all smooth at every size and drawn at once.
// With a sprite it shows the picture in the same shape. A horizontal or vertical fill keeps its corners round.
class Panel : public Engine::Image {
    Q_OBJECT
    QML_ELEMENT
    // All corners; one that is set by itself keeps its own.
    Q_PROPERTY(qreal radius READ radius WRITE setRadius FINAL)
    Q_PROPERTY(qreal radiusTopLeft READ radiusTopLeft WRITE setRadiusTopLeft FINAL)
    Q_PROPERTY(qreal radiusTopRight READ radiusTopRight WRITE setRadiusTopRight FINAL)
    Q_PROPERTY(qreal radiusBottomLeft READ radiusBottomLeft WRITE setRadiusBottomLeft FINAL)
    Q_PROPERTY(qreal radiusBottomRight READ radiusBottomRight WRITE setRadiusBottomRight FINAL)
    // The colour at the sides or corners, multiplied by `color`. A side sets its two corners.
    Q_PROPERTY(QColor colorTop READ colorTopLeft WRITE setColorTop FINAL)
    Q_PROPERTY(QColor colorBottom READ colorBottomLeft WRITE setColorBottom FINAL)
    Q_PROPERTY(QColor colorLeft READ colorTopLeft WRITE setColorLeft FINAL)
    Q_PROPERTY(QColor colorRight READ colorTopRight WRITE setColorRight FINAL)
    Q_PROPERTY(QColor colorTopLeft READ colorTopLeft WRITE setColorTopLeft FINAL)
    Q_PROPERTY(QColor colorTopRight READ colorTopRight WRITE setColorTopRight FINAL)
    Q_PROPERTY(QColor colorBottomLeft READ colorBottomLeft WRITE setColorBottomLeft FINAL)
    Q_PROPERTY(QColor colorBottomRight READ colorBottomRight WRITE setColorBottomRight FINAL)
    Q_PROPERTY(qreal borderWidth READ borderWidth WRITE setBorderWidth FINAL)
    Q_PROPERTY(QColor borderColor READ borderColor WRITE setBorderColor FINAL)
    // Only the border is drawn.
    Q_PROPERTY(bool hollow READ isHollow WRITE setHollow FINAL)
    // How far the shadow reaches, and how far it has moved down.
    Q_PROPERTY(qreal shadow READ shadow WRITE setShadow FINAL)
    Q_PROPERTY(qreal shadowDrop READ shadowDrop WRITE setShadowDrop FINAL)
    Q_PROPERTY(QColor shadowColor READ shadowColor WRITE setShadowColor FINAL)

public:
    // The order matters: it indexes both arrays, matches the radii of RoundedRect, and
    // catchesPointer() computes it as right + 2 * low.
    enum Corner { TopLeft, TopRight, BottomLeft, BottomRight };

    explicit Panel(QQuickItem* parent = nullptr);

    qreal radius() const { return m_radius; }
    // A negative entry means that the corner follows the common radius. Zero is a value of its
    // own: with radius 12, a corner set to 0 is square, and set to -1 it is back at 12.
    qreal cornerRadius(Corner corner) const { return m_corners[corner] < 0 ? m_radius : m_corners[corner]; }
    qreal radiusTopLeft() const { return cornerRadius(TopLeft); }
    qreal radiusTopRight() const { return cornerRadius(TopRight); }
    qreal radiusBottomLeft() const { return cornerRadius(BottomLeft); }
    qreal radiusBottomRight() const { return cornerRadius(BottomRight); }
    // Leaves the corners' own values alone, whichever was set first.
    void setRadius(qreal radius) { change(m_radius, radius); }
    void setCornerRadius(Corner corner, qreal radius) { change(m_corners[corner], radius); }
    void setRadiusTopLeft(qreal radius) { setCornerRadius(TopLeft, radius); }
    void setRadiusTopRight(qreal radius) { setCornerRadius(TopRight, radius); }
    void setRadiusBottomLeft(qreal radius) { setCornerRadius(BottomLeft, radius); }
    void setRadiusBottomRight(qreal radius) { setCornerRadius(BottomRight, radius); }

    QColor cornerColor(Corner corner) const { return m_colors[corner]; }
    void setCornerColor(Corner corner, const QColor& color) { change(m_colors[corner], color); }
    // Also what colorTop and colorLeft read, so once the corners differ those two tell only about
    // this one.
    QColor colorTopLeft() const { return m_colors[TopLeft]; }
    QColor colorTopRight() const { return m_colors[TopRight]; }
    QColor colorBottomLeft() const { return m_colors[BottomLeft]; }
    QColor colorBottomRight() const { return m_colors[BottomRight]; }
    void setColorTopLeft(const QColor& color) { setCornerColor(TopLeft, color); }
    void setColorTopRight(const QColor& color) { setCornerColor(TopRight, color); }
    void setColorBottomLeft(const QColor& color) { setCornerColor(BottomLeft, color); }
    void setColorBottomRight(const QColor& color) { setCornerColor(BottomRight, color); }
    // Sides overlap in a corner, and the later call wins: setColorTop() and then setColorLeft()
    // leave the top left corner with the left colour.
    void setColorTop(const QColor& color) { setColors(TopLeft, TopRight, color); }
    void setColorBottom(const QColor& color) { setColors(BottomLeft, BottomRight, color); }
    void setColorLeft(const QColor& color) { setColors(TopLeft, BottomLeft, color); }
    void setColorRight(const QColor& color) { setColors(TopRight, BottomRight, color); }

    qreal borderWidth() const { return m_borderWidth; }
    void setBorderWidth(qreal width) { change(m_borderWidth, width); }
    QColor borderColor() const { return m_borderColor; }
    void setBorderColor(const QColor& color) { change(m_borderColor, color); }
    bool isHollow() const { return m_hollow; }
    // A hollow panel also loses its shadow, but it still catches the pointer over its whole shape.
    void setHollow(bool hollow) { change(m_hollow, hollow); }
    qreal shadow() const { return m_shadow; }
    void setShadow(qreal reach) { change(m_shadow, reach); }
    qreal shadowDrop() const { return m_shadowDrop; }
    void setShadowDrop(qreal drop) { change(m_shadowDrop, drop); }
    QColor shadowColor() const { return m_shadowColor; }
    void setShadowColor(const QColor& color) { change(m_shadowColor, color); }

    // Only inside the round corners.
    bool catchesPointer(const QPointF& local) const override;
    // Follows the fill and the corner radii but not the colours, the border or `hollow`, so a
    // hollow panel masks with its full shape.
    void buildMask(Mesh& mesh) const override;

protected:
    void buildMesh(Mesh& mesh) const override;

private:
    // Setting an equal value again asks for no redraw. A new field that affects the drawing should
    // be set through here, or the old picture stays until something else calls update().
    template <class T>
    void change(T& member, const T& value)
    {
        if (member == value)
            return;
        member = value;
        update();
    }
    // What a linear fill leaves of an area.
    QRectF filled(QRectF area) const;
    // Writes through setCornerColor(), so each corner is compared by itself and an unchanged one
    // asks for nothing.
    void setColors(Corner a, Corner b, const QColor& color)
    {
        setCornerColor(a, color);
        setCornerColor(b, color);
    }

    // -1 stands for "not set"; see cornerRadius().
    std::array<qreal, 4> m_corners{-1, -1, -1, -1};
    // White is neutral when multiplied by `color`, so a panel without a gradient simply shows
    // `color`.
    std::array<QColor, 4> m_colors{Qt::white, Qt::white, Qt::white, Qt::white};
    QColor m_borderColor{0xD8, 0xE1, 0xF0};
    QColor m_shadowColor{20, 33, 61, 46};
    // Kept as given, even when larger than the panel: the mesh and the pointer test limit it to
    // half the shorter side, so a very large value gives fully round ends at any size. It also
    // sets the least length of a linear fill.
    qreal m_radius = 0;
    qreal m_borderWidth = 0;
    // Zero means no shadow, whatever its colour and drop.
    qreal m_shadow = 0;
    // Added to y, which grows downward, so a negative drop moves the shadow up.
    qreal m_shadowDrop = 0;
    bool m_hollow = false;
};

}  // namespace Engine
