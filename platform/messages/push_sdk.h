#pragma once
#include "engine/async/task.h"
#include "engine/reactive/event.h"
#include "engine/text/ordered_map.h"

#include <QString>

#include <optional>

namespace Platform {

// The service that sends messages to the phone. A device is reached while it has a token: messages to one without are
// lost.
//
// The fake's messages come from tests and scripts: `device message {"data":{"text":"rateus"}}`. `sdk push late 5`
// delays tokens, `fail` refuses them, and `absent` is a phone that no message reaches. `device token NAME` changes it.
class PushSdk {
public:
    struct Notification {
        QString Title;
        QString Body;
        static void Fields(auto& model, auto& field)
        {
            field("title", model.Title);
            field("body", model.Body);
        }
    };
    struct Message {
        QString MessageId;
        QString MessageType;
        QString From;
        Engine::OrderedMap<QString> Data;
        std::optional<PushSdk::Notification> Notification;
        static void Fields(auto& model, auto& field)
        {
            field("messageId", model.MessageId);
            field("messageType", model.MessageType);
            field("from", model.From);
            field("data", model.Data);
            field("notification", model.Notification);
        }
    };

    static PushSdk& Instance();

    // Both arrive inside frames.
    Engine::Event<const QString&> TokenReceived;
    Engine::Event<const Message&> MessageReceived;

    // The token comes through TokenReceived, unless it was deleted meanwhile. Both throw when the service fails.
    Engine::Task<> GetToken();
    Engine::Task<> DeleteToken();

    // The service gives the device another token, as it does from time to time, also between two runs.
    void ChangeToken(const QString& token);
    // A message for this device has reached the phone. From any thread.
    void Deliver(const Message& message);
    void Forget();
    static void AddOrders();

private:
    QString m_token;
    int m_tokens = 0;
    int m_deletions = 0;
};

}  // namespace Platform
