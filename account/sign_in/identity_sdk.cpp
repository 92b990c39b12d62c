/*
 * Plays the identity service and the platforms' sign-in sheets with fake services. A platform's
 * SignIn() yields an account with a token, Credential() wraps that token, and
 * IdentitySdk::SignIn() derives from it the identity token that is held until SignOut(). Each
 * asynchronous call first awaits its service's response, which decides between success and
 * failure.
 */
#include "account/sign_in/identity_sdk.h"

#include "engine/async/main_loop.h"
#include "engine/device/foreground.h"
#include "engine/text/digests.h"

namespace Account {

namespace {

using Response = Engine::FakeService::Response;

// At namespace scope, so that orders reach them before the first sign-in.
Engine::FakeService identity("identity");
PlatformSignInSdk games("games-platform");
PlatformSignInSdk ios("ios-account");
PlatformSignInSdk centre("game-centre");
PlatformSignInSdk social("social-network");
PlatformSignInSdk device("device-account");

// Only for a response other than Done: whatever is not Absent is described as a failure.
QString failureOf(const Engine::FakeService& service, Response response)
{
    return response == Response::Absent ? QStringLiteral("There is no service %1 here").arg(service.name())
                                        : QStringLiteral("The service %1 failed").arg(service.name());
}

}  // namespace

IdentitySdk& IdentitySdk::Instance()
{
    static IdentitySdk sdk;
    return sdk;
}

IdentityCredential IdentitySdk::Credential(Core::SignInProvider provider, const QString& secret,
                                           const QString& rawNonce) const
{
    if (secret.isEmpty())
        throw Engine::Error(QStringLiteral("a credential needs the proof of an account"));
    return {provider, secret, rawNonce};
}

Engine::Task<SdkAnswer<IdentityCredential>> IdentitySdk::GameCentreCredential()
{
    const Response response = co_await identity.respond();
    if (response != Response::Done)
        co_return SdkAnswer<IdentityCredential>{{}, failureOf(identity, response)};
    // Reads the fake's account itself, not Current(), so the credential does not depend on an
    // earlier SignIn() of the game centre.
    co_return SdkAnswer<IdentityCredential>{Credential(Core::SignInProvider::GAME_CENTER, centre.account.token), {}};
}

Engine::Task<SdkAnswer<IdentityUser>> IdentitySdk::SignIn(IdentityCredential credential)
{
    const Response response = co_await identity.respond();
    // Cancelling outranks a failed service. Both returns leave m_token as it was.
    if (turnsBack)
        co_return SdkAnswer<IdentityUser>{{}, {}, true};
    if (response != Response::Done)
        co_return SdkAnswer<IdentityUser>{{}, failureOf(identity, response)};
    // Depends on the secret alone: the same account token always gives the same identity token,
    // and so the same id, its first 16 characters.
    m_token = Engine::sha256("identity " + credential.secret.toUtf8());
    co_return SdkAnswer<IdentityUser>{
        IdentityUser{m_token.left(16), QStringLiteral("Player"), QStringLiteral("player@example.org")}, {}};
}

Engine::Task<QString> IdentitySdk::Token()
{
    const Response response = co_await identity.respond();
    if (response != Response::Done)
        throw Engine::Error(failureOf(identity, response));
    // Empty when nobody is signed in; HasUser() tells the difference.
    co_return m_token;
}

// The name goes into the token, so platforms differ in their tokens although id, name and email
// are alike.
PlatformSignInSdk::PlatformSignInSdk(const char* name)
    : account{QStringLiteral("0001"), QStringLiteral("Player"), QStringLiteral("player@example.org"),
              Engine::sha256(QByteArray("account ") + name)},
      m_service(QString::fromLatin1(name))
{
}

PlatformSignInSdk& PlatformSignInSdk::GamesPlatform() { return games; }
PlatformSignInSdk& PlatformSignInSdk::IosAccount() { return ios; }
PlatformSignInSdk& PlatformSignInSdk::GameCentre() { return centre; }
PlatformSignInSdk& PlatformSignInSdk::SocialNetwork() { return social; }
PlatformSignInSdk& PlatformSignInSdk::DeviceAccount() { return device; }

Engine::Task<SdkAnswer<PlatformAccount>> PlatformSignInSdk::SignIn(PlatformRequest request)
{
    lastRequest = request;
    // Looks at the hook at each call, as it may be set or removed while the sheet is open.
    const auto showGame = [this](bool isShown) {
        if (onVisibility)
            onVisibility(isShown);
    };
    showGame(false);
    const Response response = co_await m_service.respond();
    if (response == Response::Done)
        co_await Engine::Foreground::showSheet();
    // Must precede showGame(true), whose listener looks at Current() to find the new account.
    if (response == Response::Done && !turnsBack)
        m_current = account;
    // Runs on success, failure and cancelling alike, so each showGame(false) has its counterpart.
    showGame(true);
    if (turnsBack)
        co_return SdkAnswer<PlatformAccount>{{}, {}, true};
    if (response != Response::Done)
        co_return SdkAnswer<PlatformAccount>{{}, failureOf(m_service, response)};
    co_return SdkAnswer<PlatformAccount>{account, {}};
}

}  // namespace Account
