/*
 * Function-local statics create the token and the event on first use, so all callers share the
 * same two objects.
 */
#include "core/services/push_messages.h"

namespace Core {

Engine::Property<QString>& PushMessages::Token()
{
    static Engine::Property<QString> token{QString()};
    return token;
}

Engine::Event<const PushMessages::MessageData&>& PushMessages::OnCloudMessageReceived()
{
    static Engine::Event<const MessageData&> event;
    return event;
}

}  // namespace Core
