/*
 * Pins down which calls the navigator makes, and in which order, when screens, flyouts and popups
 * open, close and cover each other. CallList records the calls as short texts; a Step acts once
 * and names the texts expected from it, and expectCalls() compares the two. The later tests use
 * the list's inside map to run code in the middle of a recorded call, which shows whether the
 * navigator copes with being called again from there. Flyouts report their closing late, so many
 * steps let a frame or half a second pass before the calls are read.
 */
#include "tests/ui/navigation/navigation_test.h"

namespace {

// One after the other, each from where the last one has ended.
struct Step {
    // Printed when the calls differ, so that a failure names its step.
    const char* what;
    std::function<void()> act;
    QStringList calls;
};

class CallOrder : public NavigationTest {
protected:
    static void expectCalls(const std::vector<Step>& steps)
    {
        for (const Step& step : steps) {
            // Drops what was recorded before the step, be it by the setup of the test or by the
            // checks in between.
            CallList::instance().take();
            step.act();
            EXPECT_EQ(CallList::instance().take(), step.calls) << step.what;
        }
    }
};

TEST_F(CallOrder, Screens)
{
    start(12);
    expectCalls({
        {"another screen",
         [&] { EXPECT_EQ(screen(2, "p"), navigator->CurrentScreenReference().Object.get()); },
         {"bar marks screen2", "will open 2", "will close 12", "screen12 will exit", "screen2 will enter p",
          "screen2 enter p", "screen12 exit", "screen active 2 p"}},
        {"the same again", [&] { screen(2, "q"); }, {"bar marks screen2", "screen2 reopened q", "screen active 2 q"}},
        {"back to a known one",
         [&] { screen(12); },
         {"bar marks screen12", "will open 12", "will close 2", "screen2 will exit", "screen12 will enter -",
          "screen12 enter -", "screen2 exit", "screen active 12 -"}},
        {"one without a layout",
         [&] {
             // The bar is marked and the opening announced before the layout turns out to be
             // missing. No screen exits, so the one in place stays.
             TestSupport::expectLog("Could not open screen 9");
             EXPECT_EQ(screen(9), nullptr);
         },
         {"bar marks screen9", "will open 9"}},
        {"all anew",
         [&] { navigator->ClearScreens(2); },
         {"will open 2", "screen2 will enter -", "screen2 enter -", "screen active 2 -"}},
    });
    EXPECT_EQ(navigator->CurrentScreenReference().ID(), 2);
}

TEST_F(CallOrder, FlyoutsOverAScreen)
{
    start();
    // Screen 1 is already open, so this only reopens it; expectCalls() throws the record of that
    // away.
    screen(1, "s");
    expectCalls({
        {"one opens",
         [&] { flyout(0, "a"); },
         {"bar marks flyout0", "flyout0 instantiated a 10", "flyout active 0 a", "screen1 background"}},
        {"it has arrived", [&] { pass(0.5); }, {"flyout0 opened"}},
        {"asked for again",
         [&] { flyout(0, "b"); },
         {"bar marks flyout0", "flyout0 reopened b 10", "flyout active 0 b"}},
        {"another one above it",
         [&] { flyout(5, "c", true); },
         {"bar marks flyout5", "flyout5 instantiated c 11", "flyout active 5 c", "screen1 background"}},
        {"it is there at once", [&] { frame(); }, {"flyout5 opened"}},
        {"the lower one again comes above",
         [&] { flyout(0, "d"); },
         {"bar marks flyout0", "flyout0 reopened d 12", "flyout active 0 d"}},
        {"the upper one closes",
         [&] {
             // Closing without an argument is animated, hence the half second. With true, as in
             // the next step, one frame is enough.
             navigator->CurrentFlyoutReference()->Close();
             pass(0.5);
         },
         {"flyout0 closed", "flyout active 5 c"}},
        {"the last one closes",
         [&] {
             navigator->CurrentFlyoutReference()->Close(true);
             frame();
         },
         {"flyout5 closed", "bar marks screen1", "screen1 foreground", "screen active 1 -"}},
        {"one without a layout",
         [&] {
             TestSupport::expectLog("No layout for the flyout with identifier 7");
             // The bar has already been marked for the flyout by the time its layout is found
             // missing, but the screen is not sent to the background.
             EXPECT_EQ(flyout(7), nullptr);
         },
         {"bar marks flyout7"}},
    });
}

TEST_F(CallOrder, PopupsOverAScreen)
{
    // The steps rest on the urgency of the popups: 34 is as urgent as 30 and opens above it, while
    // 38 is less urgent, gets false and waits until both are gone. When 38 takes over from 30 it
    // is instantiated before 30 reports its closing, so the screen does not come to the foreground
    // in between.
    start();
    screen(2, "s");
    expectCalls({
        {"one opens",
         [&] { EXPECT_TRUE(popup(30, "a")); },
         {"popup30 instantiated a 10", "popup active 30", "screen2 background"}},
        {"on top, asked for again", [&] { EXPECT_TRUE(popup(30, "b")); }, {"popup30 reopened b 10", "popup active 30"}},
        {"as urgent, it opens above",
         [&] { EXPECT_TRUE(popup(34)); },
         {"popup34 instantiated - 11", "popup active 34", "screen2 background"}},
        {"less urgent, it waits", [&] { EXPECT_FALSE(popup(38, "c")); }, {}},
        {"the upper one closes: the lower is on top again", [&] { closePopup(34); }, {"popup34 closed"}},
        {"the lower closes: the next opens",
         [&] { closePopup(30); },
         {"popup38 instantiated c 10", "popup active 38", "screen2 background", "popup30 closed"}},
        {"the last closes", [&] { closePopup(38); }, {"screen2 foreground", "screen active 2 -", "popup38 closed"}},
    });
}

TEST_F(CallOrder, PopupsAndFlyoutsTogether)
{
    start();
    screen(1, "s");
    flyout(0, "a", true);
    frame();
    popup(30);
    expectCalls({
        {"a popup closes over a flyout", [&] { closePopup(30); }, {"flyout active 0 a", "popup30 closed"}},
        {"the flyout closes under a popup",
         [&] {
             popup(30);
             // The popup is only the setting for this step, so its own calls are thrown away
             // before the flyout closes.
             CallList::instance().take();
             // The bar is marked for the screen at once, but the screen stays in the background as
             // long as the popup covers it.
             navigator->CurrentFlyoutReference()->Close(true);
             frame();
         },
         {"flyout0 closed", "bar marks screen1"}},
        {"then the popup closes",
         [&] { closePopup(30); },
         {"screen1 foreground", "screen active 1 -", "popup30 closed"}},
    });
}

TEST_F(CallOrder, AChangeOfScreensClosesFlyouts)
{
    start();
    flyout(0, "a", true);
    frame();
    expectCalls({
        {"the same screen keeps them",
         [&] {
             // Asking for the screen that is already shown leaves the flyout open, so the frame
             // brings no closing.
             screen(1);
             frame();
         },
         {"bar marks screen1", "screen1 reopened -", "screen active 1 -"}},
        {"another screen",
         [&] { screen(2, "p"); },
         {"bar marks screen2", "will open 2", "will close 1", "screen1 will exit", "screen2 will enter p",
          "screen2 enter p", "screen1 exit", "screen active 2 p"}},
        {"and the flyout tells that it has closed",
         [&] { frame(); },
         {"flyout0 closed", "bar marks screen2", "screen2 foreground", "screen active 2 p"}},
    });
}

TEST_F(CallOrder, SeveralFlyouts)
{
    start();
    flyout(0, "a", true);
    flyout(5, "b", true);
    frame();
    // Asked for again, flyout 0 moves above flyout 5 and becomes the one that the back key closes.
    flyout(0, "c");
    expectCalls({
        {"the back key closes the one that was brought to the top",
         [&] {
             pressBack();
             pass(0.5);
         },
         {"bar back", "screen1 back", "flyout0 closed", "flyout active 5 b"}},
        {"two close together: the screen is uncovered once",
         [&] {
             flyout(0, "d", true);
             frame();
             // Called on the navigator itself, this closes the flyouts even though screen 1 is
             // already shown. Both report in the frame below, and the screen comes to the
             // foreground once, after the second of them.
             navigator->OpenScreen(1);
             CallList::instance().take();
             frame();
         },
         {"flyout5 closed", "flyout0 closed", "bar marks screen1", "screen1 foreground", "screen active 1 -"}},
    });
}

TEST_F(CallOrder, TheBackKey)
{
    start();
    flyout(0, "a", true);
    frame();
    expectCalls({
        {"bar, screen, flyout",
         [&] {
             pressBack();
             pass(0.5);
         },
         {"bar back", "screen1 back", "bar marks screen1", "flyout0 closed", "bar marks screen1", "screen1 foreground",
          "screen active 1 -"}},
        {"nobody under a popup",
         [&] {
             popup(30);
             CallList::instance().take();
             // Neither bar nor screen hears of the key, and the popup stays open as well; the next
             // step has to close it.
             pressBack();
         },
         {}},
        {"nobody when it is off",
         [&] {
             closePopup(30);
             CallList::instance().take();
             navigator->AllowBackButton(false);
             pressBack();
         },
         {}},
    });
}

// --- What calls the navigator from inside its own calls

TEST_F(CallOrder, AScreenThatOpensAnotherWhileItEnters)
{
    start();
    // The function runs when exactly this text is recorded, that is in the middle of screen 2's
    // entering. The text includes the argument, here a dash for none.
    CallList::instance().inside["screen2 enter -"] = [&] { screen(3, "x"); };
    screen(2);
    EXPECT_EQ(navigator->CurrentScreenReference().ID(), 3);
    // Screen 2 must not be reported as active after screen 3, although its own opening ends later.
    EXPECT_EQ(CallList::instance().take().last(), "screen active 3 x");
    for (auto* const shown : Engine::Scene::instance().findAll<RecordingScreen>())
        EXPECT_EQ(shown->isLive(), shown->number == 3) << shown->number;

    // Straight back to the one that is being left.
    CallList::instance().inside["screen2 enter -"] = [&] { screen(3, "y"); };
    // Screen 3 is on its way out when it is asked for again, so its exit must not switch it off in
    // the end.
    screen(2);
    EXPECT_EQ(navigator->CurrentScreenReference().ID(), 3);
    EXPECT_TRUE(navigator->CurrentScreenReference()->isLive());

    // To one that there is not: it arrives all the same.
    TestSupport::expectLog("Could not open screen 9");
    CallList::instance().inside["screen2 enter -"] = [&] { screen(9); };
    EXPECT_TRUE(screen(2)->isLive());
    EXPECT_EQ(CallList::instance().take().last(), "screen active 2 -");
    // Moves away from screen 2, so that opening it below is a real change and records its
    // entering.
    screen(3);

    CallList::instance().inside["screen2 will enter -"] = [&] { navigator->ClearScreens(1); };
    screen(2);
    // After ClearScreens() from within a change, only the new screen may be left in the scene, not
    // the two that were changing places.
    frame();
    EXPECT_EQ(navigator->CurrentScreenReference().ID(), 1);
    EXPECT_EQ(Engine::Scene::instance().findAll<RecordingScreen>().size(), 1u);
}

TEST_F(CallOrder, PopupsThatCloseWhileTheyArrive)
{
    start();
    CallList& calls = CallList::instance();
    calls.inside["popup30 instantiated - 10"] = [&] { closePopup(30); };
    // The popup is gone before the call returns, so the answer is false. It is not reported as
    // active, and the screen is not sent to the background for it.
    EXPECT_FALSE(popup(30));
    EXPECT_EQ(calls.take(), QStringList({"popup30 instantiated - 10", "popup30 closed"}));
    EXPECT_FALSE(navigator->HasPopup(30));

    // Its place goes to the one that waited for it.
    popup(29);
    popup(30);
    popup(38);
    calls.take();
    calls.inside["popup30 instantiated - 10"] = [&] { closePopup(30); };
    closePopup(29);
    // Popup 30 gives up its place while it arrives, and 38 moves up within the same call. The
    // closings are reported after that, the inner one first.
    EXPECT_EQ(calls.take(), QStringList({"popup30 instantiated - 10", "popup38 instantiated - 10", "popup active 38",
                                         "screen1 background", "popup30 closed", "popup29 closed"}));

    // This time the popup closes one call later, when it is already on top of 38, which then has
    // to be the current one again.
    calls.inside["popup active 30"] = [&] { closePopup(30); };
    EXPECT_FALSE(popup(30));
    EXPECT_EQ(navigator->CurrentPopupReference().ID(), 38);
    frame();
}

TEST_F(CallOrder, WorkEndsWithItsPopupOrFlyoutHoweverEarlyItBegan)
{
    start();
    // The tokens are taken the moment flyout and popup open, and are held by value so that they
    // can be read after both have closed.
    const Engine::CancellationToken ofFlyout = flyout(0)->CTS().token();
    const Engine::CancellationToken ofPopup = popup(30)->CTS().token();
    // Reopening must go on with the same work: neither this nor the end of the opening animation
    // may cancel a token.
    popup(30, "again");
    pass(0.5);
    EXPECT_FALSE(ofFlyout.isCancelled() || ofPopup.isCancelled());
    closePopup(30);
    EXPECT_TRUE(ofPopup.isCancelled());
    navigator->CloseFlyouts();
    frame();
    EXPECT_TRUE(ofFlyout.isCancelled());
}

TEST_F(CallOrder, AClosingFlyoutThatIsAskedForAgainStillReportsItsClose)
{
    start();
    UI::Flyout* const first = flyout(5);
    pass(1);
    int closes = 0;
    first->OnClosedHandler.add([&](UI::Flyout*) { ++closes; });
    // The close is put off by the length of the animation, so the flyout is still closing when it
    // is asked for again below.
    first->Close(true, UI::Flyout::ANIMATION_TIME);
    // A closing flyout is not revived; a second one is made. The old pointer is only compared here
    // and not used once time has passed.
    EXPECT_NE(flyout(5), first);
    pass(1);
    EXPECT_EQ(closes, 1);
    EXPECT_EQ(navigator->OpenFlyouts(), std::vector{5});
}

TEST_F(CallOrder, FlyoutsClosedAndAskedForAgainInOneFrame)
{
    start();
    // A Ref becomes empty when its flyout is gone, which the checks below use to tell old from
    // new.
    Engine::Ref<UI::Flyout> first = flyout(0, "a");
    first->Close();
    Engine::Ref<UI::Flyout> second = flyout(0, "b");
    EXPECT_NE(second, first);
    pass(0.5);
    EXPECT_FALSE(first);
    ASSERT_TRUE(second);
    EXPECT_EQ(second->GetCurrentState(), UI::FlyoutState::Opened);
    EXPECT_EQ(navigator->CurrentFlyoutReference().Object, second);

    // The old ones report late, and leave the new one alone.
    Engine::Ref<UI::Flyout> third = flyout(0, "c", true, true);
    pass(0.5);
    EXPECT_FALSE(second);
    ASSERT_TRUE(third);
    EXPECT_EQ(navigator->CurrentFlyoutReference().Object, third);
    EXPECT_EQ(third->GetCurrentState(), UI::FlyoutState::Opened);
}

}  // namespace
