/*
 * Sets up decorations that run by themselves from creation on. The beam gets up to three
 * independent endless swings, one each for angle, alpha and scale. The shimmer runs one endless
 * sequence over the box, which restarts a second, shorter one for the badge in every round.
 */
#include "ui/animation/looped_animations.h"

namespace UI {

using Engine::Ease;
using Engine::Timeline;
using Engine::Tween;

void LoopedBeamTiltAnimation::onCreated()
{
    Engine::Behaviour::onCreated();
    Engine::Behaviour* const beam = object();
    auto* const image = get<Engine::Graphic>();
    if (isRotating) {
        // With the defaults the beam goes to -37, -32, -27 and -32 degrees, 0.5 s each with 0.25 s
        // of rest, so a round takes 3 s.
        swing(startingDeclination, declinationAngle,
              [=, this](double angle) { return Tween::rotation(beam, angle, durationOfDeclination); })
            .ease(Ease::OutCubic)
            .play();
    }
    if (isFading && image) {
        // The middle is the alpha at creation. From 1 with a difference of 0.25 the steps are
        // 0.75, 1, 1.25 and 1; the clamp turns 1.25 into 1, so the beam then stays opaque for half
        // the round.
        swing(image->alpha(), opacityDifference, [=, this](double alpha) {
            return Tween::alpha(image, std::clamp(alpha, 0.0, 1.0), durationOfFade);
        }).play();
    }
    if (isScaling) {
        swing(startingScale, scaleDifference, [=, this](double scale) {
            return Tween::scale(beam, scale, scaleDuration);
        }).play();
    }
}

void LoopedShimmerAnimation::onCreated()
{
    Engine::Behaviour::onCreated();
    Engine::Behaviour* const badge = badgeShineImage;
    // Taken before the first sweep moves the anchors, so that each sweep can end by putting the
    // badge's shine back where the layout had it.
    const Engine::RectPlace badgePlace = badge->place();
    badgeSequence = Timeline(this);
    badgeSequence.wait(time * DELAY_FACTOR)
        .append(Tween::anchors(badge, {badgeXAnchors.x(), 0}, {badgeXAnchors.y(), 1}, time * DURATION_FACTOR))
        .call([badge, badgePlace] {
            badge->setAnchorMin(badgePlace.anchorMin);
            badge->setAnchorMax(badgePlace.anchorMax);
        })
        .keep();
    shineSequence = Timeline(this);
    // With the defaults a round is 4 s of waiting and 1 s of sweep. The badge starts with the
    // sweep, waits 0.02 s and is done after 0.2 s.
    shineSequence.wait(delayTime)
        .call([this] { badgeSequence.restart(); })
        .append(Tween::anchorsX(boxShineImage, boxXAnchors.x(), boxXAnchors.y(), time))
        .loops(Timeline::Endless)
        .keep()
        .restart();
}

}  // namespace UI
