#include "platform/messages/notification_sdk.h"

#include "engine/async/clock.h"
#include "engine/async/main_loop.h"
#include "engine/device/fake_service.h"

namespace Platform {

namespace {

Engine::FakeService phone("notifications");

}  // namespace

NotificationSdk& NotificationSdk::Instance()
{
    static NotificationSdk sdk;
    return sdk;
}

void NotificationSdk::RegisterChannel(const Channel& channel) { m_channels[channel.Id] = channel; }

int NotificationSdk::Send(const Notification& notification, const QString& channelId)
{
    const bool isReady = !phone.isAbsent() && phone.manner() != Engine::FakeService::Manner::Failing;
    if (!isReady || !m_channels.contains(channelId))
        throw Engine::Error(QStringLiteral("The phone takes no notification on the channel '%1'").arg(channelId));
    m_notifications[++m_lastId] = notification;
    return m_lastId;
}

NotificationSdk::Status NotificationSdk::CheckStatus(int id) const
{
    const auto found = m_notifications.find(id);
    if (found == m_notifications.end())
        return Status::Unknown;
    return found->second.FireTime.ticks() > Engine::Clock::instance().localTicks() ? Status::Scheduled
                                                                                   : Status::Delivered;
}

}  // namespace Platform
