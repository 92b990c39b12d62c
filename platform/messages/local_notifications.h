#pragma once
#include "engine/text/time_span.h"

#include <QString>

#include <functional>

namespace Platform {

// Notifications that the game plans ahead, on Android. Its settings list them under a name; other phones need none.
class LocalNotifications {
public:
    struct LocalNotificationData {
        QString title;
        QString body;
        Engine::TimeSpan timeSpan;  // until it fires
    };

    static void Init();
    static void SetName(const QString& name, const QString& description);
    // Gives the id that takes it back.
    static void ScheduleNotification(const LocalNotificationData& data,
                                     const std::function<void(const QString&)>& onScheduled);
    static void RemoveScheduledNotification(const QString& notificationId);

private:
    static void registerChannel();

    static inline QString ANDROID_NOTIFICATION_CHANNEL_ID;
    static inline QString NOTIFICATION_NAME;
    static inline QString NOTIFICATION_DESCRIPTION;
    static inline QString SMALL_ICON;
    static inline QString ICON_COLOR;
    static inline bool isInitialized = false;
};

}  // namespace Platform
