#include "entry_test.h"
#include "guest_attention_popup.h"
#include "log_in_screen_canvas.h"
#include "map_screen_payload.h"
#include "platform.h"

namespace {

const QString AUTHENTICATION = QStringLiteral("AUTHENTICATION_SVC_URL");

class LogInTest : public EntryTest {
protected:
    LogInScreenCanvas* screen = open<LogInScreenCanvas>(UI::ScreenIdentifier::LogInScreen);
    void confirmGuest()
    {
        screen->guestLogin->click();
        auto* const question = popup<GuestAttentionPopup>();
        ASSERT_TRUE(question);
        question->understandButton->click();
        frame();
    }
};

TEST_F(LogInTest, AGuestIsRegisteredOnceHoweverOftenHeTaps)
{
    screen->guestLogin->click();
    popup<GuestAttentionPopup>()->backButton->click();
    pass(1);
    EXPECT_EQ(backend.countRequests("POST", AUTHENTICATION), 0);

    confirmGuest();
    EXPECT_TRUE(screen->loadersParent->isLive());
    screen->guestLogin->click();
    EXPECT_FALSE(popup<GuestAttentionPopup>());
    pass(5);
    EXPECT_EQ(backend.countRequests("POST", AUTHENTICATION), 1);
    EXPECT_EQ(opened, QList<int>{UI::ScreenIdentifier::MapScreen});
    const auto map = payload<UI::Screens::Map::MapScreenPayload>();
    ASSERT_TRUE(map);
    EXPECT_EQ(map->MapContext, UI::Screens::Map::MapContext::None);
    EXPECT_EQ(parameter(events(QStringLiteral("sign_up_attempt")).first(), "sign_up_service"), QStringLiteral("GUEST"));
    EXPECT_EQ(events(QStringLiteral("view_screen")).size(), 1);

    // Back here from the map, he is known.
    open<LogInScreenCanvas>(UI::ScreenIdentifier::LogInScreen);
    confirmGuest();
    EXPECT_EQ(opened, QList<int>{UI::ScreenIdentifier::MapScreen});
    EXPECT_EQ(backend.countRequests("POST", AUTHENTICATION), 1);
    EXPECT_EQ(events(QStringLiteral("view_screen")).size(), 1);
}

TEST_F(LogInTest, AfterARefusalThePlayerCanTryAgain)
{
    fail("AUTHENTICATION_SVC_URL");
    confirmGuest();
    pass(1);
    EXPECT_TRUE(opened.isEmpty());
    EXPECT_FALSE(screen->loadersParent->isLive());
    EXPECT_EQ(events(QStringLiteral("sign_up_failed")).size(), 1);
    EXPECT_TRUE(navigator->CurrentToastReference());

    confirmGuest();
    pass(5);
    EXPECT_EQ(opened, QList<int>{UI::ScreenIdentifier::MapScreen});
}

TEST_F(LogInTest, EachPlatformOffersItsOwnAccounts)
{
    const auto offered = [this](const char* platform) {
        Engine::Platform::instance().poseAs(QString::fromLatin1(platform));
        navigator->OpenScreen(1);
        open<LogInScreenCanvas>(UI::ScreenIdentifier::LogInScreen);
        QStringList names;
        for (const Engine::Button* button : screen->getAllBelow<Engine::Button>()) {
            if (button->isLive())
                names += button->name();
        }
        return names.join(u' ');
    };
    EXPECT_EQ(offered("editor"), QStringLiteral("guestLogin"));
    EXPECT_EQ(offered("android"), QStringLiteral("gamesAccountLogin deviceAccountLogin socialAccountLogin guestLogin"));
    EXPECT_EQ(offered("ios"), QStringLiteral("gameCentreLogin systemAccountLogin socialAccountLogin guestLogin"));
}

}  // namespace
