#include "account/services/messages/cloud_messaging_service.h"

#include "core/session/backend_calls.h"
#include "core/settings/settings_service.h"
#include "engine/text/digests.h"
#include "server/models/cloud_messaging.h"

using Services::SettingsService::SettingsKey;

namespace Services {
namespace {

// What tells a registration from others without giving the token away.
QString traceOf(const QString& deviceToken, const QString& playerID)
{
    return Engine::sha256((playerID + u' ' + deviceToken).toUtf8());
}

}  // namespace

CloudMessagingService::CloudMessagingService()
    : PUSH_NOTIFICATION_URL(BackendCalls::address(&Config::ServerConnectionConfig::PUSH_NOTIFICATION_URL))
{
    const auto changed = [this](const GameSession::CredentialsEventArgs& credentials) {
        storedPlayerStream.dispose();
        subscribedStreams += PushMessages::Token().subscribe(
            [this, id = credentials.PlayerID](const QString& deviceToken) { registerToken(deviceToken, id); });
    };
    GameSession::OnCredentialsChanged().add(Engine::guard(this, changed));
}

// A player who returns does not sign in again, but the phone may have changed its token meanwhile.
void CloudMessagingService::HookIntoEvents(Game& game)
{
    const auto* const settings = game.GetService<SettingsService::ISettingsService>();
    const QString id = settings ? GameSession::GetPlayerInfo(*settings).Id : QString();
    if (id.isEmpty())
        return;
    storedPlayerStream += PushMessages::Token().subscribe([this, id, settings](const QString& deviceToken) {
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
        qCritical("The token from cloud messaging is empty and cannot be registered");
        co_return;
    }
    if (playerID.trimmed().isEmpty()) {
        qCritical("The player id from GameSession is empty; the device's token cannot be registered without it");
        co_return;
    }
    qInfo("Registering the device's token for player %s", qPrintable(playerID));
    const auto response = co_await RegisterDeviceToken(deviceToken, playerID, {});
    if (response.HasNoErrors()) {
        qInfo("The device's token was registered for player %s", qPrintable(playerID));
        SettingsKey::REGISTERED_PUSH_TOKEN.SetValue(traceOf(deviceToken, playerID));
        co_return;
    }
    qCritical("The device's token was not registered: status %d, %s, %s", response.StatusCode(),
              qPrintable(Engine::enumName(response.ErrorCode)),
              qPrintable(response.Error ? response.Error->ToString() : QStringLiteral("no error body")));
}

Engine::Task<HttpResponse<>> CloudMessagingService::RegisterDeviceToken(QString deviceToken, QString playerID,
                                                                        Engine::CancellationToken token)
{
    const Server::Models::CloudMessaging::Register::RegisterToken body{playerID, deviceToken};
    return BackendCalls::post<HttpResponse<>>(PUSH_NOTIFICATION_URL + QStringLiteral("/register"),
                                              Engine::writeJson(body), token);
}

Engine::Task<HttpResponse<>> CloudMessagingService::UnregisterDevice(Engine::CancellationToken token)
{
    SettingsKey::REGISTERED_PUSH_TOKEN.SetValue(QStringLiteral(""));
    return BackendCalls::outcome<HttpResponse<>>(
        GameSession::ServerConnection->CreateDelete(PUSH_NOTIFICATION_URL + QStringLiteral("/unregister"), token));
}

}  // namespace Services
