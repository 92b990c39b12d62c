#pragma once
#include "core/services/push_messages.h"
#include "platform/messages/push_sdk.h"

namespace UI {

// Push messages, as far as the player wants them. What arrives goes out through PushMessages, which services know.
class CloudMessages {
public:
    using MessageData = Core::PushMessages::MessageData;

    // Begins, unless the player has turned notifications off.
    static void Init();
    // Gives the current token, then every change. A secret: never log it.
    static Engine::Stream<QString> Token() { return Core::PushMessages::Token(); }
    static Engine::Event<const MessageData&>& OnCloudMessageReceived()
    {
        return Core::PushMessages::OnCloudMessageReceived();
    }

    // The player's choice is stored first. The phone's service and the backend are told until they have heard it.
    static Engine::Task<> TurnNotifications(bool isOn);

    // Forgets everything, for tests that start anew.
    static void Reset();

private:
    static void onTokenReceived(const QString& token);
    static void onMessageReceived(const Platform::PushSdk::Message& message);
    static inline bool _isInitialized = false;
};

}  // namespace UI
