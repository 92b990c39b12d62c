#pragma once
#include "engine/map/geo.h"
#include "engine/map/map_features.h"
#include "engine/map/map_style.h"
#include "engine/map/tile_store.h"
#include "engine/object/behaviour.h"
#include "engine/reactive/event.h"

#include <QVector3D>

namespace Engine {

class Lens;
class MapCanvas;
class MapNames;

// The map: a level world around the main camera, made of vector tiles.
//
// Its centre lies at the world's origin, so a pan moves the map and not the camera. Set it up once with initialize();
// later calls of setView() move it. World positions are true for the present centre and zoom only.
class MapView : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT

public:
    explicit MapView(QQuickItem* parent = nullptr);
    ~MapView() override;

    void setSource(std::shared_ptr<TileSource> source);
    void setStyle(const MapStyle& style);

    // Once; raises `initialized` before it returns.
    void initialize(Vector2d centre, int zoom);
    bool isInitialized() const { return m_initialized; }
    Event<> initialized;

    void setView(Vector2d centre) { setView(centre, m_zoom); }
    void setView(Vector2d centre, float zoom);
    Vector2d centre() const { return m_centre; }
    float zoom() const { return m_zoom; }
    int wholeZoom() const { return int(m_zoom); }

    // x latitude, y longitude. There is no terrain: the height is 0.
    QVector3D toWorld(Vector2d position) const;
    Vector2d toGeo(const QVector3D& world) const;
    // Width of one map pixel in world units; the earth is 2^(zoom + 8) of them wide. The same at every zoom.
    float tileSize() const { return m_pixelSize; }
    // World units of one metre at the centre.
    float metre() const;

    // Shows all tiles again, after the map was hidden.
    void registerTiles();
    TileStore& tiles() { return *m_tiles; }
    // Runs for every building that the map shows.
    void addModifier(FeatureModifier modifier) { m_features.addModifier(std::move(modifier)); }

protected:
    void onEnabled() override;
    void geometryChange(const QRectF& now, const QRectF& before) override;

private:
    friend class World;
    void draw(float frameTime);
    float grown(const TileStore::Mesh& mesh, float frameTime);
    double earthWidth() const;
    std::vector<TileId> tilesInView(const Lens& lens, float farthest) const;
    QMatrix4x4 tileToWorld(const TileId& id) const;

    std::unique_ptr<TileStore> m_tiles;
    MapFeatures m_features;
    MapStyle m_style;
    MapCanvas* m_canvas;
    MapNames* m_names;
    std::shared_ptr<struct MapMesh> m_ground;
    std::shared_ptr<struct MapMesh> m_sky;
    struct Age {
        float seconds = 0;
        quint64 lastFrame = 0;
    };
    QHash<const TileMesh*, Age> m_ages;
    quint64 m_frame = 0;
    Vector2d m_centre;
    QPointF m_mercator;
    float m_zoom = 0;
    float m_pixelSize = 0.45f;
    bool m_initialized = false;
};

}  // namespace Engine
