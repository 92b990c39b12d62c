/*
 * Writes the shapes of a tile into one mesh: coloured vertices in layers, their indices, names,
 * and a feature for each building. Roads are made of ribbons, buildings of a filled roof, wall
 * quads and a shadow, and trees of their own triangles. Ground positions are in mesh units with y
 * downward, but heights stay in metres, so a length in metres needs m_unitsPerMetre before it is
 * added to a position. Sunlight is not computed later: it is mixed into the vertex colours here.
 */
#include "engine/map/mesh_pen.h"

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

// The densest towns have half a million vertices and some thousand names.
constexpr size_t MostVertices = 1'500'000;
constexpr size_t MostTexts = 20'000;
constexpr qsizetype LongestText = 100;  // letters; no screen has room for more

QColor blend(const QColor& a, const QColor& b, double t)
{
    return QColor::fromRgbF(float(std::lerp(a.redF(), b.redF(), t)), float(std::lerp(a.greenF(), b.greenF(), t)),
                            float(std::lerp(a.blueF(), b.blueF(), t)));
}

QColor dimmed(const QColor& colour, double by)
{
    return QColor::fromRgbF(float(std::clamp(colour.redF() * by, 0.0, 1.0)),
                            float(std::clamp(colour.greenF() * by, 0.0, 1.0)),
                            float(std::clamp(colour.blueF() * by, 0.0, 1.0)));
}

QPointF unitOf(QPointF v)
{
    const double size = std::hypot(v.x(), v.y());
    // Two equal points have no direction; they get (1, 0) instead of a division by zero.
    return size > 0 ? v / size : QPointF(1, 0);
}

}  // namespace

bool MeshPen::isFull() const { return m_mesh.vertices.size() > MostVertices || m_mesh.texts.size() > MostTexts; }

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
    if (isOver())
        return;
    // The triangles count through the points of all rings in turn, so the points are added in just
    // that order and the indices shifted by `first`.
    const std::vector<quint32> triangles = triangulate(rings, m_steps);
    const auto first = quint32(m_mesh.vertices.size());
    for (const Ring& ring : rings) {
        for (QPointF p : ring)
            add(p, layer, colour, height);
    }
    for (quint32 index : triangles)
        m_mesh.indices.push_back(first + index);
}

void MeshPen::line(const Ring& line, const Ribbon& look)
{
    if (!isOver())
        addRibbon(m_mesh, line, look);
}

void MeshPen::text(MapText text)
{
    // A longer name is left out whole, not cut.
    if (!isOver() && text.text.size() <= LongestText)
        m_mesh.texts.push_back(std::move(text));
}

void MeshPen::road(const Ring& line, const RoadStyle& road, double halfWidth)
{
    // Indexed by rank, from 0 for Path to 3 for Avenue; the clamp keeps other ranks inside the
    // table.
    static constexpr std::array layers = {MapLayer::Path, MapLayer::Lane, MapLayer::Street, MapLayer::Avenue};
    if (road.casing > 0)
        this->line(line, {MapLayer::Casing, m_style.casing, halfWidth, road.minimumWidth, road.casing});
    this->line(line, {layers[size_t(std::clamp(road.rank, 0, 3))], road.fill, halfWidth, road.minimumWidth});
}

