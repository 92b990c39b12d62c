/*
 * Checks how objects in world space reach the screen and the pointer: what the camera sees, where
 * it lands, what a ray through a pixel meets and which presses become clicks. The fixture supplies
 * the stage and the camera, and place() makes square objects whose visibility signals are gathered
 * in told. What is seen and where it is drawn is settled by frame(), so tests change something,
 * run a frame and compare, and taken() empties the record between steps. Two map tests cover
 * projection and the buildings that a collider touches.
 */
#include "engine/map/camera.h"
#include "engine/map/collider.h"
#include "engine/map/map_view.h"
#include "engine/map/tile_mesh.h"
#include "engine/map/vector_tile.h"
#include "engine/map/world.h"
#include "engine/map/world_place.h"
#include "engine/object/scene.h"
#include "engine/ui/input/button.h"
#include "engine/ui/input/hit_test.h"
#include "engine/ui/input/input.h"
#include "engine/ui/look/panel.h"
#include "sandbox/town/town_tile.h"
#include "tests/support/loop.h"

using namespace Engine;

namespace {

// A camera 600 units above the origin, looking straight down on a screen of 1080 x 1920.
class WorldTest : public TestSupport::LoopTest {
protected:
    WorldTest()
    {
        stage.setSize({1080, 1920});
        Scene::instance().setStage(&stage);
        camera = Scene::instance().add(new Camera, nullptr);
        camera->setFieldOfView(40);
        camera->transform.setLocalEuler({90, 0, 0});
        camera->transform.setLocalPosition({0, 600, 0});
    }
    // Scene and Input are singletons that outlive the fixture, so they have to let go of stage,
    // and of the objects whose signals write into told, before those members are destroyed.
    ~WorldTest() override
    {
        Scene::instance().clear();
        Scene::instance().setStage(nullptr);
        Input::instance().clear();
    }

    WorldPlace* place(const QVector3D& at)
    {
        auto* const made = new WorldPlace;
        made->setSizeDelta({100, 100});
        made->transform.setPosition(at);
        made->becameVisible.add([this, made] { told.emplace_back(made, true); });
        made->becameInvisible.add([this, made] { told.emplace_back(made, false); });
        return Scene::instance().add(made, nullptr);
    }
    using Told = std::vector<std::pair<WorldPlace*, bool>>;
    Told taken() { return std::exchange(told, {}); }

