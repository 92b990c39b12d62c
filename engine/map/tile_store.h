#pragma once
#include "engine/async/life.h"
#include "engine/map/map_style.h"
#include "engine/map/tile_id.h"
#include "engine/map/tile_source.h"

#include <QHash>

#include <atomic>
#include <functional>
#include <memory>
#include <vector>

class QThreadPool;

namespace Engine {

struct TileMesh;

// The tiles that the map shows: fetches what is wanted, has it decoded and built by worker threads, and keeps what was
// shown last. Main thread only.
class TileStore : public Owner {
public:
    using Mesh = std::shared_ptr<const TileMesh>;
    using Job = std::function<void()>;
    using Runner = std::function<void(Job)>;

    // Without a runner of its own it works on a thread pool.
    explicit TileStore(Runner runner = {});
    ~TileStore() override;

    void setSource(std::shared_ptr<TileSource> source);
    const std::shared_ptr<TileSource>& source() const { return m_source; }
    void setStyle(const MapStyle& style);

    // What the map needs now, the most urgent first. Tiles under way that are no longer wanted still arrive.
    void want(const std::vector<TileId>& tiles);
    // What to draw for the wanted tiles: each that is there, for others the nearest one above them, or the ones below.
    // No two of them overlap.
    std::vector<Mesh> meshes() const;
    // The mesh of one tile; nothing until it has arrived. A missing tile has an empty one.
    Mesh mesh(const TileId& id) const;
    bool isIdle() const { return m_underWay == 0; }

    std::function<void()> onArrived;

private:
    struct Tile {
        Mesh mesh;
        bool underWay = false;
        int failures = 0;
        qint64 notBefore = 0;  // steady nanoseconds; a failed tile waits
        quint64 lastWanted = 0;
    };

    void fetchMore();
    void arrived(const TileId& id, int generation, Mesh mesh);
    void forget();

    Runner m_runner;
    std::unique_ptr<QThreadPool> m_pool;
    // Set when the store goes, so that nobody waits for the tiles that are being built.
    std::shared_ptr<std::atomic<bool>> m_isGone = std::make_shared<std::atomic<bool>>(false);
    std::shared_ptr<TileSource> m_source;
    MapStyle m_style;
    QHash<TileId, Tile> m_tiles;
    std::vector<TileId> m_wanted;
    quint64 m_round = 0;
    int m_generation = 0;
    int m_underWay = 0;
};

}  // namespace Engine
