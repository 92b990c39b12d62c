#include "mesh_pen.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

namespace Engine {
namespace {

// Toward the sun, which stands in the south-west; y downward.
constexpr QPointF Sun(-0.55, 0.835);
// Of a shadow: metres of ground for each metre of height, and the longest.
constexpr double ShadowLength = 0.5;
constexpr double LongestShadow = 16;

QColor blend(const QColor& a, const QColor& b, double t)
{
    return QColor::fromRgbF(float(std::lerp(a.redF(), b.redF(), t)), float(std::lerp(a.greenF(), b.greenF(), t)),
                            float(std::lerp(a.blueF(), b.blueF(), t)));
}

QColor dimmed(const QColor& colour, double by)
{
    return QColor::fromRgbF(float(std::clamp(colour.redF() * by, 0.0, 1.0)), float(std::clamp(colour.greenF() * by, 0.0, 1.0)),
                            float(std::clamp(colour.blueF() * by, 0.0, 1.0)));
}

QPointF unitOf(QPointF v)
{
    const double size = std::hypot(v.x(), v.y());
    return size > 0 ? v / size : QPointF(1, 0);
}

// Repeated points have no direction.
Ring withoutRepeats(const Ring& line)
{
    Ring out;
    for (QPointF p : line) {
        if (out.empty() || std::hypot(p.x() - out.back().x(), p.y() - out.back().y()) > 0.5)
            out.push_back(p);
    }
    return out;
}

}  // namespace

quint32 MeshPen::add(QPointF at, MapLayer layer, const QColor& colour, float height)
{
    MapVertex vertex;
    vertex.x = float(at.x());
    vertex.y = float(at.y());
    vertex.height = height;
    vertex.layer = layer;
    vertex.red = quint8(colour.red());
    vertex.green = quint8(colour.green());
    vertex.blue = quint8(colour.blue());
    m_mesh.vertices.push_back(vertex);
    return quint32(m_mesh.vertices.size() - 1);
}

void MeshPen::triangle(quint32 a, quint32 b, quint32 c) { m_mesh.indices.insert(m_mesh.indices.end(), {a, b, c}); }

void MeshPen::area(const std::vector<Ring>& rings, MapLayer layer, const QColor& colour, float height)
{
    const std::vector<quint32> triangles = triangulate(rings);
    const auto first = quint32(m_mesh.vertices.size());
    for (const Ring& ring : rings) {
        for (QPointF p : ring)
            add(p, layer, colour, height);
    }
    for (quint32 index : triangles)
        m_mesh.indices.push_back(first + index);
}

void MeshPen::road(const Ring& line, const RoadStyle& road, double halfWidth)
{
    static constexpr std::array layers = {MapLayer::Path, MapLayer::Lane, MapLayer::Street, MapLayer::Avenue};
    if (road.casing > 0)
        ribbon(line, MapLayer::Casing, m_style.casing, halfWidth, road.minimumWidth, road.casing);
    ribbon(line, layers[size_t(std::clamp(road.rank, 0, 3))], road.fill, halfWidth, road.minimumWidth, 0);
}

void MeshPen::ribbon(const Ring& points, MapLayer layer, const QColor& colour, double halfWidth, double minimumWidth,
                     double border)
{
    const Ring line = withoutRepeats(points);
    if (line.size() < 2)
        return;
    const auto addSide = [&](QPointF at, QPointF side) {
        const quint32 index = add(at, layer, colour);
        MapVertex& vertex = m_mesh.vertices[index];
        vertex.sideX = float(side.x() * halfWidth);
        vertex.sideY = float(side.y() * halfWidth);
        vertex.minimumWidth = quint8(std::clamp(minimumWidth * 16, 0.0, 255.0));
        vertex.border = quint8(std::clamp(border * 16, 0.0, 255.0));
        return index;
    };
    // A fan around a point, from one side over `angle`.
    const auto fan = [&](QPointF at, QPointF from, double angle) {
        const int steps = std::max(2, int(std::ceil(std::abs(angle) / 0.5)));
        const quint32 middle = add(at, layer, colour);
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
        const QPointF d = unitOf(line[i + 1] - line[i]);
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
        if (along > 0.8) {
            go(line[i], (before + after) / (1 + along));  // one joint for both
        } else {
            go(line[i], before);
            const double turn = std::atan2(before.x() * after.y() - before.y() * after.x(), along);
            fan(line[i], turn > 0 ? -before : before, turn);
            begin(line[i], after);
        }
    }
    const QPointF last = normal(line.size() - 2);
    go(line.back(), last);
    fan(line.back(), -last, std::numbers::pi);
}

void MeshPen::shadow(const std::vector<Ring>& rings, float height)
{
    const double reach = std::min(height * ShadowLength, LongestShadow) * m_unitsPerMetre;
    const QPointF away = -Sun * reach;
    std::vector<Ring> moved{rings.front()};
    for (QPointF& p : moved.front())
        p += away;
    area(moved, MapLayer::Shadow, m_style.shadow);
    const Ring& ring = rings.front();
    for (size_t i = 0; i < ring.size(); ++i) {
        const QPointF a = ring[i];
        const QPointF b = ring[(i + 1) % ring.size()];
        const quint32 first = add(a, MapLayer::Shadow, m_style.shadow);
        add(b, MapLayer::Shadow, m_style.shadow);
        add(b + away, MapLayer::Shadow, m_style.shadow);
        add(a + away, MapLayer::Shadow, m_style.shadow);
        triangle(first, first + 1, first + 2);
        triangle(first, first + 2, first + 3);
    }
}

void MeshPen::building(const std::vector<Ring>& rings, float bottom, float top, quint64 id)
{
    // The shadow lies outside the feature: a hidden building must not be hit by it, but takes it along.
    MeshFeature feature;
    feature.id = id;
    feature.name = QStringLiteral("building");
    feature.firstIndex = quint32(m_mesh.indices.size());
    feature.bottom = bottom;
    feature.top = top;
    double left = rings[0][0].x(), right = left, above = rings[0][0].y(), below = above;
    for (QPointF p : rings.front()) {
        left = std::min(left, p.x());
        right = std::max(right, p.x());
        above = std::min(above, p.y());
        below = std::max(below, p.y());
    }
    feature.bounds = QRectF(QPointF(left, above), QPointF(right, below));

    if (bottom <= 0)
        shadow(rings, top);
    // Neighbours differ a little, so that a row of houses does not melt into one.
    const double tone = 1 + (double((id * 2654435761u >> 8) % 1000) / 1000 - 0.5) * 0.05;
    area(rings, MapLayer::Solid, dimmed(m_style.roof, tone), top);
    for (const Ring& ring : rings) {
        // Outlines and holes run opposite ways, which turns the normals of both outward.
        for (size_t i = 0; i < ring.size(); ++i) {
            const QPointF a = ring[i];
            const QPointF b = ring[(i + 1) % ring.size()];
            const QPointF d = unitOf(b - a);
            const double light = QPointF::dotProduct(QPointF(d.y(), -d.x()), Sun) * 0.5 + 0.5;
            const QColor wall = dimmed(blend(m_style.darkWall, m_style.litWall, light), tone);
            const QColor foot = dimmed(wall, bottom > 0 ? 0.97 : 0.88);
            const quint32 first = add(a, MapLayer::Solid, foot, bottom);
            add(b, MapLayer::Solid, foot, bottom);
            add(b, MapLayer::Solid, wall, top);
            add(a, MapLayer::Solid, wall, top);
            triangle(first, first + 1, first + 2);
            triangle(first, first + 2, first + 3);
        }
    }
    feature.indexCount = quint32(m_mesh.indices.size()) - feature.firstIndex;
    m_mesh.features.push_back(feature);
}

void MeshPen::tree(QPointF at, float height, quint64 seed)
{
    constexpr int Sides = 6;
    struct Hoop {
        double height;
        double width;
        double light;
    };
    static constexpr std::array hoops = {Hoop{0.22, 0.55, 0.0}, Hoop{0.5, 1.0, 0.35}, Hoop{0.82, 0.66, 0.8}};
    const double reach = height * 0.36 * m_unitsPerMetre;
    const double start = double(seed % 97);
    const QPointF away = -Sun * (height * 0.35 * m_unitsPerMetre);
    const quint32 spot = add(at + away, MapLayer::Path, dimmed(m_style.park, 0.9));
    quint32 rings[hoops.size()][Sides];
    for (int i = 0; i < Sides; ++i) {
        const double angle = start + 2 * std::numbers::pi * i / Sides;
        const QPointF side(std::cos(angle), std::sin(angle));
        add(at + away + side * reach, MapLayer::Path, dimmed(m_style.park, 0.9));
        triangle(spot, spot + 1 + quint32(i), spot + 1 + quint32((i + 1) % Sides));
    }
    for (size_t level = 0; level < hoops.size(); ++level) {
        for (int i = 0; i < Sides; ++i) {
            const double angle = start + 2 * std::numbers::pi * (i + 0.5 * double(level)) / Sides;
            const QPointF side(std::cos(angle), std::sin(angle));
            const double light = std::clamp(hoops[level].light + QPointF::dotProduct(side, Sun) * 0.3, 0.0, 1.0);
            rings[level][i] = add(at + side * (reach * hoops[level].width), MapLayer::Solid,
                                  blend(m_style.darkLeaves, m_style.litLeaves, light), float(height * hoops[level].height));
        }
    }
    const quint32 crown = add(at, MapLayer::Solid, m_style.litLeaves, height);
    for (int i = 0; i < Sides; ++i) {
        const int next = (i + 1) % Sides;
        for (size_t level = 0; level + 1 < hoops.size(); ++level) {
            triangle(rings[level][i], rings[level][next], rings[level + 1][i]);
            triangle(rings[level][next], rings[level + 1][next], rings[level + 1][i]);
        }
        triangle(rings[hoops.size() - 1][i], rings[hoops.size() - 1][next], crown);
    }
}

}  // namespace Engine
