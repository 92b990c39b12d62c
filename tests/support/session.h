/*
 * Runs a session in a temporary folder against the test's backend. The constructor writes the
 * configuration that leads to the sandbox, start() creates the session with the services of
 * makeServices(), and the destructor undoes the global state in turn. Values written with
 * writeConfig() and services named with supply() have to come before start().
 */
#pragma once
#include "core/services/time_service.h"
#include "core/session/game_session.h"
#include "core/session/second_look.h"
#include "core/settings/settings_service.h"
#include "engine/config/configs.h"
#include "engine/device/folders.h"
#include "engine/device/outside.h"
#include "engine/json/json.h"
#include "engine/json/json_value.h"
#include "tests/support/backend.h"

#include <QFile>
#include <QTemporaryDir>
#include <QThreadPool>

namespace TestSupport {

// A whole session against the sandbox: configuration, connection, and the services that `supply` names. A test can put
// other values of a configuration asset beside the shipped ones before start().
class SessionTest : public BackendTest {
protected:
    explicit SessionTest(const QString& bundleFolder = {}) : BackendTest(bundleFolder)
    {
        // What the program stores goes into a folder below the configuration files, apart from
        // them.
        Engine::Folders::use(m_folder.path() + QStringLiteral("/run"));
        Engine::JsonValue addresses = Engine::JsonValue::record();
        const auto all = backend.addresses();
        for (auto it = all.begin(); it != all.end(); ++it)
            addresses.set(it.key(), Engine::JsonValue(it.value()));
        // The connection's configuration is made from the addresses of this test's backend, key by
        // key.
        writeConfig("ServerConnectionConfig", Engine::writeJson(addresses));
        writeConfig("SettingsConfig", "{}");
        Engine::Configs::addFolder(m_folder.path());
        Core::BackendCalls::looksTwice() = false;
    }
    ~SessionTest() override
    {
        // The settings belong to the session, so they are wiped before Reset(). A test that never
        // started one has nothing to wipe.
        if (Core::GameSession::Game)
            settings()->DeleteAll();
        Core::GameSession::Reset();
        Engine::Configs::clearFolders();
        Engine::Outside::instance().reset();
        Core::TimeService::delta = 0;
        QThreadPool::globalInstance()->waitForDone();  // files are still written to the folder that goes next
    }
    void start()
    {
        Core::GameSession::Initialize();
        Core::GameSession::RegisterConfiguration(std::make_unique<Engine::Configs>(QStringLiteral("Config"), false));
        // Called from a constructor, this reaches the makeServices() of the class being
        // constructed, not one of a class derived from it.
        Core::GameSession::CreateSession(std::make_unique<Core::ServiceRegistry>(makeServices()));
    }

public:
    // A service of the sessions that are started from now on, beside the settings.
    template <class T>
    void supply()
    {
        supply([] { return std::make_shared<T>(); });
    }
    // Keeps the maker, not a service, so that a session started later gets an instance of its own.
    void supply(std::function<std::shared_ptr<Core::IService>()> make) { m_makers.push_back(std::move(make)); }

protected:
    virtual Core::ServiceRegistry::ServiceList makeServices() const
    {
        Core::ServiceRegistry::ServiceList services{std::make_shared<Core::SettingsService>()};
        for (const auto& make : m_makers)
            services.push_back(make());
        return services;
    }
    template <class T>
    static T* service()
    {
        // Needs a running session, as Game is dereferenced.
        return Core::GameSession::Game->GetService<T>();
    }
    static Core::ISettingsService* settings() { return service<Core::ISettingsService>(); }
    void writeConfig(const char* name, const QByteArray& text)
    {
        QFile file(m_folder.path() + u'/' + QLatin1String(name) + QStringLiteral(".json"));
        // A failed assertion leaves only this function; the test is marked as failed but goes on.
        ASSERT_TRUE(file.open(QIODevice::WriteOnly));
        file.write(text);
    }

private:
    QTemporaryDir m_folder;
    std::vector<std::function<std::shared_ptr<Core::IService>()>> m_makers;
};

}  // namespace TestSupport
