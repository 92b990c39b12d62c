/*
 * Turns lines and solid models that stand in the world into meshes and adds them to a picture of
 * the map. A drawing is in the World's list for as long as it lives. The setters build a new mesh
 * at once and put it in place of the old one; drawInto() later adds it with a matrix that leads
 * from the mesh through the world to the item.
 */
#include "engine/map/world_drawing.h"

#include "engine/map/ribbon.h"
#include "engine/map/world.h"

#include <QPolygonF>

#include <algorithm>

namespace Engine {
namespace {

// Meshes have x east, y south and a height; the world has x east, y up, z north.
const QMatrix4x4 WorldFromMesh(1, 0, 0, 0, 0, 0, 1, 0, 0, -1, 0, 0, 0, 0, 0, 1);
constexpr size_t MostSamples = 128;
const QVector3D ToTheSun = QVector3D(-0.45f, 0.65f, -0.6f).normalized();

}  // namespace

WorldDrawing::WorldDrawing(QQuickItem* parent) : Behaviour(parent) { World::instance().m_drawings.push_back(this); }

// The list holds plain pointers, so a drawing must take itself out before it goes.
WorldDrawing::~WorldDrawing() { std::erase(World::instance().m_drawings, this); }

void WorldLine::setPoints(std::vector<QVector3D> points)
{
    m_points = std::move(points);
    build();
}

void WorldLine::setLineWidth(qreal width)
{
    m_width = width;
    build();
}

void WorldLine::setColor(const QColor& color)
{
    m_color = color;
    build();
}

// Each setter comes here and has the whole line built again. The points lose their height, and z
// to the north becomes y to the south.
void WorldLine::build()
{
    std::vector<QPointF> line;
    for (const QVector3D& point : m_points)
        line.emplace_back(point.x(), -point.z());
    auto mesh = std::make_shared<MapMesh>();
    addRibbon(*mesh, line, {MapLayer::Line, m_color, 0, m_width / 2});
    m_mesh = std::move(mesh);
}

void WorldLine::drawInto(MapPicture& picture, const QMatrix4x4& toItem, float layoutUnit) const
{
    if (m_mesh && !m_mesh->indices.empty())
        picture.drawings.push_back({m_mesh, toItem * WorldFromMesh, 1, layoutUnit});
}

void WorldModel::setMesh(const std::vector<QVector3D>& points, const std::vector<quint32>& indices,
                         const QColor& colour)
{
    auto mesh = std::make_shared<MapMesh>();
    mesh->vertices.reserve(indices.size());
    mesh->indices.reserve(indices.size());
    for (size_t i = 0; i + 2 < indices.size(); i += 3) {
        const quint32 corners[] = {indices[i], indices[i + 1], indices[i + 2]};
        if (std::any_of(std::begin(corners), std::end(corners), [&](quint32 c) { return c >= points.size(); }))
            continue;
        // Each triangle has its own light, so that edges stay crisp.
        const QVector3D normal = QVector3D::normal(points[corners[0]], points[corners[1]], points[corners[2]]);
        // Between 0.58 and 1. The absolute value makes the order of the corners irrelevant. A face
        // that looks straight up gets about 0.855, which turns a red of 200 into 171.
        const float light = 0.58f + 0.42f * std::abs(QVector3D::dotProduct(normal, ToTheSun));
        for (quint32 corner : corners) {
            MapVertex vertex;
            vertex.x = points[corner].x();
            vertex.y = -points[corner].z();
            vertex.height = points[corner].y();
            vertex.layer = MapLayer::Solid;
            vertex.red = quint8(float(colour.red()) * light);
            vertex.green = quint8(float(colour.green()) * light);
            vertex.blue = quint8(float(colour.blue()) * light);
            mesh->indices.push_back(quint32(mesh->vertices.size()));
            mesh->vertices.push_back(vertex);
        }
    }
    m_mesh = std::move(mesh);
    m_samples.clear();
    // The step is at least 1 and leaves no more than 128 samples: 1000 points give a step of 8 and
    // 125 samples.
    for (size_t i = 0; i < points.size(); i += points.size() / MostSamples + 1)
        m_samples.push_back(points[i]);
}

QMatrix4x4 WorldModel::toWorld() const
{
    QMatrix4x4 place;
    // These act on a point in reverse order: scale, rotation, then position.
    place.translate(transform.position());
    place.rotate(transform.rotation());
    place.scale(transform.scale());
    return place;
}

QRectF WorldModel::cover(const QMatrix4x4& toItem) const
{
    if (!m_mesh)
        return {};
    // Samples have the axes of the world already, so WorldFromMesh, which drawInto() needs for the
    // mesh, has no place here.
    const QMatrix4x4 project = toItem * toWorld();
    QPolygonF seen;
    for (const QVector3D& point : m_samples) {
        // With w at 0 or below, a point is not in front of the eye, and the division would fail or
        // mirror it.
        if (const QVector4D at = project * QVector4D(point, 1); at.w() > 0)
            seen += at.toPointF() / at.w();
    }
    return seen.boundingRect();
}

void WorldModel::drawInto(MapPicture& picture, const QMatrix4x4& toItem, float layoutUnit) const
{
    if (!m_mesh || m_mesh->indices.empty())
        return;
    picture.drawings.push_back({m_mesh, toItem * toWorld() * WorldFromMesh, 1, layoutUnit});
}

}  // namespace Engine
