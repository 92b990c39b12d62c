#include "ui/styles/fitting/safe_area_background_adjust.h"

#include "ui/styles/fitting/rect_size.h"

namespace UI::Widget {
namespace {

void setLength(Engine::Behaviour* stripe, qreal height)
{
    if (stripe && stripe->rectSize().height() != height)
        setRectSize(stripe, {-1, height});
}

}  // namespace

void SafeAreaBackgroundAdjust::onStarted()
{
    Behaviour::onStarted();
    setTicking(true);
    deviceOrientation = Engine::ScreenFacts::instance().orientation.value();
    SetBackgroundStripesSize();
}

void SafeAreaBackgroundAdjust::onFrame(float frameTime)
{
    Behaviour::onFrame(frameTime);
    const Engine::Orientation now = Engine::ScreenFacts::instance().orientation.value();
    if (now == deviceOrientation)
        return;
    deviceOrientation = now;
    SetBackgroundStripesSize();
}

// In pixels of the screen.
void SafeAreaBackgroundAdjust::SetBackgroundStripesSize()
{
    const Engine::ScreenFacts& screen = Engine::ScreenFacts::instance();
    const QRectF safe = screen.safeArea();
    setLength(topBackground, topBarOffset + screen.size.value().height() - (safe.y() + safe.height()));
    setLength(bottomBackground, safe.y());
}

}  // namespace UI::Widget
