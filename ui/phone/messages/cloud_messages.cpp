#include "ui/phone/messages/cloud_messages.h"

#include "core/session/game_session.h"
#include "core/settings/settings_service.h"
#include "engine/text/logging.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/navigation/popup/failure.h"

using Engine::Log;
using GameServices::AnalyticsLogger;
using Services::SettingsService::SettingsKey;

namespace {

// The first token of a run. Without one no message comes until the player turns notifications on again.
Engine::Task<> requestToken()
{
    try {
        co_await PushSdk::instance().GetToken();
    } catch (const Engine::Error& error) {
        Log::info(QStringLiteral("Notifications: {0}"), error);
    }
}

bool isWanted() { return SettingsKey::IS_NOTIFICATIONS_ON.GetValue(true); }

}  // namespace

void CloudMessages::Init()
{
    if (_isInitialized)
        return;
    Log::info(QStringLiteral("Notifications: Initializing Notifications"));
    if (!isWanted())
        return;
    PushSdk::instance().TokenReceived.add({&CloudMessages::onTokenReceived});
    PushSdk::instance().MessageReceived.add({&CloudMessages::onMessageReceived});
    _isInitialized = true;
    requestToken();
}

void CloudMessages::Reset()
{
    PushSdk::instance().TokenReceived.removeAll();
    PushSdk::instance().MessageReceived.removeAll();
    PushSdk::instance().forget();
    PushMessages::Token().set({});
    _isInitialized = false;
}

Engine::Task<> CloudMessages::TurnNotifications(bool isOn)
{
    SettingsKey::IS_NOTIFICATIONS_ON.SetValue(isOn);
    if (isOn) {
        // A late try would take the phone off the list after it was put back.
        removal.cancel();
        Init();
        co_await PushSdk::instance().GetToken();
        co_return;
    }
    try {
        co_await PushSdk::instance().DeleteToken();
    } catch (const Engine::Error& error) {
        // The backend can still leave this phone alone.
        Log::info(QStringLiteral("Notifications: {0}"), error);
    }
    // Turned on again meanwhile, perhaps with the token that has just gone.
    if (isWanted()) {
        co_await PushSdk::instance().GetToken();
        co_return;
    }
    PushMessages::Token() = QStringLiteral("");
    auto* const backend = service<Services::ICloudMessagingService>();
    if (!backend)
        co_return;
    removal = Engine::CancellationSource();
    const Engine::CancellationToken token = removal.token();
    const auto response = co_await backend->UnregisterDevice(token);
    if (!response.HasNoErrors() && !token.isCancelled())
        UI::showFailure(response.Error);
}

void CloudMessages::onTokenReceived(const QString& token)
{
    Log::info(QStringLiteral("Notifications: Received Registration Token: ***"));
    PushMessages::Token() = token;
}

void CloudMessages::onMessageReceived(const PushSdk::Message& message)
{
    Log::info(QStringLiteral("Notifications: MessageType: {0}"), message.MessageType);
    Log::info(QStringLiteral("Notifications: Received a new message from: {0}"), message.From);
    Log::info(QStringLiteral("Notifications: From: {0}"), message.From);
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
    PushMessages::OnCloudMessageReceived().raise(data);
    for (const auto& [key, value] : message.Data) {
        const bool isKnown =
            std::any_of(std::begin(known), std::end(known), [&](const auto& k) { return k.first == key; });
        Log::info(QStringLiteral("Notifications: Key: {0}, Value: {1}"), key, isKnown ? value : QStringLiteral("***"));
    }
}
