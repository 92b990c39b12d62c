// Random bytes as map tiles: they are refused or drawn, never read beyond their end.
// links: engine_map
// covers: engine/map/vector_tile.cpp engine/map/triangulate.cpp engine/map/tile_mesh.cpp
#include "engine/map/tile_mesh.h"
#include "engine/map/vector_tile.h"

extern "C" int LLVMFuzzerTestOneInput(const char* data, size_t size)
{
    static const Engine::MapStyle style;
    if (const Engine::TileDecoding decoding = Engine::decodeTile(QByteArrayView(data, qsizetype(size)))) {
        const Engine::TileMesh mesh = Engine::buildMesh(decoding.tile, {14, 8296, 5636}, style);
        for (quint32 index : mesh.indices) {
            if (index >= mesh.vertices.size())
                __builtin_trap();
        }
    }
    return 0;
}
