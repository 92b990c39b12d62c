#pragma once
#include "engine/map/tile_mesh.h"
#include "engine/map/triangulate.h"

namespace Engine {

// Draws the pieces of a tile's mesh.
class MeshPen {
public:
    MeshPen(TileMesh& mesh, const MapStyle& style, double unitsPerMetre)
        : m_mesh(mesh), m_style(style), m_unitsPerMetre(unitsPerMetre)
    {
    }

    void area(const std::vector<Ring>& rings, MapLayer layer, const QColor& colour, float height = 0);
    // A road: its border below, its surface above, joined at bends, rounded at both ends.
    void road(const Ring& line, const RoadStyle& road, double halfWidth);
    void building(const std::vector<Ring>& rings, float bottom, float top, quint64 id);
    void tree(QPointF at, float height, quint64 seed);

private:
    quint32 add(QPointF at, MapLayer layer, const QColor& colour, float height = 0);
    void triangle(quint32 a, quint32 b, quint32 c);
    void shadow(const std::vector<Ring>& rings, float height);

    TileMesh& m_mesh;
    const MapStyle& m_style;
    double m_unitsPerMetre;
};

}  // namespace Engine
