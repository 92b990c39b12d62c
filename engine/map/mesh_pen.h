#pragma once
#include "engine/map/ribbon.h"
#include "engine/map/tile_mesh.h"
#include "engine/map/triangulate.h"

namespace Engine {

// Draws the pieces of a tile's mesh. It stops when the mesh is full, or given up.
class MeshPen {
public:
    MeshPen(TileMesh& mesh, const MapStyle& style, double unitsPerMetre, const std::atomic<bool>* isGivenUp)
        : m_mesh(mesh), m_style(style), m_unitsPerMetre(unitsPerMetre), m_isGivenUp(isGivenUp)
    {
    }

    void area(const std::vector<Ring>& rings, MapLayer layer, const QColor& colour, float height = 0);
    void line(const Ring& line, const Ribbon& look);
    // A road: its border below, its surface above, joined at bends, rounded at both ends.
    void road(const Ring& line, const RoadStyle& road, double halfWidth);
    void building(const std::vector<Ring>& rings, float bottom, float top, quint64 id);
    void tree(QPointF at, float height, quint64 seed);
    void text(MapText text);

    bool isFull() const;

private:
    bool isOver() const { return isFull() || (m_isGivenUp && *m_isGivenUp); }
    quint32 add(QPointF at, MapLayer layer, const QColor& colour, float height = 0);
    void triangle(quint32 a, quint32 b, quint32 c);
    void shadow(const std::vector<Ring>& rings, float height);

    TileMesh& m_mesh;
    const MapStyle& m_style;
    double m_unitsPerMetre;
    const std::atomic<bool>* m_isGivenUp;
    qint64 m_steps = 200'000'000;  // for all polygons of the tile: a second or so
};

}  // namespace Engine
