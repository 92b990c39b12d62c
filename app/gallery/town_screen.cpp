/*
 * Shows the map screen as an endless circular flight and lays a page of widgets over it on
 * request. The first OnEnter() gives the map its tiles and its place; later ones find it
 * initialized and keep it. Entering and reopening both pass their payload to follow(), which may
 * open the venue list on top. onFrame() derives view and camera from m_time alone.
 */
#include "app/gallery/town_screen.h"

#include "core/config/look/map_config.h"
#include "core/session/game_session.h"
#include "engine/device/positioning.h"
#include "engine/map/tile_source.h"
#include "engine/object/scene.h"
#include "game/map/map_screen_payload.h"
#include "game/navigation/flyout_identifiers.h"
#include "ui/navigation/screens_controller.h"

#include <cmath>
#include <numbers>

namespace App {
namespace {

constexpr float DISTANCE = 260;        // of the camera from the ground that it looks at
constexpr float TILT = 48;             // degrees below the horizon
constexpr double ROUND_SECONDS = 150;  // for a flight around the town
constexpr double RADIUS = 0.0045;      // of that flight, in degrees of latitude

}  // namespace

void TownScreen::onCreated()
{
    ScreenCanvas::onCreated();
    setTicking(true);
    widgetsButton->onClick.add({this, &TownScreen::openWidgets});
}

void TownScreen::OnEnter(const Game::ScreenPayloadPtr& payload)
{
    ScreenCanvas::OnEnter(payload);
    // Coming back to the screen must not set up the map a second time.
    if (!town->isInitialized()) {
        const QString address = Core::GameSession::Configs().GetConfig<Core::MapConfig>()->tileAddress;
        town->setSource(std::make_shared<Engine::AddressTileSource>(address));
        const Engine::PositionFix& place = Engine::Positioning::instance().place();
        town->initialize({place.latitude, place.longitude}, 16);
    }
    follow(payload);
}

void TownScreen::OnReopened(const Game::ScreenPayloadPtr& payload)
{
    ScreenCanvas::OnReopened(payload);
    follow(payload);
}

void TownScreen::follow(const Game::ScreenPayloadPtr& payload)
{
    // Other payloads, or none, leave just the map; only the portfolio context asks for the list.
    const auto wish = payloadAs<Game::MapScreenPayload>(payload);
    if (wish && wish->MapContext == Game::MapContext::Portfolio)
        UI::ScreensController::Instance()->EnqueueFlyout(Game::FlyoutIdentifier::PortfolioListFlyout);
}

void TownScreen::onFrame(float frameTime)
{
    ScreenCanvas::onFrame(frameTime);
    m_time += frameTime;
    const double angle = m_time / ROUND_SECONDS * 2 * std::numbers::pi;
    const Engine::PositionFix& place = Engine::Positioning::instance().place();
    const double wider = Engine::stretchAt(place.latitude);
    // The circle begins at the place, not around it: its centre lies one radius to the east, and
    // after 150 s the view is back at the start.
    const double north = RADIUS * std::sin(angle), east = RADIUS * wider * (1 - std::cos(angle));
    town->setView({place.latitude + north, place.longitude + east});
    camera->transform.setLocalEuler({TILT, float(m_time / ROUND_SECONDS * 360), 0});
    // Must follow setLocalEuler(), since forward() depends on the new rotation.
    camera->transform.setLocalPosition(camera->transform.forward() * -DISTANCE);
}

void TownScreen::openWidgets()
{
    // The same button opens and closes the page. Nothing resets m_widgets after destroy(), so the
    // next press relies on the reference testing false once its page is gone.
    if (m_widgets)
        m_widgets->destroy();
    else
        m_widgets = Engine::Scene::instance().copy(widgetsPage, this);
}

void TownScreen::OnBackButtonPress()
{
    ScreenCanvas::OnBackButtonPress();
    if (m_widgets)
        m_widgets->destroy();
}

}  // namespace App
