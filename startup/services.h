#pragma once
#include "core/services/service_registry.h"

namespace Startup {

// All services of the game, new on every call, in the order in which they are registered and hooked.
Core::ServiceRegistry::ServiceList makeServices();

}  // namespace Startup
