/*
 * Shows the list flyout that fits the map payload and keeps the map camera off while that list has
 * settled over it. initFlyout closes any earlier list before openFlyout enqueues the next and
 * subscribes to its state. Those subscriptions live in flyoutStates beside the flyout itself, and
 * closeSpawnedFlyout empties both and turns drawing on again.
 */
#include "engine/map/camera.h"
#include "game/map/location_service.h"
#include "game/map/map_service.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/nearby/near_venues_list_payload.h"
#include "map/screen/map_screen_canvas.h"
#include "map/services/near_venues_controller.h"
#include "ui/navigation/screens_controller.h"

using UI::FlyoutState;

namespace Map {
namespace {

void drawMap(bool isDrawn)
{
    if (Engine::Camera* const camera = Engine::Camera::main())
        camera->setDrawing(isDrawn);
}

}  // namespace

void MapScreenCanvas::initFlyout()
{
    if (!payload || !payload->MapContext)
        return;
    // Closing comes before the choice, so a context that is neither Buy nor Portfolio still leaves
    // no earlier list open.
    closeSpawnedFlyout();
    if (payload->MapContext == Game::MapContext::Buy)
        openFlyout(Game::FlyoutIdentifier::NearVenuesListFlyout);
    else if (payload->MapContext == Game::MapContext::Portfolio)
        openFlyout(Game::FlyoutIdentifier::PortfolioListFlyout);
}

void MapScreenCanvas::openFlyout(Game::FlyoutIdentifier list)
{
    // Only the near venues list gets content; the portfolio list is enqueued with a null payload.
    const Game::PayloadPtr content =
        list == Game::FlyoutIdentifier::NearVenuesListFlyout ? nearbyListPayload() : nullptr;
    flyout = UI::ScreensController::Instance()->EnqueueFlyout(list, content, true, false);
    if (!flyout)
        return;
    flyoutStates += flyout->CurrentState().subscribe([this](FlyoutState state) { onFlyoutState(state); }).until(flyout);
    // The open list hides the map, which would cost as much as ever.
    flyoutStates += flyout->IsSettled().subscribe([](bool isSettled) { drawMap(!isSettled); }).until(flyout);
}

Game::PayloadPtr MapScreenCanvas::nearbyListPayload()
{
    const auto relocate = [this] {
        agentRelocateUI->OnRelocateButtonClick();
        closeSpawnedFlyout();
    };
    // Both centring callbacks read the location when they are called, not when the payload is
    // built, and do nothing while it is unknown.
    const auto showAgent = [this] {
        if (locationService->AgentLocation().value())
            mapService->CenterOnAgent(false);
    };
    const auto showPlayer = [this] {
        if (locationService->PlayerLocation().value())
            mapService->CenterOnPlayer(false);
    };
    return std::make_shared<Game::NearVenuesListPayload>(nearVenuesController, Engine::guard(this, relocate),
                                                         Engine::guard(this, showAgent),
                                                         Engine::guard(this, showPlayer));
}

void MapScreenCanvas::onFlyoutState(FlyoutState state)
{
    if (state == FlyoutState::Closed && lastHandledGpsResponse != Game::ResponseError::None && isAgentInitialized)
        mapService->CenterOnAgent(false);
}

void MapScreenCanvas::closeSpawnedFlyout()
{
    // The subscriptions go first: otherwise the Closed state could recentre the map through
    // onFlyoutState, and a late settled value could turn the camera off again.
    flyoutStates.clear();
    drawMap(true);
    // The member is emptied before Close runs, so a call that comes back here meanwhile finds
    // nothing to close.
    if (const Engine::Ref<UI::Flyout> open = std::exchange(flyout, {}))
        open->Close(true);
}

}  // namespace Map
