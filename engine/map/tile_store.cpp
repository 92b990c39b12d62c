#include "engine/map/tile_store.h"

#include "engine/async/clock.h"
#include "engine/async/main_loop.h"
#include "engine/map/tile_mesh.h"
#include "engine/map/vector_tile.h"

#include <QThread>
#include <QThreadPool>

#include <algorithm>
#include <zlib.h>

namespace Engine {
namespace {

constexpr int MostUnderWay = 8;
constexpr int MostKept = 80;
constexpr size_t MostBytesKept = 160 << 20;  // a tile of a city at zoom 14 takes up to 18 MB
constexpr qsizetype LargestTileBytes = 8 << 20;
// How far up and down another tile may stand in for one that is not there yet.
constexpr int StepsUp = 5;

qint64 now() { return Clock::instance().steady().count(); }

// Servers send tiles compressed, and not all of them say so. Nothing for what is broken or unpacks too large.
std::optional<QByteArray> unpacked(const QByteArray& bytes)
{
    if (!bytes.startsWith("\x1f\x8b"))
        return bytes;
    z_stream stream{};
    // Adding 16 makes zlib expect a gzip header, which the two bytes above announce.
    if (inflateInit2(&stream, 16 + MAX_WBITS) != Z_OK)
        return std::nullopt;
    QByteArray plain(LargestTileBytes, Qt::Uninitialized);
    stream.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(bytes.constData()));
    stream.avail_in = uInt(bytes.size());
    stream.next_out = reinterpret_cast<Bytef*>(plain.data());
    stream.avail_out = uInt(plain.size());
    // The buffer ends at the size limit, so data that unpacks further does not reach the end of
    // its stream and counts as broken, as does data cut short.
    const bool isWhole = inflate(&stream, Z_FINISH) == Z_STREAM_END;
    plain.truncate(qsizetype(stream.total_out));
    inflateEnd(&stream);
    return isWhole ? std::optional(plain) : std::nullopt;
}

// Nothing for a tile that cannot be read: it is asked for again.
TileStore::Mesh built(const TileId& id, const TileAnswer& answer, const MapStyle& style,
                      const std::atomic<bool>& isGone)
{
    // An empty mesh settles a tile: it counts as arrived and is not fetched again while it is
    // kept. A null one makes `arrived` set a time for another try.
    auto empty = std::make_shared<TileMesh>();
    empty->id = id;
    if (answer.state == TileAnswer::Missing || answer.bytes.isEmpty())
        return empty;
    if (answer.bytes.size() > LargestTileBytes) {
        qWarning("Map tile %d/%d/%d is too large", id.zoom, id.column, id.row);
        return empty;
    }
    const std::optional<QByteArray> bytes = unpacked(answer.bytes);
    const TileDecoding decoding = bytes ? decodeTile(*bytes) : TileDecoding{{}, QStringLiteral("broken compression")};
    if (!decoding) {
        qWarning("Map tile %d/%d/%d cannot be read: %s", id.zoom, id.column, id.row, qPrintable(decoding.error));
        return nullptr;
    }
    return std::make_shared<TileMesh>(buildMesh(decoding.tile, id, style, &isGone));
}

size_t bytesOf(const TileStore::Mesh& mesh)
{
    return mesh ? mesh->vertices.capacity() * sizeof(MapVertex) + mesh->indices.capacity() * sizeof(quint32) : 0;
}

}  // namespace

TileStore::TileStore(Runner runner) : m_runner(std::move(runner))
{
    if (m_runner)
        return;
    m_pool = std::make_unique<QThreadPool>();
    m_pool->setMaxThreadCount(std::clamp(QThread::idealThreadCount() - 1, 1, 4));
    m_runner = [pool = m_pool.get()](Job job) { pool->start(std::move(job)); };
}

TileStore::~TileStore()
{
    // Ending the life comes first, so what is still posted to the main loop leaves the store
    // alone. The flag then cuts short builds that are running, queued ones are dropped, and the
    // wait keeps the pool until its last job is done.
    endLife();
    *m_isGone = true;
    if (m_pool) {
        m_pool->clear();
        m_pool->waitForDone();
    }
}

void TileStore::setSource(std::shared_ptr<TileSource> source)
{
    m_source = std::move(source);
    forget();
}

void TileStore::setStyle(const MapStyle& style)
{
    m_style = style;
    forget();
}

void TileStore::forget()
{
    // Answers from before carry the old number and `arrived` turns them away before it counts
    // down, so the count starts again from zero here.
    ++m_generation;
    m_underWay = 0;
    m_tiles.clear();
    fetchMore();
}

void TileStore::want(const std::vector<TileId>& tiles)
{
    m_wanted = tiles;
    ++m_round;
    for (const TileId& id : tiles)
        m_tiles[id].lastWanted = m_round;
    fetchMore();
}

