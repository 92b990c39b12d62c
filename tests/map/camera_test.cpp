/*
 * Plays fingers, mouse, wheel and keys against the camera of the map and checks where it ends up.
 * The fixture builds a small scene from QML, and tests then either call the camera or feed the
 * shared Input. Both take effect over frames, so time has to pass before a result is read. Many
 * checks turn a screen point into a place on the ground, move, and ask where that place is on the
 * screen now.
 */
#include "engine/object/scene.h"
#include "engine/ui/input/input.h"
#include "map/camera/quad_camera_movement.h"
#include "tests/support/loop.h"

#include <QQmlComponent>
#include <QQuickWindow>
#include <QtMath>

using Engine::Input;
using Engine::Vector2d;

namespace {

// Latitude is x and longitude is y, here and in the other places of these tests.
constexpr Vector2d PARIS{48.8584, 2.2945};
constexpr QPointF MIDDLE{540, 960};

class CameraTest : public TestSupport::LoopTest {
protected:
    CameraTest()
    {
        window.resize(1080, 1920);
        window.contentItem()->setSize({1080, 1920});
        Engine::Scene::instance().setStage(window.contentItem());
        // The panel covers the first tenth of the height, 192 of 1920 pixels. Gestures meant for
        // the map have to start outside it.
        layout.setData("import Engine.Map\nimport Engine.Ui\nimport Map\n"
                       "Canvas { MapView { id: town; stretch: true } Camera { id: eye }\n"
                       "QuadCameraMovement { map: town; camera: eye }\n"
                       "Panel { anchorMin: \"0,0\"; anchorMax: \"1,0.1\"; margin: 0 } }",
                       QUrl());
        // The stage must be set before this copy. The scene owns the camera, so the pointer is
        // good until clear().
        camera = Engine::Scene::instance().copy(&layout, nullptr)->getBelow<Map::QuadCameraMovement>();
        camera->map->initialize(PARIS, 16);
        frame();
    }
    // The scene goes first, while the window it stands on still exists. Input is shared by the
    // tests, so pointers and keys left down are forgotten too.
    ~CameraTest() override
    {
        Engine::Scene::instance().clear();
        Engine::Scene::instance().setStage(nullptr);
        input.clear();
    }

    void flyTo(float zoom, float yaw = 0, bool lock = false, Vector2d place = PARIS)
    {
        camera->SetLocationZoomRotation(place, zoom, {0, yaw, 0}, lock);
        // A little more than the one second that a flight takes, so the camera has arrived on
        // return.
        pass(1.1);
    }
    void drag(QPointF from, QPointF to, int pointer = 0)
    {
        input.press(from, pointer);
        frame();
        // Eight steps with a frame after each, as a finger would move; a single jump would hide
        // errors that add up from frame to frame. The time after the release lets the movement
        // settle.
        for (int step = 1; step <= 8; ++step) {
            input.move(from + (to - from) * step / 8, pointer);
            frame();
        }
        input.release(to, pointer);
        pass(0.5);
    }
    // One finger rests in the middle; the other goes through these distances and angles from it.
    void twoFingers(std::initializer_list<std::pair<double, double>> way)
    {
        // Turns a distance in pixels and an angle in degrees into a point around the middle.
        const auto at = [](const std::pair<double, double>& step) {
            return MIDDLE
                   + step.first
                         * QPointF(std::cos(qDegreesToRadians(step.second)), std::sin(qDegreesToRadians(step.second)));
        };
        input.press(MIDDLE, 0);
        // The second finger lands on the first step, so the first move changes nothing and the
        // gesture begins with the second step.
        input.press(at(*way.begin()), 1);
        for (const auto& step : way) {
            input.move(at(step), 1);
            frame();
        }
        input.release(at(*std::rbegin(way)), 1);
        input.release(MIDDLE, 0);
        pass(0.5);
    }
    // The opposite of screenOf(). The point has to meet the ground, since the result of toPlane()
    // is used unchecked.
    Vector2d groundAt(QPointF screen) const { return camera->map->toGeo(*camera->camera->lens().toPlane(screen)); }
    QPointF screenOf(Vector2d place) const
    {
        return camera->camera->lens().toScreen(camera->map->toWorld(place)).toPointF();
    }
    float yaw() const { return camera->GetCameraRotation().y(); }

