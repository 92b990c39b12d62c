/*
 * Checks signing in below the screens: guests, the platforms' providers, the move of a guest's
 * account to an identity, and failures on the way. A test starts a sign-in with beginSignIn() or
 * signIn(), lets time run, and then compares the result, the connection's headers, the backend's
 * requests and the analytics events. A sign-in that is given up ends without a result, while one
 * that fails ends with a response that holds the error. Platform, key store, settings and test
 * services are shared by the process, so rounds of a loop wipe or reset what the next one must not
 * find.
 */
#include "account/services/player/player_service.h"
#include "account/sign_in/identity_sdk.h"
#include "account/sign_in/service_provider.h"
#include "engine/device/key_store.h"
#include "engine/device/platform.h"
#include "engine/device/preferences.h"
#include "engine/object/scene.h"
#include "tests/account/account.h"

using Core::SignInProvider;
using Core::SettingsKey;

namespace {

const QString AUTHENTICATION = QStringLiteral("AUTHENTICATION_SVC_URL");

class SignInTest : public AccountTest {
protected:
    ~SignInTest() override
    {
        Engine::Scene::instance().clear();
        Engine::Platform::instance().reset();
    }
    // The order matters: Initialize() sets up the providers for the platform that is posed at that
    // moment. A test that doesn't call this runs as the editor, where the providers are not
    // supported.
    void poseAs(const char* platform)
    {
        Engine::Platform::instance().poseAs(QString::fromLatin1(platform));
        Account::ProviderController::Initialize();
    }
    // Gives each header as one text, with several values joined by commas, for example
    // "Authorization=Bearer abc". Comparing the whole list checks the order too, and that nothing
    // else is sent along.
    static QStringList headers()
    {
        QStringList all;
        for (const auto& [name, values] : Core::GameSession::ServerConnection->DefaultHeaders())
            all += name + u'=' + values.join(u',');
        return all;
    }
};

TEST_F(SignInTest, AGuestIsRegisteredOnceWhateverIsTapped)
{
    // All three begin before any of them is waited for. The first one registers; the other two end
    // without a result, which is not the same as ending with an error.
    const auto first = beginSignIn();
    const auto second = beginSignIn();
    const auto third = beginSignIn(SignInProvider::FACEBOOK);
    EXPECT_FALSE(resultOf(second));
    EXPECT_FALSE(resultOf(third));
    const SignInResult result = resultOf(first);
    ASSERT_TRUE(result && result->HasNoErrors());
    const Game::UserInfo player = *result->Content;
    // All of it stands before the caller goes on.
    EXPECT_EQ(headers(),
              QStringList({QStringLiteral("mk-ctx-cluster=prod"), QStringLiteral("mk-ctx-caller-id=") + player.PlayerId,
                           QStringLiteral("Authorization=Bearer ") + player.Token}));
    EXPECT_EQ(backend.countRequests("POST", AUTHENTICATION), 1);
    EXPECT_EQ(events(QStringLiteral("sign_up")).size(), 1);

    // The next sign-in finds the account again.
    const SignInResult again = signIn();
    EXPECT_EQ(again->Content->Token, player.Token);
    EXPECT_EQ(backend.countRequests("POST", AUTHENTICATION), 1);

    // The token belongs in the key store. It must appear neither among the plain preferences nor
    // in a log line.
    EXPECT_EQ(Engine::KeyStore::instance().read(SettingsKey::PLAYER_TOKEN_KEY.Key), player.Token);
    EXPECT_FALSE(Engine::Preferences::instance().has(SettingsKey::PLAYER_TOKEN_KEY.Key));
    for (const QString& line : TestSupport::logLines())
        EXPECT_FALSE(line.contains(player.Token)) << line.toStdString();
}

// The answer takes 25, longer than two tries wait together. Both end with an error, and the third
// one receives the answer to the first one's request, so the backend makes a single player.
TEST_F(SignInTest, AGuestWhoTapsAgainWaitsForTheSameRegistration)
{
    backend.command(QStringLiteral("delay AUTHENTICATION_SVC_URL 25"));
    EXPECT_FALSE(signIn()->HasNoErrors());
    EXPECT_FALSE(signIn()->HasNoErrors());
    EXPECT_TRUE(signIn()->HasNoErrors());
    EXPECT_EQ(backend.countRequests("POST", AUTHENTICATION), 1);
}

TEST_F(SignInTest, MoneyProfileAndSkillsArriveByThemselves)
{
    auto* const player = service<Game::IPlayerService>();
    std::optional<Game::PlayerSummary> summary;
    QString name;
    qsizetype skills = 0;
    // Declared after the variables that the subscribers write to, and therefore destroyed before
    // them.
    Engine::Bag bag;
    bag += player->PlayerSummaryModel().subscribe([&](const auto& value) { summary = value; });
    bag += player->PlayerProfileModel().subscribe([&](const auto& value) { name = value.Name; });
    bag += player->PlayerSkillsModel().subscribe([&](const auto& value) { skills = value.size(); });
    EXPECT_EQ(player->CurrentPlayerLevel(), 0);
    const SignInResult result = signIn();
    // The optional tells a summary that has not arrived from one that has.
    ASSERT_TRUE(summary && summary->Balance);
    EXPECT_EQ(summary->Balance->Coins, 120);
    EXPECT_FALSE(name.isEmpty());
    EXPECT_EQ(skills, 7);
    EXPECT_EQ(player->CurrentPlayerID(), result->Content->PlayerId);
    EXPECT_EQ(player->CurrentPlayerLevel(), 1);
    // Several models arrive during one sign-in, but the session and the rise from level 0 to 1 are
    // each reported once.
    EXPECT_EQ(events(QStringLiteral("mk_session_start")).size(), 1);
    EXPECT_EQ(events(QStringLiteral("level_up")).size(), 1);
    EXPECT_EQ(Platform::AnalyticsSdk::Instance().UserId(), player->CurrentPlayerID());
}

TEST_F(SignInTest, SigningOutLeavesNothingOfThePlayer)
{
    poseAs("android");
    signIn(SignInProvider::GOOGLE_SIGN_IN);
    // The three are the cluster, the caller's id and the authorization.
    ASSERT_EQ(headers().size(), 3);
    ASSERT_TRUE(Account::IdentitySdk::Instance().HasUser());
    // Each key both ways: as a plain value and as a file.
    const QString there = QStringLiteral("there");
    // Fills the keys in both ways of storing, so that signing out has something to delete under
    // each of them. The guest key keeps its plain value and gets just the list.
    for (const SettingsKey* key : SettingsKey::CREDENTIAL_KEYS()) {
        if (key != &SettingsKey::IS_GUEST_KEY)
            key->SetValue(there);
        key->SetValue(QList<QString>{there});
    }
    SettingsKey::TOS_ACCEPTED_KEY.SetValue(true);

    Core::GameSession::SignOut();
    EXPECT_TRUE(headers().isEmpty());
    for (const SettingsKey* key : SettingsKey::CREDENTIAL_KEYS()) {
        SCOPED_TRACE(key->Key.toStdString());
        EXPECT_FALSE(Engine::KeyStore::instance().read(key->Key));
        EXPECT_FALSE(Engine::Preferences::instance().has(key->Key));
        // Reading a list looks for the key's file. The expected line shows that the file is gone,
        // and the empty default comes back.
        TestSupport::expectLog(key->Key + QStringLiteral(".json file doesn't exist"));
        EXPECT_TRUE(key->GetValue(QList<QString>()).isEmpty());
    }
    EXPECT_TRUE(SettingsKey::TOS_ACCEPTED_KEY.GetValue(false)) << "what belongs to the device stays";
    EXPECT_FALSE(Account::IdentitySdk::Instance().HasUser());
    EXPECT_FALSE(Account::ProviderController::IsPlayerRegistered());
    EXPECT_TRUE(service<Game::IPlayerService>()->CurrentPlayerID().isEmpty());
    // Signing out also closes the application.
    EXPECT_TRUE(Engine::Outside::instance().isQuitting());
}

TEST_F(SignInTest, ALostTokenLeadsToANewAccountNotToASilentDeadEnd)
{
    signIn();
    // The player is still known on the device, but nothing can be sent in his name without the
    // token. The next sign-in therefore registers again, which makes two requests in all.
    Engine::KeyStore::instance().remove(SettingsKey::PLAYER_TOKEN_KEY.Key);
    EXPECT_FALSE(signIn()->Content->Token.isEmpty());
    EXPECT_EQ(backend.countRequests("POST", AUTHENTICATION), 2);
}

// Goes through the failures in turn on the same session: a refusal, an answer that can't be
// parsed, a provider this platform lacks, and a cancelled wait. Each one must leave the way free
// for the next sign-in.
TEST_F(SignInTest, EveryFailureEndsTheSignInAndTheNextOneWorks)
{
    fail("AUTHENTICATION_SVC_URL");
    EXPECT_TRUE(signIn()->IsContentError);
    backend.command(QStringLiteral("garbage AUTHENTICATION_SVC_URL times 1"));
    TestSupport::expectLog(QStringLiteral("deseralisation error"));
    EXPECT_TRUE(signIn()->IsContentParsingError);
    TestSupport::expectLog(QStringLiteral("Provider: FACEBOOK No provider specified on this platform: Editor!"));
    EXPECT_EQ(signIn(SignInProvider::FACEBOOK)->Error->Reason, QStringLiteral("Not supported platform"));

    // Leaving the screen ends a wait for a slow service within a frame.
    backend.command(QStringLiteral("delay AUTHENTICATION_SVC_URL 8 times 1"));
    Engine::CancellationSource screen;
    const auto slow = beginSignIn(SignInProvider::GUEST, screen.token());
    pass(1);
    EXPECT_FALSE(slow.isDone());
    // The answer is held back for 8 and the wait is cancelled after 1. The sign-in ends almost at
    // once without a result, and no header of a player may be left behind.
    screen.cancel();
    pass(0.05);
    ASSERT_TRUE(slow.isDone());
    EXPECT_FALSE(slow.result());
    EXPECT_TRUE(headers().isEmpty());

    // The next one waits for the same answer: each request would make another player.
    const int sent = backend.countRequests("POST", AUTHENTICATION);
    EXPECT_TRUE(signIn()->HasNoErrors());
    EXPECT_EQ(backend.countRequests("POST", AUTHENTICATION), sent);
}

TEST_F(SignInTest, AnExceptionOnTheWayIsAFailureToShow)
{
    struct Broken : Account::AuthenticationService {
        // There is no co_await or co_return in the body, so this is an ordinary function: it
        // throws during the call, before there is a task to wait for.
        Engine::Task<Game::UserInfoResponse> RegisterGuest(Engine::CancellationToken) override
        {
            throw Engine::Error(QStringLiteral("out of order"));
        }
    };
    // The new registry holds the broken service and nothing else. That is why the missing
    // ISettingsService turns up in the log as well, while the result still has to carry the first
    // error.
    Core::GameSession::Game =
        std::make_unique<Core::ServiceRegistry>(Core::ServiceRegistry::ServiceList{std::make_shared<Broken>()});
    TestSupport::expectLog(QStringLiteral("out of order"));
    TestSupport::expectLog(QStringLiteral("ISettingsService is not defined"));
    const auto result = beginSignIn();
    EXPECT_EQ(resultOf(result)->Error->Reason, QStringLiteral("out of order"));
    Core::GameSession::Game.reset();
}

// `service` is the name under which the test service is found. The table drives both the moves
// that succeed and the failures, so a new provider needs its own exact text.
struct ProviderCase {
    const char* platform;
    SignInProvider provider;
    const char* service;
    const char* failure;  // what the player reads when the platform's sign-in fails
};
const ProviderCase PROVIDERS[] = {
    {"android", SignInProvider::GOOGLE_SIGN_IN, "device-account",
     "SignIn failed, Error initializing Google Sign In: The service device-account failed"},
    {"android", SignInProvider::GOOGLE_PLAY_GAMES, "games-platform",
     "SignIn failed, Wrong authentication from provider!, The service games-platform failed"},
    {"android", SignInProvider::FACEBOOK, "social-network",
     "SignIn failed, FB not provider logged in!, The service social-network failed"},
    {"ios", SignInProvider::APPLE_SIGN_IN, "ios-account", "SignIn failed: The service ios-account failed"},
    {"ios", SignInProvider::GAME_CENTER, "game-centre",
     "SignIn failed, Wrong authentication from provider!, The service game-centre failed"},
};

// A guest's player id has to survive the move to each provider, which shows in a single migrate
// request instead of a new registration.
TEST_F(SignInTest, AGuestTakesTheAccountAlongToAnyProvider)
{
    for (const ProviderCase& c : PROVIDERS) {
        SCOPED_TRACE(c.service);
        poseAs(c.platform);
        // Starts each round with a new guest; the account of the round before already belongs to
        // another identity.
        settings()->DeleteCredentialKeys();
        const QString guest = signIn()->Content->PlayerId;
        // requests() hands over what has been recorded and starts afresh, so this call discards
        // the guest's own registration.
        requests(AUTHENTICATION);
        const SignInResult result = signIn(c.provider);
        ASSERT_TRUE(result && result->HasNoErrors());
        EXPECT_EQ(result->Content->PlayerId, guest);
        EXPECT_FALSE(Account::ProviderController::IsGuest());
        const QStringList sent = requests(AUTHENTICATION);
        ASSERT_EQ(sent.size(), 1);
        EXPECT_TRUE(sent[0].startsWith(QStringLiteral("POST /firebase/migrate?token=")));
        // Whoever has an identity gets the stored account, whatever is asked.
        EXPECT_EQ(signIn(SignInProvider::GUEST)->Content->PlayerId, guest);
        // The stored account is used, so nothing goes to the backend.
        EXPECT_TRUE(requests(AUTHENTICATION).isEmpty());
    }
    EXPECT_EQ(Account::PlatformSignInSdk::SocialNetwork().lastRequest.permissions,
              QStringList({"public_profile", "email"}));
}

// The flag is taken by value and so lives in the coroutine itself, whatever becomes of the
// caller's variable.
Engine::Task<bool> answered(bool isLeaving) { co_return isLeaving; }

// An account is first made with the provider, then the device forgets it and a guest starts. From
// then on the same identity would replace the guest's game with its own account, so the player has
// to be asked.
TEST_F(SignInTest, AGuestIsAskedBeforeAnAccountOfItsOwnReplacesHis)
{
    poseAs("android");
    // Waits for the result before it returns, so the question's reference to `asked` stays valid
    // for as long as the sign-in can use it.
    const auto signInAsking = [this](SignInProvider provider, bool isLeaving, int& asked) {
        const auto question = [&asked, isLeaving] {
            ++asked;
            return answered(isLeaving);
        };
        return resultOf(Account::ProviderController::SignIn({}, provider, question));
    };
    int asked = 0;
    const QString account = signInAsking(SignInProvider::GOOGLE_SIGN_IN, false, asked)->Content->PlayerId;
    settings()->DeleteCredentialKeys();
    const Game::UserInfo guest = *signIn()->Content;
    // No guest was signed in when the account was made, so there was nothing to lose and nothing
    // to ask.
    EXPECT_EQ(asked, 0);

    EXPECT_FALSE(signIn(SignInProvider::GOOGLE_SIGN_IN)) << "nobody could ask";
    // Declining ends without a result. The guest and his token stay in use, and the identity is
    // signed out again.
    EXPECT_FALSE(signInAsking(SignInProvider::GOOGLE_SIGN_IN, false, asked));
    EXPECT_EQ(asked, 1);
    EXPECT_TRUE(Account::ProviderController::IsGuest());
    EXPECT_TRUE(headers().contains(QStringLiteral("Authorization=Bearer ") + guest.Token));
    EXPECT_FALSE(Account::IdentitySdk::Instance().HasUser());

    // Agreeing gives the account from the beginning, not a new one.
    EXPECT_EQ(signInAsking(SignInProvider::GOOGLE_SIGN_IN, true, asked)->Content->PlayerId, account);
    EXPECT_EQ(asked, 2);
    EXPECT_FALSE(Account::ProviderController::IsGuest());
}

TEST_F(SignInTest, AGuestWhoseTokenTheBackendRefusesCanSignIn)
{
    poseAs("android");
    expectRefusal();
    // Two ways to lose the backend's trust: in the first it no longer knows any token, in the
    // second it refuses the profile check and the migration with 403.
    const QStringList refusals[] = {{"set tokens {}"},
                                    {"fail PLAYER_URL/profile/completed 403 TOKEN_EXPIRED",
                                     "fail POST AUTHENTICATION_SVC_URL/firebase/migrate 403 TOKEN_EXPIRED"}};
    for (const QStringList& commands : refusals) {
        SCOPED_TRACE(commands.first().toStdString());
        const QString guest = signIn()->Content->PlayerId;
        for (const QString& command : commands)
            backend.command(command);
        requests(AUTHENTICATION);
        const auto running =
            Account::ProviderController::SignIn({}, SignInProvider::FACEBOOK, [] { return answered(true); });
        const SignInResult result = resultOf(running);
        ASSERT_TRUE(result && result->HasNoErrors());
        // The move is tried first; once it is refused, the identity is registered as a new player.
        // The order of the two requests is part of the check.
        EXPECT_NE(result->Content->PlayerId, guest);
        const QStringList sent = requests(AUTHENTICATION);
        ASSERT_EQ(sent.size(), 2);
        EXPECT_TRUE(sent[0].startsWith(QStringLiteral("POST /firebase/migrate?")));
        EXPECT_TRUE(sent[1].startsWith(QStringLiteral("POST /firebase/register?")));
        // Takes back this round's commands, so that the next guest can register and be checked as
        // usual.
        backend.command(QStringLiteral("ok"));
        settings()->DeleteCredentialKeys();
    }
}

// A gateway answers so while a service is replaced.
TEST_F(SignInTest, AGuestWhomTheBackendKnowsTakesHisGameAlongOnceItCanBeDone)
{
    poseAs("android");
    const QString guest = signIn()->Content->PlayerId;
    requests(AUTHENTICATION);
    fail("POST AUTHENTICATION_SVC_URL/firebase/migrate");
    // Unlike a refused token, a 404 must not lead to a new registration: there is one request, the
    // error comes back, and the guest remains.
    EXPECT_EQ(signIn(SignInProvider::FACEBOOK)->StatusCode(), 404);
    EXPECT_TRUE(Account::ProviderController::IsGuest());
    EXPECT_EQ(requests(AUTHENTICATION).size(), 1) << "the identity is still free";
    backend.command(QStringLiteral("fail PLAYER_URL/profile/completed 404 times 1"));
    // The profile check fails once with 404. The guest keeps his account, although the question
    // would have agreed to leave it.
    EXPECT_EQ(resultOf(Account::ProviderController::SignIn({}, SignInProvider::GUEST, [] { return answered(true); }))
                  ->Content->PlayerId,
              guest);
    // The backend answers normally again, and the move that failed before succeeds with the same
    // player id.
    EXPECT_EQ(signIn(SignInProvider::FACEBOOK)->Content->PlayerId, guest);
    EXPECT_FALSE(Account::ProviderController::IsGuest());
}

TEST_F(SignInTest, AProvidersFailureIsToldInItsWordsWithoutARequest)
{
    TestSupport::expectLog(QStringLiteral("SignIn failed"));
    TestSupport::expectLog(QStringLiteral("Social login not successful!"));
    for (const ProviderCase& c : PROVIDERS) {
        SCOPED_TRACE(c.service);
        poseAs(c.platform);
        // The provider fails on the device, before there is an identity to send, which is why no
        // request may reach the backend in any round.
        Engine::FakeService::find(QString::fromLatin1(c.service))->set(Engine::FakeService::Manner::Failing);
        // Clears the events, so that last() can't pick up a failure from the round before.
        Platform::AnalyticsSdk::Instance().Forget();
        const SignInResult result = signIn(c.provider);
        ASSERT_TRUE(result);
        EXPECT_TRUE(result->IsNetworkError);
        EXPECT_EQ(result->Error->Reason, QString::fromLatin1(c.failure));
        EXPECT_EQ(parameter(events(QStringLiteral("sign_up_failed")).last(), "error"),
                  QStringLiteral("Social login not successful: ") + QString::fromLatin1(c.failure));
    }
    EXPECT_EQ(backend.countRequests("POST", AUTHENTICATION), 0);
}

// Two failures that come after the provider itself has succeeded: the identity service is absent,
// or it cancels. Each has its own text for the player.
TEST_F(SignInTest, AnIdentityServiceThatFailsOrTurnsBackIsReported)
{
    poseAs("ios");
    TestSupport::expectLog(QStringLiteral("SignInWithCredentialAsync"));
    TestSupport::expectLog(QStringLiteral("Social login not successful!"));
    Engine::FakeService::find(QStringLiteral("identity"))->set(Engine::FakeService::Manner::Absent);
    EXPECT_EQ(signIn(SignInProvider::APPLE_SIGN_IN)->Error->Reason,
              QStringLiteral("SignInWithCredentialAsync encountered an error: There is no service identity here"));
    // Copied now, because the next sign-in overwrites lastRequest. The two digests must differ, so
    // that each request has a nonce of its own.
    const QString nonce = Account::PlatformSignInSdk::IosAccount().lastRequest.nonceDigest;
    // Brings the identity service back, so that the second failure comes from turnsBack alone.
    Engine::FakeService::resetAll();
    Account::IdentitySdk::Instance().turnsBack = true;
    EXPECT_EQ(signIn(SignInProvider::APPLE_SIGN_IN)->Error->Reason,
              QStringLiteral("SignInWithCredentialAsync was canceled."));
    // The instance is shared, and the flag would cancel sign-ins in later tests.
    Account::IdentitySdk::Instance().turnsBack = false;
    EXPECT_EQ(nonce.size(), 64);
    EXPECT_NE(Account::PlatformSignInSdk::IosAccount().lastRequest.nonceDigest, nonce);
}

TEST_F(SignInTest, OnlyTheFirstReportOfAProviderCounts)
{
    poseAs("android");
    const SignInProvider provider = SignInProvider::GOOGLE_PLAY_GAMES;
    // The service's own answer comes long after the test is over, so the reports raised by hand
    // are what the sign-in hears.
    Engine::FakeService::find(QStringLiteral("games-platform"))->set(Engine::FakeService::Manner::Late, 1000);
    const auto report = [&](bool success, const char* text) {
        Account::ServiceProvider::OnSignedIn().raise(
            {success, QString::fromLatin1(text), provider, QString::fromLatin1(text)});
    };
    TestSupport::expectLog(QStringLiteral("Social login not successful!"));
    const auto failed = beginSignIn(provider);
    // Three reports arrive in a row, the last of them a success. The first one decides, and the
    // later ones change neither the result nor the count of failures.
    report(false, "first");
    report(false, "second");
    report(true, "third");
    EXPECT_EQ(resultOf(failed)->Error->Reason, QStringLiteral("first"));
    report(false, "after the end");
    EXPECT_EQ(events(QStringLiteral("sign_up_failed")).size(), 1);

    const auto good = beginSignIn(provider);
    // The other way round: neither a failure nor a second success after the first success may
    // count. One request with the token "identity" is the proof.
    report(true, "identity");
    report(false, "meanwhile");
    report(true, "identity");
    EXPECT_TRUE(resultOf(good)->HasNoErrors());
    pass(1);
    EXPECT_EQ(requests(AUTHENTICATION), QStringList("POST /firebase/register?token=identity"));
}

// The patience with a provider runs while the application has the focus. Out of focus, twice that
// time passes without ending the sign-in, since the player may still be busy with the provider's
// sheet.
TEST_F(SignInTest, AProviderThatStaysSilentFailsOnceThePlayerIsBackFromItsSheet)
{
    poseAs("android");
    Engine::FakeService::find(QStringLiteral("games-platform"))->set(Engine::FakeService::Manner::Late, 1000);
    const auto silent = beginSignIn(SignInProvider::GOOGLE_PLAY_GAMES);
    Engine::Scene::instance().setFocused(false);
    pass(2 * Account::ProviderController::PROVIDER_PATIENCE_SECONDS);
    Engine::Scene::instance().setFocused(true);
    // Back in focus, 2 before the limit, the sign-in still waits. The 4 allowed below go past the
    // limit by 2, so it has to fail within them.
    pass(Account::ProviderController::PROVIDER_PATIENCE_SECONDS - 2);
    EXPECT_FALSE(silent.isDone());
    TestSupport::expectLog(QStringLiteral("Social login not successful!"));
    ASSERT_TRUE(finish(silent, 4));
    EXPECT_FALSE(silent.result()->HasNoErrors());
    // The silent provider must not block the next sign-in.
    EXPECT_TRUE(signIn(SignInProvider::GUEST)->HasNoErrors());
}

// The provider answers 5 after the patience has run out, so signIn() reports a failure first and
// the answer falls into the pass(10). It is still used if nobody has signed in, but must not push
// aside a guest who came in between.
TEST_F(SignInTest, ALateAnswerCountsUnlessSomebodyHasSignedInSince)
{
    poseAs("android");
    const double late = Account::ProviderController::PROVIDER_PATIENCE_SECONDS + 5;
    for (const bool isGuestSince : {true, false}) {
        settings()->DeleteCredentialKeys();
        Engine::FakeService::find(QStringLiteral("games-platform"))->set(Engine::FakeService::Manner::Late, late);
        TestSupport::expectLog(QStringLiteral("Social login not successful!"));
        const int before = backend.countRequests("POST", AUTHENTICATION);
        EXPECT_FALSE(signIn(SignInProvider::GOOGLE_PLAY_GAMES)->HasNoErrors());
        if (isGuestSince)
            signIn();
        pass(10);
        EXPECT_TRUE(Account::ProviderController::IsPlayerRegistered());
        EXPECT_EQ(Account::ProviderController::IsGuest(), isGuestSince);
        // One registration either way: the guest's if there was one, otherwise that of the late
        // identity.
        EXPECT_EQ(backend.countRequests("POST", AUTHENTICATION), before + 1);
    }
}

// The difference to a wait that ran out: here the screen cancelled the sign-in, so the answer that
// comes at 5 is dropped even though nobody has signed in since.
TEST_F(SignInTest, ALateAnswerOfALeftSheetSignsNobodyIn)
{
    poseAs("android");
    Engine::FakeService::find(QStringLiteral("games-platform"))->set(Engine::FakeService::Manner::Late, 5);
    Engine::CancellationSource screen;
    const auto left = beginSignIn(SignInProvider::GOOGLE_PLAY_GAMES, screen.token());
    pass(1);
    screen.cancel();
    EXPECT_FALSE(resultOf(left));
    // 1 + 10 goes well past the 5 at which the provider answers, so its answer has come by the
    // time the counts are read.
    pass(10);
    EXPECT_EQ(backend.countRequests("POST", AUTHENTICATION), 0);
    EXPECT_FALSE(Account::ProviderController::IsPlayerRegistered());
}

}  // namespace
