/*
 * Sizes the stripes at the edges when the safe margins or the screen's size are reported, ignoring
 * the reported value and reading the current margins afresh.
 */
#include "ui/styles/fitting/safe_area_background_adjust.h"

#include "engine/device/screen_facts.h"
#include "engine/ui/layout/canvas.h"
#include "ui/styles/fitting/rect_size.h"

namespace UI {

void SafeAreaBackgroundAdjust::onStarted()
{
    Behaviour::onStarted();
    const auto adjust = [this](const auto&) { SetBackgroundStripesSize(); };
    Engine::ScreenFacts& screen = Engine::ScreenFacts::instance();
    screen.safeMargins.subscribe(adjust).until(this);
    screen.size.subscribe(adjust).until(this);  // another width, another size of layout units
}

void SafeAreaBackgroundAdjust::SetBackgroundStripesSize()
{
    const QMarginsF margins = Engine::ScreenFacts::instance().safeMargins.value();
    // Above the canvases sizes are pixels.
    const qreal scale = getAbove<Engine::Canvas>() ? Engine::Canvas::scaleFactor() : 1;
    // The offset is added in pixels, before the scaling: 6 with a margin of 90 at a scale of 3
    // gives 32 units. The -1 leaves the stripe's width alone.
    setRectSize(topBackground, {-1, (topBarOffset + margins.top()) / scale});
    setRectSize(bottomBackground, {-1, margins.bottom() / scale});
    if (leftBackground)
        setRectSize(leftBackground, {margins.left() / scale, -1});
    if (rightBackground)
        setRectSize(rightBackground, {margins.right() / scale, -1});
}

}  // namespace UI
