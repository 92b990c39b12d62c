/*
 * Drives the opening scene from onFrame(), which adds up m_time and decides by it what happens.
 * The town is set up once the time has passed 0.05 s, and from then on fly() moves map and camera
 * each frame. The splash ends when its shortest time is over and the tiles are idle. The two
 * buttons swap the widgets page and the map, and each hides itself and shows the other.
 */
#include "bootscene.h"

#include "positioning.h"
#include "scene.h"
#include "timeline.h"
#include "towntiles.h"
#include "tween.h"

#include <numbers>

namespace {

constexpr double SPLASH_SECONDS = 1.6;
constexpr float DISTANCE = 260;         // of the camera from the ground that it looks at
constexpr float TILT = 48;              // degrees below the horizon
constexpr double ROUND_SECONDS = 150;   // for a flight around the town
constexpr double RADIUS = 0.0045;       // of that flight, in degrees of latitude

}  // namespace

void BootScene::onCreated()
{
    Behaviour::onCreated();
    setTicking(true);
    // Gives the light its place before the first frame: at time 0 it spans 0.02 to 0.42 of the
    // bar.
    moveRunner();
    widgetsButton->onClick.add({this, &BootScene::openWidgets});
    mapButton->onClick.add({this, &BootScene::closeWidgets});
}

void BootScene::onFrame(float frameTime)
{
    Behaviour::onFrame(frameTime);
    m_time += frameTime;
    // The splash is on the screen before anything larger begins.
    if (!town->isInitialized() && m_time > 0.05)
        showTown();
    if (town->isInitialized())
        fly();
    // The tiles can be idle early, so the time is a lower limit; slow tiles keep the splash up for
    // longer.
    if (!m_splashed && m_time > SPLASH_SECONDS && town->isInitialized() && town->tiles().isIdle())
        endSplash();
    if (!m_splashed)
        moveRunner();
}

void BootScene::showTown()
{
    town->setActive(true);
    town->setSource(townTiles());
    const Engine::PositionFix& place = Engine::Positioning::instance().place();
    town->initialize({place.latitude, place.longitude}, 16);
}

void BootScene::fly()
{
    const double angle = m_time / ROUND_SECONDS * 2 * std::numbers::pi;
    const Engine::PositionFix& place = Engine::Positioning::instance().place();
    const double wider = Engine::stretchAt(place.latitude);
    // Both offsets are 0 at angle 0, so the flight starts at the place itself. Halfway round,
    // after 75 s, the view is 0.009 degrees times the stretch east of it.
    const double north = RADIUS * std::sin(angle), east = RADIUS * wider * (1 - std::cos(angle));
    town->setView({place.latitude + north, place.longitude + east});
    camera->transform.setLocalEuler({TILT, float(m_time / ROUND_SECONDS * 360), 0});
    // Needs the rotation from the line above, since forward() follows it. Stepping back along it
    // keeps the camera pointed at its parent's origin.
    camera->transform.setLocalPosition(camera->transform.forward() * -DISTANCE);
}

void BootScene::moveRunner()
{
    const double part = std::fmod(m_time / 1.1 + 0.3, 1.0);
    // The light is 0.4 of the bar wide and is cut off at both ends: a part of 0.5 gives 0.3 to
    // 0.7, and 0.9 gives 0.86 to 1.
    runner->setAnchorMin({std::max(0.0, part * 1.4 - 0.4), 0});
    runner->setAnchorMax({std::min(1.0, part * 1.4), 1});
}

void BootScene::endSplash()
{
    // Set before the fade starts, or onFrame() would begin another one in each frame until it
    // ends.
    m_splashed = true;
    Engine::Tween::alpha(splash, 0, 0.5).onComplete([this] { splash->setActive(false); }).start();
}

void BootScene::openWidgets()
{
    m_widgets = Engine::Scene::instance().copy(widgetsPage, this);
    widgetsButton->setActive(false);
    mapButton->setActive(true);
}

void BootScene::closeWidgets()
{
    if (m_widgets)
        m_widgets->destroy();
    widgetsButton->setActive(true);
    mapButton->setActive(false);
}
