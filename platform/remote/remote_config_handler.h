#pragma once
#include "core/config/remote/remote_config_defaults.h"
#include "engine/async/task.h"
#include "engine/reactive/stream.h"
#include "engine/text/ordered_map.h"

namespace Platform {

// Values that the makers change without a new version. The client's own defaults hold until the first fetch; every
// completed fetch is published, also when nothing changed. A read of an unknown key gives false and leaves the caller's
// value.
class RemoteConfigHandler {
public:
    static constexpr double EXPIRATION = 3600;  // seconds that a fetch stays fresh on the staging backend

    static Engine::Property<bool>& IsFetchCompleted();
    static inline bool IsConfigured = false;

    // What does not read as its type is left out. Throws for a name that stands twice.
    static Engine::OrderedMap<QString> CreateDefaults(const QList<Core::RemoteConfigValue>& values);
    static Engine::Task<> Configure(Engine::OrderedMap<QString> defaults);
    // Throws when the service fails.
    static Engine::Task<> FetchAndActivateConfig();

    static bool IsKeyInConfig(const QString& key);
    static bool GetValue(const QString& key, QString& value);
    static bool GetValue(const QString& key, qint64& value);
    static bool GetValue(const QString& key, bool& value);
    static bool GetValue(const QString& key, double& value);
    // The text, or an empty one.
    static QString Text(const QString& key);
};

}  // namespace Platform
