/*
 * Checks the geometry of the map against values worked out by hand: angles of transforms, the way
 * between screen, ground and world through a Lens, the Mercator map, and rays that meet shapes.
 * The lens tests get their camera from lensAt, which aims it at the world's origin. Most
 * conversions are also run there and back, so that an error in one direction shows.
 */
#include "engine/map/collider.h"
#include "engine/map/geo.h"
#include "engine/map/lens.h"
#include "engine/map/world_transform.h"

#include <gtest/gtest.h>

using namespace Engine;

namespace {

constexpr QSizeF Screen(1080, 2300);

// Steps back from the origin against the view direction, so the origin lies in the middle of the
// screen at the given depth. The angles must be set first, because forward() follows from them.
// The lens sees 40 degrees from the lower to the upper edge.
Lens lensAt(const QVector3D& euler, float distance = 600)
{
    WorldTransform camera;
    camera.setLocalEuler(euler);
    camera.setLocalPosition(camera.forward() * -distance);
    return Lens(camera.position(), camera.right(), camera.up(), camera.forward(), 40, Screen);
}

void expectNear(const QVector3D& a, const QVector3D& b, float tolerance = 0.02f)
{
    EXPECT_LT((a - b).length(), tolerance)
        << a.x() << ' ' << a.y() << ' ' << a.z() << " instead of " << b.x() << ' ' << b.y() << ' ' << b.z();
}

TEST(WorldTransform, AppliesAnglesInOrderAndKeepsTheYawOfACameraThatLooksDown)
{
    // Positive pitch looks down, positive yaw to the east.
    expectNear(rotationOf({90, 0, 0}).rotatedVector({0, 0, 1}), {0, -1, 0});
    expectNear(rotationOf({0, 90, 0}).rotatedVector({0, 0, 1}), {1, 0, 0});
    // Pitch applies before yaw: the view drops to -sin 40 = -0.643 and keeps cos 40 = 0.766, which
    // the yaw then turns to the east.
    expectNear(rotationOf({40, 90, 0}).rotatedVector({0, 0, 1}), {0.766f, -0.643f, 0});
    // At pitch 90, yaw and roll turn about the same line, so eulerOf has to put the whole turn
    // into the yaw to give back 77 and 0.
    for (const QVector3D& euler :
         {QVector3D(40, 200, 0), QVector3D(0, 0, 30), QVector3D(65, 10, 300), QVector3D(90, 77, 0)})
        expectNear(eulerOf(rotationOf(euler)), euler, 0.2f);

    WorldTransform root;
    root.setLocalEuler({90, 350, 0});
    // 350 + 25 is 375, which comes back as 15.
    root.turnAboutUp(25);
    expectNear(root.localEuler(), {90, 15, 0});
    // A child that was tilted back from it looks at the ground 40 degrees below the horizon.
    WorldTransform child(&root);
    child.setLocalEuler({-50, 0, 0});
    expectNear(child.euler(), {40, 15, 0}, 0.1f);
    expectNear(child.fromWorld(child.toWorld({1, 2, 3})), {1, 2, 3});
}

TEST(Lens, CountsScreenPositionsFromTheLowerLeft)
{
    const Lens down = lensAt({90, 0, 0});
    // Half the height at 600 units is 600 * tan(20 degrees).
    expectNear(*down.toPlane({540, 1150}), {0, 0, 0});
    expectNear(*down.toPlane({540, 2300}), {0, 0, 218.38f});
    expectNear(down.toScreen({0, 0, -218.38f}), {540, 0, 600});
    // With a yaw of 90 the upper edge of the screen points east, so the 218 units now show in x.
    const Lens turned = lensAt({90, 90, 0});
    EXPECT_GT(turned.toPlane({540, 2300})->x(), 200);
}

TEST(Lens, LeadsToTheWorldAndBack)
{
    for (const QVector3D& euler : {QVector3D(90, 0, 0), QVector3D(40, 130, 0), QVector3D(25, 300, 0)}) {
        const Lens lens = lensAt(euler);
        for (const QPointF& at : {QPointF(3, 5), QPointF(540, 1150), QPointF(1070, 1500)}) {
            // The second argument is the height of the plane that is met, here 12 instead of 0.
            const auto ground = lens.toPlane(at, 12);
            ASSERT_TRUE(ground);
            EXPECT_NEAR(ground->y(), 12, 0.01);
            const QVector3D screen = lens.toScreen(*ground);
            EXPECT_NEAR(screen.x(), at.x(), 0.1);
            EXPECT_NEAR(screen.y(), at.y(), 0.1);
            expectNear(lens.toWorld(screen), *ground, 0.1f);
            // The matrix that draws counts from the upper left.
            const QVector4D drawn = lens.toItem() * QVector4D(*ground, 1);
            EXPECT_NEAR(drawn.x() / drawn.w(), at.x(), 0.1);
            EXPECT_NEAR(drawn.y() / drawn.w(), Screen.height() - at.y(), 0.1);
        }
        // A point behind the camera gets a negative depth, which tells it from one that can be
        // seen.
        EXPECT_LT(lens.toScreen(lens.position() - lens.forward()).z(), 0);
    }
    // The upper edge looks 20 degrees above the middle, so at a pitch of 5 it points 15 degrees
    // above the horizon and meets no ground.
    EXPECT_FALSE(lensAt({5, 0, 0}).toPlane({540, 2300})) << "above the horizon";
}

TEST(Geo, LeadsToTheSquareMapAndBack)
{
    for (const Vector2d& place : {Vector2d{0, 0}, {48.85831, 2.294475}, {-54.8, -68.3}, {71.2, 179.999}}) {
        const Vector2d back = fromMercator(toMercator(place));
        EXPECT_NEAR(back.x, place.x, 1e-9);
        EXPECT_NEAR(back.y, place.y, 1e-9);
    }
    // The square map ends near 85 degrees of latitude, so a place beyond that is held at its upper
    // edge, y = 0.
    EXPECT_NEAR(toMercator({89.9, 0}).y(), 0, 1e-9);
}

TEST(Shapes, AreMetWhereTheRayEnters)
{
    const QVector3D east(1, 0, 0);
    // The box takes its full size and the sphere its radius: the ray meets the box at 5 - 1 = 4
    // and the sphere at 5 - 2 = 3.
    const BoxShape box{{5, 0, 0}, {2, 2, 2}};
    const SphereShape sphere{{5, 0, 0}, 2};
    const MeshShape wall{{{5, -1, -1}, {5, 3, -1}, {5, -1, 3}}};
    const struct {
        const char* name;
        std::optional<float> met;
        std::optional<float> expected;
    } cases[] = {
        {"box ahead", meet(box, {{0, 0, 0}, east}), 4},
        {"box behind", meet(box, {{9, 0, 0}, east}), {}},
        {"box from inside", meet(box, {{5, 0, 0}, east}), 0},
        {"past the box", meet(box, {{0, 1.5f, 0}, east}), {}},
        {"sphere ahead", meet(sphere, {{0, 0, 0}, east}), 3},
        {"sphere behind", meet(sphere, {{9, 0, 0}, east}), {}},
        {"past the sphere", meet(sphere, {{0, 2.1f, 0}, east}), {}},
        {"triangle", meet(wall, {{0, 0, 0}, east}), 5},
        {"past the triangle", meet(wall, {{0, 2, 2}, east}), {}},
        {"triangle behind", meet(wall, {{6, 0, 0}, east}), {}},
    };
    for (const auto& one : cases) {
        // Must stop the test on a mismatch, because both values are dereferenced below.
        ASSERT_EQ(one.met.has_value(), one.expected.has_value()) << one.name;
        if (one.met)
            EXPECT_NEAR(*one.met, *one.expected, 1e-4) << one.name;
    }
}

}  // namespace
