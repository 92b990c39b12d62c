/*
 * Turns a panel's shape, colours and fill into vertices, and decides which points count as inside
 * it. Both builders first cut the area down with filled() for a linear fill, then hand it to
 * addRounded(), whose callback colours each vertex. A radial fill instead goes through cutToFill()
 * once the vertices are in the mesh. Pointer tests use the same corner radii but not the fill.
 */
#include "engine/ui/look/panel.h"

#include "engine/ui/look/rounded_mesh.h"

namespace Engine {
namespace {

QColor mixed(const QColor& a, const QColor& b, qreal t)
{
    // At t = 0 this gives `from` and at t = 1 `to`; alpha is mixed in the same way as the colours.
    const auto mix = [t](float from, float to) { return float(from + (to - from) * t); };
    return QColor::fromRgbF(mix(a.redF(), b.redF()), mix(a.greenF(), b.greenF()), mix(a.blueF(), b.blueF()),
                            mix(a.alphaF(), b.alphaF()));
}

}  // namespace

Panel::Panel(QQuickItem* parent) : Image(parent) {}

bool Panel::catchesPointer(const QPointF& local) const
{
    // The base class can still refuse a point; the corners only narrow down what it accepts.
    if (!Image::catchesPointer(local))
        return false;
    // The two flags build the index in the order of Corner: right and low gives 1 + 2 = 3,
    // BottomRight.
    const bool right = local.x() > width() / 2;
    const bool low = local.y() > height() / 2;
    const qreal radius = std::min({cornerRadius(Corner(right + 2 * low)), width() / 2, height() / 2});
    // x and y tell how far the point lies past the centre of the corner's circle, towards the
    // corner. If either is not positive, the point is outside the corner's square and counts as
    // inside the panel. With radius 10, the point (2, 2) gives 8 and 8, and 128 > 100 is a miss;
    // (4, 4) gives 72 and is caught.
    const qreal x = radius - (right ? width() - local.x() : local.x());
    const qreal y = radius - (low ? height() - local.y() : local.y());
    return x <= 0 || y <= 0 || x * x + y * y <= radius * radius;
}

QRectF Panel::filled(QRectF area) const
{
    const bool across = fillMethod() == Horizontal;
    if ((!across && fillMethod() != Vertical) || fillAmount() >= 1)
        return area;
    if (fillAmount() <= 0)
        return {};
    // Never shorter than its round ends.
    const qreal least = std::min({2 * m_radius, area.width(), area.height()});
    // A bar of 200 by 20 with radius 10, filled to 0.05, would be 10 long but becomes 20.
    const qreal length = std::max((across ? area.width() : area.height()) * fillAmount(), least);
    if (across && fillOrigin() == FromRight)
        area.setLeft(area.right() - length);
    else if (across)
        area.setWidth(length);
    else if (fillOrigin() == FromTop)
        area.setHeight(length);
    else
        area.setTop(area.bottom() - length);
    return area;
}

void Panel::buildMask(Mesh& mesh) const
{
    const QRectF area = filled(QRectF(QPointF(0, 0), size()));
    if (area.isEmpty())
        return;
    addRounded(mesh, {area, {radiusTopLeft(), radiusTopRight(), radiusBottomLeft(), radiusBottomRight()}},
               [](Vertex& vertex) {
                   // White and opaque, so the panel's own colours and transparency don't weaken
                   // the mask.
                   vertex.fill = {255, 255, 255, 255};
               });
    if (fillMethod() == Radial)
        cutToFill(mesh, area);
}

void Panel::buildMesh(Mesh& mesh) const
{
    const auto [whole, source] = span();
    const QRectF area = filled(whole);
    if (area.isEmpty() || color().alpha() == 0)
        return;
    // White with the panel's alpha: shadow and border fade along with the panel but don't take on
    // its tint.
    const QColor faded(255, 255, 255, color().alpha());
    RoundedRect shape{area, {radiusTopLeft(), radiusTopRight(), radiusBottomLeft(), radiusBottomRight()}};
    // The shadow goes into the mesh before the surface, so that it lies beneath it.
    if (m_shadow > 0 && m_shadowColor.alpha() > 0 && !m_hollow) {
        const auto dark = packed(m_shadowColor, faded);
        RoundedRect below = shape;
        below.rect.translate(0, m_shadowDrop);
        below.softness = m_shadow;
        addRounded(mesh, below, [&](Vertex& vertex) { vertex.fill = dark; });
    }
    shape.border = m_borderWidth;
    shape.line = packed(m_borderColor, faded);
    addRounded(mesh, shape, [&](Vertex& vertex) {
        // Measured against the whole area, not the filled part, so a fill uncovers the picture and
        // gradient instead of squeezing them: at half fill the right end shows the middle of the
        // gradient. The clamp is for the vertices that addRounded() puts beyond the edge. An empty
        // area has returned above, so neither division is by zero.
        const qreal x = std::clamp((vertex.x - whole.x()) / whole.width(), 0.0, 1.0);
        const qreal y = std::clamp((vertex.y - whole.y()) / whole.height(), 0.0, 1.0);
        vertex.u = float(source.x() + x * source.width());
        vertex.v = float(source.y() + y * source.height());
        if (m_hollow)
            return;
        // Mixes along the top and the bottom first, then between the two by height.
        const QColor top = mixed(m_colors[TopLeft], m_colors[TopRight], x);
        const QColor bottom = mixed(m_colors[BottomLeft], m_colors[BottomRight], x);
        vertex.fill = packed(mixed(top, bottom, y), color());
    });
    if (fillMethod() == Radial)
        cutToFill(mesh, area);
}

}  // namespace Engine