void MeshPen::shadow(const std::vector<Ring>& rings, float height)
{
    // A height of 10 m gives 5 m of shadow; from 32 m on it stays at 16 m.
    const double reach = std::min(height * ShadowLength, LongestShadow) * m_unitsPerMetre;
    const QPointF away = -Sun * reach;
    // Only the outline casts a shadow; holes are ignored.
    std::vector<Ring> moved{rings.front()};
    for (QPointF& p : moved.front())
        p += away;
    area(moved, MapLayer::Shadow, m_style.shadow);
    const Ring& ring = rings.front();
    // A quad joins each edge to its moved copy and so fills the ground between the building and
    // the far end of the shadow. The quads may overlap, all in one colour.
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
    if (isOver())
        return;
    MeshFeature feature;
    feature.id = id;
    feature.name = QStringLiteral("building");
    // Taken before the shadow is drawn, so that the feature's range holds shadow, roof and walls
    // in one run of indices.
    feature.firstIndex = quint32(m_mesh.indices.size());
    feature.bottom = bottom;
    feature.top = top;
    // Needs an outline with at least one point.
    double left = rings[0][0].x(), right = left, above = rings[0][0].y(), below = above;
    for (QPointF p : rings.front()) {
        left = std::min(left, p.x());
        right = std::max(right, p.x());
        above = std::min(above, p.y());
        below = std::max(below, p.y());
    }
    feature.bounds = QRectF(QPointF(left, above), QPointF(right, below));

    // A part that begins above the ground casts no shadow.
    if (bottom <= 0)
        shadow(rings, top);
    // Neighbours differ a little, so that a row of houses does not melt into one.
    const double tone = 1 + (double((id * 2654435761u >> 8) % 1000) / 1000 - 0.5) * 0.05;
    // The id alone decides the tone, from 0.975 to just under 1.025, so a building drawn again
    // looks the same. Id 0 gives 0.975.
    area(rings, MapLayer::Solid, dimmed(m_style.roof, tone), top);
    for (const Ring& ring : rings) {
        // Outlines and holes run opposite ways, which turns the normals of both outward.
        for (size_t i = 0; i < ring.size(); ++i) {
            const QPointF a = ring[i];
            const QPointF b = ring[(i + 1) % ring.size()];
            const QPointF d = unitOf(b - a);
            // Near 1 for a wall that faces the sun, near 0 for one turned away. An edge that runs
            // east has its normal to the north and gets about 0.08; one that runs west gets about
            // 0.92.
            const double light = QPointF::dotProduct(QPointF(d.y(), -d.x()), Sun) * 0.5 + 0.5;
            const QColor wall = dimmed(blend(m_style.darkWall, m_style.litWall, light), tone);
            // Darker at the foot, so that walls shade off downward, and more so where they stand
            // on the ground.
            const QColor foot = dimmed(wall, bottom > 0 ? 0.97 : 0.88);
            // Walls share no vertices, since two that meet at a corner differ in colour.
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
    if (isOver())
        return;
    constexpr int Sides = 6;
    struct Hoop {
        double height;
        double width;
        double light;
    };
    static constexpr std::array hoops = {Hoop{0.22, 0.55, 0.0}, Hoop{0.5, 1.0, 0.35}, Hoop{0.82, 0.66, 0.8}};
    // A tree of 10 m is 3.6 m in radius at its widest hoop, and its shadow's middle lies 3.5 m
    // away.
    const double reach = height * 0.36 * m_unitsPerMetre;
    // Turns the tree by up to 96 radians, so that seeds vary the look while one seed repeats it.
    const double start = double(seed % 97);
    const QPointF away = -Sun * (height * 0.35 * m_unitsPerMetre);
    // The fan below counts on the rim's vertices following this one directly; nothing else may be
    // added in between.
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
            // Each hoop is turned by half a side, 30 degrees, against the one beneath, so its
            // points stand over the middle of the lower edges. The triangles below rely on that.
            const double angle = start + 2 * std::numbers::pi * (i + 0.5 * double(level)) / Sides;
            const QPointF side(std::cos(angle), std::sin(angle));
            const double light = std::clamp(hoops[level].light + QPointF::dotProduct(side, Sun) * 0.3, 0.0, 1.0);
            rings[level][i] =
                add(at + side * (reach * hoops[level].width), MapLayer::Solid,
                    blend(m_style.darkLeaves, m_style.litLeaves, light), float(height * hoops[level].height));
        }
    }
    const quint32 crown = add(at, MapLayer::Solid, m_style.litLeaves, height);
    for (int i = 0; i < Sides; ++i) {
        const int next = (i + 1) % Sides;
        // Two triangles a side between hoops and one up to the crown: with the shadow, a tree
        // takes 26 vertices and 36 triangles.
        for (size_t level = 0; level + 1 < hoops.size(); ++level) {
            triangle(rings[level][i], rings[level][next], rings[level + 1][i]);
            triangle(rings[level][next], rings[level + 1][next], rings[level + 1][i]);
        }
        triangle(rings[hoops.size() - 1][i], rings[hoops.size() - 1][next], crown);
    }
}

}  // namespace Engine
