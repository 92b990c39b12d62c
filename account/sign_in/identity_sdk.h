#pragma once
#include "core/session/sign_in_events.h"
#include "engine/async/task.h"
#include "engine/device/fake_service.h"

#include <functional>
#include <optional>

namespace Account {

// What a service of the phone answered: a value, an error, or neither when the player turned back.
template <class T>
struct SdkAnswer {
    std::optional<T> value;
    QString error;
    bool isCancelled = false;
};

// Proof of a platform's account, for the identity service.
struct IdentityCredential {
    Core::SignInProvider provider = Core::SignInProvider::GUEST;
    QString secret;
    QString rawNonce;
};

struct IdentityUser {
    QString id;
    QString displayName;
    QString email;
};

// The identity service: turns the proof of any platform's account into one kind of token, which the backend accepts.
// The fake gives each account the same identity at every sign-in. `sdk identity fail` and the like order it about.
class IdentitySdk {
public:
    static IdentitySdk& Instance();

    // Throws without a secret.
    IdentityCredential Credential(Core::SignInProvider provider, const QString& secret,
                                  const QString& rawNonce = {}) const;
    // The game centre gives no proof itself: the service asks it.
    Engine::Task<SdkAnswer<IdentityCredential>> GameCentreCredential();
    Engine::Task<SdkAnswer<IdentityUser>> SignIn(IdentityCredential credential);
    bool HasUser() const { return !m_token.isEmpty(); }
    void SignOut() { m_token.clear(); }
    // A fresh token of the signed-in user. Throws when the service fails.
    Engine::Task<QString> Token();

    bool turnsBack = false;  // the next sign-ins are cancelled

private:
    QString m_token;
};

struct PlatformAccount {
    QString id;
    QString displayName;
    QString email;
    QString token;  // the proof; a secret
};

struct PlatformRequest {
    QStringList permissions;  // what the sheet asks the player to allow
    QString nonceDigest;      // for a platform that binds its proof to one attempt
};

// A platform's own sign-in, which opens a sheet of its own and answers once. One for each platform that has one.
class PlatformSignInSdk {
public:
    static PlatformSignInSdk& GamesPlatform();
    static PlatformSignInSdk& IosAccount();
    static PlatformSignInSdk& GameCentre();
    static PlatformSignInSdk& SocialNetwork();
    static PlatformSignInSdk& DeviceAccount();

    explicit PlatformSignInSdk(const char* name);
    Engine::Task<SdkAnswer<PlatformAccount>> SignIn(PlatformRequest request = {});

    // Whoever is signed in on the platform's side.
    const std::optional<PlatformAccount>& Current() const { return m_current; }
    void SignOut() { m_current.reset(); }
    // The game is covered by the sheet, or shown again.
    std::function<void(bool isShown)> onVisibility;

    PlatformAccount account;  // the device's
    bool turnsBack = false;   // the player closes the sheet
    PlatformRequest lastRequest;

private:
    Engine::FakeService m_service;
    std::optional<PlatformAccount> m_current;
};

}  // namespace Account
