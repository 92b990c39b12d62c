#include "platform/remote/remote_config_handler.h"

#include "core/session/backend_environment.h"
#include "engine/async/main_loop.h"
#include "engine/text/culture.h"
#include "engine/text/enum_names.h"
#include "engine/text/logging.h"
#include "platform/remote/remote_config_sdk.h"

namespace Platform {

namespace {

constexpr double FRESH_SECONDS = 240;  // below the refresh period, so that every refresh asks

}  // namespace

Engine::Property<bool>& RemoteConfigHandler::IsFetchCompleted()
{
    static Engine::Property<bool> completed(false);
    return completed;
}

Engine::OrderedMap<QString> RemoteConfigHandler::CreateDefaults(const QList<Core::RemoteConfigValue>& values)
{
    Engine::OrderedMap<QString> defaults;
    for (const Core::RemoteConfigValue& value : values) {
        if (!value.IsValueValid())
            continue;
        if (defaults.contains(value.Name))
            throw Engine::Error(QStringLiteral("Two defaults of the remote configuration are named ") + value.Name);
        defaults[value.Name] = value.Value;
        Engine::Log::info("Remote configuration default {0} {1}: {2}", value.Name, value.Type, value.Value);
    }
    return defaults;
}

Engine::Task<> RemoteConfigHandler::Configure(Engine::OrderedMap<QString> defaults)
{
    co_await RemoteConfigSdk::Instance().SetDefaults(std::move(defaults));
    IsConfigured = true;
}

Engine::Task<> RemoteConfigHandler::FetchAndActivateConfig()
{
    co_await RemoteConfigSdk::Instance().Fetch(Core::ScriptDefineInterpreter::STAGING ? EXPIRATION : FRESH_SECONDS);
    co_await RemoteConfigSdk::Instance().Activate();
    IsFetchCompleted().force(true);
}

bool RemoteConfigHandler::IsKeyInConfig(const QString& key) { return RemoteConfigSdk::Instance().Find(key); }

bool RemoteConfigHandler::GetValue(const QString& key, QString& value)
{
    const QString* const found = RemoteConfigSdk::Instance().Find(key);
    if (found)
        value = *found;
    return found;
}

bool RemoteConfigHandler::GetValue(const QString& key, qint64& value)
{
    const QString* const found = RemoteConfigSdk::Instance().Find(key);
    if (found)
        value = found->trimmed().toLongLong();
    return found;
}

bool RemoteConfigHandler::GetValue(const QString& key, bool& value)
{
    const QString* const found = RemoteConfigSdk::Instance().Find(key);
    if (found)
        value = Core::RemoteConfigValue::ToBool(*found).value_or(false) || *found == QLatin1String("1");
    return found;
}

bool RemoteConfigHandler::GetValue(const QString& key, double& value)
{
    const QString* const found = RemoteConfigSdk::Instance().Find(key);
    if (found)
        value = found->trimmed().toDouble();
    return found;
}

QString RemoteConfigHandler::Text(const QString& key)
{
    QString text;
    GetValue(key, text);
    return text;
}

}  // namespace Platform
