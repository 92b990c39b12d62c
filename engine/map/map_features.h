#pragma once
#include "engine/map/collider.h"
#include "engine/map/tile_mesh.h"

#include <QHash>

#include <functional>
#include <memory>

namespace Engine {

// A building or another thing of the map. Its axes: metres east, up and north from the north-west corner of its tile.
// Lives as long as its tile is shown; a tile that comes back has new ones.
class MapFeature {
public:
    MapFeature(const TileMesh& tile, const MeshFeature& feature, double unitsPerMetre);

    const QString& name() const { return m_feature.name; }  // "building"
    quint64 id() const { return m_feature.id; }
    const TileId& tile() const { return m_tile.id; }
    BoxShape bounds() const { return m_bounds; }
    MeshShape mesh() const;

    bool isDrawn() const { return m_drawn; }
    void setDrawn(bool drawn) { m_drawn = drawn; }

    // With a shape it can enter colliders of the world, see Collider::entered. No ray meets it.
    std::optional<Shape> trigger;

private:
    friend class MapFeatures;
    const TileMesh& m_tile;
    const MeshFeature& m_feature;
    double m_unitsPerMetre;
    BoxShape m_bounds;
    std::vector<const Collider*> m_inside;
    bool m_drawn = true;
};

using FeatureModifier = std::function<void(MapFeature& feature)>;

// The features of the tiles that are shown, and what was done to them.
class MapFeatures {
public:
    // Runs for each feature of every tile that is shown from now on, in the order of adding.
    void addModifier(FeatureModifier modifier);

    // What to draw of a tile: all of it, or what is left without the hidden features.
    std::shared_ptr<const MapMesh> drawn(const std::shared_ptr<const TileMesh>& tile);
    // Tells colliders of the features that have come into them. `toWorld` places a tile's mesh; a metre in world units.
    void enter(const TileMesh& tile, const QMatrix4x4& toWorld, float metre, const std::vector<Collider*>& colliders);
    // Forgets the tiles that have not been drawn since the last call.
    void forgetOthers();

private:
    struct Tile {
        std::shared_ptr<const TileMesh> mesh;
        std::shared_ptr<const MapMesh> rest;
        std::vector<MapFeature> features;
        size_t hidden = 0;
        bool used = true;
    };

    std::vector<FeatureModifier> m_modifiers;
    QHash<const TileMesh*, std::shared_ptr<Tile>> m_tiles;
};

}  // namespace Engine
