/*
 * Drives the engine's device layer with scripted orders and direct calls, in place of a real
 * phone. In the tests an order or a call changes a singleton such as Positioning or Outside, then
 * frame() or pass() lets the engine act, and the test compares what listeners, tasks and records
 * show. An order is a line of words, answered with an empty text when it is accepted and with some
 * other text when it is not. The singletons outlive a test, so the fixture puts several of them
 * back, and a test that changes others has to do so itself.
 */
#include "engine/device/device.h"

#include "engine/device/fake_service.h"
#include "engine/device/foreground.h"
#include "engine/device/motion.h"
#include "engine/device/native_calls.h"
#include "engine/device/outside.h"
#include "engine/device/platform.h"
#include "engine/device/positioning.h"
#include "engine/device/reachability.h"
#include "engine/device/screen_facts.h"
#include "engine/object/scene.h"
#include "engine/script/script_facts.h"
#include "tests/support/log.h"
#include "tests/support/loop.h"
#include "tests/support/printing.h"

#include <QCoreApplication>
#include <QQuickWindow>
#include <QTimer>
#include <qpa/qwindowsysteminterface.h>

using namespace Engine;

namespace {

// The orders find the service by this name: "sdk adverts ready" reaches it, while "sdk advert
// ready" is refused.
FakeService adverts(QStringLiteral("adverts"));

// Words are split at each space, so an argument can't contain one itself.
QString order(const char* words) { return ScriptFacts::instance().order(QString::fromLatin1(words).split(u' ')); }

class DeviceTest : public TestSupport::LoopTest {
protected:
    // The orders have to be known before a test body gives its first one.
    DeviceTest() { addDeviceOrders(); }
    // Without this, a refused permission or a lost network would still hold in the next test.
    ~DeviceTest() override
    {
        FakeService::resetAll();
        Positioning::instance().reset();
        Outside::instance().reset();
        Reachability::instance().isReachable = true;
    }
};

TEST_F(DeviceTest, FakeServicesAnswerAsTheyAreTold)
{
    using Response = FakeService::Response;
    const struct {
        const char* manner;
        double earliest;
        Response response;
    } cases[] = {
        {"ready", 0, Response::Done},
        {"late 5", 5, Response::Done},
        {"fail", 0, Response::Failed},
        {"absent", 0, Response::Absent},
    };
    // Each manner is checked just before and just after its time. For "late 5" the task must still
    // be open after 4.9 and done after 5.1. For the others the first step is -0.1, so they may not
    // answer before time has moved on.
    for (const auto& [manner, earliest, response] : cases) {
        EXPECT_EQ(order(("sdk adverts " + std::string(manner)).c_str()), QString());
        const Task<Response> task = adverts.respond();
        EXPECT_FALSE(task.isDone());
        pass(earliest - 0.1);
        EXPECT_FALSE(task.isDone()) << manner;
        pass(0.2);
        ASSERT_TRUE(task.isDone()) << manner;
        EXPECT_EQ(int(task.result()), int(response)) << manner;
    }
    // A late service that comes back answers those who wait.
    adverts.set(FakeService::Manner::Late, 1000);
    // This task would wait for 1000, but the change to Ready must end the wait within one frame.
    const Task<Response> task = adverts.respond();
    frame();
    adverts.set(FakeService::Manner::Ready);
    frame();
    EXPECT_TRUE(task.isDone());

    // Three ways to be refused: an unknown service, a delay that is no number, and a missing
    // manner.
    EXPECT_NE(order("sdk advert ready"), QString());
    EXPECT_NE(order("sdk adverts late soon"), QString());
    EXPECT_NE(order("sdk adverts"), QString());
}

TEST_F(DeviceTest, OnlySafeAddressesLeaveTheProgram)
{
    Outside& outside = Outside::instance();
    // A market: address passes if it is on this list, which is why the same scheme with another id
    // is refused below.
    outside.setStoreLinks({QStringLiteral("market://details?id=the.game")});
    for (const char* good : {"https://example.com/a?b=c", "http://example.com", "mailto:help@example.com?subject=a%20b",
                             "market://details?id=the.game"})
        EXPECT_TRUE(outside.open(QString::fromLatin1(good))) << good;
    // Refused are other schemes, an address without a scheme, the empty text, schemes with nothing
    // behind them, a space in the host, and a word that looks like a command-line option. Each
    // refusal writes its own log line, so each one has to be announced.
    for (const char* bad : {"market://details?id=another", "file:///etc/passwd", "javascript:alert(1)", "example.com",
                            "", "https://", "mailto:", "https://a b", "--help"}) {
        TestSupport::expectLog(QStringLiteral("may not be opened"));
        EXPECT_FALSE(outside.open(QString::fromLatin1(bad))) << bad;
    }
    // The four good addresses are recorded; the nine refused ones must not be.
    EXPECT_EQ(outside.opened().size(), 4);
}

// A phone stops the timers that frames come from before it tells that the game is left.
TEST_F(DeviceTest, TheGameHearsAtOnceThatItIsLeftAndInTheNextFrameThatThePlayerIsBack)
{
    // Both kinds of news go into one list, so the tests can compare the order between focus and
    // pause.
    struct Listener : Behaviour {
        void onFocusChanged(bool focused) override { heard += focused ? "back" : "left"; }
        void onPauseChanged(bool paused) override { heard += paused ? "paused" : "resumed"; }
        QStringList heard;
    };
    using Events = QWindowSystemInterface;
    // Synchronous delivery handles the change within the call, so what was heard at once can be
    // told from what needed a frame.
    const auto tell = &Events::handleApplicationStateChanged<Events::SynchronousDelivery>;
    QQuickWindow window;
    window.resize(1080, 2160);
    followDevice(&window);
    // Settles the starting state before the listener joins, so its list begins with what the test
    // does.
    tell(Qt::ApplicationActive, false);
    frame();
    // The scene holds the object and game is a plain pointer to it, so the scene is cleared last.
    auto* const game = Scene::instance().add(new Listener, nullptr);
    tell(Qt::ApplicationInactive, false);
    EXPECT_EQ(game->heard, QStringList("left"));
    // "paused" is heard at once. The return to active adds nothing until the next frame, which
    // then tells "resumed" before "back".
    tell(Qt::ApplicationSuspended, false);
    tell(Qt::ApplicationActive, false);
    EXPECT_EQ(game->heard, QStringList({"left", "paused"}));
    frame();
    EXPECT_EQ(game->heard, QStringList({"left", "paused", "resumed", "back"}));

    // What lies over the game keeps it out of focus, whatever else comes and goes.
    game->heard.clear();
    {
        // The sheet counts for as long as it is in scope. The window's own way from inactive to
        // active brings no "resumed" or "back" meanwhile. Both come when the block ends, without
        // another frame.
        const Foreground::Sheet advert(Qt::ApplicationSuspended);
        tell(Qt::ApplicationInactive, false);
        tell(Qt::ApplicationActive, false);
        frame();
        EXPECT_EQ(game->heard, QStringList({"paused", "left"}));
    }
    EXPECT_EQ(game->heard, QStringList({"paused", "left", "resumed", "back"}));
    Scene::instance().clear();
}

TEST_F(DeviceTest, TheProgramEndsAfterTheFrame)
{
    int ended = 0;
    QObject guard;
    // guard cuts the connection when the test ends, since the lambda refers to a local variable.
    // It is declared after ended and so is destroyed before it.
    QObject::connect(qApp, &QCoreApplication::aboutToQuit, &guard, [&] { ++ended; });
    // Two calls within one frame must lead to a single end, and not before the posted work is
    // through.
    MainLoop::instance().post([&] {
        Outside::instance().quit();
        Outside::instance().quit();
        EXPECT_EQ(ended, 0);
    });
    // The frame has to run inside exec(), or there would be no event loop to quit. The timer
    // starts it once the loop turns.
    QTimer::singleShot(0, &guard, [] { frame(); });
    QCoreApplication::exec();
    EXPECT_EQ(ended, 1);
    EXPECT_TRUE(Outside::instance().isQuitting());
}

TEST_F(DeviceTest, PositionsComeInFramesWhileTheyAreAskedFor)
{
    Positioning& positioning = Positioning::instance();
    std::vector<double> latitudes;
    const Subscription subscription =
        positioning.fixes().subscribe([&](const PositionFix& fix) { latitudes.push_back(fix.latitude); });
    // Before start() a move is remembered but not reported.
    positioning.moveTo(1, 2);
    frame();
    EXPECT_TRUE(latitudes.empty());
    // Starting reports nothing by itself; the next frame brings the place set earlier, latitude 1.
    // The order then gives 3.5. With the location off, the move to 5 is not delivered, which
    // leaves 1 and 3.5.
    positioning.start();
    EXPECT_TRUE(latitudes.empty());
    frame();
    EXPECT_EQ(order("device position 3.5 4"), QString());
    frame();
    EXPECT_EQ(order("device location off"), QString());
    positioning.moveTo(5, 5);
    frame();
    EXPECT_EQ(latitudes, (std::vector<double>{1, 3.5}));
    // The service outlives the test, and the callback writes into a local list.
    subscription.dispose();
}

TEST_F(DeviceTest, APermissionRefusedForGoodIsNotAskedForAgain)
{
    Positioning& positioning = Positioning::instance();
    EXPECT_EQ(order("device permission refused"), QString());
    EXPECT_EQ(settled(positioning.askPermission()), PositionPermission::Refused);
    // After a plain refusal the question may be put again, so this new answer is taken. Once it is
    // RefusedForGood, the answer prepared next is no longer looked at.
    positioning.setAnswer(PositionPermission::RefusedForGood);
    EXPECT_EQ(settled(positioning.askPermission()), PositionPermission::RefusedForGood);
    positioning.setAnswer(PositionPermission::Granted);
    EXPECT_EQ(settled(positioning.askPermission()), PositionPermission::RefusedForGood);
    // Sets the permission itself and not the answer to a question, so it also lifts a refusal for
    // good.
    positioning.setPermission(PositionPermission::Granted);
    EXPECT_EQ(settled(positioning.askPermission()), PositionPermission::Granted);
}

TEST_F(DeviceTest, NativeCallsAreAnsweredFromTheTableAndRecorded)
{
    NativeCalls& calls = NativeCalls::instance();
    const QString name = QStringLiteral("a.b.Locale");
    // The records outlive a test, and the count below must start from zero.
    calls.forgetCalls();
    calls.provide(name, QStringLiteral("get"), [](const QVariantList& arguments) {
        if (arguments.isEmpty())
            throw Error(QStringLiteral("no argument"));
        return QVariant(arguments[0].toString() + u'!');
    });
    EXPECT_EQ(calls.call(name, QStringLiteral("get"), {QStringLiteral("en")}).toString(), QStringLiteral("en!"));
    // Both throw, but for different reasons: "get" is in the table and its function throws for
    // want of an argument, while "set" is not in the table.
    EXPECT_THROW(calls.call(name, QStringLiteral("get")), Error);
    EXPECT_THROW(calls.call(name, QStringLiteral("set")), Error);
    // A call counts even if it throws: the one that answered and the one that failed make 2. The
    // unknown "set" is not counted under "get".
    EXPECT_EQ(calls.count(name, QStringLiteral("get")), 2);
    EXPECT_EQ(calls.calls().front().arguments, QVariantList{QStringLiteral("en")});
}

TEST_F(DeviceTest, NativeMessagesReachTheirObjectOnTheMainThread)
{
    NativeMessages& messages = NativeMessages::instance();
    const QString object = QStringLiteral("LocationPlugin");
    const QString method = QStringLiteral("Updated");
    QStringList heard;
    const auto listener = messages.listen(object, method, [&](const QString& text) {
        EXPECT_TRUE(MainLoop::instance().isMainThread());
        heard += text;
        if (text == QStringLiteral("bad"))
            throw Error(QStringLiteral("unreadable"));
    });
    // What the listener throws for "bad" ends in the log and must not keep "good" from being
    // delivered.
    TestSupport::expectLog(QStringLiteral("unreadable"));
    // The thread is joined before any frame runs, so both messages have been sent while the list
    // is still empty. Sending only queues them; the frame delivers them in order.
    std::thread([&] {
        messages.send(object, method, QStringLiteral("bad"));
        messages.send(object, method, QStringLiteral("good"));
    }).join();
    EXPECT_TRUE(heard.isEmpty());
    frame();
    EXPECT_EQ(heard, (QStringList{QStringLiteral("bad"), QStringLiteral("good")}));

    listener.dispose();
    // A message without a listener is no error for the sender; it is reported in the log.
    TestSupport::expectLog(QStringLiteral("Nobody hears"));
    messages.send(object, method, QStringLiteral("late"));
    frame();
    EXPECT_EQ(heard.size(), 2);
}

TEST_F(DeviceTest, ScriptsOrderTheDeviceAbout)
{
    EXPECT_EQ(order("device network off"), QString());
    EXPECT_FALSE(Reachability::instance().isReachable.value());
    EXPECT_NE(order("device network maybe"), QString());
    EXPECT_EQ(order("device margins 100 50"), QString());
    // The order names top and bottom, and QMarginsF takes left, top, right, bottom.
    EXPECT_EQ(ScreenFacts::instance().safeMargins.value(), QMarginsF(0, 100, 0, 50));
    // The fixture's destructor does not touch the margins, so they are put back here.
    ScreenFacts::instance().safeMargins = QMarginsF();
    EXPECT_EQ(order("device shake"), QString());
    // A shake lifts the length above 3, and it passes by itself: 0.3 later the length is exactly 1
    // again.
    EXPECT_GT(Motion::instance().acceleration().length(), 3);
    pass(0.3);
    EXPECT_EQ(Motion::instance().acceleration().length(), 1);

    Platform& platform = Platform::instance();
    EXPECT_TRUE(platform.isEditor() && platform.headless);
    // poseAs() tells whether it knows the name. An unknown one is refused, and reset() leads back
    // to the editor.
    EXPECT_TRUE(platform.poseAs(QStringLiteral("android")) && platform.isAndroid());
    EXPECT_FALSE(platform.poseAs(QStringLiteral("toaster")));
    platform.reset();
    EXPECT_TRUE(platform.isEditor());
}

}  // namespace
