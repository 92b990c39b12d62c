/*
 * Follows the player from the loading screen through the tracking consent and the terms, and from
 * a reminder to the log-in. Each test brings up one screen or popup, clicks or lets time pass, and
 * compares `opened` with the expected next screen. The balance service from EntryTest decides how
 * loading ends. Consent and analytics live in process-wide instances, so they are cleared wherever
 * an earlier answer or event would spoil a count.
 */
#include "account/screens/consent/idfa_screen_canvas.h"
#include "account/screens/consent/read_tos_screen_canvas.h"
#include "account/screens/loading/loading_screen_canvas.h"
#include "account/screens/reminders/register_reminder_popup.h"
#include "core/session/backend_events.h"
#include "engine/device/outside.h"
#include "engine/device/platform.h"
#include "game/map/enable_gps_payload.h"
#include "game/navigation/popup_identifiers.h"
#include "game/navigation/screen_identifiers.h"
#include "tests/account/screens/entry_test.h"

using Core::SettingsKey;
using Status = Platform::TrackingConsent::Status;
using Account::LoadingContent;
using Account::LoadingScreenCanvas;

namespace {

class FirstScreensTest : public EntryTest {
protected:
    // The instance outlives the test, and an answer left in it would decide the next test's
    // consent.
    ~FirstScreensTest() override { Platform::TrackingConsent::Instance().Forget(); }
    Balance* const balance = service<Balance>();
};

// The retry is raised before any time passes, while the text still shows 0%. If both the first run
// and the retry led on, `opened` would hold the consent screen twice.
TEST_F(FirstScreensTest, TheLoadingScreenLeadsOnOnceAlsoAfterARetry)
{
    open<UI::ScreenCanvas>(Game::ScreenIdentifier::LoadingScreen);
    const auto* const content = popup<LoadingContent>();
    ASSERT_TRUE(content);
    EXPECT_EQ(content->percentageText->text(), QStringLiteral("0%"));
    TestSupport::expectLog(QStringLiteral("Next retry"));
    Core::BackendEvents::Retry().raise();
    pass(20);
    EXPECT_EQ(content->percentageText->text(), QStringLiteral("100%"));
    EXPECT_EQ(opened, QList<int>{Game::ScreenIdentifier::IDFAScreen});
}

TEST_F(FirstScreensTest, AClientThatIsTooOldStopsAtTheUpdate)
{
    balance->neededVersion = 1;
    // The request for the update shows up as popup 21, which has no entry in the fixture's
    // PopupsConfig. This log line is therefore the trace that it was asked for.
    TestSupport::expectLog(QStringLiteral("No layout for the popup with identifier 21"));
    open<UI::ScreenCanvas>(Game::ScreenIdentifier::LoadingScreen);
    pass(5);
    EXPECT_TRUE(opened.isEmpty());
}

// The text stops at 50% when the balance fails, yet the consent screen opens just as after a full
// load.
TEST_F(FirstScreensTest, WithoutABalanceTheGameBeginsAllTheSame)
{
    balance->fails = true;
    open<UI::ScreenCanvas>(Game::ScreenIdentifier::LoadingScreen);
    pass(20);
    EXPECT_EQ(popup<LoadingContent>()->percentageText->text(), QStringLiteral("50%"));
    EXPECT_EQ(opened, QList<int>{Game::ScreenIdentifier::IDFAScreen});
}

TEST_F(FirstScreensTest, TheConsentIsAskedForOnlyWhereItIsOpen)
{
    // `before` is the status when the screen opens, `answer` what a request would bring from then
    // on, and `accepted` the expected "success" parameter of the analytics event.
    struct Case {
        const char* platform;
        Status before;
        Status answer;
        bool asks;
        const char* accepted;
    };
    const Case cases[] = {
        {"android", Status::NOT_DETERMINED, Status::AUTHORIZED, false, ""},
        {"ios", Status::DENIED, Status::AUTHORIZED, false, ""},
        {"ios", Status::NOT_DETERMINED, Status::AUTHORIZED, true, "true"},
        {"ios", Status::NOT_DETERMINED, Status::DENIED, true, "false"},
    };
    for (const Case& one : cases) {
        SCOPED_TRACE(one.platform + std::to_string(int(one.before)) + one.accepted);
        Engine::Platform::instance().poseAs(QString::fromLatin1(one.platform));
        Platform::TrackingConsent::Instance().Forget();
        // A decided status comes about through a request, so one is made with `before` as its
        // answer, and a frame lets it arrive. Afterwards `answer` is changed: the second case is
        // DENIED by then, though a new request would bring AUTHORIZED.
        if (one.before != Status::NOT_DETERMINED) {
            Platform::TrackingConsent::Instance().answer = one.before;
            Platform::TrackingConsent::Instance().Request();
            frame();
        }
        Platform::TrackingConsent::Instance().answer = one.answer;
        // Drops the events of earlier rounds; otherwise the second iOS round that asks would count
        // two answers instead of one.
        Platform::AnalyticsSdk::Instance().Forget();
        // Leaves the consent screen of the round before, so that the next call opens it anew.
        navigator->OpenScreen(1);
        opened.clear();
        // open() would not do here: it clears `opened` afterwards and so would lose a next screen
        // that opens during this very call, as happens where nothing is asked.
        auto* const screen =
            dynamic_cast<Account::IDFAScreenCanvas*>(navigator->OpenScreen(Game::ScreenIdentifier::IDFAScreen));
        EXPECT_EQ(opened.contains(Game::ScreenIdentifier::ReturningPlayer), !one.asks);
        if (!one.asks)
            continue;
        ASSERT_TRUE(screen);
        screen->continueButton->click();
        // The second click must neither ask nor report again, hence exactly one event below.
        screen->continueButton->click();
        pass(0.1);
        EXPECT_EQ(opened.last(), int(Game::ScreenIdentifier::ReturningPlayer));
        const auto answers = events(QStringLiteral("att_terms_accepted"));
        ASSERT_EQ(answers.size(), 1);
        EXPECT_EQ(parameter(answers.first(), "success"), QString::fromLatin1(one.accepted));
    }
}

// Reading the terms leaves the player on the screen; accepting them leads on. Both values of
// `isNew` are tried, because the flag has to come out of the next screen's payload as it went into
// this one.
TEST_F(FirstScreensTest, AcceptedTermsAreRememberedAndTheKindOfPlayerGoesOn)
{
    for (const bool isNew : {true, false}) {
        auto* const screen = open<Account::ReadTOSScreenCanvas>(Game::ScreenIdentifier::TOSAcceptScreen,
                                                                std::make_shared<Game::ReadTOSPayload>(isNew));
        screen->readTosBtn->click();
        EXPECT_TRUE(opened.isEmpty());
        screen->acceptBtn->click();
        EXPECT_EQ(opened, QList<int>{Game::ScreenIdentifier::EnableGPSScreen});
        const auto given = payload<Game::EnableGPSPayload>();
        ASSERT_TRUE(given);
        EXPECT_EQ(given->IsNewPlayer, isNew);
        // The argument is the default, so a key that was not written would give false and fail.
        EXPECT_TRUE(SettingsKey::TOS_ACCEPTED_KEY.GetValue(false));
    }
}

// The kind of reminder chooses the title, compared by its key so that the test doesn't hang on a
// translation. `opened` needs no clearing, since nothing has been opened since the listener was
// attached.
TEST_F(FirstScreensTest, AReminderLeadsToTheLogIn)
{
    auto* const reminder = dynamic_cast<Account::RegisterReminderPopup*>(
        navigator->EnqueuePopup(Game::PopupIdentifier::RegisterReminderPopup,
                                std::make_shared<Game::RegisterReminderPayload>(Game::ReminderType::MARKETPLACE)));
    ASSERT_TRUE(reminder);
    EXPECT_EQ(reminder->titleText->Key(), QStringLiteral("registration_progress_secure_title"));
    reminder->registerButton->click();
    EXPECT_EQ(opened, QList<int>{Game::ScreenIdentifier::LogInScreen});
}

}  // namespace
