/*
 * Moves tweens and timelines through frames of chosen length and checks the values, the order of
 * callbacks and the endings. The fixture offers an object as owner, two plain numbers to animate
 * and a list to which the callbacks from note() add their names, so that a whole sequence is
 * compared at once. to() animates a number evenly and step() advances by sixteenths of a second,
 * which keeps expected values to simple fractions. Later tests await endings, animate the
 * properties of real objects and check the easing curves.
 */
#include "engine/async/waits.h"
#include "engine/object/behaviour.h"
#include "engine/object/scene.h"
#include "engine/ui/layout/canvas_group.h"
#include "engine/ui/look/panel.h"
#include "engine/ui/motion/pose.h"
#include "engine/ui/motion/rotation_shake.h"
#include "engine/ui/motion/timeline.h"
#include "tests/support/loop.h"

#include <QPointer>
#include <QStringList>

using namespace Engine;

namespace {

// Frames of a quarter second and linear eases, so that every value is exact.
class MotionTest : public TestSupport::LoopTest {
protected:
    MotionTest()
    {
        frame(0);
        object = Scene::instance().add(new Behaviour, nullptr);
    }
    ~MotionTest() override { Scene::instance().clear(); }

    // The frame time is at most 0.1 s.
    static void step(double seconds)
    {
        // A sixteenth is exact in binary, so repeated subtraction leaves no error. A span that is
        // no multiple is rounded up to whole frames: 0.1 would take two of them.
        for (; seconds > 1e-9; seconds -= 0.0625)
            frame(0.0625);
    }
    // The tween keeps the bare pointer, so the number has to outlive it. Tweens of the kind Other
    // do not displace each other, and several may run for one owner.
    static Tween to(double* value, const Owner* owner, double target, double seconds)
    {
        return Tween::value(
                   owner, Tween::Property::Other, seconds, [value] { return *value; }, target,
                   [value](double now) { *value = now; })
            .ease(Ease::Linear);
    }
    Behaviour* object = nullptr;
    double a = 0;
    double b = 0;
    QStringList calls;
    // The callback keeps only the pointer to the text, so pass literals.
    std::function<void()> note(const char* text)
    {
        return [this, text] { calls += QLatin1String(text); };
    }
};

TEST_F(MotionTest, ATweenActsInTheTweenPhaseOnlyAndEndsThere)
{
    struct Case {
        double seconds;
        int frames;
    };
    // Even a length of zero, or one too small to matter, takes one frame, and 0.125 seconds take
    // two.
    for (const Case& c : {Case{0, 1}, {1e-30, 1}, {0.0625, 1}, {0.125, 2}}) {
        calls.clear();
        a = 0;
        to(&a, object, 8, c.seconds).onComplete(note("done")).start();
        // Starting a tween changes nothing yet; its value and its call come with the frames.
        EXPECT_EQ(a, 0) << c.seconds;
        for (int i = 1; i <= c.frames; ++i) {
            EXPECT_TRUE(calls.isEmpty()) << c.seconds;
            frame(0.0625);
        }
        EXPECT_EQ(a, 8) << c.seconds;
        EXPECT_EQ(calls, QStringList("done")) << c.seconds;
    }
}

TEST_F(MotionTest, ASingleTweenTakesThePlaceOfOneForTheSameProperty)
{
    Tween::scale(object, 3, 1).ease(Ease::Linear).onComplete(note("first")).start();
    Tween::rotation(object, 350, 1).ease(Ease::Linear).onComplete(note("turned")).start();
    step(0.5);
    EXPECT_DOUBLE_EQ(object->scale(), 2);
    // The turn to 350 takes the short way, from 0 down to -10, so half way is -5. At the end the
    // angle is the 350 that was asked for.
    EXPECT_DOUBLE_EQ(object->angle(), -5);
    // This displaces the running scale tween, whose "first" is then never called. The rotation is
    // another property and goes on, and so do both while the object is inactive.
    Tween::scale(object, 0, 0.25).onComplete(note("second")).start();
    object->setActive(false);
    step(1);
    EXPECT_EQ(object->scale(), 0);
    EXPECT_DOUBLE_EQ(object->angle(), 350);
    EXPECT_EQ(calls, QStringList({"second", "turned"}));
}

TEST_F(MotionTest, ATimelineRunsItsPartsInOrderAndCanBeRestarted)
{
    // The parts lie as follows: a goes to 1 until 0.25 with b beside it until 0.125, then comes a
    // pause until 0.5, and a goes on to 3 until 0.75.
    Timeline timeline(object);
    timeline.call(note("begin"))
        .append(to(&a, object, 1, 0.25))
        .join(to(&b, object, 4, 0.125))
        .wait(0.25)
        .append(to(&a, object, 3, 0.25))
        .onStart(note("start"))
        .onComplete(note("end"))
        .keep();
    step(1);
    EXPECT_EQ(a, 0) << "it is built paused";
    timeline.play();
    step(0.125);
    EXPECT_EQ(a, 0.5);
    EXPECT_EQ(b, 4);
    step(0.25);
    // At 0.375 the run is inside its wait. The second that passes while it is paused must not
    // count, so 0.25 more leads to 0.625, half way through the last part.
    timeline.pause();
    step(1);
    EXPECT_EQ(a, 1);
    timeline.play();
    step(0.25);
    EXPECT_EQ(a, 2);

    // In mid-run everything is put back; afterwards a new run begins from what it finds.
    b = 100;
    timeline.restart();
    // The restart shows only with the next frame. Then a is a quarter of the way from 0 to 1, and
    // b is half way from 0 to 4, not from the 100 set in between.
    EXPECT_EQ(a, 2);
    frame(0.0625);
    EXPECT_EQ(a, 0.25);
    EXPECT_EQ(b, 2);
    step(0.6875);
    EXPECT_EQ(a, 3);
    EXPECT_FALSE(timeline.isPlaying());
    timeline.restart();
    step(0.125);
    // After a finished run the first part begins at the 3 it finds and goes towards 1, which is 2
    // half way.
    EXPECT_EQ(a, 2);
    timeline.kill();
    step(1);
    EXPECT_EQ(a, 2);
    // A killed timeline can no longer be restarted.
    timeline.restart();
    step(1);
    EXPECT_EQ(a, 2);
    // "start" comes once for all runs, "begin" once in each of the three, and "end" only for the
    // run that reached it.
    EXPECT_EQ(calls, QStringList({"start", "begin", "begin", "end", "begin"}));
}

TEST_F(MotionTest, LoopsBeginFromTheValuesOfTheFirstPass)
{
    a = 1;
    Timeline again(object);
    // One pass lasts 0.375 seconds, wait included.
    again.append(to(&a, object, 3, 0.25)).wait(0.125).call(note("pass")).loops(2).onComplete(note("end")).play();
    step(0.3125);
    EXPECT_EQ(a, 3);
    a = 50;
    step(0.125);
    // The second pass is 0.0625 seconds old, a quarter of the way from 1 to 3. It begins at the 1
    // of the first pass and not at the 50 written in between.
    EXPECT_EQ(a, 1.5);
    step(1);
    EXPECT_EQ(calls, QStringList({"pass", "pass", "end"}));

    Timeline swing(object);
    swing.append(to(&b, object, 4, 0.25)).append(to(&b, object, 0, 0.125));
    // A pass has four frames up and two down. Going back it is played in reverse, two frames up
    // and four down, so the slopes change places in every other pass.
    swing.loops(Timeline::Endless, Timeline::Loop::ThereAndBack);
    swing.play();
    QList<double> values;
    for (int i = 0; i < 14; ++i) {
        frame(0.0625);
        // Rounding takes away the tiny errors of playing backwards, so that the lists can be
        // compared exactly.
        values += std::round(b * 1e6) / 1e6;
    }
    EXPECT_EQ(values, QList<double>({1, 2, 3, 4, 2, 0, 2, 4, 3, 2, 1, 0, 1, 2}));
}

TEST_F(MotionTest, CallbacksMayKillRestartOrDestroy)
{
    Timeline timeline(object);
    int runs = 0;
    timeline.append(to(&a, object, 1, 0))
        .call([&] {
            // The first two calls start the run again from within itself and the third kills it.
            // What follows the call is never reached, so b stays 0 and no "end" is noted.
            if (++runs < 3)
                timeline.restart();
            else
                timeline.kill();
        })
        .append(to(&b, object, 1, 0))
        .onComplete(note("end"))
        .keep();
    timeline.play();
    step(1);
    EXPECT_EQ(runs, 3);
    EXPECT_EQ(b, 0);

    // An object that goes inside its own tween's call takes its tweens along, and no completion comes.
    Behaviour* const doomed = Scene::instance().add(new Behaviour, nullptr);
    // Becomes null when the object is deleted, which a plain pointer could not show.
    const QPointer<Behaviour> memory(doomed);
    Tween::position(doomed, QPointF(5, 5), 1).onComplete(note("gone")).start();
    // The handle is a temporary, and the run goes on without it: only its call destroys the
    // object.
    Timeline(doomed)
        .append(to(&a, doomed, 9, 0))
        .call([=] { doomed->destroy(); })
        .append(to(&b, doomed, 9, 0.5))
        .onComplete(note("gone"))
        .play();
    step(2);
    EXPECT_FALSE(memory);
    EXPECT_NE(b, 9);
    EXPECT_TRUE(calls.isEmpty());
}

// The timeline is taken by value because the coroutine lives on after the call, when a reference
// into the caller's list would be dangling. The list of calls must outlive it as well.
Task<> awaitEnd(Timeline timeline, QStringList* calls)
{
    *calls += co_await timeline.ended() ? QStringLiteral("completed") : QStringLiteral("ended");
}

TEST_F(MotionTest, ItsEndCanBeAwaitedAndAlwaysComes)
{
    Behaviour* const other = Scene::instance().add(new Behaviour, nullptr);
    const Timeline whole = to(&a, object, 1, 0.125).start();
    const Timeline killed = to(&b, object, 1, 0.125).start();
    Timeline paused(other);
    // Never played, so it can end only by the loss of its owner.
    paused.append(to(&b, other, 1, 1));
    for (const Timeline& timeline : {whole, killed, paused})
        awaitEnd(timeline, &calls);
    killed.kill();
    // Killing does not resume the waiting code at once; that happens in the next frame.
    EXPECT_TRUE(calls.isEmpty());
    frame(0.0625);
    EXPECT_EQ(calls, QStringList("ended"));
    frame(0.0625);
    EXPECT_EQ(calls, QStringList({"ended", "completed"}));
    other->destroy();
    step(0.25);
    EXPECT_EQ(calls, QStringList({"ended", "completed", "ended"}));
}

TEST_F(MotionTest, EveryPropertyGoesHalfWayAndArrives)
{
    auto* const panel = Scene::instance().add(new Panel, object);
    auto* const group = new CanvasGroup;
    panel->addComponent(group);
    panel->setColor(QColor(0, 100, 200, 255));
    Timeline all(object);
    // Joined parts all begin together, and the linear ease puts each of them exactly half way
    // after one of the two frames.
    const auto linear = [&](Tween tween) { all.join(tween.ease(Ease::Linear)); };
    linear(Tween::color(panel, QColor(100, 200, 0, 255), 0.125));
    linear(Tween::alpha(group, 0.5, 0.125));
    linear(Tween::fill(panel, 0, 0.125));
    linear(Tween::anchors(object, QPointF(0, -1), QPointF(1, 0), 0.125));
    linear(Tween::size(panel, QSizeF(100, 40), 0.125));
    linear(Tween::position(panel, QPointF(8, 16), 0.125));
    linear(Tween::turn(panel, 180, 0.125));
    linear(Tween::rotationBy(panel, 720, 0.125));
    all.play();
    frame(0.0625);
    // Each channel is halved on its own: 0 to 100 gives 50, 100 to 200 gives 150 and 200 to 0
    // gives 100.
    EXPECT_EQ(panel->color(), QColor(50, 150, 100, 255));
    EXPECT_EQ(panel->fillAmount(), 0.5);
    EXPECT_EQ(panel->sizeDelta(), QSizeF(50, 20));
    EXPECT_EQ(Pose::turn(panel), 90);
    // rotationBy() keeps whole turns, so half of 720 is 360 and is not reduced to 0.
    EXPECT_EQ(panel->angle(), 360);
    frame(0.0625);
    EXPECT_EQ(panel->color(), QColor(100, 200, 0, 255));
    EXPECT_EQ(group->alpha(), 0.5);
    EXPECT_EQ(object->anchorMin(), QPointF(0, -1));
    EXPECT_EQ(object->anchorMax(), QPointF(1, 0));
    EXPECT_EQ(panel->anchoredPosition(), QPointF(8, 16));
}

TEST_F(MotionTest, EasesMeetBothEnds)
{
    for (const Ease ease : {Ease::Linear, Ease::InQuad, Ease::OutQuad, Ease::InOutQuad, Ease::InCubic, Ease::OutCubic,
                            Ease::InOutCubic}) {
        EXPECT_EQ(Easing(ease)(0), 0);
        EXPECT_EQ(Easing(ease)(1), 1);
    }
    EXPECT_EQ(Easing(Ease::OutQuad)(0.5), 0.75);
    // Up to the top in the middle, and down again.
    const Easing hill(std::vector<Easing::Key>{{0, 0, 0, 4}, {0.5, 1, 0, 0}, {1, 0, -4, 0}});
    EXPECT_EQ(hill(0.5), 1);
    // The curve leaves 0 with a slope of 4 and arrives level at the top. Half way there the cubic
    // gives 0.5 from the heights and 0.25 from the slope.
    EXPECT_DOUBLE_EQ(hill(0.25), 0.75);
    EXPECT_DOUBLE_EQ(hill(0.75), 0.75);
    EXPECT_EQ(hill(1), 0);

    Pose::setScale(object, QPointF(0.5, 2));
    Tween::scale(object, QPointF(1, 1), 0).start();
    Tween::shake(object, 0.5).start();
    // The shake has started but not moved the object yet, so this is the resting place to which it
    // must return.
    const QPointF before = object->anchoredPosition();
    frame(0.0625);
    EXPECT_EQ(Pose::scale(object), QPointF(1, 1));
    step(0.5);
    EXPECT_EQ(object->anchoredPosition(), before);
}

TEST_F(MotionTest, ARotationShakeRocksAboutTheAngleAndEndsThere)
{
    object->setAngle(30);
    // Eight swings a second make one in each step of 0.125. Without randomness or fading they go a
    // full 3 degrees to either side in turn, and the eighth step, at the end of the second, is
    // back at 30.
    shakeRotation(object, 1, {.strength = 3, .perSecond = 8, .randomness = 0, .fadeOut = false}).start();
    for (const double angle : {33, 27, 33, 27, 33, 27, 33, 30}) {
        step(0.125);
        EXPECT_DOUBLE_EQ(object->angle(), angle);
    }
}

}  // namespace
