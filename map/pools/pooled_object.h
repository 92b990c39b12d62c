#pragma once
#include "engine/object/behaviour.h"

namespace Map {

// In the `components` of everything that a pool hands out.
class PooledObject : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString poolName MEMBER PoolName FINAL)

public:
    using Engine::Behaviour::Behaviour;

    void Take() { IsTaken = true; }
    void Release() { IsTaken = false; }

    QString PoolName;
    bool IsTaken = false;
};

}  // namespace Map
