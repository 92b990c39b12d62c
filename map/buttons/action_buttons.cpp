/*
 * Connects the map's small buttons to the map and agent services. The base class hooks the click
 * once, on creation, and each kind supplies its own onClick(). Kinds with something to show
 * subscribe in onEnabled() and let go when hidden, so their pictures follow the services and not
 * the click. No button keeps a state of its own: a click reads the services afresh.
 */
#include "map/buttons/action_buttons.h"

#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "game/map/agent_service.h"
#include "game/map/map_service.h"
#include "game/navigation/screen_identifiers.h"
#include "game/rewards/inventory_screen_payload.h"
#include "map/screen/map_screen_canvas.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/navigation/screens_controller.h"

namespace Map {
namespace {

using MapUpdate = std::optional<Game::MapUpdateParams>;

}  // namespace

void ActionButton::onCreated()
{
    Behaviour::onCreated();
    get<Engine::Button>()->onClick.add({this, &ActionButton::onClick});
}

void Switch2d3dButton::onEnabled()
{
    ActionButton::onEnabled();
    // The handler dereferences the update unchecked, so it relies on present() to pass only filled
    // ones.
    Engine::present(service<Game::IMapService>()->OnMapUpdated().stream())
        .subscribe([this](const MapUpdate& update) {
            icon2d->setActive(update->Is3dEnabled);
            icon3d->setActive(!update->Is3dEnabled);
        })
        .untilHidden(this);
}

void Switch2d3dButton::onClick()
{
    // This read bypasses present(), so here the update can still be empty.
    const MapUpdate update = service<Game::IMapService>()->OnMapUpdated().value();
    if (!update) {
        Engine::Log::error("Failed to handle the button click due to mapUpdateParams is null");
        return;
    }
    if (update->Is3dEnabled) {
        service<Game::IMapService>()->SwitchTo2DMode();
        return;
    }
    // Measured from where the map looks now. An unknown place counts as infinitely far, so a known
    // one wins.
    const auto distanceTo = [&](const std::optional<Core::Coordinates>& place) {
        return place ? Core::distanceCoordinates(update->Coords, *place) : std::numeric_limits<double>::infinity();
    };
    const Game::AgentStatePtr agent = service<Game::IAgentService>()->AgentState().value();
    // Without a settled agent the player is the goal. Otherwise the strict comparison decides:
    // with the player 120 away and the agent 80, the camera goes to the agent, and a tie goes to
    // the agent too.
    if (!agent || !agent->IsSettled()
        || distanceTo(service<Game::IMapService>()->PlayerCoords().value())
               < distanceTo(service<Game::IMapService>()->AgentCoords().value()))
        service<Game::IMapService>()->CenterOnPlayer(false);
    else
        service<Game::IMapService>()->CenterOnAgent(false);
}

void SwitchAgentButton::onEnabled()
{
    ActionButton::onEnabled();
    service<Game::IAgentService>()
        ->IsFocusOnAgent()
        .subscribe([this](bool isOnAgent) {
            playerAvatar->setActive(isOnAgent);
            agentIcon->setActive(!isOnAgent);
        })
        .untilHidden(this);
}

void SwitchAgentButton::onClick()
{
    if (service<Game::IAgentService>()->IsAgentEnabled())
        service<Game::IMapService>()->CenterOnPlayer(false);
    else
        service<Game::IMapService>()->CenterOnAgent(false);
}

void ResetMapRotationButton::onEnabled()
{
    ActionButton::onEnabled();
    // The needle takes its angle from the camera's y rotation, so it also returns by itself once a
    // click has reset the map.
    Engine::present(service<Game::IMapService>()->OnMapUpdated().stream())
        .subscribe([this](const MapUpdate& update) { needle->setAngle(update->CameraRotation.y()); })
        .untilHidden(this);
}

void ResetMapRotationButton::onClick() { service<Game::IMapService>()->ResetRotation(); }

void InventoryButton::onClick()
{
    Platform::AnalyticsLogger::LogEvent(Platform::AnalyticsLogger::Events::VIEW_INVENTORY);
    UI::ScreensController::Instance()->OpenScreen(
        Game::ScreenIdentifier::InventoryScreen,
        std::make_shared<Game::InventoryScreenPayload>(Game::ScreenIdentifier::MapScreen,
                                                       MapScreenCanvas::BackPayload()),
        false);
}

}  // namespace Map
