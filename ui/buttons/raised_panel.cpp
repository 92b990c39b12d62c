/*
 * Builds the mesh of a raised face from up to four rounded rectangles, added from back to front:
 * shadow, edge, face and light. Span, radii and colours come from the base panel, and the depth
 * decides how much of the edge shows under the face.
 */
#include "ui/buttons/raised_panel.h"

#include "engine/ui/look/rounded_mesh.h"
#include "engine/ui/motion/tween.h"

namespace UI {

RaisedPanel::RaisedPanel(QQuickItem* parent) : StyledPanel(parent)
{
    setRadius(40);
    setShadow(22);
    setShadowDrop(8);
}

void RaisedPanel::SetDepth(qreal depth)
{
    m_depth = depth;
    update();
}

void RaisedPanel::buildMesh(Engine::Mesh& mesh) const
{
    const auto [whole, source] = span();
    // Also keeps the division by the width below away from zero.
    if (whole.isEmpty() || color().alpha() == 0)
        return;
    const auto add = [&, whole = whole, source = source](const QRectF& rect, qreal inset, const QColor& top,
                                                         const QColor& bottom, qreal softness = 0, qreal border = 0) {
        Engine::RoundedRect shape{rect, {}};
        // Inner shapes get smaller radii to stay parallel to the outer corner: radius 40 with
        // inset 8 gives 32.
        for (int corner = 0; corner < 4; ++corner)
            shape.radii[std::size_t(corner)] = std::max(0.0, cornerRadius(Corner(corner)) - inset);
        shape.softness = softness;
        shape.border = border;
        shape.line = Engine::packed(borderColor());
        addRounded(mesh, shape, [&](Engine::Vertex& vertex) {
            const qreal x = std::clamp((vertex.x - whole.x()) / whole.width(), 0.0, 1.0);
            const qreal y = std::clamp((vertex.y - rect.y()) / rect.height(), 0.0, 1.0);
            vertex.u = float(source.x() + x * source.width());
            vertex.v = float(source.y() + y * source.height());
            vertex.fill = Engine::packed(Engine::Tween::mix(top, bottom, y));
        });
    };
    const QColor own = color();
    if (shadow() > 0) {
        const QColor dark = shadowColor();
        add(whole.translated(0, shadowDrop()), 0, dark, dark, shadow());
    }
    if (m_depth > 0)
        add(whole, 0, own.darker(130), own.darker(130));
    // The face ends above the bottom by the depth and uncovers the edge: at height 100 and depth
    // 12 it is 88 high.
    const QRectF face = whole.adjusted(0, 0, 0, -m_depth);
    add(face, 0, own.lighter(110), own, 0, borderWidth());
    if (m_depth <= 0)
        return;
    // Light from above.
    const qreal inset = 8 + borderWidth();
    // For that face without a border, the light starts 8 below the top and is 88 - 8 - 45.76 =
    // 34.24 high; a small face can leave nothing, hence the check.
    const QRectF light = face.adjusted(inset, inset, -inset, -face.height() * 0.52);
    if (light.width() > 0 && light.height() > 0)
        add(light, inset, QColor(255, 255, 255, 56), QColor(255, 255, 255, 0));
}

}  // namespace UI
