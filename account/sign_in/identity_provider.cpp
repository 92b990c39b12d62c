#include "account/sign_in/identity_provider.h"

#include "engine/async/waits.h"
#include "engine/device/platform.h"
#include "engine/text/logging.h"
#include "platform/analytics/analytics_logger.h"

namespace Account {

using Platform::AnalyticsLogger;

bool IdentityProvider::isSupported() const
{
    using Core::SignInProvider;
    const Engine::Platform& platform = Engine::Platform::instance();
    const bool isForAndroid =
        signInProviderType == SignInProvider::GOOGLE_SIGN_IN || signInProviderType == SignInProvider::GOOGLE_PLAY_GAMES;
    const bool isForBoth = signInProviderType == SignInProvider::FACEBOOK;
    const bool supported = platform.isAndroid() ? isForAndroid || isForBoth : platform.isIos() && !isForAndroid;
    if (!supported)
        Engine::Log::error("Provider {0} is NOT supported on this platform!", name());
    return supported;
}

void IdentityProvider::Initialize(std::function<void()> callback)
{
    if (!isSupported())
        return;
    isInitialized = true;
    callback();
}

void IdentityProvider::SignIn()
{
    if (isSupported() && isReady())
        guarded(authenticate());
}

Engine::Task<> IdentityProvider::guarded(Engine::Task<> attempt)
{
    try {
        co_await attempt;
    } catch (const std::exception& error) {
        fail(QString::fromLatin1(wording.credentialsFailed) + QString::fromUtf8(error.what()));
    }
}

void IdentityProvider::report(bool success, const QString& tokenOrMessage) const
{
    const QString none = QStringLiteral("");
    OnSignedIn().raise({success, success ? tokenOrMessage : none, signInProviderType, success ? none : tokenOrMessage});
}

void IdentityProvider::logFailure(const QString& message) const
{
    Engine::Log::error(message);
    AnalyticsLogger::LogRegisteredFailed(signInProviderType, message, {});
}

void IdentityProvider::fail(const QString& message) const
{
    logFailure(message);
    report(false, message);
}

Engine::Task<> IdentityProvider::identify(QString proof, std::optional<QString> email)
{
    co_await Engine::nextFrame();
    std::optional<IdentityCredential> credential;
    try {
        credential = IdentitySdk::Instance().Credential(signInProviderType, proof);
    } catch (const std::exception& error) {
        fail(QStringLiteral("Credentials failed: ") + QString::fromUtf8(error.what()) + QStringLiteral(", "));
    }
    if (credential) {
        co_await signInWith(*credential, email);
        co_return;
    }
    IdentitySdk::Instance().SignOut();
    Engine::Log::error("SignInWithCredentialAsync failed because credentials are null.");
    report(false, QStringLiteral("SignInWithCredentialAsync failed due to credentials being null"));
}

Engine::Task<> IdentityProvider::signInWith(IdentityCredential credential, std::optional<QString> email)
{
    IdentitySdk::Instance().SignOut();
    const SdkAnswer<IdentityUser> answer = co_await IdentitySdk::Instance().SignIn(credential);
    if (answer.isCancelled || !answer.error.isEmpty()) {
        const QString message = answer.isCancelled
                                    ? QStringLiteral("SignInWithCredentialAsync was canceled.")
                                    : QStringLiteral("SignInWithCredentialAsync encountered an error: ") + answer.error;
        Engine::Log::error(message);
        report(false, message);
        co_return;
    }
    onIdentified();
    co_await finish(answer.value, email.value_or(answer.value ? answer.value->email : QString()));
}

Engine::Task<> IdentityProvider::finish(std::optional<IdentityUser> user, QString email, QString failure)
{
    QString token;
    if (failure.isEmpty() && !user)
        failure = QStringLiteral("SiginInWithCredentialAsync encountered an error: user is null");
    if (!failure.isEmpty()) {
        logFailure(failure);
    } else {
        QString reason;
        try {
            token = co_await IdentitySdk::Instance().Token();
        } catch (const std::exception& error) {
            reason = QStringLiteral("Exception thrown while getting user token: ") + QString::fromUtf8(error.what());
            Engine::Log::error(reason);
        }
        if (token.isEmpty()) {
            logFailure(QStringLiteral("TokenAsync encountered an error: empty token, ") + reason);
            failure = QStringLiteral("TokenAsync encountered an error: empty token , ") + reason;
        }
    }
    if (!failure.isEmpty()) {
        Engine::Log::error(QString::fromLatin1(wording.failed) + failure);
        AnalyticsLogger::LogRegisteredFailed(signInProviderType,
                                             QString::fromLatin1(wording.failedInAnalytics) + failure, {});
        report(false, QString::fromLatin1(wording.failed) + failure);
        co_return;
    }
    // Addresses of players stay out of the log.
    Engine::Log::info("User signed in successfully: {0} ({1})", user->displayName, user->id);
    AnalyticsLogger::LogRegistered(signInProviderType, email, QStringLiteral(""));
    Engine::Log::info(QString::fromLatin1(wording.authenticated));
    report(true, token);
}

}  // namespace Account
