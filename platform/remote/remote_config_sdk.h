#pragma once
#include "engine/async/task.h"
#include "engine/text/ordered_map.h"

#include <QString>

// The remote-configuration service: defaults of the client's own, remote values that are fetched and then activated.
// The fake's remote values are set by tests and by scripts (`device remote KEY VALUE`).
class RemoteConfigSdk {
public:
    static RemoteConfigSdk& instance();

    Engine::Task<> setDefaults(Engine::OrderedMap<QString> defaults);
    // Both throw when the service fails.
    Engine::Task<> fetch(double cacheExpirationSeconds);
    Engine::Task<> activate();
    // Defaults and activated values.
    const QString* find(const QString& key) const;

    // What the service will give at the next fetch.
    void setRemote(const QString& key, const QString& value) { m_remote[key] = value; }
    void forget();
    static void addOrders();

private:
    Engine::OrderedMap<QString> m_defaults;
    Engine::OrderedMap<QString> m_remote;
    Engine::OrderedMap<QString> m_fetched;
    Engine::OrderedMap<QString> m_active;
    double m_fetchedAt = -1e9;
};
