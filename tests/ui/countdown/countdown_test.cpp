/*
 * Checks a countdown that runs to a point on the backend's clock, acts once at zero and can then
 * ask for new data until a later end is known. The tests shift that clock through
 * TimeService::delta or let loop time pass, and count the calls that come back. The view is the
 * owner whose shown life limits the countdown.
 */
#include "ui/countdown/countdown.h"

#include "core/services/time_service.h"
#include "engine/async/waits.h"
#include "tests/support/loop.h"

namespace {

using Engine::TimeSpan;

struct View : Engine::Owner {
    void hide() { endShownLife(); }
    UI::Countdown countdown;
};

class CountdownTest : public TestSupport::LoopTest {
protected:
    // The offset is static and would otherwise shift the clock of later tests.
    ~CountdownTest() override { Core::TimeService::delta = 0; }
    static Engine::DateTime in(double seconds) { return Core::TimeService::UtcNow() + TimeSpan::fromSeconds(seconds); }
    View view;
    int zeros = 0;
};

TEST_F(CountdownTest, FollowsTheBackendsClockAndActsOnceAtZero)
{
    TimeSpan shown;
    view.countdown.Start(&view, in(100), {.onTick = [&](TimeSpan left) { shown = left; }, .atZero = [&] { ++zeros; }});
    EXPECT_EQ(shown.totalSeconds(), 100);
    // The clock jumps 95 seconds ahead, so after one more second 100 - 95 - 1 = 4 are left.
    Core::TimeService::delta = 95;
    pass(1.1);
    EXPECT_NEAR(shown.totalSeconds(), 4, 0.1);
    EXPECT_EQ(zeros, 0);
    pass(10);
    EXPECT_EQ(zeros, 1);
    EXPECT_EQ(shown, TimeSpan());
    EXPECT_FALSE(view.countdown.IsRunning());
}

TEST_F(CountdownTest, NeverActsInsideStartNorAfterItsOwnerWasHidden)
{
    // The end has already passed, yet the action waits for a later frame, so the caller can finish
    // its own work after Start.
    view.countdown.Start(&view, in(-5), {.atZero = [&] { ++zeros; }});
    EXPECT_EQ(zeros, 0);
    pass(0.1);
    EXPECT_EQ(zeros, 1);

    view.countdown.Start(&view, in(2), {.atZero = [&] { ++zeros; }});
    view.hide();
    pass(5);
    EXPECT_EQ(zeros, 1);
}

TEST_F(CountdownTest, MayBeDeletedByItsAction)
{
    auto gone = std::make_unique<View>();
    gone->countdown.Start(gone.get(), in(0),
                          {.atZero = [&] { gone.reset(); },
                           .reload =
                               [&](bool) {
                                   ++zeros;
                                   return Engine::delay(0);
                               }});
    pass(3);
    EXPECT_FALSE(gone);
    EXPECT_EQ(zeros, 0);
}

TEST_F(CountdownTest, ReloadsEverMoreRarelyUntilATimeToComeIsKnown)
{
    std::vector<Engine::TaskSource<bool>> answers;
    std::vector<bool> errorsShown;
    view.countdown.Start(&view, in(0), {.reload = [&](bool showError) {
        errorsShown.push_back(showError);
        return answers.emplace_back().task();
    }});
    pass(1.5);
    ASSERT_EQ(answers.size(), 1u) << "one at a time";

    // Each failed answer is followed by a longer pause, up to 120 seconds. The next request comes
    // after the pause but within one second more, and not while the pause lasts.
    for (const int pause : {2, 4, 8, 16, 30, 60, 120, 120}) {
        const std::size_t before = answers.size();
        answers.back().set(false);
        pass(pause);
        ASSERT_EQ(answers.size(), before) << pause;
        pass(1);
        ASSERT_EQ(answers.size(), before + 1) << pause;
    }
    EXPECT_EQ(std::ranges::count(errorsShown, true), 1);

    // The new end is set before the answer, so the successful reload finds a time to come and
    // stops asking. Nine requests were made so far; the tenth comes when this end is reached.
    view.countdown.SetEnd(in(3));
    answers.back().set(true);
    pass(4);
    EXPECT_EQ(answers.size(), 10u) << "the next end begins a new run";
    EXPECT_TRUE(errorsShown.back());
}

}  // namespace
