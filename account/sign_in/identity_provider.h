#pragma once
#include "account/sign_in/identity_sdk.h"
#include "account/sign_in/service_provider.h"

namespace Account {

// What all providers with an identity have in common: the platform's own sign-in gives a proof, the identity service
// turns it into a token, and every attempt ends in at least one report.
class IdentityProvider : public ServiceProvider {
public:
    // Nothing for guests, who have none.
    static std::unique_ptr<ServiceProvider> Make(Core::SignInProvider type);

    void Initialize(std::function<void()> callback) override;
    void SignIn() final;

protected:
    // Texts that analytics and support know.
    struct Wording {
        const char* authenticated;  // the log's line of success
        const char* failed;         // before the reason, in the log and for the player
        const char* failedInAnalytics;
        const char* credentialsFailed = "SignIn failed, Credentials failed: ";
    };
    IdentityProvider(Core::SignInProvider type, const Wording& wording) : ServiceProvider(type), wording(wording) {}

    // From the platform's sign-in on. What it throws is reported.
    virtual Engine::Task<> authenticate() = 0;
    Engine::Task<> guarded(Engine::Task<> attempt);

    // The identity service's part for those whose credential may fail on its own. Where the platform tells no e-mail,
    // the service's user has one.
    Engine::Task<> identify(QString proof, std::optional<QString> email = {});
    // Signs in with it; whoever is left from an earlier attempt goes first.
    Engine::Task<> signInWith(IdentityCredential credential, std::optional<QString> email);
    // From the service's user to the report. With a failure it has ended already.
    Engine::Task<> finish(std::optional<IdentityUser> user, QString email, QString failure = {});
    virtual void onIdentified() {}

    void report(bool success, const QString& tokenOrMessage) const;
    // To the log, to analytics and to the controller.
    void fail(const QString& message) const;
    void logFailure(const QString& message) const;

private:
    bool isSupported() const;
    const Wording wording;
};

}  // namespace Account
