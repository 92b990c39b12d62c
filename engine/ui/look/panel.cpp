#include "panel.h"

#include "mesh.h"

namespace Engine {
namespace {

QColor mixed(const QColor& a, const QColor& b, qreal t)
{
    const auto mix = [t](float from, float to) { return float(from + (to - from) * t); };
    return QColor::fromRgbF(mix(a.redF(), b.redF()), mix(a.greenF(), b.greenF()), mix(a.blueF(), b.blueF()),
                            mix(a.alphaF(), b.alphaF()));
}

}  // namespace

Panel::Panel(QQuickItem* parent) : Image(parent) {}

bool Panel::catchesPointer(const QPointF& local) const
{
    if (!Image::catchesPointer(local))
        return false;
    const bool right = local.x() > width() / 2;
    const bool low = local.y() > height() / 2;
    const qreal radius = std::min({cornerRadius(Corner(right + 2 * low)), width() / 2, height() / 2});
    const qreal x = radius - (right ? width() - local.x() : local.x());
    const qreal y = radius - (low ? height() - local.y() : local.y());
    return x <= 0 || y <= 0 || x * x + y * y <= radius * radius;
}

void Panel::buildMesh(Mesh& mesh) const
{
    const auto [whole, source] = span();
    QRectF area = whole;
    const bool linear = fillMethod() == Horizontal || fillMethod() == Vertical;
    if (linear && fillAmount() <= 0)
        return;
    if (linear && fillAmount() < 1) {
        // Never shorter than its round ends.
        const bool across = fillMethod() == Horizontal;
        const qreal thickness = std::min(area.width(), area.height());
        const qreal least = std::min(2 * m_radius, thickness);
        const qreal length = std::max((across ? area.width() : area.height()) * fillAmount(), least);
        if (across && fillOrigin() == FromRight)
            area.setLeft(area.right() - length);
        else if (across)
            area.setWidth(length);
        else if (fillOrigin() == FromTop)
            area.setHeight(length);
        else
            area.setTop(area.bottom() - length);
    }
    if (area.isEmpty())
        return;

    const qreal roundest = std::min(area.width(), area.height()) / 2;
    const auto line = packed(m_borderColor);
    // Each quarter has its own corner. `grown`: how far the drawn surface reaches over the rectangle.
    const auto quarters = [&](const QRectF& rect, qreal grown, qreal softness, const auto& fillAt) {
        const QPointF centre = rect.center();
        for (int corner = 0; corner < 4; ++corner) {
            const qreal side = corner % 2 ? 1 : -1;
            const qreal level = corner / 2 ? 1 : -1;
            const QPointF outer(rect.width() / 2 + grown, rect.height() / 2 + grown);
            std::array<Vertex, 4> quad;
            for (int i = 0; i < 4; ++i) {
                Vertex& vertex = quad[std::size_t(i)];
                // Always from left to right and from top to bottom.
                const qreal x = (i % 2 == (side > 0 ? 1 : 0)) ? side * outer.x() : 0;
                const qreal y = (i / 2 == (level > 0 ? 1 : 0)) ? level * outer.y() : 0;
                vertex.x = float(centre.x() + x);
                vertex.y = float(centre.y() + y);
                vertex.fromCentreX = float(x);
                vertex.fromCentreY = float(y);
                vertex.halfWidth = float(rect.width() / 2);
                vertex.halfHeight = float(rect.height() / 2);
                vertex.radius = float(std::min(cornerRadius(Corner(corner)) + softness * 0.5, roundest));
                vertex.softness = float(softness);
                const QPointF share((vertex.x - whole.x()) / whole.width(), (vertex.y - whole.y()) / whole.height());
                vertex.u = float(source.x() + std::clamp(share.x(), 0.0, 1.0) * source.width());
                vertex.v = float(source.y() + std::clamp(share.y(), 0.0, 1.0) * source.height());
                vertex.fill = fillAt(share);
                if (softness <= 0) {
                    vertex.border = float(m_borderWidth);
                    vertex.line = line;
                }
            }
            mesh.addQuad(quad);
        }
    };

    if (m_shadow > 0 && m_shadowColor.alpha() > 0) {
        const auto dark = packed(m_shadowColor, QColor(255, 255, 255, color().alpha()));
        quarters(area.translated(0, m_shadowDrop), m_shadow, m_shadow, [&](const QPointF&) { return dark; });
    }
    quarters(area, 1.5, 0, [&](const QPointF& share) {
        const qreal x = std::clamp(share.x(), 0.0, 1.0);
        const qreal y = std::clamp(share.y(), 0.0, 1.0);
        return packed(mixed(mixed(m_colors[TopLeft], m_colors[TopRight], x),
                            mixed(m_colors[BottomLeft], m_colors[BottomRight], x), y),
                      color());
    });
    if (fillMethod() == Radial)
        cutToFill(mesh, area);
}

}  // namespace Engine
