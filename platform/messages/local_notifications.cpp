/*
 * Schedules and removes the game's notifications through NotificationSdk, and registers the
 * channel they are sent to. Init takes the channel's id and texts from the configuration once;
 * SetName changes the texts later. The id that ScheduleNotification hands to its callback is what
 * RemoveScheduledNotification expects. On iOS scheduling and removing do nothing.
 */
#include "platform/messages/local_notifications.h"

#include "core/session/game_session.h"
#include "engine/async/clock.h"
#include "engine/device/platform.h"
#include "platform/messages/local_notification_config.h"
#include "platform/messages/notification_sdk.h"

namespace Platform {

void LocalNotifications::Init()
{
    const auto* const config = Core::GameSession::Configuration
                                   ? Core::GameSession::Configuration->GetConfig<LocalNotificationConfig>()
                                   : nullptr;
    // The configuration is tested first, so a call that comes before it is there doesn't use up
    // the flag and Init can be called again.
    if (!config || std::exchange(isInitialized, true))
        return;
    ANDROID_NOTIFICATION_CHANNEL_ID = config->ANDROID_NOTIFICATION_CHANNEL_ID;
    NOTIFICATION_NAME = config->NOTIFICATION_NAME;
    NOTIFICATION_DESCRIPTION = config->NOTIFICATION_DESCRIPTION;
    registerChannel();
}

void LocalNotifications::SetName(const QString& name, const QString& description)
{
    // Init overwrites both texts, so a name set before it doesn't last; one set afterwards is
    // registered at once.
    NOTIFICATION_NAME = name;
    NOTIFICATION_DESCRIPTION = description;
    if (isInitialized)
        registerChannel();
}

// One that the phone knows gets its new name.
void LocalNotifications::registerChannel()
{
    constexpr int DEFAULT_IMPORTANCE = 3;
    NotificationSdk::Instance().RegisterChannel(
        {ANDROID_NOTIFICATION_CHANNEL_ID, NOTIFICATION_NAME, NOTIFICATION_DESCRIPTION, DEFAULT_IMPORTANCE});
}

void LocalNotifications::ScheduleNotification(const LocalNotificationData& data,
                                              const std::function<void(const QString&)>& onScheduled)
{
    if (Engine::Platform::instance().isIos())
        return;
    const auto now = Engine::DateTime::fromTicks(Engine::Clock::instance().localTicks(), Engine::DateKind::Local);
    // The delay counts from the phone's local time at this call: at 9:00 a span of two hours gives
    // 11:00.
    const int id = NotificationSdk::Instance().Send(
        {data.title, data.body, now + data.timeSpan, QColor(ICON_COLOR), SMALL_ICON}, ANDROID_NOTIFICATION_CHANNEL_ID);
    if (onScheduled)
        onScheduled(QString::number(id));
}

void LocalNotifications::RemoveScheduledNotification(const QString& notificationId)
{
    if (Engine::Platform::instance().isIos())
        return;
    NotificationSdk& phone = NotificationSdk::Instance();
    // Reads back the decimal text made when scheduling; text that is no number becomes 0.
    const int id = notificationId.toInt();
    const NotificationSdk::Status status = phone.CheckStatus(id);
    // One already shown and one still waiting are cancelled by different calls; with another
    // status nothing is done.
    if (status == NotificationSdk::Status::Delivered)
        phone.CancelDisplayed(id);
    else if (status == NotificationSdk::Status::Scheduled)
        phone.CancelScheduled(id);
}

}  // namespace Platform
