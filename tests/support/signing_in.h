#pragma once
#include "account/sign_in/provider_controller.h"
#include "engine/device/fake_service.h"
#include "platform/analytics/analytics_sdk.h"
#include "tests/support/log.h"
#include "tests/support/session.h"

namespace TestSupport {

// A session that somebody can sign in to, and what tests of services ask afterwards.
class SigningInTest : public SessionTest {
protected:
    void startWithSignIn()
    {
        start();
        Account::ProviderController::Initialize();
        Platform::AnalyticsSdk::Instance().Forget();
    }
    ~SigningInTest() override
    {
        Account::ProviderController::Destroy();
        Engine::FakeService::resetAll();
    }

    using SignInResult = std::optional<Game::UserInfoResponse>;
    Engine::Task<SignInResult> beginSignIn(Core::SignInProvider provider = Core::SignInProvider::GUEST,
                                           Engine::CancellationToken token = {})
    {
        return Account::ProviderController::SignIn(token, provider);
    }
    SignInResult signIn(Core::SignInProvider provider = Core::SignInProvider::GUEST)
    {
        const auto running = beginSignIn(provider);
        EXPECT_TRUE(finish(running));
        const SignInResult result = running.result();
        pass(1);  // what follows a sign-in
        return result;
    }
    template <class T>
    T resultOf(const Engine::Task<T>& task)
    {
        EXPECT_TRUE(finish(task));
        return task.result();
    }

    // Lets a call of the backend fail the next times; what the client logs about it is expected.
    void fail(const char* call, int times = 1)
    {
        backend.command(QStringLiteral("fail %1 404 REFUSED times %2").arg(QString::fromLatin1(call)).arg(times));
        expectRefusal();
    }
    static void expectRefusal() { TestSupport::expectLog(QStringLiteral("Request response code is: 4")); }

    // What reached a service of the backend since the last call, as "GET /skills".
    QStringList requests(const QString& service)
    {
        QStringList lines;
        const auto all = backend.arrivals(service);
        qsizetype& seen = m_seen[service];
        for (; seen < all.size(); ++seen)
            lines += QString::fromLatin1(all[seen].method) + u' ' + all[seen].path;
        return lines;
    }
    static QList<Platform::AnalyticsSdk::Event> events(const QString& name)
    {
        auto found = Platform::AnalyticsSdk::Instance().Events();
        found.removeIf([&](const auto& event) { return event.name != name; });
        return found;
    }
    static QString parameter(const Platform::AnalyticsSdk::Event& event, const char* name)
    {
        const auto* const value = event.Find(QString::fromLatin1(name));
        return value && std::holds_alternative<QString>(*value) ? std::get<QString>(*value) : QString();
    }

private:
    QMap<QString, qsizetype> m_seen;
};

}  // namespace TestSupport
