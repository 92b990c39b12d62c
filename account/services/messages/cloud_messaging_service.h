#pragma once
#include "core/services/push_messages.h"
#include "engine/reactive/subscription.h"

namespace Services {

class CloudMessagingService : public ICloudMessagingService, public Engine::Owner {
public:
    CloudMessagingService();
    Engine::Task<HttpResponse<>> RegisterDeviceToken(QString deviceToken, QString playerID,
                                                     Engine::CancellationToken token) override;
    Engine::Task<HttpResponse<>> UnregisterDevice(Engine::CancellationToken token) override;
    void HookIntoEvents(Game& game) override;
    void Dispose();

private:
    Engine::Task<> registerToken(QString deviceToken, QString playerID);
    QString PUSH_NOTIFICATION_URL;
    Engine::Bag subscribedStreams;
    Engine::Bag storedPlayerStream;
};

}  // namespace Services
