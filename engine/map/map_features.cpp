/*
 * Keeps a record of features for each tile in use, lets modifiers change them, and derives from
 * that the mesh to draw. The drawn method makes the record when a tile first comes by and marks it
 * as used; enter works only on tiles that have such a record, and forgetOthers drops those not
 * marked since its last call. A frame therefore calls drawn for its tiles before forgetOthers.
 */
#include "engine/map/map_features.h"

#include "engine/async/main_loop.h"

#include <algorithm>
#include <cmath>

namespace Engine {

MapFeature::MapFeature(const TileMesh& tile, const MeshFeature& feature, double unitsPerMetre)
    : m_tile(tile), m_feature(feature), m_unitsPerMetre(unitsPerMetre)
{
    // From tile units with y downward to metres with z north. At 4 units a metre, bounds at (40,
    // 80) of size 20 by 40 become 5 by 10 metres with the centre at x 12.5 and z -25.
    const QRectF area(feature.bounds.topLeft() / unitsPerMetre, feature.bounds.size() / unitsPerMetre);
    m_bounds.centre =
        QVector3D(float(area.center().x()), (feature.bottom + feature.top) / 2, float(-area.center().y()));
    m_bounds.size = QVector3D(float(area.width()), feature.top - feature.bottom, float(area.height()));
}

MeshShape MapFeature::mesh() const
{
    MeshShape shape;
    // Follows the indices, so a corner shared by several triangles appears once for each. Flat
    // layers such as shadows are left out.
    for (quint32 i = 0; i < m_feature.indexCount; ++i) {
        const MapVertex& vertex = m_tile.vertices[m_tile.indices[m_feature.firstIndex + i]];
        if (vertex.layer == MapLayer::Solid)
            shape.points.emplace_back(float(vertex.x / m_unitsPerMetre), vertex.height,
                                      float(-vertex.y / m_unitsPerMetre));
    }
    return shape;
}

void MapFeatures::addModifier(FeatureModifier modifier)
{
    m_modifiers.push_back(std::move(modifier));
    // Dropping the records makes drawn build new features, on which all modifiers run, the new one
    // included.
    m_tiles.clear();
}

std::shared_ptr<const MapMesh> MapFeatures::drawn(const std::shared_ptr<const TileMesh>& mesh)
{
    // Without modifiers no record is made, and the tile's own mesh is drawn.
    if (m_modifiers.empty() || mesh->features.empty())
        return mesh;
    auto& known = m_tiles[mesh.get()];
    if (!known) {
        known = std::make_shared<Tile>();
        known->mesh = mesh;
        known->features.reserve(mesh->features.size());
        for (const MeshFeature& feature : mesh->features)
            known->features.emplace_back(*mesh, feature, unitsPerMetre(mesh->id));
        // A modifier may call addModifier, which clears m_tiles and would leave the reference
        // above dangling. This copy keeps the features alive during the loop, the copied list of
        // modifiers keeps the iteration valid, and the tile is looked up anew afterwards.
        const auto tile = known;
        for (MapFeature& feature : tile->features) {
            for (const FeatureModifier& modifier : std::vector<FeatureModifier>(m_modifiers))
                MainLoop::guarded("feature modifier", [&] { modifier(feature); });
        }
    }
    const std::shared_ptr<Tile> tile = m_tiles.value(mesh.get());
    // The record was cleared while the modifiers ran; the whole tile is drawn until the next call
    // makes a new one.
    if (!tile)
        return mesh;
    tile->used = true;
    const auto hidden =
        size_t(std::count_if(tile->features.begin(), tile->features.end(), [](const auto& f) { return !f.m_drawn; }));
    if (hidden != tile->hidden || !tile->rest) {
        tile->hidden = hidden;
        tile->rest = mesh;
        if (hidden) {
            auto rest = std::make_shared<MapMesh>();
            // All vertices stay, so the indices need no renumbering.
            rest->vertices = mesh->vertices;
            quint32 done = 0;
            const auto copyUntil = [&](quint32 end) {
                rest->indices.insert(rest->indices.end(), mesh->indices.begin() + done, mesh->indices.begin() + end);
            };
            // Copies the stretches between hidden features, which must therefore come in rising
            // order of their first index. With 30 indices and a hidden feature of 6 from 12 on, it
            // copies 0 to 12 and 18 to 30.
            for (const MapFeature& feature : tile->features) {
                if (feature.m_drawn)
                    continue;
                copyUntil(feature.m_feature.firstIndex);
                done = feature.m_feature.firstIndex + feature.m_feature.indexCount;
            }
            copyUntil(quint32(mesh->indices.size()));
            tile->rest = std::move(rest);
        }
    }
    return tile->rest;
}

void MapFeatures::enter(const TileMesh& mesh, const QMatrix4x4& toWorld, float metre,
                        const std::vector<Collider*>& colliders)
{
    // Holding the record keeps its features alive if a handler of the event clears m_tiles.
    const std::shared_ptr<Tile> tile = m_tiles.value(&mesh);
    if (!tile || colliders.empty())
        return;
    for (Collider* collider : colliders) {
        const auto area = collider->isLive() && collider->isOn() ? collider->worldBounds() : std::nullopt;
        if (!area)
            continue;
        // The collider's box in the axes of the tile's features, which are not turned against the world.
        const QVector3D corner(toWorld(0, 3), 0, toWorld(2, 3));
        const QVector3D centre = (area->centre - corner) / metre;
        const QVector3D reach = area->size / metre / 2;
        for (MapFeature& feature : tile->features) {
            if (!feature.trigger)
                continue;
            const QVector3D way = feature.m_bounds.centre - centre;
            const QVector3D room = feature.m_bounds.size / 2 + reach;
            // Two boxes meet if, on each axis, their centres are no further apart than half of
            // both sizes together: a feature 10 wide and a collider 2 wide touch up to a distance
            // of 6.
            const bool inside =
                std::abs(way.x()) <= room.x() && std::abs(way.y()) <= room.y() && std::abs(way.z()) <= room.z();
            const auto known = std::find(feature.m_inside.begin(), feature.m_inside.end(), collider);
            // The list remembers who is inside, so the event is raised once for an entry, and
            // again only after the collider was found outside.
            if (inside && known == feature.m_inside.end()) {
                feature.m_inside.push_back(collider);
                MainLoop::guarded("trigger", [&] { collider->entered.raise(feature); });
            } else if (!inside && known != feature.m_inside.end()) {
                feature.m_inside.erase(known);
            }
        }
    }
}

void MapFeatures::forgetOthers()
{
    // Reads the mark and clears it in one step, so a tile has to be drawn again before the next
    // call to stay.
    m_tiles.removeIf([](const auto& entry) { return !std::exchange(entry.value()->used, false); });
}

}  // namespace Engine
