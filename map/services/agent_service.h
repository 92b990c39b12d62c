/*
 * Declares the service that holds the agent's record, the state derived from it and whether the
 * focus is on him. Callers read the state through properties and streams, and the requests that
 * change it return tasks. HookIntoEvents has to run before records turn into states.
 */
#pragma once
#include "core/session/mirror.h"
#include "core/utils/retry.h"
#include "game/changes.h"
#include "game/map/agent_service.h"
#include "game/map/gps_response.h"

namespace Game {
class IGPSService;
}

namespace Map {

// Being an Owner lets subscriptions and waits be tied to this object, so they end with it.
class AgentService : public Game::IAgentService, public Engine::Owner {
public:
    // Metres east and north of the player's first position.
    static constexpr QPointF AGENT_INITIALIZATION_OFFSET{100, 100};

    AgentService();

    Engine::Task<DispatchResponse> PostDispatchAgent(Core::Coordinates destination,
                                                     std::optional<Core::Coordinates> playerLocation,
                                                     Engine::CancellationToken token) override;
    Engine::Task<CoinsResponse> PostSpeedUpForCoins(Engine::CancellationToken token) override;
    Engine::Task<UseCardResponse> PostUseFreeTravelCard(QString cardID, Core::Coordinates destination,
                                                        Engine::CancellationToken token) override;
    Engine::Task<PriceResponse> GetSpeedUpPrice(Engine::CancellationToken token) override;
    Engine::Task<AdvertResponse> GetSpeedUpAdvert(Engine::CancellationToken token) override;
    Engine::Task<CardsResponse> GetAgentTravelCards(Engine::CancellationToken token) override;
    Engine::Task<AdvertClaimResponse> PostSpeedUpAdvert(QString advertToken, Engine::CancellationToken token) override;
    Engine::Task<> UpdateAgentState(Engine::CancellationToken token) override;

    void SetFocusOnAgent(bool agentEnabledValue) override { isAgentEnabled.force(agentEnabledValue); }
    bool IsAgentEnabled() const override { return isAgentEnabled.value(); }
    Engine::Stream<bool> IsFocusOnAgent() const override { return isAgentEnabled; }
    // Taken from the mirror of the record, so it does not speak for a single dispatch or speed-up;
    // those report errors in their own responses.
    Engine::Stream<bool> HasFailed() const override { return location.HasFailed(); }
    const Engine::Property<Game::AgentStatePtr>& AgentState() const override { return agentState; }
    Engine::Stream<Game::AgentStatePtr> AgentStateSubj() const override;
    void HookIntoEvents(Core::ServiceRegistry& game) override;

private:
    void onFocus(bool enabled);
    Engine::Task<DispatchResponse> dispatch(QByteArray body, Engine::CancellationToken token);
    // Gives false when the agent still has no place after the attempt.
    Engine::Task<bool> placeBeside();

    // Serves the record, journeys and speed-ups; the V1 address below serves the travel cards.
    QString AGENT_V2_URL;
    QString AGENT_V1_URL;
    // Null until HookIntoEvents, and placeBeside uses it unchecked.
    Game::IGPSService* gpsService = nullptr;
    // The source of agentState. Changes belong here, because a state set directly would be
    // replaced by the next record.
    Core::BackendCalls::Mirror<Game::Agent::AgentLocation> location{&IAgentService::UpdateAgentState,
                                                                    Game::Holds::Agent};
    // Null until the first record arrives, so look at the pointer, or at whether location has a
    // value, before reading it.
    Engine::Property<Game::AgentStatePtr> agentState{Game::AgentStatePtr()};
    Engine::Property<bool> isAgentEnabled{false};
    Core::Retry firstPlacement{120, 0};
};

}  // namespace Map