    QQuickWindow window;
    QQmlComponent layout{Engine::Scene::instance().qmlEngine()};
    Input& input = Input::instance();
    Map::QuadCameraMovement* camera = nullptr;
};

TEST_F(CameraTest, theGroundStaysUnderTheFingerAndTheMouse)
{
    // Seen from straight above, tilted, tilted and turned, and from far away: the held place must
    // stay within a pixel in each view.
    for (const auto& [zoom, turn] : {std::pair{16.f, 0.f}, {17.5f, 0.f}, {19.f, 130.f}, {6.f, 0.f}}) {
        for (const int pointer : {0, int(Input::Mouse)}) {
            flyTo(zoom, turn);
            const Vector2d held = groundAt({300, 700});
            drag({300, 700}, {800, 1500}, pointer);
            EXPECT_LT(QLineF(screenOf(held), {800, 1500}).length(), 1) << zoom << " " << pointer;
        }
    }
}

TEST_F(CameraTest, itTiltsWithTheZoomAndKeepsItsLimits)
{
    // 0 and 30 are held to the limits 2 and 22. The view is straight down at 16.5, has tilted to
    // 65 degrees at 17, and 3D is on at 17.2 but not yet at 17.
    const struct {
        float asked, zoom, pitch;
        bool is3d;
    } cases[] = {
        {0, 2, 90, false}, {16.5, 16.5, 90, false}, {17, 17, 65, false}, {17.2f, 17.2f, 55, true}, {30, 22, 40, true}};
    for (const auto& [asked, zoom, pitch, is3d] : cases) {
        flyTo(asked);
        EXPECT_FLOAT_EQ(camera->GetCameraZoom(), zoom);
        EXPECT_NEAR(camera->GetCameraRotation().x(), pitch, 0.01);
        EXPECT_EQ(camera->Is3DEnabled(), is3d) << zoom;
    }
    // The drag pulls the map eastwards from 179.9 degrees. The centre has to stop at the edge and
    // not come out at the other side with a negative longitude.
    flyTo(10, 0, false, {10, 179.9});
    drag({900, 960}, {100, 960});
    EXPECT_GT(camera->GetCameraCoordinates().y, 179) << "went beyond the date line";
}

TEST_F(CameraTest, aLockedCameraCirclesItsPlace)
{
    camera->CenterAndLockOnLocation(PARIS, true);
    pass(0.5);
    EXPECT_FLOAT_EQ(camera->GetCameraZoom(), 17.5);
    // From right of the middle to below it is a quarter of a circle, hence the yaw of 90.
    drag(MIDDLE + QPointF(300, 0), MIDDLE + QPointF(0, 300));
    EXPECT_EQ(camera->GetCameraCoordinates(), PARIS);
    EXPECT_NEAR(yaw(), 90, 0.1);
    EXPECT_TRUE(camera->LockedOnCenter());
    // Passing 5 pixels beside the middle, the finger's angle swings by almost 180 degrees within a
    // few frames. That swing must not turn the map; what remains is a few degrees.
    for (const double beside : {-5, 5}) {
        drag(MIDDLE + QPointF(beside, 500), MIDDLE + QPointF(beside, -500));
        EXPECT_NEAR(yaw(), 90, 10) << "half a turn on the way through the middle";
    }
}

TEST_F(CameraTest, theLockIsLostInFourWays)
{
    // A move without a lock; a flight that asks for one at 17.4, just under the 17.5 where it
    // holds; a turn of the wheel; and a flag set by hand during a flight to 16.9.
    const std::function<void()> ways[] = {[&] { camera->CenterOnLocation(PARIS, false); },
                                          [&] { flyTo(17.4f, 0, true); },
                                          [&] {
                                              input.wheel(MIDDLE, {0, -1});
                                          },
                                          [&] {
                                              camera->CenterOnLocation(PARIS, false, 16.9f);
                                              camera->IsLockOnPosition = true;
                                          }};
    for (const auto& way : ways) {
        // Locks again before each way, and the ASSERT makes sure there is a lock to lose.
        flyTo(17.5, 0, true);
        ASSERT_TRUE(camera->IsLockOnPosition.value());
        way();
        pass(0.5);
        EXPECT_FALSE(camera->IsLockOnPosition.value()) << &way - ways;
    }
}

TEST_F(CameraTest, whatTwoFingersDoFirstDecidesWhetherTheyTurnTheMap)
{
    // The distance grows first, so the later 40 degrees are ignored. 100 pixels more make a
    // quarter of a zoom step.
    twoFingers({{200, 0}, {300, 0}, {300, 40}});
    EXPECT_NEAR(camera->GetCameraZoom(), 16.25, 0.001);
    EXPECT_NEAR(yaw(), 0, 0.001);
    // Here the angle changes first, so the map turns by the full 40 degrees, the first 10
    // included. Zooming still works: 100 pixels less take the quarter back.
    twoFingers({{200, 0}, {200, 10}, {200, 40}, {100, 40}});
    EXPECT_NEAR(camera->GetCameraZoom(), 16, 0.001);
    EXPECT_NEAR(yaw(), 40, 0.01);
}

TEST_F(CameraTest, aFlightTakesItsTimeAndTheShorterWayRound)
{
    flyTo(17, 350);
    camera->SetLocationZoomRotation(PARIS, 2, {0, 10, 0}, false);
    pass(0.5);
    // Half of the way from 17 to 2. The yaw goes from 350 to 10 through 360, so halfway it is 0;
    // the long way round would show 180.
    EXPECT_NEAR(camera->GetCameraZoom(), 9.5, 0.01);
    EXPECT_NEAR(std::remainder(yaw(), 360), 0, 0.1);
    pass(0.55);
    EXPECT_FLOAT_EQ(camera->GetCameraZoom(), 2);
}

TEST_F(CameraTest, acrossTheDateLineItIsAStep)
{
    flyTo(18, 0, true, {-16.8, 179.9995});
    // The two places are 0.001 degrees apart, but their longitudes differ by 359.999. A flight
    // between the numbers would cross the whole map, and a position published on that way fails
    // here.
    const auto noEuropeOnTheWay = camera->MapLocation.subscribe(
        [](const Map::MovementParams& at) { EXPECT_GT(std::abs(at.Coordinates.y), 179.99); });
    camera->FollowLocation({-16.8, -179.9995});
    pass(0.5);
    EXPECT_EQ(camera->map->centre(), (Vector2d{-16.8, -179.9995}));
    camera->CenterOnLocation({-16.8, 179.9995}, true);
    pass(0.5);
    EXPECT_EQ(camera->map->centre(), (Vector2d{-16.8, 179.9995}));
}

TEST_F(CameraTest, twoTapsZoomInByOneStepAroundTheirPlaceAtAnyFrameRate)
{
    constexpr QPointF FINGER{800, 1400};
    for (const int rate : {30, 60, 120}) {
        flyTo(16.75);
        const Vector2d place = groundAt(FINGER);
        // Plays the same time in frames of the given rate: 0.1 seconds are 3, 6 or 12 frames.
        const auto run = [rate](double seconds) {
            for (int i = 0; i < qRound(seconds * rate); ++i)
                frame(1.0 / rate);
        };
        for (int tap = 0; tap < 2; ++tap) {
            // Checked before the second tap too: one tap alone must not zoom.
            EXPECT_FLOAT_EQ(camera->GetCameraZoom(), 16.75);
            input.press(FINGER, 0);
            run(0.1);
            // A finger is never quite still; two pixels must still count as a tap.
            input.move(FINGER + QPointF(2, 0), 0);
            run(0.1);
            input.release(FINGER + QPointF(2, 0), 0);
            run(0.1);
        }
        run(0.2);
        // One step is half a zoom level. It passes 17, where the view tilts, so the place under
        // the finger is allowed 5 pixels here and not 1.
        EXPECT_FLOAT_EQ(camera->GetCameraZoom(), 17.25) << rate;
        EXPECT_LT(QLineF(screenOf(place), FINGER).length(), 5) << rate;
    }
    EXPECT_TRUE(camera->MapTappedGeoPos.hasValue());
}

TEST_F(CameraTest, quickSwipesOnlyMoveTheMap)
{
    for (const int pointer : {0, int(Input::Mouse)}) {
        // Without a pause the swipes follow each other as fast as taps do, but must not be taken
        // for a double tap.
        for (const double pause : {0.1, 0.0}) {
            flyTo(16);
            const Vector2d held = groundAt({300, 700});
            for (int swipe = 0; swipe < 3; ++swipe) {
                input.press({300, 700}, pointer);
                frame();
                input.move({400, 900}, pointer);
                frame();
                input.release({400, 900}, pointer);
                pass(pause);
            }
            pass(0.5);
            EXPECT_FLOAT_EQ(camera->GetCameraZoom(), 16) << pointer << " " << pause;
            // Three swipes of (100, 200) take the place from (300, 700) to (600, 1300); a lost or
            // doubled one would show.
            EXPECT_LT(QLineF(screenOf(held), {600, 1300}).length(), 1) << pointer << " " << pause;
        }
    }
}

TEST_F(CameraTest, aPlaceThatIsFollowedLeavesTheMapInThePlayersHand)
{
    flyTo(18, 0, true);
    const auto walked = [](int steps) { return Vector2d(PARIS.x + 1e-5 * steps, PARIS.y); };
    input.press(MIDDLE + QPointF(300, 0), 0);
    // The finger circles by one degree a frame while the followed place moves at frames 20, 40 and
    // 60. A frame lost to following would leave the yaw short of 60.
    for (int i = 1; i <= 60; ++i) {
        if (i % 20 == 0)
            camera->FollowLocation(walked(i / 20));
        input.move(MIDDLE + 300 * QPointF(std::cos(qDegreesToRadians(i * 1.0)), std::sin(qDegreesToRadians(i * 1.0))),
                   0);
        frame();
    }
    EXPECT_NEAR(yaw(), 60, 0.5) << "each frame of the finger counts";
    input.release(MIDDLE, 0);
    pass(0.3);
    EXPECT_EQ(camera->GetCameraCoordinates(), walked(3));
    EXPECT_TRUE(camera->LockedOnCenter());
}

TEST_F(CameraTest, aFingerThatMovesEndsAFlight)
{
    const Vector2d away(PARIS.x + 0.02, PARIS.y);
    camera->CenterOnLocation(away, false);
    frame();
    // A tap during the flight lets it go on to its end.
    input.tap(MIDDLE, 0);
    pass(0.5);
    EXPECT_EQ(camera->GetCameraCoordinates(), away) << "a tap doesn't";
    camera->CenterAndLockOnLocation(PARIS, false);
    frame();
    input.press({300, 700}, 0);
    frame();
    input.move({300, 760}, 0);
    frame();
    // Taken after the first move, which has ended the flight; from here on the ground must stay
    // under the finger.
    const Vector2d held = groundAt({300, 760});
    input.move({500, 1200}, 0);
    frame();
    EXPECT_LT(QLineF(screenOf(held), {500, 1200}).length(), 1);
    input.release({500, 1200}, 0);
    pass(1);
    EXPECT_FALSE(camera->IsLockOnPosition.value());
    EXPECT_NE(camera->GetCameraCoordinates(), PARIS);
}

TEST_F(CameraTest, theInterfaceAndTheArrowKeysLeaveItAlone)
{
    // Both the drag and the wheel start on the panel, and the drag belongs to it even after
    // leaving it.
    drag({540, 100}, {540, 900});
    input.wheel({540, 100}, {0, 1});
    input.pressKey(Qt::Key_Up);
    pass(0.2);
    EXPECT_EQ(camera->GetCameraCoordinates(), PARIS);
    EXPECT_FLOAT_EQ(camera->GetCameraZoom(), 16);
    input.pressKey(Qt::Key_W);
    pass(0.2);
    const Vector2d moved = camera->GetCameraCoordinates();
    EXPECT_GT(moved.x, PARIS.x);

    QQmlComponent popup(Engine::Scene::instance().qmlEngine());
    // A canvas above the map that fills the screen: while it is open, keys must not reach the
    // camera.
    popup.setData("import Engine.Ui\nCanvas { order: 1; Panel { stretch: true } }", QUrl());
    Engine::Scene::instance().copy(&popup, nullptr);
    input.pressKey(Qt::Key_E);
    pass(0.2);
    EXPECT_EQ(camera->GetCameraCoordinates(), moved);
    EXPECT_FLOAT_EQ(camera->GetCameraZoom(), 16);
}

}  // namespace
