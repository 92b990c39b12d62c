#pragma once
#include "core/services/service.h"
#include "engine/async/task.h"
#include "engine/reactive/event.h"
#include "engine/reactive/stream.h"
#include "server/response/service_response.h"

namespace Core {

// What the phone's push service raises and services listen to; both know this and not each other. Main thread only.
struct PushMessages {
    struct MessageData {
        QString title;
        QString text;
        QString mkAction;
        QString notificationId;
    };

    // The device's token: none at first, empty after notifications were turned off. A secret: never log it.
    static Engine::Property<QString>& Token();
    static Engine::Event<const MessageData&>& OnCloudMessageReceived();
};

// Tells the backend which device belongs to which player and whether he wants notifications there, after every change.
class ICloudMessagingService : public virtual IService {
public:
    virtual Engine::Task<Server::HttpResponse<>> RegisterDeviceToken(QString deviceToken, QString playerID,
                                                                     Engine::CancellationToken token) = 0;
    virtual Engine::Task<Server::HttpResponse<>> UnregisterDevice(Engine::CancellationToken token) = 0;
};

}  // namespace Core
