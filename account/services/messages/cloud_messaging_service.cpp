/*
 * Keeps the backend informed whether this device is to get push messages, and for which player. A
 * change of the calling player or of the push token starts tell, which compares what is wanted
 * with the trace stored in the settings and registers or unregisters only when they differ. A
 * request that fails leaves the trace in doubt, so the next tell asks again. HookIntoEvents has to
 * run first, as it supplies the settings.
 */
#include "account/services/messages/cloud_messaging_service.h"

#include "core/session/backend_calls.h"
#include "core/session/calling_player.h"
#include "core/settings/settings_service.h"
#include "engine/reactive/operators.h"
#include "engine/text/digests.h"
#include "engine/text/logging.h"
#include "server/models/cloud_messaging.h"

using Core::SettingsKey;

namespace Account {
namespace {

// Equals neither the empty trace of an unregistered device nor a digest, so a later tell finds a
// difference and sends again.
const QString IN_DOUBT = QStringLiteral("in doubt");

// What tells a registration from others without giving the token away.
QString traceOf(const QString& deviceToken, const QString& playerID)
{
    // The player is part of the digest: another player on the same phone gives another trace and
    // so a new registration.
    return Engine::sha256((playerID + u' ' + deviceToken).toUtf8());
}

}  // namespace

CloudMessagingService::CloudMessagingService()
    : PUSH_NOTIFICATION_URL(Core::BackendCalls::address(&Server::ServerConnectionConfig::PUSH_NOTIFICATION_URL))
{
}

void CloudMessagingService::HookIntoEvents(Core::ServiceRegistry& game)
{
    // Has to be set before the subscription below, since tell reads it and may start as soon as
    // values arrive.
    settings = game.GetService<Core::ISettingsService>();
    const auto follow = [this](const auto&) {
        // Later tries would undo what is told now.
        request.cancel();
        telling.StartNow([this] { return tell(); });
    };
    Engine::combineLatest(Core::BackendCalls::callingPlayer().stream(), Core::PushMessages::Token().stream())
        .subscribe(follow)
        .until(this);
}

Engine::Task<bool> CloudMessagingService::tell()
{
    const QString player = Core::BackendCalls::callingPlayer().value();
    const QString device = Core::PushMessages::Token().value();
    const bool isOn = settings->GetValue(SettingsKey::IS_NOTIFICATIONS_ON, true);
    // An empty trace stands for unregistered. It is also the default of the stored value, so with
    // notifications off and nothing stored yet, nothing is sent.
    const QString wanted = isOn ? traceOf(device, player) : QString();
    const bool isKnown = settings->GetValue(SettingsKey::REGISTERED_PUSH_TOKEN, QString()) == wanted;
    // Either nothing is left to do or nothing can be told yet. The second case ends here too,
    // because a new player or token starts tell again. Unregistering works without a device token,
    // hence the test of isOn.
    if (isKnown || player.isEmpty() || (isOn && device.isEmpty()))
        co_return true;

    // Without an answer nobody knows what the backend has booked.
    settings->SetValue(SettingsKey::REGISTERED_PUSH_TOKEN, IN_DOUBT);
    // A source that follow has cancelled stays cancelled, so each attempt needs its own.
    request = Engine::CancellationSource();
    const Engine::CancellationToken token = request.token();
    const auto response = co_await (isOn ? RegisterDeviceToken(device, player, token) : UnregisterDevice(token));
    // A device that the backend doesn't know needs no removal.
    if (response.HasNoErrors() || (!isOn && response.StatusCode() == 404)) {
        settings->SetValue(SettingsKey::REGISTERED_PUSH_TOKEN, wanted);
        if (isOn)
            Engine::Log::info("This phone was registered for messages to {0}", player);
        co_return true;
    }
    // follow aborts the request when the player or token changes; that is expected and not worth
    // an error.
    if (!response.IsAborted)
        Engine::Log::error("The backend was not told of this device: status {0}, {1}", response.StatusCode(),
                           textOf(response.Error));
    co_return false;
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
    return Core::BackendCalls::outcome<Server::HttpResponse<>>(Core::GameSession::ServerConnection->CreateDelete(
        PUSH_NOTIFICATION_URL + QStringLiteral("/unregister"), token));
}

}  // namespace Account
