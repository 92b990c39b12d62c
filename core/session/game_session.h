#pragma once
#include "core/services/service_registry.h"
#include "core/session/sign_in_events.h"
#include "engine/config/configs.h"
#include "engine/reactive/event.h"
#include "server/connection.h"

#include <functional>
#include <memory>

namespace Core {
class ISettingsService;
}

namespace Core {

// The hub of the running client: the one connection to the backend, the service registry and the configuration, once
// the start-up has made them. It turns sign-ins and sign-outs into stored credentials, default headers and one event.
// Main thread only.
class GameSession {
public:
    static constexpr qint64 SERVER_TIMEOUT_MILLISECONDS = 10000;

    struct CredentialsEventArgs {
        QString PlayerID;  // empty after sign-out
    };

    static inline std::unique_ptr<ServiceRegistry> Game;
    static inline std::unique_ptr<Engine::Configs> Configuration;
    static inline std::unique_ptr<Server::Connection> ServerConnection;

    // The session's configuration; the shipped one for what is shown without a session.
    static Engine::Configs& Configs() { return Configuration ? *Configuration : Engine::Configs::Default(); }

    // After every sign-in and sign-out, when credentials and headers already stand.
    static Engine::Event<const CredentialsEventArgs&>& OnCredentialsChanged();

    // Makes the connection and listens to the sign-in. Runs once, before anything else; a second call does nothing.
    static void Initialize();
    // Also tells the network which hosts are the backend's.
    static void RegisterConfiguration(std::unique_ptr<Engine::Configs> configs);
    // Throws when there is no configuration yet.
    static void CreateSession(std::unique_ptr<ServiceRegistry> game);
    // What higher floors add to a new session, and how they forget it.
    static void OnCreate(std::function<void()> complete, std::function<void()> forget);

    // The stored credentials of the active backend; both empty when nobody is signed in.
    struct PlayerInfo {
        QString Token;
        QString Id;
        bool IsComplete() const { return !Id.trimmed().isEmpty() && !Token.isEmpty(); }
    };
    static PlayerInfo GetPlayerInfo(const ISettingsService& settings);
    // The cluster, and with complete credentials the caller's id and token, go with every request to the backend.
    static void SetHeaders(const PlayerInfo& player);

    // Signs out, forgets the credentials and ends the program.
    static void SignOut();
    // How the sign-in signs out of its provider, before it raises SignInEvents::SignedOut.
    static inline std::function<void()> signOutOfProvider;

    // Forgets everything, for tests that start anew.
    static void Reset();

private:
    static void onRegistered(const SignInResultEventArgs& result);
    static void onSignedOut();
    static void setCredentials(const SignInResultEventArgs& result, ISettingsService& settings);
    static ISettingsService* settingsFor(const char* occasion);
};

}  // namespace Core

// The session's service of an interface.
template <class T>
T* service()
{
    return Core::GameSession::Game->GetService<T>();
}
