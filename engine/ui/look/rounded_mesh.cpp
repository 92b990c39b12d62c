/*
 * Splits a rounded rectangle into four quads that meet at its centre, and gives each vertex the
 * shape's measures along with its position. Each quad belongs to one corner, so a corner's radius
 * is the same throughout its quad. The caller's callback runs last on each vertex and sees its
 * finished position.
 */
#include "engine/ui/look/rounded_mesh.h"

namespace Engine {

void addRounded(Mesh& mesh, const RoundedRect& shape, const std::function<void(Vertex&)>& look)
{
    // The drawn surface reaches a little over the edge, where it fades.
    const qreal over = shape.softness > 0 ? shape.softness : 1.5;
    const QPointF half(shape.rect.width() / 2, shape.rect.height() / 2);
    const qreal roundest = std::min(half.x(), half.y());
    for (int corner = 0; corner < 4; ++corner) {
        const bool right = corner % 2;
        const bool low = corner / 2;
        std::array<Vertex, 4> quad;
        for (int i = 0; i < 4; ++i) {
            Vertex& vertex = quad[std::size_t(i)];
            // A vertex lies either on the centre line or at the outer edge plus `over`. For the
            // top left corner of a 100 by 40 shape with over 1.5, x is -51.5 for i = 0 and 0 for i
            // = 1. The vertices of every quad thus run top left, top right, bottom left, bottom
            // right.
            const qreal x = (i % 2 == 1) == right ? (right ? 1 : -1) * (half.x() + over) : 0;
            const qreal y = (i / 2 == 1) == low ? (low ? 1 : -1) * (half.y() + over) : 0;
            vertex.x = float(shape.rect.center().x() + x);
            vertex.y = float(shape.rect.center().y() + y);
            vertex.fromCentreX = float(x);
            vertex.fromCentreY = float(y);
            vertex.halfWidth = float(half.x());
            vertex.halfHeight = float(half.y());
            // A soft shape is rounder: radius 10 with softness 8 gives 14, but never more than
            // half the shorter side.
            vertex.radius = float(std::min(shape.radii[std::size_t(corner)] + shape.softness * 0.5, roundest));
            vertex.border = float(shape.border);
            vertex.line = shape.line;
            vertex.softness = float(shape.softness);
            look(vertex);
        }
        mesh.addQuad(quad);
    }
}

}  // namespace Engine
