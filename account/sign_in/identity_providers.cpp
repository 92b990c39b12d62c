// The five providers: each adds its platform's own sign-in to what they have in common.
#include "account/sign_in/config/sign_in_configs.h"
#include "account/sign_in/identity_provider.h"
#include "account/sign_in/native_sign_in.h"
#include "core/session/game_session.h"
#include "engine/async/waits.h"
#include "engine/text/digests.h"
#include "engine/text/logging.h"
#include "platform/analytics/analytics_logger.h"

namespace Account {

using Core::SignInProvider;

namespace {

// The Google and the games platform providers both use these two texts; the other providers bring
// their own.
constexpr const char* NOT_AUTHENTICATED = "SignIn failed, Google firebase not authenticated! ";
constexpr const char* NOT_AUTHENTICATED_IN_ANALYTICS = "SignIn failed, Google sign in firebase not authenticated! ";

// Turns the two callbacks of the native sign-in into one answer that the coroutine can wait for.
class GoogleSignInProvider : public IdentityProvider {
public:
    GoogleSignInProvider()
        : IdentityProvider(SignInProvider::GOOGLE_SIGN_IN, {"Google sign in firebase authenticated!", NOT_AUTHENTICATED,
                                                            NOT_AUTHENTICATED_IN_ANALYTICS})
    {
        // The client id is read once, when the provider is made. Without a configuration CLIENT_ID
        // keeps its default and is handed to the native sign-in as it is.
        if (const auto* const config = Core::GameSession::Configuration->GetConfig<GoogleSignInConfig>())
            CLIENT_ID = config->CLIENT_ID;
    }

private:
    Engine::Task<> authenticate() override
    {
        // Both callbacks hold a copy of this source, and whichever is called completes the one
        // task awaited below. A token fills the value and an error leaves it empty, so the test of
        // the value tells the two apart.
        const Engine::TaskSource<SdkAnswer<QString>> answer;
        Account::SignIn::Instance().GoogleSignIn(
            CLIENT_ID,
            [answer](const QString& token) {
                answer.set(SdkAnswer<QString>{token, {}});
            },
            [answer](const QString& error) {
                answer.set(SdkAnswer<QString>{{}, error});
            });
        // This wait has no limit of its own. When neither callback is called, the controller's
        // patience is what ends the attempt.
        const SdkAnswer<QString> idToken = co_await answer.task();
        if (!idToken.value) {
            fail(QStringLiteral("SignIn failed, Error initializing Google Sign In: ") + idToken.error);
            co_return;
        }
        Engine::Log::info("Google Sign In Success!");
        co_await identify(*idToken.value);
    }
    QString CLIENT_ID;
};

class GamesPlatformProvider : public IdentityProvider {
public:
    GamesPlatformProvider()
        : IdentityProvider(SignInProvider::GOOGLE_PLAY_GAMES, {"The account of the games platform is authenticated",
                                                               NOT_AUTHENTICATED, NOT_AUTHENTICATED_IN_ANALYTICS})
    {
    }

private:
    Engine::Task<> authenticate() override
    {
        // The sheet asks for the email only, which is then passed on beside the token.
        const auto account =
            co_await PlatformSignInSdk::GamesPlatform().SignIn({.permissions = {QStringLiteral("email")}});
        // A player who closes the sheet leaves neither a value nor an error, so the failure text
        // then ends after its comma.
        if (account.value)
            co_await identify(account.value->token, account.value->email);
        else
            fail(QStringLiteral("SignIn failed, Wrong authentication from provider!, ") + account.error);
    }
};

// Differs from the games platform by its nonce, which has to travel to the identity service beside
// the token.
class IosAccountProvider : public IdentityProvider {
public:
    IosAccountProvider()
        : IdentityProvider(SignInProvider::APPLE_SIGN_IN, {"Apple sign in firebase authenticated!",
                                                           "SignIn failed, Apple Sign In firebase not authenticated! ",
                                                           "SignIn failed, Apple sign in firebase not authenticated! "})
    {
    }

private:
    Engine::Task<> authenticate() override
    {
        // Binds the platform's answer to this attempt, so that nobody can use it again.
        const QString nonce = Engine::randomHex(32);
        // The platform sees only the digest, while the raw nonce goes into the credential below.
        // Both must come from the same nonce, or the digest bound to the token does not match the
        // raw value.
        const auto account =
            co_await PlatformSignInSdk::IosAccount().SignIn({.nonceDigest = Engine::sha256(nonce.toUtf8())});
        // The empty token is caught here because Credential() throws on an empty secret; this way
        // the player gets an ordinary failure.
        if (!account.value || account.value->token.isEmpty()) {
            fail(QStringLiteral("SignIn failed: ") + account.error);
            co_return;
        }
        // Goes to signInWith() with a credential of its own making, since the nonce has to be part
        // of it.
        co_await signInWith(IdentitySdk::Instance().Credential(signInProviderType, account.value->token, nonce),
                            account.value->email);
    }
};

// The platform only tells that a player is there; the proof comes from the identity service. Hence
// two more steps, each with its own failure texts, before finish().
class GameCentreProvider : public IdentityProvider {
public:
    GameCentreProvider()
        : IdentityProvider(SignInProvider::GAME_CENTER, {"Game Center firebase authenticated!",
                                                         "SignIn failed, Game Center firebase not authenticated! ",
                                                         "SignIn failed, Game Center firebase not authenticated! "})
    {
    }

private:
    Engine::Task<> authenticate() override
    {
        const auto account = co_await PlatformSignInSdk::GameCentre().SignIn();
        if (!account.value) {
            fail(QStringLiteral("SignIn failed, Wrong authentication from provider!, ") + account.error);
            co_return;
        }
        IdentitySdk& identity = IdentitySdk::Instance();
        // A failed sign-in leaves the token of the identity service as it was. Clearing it first
        // means that no earlier user remains signed in when one of the steps below fails.
        identity.SignOut();
        const auto credential = co_await identity.GameCentreCredential();
        if (!credential.value) {
            // Cancelling is tested first because a cancelled answer has no error text either and
            // would pass for missing credentials.
            if (credential.isCancelled)
                fail(QStringLiteral("GetCredentialAsync was canceled."));
            else if (credential.error.isEmpty())
                fail(QStringLiteral("Credentials are null!"));
            else
                fail(QStringLiteral("GetCredentialAsync encountered an error: ") + credential.error);
            co_return;
        }
        const auto user = co_await identity.SignIn(*credential.value);
        // Stays empty on success, so finish() gets either a user or the reason why there is none.
        QString failure;
        if (user.isCancelled)
            failure = QStringLiteral("SignInWithCredentialAsync was canceled.");
        else if (!user.error.isEmpty())
            failure = QStringLiteral("SignInWithCredentialAsync encountered an error: ") + user.error;
        co_await finish(user.value, user.value ? user.value->email : QString(), failure);
    }
};

// Identifies an account on two ways: after its own sheet, and whenever the game is shown again
// while the network has a current account.
class SocialNetworkProvider : public IdentityProvider {
public:
    SocialNetworkProvider()
        : IdentityProvider(SignInProvider::FACEBOOK, {"The account of the social network is authenticated",
                                                      "SignIn failed, Facebook firebase not authenticated! ",
                                                      "SignIn failed, Facebook sign in firebase not authenticated! ",
                                                      "SignIn failed, Credentials failed, "})
    {
    }
    // The SDK object is at namespace scope and outlives this provider, and the hook holds a bare
    // pointer to it. Left in place, the next change of visibility would call a destroyed object.
    ~SocialNetworkProvider() override { sdk().onVisibility = nullptr; }

