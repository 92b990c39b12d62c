/*
 * Feeds mouse, touch, key and wheel input to the input singleton and compares what reaches the
 * objects of a small scene with the expected order. Squares are the surfaces that pointers hit,
 * and listener components on them append the object's name and a word to one shared list. Input is
 * queued by a window event or a direct call and takes effect in the next frame(), so a test
 * queues, runs a frame and then takes the list. Taking also empties it, which keeps the
 * expectations apart. Other tests poll the state of touches and keys instead of listening.
 */
#include "engine/object/scene.h"
#include "engine/ui/input/input.h"
#include "engine/ui/surface.h"
#include "tests/support/loop.h"

#include <QMouseEvent>
#include <QQuickWindow>
#include <QStringList>

using namespace Engine;

namespace {

// One list for all listeners, so that the order between different objects can be compared and not
// just the order within one. The fixture empties it before each test.
QStringList calls;

// A square that stops pointers.
class Square : public Behaviour, public PointerSurface {
public:
    Square(const char* name, const QRectF& rect, QQuickItem* parent = nullptr) : Behaviour(parent)
    {
        // The name is what the entries in calls begin with, so two squares of one name could not
        // be told apart there.
        setObjectName(QLatin1String(name));
        setPosition(rect.topLeft());
        setSize(rect.size());
    }
    // The surface is exactly the item's own area: a point outside it falls through to whatever
    // lies below.
    bool catchesPointer(const QPointF& local) const override { return contains(local); }
    // The middle, as the game names it.
    QPointF middle() const { return toScreen(QPointF()); }
};

// A square that also answers as a group and as a canvas with an order. The answers are plain
// fields, so a test can change them between two taps without building a new scene.
class Group : public Square, public InteractionRules, public DrawOrder {
public:
    using Square::Square;
    bool allowsInteraction() const override { return usable; }
    bool catchesPointers() const override { return catches; }
    std::optional<int> ownOrder() const override { return order; }
    bool usable = true;
    bool catches = true;
    // Empty means that the object names no order of its own, which is a different case from any
    // number.
    std::optional<int> order;
};

// Inherits whichever receiver interfaces are named, so that one note() serves components with
// quite different events.
template <class... Receivers>
class Listener : public Behaviour, public Receivers... {
protected:
    void note(const char* what)
    {
        // The entry is complete before the hook runs. The hook may destroy the object, whose name
        // could not be asked for afterwards, and it looks at calls.last() to learn which event it
        // is in.
        calls += object()->objectName() + QLatin1Char(' ') + QLatin1String(what);
        if (during)
            during();
    }

public:
    std::function<void()> during;
};

class Pressed : public Listener<PointerDownReceiver, PointerUpReceiver, ClickReceiver> {
public:
    void onPointerDown(const PointerEvent&) override { note("down"); }
    void onPointerUp(const PointerEvent&) override { note("up"); }
    // Only a count of exactly two is noted differently. A test that expects "click" therefore also
    // checks that two taps in a row were not joined into a double one.
    void onPointerClick(const PointerEvent& event) override { note(event.tapCount == 2 ? "second click" : "click"); }
};

class Dragged : public Listener<DragReceiver, DropReceiver> {
public:
    void onPossibleDrag(const PointerEvent&) override { note("possible"); }
    void onBeginDrag(const PointerEvent& event) override
    {
        note("begin");
        // The whole way since the press. If a drag event follows in the same frame, onDrag()
        // replaces it with the movement of that event.
        way = event.position - event.pressPosition;
    }
    void onDrag(const PointerEvent& event) override
    {
        note("drag");
        way = event.movement;
    }
    void onEndDrag(const PointerEvent&) override { note("end"); }
    void onDrop(const PointerEvent& event) override
    {
        // The text behind qPrintable() is a temporary that lives until the end of this statement,
        // which is long enough for note() to copy it into the list.
        note(qPrintable(QStringLiteral("drop of ") + event.dragged->name()));
    }
    QPointF way;
};

class InputTest : public TestSupport::LoopTest {
protected:
    InputTest()
    {
        // The list and the input singleton outlast a single test, so touches, keys or entries left
        // by the test before would otherwise show up in this one.
        calls.clear();
        Input::instance().clear();
    }
    ~InputTest() override
    {
        // Runs before the window member is destroyed. The stage is the window's content item in
        // some tests, so the objects and the stage have to be let go while it still exists.
        Scene::instance().clear();
        Scene::instance().setStage(nullptr);
    }
    // Returns the entries and leaves the list empty, so an expectation covers just what was heard
    // since the last call.
    static QStringList taken() { return std::exchange(calls, {}); }
    // Makes a component, hands it to the object and returns it, so that a test can set its hook or
    // read its fields. An object may be given several of the same type.
    template <class T>
    static T* on(Behaviour* object)
    {
        auto* const component = new T;
        object->addComponent(component);
        return component;
    }
    Input& input = Input::instance();
    QQuickWindow window;
};

TEST_F(InputTest, WindowEventsReachTheTopmostSurfaceAndItsNearestReceiver)
{
    window.resize(400, 800);
    Scene::instance().setStage(window.contentItem());
    input.listenTo(&window);
    // A mouse event states the buttons as they are after it, so a release carries none.
    // sendEvent() delivers at once, and the input keeps the event until the next frame.
    const auto send = [&](QEvent::Type type, const QPointF& at) {
        const auto buttons = type == QEvent::MouseButtonRelease ? Qt::NoButton : Qt::LeftButton;
        QMouseEvent event(type, at, at, Qt::LeftButton, buttons, Qt::NoModifier);
        QCoreApplication::sendEvent(&window, &event);
    };

    // The list fills the window, and the card covers x 100 to 300 with its label exactly over it.
    // The cover is a later child of the list and spans x 200 to 400, so it hides the right half of
    // the card. A press at x 150 thus meets the label, and one at x 250 the cover.
    auto* const list = new Square("list", QRectF(0, 0, 400, 800));
    auto* const card = new Square("card", QRectF(100, 100, 200, 100), list);
    new Square("label", QRectF(0, 0, 200, 100), card);
    auto* const cover = new Square("cover", QRectF(200, 100, 200, 100), list);
    auto* const dragged = on<Dragged>(list);
    on<Pressed>(card);
    Scene::instance().add(list, nullptr);

    send(QEvent::MouseButtonPress, QPointF(150, 150));
    EXPECT_EQ(taken(), QStringList()) << "nothing is told between frames";
    frame();
    // The label has no receiver, so the press climbs to the card. The card takes no drags, so the
    // possible drag climbs on to the list: the two kinds of event find their receivers separately.
    EXPECT_EQ(taken(), QStringList({"card down", "list possible"}));
    // Screen positions count upwards from the lower edge: 800 - 150 = 650.
    EXPECT_EQ(input.pointerPosition(), QPointF(150, 650));
    EXPECT_TRUE(input.isPointerPressed() && input.isOverInterface() && input.touches().at(0).isMouse);
    // Three pixels are too few to begin a drag, so the release still makes a click.
    send(QEvent::MouseMove, QPointF(153, 150));
    send(QEvent::MouseButtonRelease, QPointF(153, 150));
    frame();
    EXPECT_EQ(taken(), QStringList({"card up", "card click"}));
    EXPECT_TRUE(input.isPointerReleased());

    // What lies on top without a receiver hides the card, and the event goes up from there.
    send(QEvent::MouseButtonPress, QPointF(250, 150));
    frame();
    EXPECT_EQ(taken(), QStringList({"list possible"}));
    EXPECT_FALSE(input.isPointerReleased());
    send(QEvent::MouseButtonRelease, QPointF(250, 150));
    // Nothing is taken here, but anything heard on this release would stand at the front of the
    // next list that is compared.
    frame();
    // Without the cover the same point at x 250 meets the label, and with it the card.
    cover->destroy();

    // A drag lets go of what was pressed, and is not a click.
    send(QEvent::MouseButtonPress, QPointF(250, 150));
    send(QEvent::MouseMove, QPointF(250, 120));
    frame();
    // From 150 to 120 in the window is upwards, which is +30 on the screen.
    EXPECT_EQ(dragged->way, QPointF(0, 30));
    send(QEvent::MouseButtonRelease, QPointF(250, 120));
    frame();
    // The card hears its up when the drag begins and not at the release, and no click follows. The
    // drop comes before the end, and it goes to the list because the pointer is still over the
    // list's own descendants.
    EXPECT_EQ(taken(), QStringList({"card down", "list possible", "card up", "list begin", "list drag",
                                    "list drop of list", "list end"}));
}

TEST_F(InputTest, CanvasesAreMetInTheirOrderAndGroupsDecide)
{
    auto* const low = new Group("low", QRectF(0, 0, 100, 100));
    auto* const high = new Group("high", QRectF(0, 0, 100, 100));
    // Both groups cover the same square and high is added last, so without other rules it lies on
    // top.
    for (Group* group : {low, high}) {
        on<Pressed>(group);
        Scene::instance().add(group, nullptr);
    }
    struct Case {
        std::optional<int> lowOrder, highOrder;
        bool catches, usable;
        QStringList heard;
    };
    const QStringList lowClicked{"low down", "low up", "low click"};
    const QStringList highClicked{"high down", "high up", "high click"};
    // With no orders, or with equal ones, the group added later wins, and 6 against 5 brings the
    // low one up. A group that does not catch pointers lets them through to the one below, even
    // with an order of 5. One that is not usable still hears down and up but no click, and the tap
    // does not go on to the low one.
    for (const Case& c : {Case{{}, {}, true, true, highClicked}, Case{5, 5, true, true, highClicked},
                          Case{6, 5, true, true, lowClicked}, Case{{}, 5, false, true, lowClicked},
                          Case{{}, {}, true, false, {"high down", "high up"}}}) {
        low->order = c.lowOrder;
        high->order = c.highOrder;
        high->catches = c.catches;
        high->usable = c.usable;
        input.tap(low->middle());
        frame(1);
        EXPECT_EQ(taken(), c.heard);
    }
    // 500 to the right of the middle is far outside the squares, which are 100 wide.
    input.tap(low->middle() + QPointF(500, 0));
    frame(1);
    EXPECT_EQ(taken(), QStringList());
}

TEST_F(InputTest, ObjectsMayGoOrBeHiddenInsideTheirEvents)
{
    auto* const parent = Scene::instance().add(new Square("parent", QRectF(0, 0, 100, 100)), nullptr);
    // Puts two equal listeners on one square and returns the first, whose hook can then disturb
    // what the second one hears.
    const auto press = [&](const char* name) {
        auto* const square = Scene::instance().add(new Square(name, QRectF(0, 0, 100, 100)), parent);
        auto* const pressed = on<Pressed>(square);
        on<Pressed>(square);
        return std::pair(square, pressed);
    };
    const auto [clicked, first] = press("clicked");
    first->during = [square = clicked] {
        // Destroys the square from within the first listener's click. The second listener has had
        // its down and up by then but must not get a click, so the expected list ends with a
        // single one.
        if (calls.last() == QLatin1String("clicked click"))
            square->destroy();
    };
    input.tap(parent->middle());
    frame();
    EXPECT_EQ(taken(), QStringList({"clicked down", "clicked down", "clicked up", "clicked up", "clicked click"}));

    // Hidden between press and release, and shown again: it was let go.
    const auto [hidden, second] = press("hidden");
    input.press(parent->middle());
    frame();
    hidden->setActive(false);
    hidden->setActive(true);
    input.release(parent->middle());
    frame();
    EXPECT_EQ(taken(), QStringList({"hidden down", "hidden down"}));

    // One that is switched off hears nothing, its sibling goes on.
    second->during = [component = second] { component->setOn(false); };
    input.tap(parent->middle());
    frame();
    EXPECT_EQ(taken(), QStringList({"hidden down", "hidden down", "hidden up", "hidden click"}));

    // An object that is only switched off and on again keeps its drag.
    auto* const dragged = on<Dragged>(hidden);
    input.press(parent->middle());
    input.move(parent->middle() + QPointF(50, 0));
    frame();
    hidden->setOn(false);
    hidden->setOn(true);
    input.release(parent->middle() + QPointF(50, 0));
    frame();
    EXPECT_TRUE(taken().contains(QStringLiteral("hidden end")));
    // The square destroys itself in its first drag event, with the release already queued for the
    // same frame. Neither a drop, an end nor an up may follow. The pressed object is also the
    // dragged one here, and no up is expected before the begin, unlike with the card and the list.
    dragged->during = [square = hidden] {
        if (calls.last() == QLatin1String("hidden drag"))
            square->destroy();
    };
    input.press(parent->middle());
    input.move(parent->middle() + QPointF(50, 0));
    input.release(parent->middle() + QPointF(60, 0));
    frame();
    EXPECT_EQ(taken(), QStringList({"hidden down", "hidden possible", "hidden begin", "hidden drag"}));
}

TEST_F(InputTest, ThePolledStateShowsEveryTouchAndKeyForAFrame)
{
    // Writes a touch as its id and the number of its phase. In the steps below 0 follows a press,
    // 1 a move, 2 a frame without movement, 3 a release and 4 a cancel.
    const auto phases = [&] {
        QStringList all;
        for (const Touch& touch : input.touches())
            all += QString::number(touch.id) + QLatin1Char(' ') + QString::number(touch.phase);
        return all;
    };
    // Press and release are queued together but shown in two frames, first as "1 0" and then as "1
    // 3". Code that polls once a frame would otherwise miss a quick tap.
    input.tap(QPointF(10, 10), 1);
    frame();
    EXPECT_EQ(phases(), QStringList("1 0"));
    frame();
    EXPECT_EQ(phases(), QStringList("1 3"));
    // Close to the last tap in time and place, so it counts as the second one although its id
    // differs. The press at x 300 is too far away and begins at one.
    input.press(QPointF(12, 10), 2);
    input.press(QPointF(300, 10), 3);
    frame();
    EXPECT_EQ(phases(), QStringList({"2 0", "3 0"}));
    EXPECT_EQ(input.touches().at(0).tapCount, 2);
    EXPECT_EQ(input.touches().at(1).tapCount, 1);
    input.move(QPointF(13, 10), 2);
    input.move(QPointF(16, 12), 2);
    frame();
    EXPECT_EQ(phases(), QStringList({"2 1", "3 2"}));
    // The two moves of one frame are added up: from (12, 10) over (13, 10) to (16, 12) makes (4,
    // 2).
    EXPECT_EQ(input.touches().at(0).movement, QPointF(4, 2));
    EXPECT_TRUE(input.isPointerHeld());
    input.release(QPointF(16, 12), 2);
    input.cancel(3);
    frame();
    EXPECT_EQ(phases(), QStringList({"2 3", "3 4"}));
    EXPECT_TRUE(input.isPointerReleased());
    frame();
    EXPECT_TRUE(input.touches().empty());

    // Fingers on a real window.
    window.resize(400, 800);
    Scene::instance().setStage(window.contentItem());
    input.listenTo(&window);
    const QPointingDevice screen;
    const auto down = [](int id, const QPointF& at) { return QEventPoint(id, QEventPoint::Pressed, at, at); };
    QTouchEvent begin(QEvent::TouchBegin, &screen, Qt::NoModifier, {down(7, QPointF(10, 20)), down(9, QPointF(60, 0))});
    QCoreApplication::sendEvent(&window, &begin);
    frame();
    EXPECT_TRUE(begin.isAccepted()) << "or Qt makes mouse events of it";
    EXPECT_EQ(phases(), QStringList({"7 0", "9 0"}));
    EXPECT_EQ(input.touches().at(0).position, QPointF(10, 780));
    // A cancel event carries no points, so it has to end all touches that are down, here 7 and 9.
    QTouchEvent lost(QEvent::TouchCancel, &screen);
    QCoreApplication::sendEvent(&window, &lost);
    frame();
    EXPECT_EQ(phases(), QStringList({"7 4", "9 4"}));

    // The back key is reported as Escape, both when it is pressed and when it is released. The
    // left arrow also gives -1 on the horizontal axis.
    input.pressKey(Qt::Key_Back);
    input.pressKey(Qt::Key_Left);
    input.wheel(QPointF(), QPointF(0, 1));
    frame();
    EXPECT_TRUE(input.isKeyPressed(Qt::Key_Escape));
    EXPECT_EQ(input.axes(), QPointF(-1, 0));
    EXPECT_EQ(input.wheel(), QPointF(0, 1));
    input.releaseKey(Qt::Key_Back);
    frame();
    EXPECT_TRUE(input.isKeyReleased(Qt::Key_Escape));
    // A key counts as pressed in its first frame only but is held until its release. The wheel's
    // turn likewise lasts one frame.
    EXPECT_TRUE(input.isKeyHeld(Qt::Key_Left) && !input.isKeyPressed(Qt::Key_Left));
    EXPECT_EQ(input.wheel(), QPointF());
}

}  // namespace
