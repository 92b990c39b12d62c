#pragma once
#include "engine/text/time_span.h"

#include <QString>

#include <functional>

// Notifications that the game plans ahead, on Android. Init() names them to the phone; other phones need no such name.
class LocalNotifications {
public:
    struct LocalNotificationData {
        QString title;
        QString body;
        Engine::TimeSpan timeSpan;  // until it fires
    };

    static void Init();
    // Gives the id that takes it back.
    static void ScheduleNotification(const LocalNotificationData& data,
                                     const std::function<void(const QString&)>& onScheduled);
    static void RemoveScheduledNotification(const QString& notificationId);

private:
    static inline QString ANDROID_NOTIFICATION_CHANNEL_ID;
    static inline QString NOTIFICATION_NAME;
    static inline QString NOTIFICATION_DESCRIPTION;
    static inline QString SMALL_ICON;
    static inline QString ICON_COLOR;
    static inline bool isInitialized = false;
};
