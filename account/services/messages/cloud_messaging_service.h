/*
 * Declares the service that tells the backend about this device's push token. Changes noticed
 * after HookIntoEvents run tell through telling, while request can cancel the attempt under way.
 */
#pragma once
#include "core/services/push_messages.h"
#include "core/utils/retry.h"

namespace Core {
class ISettingsService;
}

namespace Account {

class CloudMessagingService : public Core::ICloudMessagingService, public Engine::Owner {
public:
    CloudMessagingService();
    Engine::Task<Server::HttpResponse<>> RegisterDeviceToken(QString deviceToken, QString playerID,
                                                             Engine::CancellationToken token) override;
    Engine::Task<Server::HttpResponse<>> UnregisterDevice(Engine::CancellationToken token) override;
    void HookIntoEvents(Core::ServiceRegistry& game) override;

private:
    // Whether the backend knows what the player wants.
    Engine::Task<bool> tell();

    QString PUSH_NOTIFICATION_URL;
    // Null until HookIntoEvents fills it, which must come before tell.
    Core::ISettingsService* settings = nullptr;
    Core::Retry telling;
    Engine::CancellationSource request;
};

}  // namespace Account
