#pragma once
#include "engine/text/date_time.h"

#include <QColor>
#include <QString>

#include <map>

namespace Platform {

// The phone's own notifications, which the game can plan ahead. The fake keeps them, and shows none.
class NotificationSdk {
public:
    struct Channel {
        QString Id;
        QString Name;
        QString Description;
        int Importance = 0;
    };
    struct Notification {
        QString Title;
        QString Text;
        Engine::DateTime FireTime;  // local
        QColor Color;
        QString SmallIcon;
    };
    enum class Status { Unknown = 0, Scheduled = 1, Delivered = 2 };

    static NotificationSdk& Instance();

    void RegisterChannel(const Channel& channel);
    int Send(const Notification& notification, const QString& channelId);
    Status CheckStatus(int id) const;
    void CancelDisplayed(int id) { m_notifications.erase(id); }
    void CancelScheduled(int id) { m_notifications.erase(id); }

    const std::map<QString, Channel>& Channels() const { return m_channels; }
    const std::map<int, Notification>& Notifications() const { return m_notifications; }

private:
    std::map<QString, Channel> m_channels;
    std::map<int, Notification> m_notifications;
    int m_lastId = 0;
};

}  // namespace Platform