    QQuickItem stage;
    Camera* camera = nullptr;
    Told told;
};

// At about 4.4 pixels a unit, half the screen's width of 540 pixels spans about 123 units of
// ground, so x = 900 is far out of view while x = 50 is well within it.
constexpr QVector3D Outside(900, 0, 0);

TEST_F(WorldTest, TellsOnlyChangesOfWhatIsSeen)
{
    WorldPlace* const near = place({0, 0, 0});
    WorldPlace* const far = place(Outside);
    EXPECT_EQ(taken(), Told()) << "nothing inside activation";
    frame();
    EXPECT_EQ(taken(), (Told{{near, true}})) << "a new one counts as unseen";
    frame();
    EXPECT_EQ(taken(), Told());

    near->transform.setPosition(Outside);
    far->transform.setPosition({50, 0, 50});
    frame();
    EXPECT_EQ(taken(), (Told{{near, false}, {far, true}}));

    // Without a camera nothing is drawn, and nobody loses or gains a thing.
    camera->setOn(false);
    far->transform.setPosition(Outside);
    frame();
    EXPECT_EQ(taken(), Told());
    EXPECT_FALSE(far->isVisible());
    camera->setOn(true);
    frame();
    // far moved while the camera was off, so its loss is told late, but once. near had been told
    // as lost before and is not repeated.
    EXPECT_EQ(taken(), (Told{{far, false}}));
}

TEST_F(WorldTest, ObjectsCanBeHiddenMovedAndShownAgain)
{
    WorldPlace* const pin = place({0, 0, 0});
    for (int round = 0; round < 3; ++round) {
        frame();
        EXPECT_EQ(taken(), (Told{{pin, true}}));
        // Hiding the object tells nothing, unlike leaving the view, yet it forgets that the object
        // was seen: the next round expects becameVisible again.
        pin->setActive(false);
        frame();
        EXPECT_EQ(taken(), Told());
        pin->transform.setPosition({10.f * float(round), 0, 0});
        pin->setActive(true);
        EXPECT_FALSE(pin->isVisible()) << "not shown where it was before";
    }
}

TEST_F(WorldTest, PlacesObjectsWhereTheCameraSeesThem)
{
    WorldPlace* const low = place({50, 0, 0});
    WorldPlace* const high = place({50, 300, 0});
    frame();
    // The pivot is the middle. 960 pixels above the middle of the screen lie 600 * tan(20 degrees) units away.
    const double pixels = 960 / 218.382;
    // A QQuickItem scales about its centre by default, so x() + 50 is the middle of the 100 wide
    // item whatever its scale. Here that is 540 + 50 * 4.396, about 760.
    EXPECT_NEAR(low->x() + 50, 540 + 50 * pixels, 0.5);
    EXPECT_NEAR(low->y() + 50, 960, 0.5);
    EXPECT_NEAR(low->scale(), pixels / low->unitsPerWorldUnit(), 0.01);
    // At height 300 the object is 300 units from the camera instead of 600, so its offset from the
    // middle and its scale both double.
    EXPECT_NEAR(high->x() + 50, 540 + 100 * pixels, 0.5);
    EXPECT_NEAR(high->scale(), 2 * low->scale(), 0.01);
    EXPECT_GT(high->z(), low->z()) << "nearer ones over farther ones";
    low->setOrder(1);
    frame();
    EXPECT_GT(low->z(), high->z());
}

TEST_F(WorldTest, ARayMeetsTheNearestColliderOrTheGround)
{
    // A ray that meets no collider still gives a hit, on the ground, so a filled optional does not
    // mean that there is a collider to use.
    const auto ground = World::instance().hitAt({540, 960});
    ASSERT_TRUE(ground);
    EXPECT_EQ(ground->collider, nullptr);
    EXPECT_NEAR(ground->distance, 600, 0.1);

    Collider* boxes[2];
    for (int i = 0; i < 2; ++i) {
        boxes[i] = new Collider;
        boxes[i]->setShape(BoxShape{{0, 0, 0}, {4, 4, 4}});
        // Both boxes lie on the same ray, at heights 0 and 50. The upper one is met first, at 50 +
        // 4 / 2 = 52, since BoxShape takes full edge lengths.
        place({0, 50.f * float(i), 0})->addComponent(boxes[i]);
    }
    const auto hit = World::instance().hitAt({540, 960});
    ASSERT_TRUE(hit);
    EXPECT_EQ(hit->collider, boxes[1]);
    EXPECT_NEAR(hit->point.y(), 52, 0.1);
    boxes[1]->setOn(false);
    EXPECT_EQ(World::instance().hitAt({540, 960})->collider, boxes[0]);
}

TEST_F(WorldTest, OfPicturesThatOverlapTheOneDrawnOnTopIsMet)
{
    // Tilted to 50 degrees, the camera looks at the ground 600 / tan(50 degrees), about 503 units
    // ahead, so the places move to z = 500 to stay in view.
    for (const float pitch : {90.f, 50.f}) {
        camera->transform.setLocalEuler({pitch, 0, 0});
        const float south = pitch < 90 ? 500 : 0;
        WorldPlace* places[3];
        Collider* pictures[3];
        // (i + 1) % 3 gives offsets of 5, 10 and 0 for the places 0, 1 and 2. Age and drawing
        // order therefore differ, and a result that merely followed age would fail.
        for (int i = 0; i < 3; ++i) {
            // The middle one is the oldest.
            places[i] = place({0, 0, south + 5 * float((i + 1) % 3)});
            pictures[i] = new Collider;
            places[i]->addComponent(pictures[i]);
        }
        frame();
        EXPECT_GT(places[2]->z(), places[0]->z()) << "the southern ones over the northern ones, at " << pitch;
        EXPECT_GT(places[0]->z(), places[1]->z()) << pitch;
        const QPointF middle = places[0]->mapToScene({50, 50});
        // mapToScene counts y downward from the top while hitAt counts it upward from the bottom,
        // hence the flip.
        const auto hit = [&] { return World::instance().hitAt({middle.x(), stage.height() - middle.y()}); };
        ASSERT_TRUE(hit());
        EXPECT_EQ(hit()->collider, pictures[2]) << pitch;
        pictures[2]->yields = true;
        EXPECT_EQ(hit()->collider, pictures[0]) << pitch;
        for (WorldPlace* const one : places)
            one->setActive(false);
    }
}

TEST_F(WorldTest, AClickIsAPressAndAReleaseOnTheSameObjectWithoutADrag)
{
    WorldPlace* const pin = place({0, 0, 0});
    auto* const collider = new Collider;  // the area of the picture
    pin->addComponent(collider);
    int clicks = 0;
    collider->clicked.add([&] { ++clicks; });
    frame();
    // The first case moves by about 5 pixels and still clicks. The third moves by 40 and does not,
    // although both of its ends lie on the object.
    const struct {
        const char* what;
        QPointF press;
        QPointF release;
        int clicks;
    } cases[] = {
        {"on it", {540, 960}, {545, 962}, 1},
        {"beside it", {300, 300}, {300, 300}, 0},
        {"dragged within it", {520, 960}, {560, 960}, 0},
        {"pressed elsewhere", {300, 960}, {540, 960}, 0},
    };
    for (const auto& one : cases) {
        clicks = 0;
        Input::instance().press(one.press);
        frame();
        Input::instance().move(one.release);
        frame();
        Input::instance().release(one.release);
        frame();
        EXPECT_EQ(clicks, one.clicks) << one.what;
    }
}

TEST_F(WorldTest, TheMapIsSetUpOnceAndLeadsFromTheEarthToTheWorldAndBack)
{
    auto* const map = Scene::instance().add(new MapView, nullptr);
    int told = 0;
    map->initialized.add([&] { ++told; });
    map->initialize({48.85831, 2.294475}, 16);
    map->initialize({0, 0}, 3);
    EXPECT_EQ(told, 1);
    EXPECT_EQ(map->centre(), (Vector2d{48.85831, 2.294475}));
    EXPECT_EQ(map->wholeZoom(), 16);

    const Vector2d tower{48.8600, 2.2900};
    // The point lies north and west of the centre, so the signs show the axes: x grows eastward, z
    // grows northward, and the ground is at y = 0.
    const QVector3D near = map->toWorld(tower);
    EXPECT_LT(near.x(), 0);
    EXPECT_GT(near.z(), 0);
    EXPECT_EQ(near.y(), 0);
    const Vector2d back = map->toGeo(near);
    EXPECT_NEAR(back.x, tower.x, 1e-7);
    EXPECT_NEAR(back.y, tower.y, 1e-7);
    // One zoom doubles the world; the centre stays its origin.
    map->setView(map->centre(), 17);
    EXPECT_NEAR((map->toWorld(tower) - near * 2).length(), 0, 0.01);
    EXPECT_EQ(map->toWorld(map->centre()), QVector3D());
    // A map pixel is a 2^(zoom + 8)th of the way around the earth.
    map->setView({0, 179.9999}, 10);
    // From 179.9999 east to 179.9999 west is a gap of 0.0002 degrees. The longitude below adds one
    // pixel, about 0.00137 degrees, less that gap, so the point is one pixel east of the centre
    // and not almost a whole turn west.
    const double pixel = 360 / std::exp2(18);
    EXPECT_NEAR(map->toWorld({0, -179.9999 + pixel - 0.0002}).x(), map->tileSize(), 0.01) << "across the date line";
}

TEST_F(WorldTest, AColliderHearsOfBuildingsThatComeIntoItAndCanHideThem)
{
    const TileId id{16, 33185, 22544};
    const TileDecoding decoding = decodeTile(Sandbox::townTile(id.zoom, id.column, id.row));
    const auto tile = std::make_shared<TileMesh>(buildMesh(decoding.tile, id, {}));
    MapFeatures features;
    features.addModifier([](MapFeature& feature) { feature.trigger = feature.bounds(); });
    EXPECT_EQ(features.drawn(tile)->indices.size(), tile->indices.size());

    // The world in metres, with the corner of the tile at its origin; a box around the first building.
    const auto scale = float(1 / unitsPerMetre(id));
    // QMatrix4x4 takes its values row by row: world x is the scaled tile x, world y is the tile's
    // z unscaled, and world z is the tile's y scaled and negated, because tile rows run southward
    // while z grows northward.
    const QMatrix4x4 toWorld(scale, 0, 0, 0, 0, 0, 1, 0, 0, -scale, 0, 0, 0, 0, 0, 1);
    const BoxShape first = MapFeature(*tile, tile->features[0], unitsPerMetre(id)).bounds();
    WorldPlace* const object = place(first.centre);
    auto* const collider = new Collider;
    collider->setShape(BoxShape{{0, 0, 0}, {1, 1, 1}});
    object->addComponent(collider);
    std::vector<quint64> entered;
    collider->entered.add([&](MapFeature& feature) {
        EXPECT_EQ(feature.name(), QLatin1String("building"));
        entered.push_back(feature.id());
        feature.setDrawn(false);
    });
    for (int round = 0; round < 2; ++round)
        features.enter(*tile, toWorld, 1, {collider});
    EXPECT_EQ(entered, std::vector{tile->features[0].id}) << "once, while it stays inside";
    EXPECT_EQ(features.drawn(tile)->indices.size(), tile->indices.size() - tile->features[0].indexCount);
}

TEST_F(WorldTest, AMarkersPicturesNeitherBlockItsColliderNorLeaveADeadZone)
{
    WorldPlace* const marker = place({0, 0, 0});
    Scene::instance().add(new Panel, marker)->setStretched(true);
    auto* const collider = new Collider;
    marker->addComponent(collider);
    int clicks = 0;
    collider->clicked.add([&] { ++clicks; });
    frame();
    EXPECT_EQ(topmostObjectAt({540, 960}), nullptr);
    const auto press = [&](bool isTakenAway) {
        Input::instance().press({540, 960}, 1);
        frame();
        isTakenAway ? Input::instance().cancel(1) : Input::instance().release({540, 960}, 1);
        pass(0.1);
    };
    press(false);
    EXPECT_EQ(clicks, 1) << "it lies on the ground";
    press(true);
    EXPECT_EQ(clicks, 1);

    Scene::instance().add(new Button, marker)->setStretched(true);
    frame();
    EXPECT_NE(topmostObjectAt({540, 960}), nullptr);
    // Out of view, the button must no longer be found either, or it would catch presses at the
    // spot where it was last drawn.
    marker->transform.setPosition(Outside);
    frame();
    EXPECT_EQ(topmostObjectAt({540, 960}), nullptr);
}

}  // namespace
