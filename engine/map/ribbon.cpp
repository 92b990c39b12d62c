/*
 * Turns a line into triangles that a shader can still widen. Each vertex lies on the middle line
 * and carries its offset to the side apart, so two vertices at the same place become the two
 * edges. Points that nearly repeat are dropped first, then a strip runs from point to point, with
 * a half circle at either end and a wedge at sharp bends. Vertices and indices are appended, so
 * the mesh may already hold other things.
 */
#include "engine/map/ribbon.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace Engine {
namespace {

QPointF directionOf(QPointF v)
{
    const double size = std::hypot(v.x(), v.y());
    return size > 0 ? v / size : QPointF(1, 0);
}

// Repeated points have no direction.
std::vector<QPointF> withoutRepeats(const std::vector<QPointF>& line)
{
    std::vector<QPointF> out;
    for (QPointF p : line) {
        // Measured from the last point kept, not the last one seen, so a run of tiny steps still
        // counts once it has led more than half a unit away.
        if (out.empty() || std::hypot(p.x() - out.back().x(), p.y() - out.back().y()) > 0.5)
            out.push_back(p);
    }
    return out;
}

}  // namespace

void addRibbon(MapMesh& mesh, const std::vector<QPointF>& points, const Ribbon& look)
{
    const std::vector<QPointF> line = withoutRepeats(points);
    if (line.size() < 2)
        return;
    // A line without a width of its own still has a side for the shader to widen.
    const double halfWidth = std::max(look.halfWidth, 1e-3);
    const auto triangle = [&](quint32 a, quint32 b, quint32 c) { mesh.indices.insert(mesh.indices.end(), {a, b, c}); };
    const auto addSide = [&](QPointF at, QPointF side) {
        MapVertex vertex;
        vertex.x = float(at.x());
        vertex.y = float(at.y());
        vertex.sideX = float(side.x() * halfWidth);
        vertex.sideY = float(side.y() * halfWidth);
        // Sixteenths in one byte: 2.5 becomes 40, and what lies above 15.9375 stays at 255.
        vertex.minimumWidth = quint8(std::clamp(look.minimumWidth * 16, 0.0, 255.0));
        vertex.border = quint8(std::clamp(look.border * 16, 0.0, 255.0));
        vertex.layer = look.layer;
        vertex.red = quint8(look.colour.red());
        vertex.green = quint8(look.colour.green());
        vertex.blue = quint8(look.colour.blue());
        mesh.vertices.push_back(vertex);
        return quint32(mesh.vertices.size() - 1);
    };
    // A fan around a point, from one side over `angle`.
    const auto fan = [&](QPointF at, QPointF from, double angle) {
        const int steps = std::max(2, int(std::ceil(std::abs(angle) / 0.5)));
        const quint32 middle = addSide(at, {});
        quint32 last = addSide(at, from);
        for (int i = 1; i <= steps; ++i) {
            const double turn = angle * i / steps;
            const QPointF side(from.x() * std::cos(turn) - from.y() * std::sin(turn),
                               from.x() * std::sin(turn) + from.y() * std::cos(turn));
            const quint32 next = addSide(at, side);
            triangle(middle, last, next);
            last = next;
        }
    };
    const auto normal = [&](size_t i) {
        const QPointF d = directionOf(line[i + 1] - line[i]);
        return QPointF(-d.y(), d.x());
    };
    quint32 left = 0;
    quint32 right = 0;
    const auto begin = [&](QPointF at, QPointF side) {
        left = addSide(at, side);
        right = addSide(at, -side);
    };
    const auto go = [&](QPointF at, QPointF side) {
        const quint32 oldLeft = left;
        const quint32 oldRight = right;
        begin(at, side);
        triangle(oldLeft, oldRight, left);
        triangle(oldRight, right, left);
    };
    fan(line.front(), normal(0), std::numbers::pi);
    begin(line.front(), normal(0));
    for (size_t i = 1; i + 1 < line.size(); ++i) {
        const QPointF before = normal(i - 1);
        const QPointF after = normal(i);
        const double along = QPointF::dotProduct(before, after);
        // Both normals have length 1, so `along` is the cosine of the bend and this holds below
        // about 37 degrees. Dividing by 1 + along stretches the joint to keep the strip's width;
        // at 0.8 that is by about 5 percent.
        if (along > 0.8) {
            go(line[i], (before + after) / (1 + along));  // one joint for both
        } else {
            go(line[i], before);
            const double turn = std::atan2(before.x() * after.y() - before.y() * after.x(), along);
            // The gap opens on the outer side of the bend. From direction (1, 0) to (0, 1) the
            // turn is +90 degrees, so the fan starts at -before = (0, -1) and ends at -after = (1,
            // 0).
            fan(line[i], turn > 0 ? -before : before, turn);
            begin(line[i], after);
        }
    }
    const QPointF last = normal(line.size() - 2);
    go(line.back(), last);
    fan(line.back(), -last, std::numbers::pi);
}

}  // namespace Engine
