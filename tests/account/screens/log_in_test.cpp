/*
 * Takes a player from the log-in screen to the map: a guest confirms a question, is registered at
 * the backend and is offered the tour. The fixture opens the screen while it is constructed, and
 * confirmGuest() and skipTour() play the two steps, with time to be passed between them for the
 * registration. Results are read from the opened screens, the backend's request counts, the
 * analytics events and what the tutorial service was told.
 */
#include "account/screens/login/guest_attention_popup.h"
#include "account/screens/login/log_in_screen_canvas.h"
#include "account/screens/reminders/skip_online_tutorial_popup.h"
#include "account/services/player/player_service.h"
#include "engine/device/key_store.h"
#include "engine/device/platform.h"
#include "game/map/map_screen_payload.h"
#include "game/navigation/screen_identifiers.h"
#include "tests/account/screens/entry_test.h"

namespace {

const QString AUTHENTICATION = QStringLiteral("AUTHENTICATION_SVC_URL");

class LogInTest : public EntryTest {
protected:
    // Initialised after EntryTest is complete, so the navigator is ready. Tests that open the
    // screen again go on using this pointer and thus count on the same object being shown.
    Account::LogInScreenCanvas* screen = open<Account::LogInScreenCanvas>(Game::ScreenIdentifier::LogInScreen);
    // Runs a single frame after the confirmation; the caller passes the time that the registration
    // needs. A failed ASSERT_TRUE leaves just this helper, not the test that called it.
    void confirmGuest()
    {
        screen->guestLogin->click();
        auto* const question = popup<Account::GuestAttentionPopup>();
        ASSERT_TRUE(question);
        question->understandButton->click();
        frame();
    }
    // Needs a finished registration, since the offer comes after it. It fails if there is none, so
    // calling it also checks that the guest was taken for a new player.
    void skipTour()
    {
        auto* const offer = popup<Account::SkipOnlineTutorialPopup>();
        ASSERT_TRUE(offer);
        offer->closeButton->click();
        frame();
    }
    const OnlineTutorial* const tutorial = service<OnlineTutorial>();
};

TEST_F(LogInTest, AGuestIsRegisteredOnceHoweverOftenHeTaps)
{
    // Turning back at the question must not send anything.
    screen->guestLogin->click();
    popup<Account::GuestAttentionPopup>()->backButton->click();
    pass(1);
    EXPECT_EQ(backend.countRequests("POST", AUTHENTICATION), 0);

    // Holds the first answer back, so that the tap below falls into the wait. That tap must not
    // bring up the question again.
    backend.command("delay AUTHENTICATION_SVC_URL 1 times 1");
    confirmGuest();
    EXPECT_TRUE(screen->loadersParent->isLive());
    screen->guestLogin->click();
    EXPECT_FALSE(popup<Account::GuestAttentionPopup>());
    pass(5);
    skipTour();
    EXPECT_EQ(backend.countRequests("POST", AUTHENTICATION), 1);
    EXPECT_EQ(opened, QList<int>{Game::ScreenIdentifier::MapScreen});
    const auto map = payload<Game::MapScreenPayload>();
    ASSERT_TRUE(map);
    EXPECT_EQ(map->MapContext, Game::MapContext::None);
    EXPECT_EQ(parameter(events(QStringLiteral("sign_up_attempt")).first(), "sign_up_service"), QStringLiteral("GUEST"));
    EXPECT_EQ(events(QStringLiteral("view_screen")).size(), 1);

    // Back here from the map, he is known.
    open<Account::LogInScreenCanvas>(Game::ScreenIdentifier::LogInScreen);
    // No skipTour() this time: a known guest gets to the map without an offer, and the counts
    // below stay at one.
    confirmGuest();
    pass(1);
    EXPECT_EQ(opened, QList<int>{Game::ScreenIdentifier::MapScreen});
    EXPECT_EQ(backend.countRequests("POST", AUTHENTICATION), 1);
    EXPECT_EQ(events(QStringLiteral("sign_up_attempt")).size(), 1);
    EXPECT_EQ(events(QStringLiteral("view_screen")).size(), 1);
}

// The guest is registered first and then loses the token from the key store. Confirming again has
// to lead to a new registration, which the offered tour shows.
TEST_F(LogInTest, AGuestWhoseTokenIsLostGetsANewAccount)
{
    signIn();
    Engine::KeyStore::instance().remove(Core::SettingsKey::PLAYER_TOKEN_KEY.Key);
    confirmGuest();
    pass(5);
    skipTour();
    EXPECT_EQ(opened, QList<int>{Game::ScreenIdentifier::MapScreen});
    EXPECT_TRUE(Account::ProviderController::IsPlayerRegistered());
}

TEST_F(LogInTest, AfterARefusalThePlayerCanTryAgain)
{
    // Refuses one request: the second try below succeeds without another command to the backend.
    fail("AUTHENTICATION_SVC_URL");
    confirmGuest();
    pass(1);
    EXPECT_TRUE(opened.isEmpty());
    EXPECT_FALSE(screen->loadersParent->isLive());
    EXPECT_EQ(events(QStringLiteral("sign_up_failed")).size(), 1);
    EXPECT_TRUE(navigator->CurrentToastReference());

    confirmGuest();
    pass(5);
    skipTour();
    EXPECT_EQ(opened, QList<int>{Game::ScreenIdentifier::MapScreen});
}

// The answer would take 100, but the screen gives up before 10.5 have passed: the loaders go, a
// toast appears, and there is still just one request.
TEST_F(LogInTest, ARegistrationWithoutAnAnswerIsToldAndNotSentAgain)
{
    backend.command(QStringLiteral("delay AUTHENTICATION_SVC_URL 100"));
    confirmGuest();
    pass(10.5);
    EXPECT_FALSE(screen->loadersParent->isLive());
    EXPECT_TRUE(navigator->CurrentToastReference());
    EXPECT_EQ(backend.countRequests("POST", AUTHENTICATION), 1);
}

TEST_F(LogInTest, EachPlatformOffersItsOwnAccounts)
{
    const auto offered = [this](const char* platform) {
        Engine::Platform::instance().poseAs(QString::fromLatin1(platform));
        // Goes to the plain screen first, so that the log-in screen is entered anew and chooses
        // its buttons for the platform just set.
        navigator->OpenScreen(1);
        open<Account::LogInScreenCanvas>(Game::ScreenIdentifier::LogInScreen);
        QStringList names;
        for (const Engine::Button* button : screen->getAllBelow<Engine::Button>()) {
            // The layout holds the buttons of all the platforms; those not on offer are there too,
            // but not live.
            if (button->isLive())
                names += button->name();
        }
        return names.join(u' ');
    };
    EXPECT_EQ(offered("editor"), QStringLiteral("guestLogin"));
    EXPECT_EQ(offered("android"), QStringLiteral("gamesAccountLogin deviceAccountLogin socialAccountLogin guestLogin"));
    EXPECT_EQ(offered("ios"), QStringLiteral("gameCentreLogin systemAccountLogin socialAccountLogin guestLogin"));
}

TEST_F(LogInTest, ANewGuestTakesTheTourOrSkipsItBeforeTheMap)
{
    using Account::SkipOnlineTutorialPopup;
    for (const bool takesIt : {true, false}) {
        // Without stored credentials the guest of this round is new again and gets the offer.
        settings()->DeleteCredentialKeys();
        open<Account::LogInScreenCanvas>(Game::ScreenIdentifier::LogInScreen);
        confirmGuest();
        pass(2);
        auto* const offer = popup<SkipOnlineTutorialPopup>();
        ASSERT_TRUE(offer);
        // The map has to wait until the offer is answered.
        EXPECT_TRUE(opened.isEmpty());
        (takesIt ? offer->confirmButton : offer->closeButton)->click();
        EXPECT_EQ(opened, QList<int>{Game::ScreenIdentifier::MapScreen});
    }
    // One entry from each round: taking the tour begins it, skipping it counts as completing it.
    EXPECT_EQ(tutorial->told, QStringList({"begun", "completed"}));
    EXPECT_EQ(events(QStringLiteral("tutorial_screen_returning_players")).size(), 1);
}

TEST_F(LogInTest, APlayerWithAFinishedProfileIsSparedTheTour)
{
    Engine::Platform::instance().poseAs(QStringLiteral("android"));
    // Must follow poseAs(), so that the providers are those of Android.
    Account::ProviderController::Initialize();
    signIn(Core::SignInProvider::GOOGLE_SIGN_IN);
    std::ignore = resultOf(service<Game::IPlayerService>()->PostPlayerProfileCompleted({}));
    // Makes the device forget the player, while the backend keeps the account with its finished
    // profile.
    settings()->DeleteCredentialKeys();
    navigator->OpenScreen(1);
    open<Account::LogInScreenCanvas>(Game::ScreenIdentifier::LogInScreen);

    screen->deviceAccountLogin->click();
    // A second provider tapped while the first is at work must not start another attempt.
    screen->gamesAccountLogin->click();
    pass(2);
    EXPECT_EQ(events(QStringLiteral("sign_up_attempt")).size(), 1);
    EXPECT_EQ(opened, QList<int>{Game::ScreenIdentifier::MapScreen});
    // The tutorial counts as completed without having been offered.
    EXPECT_EQ(tutorial->told, QStringList("completed"));
}

}  // namespace
