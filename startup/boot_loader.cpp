/*
 * Moves a light along its bar by setting its two anchors each frame, beginning again every 1.6
 * seconds.
 */
#include "startup/boot_loader.h"

#include <cmath>

namespace Startup {

void BundleLoadingContent::onCreated()
{
    Behaviour::onCreated();
    setTicking(true);
}

void BundleLoadingContent::onFrame(float frameTime)
{
    constexpr float PERIOD = 1.6F;
    constexpr double LENGTH = 0.3;
    time = std::fmod(time + frameTime, PERIOD);
    // The head runs on to 1.3, so that the tail also reaches the end: at 0.8 seconds the light
    // spans 0.35 to 0.65.
    const double head = time / PERIOD * (1 + LENGTH);
    runner->setAnchorMin(QPointF(std::max(0.0, head - LENGTH), 0));
    runner->setAnchorMax(QPointF(std::min(1.0, head), 1));
}

}  // namespace Startup
