#pragma once
#include "core/services/push_messages.h"
#include "engine/reactive/subscription.h"

namespace Account {

class CloudMessagingService : public Core::ICloudMessagingService, public Engine::Owner {
public:
    CloudMessagingService();
    Engine::Task<Server::HttpResponse<>> RegisterDeviceToken(QString deviceToken, QString playerID,
                                                             Engine::CancellationToken token) override;
    Engine::Task<Server::HttpResponse<>> UnregisterDevice(Engine::CancellationToken token) override;
    void HookIntoEvents(Core::ServiceRegistry& game) override;
    void Dispose();

private:
    Engine::Task<> registerToken(QString deviceToken, QString playerID);
    QString PUSH_NOTIFICATION_URL;
    Engine::Bag subscribedStreams;
    Engine::Bag storedPlayerStream;
};

}  // namespace Account
