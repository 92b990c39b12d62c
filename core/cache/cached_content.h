#pragma once
#include "core/cache/cache_data.h"
#include "engine/assets/mesh_data.h"
#include "engine/picture/sprite.h"

#include <memory>

// What the cache service hands out.
namespace Core {

template <class T>
struct IContent {
    virtual ~IContent() = default;
    virtual const T& Data() const = 0;
};

// Lives in the cache: to be acquired by those who show it for long.
template <class T>
struct Cached : CacheData<T>, IContent<T> {
    using Core::CacheData<T>::CacheData;
    const T& Data() const override { return Core::CacheData<T>::Data(); }
};

// Belongs to its receiver alone.
template <class T>
struct NonCached : IContent<T> {
    explicit NonCached(T object) : data(std::move(object)) {}
    const T& Data() const override { return data; }

private:
    T data;
};

using Mesh = std::shared_ptr<const Engine::MeshData>;
using ISprite = IContent<Engine::Sprite>;
using IMesh = IContent<Mesh>;
using CachedSprite = Cached<Engine::Sprite>;
using CachedMesh = Cached<Mesh>;
using NonCachedSprite = NonCached<Engine::Sprite>;
using NonCachedMesh = NonCached<Mesh>;

// Content is missing when the download failed; Flag tells whether it can be used.
template <class T>
struct Response {
    std::shared_ptr<T> Content;
    bool Flag = false;
};

}  // namespace Core
