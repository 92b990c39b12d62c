#pragma once
#include "core/services/service.h"
#include "engine/text/type_name.h"

#include <memory>
#include <vector>

namespace Core {

// The service registry. Built once from the ordered list of finished services; the first one of a type is the one that
// everybody gets.
class ServiceRegistry {
public:
    using ServiceList = std::vector<std::shared_ptr<IService>>;

    // Hooks the services in their order. What a hook throws reaches the caller.
    explicit ServiceRegistry(ServiceList services);

    // Nothing, with an error in the log, when no service is a T.
    template <class T>
    T* GetService() const
    {
        T* const found = FindService<T>();
        if (!found)
            reportMissing(Engine::fullTypeName<T>());
        return found;
    }
    // The same for a caller that does without.
    template <class T>
    T* FindService() const
    {
        for (const auto& service : services) {
            if (auto* const found = dynamic_cast<T*>(service.get()))
                return found;
        }
        return nullptr;
    }

private:
    static void reportMissing(const QString& type);
    ServiceList services;
};

}  // namespace Core
