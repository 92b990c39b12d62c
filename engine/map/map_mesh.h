#pragma once
#include <QtGlobal>

#include <vector>

namespace Engine {

// What lies flat is drawn in this order, whatever its distance.
enum class MapLayer : quint8 {
    Sky,
    Ground,
    Block,
    Area,
    Park,
    Water,
    Shadow,
    Path,
    Casing,
    Lane,
    Street,
    Avenue,
    Line,  // a route: over the buildings too
    Solid = 255
};

// The same layout as the attributes of the map's shader.
struct MapVertex {
    float x = 0;  // tile units, y downward; for other meshes world units, y south
    float y = 0;
    float height = 0;  // above the ground, metres
    float sideX = 0;   // from the middle of a road to its side, tile units
    float sideY = 0;
    quint8 minimumWidth = 0;  // of that, in sixteenths of a layout unit
    quint8 border = 0;        // added to it, in sixteenths
    MapLayer layer = MapLayer::Ground;
    quint8 unused = 0;
    quint8 red = 0;
    quint8 green = 0;
    quint8 blue = 0;
    quint8 alpha = 255;
};

struct MapMesh {
    std::vector<MapVertex> vertices;
    std::vector<quint32> indices;  // three a triangle
};

}  // namespace Engine
