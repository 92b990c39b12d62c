/*
 * Plays icon, marker, beam, shimmer and discount animations frame by frame and checks how far a
 * scale, angle, alpha or anchor moves. The tests build their objects from layout text and sample a
 * value through watch(), which returns the least and greatest value seen. Time moves on as a test
 * calls frame(), pass() or watch(), so the order of those calls decides which part of an animation
 * a check meets.
 */
#include "engine/ui/motion/pose.h"
#include "tests/ui/buttons/widget_test.h"
#include "ui/buttons/behaviour_component.h"
#include "ui/buttons/discount_item.h"

#include <cmath>

namespace {

class Animations : public WidgetTest {
protected:
    struct Span {
        // The limits start crossed so that the first sample replaces both; with no samples they
        // stay that way.
        double least = 1e9;
        double most = -1e9;
    };
    // Between what a value moves in so many seconds.
    Span watch(double seconds, const std::function<double()>& value)
    {
        Span span;
        // Sixty frames count as a second, so 1.3 seconds give 78 samples. The value is read after
        // the frame, so the state before the call is not in the span.
        for (int i = 0; i < qRound(seconds * 60); ++i) {
            frame();
            // Calls value twice per sample, so it must be a plain read without side effects.
            span = {std::min(span.least, value()), std::max(span.most, value())};
        }
        return span;
    }
    static double scaleOf(const Engine::Behaviour* object) { return Engine::Pose::scale(object).x(); }
    // Brings the angle into -180 to 180, so that a tilt stored as 340 reads as -20 and can be
    // compared with a negative limit.
    static double angleOf(const Engine::Behaviour* object) { return std::remainder(object->angle(), 360); }
};

TEST_F(Animations, IconsMoveWhenTheyAreChosenAndComeToRest)
{
    const struct {
        const char* animation;
        bool turns;
        double least, most;
    } cases[] = {
        {"BumpIconAnimation { icon: sign; minScale: 0.5; maxScale: 1.5; duration: 0.3 }", false, 0.5, 1.5},
        {"RotateIconAnimation { icon: sign; rotationAngle: 40; rotationDuration: 0.3 }", true, 0, 40},
        {"ShakeIconAnimation { icon: sign; angle: 20; shakeTime: 0.25; duration: 1.1 }", true, -20, 20},
        {"AuctionInfoAnimation { icon: sign; angle: 20; shakeTime: 0.25; duration: 1.1 }", true, 0, 20},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.animation);
        auto* const button = layout(QByteArray("Node { Node { id: sign } components: ") + c.animation + " }");
        auto* const effect = button->get<UI::IBehaviourComponent>();
        const auto value = [&, icon = button->childObjects().front()] {
            return c.turns ? angleOf(icon) : scaleOf(icon);
        };
        // Both ends of the span must lie at the rest value, so an icon that still moves during
        // these 36 frames fails.
        const auto expectRest = [&] {
            const Span span = watch(0.6, value);
            EXPECT_NEAR(span.least, c.turns ? 0 : 1, 0.001);
            EXPECT_NEAR(span.most, c.turns ? 0 : 1, 0.001);
        };
        expectRest();
        effect->Play();
        const Span span = watch(2.5, value);
        // The tolerance is 15% of the whole range: 0.15 for a scale from 0.5 to 1.5, 6 degrees for
        // a shake from -20 to 20. Samples taken once a frame can miss the exact peak.
        EXPECT_NEAR(span.least, c.least, (c.most - c.least) * 0.15);
        EXPECT_NEAR(span.most, c.most, (c.most - c.least) * 0.15);
        expectRest();

        // Stopped in the middle of the movement, the icon must still find its way back to rest.
        effect->Play();
        pass(0.2);
        effect->Stop();
        pass(1.2);
        expectRest();
    }
}

TEST_F(Animations, AMarkerPulsesWhileItIsShown)
{
    auto* const marker = layout<Engine::Image>(
        "Image { components: HighlightMarkerIconAnimation { downScale: 0.8; upScale: 1.4; downOpacity: 0.2 } }");
    pass(2);
    const Span size = watch(1.3, [&] { return scaleOf(marker); });
    EXPECT_NEAR(size.least, 0.8, 0.02);
    EXPECT_NEAR(size.most, 1.4, 0.02);
    EXPECT_NEAR(watch(1.3, [&] { return marker->alpha(); }).least, 0.2, 0.04);
    marker->setActive(false);
    pass(0.5);
    EXPECT_EQ(scaleOf(marker), 1);
    EXPECT_EQ(marker->alpha(), 1);
}

TEST_F(Animations, DecorationsGoOnForEver)
{
    auto* const beam = layout<Engine::Image>("Image { alpha: 0.5; components: LoopedBeamTiltAnimation {} }");
    pass(3);
    const Span size = watch(3, [&] { return scaleOf(beam); });
    EXPECT_NEAR(size.least, 0.85, 0.01);
    EXPECT_NEAR(size.most, 1.15, 0.01);
    const Span light = watch(3, [&] { return beam->alpha(); });
    EXPECT_NEAR(light.least, 0.25, 0.01);
    EXPECT_NEAR(light.most, 0.75, 0.01);
    EXPECT_NEAR(watch(3, [&] { return angleOf(beam); }).least, -37, 0.5);

    const auto shines = layout("Node { Node { id: box; anchorMin: '0,0'; anchorMax: '0.05,1' }"
                               " Node { id: badge; anchorMin: '0,0'; anchorMax: '0.2,1' }"
                               " components: LoopedShimmerAnimation { boxShineImage: box; badgeShineImage: badge } }")
                            ->childObjects();
    // The steps of a round add up to 5 seconds, 3.5 + 1.4 + 0.1, so the second round checks the
    // same moments of the next pass.
    for (int round = 0; round < 2; ++round) {
        pass(3.5);
        EXPECT_EQ(shines[0]->anchorMin().x(), 0) << "it waits before each pass";
        EXPECT_GT(watch(1.4, [&] { return shines[1]->anchorMin().x(); }).most, 0.9);
        EXPECT_GT(shines[0]->anchorMin().x(), 0.9);
        EXPECT_EQ(shines[1]->anchorMin().x(), 0);
        pass(0.1);
    }
}

TEST_F(Animations, ADiscountGlowsUntilItEnds)
{
    auto* const item = layout<UI::DiscountItem>(
        "DiscountItem { backgroundGlow: a; indicatorGlow: b\n"
        "DiscountIndicator { id: a; active: false; backgroundGlow: one; Image { id: one } }\n"
        "DiscountIndicator { id: b; active: false; backgroundGlow: two; Image { id: two } } }");
    const Engine::Image* const glow = item->indicatorGlow->backgroundGlow;
    item->SetDiscount(true);
    EXPECT_TRUE(glow->isLive());
    EXPECT_LT(watch(1.5, [&] { return glow->alpha(); }).least, 0.05);
    // A second call while the glow runs must restart it: one frame later the alpha is high again,
    // though it had sunk below 0.05 before.
    item->SetDiscount(true);
    frame();
    EXPECT_GT(glow->alpha(), 0.9) << "it begins anew";
    item->SetDiscount(false);
    EXPECT_FALSE(glow->isLive() || item->backgroundGlow->isLive());
}

}  // namespace
