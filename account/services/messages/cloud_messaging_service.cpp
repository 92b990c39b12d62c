#include "account/services/messages/cloud_messaging_service.h"

#include "core/session/backend_calls.h"
#include "core/settings/settings_service.h"
#include "engine/text/digests.h"
#include "engine/text/logging.h"
#include "server/models/cloud_messaging.h"

using Core::SettingsKey;

namespace Account {
namespace {

// What tells a registration from others without giving the token away.
QString traceOf(const QString& deviceToken, const QString& playerID)
{
    return Engine::sha256((playerID + u' ' + deviceToken).toUtf8());
}

}  // namespace

CloudMessagingService::CloudMessagingService()
    : PUSH_NOTIFICATION_URL(Core::BackendCalls::address(&Server::ServerConnectionConfig::PUSH_NOTIFICATION_URL))
{
    const auto changed = [this](const Core::GameSession::CredentialsEventArgs& credentials) {
        storedPlayerStream.dispose();
        subscribedStreams += Core::PushMessages::Token().subscribe(
            [this, id = credentials.PlayerID](const QString& deviceToken) { registerToken(deviceToken, id); });
    };
    Core::GameSession::OnCredentialsChanged().add(Engine::guard(this, changed));
}

// A player who returns does not sign in again, but the phone may have changed its token meanwhile.
void CloudMessagingService::HookIntoEvents(Core::ServiceRegistry& game)
{
    const auto* const settings = game.GetService<Core::ISettingsService>();
    const QString id = settings ? Core::GameSession::GetPlayerInfo(*settings).Id : QString();
    if (id.isEmpty())
        return;
    storedPlayerStream += Core::PushMessages::Token().subscribe([this, id, settings](const QString& deviceToken) {
        const QString registered = settings->GetValue(SettingsKey::REGISTERED_PUSH_TOKEN, QString());
        if (!deviceToken.isEmpty() && registered != traceOf(deviceToken, id))
            registerToken(deviceToken, id);
    });
}

void CloudMessagingService::Dispose()
{
    subscribedStreams.dispose();
    storedPlayerStream.dispose();
}

Engine::Task<> CloudMessagingService::registerToken(QString deviceToken, QString playerID)
{
    if (deviceToken.trimmed().isEmpty()) {
        Engine::Log::error("The token from cloud messaging is empty and cannot be registered");
        co_return;
    }
    if (playerID.trimmed().isEmpty()) {
        Engine::Log::error(
            "The player id from GameSession is empty; the device's token cannot be registered without it");
        co_return;
    }
    Engine::Log::info("Registering the device's token for player {0}", playerID);
    const auto response = co_await RegisterDeviceToken(deviceToken, playerID, {});
    if (response.HasNoErrors()) {
        Engine::Log::info("The device's token was registered for player {0}", playerID);
        SettingsKey::REGISTERED_PUSH_TOKEN.SetValue(traceOf(deviceToken, playerID));
        co_return;
    }
    Engine::Log::error("The device's token was not registered: status {0}, {1}, {2}", response.StatusCode(),
                       Engine::enumName(response.ErrorCode),
                       response.Error ? response.Error->ToString() : QStringLiteral("no error body"));
}

Engine::Task<Server::HttpResponse<>> CloudMessagingService::RegisterDeviceToken(QString deviceToken, QString playerID,
                                                                                Engine::CancellationToken token)
{
    const Server::RegisterToken body{playerID, deviceToken};
    return Core::BackendCalls::post<Server::HttpResponse<>>(PUSH_NOTIFICATION_URL + QStringLiteral("/register"),
                                                            Engine::writeJson(body), token);
}

Engine::Task<Server::HttpResponse<>> CloudMessagingService::UnregisterDevice(Engine::CancellationToken token)
{
    SettingsKey::REGISTERED_PUSH_TOKEN.SetValue(QStringLiteral(""));
    return Core::BackendCalls::outcome<Server::HttpResponse<>>(Core::GameSession::ServerConnection->CreateDelete(
        PUSH_NOTIFICATION_URL + QStringLiteral("/unregister"), token));
}

}  // namespace Account
