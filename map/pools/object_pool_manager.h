#pragma once
#include "core/templates/singleton.h"
#include "engine/async/task.h"
#include "engine/object/layout_part.h"
#include "engine/object/scene.h"
#include "map/pools/pooled_object.h"

#include <map>

namespace Map {

// The copies of one template. It grows when all are in use, and never shrinks.
class Pool {
public:
    static constexpr std::size_t MOST = 300;    // more could not be told apart on a phone
    static constexpr std::size_t MOST_NEW = 6;  // at once: more would stall the frame

    Pool(const Engine::Template& source, int initialPoolSize, Engine::Behaviour* parent);

    // One that is not in use; nothing when the template gives none, or when all of a full pool are.
    PooledObject* GetObject();
    // Whether the next one is there already.
    bool IsReady() const { return firstFree(); }
    bool IsFull() const { return pooledObjects.size() >= MOST; }
    const std::vector<Engine::Ref<PooledObject>>& Objects() const { return pooledObjects; }

private:
    PooledObject* firstFree() const;
    void grow(std::size_t count);

    Engine::Template source;
    Engine::Behaviour* parentTransform;
    std::vector<Engine::Ref<PooledObject>> pooledObjects;
};

// The template and the first size of one pool.
class MarkersPool : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_TEMPLATE(marker)
    Q_PROPERTY(int poolSize MEMBER poolSize FINAL)
    // In which frame of the start it is filled: all at once would stall the splash.
    Q_PROPERTY(int frame MEMBER frame FINAL)

public:
    using Engine::Behaviour::Behaviour;

    int poolSize = 1;
    int frame = 1;
};

// Hands out the objects of the map's markers by the name of their pool. Its layout is ObjectPools.
class ObjectPoolManager : public Engine::Behaviour, public Core::Singleton<ObjectPoolManager> {
    Q_OBJECT
    QML_ELEMENT

public:
    using Engine::Behaviour::Behaviour;

    // Builds a pool for each MarkersPool in its `components`.
    Engine::Task<> Initialize();
    void InitializePool(const QString& name, const Engine::Template& source, int size);

    // Taken and still hidden; nothing for a name without a pool, or when the pool is used up.
    PooledObject* GetObject(const QString& objName);
    // Frees and hides it.
    void PutBack(PooledObject& pooled);
    const Pool* Find(const QString& name) const;

protected:
    void onCreated() override;

private:
    std::map<QString, Pool> pooledObjects;
};

}  // namespace Map
