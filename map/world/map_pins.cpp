/*
 * Keeps the pins of the player and the agent at their latest positions and lets the camera follow
 * whichever the service is following. Positions and agent states are combined with the map's
 * initialization, so what arrives before the map exists is applied once it does. A settled agent
 * is placed directly, while a travelling one is moved by a timer that computes its place on the
 * way from the clock. Both pins go through movePin, which creates a marker the first time and
 * moves it afterwards.
 */
#include "core/services/time_service.h"
#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "game/map/agent_service.h"
#include "game/map/gps_service.h"
#include "game/navigation/popup_identifiers.h"
#include "map/world/map_controller.h"
#include "map/world/map_service.h"
#include "ui/navigation/screens_controller.h"

using Engine::Log;

namespace Map {
namespace {

// On the straight line between its two ends; halfway when a date is missing. Nothing once it has arrived.
std::optional<Core::Coordinates> placeOnTrip(const Game::AgentState& trip, const Engine::DateTime& now)
{
    const auto &from = trip.TravellingFromLocation, &to = trip.TravellingToLocation;
    const auto &departure = trip.TravellingFromDateTime, &arrival = trip.TravellingToDateTime;
    // An arrival equal to now still counts as under way. Without an arrival date the trip never
    // ends here.
    if (!from || !to || (arrival && arrival->toUtc() < now))
        return std::nullopt;
    double part = 0.5;
    if (departure && arrival) {
        const double whole = (arrival->toUtc() - departure->toUtc()).totalSeconds();
        // A trip from 12:00:00 to 12:10:00 seen at 12:02:30 gives 150 / 600 = 0.25, so latitudes
        // 10 and 20 give 12.5. A clock before the departure is clamped to the start, and a trip
        // without length counts as complete, which avoids a division by zero.
        part = whole > 0 ? std::clamp((now - departure->toUtc()).totalSeconds() / whole, 0.0, 1.0) : 1;
    }
    return Core::Coordinates(std::lerp(from->Latitude, to->Latitude, part),
                             std::lerp(from->Longitude, to->Longitude, part));
}

// While a marker's card is open the map stays with its venue, though positions come every second.
bool isVenueLookedAt()
{
    const UI::ScreensController* const navigator = UI::ScreensController::Instance();
    return navigator && navigator->HasPopup(Game::PopupIdentifier::MarkerPopup);
}

}  // namespace

void MapService::SetupPositionMarkersUpdating(Engine::Bag& disposables)
{
    // hasMap guards the handlers, since movePin uses mapController without a check.
    disposables += Engine::combineLatest(gpsService->GpsResponse(), isInitialized.stream())
                       .subscribe([this](const std::tuple<Game::GPSResponsePtr, bool>& now) {
                           if (const auto& [response, hasMap] = now; response && hasMap)
                               setPlayerPositionMarker(*response);
                       });
    disposables += Engine::combineLatest(agentService->AgentStateSubj(), isInitialized.stream())
                       .subscribe([this](const std::tuple<Game::AgentStatePtr, bool>& now) {
                           if (const auto& [state, hasMap] = now; state && hasMap)
                               spawnAgentPositionMarker(state);
                       });
}

// Moves the pin's marker if there is one, in which case onClick is dropped and the first handler
// stays. Otherwise it spawns one. The map must exist.
template <class Model>
void MapService::movePin(Pin& pin, const Coordinates& coords, std::function<void()> onClick)
{
    // The coordinates are stored even if no marker can be spawned, so centring on the pin works
    // without one.
    pin.coords = coords;
    if (auto* const marker = dynamic_cast<Game::IMarker*>(pin.marker.value())) {
        marker->SetPosition(mapController->map->toWorld(coords), coords);
        return;
    }
    const auto spawned = SpawnMarkers<Model>({std::make_shared<Model>(coords, std::move(onClick))});
    // Null when nothing was shown at once; the next position then tries again.
    pin.marker = spawned.empty() ? nullptr : dynamic_cast<Game::IPositionMarker*>(spawned.front());
}

void MapService::setPlayerPositionMarker(const Game::GPSResponse& response)
{
    // The pointer is cleared along with the marker, so that the next good position spawns a new
    // one instead of moving a view already given back. What the camera follows is left alone, and
    // following resumes with that position.
    if (!response.HasNoErrors()) {
        player.coords = std::nullopt;
        ClearMarkers<Game::PlayerPositionMarker>();
        player.marker = nullptr;
        return;
    }
    // A map that began at the agent, for want of a position, stays there.
    if (!std::exchange(isPlayerPositionInitialized, true) && !agentService->IsAgentEnabled())
        following = Following::Player;
    // Comes after the choice above, so the first good position already moves the camera.
    movePin<Game::PlayerPositionMarker>(player, response.Coordinates, [this] { CenterOnPlayer(true); });
    if (following == Following::Player && !isVenueLookedAt())
        mapController->cameraMovement->FollowLocation(response.Coordinates);
}

void MapService::setAgentPositionMarker(const Coordinates& coords)
{
    movePin<Game::AgentPositionMarker>(agent, coords, [this] { CenterOnAgent(true); });
}

void MapService::spawnAgentPositionMarker(const Game::AgentStatePtr& state)
{
    // The running timer holds a copy of the previous trip and would go on moving the pin along it.
    travelingAgentUpdateTimer.clear();
    isAgentTraveling = state->IsTraveling();
    if (!state->Location) {
        agent.coords = std::nullopt;
        Log::error("Failed to spawn an Agent marker due to Location is null");
    } else if (state->IsTraveling()) {
        startTrip(*state);
    } else if (state->IsSettled()) {
        setAgentPositionMarker(*state->Location);
        // A camera that showed the whole way turns to the agent itself on arrival.
        if (following == Following::Agent || following == Following::AgentsWay) {
            mapController->cameraMovement->FollowLocation(*state->Location);
            following = Following::Agent;
        }
    } else {
        agent.coords = std::nullopt;
        Log::warning("Failed to spawn an Agent marker due to agent state is NotInitialized");
    }
}

void MapService::startTrip(const Game::AgentState& trip)
{
    // Unlocking also sets following to Nobody, through the subscription made in Initialize. A
    // camera showing the whole way is not affected.
    if (following == Following::Agent)
        SetLockOnCurrentPosition(false);
    if (trip.TravellingFromLocation && trip.TravellingToLocation) {
        SetAgentPath(*trip.TravellingFromLocation, *trip.TravellingToLocation);
        isPathShown = true;
    }
    Log::info("DEBUG: AGENT TRAVEL [***:***]=>[***:***]");
    // The interval is in seconds: 100 ms become 0.1. The trip is captured by value, because the
    // timer outlives this call.
    travelingAgentUpdateTimer = Engine::interval(AGENT_UPDATE_INTERVAL / 1000.0).subscribe([this, trip](qint64) {
        updateTravelingAgent(trip);
    });
}

void MapService::updateTravelingAgent(const Game::AgentState& trip)
{
    if (!mapController)
        return;
    // After the arrival the timer keeps ticking until the next agent state clears it; the exchange
    // makes sure that the path is hidden just once.
    if (const auto place = placeOnTrip(trip, Core::TimeService::UtcNow()))
        setAgentPositionMarker(*place);
    else if (std::exchange(isPathShown, false))
        HideAgentPath();
}

}  // namespace Map
