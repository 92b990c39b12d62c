#pragma once
#include "core/cache/cache_data.h"
#include "engine/assets/mesh_data.h"
#include "engine/picture/sprite.h"

#include <memory>

// What the cache service hands out. Whoever shows it for long holds it meanwhile, so that it stays in the cache.
namespace Core {

using Mesh = std::shared_ptr<const Engine::MeshData>;
using CachedSprite = CacheData<Engine::Sprite>;
using CachedMesh = CacheData<Mesh>;

// Content is missing when the download failed; Flag tells whether it can be used.
template <class T>
struct Response {
    std::shared_ptr<T> Content;
    bool Flag = false;
};

}  // namespace Core
