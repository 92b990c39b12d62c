/*
 * Builds three timelines at creation: endless pulses of size and of opacity, and a short return to
 * rest. Enabling and disabling the marker switches between them. Play() and Stop() pause one side
 * before restarting the other, because both drive the same scale and alpha.
 */
#include "ui/animation/highlight_marker_animation.h"

#include "engine/ui/motion/pose.h"

namespace UI {

using Engine::Ease;
using Engine::Timeline;
using Engine::Tween;

void HighlightMarkerIconAnimation::onCreated()
{
    Engine::Behaviour::onCreated();
    Engine::Behaviour* const marker = object();
    // Without a picture no timeline is built.
    auto* const image = get<Engine::Graphic>();
    if (!image)
        return;
    // Read before any tween changes it, so a marker laid out at scale 2 returns to 2. The down and
    // up scales are used as they stand, not multiplied by this.
    const double rest = Engine::Pose::scale(marker).x();
    const auto scaleTo = [&](double scale, double seconds) {
        return Tween::scale(marker, scale, seconds).ease(Ease::Linear);
    };
    const auto fadeTo = [&](double alpha, double seconds) {
        return Tween::alpha(image, alpha, seconds).ease(Ease::Linear);
    };
    scaleSequence = Timeline(this);
    // The quarters and the half add up to one scalingDuration: 1.2 gives 0.3 down, 0.6 up and 0.3
    // back to rest.
    scaleSequence.append(scaleTo(downScale, scalingDuration / 4))
        .append(scaleTo(upScale, scalingDuration / 2))
        .append(scaleTo(rest, scalingDuration / 4))
        .loops(Timeline::Endless)
        .keep();
    opacitySequence = Timeline(this);
    // Three equal legs, 0.4 each by default, ending at full opacity.
    opacitySequence.append(fadeTo(downOpacity, opacityDuration / 3))
        .append(fadeTo(upOpacity, opacityDuration / 3))
        .append(fadeTo(1, opacityDuration / 3))
        .loops(Timeline::Endless)
        .keep();
    resetSequence = Timeline(this);
    resetSequence.append(fadeTo(1, 0.1)).append(scaleTo(rest, 0.1)).keep();
}

void HighlightMarkerIconAnimation::onEnabled()
{
    Engine::Behaviour::onEnabled();
    Play();
}

void HighlightMarkerIconAnimation::onDisabled()
{
    Stop();
    Engine::Behaviour::onDisabled();
}

void HighlightMarkerIconAnimation::Play()
{
    resetSequence.pause();
    opacitySequence.restart();
    scaleSequence.restart();
}

void HighlightMarkerIconAnimation::Stop()
{
    scaleSequence.pause();
    opacitySequence.pause();
    resetSequence.restart();
}

}  // namespace UI