void TileStore::fetchMore()
{
    if (!m_source)
        return;
    for (const TileId& id : std::vector<TileId>(m_wanted)) {
        if (m_underWay >= MostUnderWay)
            return;
        Tile& tile = m_tiles[id];
        if (tile.mesh || tile.underWay || tile.notBefore > now())
            continue;
        tile.underWay = true;
        ++m_underWay;
        // The answer may come from any thread, even after the store has gone: it touches only what it holds itself.
        const auto finish = [id, generation = m_generation, life = life(), this](Mesh mesh) {
            MainLoop::instance().post([id, generation, life, this, mesh = std::move(mesh)] {
                if (!life.ended())
                    arrived(id, generation, mesh);
            });
        };
        m_source->fetch(id, [id, finish, style = m_style, runner = m_runner, life = life(),
                             isGone = m_isGone](const TileAnswer& answer) {
            if (answer.state == TileAnswer::Failed) {
                finish(nullptr);
                return;
            }
            // Time may pass while a server takes its own, but not while we build.
            const auto hold = std::make_shared<Clock::Hold>();
            // The runner may hold a bare pointer to the pool, so it is called after a check on the
            // main loop that the store still lives. The job takes its own copies of style and
            // flag.
            MainLoop::instance().post([id, finish, hold, style, runner, life, isGone, answer] {
                if (!life.ended())
                    runner([id, finish, hold, style, isGone, answer] { finish(built(id, answer, style, *isGone)); });
            });
        });
    }
}

void TileStore::arrived(const TileId& id, int generation, Mesh mesh)
{
    if (generation != m_generation)
        return;
    --m_underWay;
    Tile& tile = m_tiles[id];
    tile.underWay = false;
    tile.mesh = std::move(mesh);
    if (!tile.mesh) {
        // With a clock in nanoseconds the waits are 2, 4, 8, 16 and then 30 seconds. The inner
        // limit also keeps the shift small after many failures.
        tile.notBefore = now() + qint64(1'000'000'000) * std::min(1 << std::min(tile.failures + 1, 5), 30);
        ++tile.failures;
    }
    size_t bytes = 0;
    for (const Tile& kept : std::as_const(m_tiles))
        bytes += bytesOf(kept.mesh);
    while (m_tiles.size() > MostKept || bytes > MostBytesKept) {
        auto oldest = m_tiles.end();
        for (auto it = m_tiles.begin(); it != m_tiles.end(); ++it) {
            // Tiles of the latest round stay, even beyond the limits, and so do those under way,
            // whose entry `arrived` will still fill. With 85 tiles, 82 of them wanted now, at most
            // 3 go.
            if (!it->underWay && it->lastWanted < m_round
                && (oldest == m_tiles.end() || it->lastWanted < oldest->lastWanted))
                oldest = it;
        }
        if (oldest == m_tiles.end())
            break;
        bytes -= bytesOf(oldest->mesh);
        m_tiles.erase(oldest);
    }
    fetchMore();
    if (onArrived)
        onArrived();
}

TileStore::Mesh TileStore::mesh(const TileId& id) const
{
    const auto found = m_tiles.constFind(id);
    return found == m_tiles.constEnd() ? nullptr : found->mesh;
}

std::vector<TileStore::Mesh> TileStore::meshes() const
{
    std::vector<Mesh> shown;
    const auto show = [&](const Mesh& one) {
        if (std::find(shown.begin(), shown.end(), one) == shown.end())
            shown.push_back(one);
    };
    for (const TileId& id : m_wanted) {
        if (const Mesh there = mesh(id)) {
            show(there);
            continue;
        }
        Mesh above;
        TileId up = id;
        for (int i = 0; i < StepsUp && up.zoom > 0 && !above; ++i) {
            up = up.parent();
            above = mesh(up);
        }
        if (above) {
            show(above);
            continue;
        }
        for (int i = 0; i < 4; ++i) {
            // The four children of column 5, row 6 at zoom 14 are columns 10 and 11, rows 12 and
            // 13, at zoom 15.
            if (const Mesh below = mesh({id.zoom + 1, id.column * 2 + (i & 1), id.row * 2 + (i >> 1)}))
                show(below);
        }
    }
    // A tile that stands in for one of its children hides the others.
    const std::vector<Mesh> all = shown;
    // Compared with a copy, because `erase_if` moves elements while it runs. If three children are
    // there and their parent stands in for the fourth, just the parent is shown.
    std::erase_if(shown, [&](const Mesh& one) {
        return std::any_of(all.begin(), all.end(),
                           [&](const Mesh& other) { return other != one && other->id.covers(one->id); });
    });
    return shown;
}

}  // namespace Engine
