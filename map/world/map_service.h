/*
 * Declares the map service that the game uses through its interface and that owns the state behind
 * it: the map controller, the two pins and what the camera follows. Commands go to the
 * controller's parts, while results come back as properties and streams that callers can subscribe
 * to. Its definitions are split by concern, with the pins apart from the camera and marker
 * commands, and both halves share the private fields.
 */
#pragma once
#include "engine/object/behaviour.h"
#include "game/map/agent_state.h"
#include "game/map/gps_response.h"
#include "game/map/map_service.h"

namespace Game {
class IAgentService;
class IGPSService;
}

namespace Map {
class MapController;
}

namespace Map {

class MapService : public Game::IMapService, public Engine::Owner {
public:
    // At this step a travelling agent's pin moves ten times a second.
    static constexpr int AGENT_UPDATE_INTERVAL = 100;  // milliseconds

    void HookIntoEvents(Core::ServiceRegistry& game) override;

    void Initialize(const Coordinates& coordinates) override;
    void SetupPositionMarkersUpdating(Engine::Bag& disposables) override;
    void Destroy() override;

    void SetLocationZoomRotation(const std::optional<Coordinates>& coords, float zoom, const QVector3D& rotation,
                                 bool shouldLockOnLocation) override;
    void CenterOnProperty(const Coordinates& coordinates, bool shouldResetRotation) override;
    void CenterAndLockOnPoint(const Coordinates& coordinates, bool shouldResetRotation) override;
    void CenterOnPlayer(bool shouldResetRotation) override;
    void CenterOnAgent(bool shouldResetRotation) override;
    void SetLockOnCurrentPosition(bool isLock) override;
    void SwitchTo2DMode() override;
    void ResetRotation() override;

    void ClearAllMarkers() override;
    bool AreMarkersClickable() const override;
    void SetMarkersClickable(bool areClickable) override;
    void SetAgentPath(const Coordinates& origin, const Coordinates& destination) override;
    void HideAgentPath() override;

    const Engine::Remembering<std::optional<Game::MapUpdateParams>>& OnMapUpdated() const override
    {
        return onMapUpdated;
    }
    const Engine::Remembering<std::optional<Coordinates>>& PlayerCoords() const override { return player.coords; }
    const Engine::Remembering<std::optional<Coordinates>>& AgentCoords() const override { return agent.coords; }
    const Engine::Remembering<Game::IPositionMarker*>& PlayerPositionMarker() const override { return player.marker; }
    const Engine::Remembering<Game::IPositionMarker*>& AgentPositionMarker() const override { return agent.marker; }
    Engine::Stream<bool> OnMapCenteredOnPlayer() const override { return onMapCenteredOnPlayer; }
    Engine::Stream<Coordinates> OnMapTapped() const override { return onMapTapped; }

private:
    // Player and Agent go with a locked camera, and an unlock ends them. AgentsWay shows both ends
    // of a trip; a gesture ends it, and arrival turns it into Agent.
    enum class Following { Nobody, Player, Agent, AgentsWay };
    // Coordinates and marker can exist without each other: a known position may have no view yet,
    // and clearing all markers leaves the coordinates.
    struct Pin {
        Engine::Property<std::optional<Coordinates>> coords{std::nullopt};
        // Not owned. The view belongs to a pool, so this has to be nulled when the markers are
        // cleared.
        Engine::Property<Game::IPositionMarker*> marker{nullptr};
    };

    std::vector<Game::IMarker*> replaceMarkers(MarkerKind kind,
                                               const std::vector<Game::MapMarkerPtr>& markers) override;
    std::vector<Game::IMarker*> activeMarkers() const override;
    // Nothing, with an error in the log, before the map was made.
    MapController* controller() const;

    // --- The pins; in map_pins.cpp
    template <class Model>
    void movePin(Pin& pin, const Coordinates& coords, std::function<void()> onClick);
    void setPlayerPositionMarker(const Game::GPSResponse& response);
    void setAgentPositionMarker(const Coordinates& coords);
    void spawnAgentPositionMarker(const Game::AgentStatePtr& state);
    void startTrip(const Game::AgentState& trip);
    void updateTravelingAgent(const Game::AgentState& trip);

    // Both services are null until HookIntoEvents and are not owned.
    Game::IGPSService* gpsService = nullptr;
    Game::IAgentService* agentService = nullptr;
    Engine::Ref<MapController> mapController;
    // Turns true at the end of a successful Initialize and stays true after Destroy, which only
    // deactivates the map.
    Engine::Property<bool> isInitialized{false};
    // Empty until the camera reports its first movement.
    Engine::Property<std::optional<Game::MapUpdateParams>> onMapUpdated{std::nullopt};
    Engine::Subject<bool> onMapCenteredOnPlayer;
    Engine::Subject<Coordinates> onMapTapped;

    Pin player;
    Pin agent;
    Following following = Following::Nobody;
    // Set by the first position without errors and not reset, so only that one can make the camera
    // follow the player unasked.
    bool isPlayerPositionInitialized = false;
    // Taken from the latest agent state; tells CenterOnAgent whether to show the agent or its
    // whole way.
    bool isAgentTraveling = false;
    // Lets the timer hide the path once instead of at each tick.
    bool isPathShown = false;
    // Holds the subscription of the current trip; it is cleared whenever a new agent state
    // arrives.
    Engine::Slot travelingAgentUpdateTimer;
};

}  // namespace Map
