/*
 * Drives buttons, toggles, sliders and scroll views with a simulated finger and checks what they
 * report. A test gives a press, move or release to the shared Input, lets frames go by, and then
 * compares what the controls' callbacks have counted or listed. Many expectations hang on
 * simulated seconds, so the length and order of the frames belong to the test. Input and Scene are
 * single instances, which is why the fixture clears the one before and the other after each test.
 */
#include "engine/object/scene.h"
#include "engine/ui/input/button.h"
#include "engine/ui/input/input.h"
#include "engine/ui/input/scroll_view.h"
#include "engine/ui/input/slider.h"
#include "engine/ui/input/toggle.h"
#include "engine/ui/look/panel.h"
#include "engine/ui/surface.h"
#include "tests/support/loop.h"

#include <QStringList>

using namespace Engine;

namespace {

// Stands above a button in the scene, so that a test can forbid its use from outside without
// touching the button's own flag.
class Rules : public Behaviour, public InteractionRules {
public:
    bool allowsInteraction() const override { return usable; }
    bool usable = true;
};

class ControlTest : public TestSupport::LoopTest {
protected:
    // Input outlives the single test, so a press left over from an earlier one must not reach this
    // one.
    ControlTest() { Input::instance().clear(); }
    ~ControlTest() override { Scene::instance().clear(); }

    // Sets place and size before the object joins the scene, so it never appears there with
    // others. Without a parent it is added at the top.
    template <class T>
    static T* make(const QRectF& rect, Behaviour* parent = nullptr)
    {
        auto* const object = new T;
        object->setPosition(rect.topLeft());
        object->setSize(rect.size());
        return Scene::instance().add(object, parent);
    }
    // Frames of a press, moves in steps and a release.
    void drag(const QPointF& from, const QPointF& by, int steps = 4)
    {
        input.press(from);
        frame();
        // Each part of the way gets its own frame, because controls follow a finger from frame to
        // frame: 120 in 4 steps is seen at 30, 60, 90 and 120.
        for (int i = 1; i <= steps; ++i) {
            input.move(from + by * i / steps);
            frame();
        }
        input.release(from + by);
        frame();
    }
    void tap(const Behaviour* object)
    {
        input.tap(object->screenPosition());
        frame(1);
    }
    // Empties the list as it hands it over, so each comparison covers only what was told since the
    // last one.
    QStringList taken() { return std::exchange(calls, {}); }

