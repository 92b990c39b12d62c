#pragma once
#include "engine/object/behaviour.h"
#include "platform/plugins/pending_login.h"

namespace Platform {

// The place of a sign-in through a chat application. No phone answers it yet.
class ChatAppLoginPlugin : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT

public:
    using Engine::Behaviour::Behaviour;

    static PendingLogin& Pending()
    {
        static PendingLogin pending;
        return pending;
    }
    static bool IsInitialized() { return bool(component()); }
    static void Init(const std::function<void(bool)>&) {}
    static void Login() { Pending().Begin(); }
    void LoginSuccess(const QString& message) { Pending().Finish("Chat", true, message); }
    void LoginFail(const QString& message) { Pending().Finish("Chat", false, message); }

protected:
    void onCreated() override
    {
        Behaviour::onCreated();
        component() = this;
    }

private:
    static Engine::Ref<ChatAppLoginPlugin>& component()
    {
        static Engine::Ref<ChatAppLoginPlugin> one;
        return one;
    }
};

}  // namespace Platform
