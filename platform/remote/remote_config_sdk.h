#pragma once
#include "engine/async/task.h"
#include "engine/text/ordered_map.h"

#include <QString>

namespace Platform {

// The remote-configuration service: defaults of the client's own, remote values that are fetched and then activated.
// The fake's remote values are set by tests and by scripts (`device remote KEY VALUE`).
class RemoteConfigSdk {
public:
    static RemoteConfigSdk& Instance();

    Engine::Task<> SetDefaults(Engine::OrderedMap<QString> defaults);
    // Both throw when the service fails.
    Engine::Task<> Fetch(double cacheExpirationSeconds);
    Engine::Task<> Activate();
    // Defaults and activated values.
    const QString* Find(const QString& key) const;

    // What the service will give at the next fetch.
    void SetRemote(const QString& key, const QString& value) { m_remote[key] = value; }
    void Forget();
    static void AddOrders();

private:
    Engine::OrderedMap<QString> m_defaults;
    Engine::OrderedMap<QString> m_remote;
    Engine::OrderedMap<QString> m_fetched;
    Engine::OrderedMap<QString> m_active;
    double m_fetchedAt = -1e9;
};

}  // namespace Platform
