#pragma once
#include "engine/map/map_mesh.h"
#include "engine/map/map_style.h"
#include "engine/map/tile_id.h"

#include <QPointF>
#include <QRectF>
#include <QString>

#include <atomic>
#include <vector>

namespace Engine {

struct VectorTile;

// Width and height of a tile in the units of its mesh.
constexpr double TileUnits = 4096;

// A building or another thing of the map that code may ask for, hit or hide.
struct MeshFeature {
    quint64 id = 0;
    QString name;  // "building"
    quint32 firstIndex = 0;
    quint32 indexCount = 0;
    QRectF bounds;     // tile units
    float bottom = 0;  // metres
    float top = 0;
};

struct MapText {
    QString text;
    std::vector<QPointF> line;  // tile units; a single point for a name that lies level
    int rank = 0;               // higher ones are placed first
    float width = 0;            // of the street, tile units
    // Where the middle of the name may lie, the best place first.
    struct Spot {
        QPointF at;
        int segment = 0;
    };
    std::vector<Spot> spots;
};

struct TileMesh : MapMesh {
    TileId id;
    std::vector<MeshFeature> features;
    std::vector<MapText> texts;
};

// Units of a tile's mesh in one metre on its ground.
double unitsPerMetre(const TileId& id);

// Everything a tile shows, ready to be uploaded. Safe from any thread. What a tile holds beyond all measure is left
// out. With `isGivenUp`, which another thread may set, it ends soon and with what it has.
TileMesh buildMesh(const VectorTile& tile, const TileId& id, const MapStyle& style,
                   const std::atomic<bool>* isGivenUp = nullptr);

}  // namespace Engine
