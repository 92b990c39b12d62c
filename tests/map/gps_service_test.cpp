/*
 * Checks how the location services turn permissions, receiver errors, focus and movement into
 * responses for their subscribers. A test changes the state of the Positioning, Scene or Input
 * singleton, lets the loop run with pass(), and compares the words collected from the service's
 * responses. Reading those words with said() also empties them, so an expectation covers what came
 * since the previous reading. The phone tests first choose a platform through begin(), because the
 * same refusal is reported differently on Android and iOS.
 */
#include "engine/device/platform.h"
#include "engine/device/positioning.h"
#include "engine/object/scene.h"
#include "engine/text/enum_names.h"
#include "engine/ui/input/input.h"
#include "map/location/gps_mock_service.h"
#include "map/location/gps_mock_service_helper.h"
#include "map/location/gps_service.h"
#include "tests/support/log.h"
#include "tests/support/loop.h"

#include <QGeoPositionInfoSource>

using Engine::PositionPermission;
using Engine::Positioning;
using Game::ResponseError;

namespace {

class PositionTest : public TestSupport::LoopTest {
protected:
    ~PositionTest() override
    {
        // These singletons outlive the fixture. Without the resets, lost focus, a held key, a
        // moved position or a posed platform would carry over into the next test.
        Engine::Scene::instance().clear();
        Engine::Scene::instance().setFocused(true);
        Engine::Input::instance().clear();
        Positioning::instance().reset();
        Engine::Platform::instance().reset();
    }
    // What a service said since the last call: errors, and latitudes of good positions.
    QString said() { return std::exchange(words, {}).join(u' '); }
    // Good positions are recorded by latitude alone, so the tests change the latitude to tell one
    // report from another. QString::number keeps six significant digits: 48.85831 is recorded as
    // 48.8583.
    void listenTo(Game::IGPSService& service)
    {
        service.GpsResponse()
            .subscribe([this](const Game::GPSResponsePtr& response) {
                if (response)
                    words += response->HasNoErrors() ? QString::number(response->Coordinates.Latitude)
                                                     : Engine::enumName(response->Error);
            })
            .until(&owner);
    }
    // Bounds the subscription made in listenTo, whose callback captures this.
    Engine::Owner owner;
    QStringList words;
};

class PhonePositionTest : public PositionTest {
protected:
    void begin(const char* platform)
    {
        // The service was built together with the fixture, so the platform has to be posed here,
        // before a test makes its first call on it.
        Engine::Platform::instance().poseAs(QString::fromLatin1(platform));
        listenTo(service);
    }
    static void focus(bool focused) { Engine::Scene::instance().setFocused(focused); }
    Map::GPSService service;
};

TEST_F(PhonePositionTest, ARefusalIsAskedForAgainAndOneForGoodIsLeftToTheSettings)
{
    begin("android");
    Positioning::instance().moveTo(10, 20);
    Positioning::instance().setAnswer(PositionPermission::Refused);
    service.StartLocationUpdate();
    // A second start while the first question is still open must not produce a second report,
    // hence the single word expected below.
    service.StartLocationUpdate();
    pass(0.1);
    EXPECT_EQ(said(), QStringLiteral("PermissionPostponed"));
    Positioning::instance().setAnswer(PositionPermission::RefusedForGood);
    service.CheckPermissions();
    pass(0.1);
    EXPECT_EQ(said(), QStringLiteral("PermissionDenied"));

    service.OpenSettings();
    EXPECT_EQ(Positioning::instance().settingsOpened(), 1);
    // Losing and regaining focus plays the trip to the settings. The permission changes in
    // between, and the return alone must make the service look again, with no new start.
    focus(false);
    Positioning::instance().setPermission(PositionPermission::Granted);
    focus(true);
    pass(0.1);
    EXPECT_EQ(said(), QStringLiteral("10"));

    focus(false);
    // A move made while the application is out of focus stays unreported until the focus returns.
    Positioning::instance().moveTo(11, 20);
    pass(0.1);
    EXPECT_EQ(said(), QString());
    focus(true);
    pass(0.1);
    EXPECT_EQ(said(), QStringLiteral("11"));
}

TEST_F(PhonePositionTest, ASwitchedOffReceiverIsToldWithoutAQuestion)
{
    begin("android");
    TestSupport::expectLog(QStringLiteral("GPSService: CheckPermissions LocationDisabled"));
    Positioning::instance().isEnabled = false;
    service.StartLocationUpdate();
    // Read without a pass(): the report must come from within StartLocationUpdate itself.
    EXPECT_EQ(said(), QStringLiteral("LocationDisabled"));
    EXPECT_EQ(Positioning::instance().permission(), PositionPermission::NotAsked);
    Positioning::instance().isEnabled = true;
    // Switching the receiver on is enough to have the question asked and granted; no second start
    // is made.
    pass(0.1);
    EXPECT_EQ(Positioning::instance().permission(), PositionPermission::Granted);
    Positioning::instance().report({12, 20, QStringLiteral("toy"), true});
    pass(0.1);
    // Whatever came since the receiver was switched on is still in the words, so just the end is
    // compared. The flagged position is reported as an error, yet its coordinates stay readable
    // through GetLocation.
    EXPECT_TRUE(said().endsWith(QStringLiteral("LocationMocked")));
    EXPECT_EQ(service.GetLocation()->Coordinates, Core::Coordinates(12, 20));
}

TEST_F(PhonePositionTest, WhereTheSystemAsksByItselfItsAnswerCounts)
{
    begin("ios");
    Positioning::instance().moveTo(10, 20);
    Positioning::instance().setAnswer(PositionPermission::Refused);
    service.StartLocationUpdate();
    pass(0.1);
    // One refusal is already PermissionDenied here, where Android first says PermissionPostponed.
    // A later start still picks up a changed answer.
    EXPECT_EQ(said(), QStringLiteral("PermissionDenied"));
    Positioning::instance().setAnswer(PositionPermission::Granted);
    service.StartLocationUpdate();
    pass(0.1);
    EXPECT_EQ(said(), QStringLiteral("10"));
}

// The phone's receiver as Qt offers it.
class Receiver : public QGeoPositionInfoSource {
public:
    Receiver() : QGeoPositionInfoSource(nullptr) {}
    // Qt counts a position as valid when both its coordinate and its time are, so a fixed time is
    // supplied. A NaN latitude then makes the position invalid for that reason alone.
    void find(double latitude) { Q_EMIT positionUpdated({{latitude, 20}, QDateTime::fromSecsSinceEpoch(1)}); }
    void startUpdates() override
    {
        // Refused attempts are counted too, which lets a test see how often the user was asked.
        ++starts;
        isOn = !isRefused;
        if (isOn)
            return;
        // The system's question takes the focus, and the answer comes with it.
        Engine::MainLoop::instance().post([] { Engine::Scene::instance().setFocused(false); });
        // Both focus changes are posted, so they reach the service after the error emitted below,
        // as a return from the system's dialog.
        Engine::MainLoop::instance().post([] { Engine::Scene::instance().setFocused(true); });
        Q_EMIT errorOccurred(AccessError);
    }
    void stopUpdates() override { isOn = false; }
    void requestUpdate(int) override {}
    QGeoPositionInfo lastKnownPosition(bool) const override { return {}; }
    PositioningMethods supportedPositioningMethods() const override { return AllPositioningMethods; }
    int minimumUpdateInterval() const override { return 0; }
    Error error() const override { return isRefused ? AccessError : NoError; }
    bool isOn = false;
    bool isRefused = false;
    int starts = 0;
};

TEST_F(PhonePositionTest, WhoeverRefusesIsAskedAgainOnlyWhenHeWantsTo)
{
    auto* const receiver = new Receiver;
    receiver->isRefused = true;
    Positioning::instance().follow(receiver);
    begin("android");
    service.StartLocationUpdate();
    pass(5);
    // The dialog's own focus change must not count as a return from the settings. Otherwise the
    // service would ask again, be refused again, and go on in a circle during these five seconds.
    EXPECT_EQ(receiver->starts, 1);
    EXPECT_EQ(said(), QStringLiteral("PermissionPostponed"));
    service.CheckPermissions();
    pass(5);
    EXPECT_EQ(receiver->starts, 2);
    EXPECT_EQ(said(), QStringLiteral("PermissionDenied")) << "from here on only the settings help";

    service.OpenSettings();
    receiver->isRefused = false;
    focus(false);
    focus(true);
    pass(0.1);
    receiver->find(10);
    pass(0.1);
    EXPECT_TRUE(said().endsWith(QStringLiteral("10")));
}

TEST_F(PhonePositionTest, APhoneFollowsItsReceiverThroughRefusalAndSwitch)
{
    auto* const receiver = new Receiver;
    Positioning::instance().follow(receiver);
    begin("android");
    // Lets the loop deliver what is pending, then drains the words, so each step is judged
    // separately.
    const auto next = [this] {
        pass(0.1);
        return said();
    };
    service.StartLocationUpdate();
    EXPECT_EQ(next(), QStringLiteral("LocationNull")) << "the set place is not the phone's";
    Q_EMIT receiver->errorOccurred(Receiver::AccessError);
    EXPECT_EQ(next(), QStringLiteral("PermissionPostponed"));
    EXPECT_FALSE(receiver->isOn);
    service.StartLocationUpdate();
    // Drops whatever the restart reported; the next comparison must start from an empty list.
    next();
    EXPECT_TRUE(receiver->isOn);

    // The invalid position must vanish without a word, leaving 10 as the sole report.
    receiver->find(qQNaN());
    receiver->find(10);
    EXPECT_EQ(next(), QStringLiteral("10"));
    Q_EMIT receiver->errorOccurred(Receiver::ClosedError);
    EXPECT_EQ(next(), QStringLiteral("LocationDisabled"));
    // A fresh position is enough to end the disabled state.
    receiver->find(11);
    EXPECT_EQ(next(), QStringLiteral("11"));
    focus(false);
    EXPECT_FALSE(receiver->isOn);
}

TEST_F(PhonePositionTest, APhoneWithoutAReceiverHasNoPosition)
{
    // A missing receiver is treated like one that is switched off, and GetLocation still returns
    // an object, one that carries an error.
    Positioning::instance().follow(nullptr);
    begin("android");
    TestSupport::expectLog(QStringLiteral("GPSService: CheckPermissions LocationDisabled"));
    service.StartLocationUpdate();
    pass(0.1);
    EXPECT_FALSE(service.GetLocation()->HasNoErrors());
}

TEST_F(PositionTest, ADesktopStandsWhereItWasSetAndWalksByItsArrowKeys)
{
    Map::GPSMockService service;
    listenTo(service);
    // Subscribing is enough to hear the present place; updates have not been started yet.
    EXPECT_EQ(said(), QStringLiteral("48.8583"));
    service.StartLocationUpdate();
    service.StartLocationUpdate();
    pass(10.1);
    // Ten seconds of standing still after two starts give one report, so an unchanged place is not
    // repeated.
    EXPECT_EQ(said(), QStringLiteral("48.8583"));
    Positioning::instance().moveTo(50, 8);
    pass(1.1);
    EXPECT_EQ(said(), QStringLiteral("50"));

    Engine::Input::instance().pressKey(Qt::Key_Up);
    pass(3);
    Engine::Input::instance().releaseKey(Qt::Key_Up);
    // Leaves time for the place reached at release to be reported before the distance is measured.
    pass(1.1);
    const double metres = Core::distanceCoordinates({50, 8}, service.GetLocation()->Coordinates);
    EXPECT_NEAR(metres, 3 * Map::GPSMockServiceHelper::METRES_A_SECOND, 3);
    // The walk and the wait take 4.1 seconds together, so four reports at most means about one a
    // second, however smoothly the place changes.
    EXPECT_LE(words.size(), 4);
}

}  // namespace
