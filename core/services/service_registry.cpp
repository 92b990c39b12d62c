/*
 * Stores the whole list before running the first hook, so a hook can already find services that
 * are hooked after it.
 */
#include "core/services/service_registry.h"

#include "engine/text/logging.h"

namespace Core {

ServiceRegistry::ServiceRegistry(ServiceList list) : services(std::move(list))
{
    for (const auto& service : services)
        service->HookIntoEvents(*this);
}

void ServiceRegistry::reportMissing(const QString& type)
{
    Engine::Log::error("Service: {0} is not defined in {1}.{2}", type, "IInitializable", "Services");
}

}  // namespace Core
