/*
 * Gives each kind of icon motion two timelines, one that plays and one that returns the icon to
 * rest. The shared Play() and Stop() pause one and restart the other. Endless shakes also count
 * their frame time and stop themselves.
 */
#include "ui/animation/icon_animations.h"

namespace UI {

using Engine::Timeline;
using Engine::Tween;

void IconAnimation::Play()
{
    unrotateSequence.pause();
    rotateSequence.restart();
}

void IconAnimation::Stop()
{
    rotateSequence.pause();
    unrotateSequence.restart();
}

void BumpIconAnimation::onCreated()
{
    IconAnimation::onCreated();
    rotateSequence = Timeline(this);
    // Here the timeline scales, despite its name. Each leg takes the whole duration, so 0.15 makes
    // a bump of 0.45.
    rotateSequence.append(Tween::scale(icon, minScale, duration))
        .append(Tween::scale(icon, maxScale, duration))
        .append(Tween::scale(icon, 1, duration))
        .keep();
    unrotateSequence = Timeline(this);
    unrotateSequence.append(Tween::scale(icon, 1, duration)).keep();
}

void RotateIconAnimation::onCreated()
{
    IconAnimation::onCreated();
    rotateSequence = Timeline(this);
    rotateSequence.append(Tween::rotation(icon, rotationAngle, duration))
        .append(Tween::rotation(icon, 0, duration))
        .keep();
    unrotateSequence = Timeline(this);
    unrotateSequence.append(Tween::rotation(icon, 0, duration)).keep();
}

void ShakeIconAnimation::stopInTime()
{
    // Needs the finished rotateSequence, as a timeline assigned later would lack this handler.
    // With a duration of 0.15 and frames of 0.06, the third step reaches 0.18 and stops the shake.
    rotateSequence.onStep([this](float frameTime) {
        timer += frameTime;
        if (timer > duration)
            Stop();
    });
}

void ShakeIconAnimation::Play()
{
    // Otherwise the time left from the last run would end the new one at its first step.
    timer = 0;
    IconAnimation::Play();
}

void ShakeIconAnimation::onCreated()
{
    IconAnimation::onCreated();
    rotateSequence = Timeline(this);
    // Every second round runs backwards, so the icon does not jump from -angle to the start.
    rotateSequence.append(Tween::rotation(icon, angle, shakeTime))
        .append(Tween::rotation(icon, -angle, shakeTime))
        .loops(Timeline::Endless, Timeline::Loop::ThereAndBack)
        .keep();
    stopInTime();
    unrotateSequence = Timeline(this);
    unrotateSequence.append(Tween::rotation(icon, 0, shakeTime)).keep();
}

void AuctionInfoAnimation::onCreated()
{
    // Passes over ShakeIconAnimation::onCreated(), whose timelines would only be replaced below.
    IconAnimation::onCreated();
    rotateSequence = Timeline(this);
    rotateSequence.append(Tween::rotation(icon, angle, shakeTime))
        .append(Tween::rotation(icon, 0, shakeTime))
        .loops(Timeline::Endless)
        .keep();
    stopInTime();
    unrotateSequence = Timeline(this);
    unrotateSequence.append(Tween::rotation(icon, 0, duration)).keep();
}

}  // namespace UI
