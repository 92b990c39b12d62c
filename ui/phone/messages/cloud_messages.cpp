/*
 * Keeps the phone's push service in line with the stored notification setting, and passes tokens
 * and messages on through PushMessages. Init() attaches the two handlers and starts followWish()
 * under one shared retry; TurnNotifications() stores a new choice and starts it again. The setting
 * is the state they share: followWish() reads it afresh at each pass, so it has to be written
 * before the work starts.
 */
#include "ui/phone/messages/cloud_messages.h"

#include "core/settings/settings_service.h"
#include "core/utils/retry.h"
#include "engine/text/logging.h"
#include "platform/analytics/analytics_logger.h"

namespace UI {

using Engine::Log;
using Platform::AnalyticsLogger;
using Core::SettingsKey;

namespace {

// A player who has not chosen yet counts as wanting them.
bool isWanted() { return SettingsKey::IS_NOTIFICATIONS_ON.GetValue(true); }

// Whether the phone's service has done what the player wants: without a token no message comes.
Engine::Task<bool> followWish()
{
    // Taken once, because the setting may change during the awaits below; the last line compares
    // this copy with the setting as it is by then.
    const bool isOn = isWanted();
    Platform::PushSdk& phone = Platform::PushSdk::Instance();
    // Messages for a player who has signed out still go to the token that he has left.
    const bool isLeft = SettingsKey::REGISTERED_PUSH_TOKEN.GetValue(QString()).isEmpty();
    try {
        // On without a registered token takes both steps: the old token is deleted, then one is
        // fetched. On with a registered token only fetches, and off only deletes.
        if (!isOn || isLeft)
            co_await phone.DeleteToken();
        if (isOn)
            co_await phone.GetToken();
    } catch (const Engine::Error& error) {
        Log::info("Notifications: {0}", error);
        co_return false;
    }
    // Turned on again meanwhile, perhaps with the token that has just gone.
    co_return isOn == isWanted() || co_await followWish();
}

// Lives for good, like the phone's service.
Core::Retry& wish()
{
    static auto& retry = *new Core::Retry;
    return retry;
}

}  // namespace

void CloudMessages::Init()
{
    if (_isInitialized)
        return;
    Log::info("Notifications: Initializing Notifications");
    // Leaves _isInitialized false, so that a later TurnNotifications(true) still gets past the
    // check above and attaches the handlers.
    if (!isWanted())
        return;
    Platform::PushSdk::Instance().TokenReceived.add({&CloudMessages::onTokenReceived});
    Platform::PushSdk::Instance().MessageReceived.add({&CloudMessages::onMessageReceived});
    _isInitialized = true;
    wish().StartNow(&followWish);
}

void CloudMessages::Reset()
{
    wish().Stop();
    Platform::PushSdk::Instance().TokenReceived.removeAll();
    Platform::PushSdk::Instance().MessageReceived.removeAll();
    Platform::PushSdk::Instance().Forget();
    Core::PushMessages::Token().set({});
    _isInitialized = false;
}

Engine::Task<> CloudMessages::TurnNotifications(bool isOn)
{
    // Stored first, since Init() and followWish() both read it. Turning off leaves the handlers
    // attached and _isInitialized true, so turning on again does not attach them twice.
    SettingsKey::IS_NOTIFICATIONS_ON.SetValue(isOn);
    if (isOn)
        Init();
    else
        Core::PushMessages::Token().force(QStringLiteral(""));
    return wish().StartNow(&followWish);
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
    // Data wins when a message brings both parts; the notification is read, and reported to
    // analytics, only when Data is empty.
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
        // Values of unknown keys are masked: "title" is logged with its value, a key such as "foo"
        // with ***.
        const bool isKnown =
            std::any_of(std::begin(known), std::end(known), [&](const auto& k) { return k.first == key; });
        Log::info("Notifications: Key: {0}, Value: {1}", key, isKnown ? value : QStringLiteral("***"));
    }
}

}  // namespace UI