    Input& input = Input::instance();
    QStringList calls;
};

TEST_F(ControlTest, AButtonClicksOnlyWhileItMayBeUsedAndShowsItsState)
{
    auto* const rules = make<Rules>(QRectF(0, 0, 500, 500));
    auto* const button = new Button;
    button->setSize(QSizeF(200, 40));
    auto* const face = new Panel(button);
    face->setStretched(true);
    face->setColor(Qt::green);
    // The button is given the addresses of these looks, so they must live as long as it uses them.
    ControlLook pressed, disabled;
    pressed.tint = Qt::blue;
    disabled.tint = Qt::gray;
    auto* const stripes = new Behaviour(button);
    disabled.show = {stripes};
    button->graphic = face;
    button->pressedLook = &pressed;
    button->disabledLook = &disabled;
    Scene::instance().add(button, rules);
    // Joining the scene has applied the normal look, which hides what only the disabled one shows.
    EXPECT_FALSE(stripes->isActive());
    int clicks = 0;
    button->onClick.add([&] { ++clicks; });

    input.press(button->screenPosition());
    frame();
    EXPECT_EQ(face->color(), QColor(Qt::blue));
    // A finger's breadth is enough, however low the button is.
    input.release(button->screenPosition() + QPointF(0, 40));
    frame();
    EXPECT_EQ(face->color(), QColor(Qt::green));
    EXPECT_EQ(clicks, 1);

    button->setInteractable(false);
    // The look changes within the call, with no frame in between.
    EXPECT_EQ(face->color(), QColor(Qt::gray));
    EXPECT_TRUE(stripes->isActive());
    tap(button);
    // A click by code obeys the same rule as a tap, so the count stays at 1 after both.
    button->click();
    button->setInteractable(true);
    EXPECT_EQ(face->color(), QColor(Qt::green));
    EXPECT_FALSE(stripes->isActive());
    rules->usable = false;
    tap(button);
    EXPECT_EQ(clicks, 1);
    rules->usable = true;
    // Locked does not mean unusable: the tap still tells its click.
    button->setLocked(true);
    tap(button);
    EXPECT_EQ(clicks, 2);

    const QPointer<Button> memory(button);
    // The button goes away inside its own click, so the signal has to survive the loss of its
    // owner while it calls. The QPointer turns null once the object is gone.
    button->onClick.add([&] { button->destroy(); });
    tap(button);
    EXPECT_FALSE(memory);
}

TEST_F(ControlTest, OfTapsWithoutAPauseOnlyTheFirstBuys)
{
    auto* const button = make<Button>(QRectF(0, 0, 200, 100));
    int clicks = 0;
    button->onClick.add([&] { ++clicks; });
    // The last second ends the row of taps, so that the next row starts afresh.
    const auto tapOn = [&](int times, double pause) {
        for (int i = 0; i < times; ++i) {
            input.tap(button->screenPosition());
            frame(pause);
        }
        frame(1);
    };
    tapOn(3, 0.4);
    EXPECT_EQ(clicks, 3) << "it costs nothing";
    button->setTerms("4");
    // New terms have to be in view for a while before a tap counts, and this wait gets that out of
    // the way.
    pass(0.8);
    // Only the first of three taps 0.4 seconds apart buys, while both taps 0.6 apart do. The pause
    // that parts two purchases thus lies between the two.
    tapOn(3, 0.4);
    EXPECT_EQ(clicks, 4);
    tapOn(2, 0.6);
    EXPECT_EQ(clicks, 6);
}

TEST_F(ControlTest, NobodyBuysWhatHeCannotHaveSeen)
{
    const QRectF place(0, 0, 200, 100);
    auto* const before = make<Button>(place);
    auto* const button = make<Button>(place);
    int clicks = 0;
    button->onClick.add([&] { ++clicks; });
    button->setTerms("3");
    // Returns the total so far, so an unchanged number means a refused tap. It aims by the button
    // beneath, which stays active while the upper one comes and goes.
    const auto tapAfter = [&](double seconds, const QPointF& beside = {}) {
        pass(seconds);
        input.tap(before->screenPosition() + beside);
        frame();
        return clicks;
    };
    frame(0.8);
    EXPECT_EQ(tapAfter(0.4), 0) << "it has only just come: a long frame shows no more than a short one";
    EXPECT_EQ(tapAfter(0.6), 1);

    // The finger goes on tapping at this place while the button is hidden, so on its return the
    // longer wait applies. 0.8 seconds are refused twice, though they make 1.6 together: the
    // refused tap starts the wait anew. 1.1 seconds in one piece are enough.
    button->setActive(false);
    tapAfter(2);
    button->setActive(true);
    EXPECT_EQ(tapAfter(0.8), 1) << "it has come under a finger";
    EXPECT_EQ(tapAfter(0.8), 1) << "that taps on";
    EXPECT_EQ(tapAfter(1.1), 2);
    button->setTerms("2");
    EXPECT_EQ(tapAfter(0.8), 2) << "another price";
    EXPECT_EQ(tapAfter(1.1), 3);
    // After two quiet seconds no finger is busy here, so the renewed terms ask only for the
    // shorter wait.
    pass(2);
    button->renewTerms();
    EXPECT_EQ(tapAfter(0.5), 3) << "it has changed by itself";
    EXPECT_EQ(tapAfter(0.6), 4);
    // 90 beside the middle is still on the button, which reaches 100 to each side, but away from
    // the earlier taps.
    const QPointF away(90, 0);
    pass(2);
    auto* const cover = make<Panel>(place);
    pass(0.2);
    cover->setActive(false);
    EXPECT_EQ(tapAfter(0.5, away), 4) << "something lay over it";
    EXPECT_EQ(tapAfter(0.6, away), 5);
    pass(2);
    // A strip of 20 out of 100 hides too little to start the wait again, so a tap 0.1 seconds
    // after it has gone counts.
    cover->setSize({200, 20});
    cover->setActive(true);
    pass(0.2);
    cover->setActive(false);
    EXPECT_EQ(tapAfter(0.1), 6) << "something lay over its edge";

    // Steady tapping gets through in the end: six taps in 2.4 seconds are refused, and by the
    // eighth, after 3.2, one has bought. The seventh goes unchecked, as the limit may fall on
    // either.
    button->setTerms("1");
    for (int i = 0; i < 6; ++i)
        EXPECT_EQ(tapAfter(0.4), 6) << i;
    tapAfter(0.4);
    EXPECT_EQ(tapAfter(0.4), 7) << "whoever taps on for so long wants it";

    // This button now lies on top and takes the taps. Patience with the old one does not carry
    // over: 30 taps in 12 seconds buy nothing, and only a real pause does.
    auto* const other = make<Button>(place);
    other->onClick.add([&] { ++clicks; });
    other->setTerms("1");
    for (int i = 0; i < 30; ++i)
        EXPECT_EQ(tapAfter(0.4), 7) << "but not another thing";
    EXPECT_EQ(tapAfter(1.1), 8);
}

TEST_F(ControlTest, WhatComesUnderTheFingerByATapThatPaidTakesNoPressForASecond)
{
    const QRectF place(0, 0, 200, 100);
    auto* const lies = make<Button>(place);  // beneath, for years
    auto* const pays = make<Button>(place);
    int clicks = 0;
    // This button has no terms, so a tap on it would normally count at once; what holds it back is
    // the paid tap on the button above it.
    lies->onClick.add([&] { ++clicks; });
    pays->setTerms("41");
    pass(1);
    const auto tap = [&] {
        input.tap(lies->screenPosition());
        pass(0.1);
    };
    tap();
    pass(9);  // the answer takes its time
    // The hold counts from this moment and not from the paid tap nine seconds ago. The taps come
    // about 0.1, 0.8 and 1.1 seconds later, and only the last one counts; here a refused tap does
    // not start the wait anew.
    pays->setActive(false);
    pass(0.1);
    tap();
    pass(0.6);
    tap();
    EXPECT_EQ(clicks, 0);
    pass(0.2);
    tap();
    EXPECT_EQ(clicks, 1);

    pays->setActive(true);
    pass(2);
    tap();
    pays->setActive(false);
    pass(0.1);
    // 300 to the side misses both buttons. This press lifts the hold, so the next tap counts a
    // mere 0.2 seconds after the uncovering.
    input.tap(lies->screenPosition() + QPointF(300, 0));
    pass(0.1);
    tap();
    EXPECT_EQ(clicks, 2) << "a press elsewhere has shown that he looks";
}

TEST_F(ControlTest, TogglesTellRealChangesAndAGroupTheOldOneFirst)
{
    auto* const group = make<ToggleGroup>(QRectF());
    Toggle* toggles[3];
    for (int i = 0; i < 3; ++i) {
        toggles[i] = make<Toggle>(QRectF(i * 200, 0, 100, 100));
        toggles[i]->onValueChanged.add(
            [this, i](bool on) { calls += QString::number(i) + QLatin1String(on ? " on" : " off"); });
    }
    auto& [a, b, c] = toggles;
    a->setChecked(true);
    a->setChecked(true);
    // Goes untold but takes effect: the tap then turns the toggle on, so a second "0 on" follows
    // and no "0 off".
    a->setCheckedSilently(false);
    tap(a);
    EXPECT_EQ(taken(), QStringList({"0 on", "0 on"}));

    a->setGroup(group);
    b->setGroup(group);
    c->setGroup(group);
    // The first tap turns a off before b goes on. The second changes nothing, since the group does
    // not let a tap switch off the chosen toggle.
    tap(b);
    tap(b);
    EXPECT_EQ(taken(), QStringList({"0 off", "1 on"}));
    c->setChecked(true);
    EXPECT_EQ(taken(), QStringList({"1 off", "2 on"}));
    EXPECT_EQ(group->chosen(), c);
    // Code may switch off the chosen toggle even while a tap may not, which leaves the group
    // without a choice.
    c->setChecked(false);
    EXPECT_EQ(group->chosen(), nullptr);
    group->allowSwitchOff = true;
    tap(a);
    tap(a);
    EXPECT_EQ(taken(), QStringList({"2 off", "0 on", "0 off"}));
    // A destroyed toggle has to leave its group, or the group would keep a pointer to nothing.
    a->destroy();
    frame();
    EXPECT_EQ(group->toggles().size(), 2U);
}

TEST_F(ControlTest, ASliderKeepsWithinItsLimitsAndTellsRealChanges)
{
    auto* const slider = make<Slider>(QRectF(0, 0, 400, 96));
    QList<double> values;
    slider->onValueChanged.add([&](double value) { values += value; });
    const auto taken = [&] { return std::exchange(values, {}); };

    slider->setMaximum(10);
    slider->setValue(4);
    slider->setValue(4);
    // Not told, but it moves the value, which the next call then takes from 5 to the limit of 10.
    slider->setValueSilently(5);
    slider->setValue(50);
    slider->setValue(-1);
    EXPECT_EQ(taken(), QList<double>({4, 10, 0}));
    // The limits cross here, with a minimum of 3 and a maximum of 2, and the minimum is tested
    // first. The value 3 is not below the minimum but above the maximum, so it becomes 2; a 1 is
    // below the minimum and becomes 3.
    slider->setMinimum(3);
    slider->setMaximum(2);
    EXPECT_EQ(taken(), QList<double>({3, 2}));
    slider->setValue(1);
    EXPECT_EQ(taken(), QList<double>({3})) << "a larger minimum is asked first";
    slider->setMinimum(0);
    slider->setMaximum(4);
    slider->setWhole(true);
    // Throws away what the new limits have told, so that the list holds only the finger's changes.
    taken();
    // screenPosition is the middle, so the finger is at 340 of 400. That is about 3.4 on a scale
    // from 0 to 4, and a whole slider makes it 3.
    input.tap(slider->screenPosition() + QPointF(140, 0));
    frame();
    EXPECT_EQ(taken(), QList<double>({3}));
    // Starts at the middle, which is 2, and goes left over 1 to 0. Frames that leave the rounded
    // value as it was tell nothing.
    drag(slider->screenPosition(), QPointF(-150, 10), 3);
    EXPECT_EQ(taken(), QList<double>({2, 1, 0}).mid(0, 3));
    slider->setInteractable(false);
    drag(slider->screenPosition(), QPointF(150, 0));
    EXPECT_EQ(taken(), QList<double>());
}

TEST_F(ControlTest, AFingerHitsSmallControlsBesideThemButNotThroughAnother)
{
    auto* const card = make<Button>(QRectF(0, 0, 600, 400));
    auto* const upper = make<Toggle>(QRectF(100, 100, 40, 40), card);
    auto* const lower = make<Toggle>(QRectF(100, 140, 40, 40), card);
    struct Case {
        QPointF place;
        Behaviour* hit;
    };
    // A toggle also takes touches near it, even from the card it lies on: 76 is 24 above the upper
    // one's edge. Where two are in reach, the one really under the finger wins, so 136 belongs to
    // the upper and 144 to the lower toggle.
    for (const Case& c : {Case{{120, 120}, upper},
                          {{120, 136}, upper},
                          {{120, 144}, lower},
                          {{120, 76}, upper},
                          {{160, 175}, lower},
                          {{120, 250}, card},
                          {{120, 450}, nullptr}}) {
        // The table counts downward like the positions, while y on the screen points up.
        EXPECT_EQ(input.objectAt(QPointF(c.place.x(), -c.place.y())), c.hit) << c.place.x() << ", " << c.place.y();
    }
}

class ScrollTest : public ControlTest {
protected:
    // A view of 300 x 400 on a column of ten buttons, 100 high each.
    ScrollTest()
    {
        view = new ScrollView;
        view->setSize(QSizeF(300, 400));
        content = new Behaviour(view);
        // 1000 in a view of 400 leaves 600 to scroll, so a normalized position of 0.5 means 300.
        content->setSize(QSizeF(300, 1000));
        view->content = content;
        view->horizontal = false;
        for (int i = 0; i < 10; ++i) {
            auto* const button = new Button(content);
            button->setPosition(QPointF(0, i * 100));
            button->setSize(QSizeF(300, 100));
            button->onClick.add([this, i] { calls += QString::number(i); });
        }
        Scene::instance().add(view, nullptr);
        frame();
    }
    // How far the content has moved up: 0 at its start, 600 at its end and negative when pulled
    // down beyond the start.
    double top() const { return content->anchoredPosition().y(); }
    QPointF middle() const { return view->toScreen(QPointF()); }
    ScrollView* view = nullptr;
    Behaviour* content = nullptr;
};

TEST_F(ScrollTest, ATapClicksADragScrollsAndGlidesOn)
{
    EXPECT_EQ(view->verticalNormalizedPosition(), 1);
    // 50 above the middle is 150 below the upper edge of the view, which is on button 1.
    input.tap(middle() + QPointF(0, 50));
    frame();
    EXPECT_EQ(taken(), QStringList("1"));
    drag(middle() + QPointF(0, -50), QPointF(0, 6));
    EXPECT_EQ(taken(), QStringList("2")) << "a finger is never quite still";

    int told = 0;
    view->onValueChanged.add([&](const QPointF&) { ++told; });
    // Far enough to be a drag, so the button under the finger must not click.
    drag(middle(), QPointF(0, 120));
    EXPECT_EQ(taken(), QStringList());
    EXPECT_GT(told, 2);
    const double left = top();
    EXPECT_GT(left, 80);
    pass(4);
    EXPECT_GT(top(), left + 50);
    // The glide has to end at exactly zero, so that a resting view stops telling.
    EXPECT_EQ(view->velocity(), QPointF());
    told = 0;
    frame();
    EXPECT_EQ(told, 0);

    // By code: told as well, and the speed is gone.
    view->setVelocity(QPointF(0, 500));
    view->setVerticalNormalizedPosition(0.5);
    EXPECT_NEAR(top(), 300, 1e-6);
    frame();
    EXPECT_NEAR(top(), 300, 1e-6);
    EXPECT_EQ(told, 1);
    input.wheel(middle(), QPointF(0, -0.5));
    frame();
    EXPECT_NEAR(top(), 450, 1e-6);
}

TEST_F(ScrollTest, WhatItBringsInHasToBeFoundBeforeItSells)
{
    for (Button* const button : content->getAllBelow<Button>())
        button->setTerms("1");
    // Without the glide the content lies still as soon as the finger is lifted, and the waits
    // below count from there.
    view->inertia = false;
    pass(1);
    drag(middle(), QPointF(0, 120));
    const auto tapAfter = [&](double seconds) {
        pass(seconds);
        input.tap(middle() + QPointF(0, 150));
        frame();
        return taken().size();
    };
    // Scrolled buttons count as newly shown: too early after 0.2 seconds, and ready 0.6 later.
    EXPECT_EQ(tapAfter(0.2), 0);
    EXPECT_EQ(tapAfter(0.6), 1);
}

TEST_F(ScrollTest, BeyondItsEndsItIsHeldBackAndReturns)
{
    struct Case {
        ScrollView::MovementType type;
        double held;
        double after;
    };
    // An elastic view gives way less the further it is pulled. For 200 beyond the end, 200 * 0.55
    // / 400 is 0.275, and 1 - 1 / 1.275 is about 0.216 of the height of 400, so the content shows
    // about 86.
    for (const Case& c : {Case{ScrollView::Elastic, -(1 - 1 / (200 * 0.55 / 400 + 1)) * 400, 0},
                          Case{ScrollView::Clamped, 0, 0}, Case{ScrollView::Unrestricted, -200, -200}}) {
        view->setVerticalNormalizedPosition(1);
        view->movementType = c.type;
        view->inertia = false;
        input.press(middle());
        // The first 20 only turn the press into a drag. The content follows from there, so the
        // next move pulls it by 200 and not by 220.
        input.move(middle() + QPointF(0, -20));
        frame();
        input.move(middle() + QPointF(0, -220));
        frame();
        EXPECT_NEAR(top(), c.held, 1e-6);
        input.release(middle() + QPointF(0, -220));
        pass(1);
        EXPECT_NEAR(top(), c.after, 0.1);
    }
    // Content that fits stays at the top.
    view->movementType = ScrollView::Elastic;
    content->setHeight(200);
    pass(1);
    EXPECT_NEAR(top(), 0, 0.1);
    drag(middle(), QPointF(0, 100));
    pass(1);
    EXPECT_NEAR(top(), 0, 0.1);
}

TEST_F(ScrollTest, ViewsInsideEachOtherShareDragsByDirection)
{
    // A strip that goes sideways, as a row of the column.
    auto* const strip = new ScrollView;
    strip->setSize(QSizeF(300, 100));
    strip->vertical = false;
    strip->content = new Behaviour(strip);
    strip->content->setSize(QSizeF(900, 100));
    auto* const slider = new Slider(strip->content);
    slider->setPosition(QPointF(50, 0));
    slider->setSize(QSizeF(200, 100));
    Scene::instance().add(strip, content);
    frame();
    // 130 right of the middle is at 280 of 300, beside the slider that ends at 250, so the strip
    // itself gets the press.
    const QPointF on = strip->toScreen(QPointF(130, 0));
    drag(on, QPointF(-60, 20));
    EXPECT_LT(strip->content->anchoredPosition().x(), -30);
    EXPECT_EQ(top(), 0);
    // Back to the start, so that the next drag can show that the strip does not move at all.
    strip->setNormalizedPosition(QPointF(0, 1));
    drag(on, QPointF(-20, 60));
    EXPECT_EQ(strip->content->anchoredPosition().x(), 0);
    EXPECT_GT(top(), 30);
    // The last drag may still glide, and the slider has to be back in view before it is pressed.
    view->stopMovement();
    view->setVerticalNormalizedPosition(1);

    // The slider too gives away what goes across it; hidden on the way, it lets the outer view go.
    input.press(slider->screenPosition());
    input.move(slider->screenPosition() + QPointF(0, 50));
    frame();
    EXPECT_TRUE(view->isDragging());
    strip->setActive(false);
    EXPECT_FALSE(view->isDragging());
    // The press was on the slider's middle, yet a drag that it gives away must not change its
    // value.
    EXPECT_EQ(slider->value(), 0);
}

}  // namespace
