/*
 * Runs the agent's overlay as a state machine. Clicks, map requests and agent reports publish to
 * uiState; onUIStateUpdate clears the old state and enters the next, whose listeners live in
 * disposables until it is left. InitState sorts the agent into unplaced, settled or travelling, so
 * ResetState is the way back from everywhere. Picking proposes destinations to the confirm dialog,
 * and the speed-up state follows a journey under way. beforePicking carries the earlier camera
 * across picking, and a travel card can be claimed in both.
 */
#include "nearby/agent/agent_relocate_ui.h"

#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "engine/text/text_format.h"
#include "game/map/agent_service.h"
#include "ui/buttons/busy_button.h"
#include "ui/buttons/price_binding.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/popup/notices.h"

namespace Nearby {

using Game::AgentStatePtr;

// Everything a state subscribes to should go through here, so that clearState can end it. The
// delay to the next frame keeps a stream that already holds a value from changing the state during
// entry.
template <class T, class F>
void AgentRelocateUI::listen(const Engine::Stream<T>& stream, F handler)
{
    disposables += Engine::fromNextFrame(stream).subscribe(std::move(handler));
}

void AgentRelocateUI::onCreated()
{
    Behaviour::onCreated();
    agentService = service<Game::IAgentService>();
    mapService = service<Game::IMapService>();
    relocationStatusButton->onClick.add({this, &AgentRelocateUI::OnRelocateStatusClick});
    relocateButton->onClick.add({this, &AgentRelocateUI::OnRelocateClicked});
}

void AgentRelocateUI::onEnabled()
{
    Behaviour::onEnabled();
    // The source was cancelled when the overlay was last hidden, so each showing needs a new one.
    CTS = Engine::CancellationSource(this);
    Engine::fromNextFrame(uiState.stream())
        .subscribe([this](UIStates next) { onUIStateUpdate(next); })
        .untilHidden(this);
    // Published after the subscription above, so the overlay starts by sorting out the agent
    // again, whatever state it was hidden in.
    ResetState();
    mapService->AgentPositionMarker()
        .subscribe([this](const Game::IPositionMarker* pin) {
            // When the marker is replaced, the old one must no longer report its visibility.
            agentPositionMarkerSubscription.clear();
            if (pin)
                agentPositionMarkerSubscription =
                    pin->OnVisibilityChange().subscribe([this](bool isSeen) { agentMapMarkerVisibility = isSeen; });
        })
        .untilHidden(this);
}

void AgentRelocateUI::onDisabled()
{
    // Tells a card claim still waiting for its answer to leave the overlay alone. The two
    // subscriptions below are not tied to hiding and are cleared by hand.
    CTS.cancel();
    disposables.clear();
    agentPositionMarkerSubscription.clear();
    Behaviour::onDisabled();
}

// --- What the player and the map screen ask for

std::optional<AgentRelocateUI::Before> AgentRelocateUI::present() const
{
    // Without a map update there is no camera to return to, and picking then starts without moving
    // the map.
    const auto camera = mapService->OnMapUpdated().value();
    return camera ? std::optional(Before{*camera, agentService->IsAgentEnabled()}) : std::nullopt;
}

void AgentRelocateUI::beginPicking(UIStates picking)
{
    isStatusBtn = false;
    uiState.publish(picking);
}

void AgentRelocateUI::RelocateAgentToPosition(const Core::Coordinates& coordinates)
{
    // Taken before the focus changes, so that WasOnAgent tells where the player was looking.
    beforePicking = present();
    agentService->SetFocusOnAgent(true);
    // Must be set before beginPicking, since the state is entered inside that call and takes the
    // target at once.
    agentRelocationTarget = coordinates;
    beginPicking(UIStates::RelocateAgentToPosition);
}

void AgentRelocateUI::SetAgentRelocate()
{
    agentService->SetFocusOnAgent(true);
    // Here the focus is set first, so the snapshot records the focus after that change.
    beforePicking = present();
    // Replacing the coordinates moves both the start of picking and the place returned to onto the
    // agent. Zoom and rotation stay those of the map.
    if (const AgentStatePtr state = agentService->AgentState().value(); beforePicking && state && state->Location)
        beforePicking->Camera.SetCoords(*state->Location);
    beginPicking(UIStates::SetAgentDestination);
}

void AgentRelocateUI::OnRelocateButtonClick()
{
    beforePicking = present();
    beginPicking(UIStates::SetAgentDestination);
}

void AgentRelocateUI::OnRelocateClicked()
{
    beforePicking = present();
    agentService->SetFocusOnAgent(true);
    beginPicking(UIStates::SetAgentDestination);
}

void AgentRelocateUI::OnRelocateStatusClick()
{
    // Handed to the speed-up panel when it is shown, so it must be set before the state is
    // published. Picking sets it back to false.
    isStatusBtn = true;
    uiState.publish(UIStates::RelocatingAgentSpeedup);
}

// --- The states

void AgentRelocateUI::onUIStateUpdate(UIStates nextState)
{
    Engine::Log::info(
        Engine::filled(QStringLiteral("AgentRelocate UIState changed: {0} > {1}"), currentUIState, nextState));
    // Has to run before currentUIState changes, because IsPicking inside it must still see the
    // state being left.
    clearState();
    currentUIState = nextState;
    switch (nextState) {
    case UIStates::InitState:
        return enterInit();
    case UIStates::AgentNotInitialized:
        return enterNotInitialized();
    case UIStates::AgentSettled:
        return enterSettled();
    case UIStates::SetAgentDestination:
        return enterPicking(std::nullopt);
    case UIStates::AgentTravelling:
        return enterTravelling();
    case UIStates::RelocatingAgentSpeedup:
        return enterSpeedUp();
    case UIStates::RelocateAgentToPosition:
        // Taken out as it is used, so a target serves one picking only.
        return enterPicking(std::exchange(agentRelocationTarget, std::nullopt));
    }
}

void AgentRelocateUI::clearState()
{
    // Comes first, so that no listener of the old state answers to the changes below.
    disposables.clear();
    // However the picking ends, its route and its lock on the markers end with it.
    if (IsPicking()) {
        mapService->HideAgentPath();
        mapService->SetMarkersClickable(true);
    }
    setMapUIVisibility(true);
    relocateButton->setActive(false);
    relocationStatusButton->setActive(false);
    confirmRelocationDialog->setActive(false);
    relocationSpeedUpDialog->setActive(false);
    withdrawCard();
}

void AgentRelocateUI::enterInit()
{
    // Being placed is asked before being settled: an agent without a place is neither settled nor
    // travelling here.
    listen(agentService->AgentStateSubj(), [this](const AgentStatePtr& state) {
        if (!state->IsPlaced())
            uiState.publish(UIStates::AgentNotInitialized);
        else
            uiState.publish(state->IsSettled() ? UIStates::AgentSettled : UIStates::AgentTravelling);
    });
}

void AgentRelocateUI::enterNotInitialized()
{
    Engine::Log::warning("Agent is not Initialized");
    listen(agentService->AgentState().stream(), [this](const AgentStatePtr& state) {
        if (!state || state->IsPlaced())
            ResetState();
    });
}

void AgentRelocateUI::enterSettled()
{
    // Present when picking was given up, and used once. Orders and card claims drop it, so that
    // the camera does not jump back after them.
    if (const auto before = std::exchange(beforePicking, std::nullopt)) {
        if (agentService->IsAgentEnabled() != before->WasOnAgent)
            agentService->SetFocusOnAgent(before->WasOnAgent);
        const Game::MapUpdateParams& camera = before->Camera;
        mapService->SetLocationZoomRotation(camera.Coords, camera.Zoom, camera.CameraRotation,
                                            camera.IsLockedOnPosition);
    }
    // The button follows the agent's marker: it shows only while the marker is seen.
    listen(agentMapMarkerVisibility.stream(), [this](bool isSeen) { relocateButton->setActive(isSeen); });
    listen(agentService->AgentState().stream(), [this](const AgentStatePtr& state) {
        if (!state || !state->IsSettled())
            ResetState();
    });
}

void AgentRelocateUI::enterPicking(std::optional<Core::Coordinates> target)
{
    setMapUIVisibility(false);
    mapService->SetMarkersClickable(false);
    if (beforePicking) {
        const Game::MapUpdateParams& camera = beforePicking->Camera;
        // The map may be moved out but never closer: with the limit at 16.9, a zoom of 18 becomes
        // 16.9 and one of 14 stays.
        mapService->SetLocationZoomRotation(target.value_or(camera.Coords),
                                            std::min(setRelocationDestinationZoomValue, camera.Zoom),
                                            camera.CameraRotation, camera.IsLockedOnPosition);
    }
    isAutomaticDispatch = target.has_value();
    // Without a target the destination is the centre of the map. The target is read only while
    // isAutomaticDispatch holds, which needs a target to begin with.
    const auto propose = [this, target] {
        if (const auto view = mapService->OnMapUpdated().value())
            proposeDestination(isAutomaticDispatch ? *target : view->Coords);
    };
    // The first update is the one from before: a gesture of that time does not count.
    listen(Engine::present(mapService->OnMapUpdated().stream()),
           [this, propose, isFirst = true](const auto& view) mutable {
               // The first real gesture ends the fixed target for good, and from then on the
               // destination follows the map.
               if (!std::exchange(isFirst, false) && view->IsManual)
                   isAutomaticDispatch = false;
               propose();
           });
    // Each report of a settled agent takes the route off the map.
    listen(Engine::queued(agentService->AgentStateSubj()), [propose](const AgentStatePtr&) { propose(); });
    // Confirming leads to the speed-up state, cancelling back through InitState, where
    // enterSettled restores the camera.
    confirmRelocationDialog->Setup([this] { uiState.publish(UIStates::RelocatingAgentSpeedup); },
                                   {this, &AgentRelocateUI::ResetState});
}

void AgentRelocateUI::proposeDestination(const Core::Coordinates& destination)
{
    const AgentStatePtr state = agentService->AgentState().value();
    // While the dialog is sending, a travelling agent is most likely its own order taking effect,
    // so the dialog is left to finish.
    if (state && state->IsTraveling()) {
        // Sent by an order whose answer was lost, or from another phone.
        if (!confirmRelocationDialog->IsSending())
            ResetState();
        return;
    }
    const auto origin = state ? state->Location : std::nullopt;
    destinationCoords = destination;
    // Without a known origin no route is drawn, but the card and the dialog are still offered.
    if (origin)
        mapService->SetAgentPath(*origin, destination);
    offerCard();
    confirmRelocationDialog->Show(origin, destination);
}

void AgentRelocateUI::enterTravelling()
{
    // The journey has begun, so there is no picking left to undo.
    beforePicking.reset();
    listen(agentMapMarkerVisibility.stream(), [this](bool isSeen) { relocationStatusButton->setActive(isSeen); });
    listen(agentService->AgentState().stream(), [this](const AgentStatePtr& state) {
        // Reports during the journey change nothing. The toast needs a state: losing it altogether
        // leads back without claiming an arrival.
        if (state && state->IsTraveling())
            return;
        if (state)
            showFinishedRelocationToast();
        ResetState();
    });
}

void AgentRelocateUI::enterSpeedUp()
{
    beforePicking.reset();
    setMapUIVisibility(false);
    const AgentStatePtr now = agentService->AgentState().value();
    // Leaving picking took the route away, so it is drawn again from the journey itself.
    if (now && now->TravellingFromLocation && now->TravellingToLocation)
        mapService->SetAgentPath(*now->TravellingFromLocation, *now->TravellingToLocation);
    listen(mapService->OnMapCenteredOnPlayer(), [this](bool) { ResetState(); });
    listen(agentService->AgentState().stream(), [this, isFirst = true](const AgentStatePtr& state) mutable {
        if (state && state->IsTraveling()) {
            // A card must aim at the destination of the running journey; without one in the
            // report, the last known stays.
            destinationCoords = state->TravellingToLocation.value_or(destinationCoords);
            // Where the agent was sent from may lie under the panel. Who looks at himself goes on doing so.
            if (std::exchange(isFirst, false) && agentService->IsAgentEnabled())
                mapService->CenterOnAgent(false);
            // Reached on each report, but offerCard does nothing once the card is out.
            return offerCard();
        }
        if (state)
            showFinishedRelocationToast();
        // Shows the player where the agent ended up before the overlay leaves this state.
        if (state && state->Location)
            mapService->CenterAndLockOnPoint(*state->Location, false);
        ResetState();
    });
    relocationSpeedUpDialog->Show({this, &AgentRelocateUI::ResetState}, isStatusBtn);
}

void AgentRelocateUI::showFinishedRelocationToast() { UI::showToastOfKey(AGENT_ARRIVED_KEY); }

// --- Travel cards

void AgentRelocateUI::offerCard()
{
    // Destinations are proposed with each map update, and the flag keeps the slot from being
    // filled again each time. withdrawCard resets it.
    if (std::exchange(isCardOffered, true))
        return;
    inventory.Set({.Type = FreeClaimType(),
                   .Token = CTS.token(),
                   .Transform = cardSlot,
                   .ClaimedCallback = [this](Game::CardPtr card) { return OnCardClaimed(std::move(card)); }});
}

void AgentRelocateUI::withdrawCard()
{
    inventory.Close();
    isCardOffered = false;
}

// Returns true only when the backend accepted the card. The checks run before anything is sent,
// and the failures after it leave the state as it was.
Engine::Task<bool> AgentRelocateUI::OnCardClaimed(Game::CardPtr card)
{
    // No card is spent on a journey that is being ordered or paid for.
    if (confirmRelocationDialog->IsSending() || UI::isPaying(relocationSpeedUpDialog->CoinFinish())
        || confirmRelocationDialog->RefusesForNothing())
        co_return false;
    // Nor on one that has ended, of which the panel has yet to hear.
    if (const AgentStatePtr state = agentService->AgentState().value(); state && state->IsOutdated())
        co_return false;
    // Copied before waiting: should the overlay be hidden and shown again meanwhile, CTS is a new
    // source, but this token still tells of the old showing.
    const Engine::CancellationToken token = CTS.token();
    Game::IAgentService::UseCardResponse response;
    {
        // Behind the speed-up panel the dialog may never have been shown.
        std::optional<UI::BusyButton> busy;
        if (confirmRelocationDialog->isActive())
            busy.emplace(confirmRelocationDialog->ConfirmBtn());
        // Both buttons stay busy for the length of the request and are released at the end of this
        // block, before the state changes.
        const UI::BusyButton coins(relocationSpeedUpDialog->CoinFinish());
        response = co_await agentService->PostUseFreeTravelCard(card->Id, destinationCoords, token);
    }
    if (token.isCancelled())
        co_return false;
    if (!response.HasNoErrors()) {
        UI::showFailure(response.Error);
        co_return false;
    }
    withdrawCard();
    // Must come before ResetState, or a settled agent would bring back the camera from before
    // picking.
    beforePicking.reset();
    ResetState();
    mapService->CenterOnAgent(false);
    co_return true;
}

}  // namespace Nearby
