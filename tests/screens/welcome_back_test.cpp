/*
 * Drives the popups that greet a player on his return: one for the saved rent and after it one for
 * the lost rent. The fixture signs a guest in, sets the remote defaults and puts both amounts on
 * the test backend. Each test then initializes the focus controller itself, takes the focus away
 * for a stretch of game time, gives it back and compares the popups that open, in their order.
 */
#include "account/sign_in/provider_controller.h"
#include "game/navigation/popup_identifiers.h"
#include "platform/remote/remote_config_sdk.h"
#include "startup/app_focus_controller.h"
#include "tests/support/screens_test.h"

using Game::PopupIdentifier;

namespace {

// Any popup that can be closed serves for the two.
constexpr const char* POPUPS = R"({"popups": [{"id": "Toast", "layout": "UI/Layouts/Toast.qml"},
    {"id": "CollectRentPopup", "layout": "UI/Layouts/RateUs.qml"},
    {"id": "CashRecoveryPopup", "layout": "UI/Layouts/RateUs.qml"}]})";

class WelcomeBack : public ScreensTest {
protected:
    WelcomeBack() : ScreensTest(POPUPS)
    {
        Account::ProviderController::Initialize();
        EXPECT_TRUE(finish(Account::ProviderController::SignIn({}, Core::SignInProvider::GUEST)));
        pass(1);
        Engine::OrderedMap<QString> values;
        values["queue_priority_list"] = R"({"priorities": {"WELCOME_BACK": 1, "CASH_RECOVERY": 2}})";
        values["show_welcome_back_when_ad_ready"] = values["welcome_back_enabled"] = "true";
        values["welcome_back_ad_wait_time"] = "5";
        // In seconds: an absence of 4000 exceeds it, those of 600 and 30 do not.
        values["welcome_back_interval"] = "3600";
        EXPECT_TRUE(finish(Platform::RemoteConfigSdk::Instance().SetDefaults(values)));
        backend.command("advance 300");  // no rent is offered sooner
        EXPECT_EQ(backend.command("set player/savedRent 500"), "ok");
        EXPECT_EQ(backend.command("set player/lostRent 30"), "ok");
    }
    ~WelcomeBack() override
    {
        Account::ProviderController::Destroy();
        Platform::RemoteConfigSdk::Instance().Forget();
    }

    void leave(double seconds)
    {
        // The leap would be the end of a request that is on its way.
        while (Engine::Clock::holds() > 0)
            step();
        Engine::Scene::instance().setFocused(false);
        frame(seconds);
        Engine::Scene::instance().setFocused(true);
    }
    // The popups that a return brings, each closed in its turn.
    std::vector<int> backAfter(double seconds)
    {
        leave(seconds);
        std::vector<int> seen;
        // Half a second passes before each look, so a popup has time to open after the return or
        // after the last one was closed. One that is still there in the next round is counted
        // again.
        for (pass(0.5); navigator().CurrentPopupReference(); pass(0.5)) {
            for (const int popup : {PopupIdentifier::CollectRentPopup, PopupIdentifier::CashRecoveryPopup}) {
                if (navigator().HasPopup(popup))
                    seen.push_back(popup);
            }
            navigator().CurrentPopupReference()->Close();
        }
        return seen;
    }

    const std::vector<int> BOTH{PopupIdentifier::CollectRentPopup, PopupIdentifier::CashRecoveryPopup};
};

TEST_F(WelcomeBack, ALongAbsenceBringsRentAndThenRecoveryOnce)
{
    EXPECT_TRUE(backAfter(4000).empty());
    Startup::AppFocusController::Instance()->Initialize();
    // The second call must not double anything: a return handled twice would not give exactly BOTH
    // below.
    Startup::AppFocusController::Instance()->Initialize();
    EXPECT_TRUE(backAfter(600).empty());
    // After a short absence the rent is not even asked for.
    EXPECT_EQ(backend.countRequests("GET", "PROFIT_URL", ""), 0);
    EXPECT_EQ(backAfter(4000), BOTH);
}

TEST_F(WelcomeBack, AVideoThatTakesTheFocusMeanwhileLeavesTheRecoveryToFollow)
{
    Startup::AppFocusController::Instance()->Initialize();
    leave(4000);
    pass(0.5);
    ASSERT_TRUE(navigator().HasPopup(PopupIdentifier::CollectRentPopup));
    // The rent popup is still open from the first return. Thirty seconds earn no welcome of their
    // own, so both popups belong to the absence of 4000.
    EXPECT_TRUE(backAfter(30) == BOTH);
}

TEST_F(WelcomeBack, WithoutRentThereIsNoRecoveryAndAFailureIsShown)
{
    Startup::AppFocusController::Instance()->Initialize();
    // The lost rent stays at 30, so the missing saved rent alone keeps the recovery away.
    backend.command("set player/savedRent 0");
    EXPECT_TRUE(backAfter(4000).empty());
    // Having nothing to collect is no failure, unlike the 404 below, which ends in a toast.
    EXPECT_FALSE(navigator().CurrentToastReference());

    backend.command("fail PROFIT_URL/rent 404");
    TestSupport::expectLog("Request response code is: 404");
    EXPECT_TRUE(backAfter(4000).empty());
    EXPECT_TRUE(navigator().CurrentToastReference());
}

}  // namespace
