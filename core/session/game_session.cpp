#include "core/session/game_session.h"

#include "core/services/current_player.h"
#include "core/services/time_service.h"
#include "core/session/backend_environment.h"
#include "core/session/calling_player.h"
#include "core/session/next_player.h"
#include "core/settings/settings_service.h"
#include "engine/async/main_loop.h"
#include "engine/device/key_store.h"
#include "engine/device/outside.h"
#include "engine/text/logging.h"
#include "engine/web/web_request.h"
#include "server/client/web_request_http_client.h"
#include "server/config/server_connection_config.h"

namespace Core {

namespace {

struct Addition {
    std::function<void()> complete, forget;
};

Addition& addition()
{
    static Addition ofHigherFloors;
    return ofHigherFloors;
}

Engine::Property<QString>& theCaller()
{
    static Engine::Property<QString> player{QString()};
    return player;
}

}  // namespace

Engine::Event<const SignInResultEventArgs&>& SignInEvents::Registered()
{
    static Engine::Event<const SignInResultEventArgs&> event;
    return event;
}

Engine::Event<>& SignInEvents::SignedOut()
{
    static Engine::Event<> event;
    return event;
}

Engine::Event<const GameSession::CredentialsEventArgs&>& GameSession::OnCredentialsChanged()
{
    static Engine::Event<const CredentialsEventArgs&> event;
    return event;
}

const Engine::Property<QString>& BackendCalls::callingPlayer() { return theCaller(); }

void GameSession::Initialize()
{
    if (ServerConnection)
        return;
    ServerConnection = std::make_unique<Server::Connection>(
        std::make_unique<Server::WebRequestHttpClient>(SERVER_TIMEOUT_MILLISECONDS, true));
    static const Engine::Action<const SignInResultEventArgs&> registered(onRegistered);
    static const Engine::Action<> signedOut(onSignedOut);
    SignInEvents::Registered().add(registered);
    SignInEvents::SignedOut().add(signedOut);
}

void GameSession::RegisterConfiguration(std::unique_ptr<Engine::Configs> configs)
{
    Configuration = std::move(configs);
    if (const auto* const addresses = Configuration->GetConfig<Server::ServerConnectionConfig>()) {
        QList<QByteArray> backend;
        for (const QString& address : addresses->Addresses())
            backend += address.toUtf8();
        Engine::WebRequests::instance().rules().setBackend(backend);
    }
}

void GameSession::CreateSession(std::unique_ptr<ServiceRegistry> game)
{
    if (!Configuration) {
        throw Engine::Error(QStringLiteral("Configuration has to be provided via RegisterConfiguration method before "
                                           "session can be created"));
    }
    Game = std::move(game);
    if (addition().complete)
        addition().complete();
}

void GameSession::OnCreate(std::function<void()> complete, std::function<void()> forget)
{
    addition() = {std::move(complete), std::move(forget)};
}

GameSession::PlayerInfo GameSession::GetPlayerInfo(const ISettingsService& settings)
{
    const bool staging = BackendEnvironmentInterpreter::IsStaging();
    return {settings.GetValue(staging ? SettingsKey::STG_PLAYER_TOKEN_KEY : SettingsKey::PLAYER_TOKEN_KEY, QString()),
            settings.GetValue(staging ? SettingsKey::STG_PLAYER_ID_KEY : SettingsKey::PLAYER_ID_KEY, QString())};
}

void GameSession::SetHeaders(const PlayerInfo& player)
{
    ServerConnection->SetDefaultHeader(QStringLiteral("mk-ctx-cluster"), BackendEnvironmentInterpreter::IsStaging()
                                                                             ? QStringLiteral("stg")
                                                                             : QStringLiteral("prod"));
    if (!player.IsComplete())
        return;
    ServerConnection->SetDefaultHeader(QStringLiteral("mk-ctx-caller-id"), player.Id);
    ServerConnection->SetDefaultHeader(QStringLiteral("Authorization"), QStringLiteral("Bearer ") + player.Token);
    theCaller() = player.Id;
}

ISettingsService* GameSession::settingsFor(const char* occasion)
{
    ISettingsService* const settings = Game ? Game->GetService<ISettingsService>() : nullptr;
    if (!settings)
        Engine::Log::error("Could not get settings service while handling user {0} in Game Session", occasion);
    return settings;
}

void GameSession::setCredentials(const SignInResultEventArgs& result, ISettingsService& settings)
{
    // A guest who signs in to an account that exists is another player.
    if (result.PlayerID != GetPlayerInfo(settings).Id)
        forgetSeen(settings);
    if (result.Provider != SignInProvider::GUEST)
        settings.SetValue(SettingsKey::HAS_SIGNED_OUT, false);
    const bool staging = BackendEnvironmentInterpreter::IsStaging();
    const QString none = QStringLiteral("");
    // A token without its id would count as nobody, and the next guest would overwrite it.
    const Engine::KeyStore::Together together;
    settings.SetValue(staging ? SettingsKey::STG_PLAYER_ID_KEY : SettingsKey::PLAYER_ID_KEY, none + result.PlayerID);
    settings.SetValue(staging ? SettingsKey::STG_IS_GUEST_KEY : SettingsKey::IS_GUEST_KEY,
                      result.Provider == SignInProvider::GUEST);
    settings.SetValue(staging ? SettingsKey::STG_PLAYER_TOKEN_KEY : SettingsKey::PLAYER_TOKEN_KEY, none + result.Token);
}

void GameSession::onRegistered(const SignInResultEventArgs& result)
{
    ISettingsService* const settings = settingsFor("sign in");
    if (!settings)
        return;
    setCredentials(result, *settings);
    const PlayerInfo stored = GetPlayerInfo(*settings);
    SetHeaders(stored);
    if (stored.IsComplete()) {
        if (auto* const player = Game->FindService<ICurrentPlayer>())
            player->LogLevel();
        if (auto* const time = Game->GetService<ITimeService>())
            time->UpdateTime({});
    }
    OnCredentialsChanged().raise({result.PlayerID});
}

void GameSession::onSignedOut()
{
    ISettingsService* const settings = settingsFor("sign out");
    if (!settings)
        return;
    settings->DeleteCredentialKeys();
    settings->SetValue(SettingsKey::HAS_SIGNED_OUT, true);
    ServerConnection->ClearHeaders();
    theCaller() = QString();
    OnCredentialsChanged().raise({QStringLiteral("")});
}

void GameSession::SignOut()
{
    if (signOutOfProvider)
        signOutOfProvider();
    else
        SignInEvents::SignedOut().raise();
    Engine::Outside::instance().quit();
}

void GameSession::Reset()
{
    if (addition().forget)
        addition().forget();
    Game.reset();
    Configuration.reset();
    ServerConnection.reset();
    theCaller() = QString();
    OnCredentialsChanged().removeAll();
}

}  // namespace Core
