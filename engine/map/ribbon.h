#pragma once
#include "engine/map/map_mesh.h"

#include <QColor>
#include <QPointF>

#include <vector>

namespace Engine {

struct Ribbon {
    MapLayer layer = MapLayer::Line;
    QColor colour;
    double halfWidth = 0;     // in the mesh's units
    double minimumWidth = 0;  // half width in layout units that it keeps from farther away, up to 15
    double border = 0;        // added to its half width, in layout units
};

// Adds a line with a width: joined at bends, rounded at both ends.
void addRibbon(MapMesh& mesh, const std::vector<QPointF>& line, const Ribbon& look);

}  // namespace Engine
