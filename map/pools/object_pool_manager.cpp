/*
 * Keeps hidden copies of marker templates ready under their pool names and lends them out.
 * Initialize builds the pools, spread over several frames; GetObject then finds or makes a free
 * copy and marks it taken, and PutBack returns it. Pool::GetObject by itself does not mark
 * anything, so the manager has to call Take before the next request, or the same object would be
 * handed out twice.
 */
#include "map/pools/object_pool_manager.h"

#include "engine/async/waits.h"
#include "engine/text/logging.h"

using Engine::Scene;

namespace Map {

Pool::Pool(const Engine::Template& source, int initialPoolSize, Engine::Behaviour* parent)
    : source(source), parentTransform(parent)
{
    // A negative size would turn into a huge std::size_t, so it counts as 0. MOST and MOST_NEW do
    // not limit this first filling.
    grow(std::size_t(std::max(initialPoolSize, 0)));
}

void Pool::grow(std::size_t count)
{
    for (std::size_t i = 0; i < count; ++i) {
        const Engine::Behaviour* const made = Scene::instance().copy(
            source, parentTransform, Scene::As::LastChild, [](Engine::Behaviour* object) { object->setActive(false); });
        // A failed copy, or one without a PooledObject, adds nothing, so the pool can end up
        // smaller than asked.
        if (PooledObject* const pooled = made ? made->get<PooledObject>() : nullptr)
            pooledObjects.emplace_back(pooled);
    }
}

// One out of sight is not taken, but still its marker's.
PooledObject* Pool::firstFree() const
{
    const auto found = std::ranges::find_if(
        pooledObjects, [](const auto& one) { return one && !one->IsTaken && !one->object()->isActive(); });
    return found == pooledObjects.end() ? nullptr : found->get();
}

PooledObject* Pool::GetObject()
{
    if (PooledObject* const free = firstFree())
        return free;
    // Doubles the pool within its limits: 4 objects grow by 4, 40 by 6, and 297 by 3 to reach 300.
    // An empty pool tries 1.
    if (!IsFull())
        grow(std::min(std::clamp<std::size_t>(pooledObjects.size(), 1, MOST_NEW), MOST - pooledObjects.size()));
    return firstFree();
}

void ObjectPoolManager::onCreated()
{
    Behaviour::onCreated();
    becomeInstance();
}

Engine::Task<> ObjectPoolManager::Initialize()
{
    int frame = 1;
    for (const MarkersPool* const wanted : getAllBelow<MarkersPool>()) {
        // The counter carries over from pool to pool: frames 1, 1 and 3 fill two pools at once,
        // then wait two frames for the third.
        for (; frame < wanted->frame; ++frame)
            co_await Engine::nextFrame();
        const Engine::Behaviour* const sample = Scene::instance().sample(wanted->marker);
        if (const PooledObject* const pooled = sample ? sample->get<PooledObject>() : nullptr)
            InitializePool(pooled->PoolName, wanted->marker, wanted->poolSize);
    }
}

void ObjectPoolManager::InitializePool(const QString& name, const Engine::Template& source, int size)
{
    if (!pooledObjects.try_emplace(name, source, size, this).second)
        Engine::Log::warning(QStringLiteral("Already pooled! Skipping ") + name);
}

PooledObject* ObjectPoolManager::GetObject(const QString& objName)
{
    const auto pool = pooledObjects.find(objName);
    PooledObject* const pooled = pool == pooledObjects.end() ? nullptr : pool->second.GetObject();
    if (!pooled)
        return nullptr;
    pooled->Take();
    return pooled;
}

void ObjectPoolManager::PutBack(PooledObject& pooled)
{
    // Hiding and releasing belong together, as firstFree passes over an object that is still
    // active or still taken.
    pooled.object()->setActive(false);
    pooled.object()->setParentObject(this);
    pooled.Release();
}

const Pool* ObjectPoolManager::Find(const QString& name) const
{
    const auto pool = pooledObjects.find(name);
    return pool == pooledObjects.end() ? nullptr : &pool->second;
}

}  // namespace Map
