#include "engine/map/camera.h"
#include "game/map/location_service.h"
#include "game/map/map_service.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/nearby/near_venues_list_payload.h"
#include "map/screen/map_screen_canvas.h"
#include "map/services/near_venues_controller.h"
#include "ui/navigation/screens_controller.h"

using UI::Flyout::FlyoutState;

namespace UI::Screens::Map {
namespace {

void drawMap(bool isDrawn)
{
    if (Engine::Camera* const camera = Engine::Camera::main())
        camera->setDrawing(isDrawn);
}

}  // namespace

void MapScreenCanvas::InitFlyout()
{
    if (!payload || !payload->MapContext)
        return;
    CloseSpawnedFlyout();
    if (payload->MapContext == MapContext::Buy)
        OpenFlyout(UI::FlyoutIdentifier::NearVenuesListFlyout);
    else if (payload->MapContext == MapContext::Portfolio)
        OpenFlyout(UI::FlyoutIdentifier::PortfolioListFlyout);
}

void MapScreenCanvas::OpenFlyout(UI::FlyoutIdentifier list)
{
    const UI::PayloadPtr content = list == UI::FlyoutIdentifier::NearVenuesListFlyout ? nearbyListPayload() : nullptr;
    flyout = ScreensController::Instance()->EnqueueFlyout(list, content, true, false);
    if (!flyout)
        return;
    flyoutStates += flyout->CurrentState().subscribe([this](FlyoutState state) { onFlyoutState(state); }).until(flyout);
    // The open list hides the map, which would cost as much as ever.
    flyoutStates += flyout->IsSettled().subscribe([](bool isSettled) { drawMap(!isSettled); }).until(flyout);
}

UI::PayloadPtr MapScreenCanvas::nearbyListPayload()
{
    const auto relocate = [this] {
        agentRelocateUI->OnRelocateButtonClick();
        CloseSpawnedFlyout();
    };
    const auto showAgent = [this] {
        if (locationService->AgentLocation().value())
            mapService->CenterOnAgent(false);
    };
    const auto showPlayer = [this] {
        if (locationService->PlayerLocation().value())
            mapService->CenterOnPlayer(false);
    };
    return std::make_shared<UI::Flyout::NearVenuesListPayload>(nearVenuesController, Engine::guard(this, relocate),
                                                               Engine::guard(this, showAgent),
                                                               Engine::guard(this, showPlayer));
}

void MapScreenCanvas::onFlyoutState(FlyoutState state)
{
    if (state == FlyoutState::Closed && lastHandledGpsResponse != Services::GPS::ResponseError::None
        && isAgentInitialized)
        mapService->CenterOnAgent(false);
}

void MapScreenCanvas::CloseSpawnedFlyout()
{
    flyoutStates.clear();
    drawMap(true);
    if (const Engine::Ref<UI::Flyout::Flyout> open = std::exchange(flyout, {}))
        open->Close(true);
}

}  // namespace UI::Screens::Map
