#pragma once
#include "engine/async/life.h"

namespace Core {

class ServiceRegistry;

// A game service: one interface deriving from this, one class behind it. Services live for the whole process, are
// reached only through ServiceRegistry::GetService, and may keep references to each other.
class IService {
public:
    virtual ~IService() = default;
    // Called once, when the registry holds all services: look others up and subscribe to their streams here.
    virtual void HookIntoEvents(ServiceRegistry& game) = 0;
};

// Marks the services that know a position.
class ILocationProvider {
public:
    virtual ~ILocationProvider() = default;
};

}  // namespace Core
