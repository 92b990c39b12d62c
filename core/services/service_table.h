#pragma once
#include "game.h"

#include <functional>
#include <memory>

namespace Services {

class IAgentService;
class IGPSService;
namespace SettingsService { class ISettingsService; }

// What some services are made with: others that stand before them.
struct ServiceInputs {
    std::shared_ptr<IService> GPS;
    std::shared_ptr<IService> Settings;
    std::shared_ptr<IService> Agent;
    QString StoredPlayerId;
};

// All services of the game in the order in which they are registered and hooked. Each subsystem supplies the factories of
// its own services by the name of their class; a service without a factory is left out.
//
//     ServiceTable::supply<ProfitService>("ProfitService");
class ServiceTable {
public:
    using Factory = std::function<std::shared_ptr<IService>(const ServiceInputs&)>;

    static void supply(const char* name, Factory factory);
    template <class T>
    static void supply(const char* name)
    {
        supply(name, [](const ServiceInputs&) { return std::make_shared<T>(); });
    }
    // New services on every call, in the table's order.
    static Game::ServiceList build();
};

}  // namespace Services
