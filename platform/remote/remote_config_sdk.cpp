/*
 * Passes values from map to map: SetRemote fills the remote ones, Fetch copies them to the
 * fetched, Activate copies those to the active, and Find looks there before the defaults. A
 * scripted value is therefore seen only after Fetch and then Activate. The one instance holds all
 * of this until Forget empties it.
 */
#include "platform/remote/remote_config_sdk.h"

#include "engine/async/clock.h"
#include "engine/async/main_loop.h"
#include "engine/device/fake_service.h"
#include "engine/script/script_facts.h"

namespace Platform {

namespace {

Engine::FakeService remoteConfig("remoteconfig");

Engine::Task<> answer(const char* what)
{
    if (co_await remoteConfig.respond() != Engine::FakeService::Response::Done)
        throw Engine::Error(QStringLiteral("The remote configuration could not be ") + QLatin1String(what));
}

double now() { return double(Engine::Clock::instance().steady().count()) / 1e9; }

}  // namespace

RemoteConfigSdk& RemoteConfigSdk::Instance()
{
    static RemoteConfigSdk sdk;
    return sdk;
}

Engine::Task<> RemoteConfigSdk::SetDefaults(Engine::OrderedMap<QString> defaults)
{
    co_await answer("set up");
    m_defaults = std::move(defaults);
}

Engine::Task<> RemoteConfigSdk::Fetch(double cacheExpirationSeconds)
{
    // With an expiry of 60, a fetch at second 100 makes a call at 130 return early and one at 160
    // ask again. A failure throws before either member changes, so the next call asks again.
    if (now() - m_fetchedAt < cacheExpirationSeconds)
        co_return;
    co_await answer("fetched");
    m_fetched = m_remote;
    m_fetchedAt = now();
}

Engine::Task<> RemoteConfigSdk::Activate()
{
    // The whole map is replaced, so a key gone from the fetched values falls back to its default.
    m_active = m_fetched;
    co_return;
}

const QString* RemoteConfigSdk::Find(const QString& key) const
{
    const QString* const active = m_active.find(key);
    return active ? active : m_defaults.find(key);
}

// The fetch time goes back to -1e9 as well, so an earlier fetch does not hold back the next one.
void RemoteConfigSdk::Forget() { *this = RemoteConfigSdk(); }

void RemoteConfigSdk::AddOrders()
{
    Engine::ScriptFacts::instance().addOrder(QStringLiteral("device remote"), [](const QStringList& words) {
        if (words.size() != 2)
            return QStringLiteral("say KEY VALUE");
        Instance().SetRemote(words[0], words[1]);
        return QString();
    });
}

}  // namespace Platform
