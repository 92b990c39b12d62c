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

namespace UI::Screens::Map::ActionButtons {
namespace {

using MapUpdate = std::optional<Services::MapUpdateParams>;

}  // namespace

void ActionButton::onCreated()
{
    Behaviour::onCreated();
    get<Engine::Button>()->onClick.add({this, &ActionButton::OnClick});
}

void Switch2d3dButton::onEnabled()
{
    ActionButton::onEnabled();
    Engine::present(service<Services::IMapService>()->OnMapUpdated().stream())
        .subscribe([this](const MapUpdate& update) {
            icon2d->setActive(update->Is3dEnabled);
            icon3d->setActive(!update->Is3dEnabled);
        })
        .untilHidden(this);
}

void Switch2d3dButton::OnClick()
{
    const MapUpdate update = service<Services::IMapService>()->OnMapUpdated().value();
    if (!update) {
        Engine::Log::error(QStringLiteral("Failed to handle the button click due to mapUpdateParams is null"));
        return;
    }
    if (update->Is3dEnabled) {
        service<Services::IMapService>()->SwitchTo2DMode();
        return;
    }
    const auto distanceTo = [&](const std::optional<Models::GPS::Coordinates>& place) {
        return place ? ::Utils::Extensions::CoordinatesExtensions::DistanceCoordinates(update->Coords, *place)
                     : std::numeric_limits<double>::infinity();
    };
    const Services::AgentStatePtr agent = service<Services::IAgentService>()->AgentState().value();
    if (!agent || !agent->isSettled()
        || distanceTo(service<Services::IMapService>()->PlayerCoords().value())
               < distanceTo(service<Services::IMapService>()->AgentCoords().value()))
        service<Services::IMapService>()->CenterOnPlayer(false);
    else
        service<Services::IMapService>()->CenterOnAgent(false);
}

void SwitchAgentButton::onEnabled()
{
    ActionButton::onEnabled();
    service<Services::IAgentService>()
        ->IsFocusOnAgent()
        .subscribe([this](bool isOnAgent) {
            playerAvatar->setActive(isOnAgent);
            agentIcon->setActive(!isOnAgent);
        })
        .untilHidden(this);
}

void SwitchAgentButton::OnClick()
{
    if (service<Services::IAgentService>()->IsAgentEnabled())
        service<Services::IMapService>()->CenterOnPlayer(false);
    else
        service<Services::IMapService>()->CenterOnAgent(false);
}

void ResetMapRotationButton::onEnabled()
{
    ActionButton::onEnabled();
    Engine::present(service<Services::IMapService>()->OnMapUpdated().stream())
        .subscribe([this](const MapUpdate& update) { needle->setAngle(update->CameraRotation.y()); })
        .untilHidden(this);
}

void ResetMapRotationButton::OnClick() { service<Services::IMapService>()->ResetRotation(); }

void InventoryButton::OnClick()
{
    GameServices::AnalyticsLogger::LogEvent(GameServices::AnalyticsLogger::Events::VIEW_INVENTORY);
    ScreensController::Instance()->OpenScreen(
        UI::ScreenIdentifier::InventoryScreen,
        std::make_shared<InventoryScreenPayload>(UI::ScreenIdentifier::MapScreen, MapScreenCanvas::BackPayload()),
        false);
}

}  // namespace UI::Screens::Map::ActionButtons