    void Initialize(std::function<void()> callback) override
    {
        // Set before the base class gets the callback, which may start the sign-in at once and
        // with it the first change of visibility.
        if (!isInitialized)
            sdk().onVisibility = [this](bool isShown) { onVisibility(isShown); };
        IdentityProvider::Initialize(callback);
    }

private:
    static PlatformSignInSdk& sdk() { return PlatformSignInSdk::SocialNetwork(); }

    Engine::Task<> authenticate() override
    {
        // Drops the account of an earlier sign-in. Otherwise a player who closes the sheet would
        // come back to the game with the old account still current, and onVisibility() would
        // identify him with it.
        sdk().SignOut();
        Engine::Log::info("FB logging in...");
        const auto account =
            co_await sdk().SignIn({.permissions = {QStringLiteral("public_profile"), QStringLiteral("email")}});
        // Logs and reports in two calls because the two texts differ.
        if (!account.value || account.value->token.isEmpty()) {
            logFailure(QStringLiteral("SignIn failed, FB provider not logged in!, ") + account.error);
            report(false, QStringLiteral("SignIn failed, FB not provider logged in!, ") + account.error);
            co_return;
        }
        co_await identifyAccount(*account.value);
    }

    // Takes the account by value: onVisibility() passes the SDK's current one, which a SignOut()
    // during the waits would remove.
    Engine::Task<> identifyAccount(PlatformAccount account)
    {
        // onVisibility() is called from the middle of the platform's SignIn(); waiting a frame
        // lets that call go on first.
        co_await Engine::nextFrame();
        co_await signInWith(IdentitySdk::Instance().Credential(signInProviderType, account.token), account.email);
    }

    // Asks the SDK again, as no account is passed in. If it was signed out meanwhile, no
    // registration is logged.
    void onIdentified() override
    {
        if (const auto& account = sdk().Current())
            Platform::AnalyticsLogger::LogRegistered(signInProviderType, account->email, account->id);
    }

    // A player may come back from the network's own program, which answers nothing else.
    void onVisibility(bool isShown)
    {
        Engine::Log::info("Is game shown: {0}", isShown ? QStringLiteral("True") : QStringLiteral("False"));
        // A successful sheet gets here too, since the account is current before the game is shown
        // again. Then authenticate() identifies the same account as well, and the controller takes
        // only the first report.
        if (isShown && sdk().Current())
            guarded(identifyAccount(*sdk().Current()));
    }
};

}  // namespace

// The caller owns the provider.
std::unique_ptr<ServiceProvider> IdentityProvider::Make(SignInProvider type)
{
    switch (type) {
    case SignInProvider::GOOGLE_PLAY_GAMES:
        return std::make_unique<GamesPlatformProvider>();
    case SignInProvider::FACEBOOK:
        return std::make_unique<SocialNetworkProvider>();
    case SignInProvider::APPLE_SIGN_IN:
        return std::make_unique<IosAccountProvider>();
    case SignInProvider::GOOGLE_SIGN_IN:
        return std::make_unique<GoogleSignInProvider>();
    case SignInProvider::GAME_CENTER:
        return std::make_unique<GameCentreProvider>();
    // The controller makes the guest's provider itself, so null stands for a type without a
    // platform sign-in.
    case SignInProvider::GUEST:
        break;
    }
    return nullptr;
}

}  // namespace Account
