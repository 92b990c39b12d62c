/*
 * Detects a shake by comparing each acceleration reading with a slow running average, which holds
 * the steady pull of gravity.
 */
#include "ui/text/log/shake_toggle.h"

#include "engine/device/motion.h"

namespace UI {

void ShakeToggle::onStarted()
{
    Behaviour::onStarted();
    setTicking(true);
    lowPassFilterFactor = accelerometerUpdateInterval / lowPassKernelWidthInSeconds;
    // Starting from a real reading keeps the first frames from seeing gravity itself as a jump.
    lowPassValue = Engine::Motion::instance().acceleration();
}

void ShakeToggle::onFrame(float frameTime)
{
    Behaviour::onFrame(frameTime);
    secondsSinceShake += double(frameTime);
    const QVector3D acceleration = Engine::Motion::instance().acceleration();
    // With the defaults the factor is (1/60) / 1, so the average moves a sixtieth of the way per
    // frame. At a factor of 1 it would equal the reading and the difference would be zero.
    lowPassValue += (acceleration - lowPassValue) * std::clamp(lowPassFilterFactor, 0.0f, 1.0f);
    const bool isShaken = (acceleration - lowPassValue).length() >= shakeDetectionThreshold;
    if (!isShaken || secondsSinceShake < double(shakeDetectionRefractoryPeriodSeconds))
        return;
    // Reset only when a shake is reported, so movements during the pause do not prolong it.
    secondsSinceShake = 0;
    OnShake.raise();
}

}  // namespace UI
