#include "ui/phone/messages/cloud_messages.h"

#include "core/session/game_session.h"
#include "core/settings/settings_service.h"
#include "engine/text/logging.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/navigation/popup/failure.h"

namespace UI {

using Engine::Log;
using Platform::AnalyticsLogger;
using Core::SettingsKey;

namespace {

// The first token of a run. Without one no message comes until the player turns notifications on again.
Engine::Task<> requestToken()
{
    try {
        co_await Platform::PushSdk::Instance().GetToken();
    } catch (const Engine::Error& error) {
        Log::info("Notifications: {0}", error);
    }
}

bool isWanted() { return SettingsKey::IS_NOTIFICATIONS_ON.GetValue(true); }

}  // namespace

void CloudMessages::Init()
{
    if (_isInitialized)
        return;
    Log::info("Notifications: Initializing Notifications");
    if (!isWanted())
        return;
    Platform::PushSdk::Instance().TokenReceived.add({&CloudMessages::onTokenReceived});
    Platform::PushSdk::Instance().MessageReceived.add({&CloudMessages::onMessageReceived});
    _isInitialized = true;
    requestToken();
}

void CloudMessages::Reset()
{
    Platform::PushSdk::Instance().TokenReceived.removeAll();
    Platform::PushSdk::Instance().MessageReceived.removeAll();
    Platform::PushSdk::Instance().Forget();
    Core::PushMessages::Token().set({});
    _isInitialized = false;
}

Engine::Task<> CloudMessages::TurnNotifications(bool isOn)
{
    SettingsKey::IS_NOTIFICATIONS_ON.SetValue(isOn);
    if (isOn) {
        // A late try would take the phone off the list after it was put back.
        removal.cancel();
        Init();
        co_await Platform::PushSdk::Instance().GetToken();
        co_return;
    }
    try {
        co_await Platform::PushSdk::Instance().DeleteToken();
    } catch (const Engine::Error& error) {
        // The backend can still leave this phone alone.
        Log::info("Notifications: {0}", error);
    }
    // Turned on again meanwhile, perhaps with the token that has just gone.
    if (isWanted()) {
        co_await Platform::PushSdk::Instance().GetToken();
        co_return;
    }
    Core::PushMessages::Token() = QStringLiteral("");
    auto* const backend = service<Core::ICloudMessagingService>();
    if (!backend)
        co_return;
    removal = Engine::CancellationSource();
    const Engine::CancellationToken token = removal.token();
    const auto response = co_await backend->UnregisterDevice(token);
    if (!response.HasNoErrors() && !token.isCancelled())
        showFailure(response.Error);
}

void CloudMessages::onTokenReceived(const QString& token)
{
    Log::info("Notifications: Received Registration Token: ***");
    Core::PushMessages::Token() = token;
}

void CloudMessages::onMessageReceived(const Platform::PushSdk::Message& message)
{
    Log::info("Notifications: MessageType: {0}", message.MessageType);
    Log::info("Notifications: Received a new message from: {0}", message.From);
    Log::info("Notifications: From: {0}", message.From);
    const std::pair<QString, QString MessageData::*> known[] = {{QStringLiteral("text"), &MessageData::text},
                                                                {QStringLiteral("title"), &MessageData::title},
                                                                {QStringLiteral("mk_action"), &MessageData::mkAction}};
    MessageData data;
    data.notificationId = message.MessageId;
    if (!message.Data.isEmpty()) {
        for (const auto& [key, field] : known)
            data.*field = message.Data.value(key);
    } else if (message.Notification) {
        data.title = message.Notification->Title;
        data.text = message.Notification->Body;
        using Params = AnalyticsLogger::EventParams;
        AnalyticsLogger::LogEvent(AnalyticsLogger::Events::NOTIFICATION_ENTER_GAME,
                                  {{Params::NOTIFICATION_TXT, data.text},
                                   {Params::NOTIFICATION_TITLE, data.title},
                                   {Params::NOTIFICATION_ID, data.notificationId}});
    }
    Core::PushMessages::OnCloudMessageReceived().raise(data);
    for (const auto& [key, value] : message.Data) {
        const bool isKnown =
            std::any_of(std::begin(known), std::end(known), [&](const auto& k) { return k.first == key; });
        Log::info("Notifications: Key: {0}, Value: {1}", key, isKnown ? value : QStringLiteral("***"));
    }
}

}  // namespace UI
