/*
 * Checks which screen follows the start of the game, depending on what the settings hold about the
 * player. One session serves the whole table. For each case the settings are written anew, a
 * navigator opens the ReturningPlayer screen, and after one frame the test compares the last
 * screen opened, the button for new players and the number of analytics events.
 */
#include "engine/json/json_value.h"
#include "engine/object/scene.h"
#include "engine/ui/look/image.h"
#include "game/navigation/screen_identifiers.h"
#include "game/tutorial/tutorials.h"
#include "platform/analytics/analytics_sdk.h"
#include "tests/support/log.h"
#include "tests/support/session.h"
#include "tutorial/landing/returning_player_screen.h"
#include "ui/navigation/screens_controller.h"

using Core::SettingsKey;
using Game::ScreenIdentifier;

namespace {

// Counts how often it is initialized and does nothing else.
class OfflineTutorial : public Core::IService, public Game::IOfflineTutorial {
public:
    void Initialize() override { ++begun; }
    void Complete() override {}
    void HookIntoEvents(Core::ServiceRegistry&) override {}
    int begun = 0;
};

class ReturningPlayerTest : public TestSupport::SessionTest {
protected:
    // Empties the scene before the session goes, even when an assertion has left the loop early.
    ~ReturningPlayerTest() override { Engine::Scene::instance().clear(); }
};

TEST_F(ReturningPlayerTest, EveryStartGoesOnWhereThePlayerLeft)
{
    // Without the bundles any picture will do, and the screens that it leads to are not here.
    Engine::Image::addFinder([](const QString& name) {
        return Engine::Sprite(Engine::Texture::fromImage(QImage(2, 2, QImage::Format_RGB32)), name);
    });
    // The configuration below knows screen 21 alone and no popups, so leading on to another screen
    // is logged.
    TestSupport::expectLog(QStringLiteral("screen not found in config!"));
    TestSupport::expectLog(QStringLiteral("No layout for the popup with identifier 1"));
    writeConfig("ScreensConfig", R"({"screens": [{"id": 21, "layout": "Tutorial/Layouts/ReturningPlayer.qml"}]})");
    writeConfig("PopupsConfig", "{}");
    // Has to precede start(), which makes the services.
    supply<OfflineTutorial>();
    start();

    struct Case {
        const char* name;
        bool hasId, hasToken, isDone, hasBegun;
        int next;  // 0: he is asked
    };
    const Case cases[] = {
        {"first start", false, false, false, false, 0},
        {"in the middle of the tutorial", false, false, false, true, ScreenIdentifier::OfflineTutorial},
        {"after the tutorial", false, false, true, true, ScreenIdentifier::LogInScreen},
        {"the token is lost", true, false, true, true, ScreenIdentifier::LogInScreen},
        {"signed in", true, true, true, true, ScreenIdentifier::MapScreen},
    };
    for (const Case& one : cases) {
        SCOPED_TRACE(one.name);
        // An id and a token are written only when a case has them, so those of an earlier case
        // must go first.
        settings()->DeleteAll();
        if (one.hasId)
            SettingsKey::PLAYER_ID_KEY.SetValue(QStringLiteral("me"));
        if (one.hasToken)
            SettingsKey::PLAYER_TOKEN_KEY.SetValue(QStringLiteral("secret"));
        SettingsKey::OFFLINE_TUTORIAL_DONE_KEY.SetValue(one.isDone);
        // The bool serves as the list's length: true gives one finished step, false an empty list.
        SettingsKey::OFFLINE_TUTORIAL_STEP_KEY.SetValue(QList<Engine::JsonValue>(one.hasBegun, Engine::JsonValue(1)));
        Platform::AnalyticsSdk::Instance().Forget();

        auto* const navigator = new UI::ScreensController;
        navigator->SetFirstScreen(ScreenIdentifier::ReturningPlayer);
        QList<int> opened;
        // Listens before the navigator enters the scene, so that the first opening is recorded
        // too.
        navigator->OnScreenWillOpen.add({[&](int id) { opened += id; }});
        Engine::Scene::instance().add(navigator, nullptr);
        frame();
        const auto* const screen = Engine::Scene::instance().find<Tutorial::ReturningPlayerScreen>();
        ASSERT_TRUE(screen);
        // Only the last opening counts, as the player may be led on from the first screen.
        EXPECT_EQ(opened.last(), one.next ? one.next : int(ScreenIdentifier::ReturningPlayer));
        EXPECT_EQ(screen->newPlayerButton->isLive(), one.next == 0);
        // An event is sent only when the player is asked; the others pass through without one.
        EXPECT_EQ(Platform::AnalyticsSdk::Instance().Events().size(), one.next == 0 ? 1 : 0);
        Engine::Scene::instance().clear();
    }
    // The service is the same for the five cases, so this is the count over the whole table.
    EXPECT_EQ(service<OfflineTutorial>()->begun, 1);
}

}  // namespace
