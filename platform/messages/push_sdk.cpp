#include "platform/messages/push_sdk.h"

#include "engine/async/main_loop.h"
#include "engine/device/fake_service.h"
#include "engine/json/json.h"
#include "engine/script/script_facts.h"

namespace Platform {

namespace {

Engine::FakeService push("push");

}  // namespace

PushSdk& PushSdk::Instance()
{
    static PushSdk sdk;
    return sdk;
}

Engine::Task<> PushSdk::GetToken()
{
    const int deletions = m_deletions;
    if (co_await push.respond() != Engine::FakeService::Response::Done)
        throw Engine::Error(QStringLiteral("The push service gave no token"));
    if (deletions != m_deletions)
        co_return;
    if (m_token.isEmpty())
        m_token = QStringLiteral("push-token-%1").arg(++m_tokens);
    const QString token = m_token;
    TokenReceived.raise(token);
}

Engine::Task<> PushSdk::DeleteToken()
{
    ++m_deletions;
    if (co_await push.respond() == Engine::FakeService::Response::Failed)
        throw Engine::Error(QStringLiteral("The push service did not delete the token"));
    m_token.clear();
}

void PushSdk::ChangeToken(const QString& token)
{
    const bool isInUse = !m_token.isEmpty();
    m_token = token;
    if (isInUse)
        TokenReceived.raise(token);
}

void PushSdk::Deliver(const Message& message)
{
    Engine::MainLoop::instance().post([this, message] {
        if (!m_token.isEmpty() && !push.isAbsent())
            MessageReceived.raise(message);
    });
}

void PushSdk::Forget()
{
    m_token.clear();
    ++m_deletions;
}

void PushSdk::AddOrders()
{
    Engine::ScriptFacts::instance().addOrder(QStringLiteral("device token"), [](const QStringList& words) {
        Instance().ChangeToken(words.join(u' '));
        return words.isEmpty() ? QStringLiteral("say the new token") : QString();
    });
    Engine::ScriptFacts::instance().addOrder(QStringLiteral("device message"), [](const QStringList& words) {
        const auto message = Engine::readJson<Message>(words.join(u' ').toUtf8());
        if (!message.value)
            return message.error ? message.error->toString() : QStringLiteral("say the message as JSON");
        Instance().Deliver(*message.value);
        return QString();
    });
}

}  // namespace Platform
