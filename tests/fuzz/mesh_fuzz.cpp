// Any bytes as a compressed mesh: refused, or triangles whose corners exist.
// links: engine_assets
// covers: engine/assets/mesh_data.cpp
#include "engine/assets/mesh_data.h"

extern "C" int LLVMFuzzerTestOneInput(const char* data, size_t size)
{
    const Engine::MeshData mesh = Engine::MeshData::fromCompressed(QByteArray(data, qsizetype(size)));
    for (const quint32 index : mesh.indices) {
        if (index >= mesh.points.size())
            __builtin_trap();
    }
    return 0;
}
