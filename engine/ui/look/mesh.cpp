/*
 * Builds lists of triangles that PaintNode copies into its geometry. Rectangles go in as four
 * corners and two triangles; clip() cuts the triangles along a line and rebuilds both lists, so
 * positions in them noted earlier no longer hold. Indices have 16 bits, so one mesh must stay
 * within 65536 corners.
 */
#include "engine/ui/look/mesh.h"

#include <cmath>

namespace Engine {
namespace {

// Makes the corner at the part t, from 0 to 1, of the way from a to b. Half sizes, border,
// softness and snap are taken from a, so both ends should agree on them.
Vertex between(const Vertex& a, const Vertex& b, double t)
{
    const auto mix = [t](float from, float to) { return float(from + (to - from) * t); };
    Vertex made = a;
    for (float Vertex::*member :
         {&Vertex::x, &Vertex::y, &Vertex::u, &Vertex::v, &Vertex::fromCentreX, &Vertex::fromCentreY, &Vertex::radius})
        made.*member = mix(a.*member, b.*member);
    for (std::size_t i = 0; i < 4; ++i) {
        made.fill[i] = quint8(std::lround(mix(a.fill[i], b.fill[i])));
        made.line[i] = quint8(std::lround(mix(a.line[i], b.line[i])));
    }
    return made;
}

}  // namespace

// Multiplies the two colours, then their alpha into each channel: red at alpha 0.5 times white
// gives 128, 0, 0, 128.
std::array<quint8, 4> packed(const QColor& colour, const QColor& times)
{
    const auto alpha = float(colour.alphaF() * times.alphaF());
    const auto channel = [&](float a, float b) { return quint8(std::lround(a * b * alpha * 255)); };
    return {channel(colour.redF(), times.redF()), channel(colour.greenF(), times.greenF()),
            channel(colour.blueF(), times.blueF()), quint8(std::lround(alpha * 255))};
}

void Mesh::addQuad(const std::array<Vertex, 4>& corners)
{
    const auto first = quint16(vertices.size());
    vertices.insert(vertices.end(), corners.begin(), corners.end());
    for (const int corner : {0, 1, 2, 2, 1, 3})
        indices.push_back(quint16(first + corner));
}

void Mesh::addRect(const QRectF& target, const QRectF& source, const std::array<quint8, 4>& fill)
{
    if (target.isEmpty())
        return;
    std::array<Vertex, 4> corners;
    // Follows the order that addQuad() expects: odd corners lie right, the last two at the bottom.
    for (int i = 0; i < 4; ++i) {
        Vertex& vertex = corners[std::size_t(i)];
        vertex.x = float(i % 2 ? target.right() : target.left());
        vertex.y = float(i / 2 ? target.bottom() : target.top());
        vertex.u = float(i % 2 ? source.right() : source.left());
        vertex.v = float(i / 2 ? source.bottom() : source.top());
        vertex.fill = fill;
    }
    addQuad(corners);
}

void Mesh::clip(double a, double b, double c)
{
    Mesh kept;
    for (std::size_t i = 0; i + 2 < indices.size(); i += 3) {
        std::vector<Vertex> polygon;
        for (std::size_t k = 0; k < 3; ++k) {
            const Vertex& from = vertices[indices[i + k]];
            const Vertex& to = vertices[indices[i + (k + 1) % 3]];
            const double fromSide = a * from.x + b * from.y + c;
            const double toSide = a * to.x + b * to.y + c;
            if (fromSide >= 0)
                polygon.push_back(from);
            // The edge is cut where the value reaches 0: from 3 to -1 that is at 0.75. Exactly one
            // end is negative, so the divisor is never 0.
            if ((fromSide >= 0) != (toSide >= 0))
                polygon.push_back(between(from, to, fromSide / (fromSide - toSide)));
        }
        const auto first = quint16(kept.vertices.size());
        kept.vertices.insert(kept.vertices.end(), polygon.begin(), polygon.end());
        // A triangle leaves no corners, three or four; four become two triangles that share the
        // first corner.
        for (std::size_t k = 2; k < polygon.size(); ++k)
            kept.indices.insert(kept.indices.end(), {first, quint16(first + k - 1), quint16(first + k)});
    }
    *this = std::move(kept);
}

void Mesh::append(const Mesh& other)
{
    const auto first = quint16(vertices.size());
    vertices.insert(vertices.end(), other.vertices.begin(), other.vertices.end());
    for (const quint16 index : other.indices)
        indices.push_back(quint16(first + index));
}

}  // namespace Engine
