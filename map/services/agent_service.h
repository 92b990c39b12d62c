#pragma once
#include "core/session/mirror.h"
#include "game/changes.h"
#include "game/map/agent_service.h"
#include "game/map/gps_response.h"

namespace Services {

class IGPSService;

class AgentService : public IAgentService, public Engine::Owner {
public:
    // Metres east and north of the player's first position.
    static constexpr QPointF AGENT_INITIALIZATION_OFFSET{100, 100};

    AgentService();

    Engine::Task<DispatchResponse> PostDispatchAgent(Models::GPS::Coordinates destination,
                                                     std::optional<Models::GPS::Coordinates> playerLocation,
                                                     Engine::CancellationToken token) override;
    Engine::Task<CoinsResponse> PostSpeedUpForCoins(Engine::CancellationToken token) override;
    Engine::Task<UseCardResponse> PostUseFreeTravelCard(QString cardID, Models::GPS::Coordinates destination,
                                                        Engine::CancellationToken token) override;
    Engine::Task<PriceResponse> GetSpeedUpPrice(Engine::CancellationToken token) override;
    Engine::Task<AdvertResponse> GetSpeedUpAdvert(Engine::CancellationToken token) override;
    Engine::Task<CardsResponse> GetAgentTravelCards(Engine::CancellationToken token) override;
    Engine::Task<AdvertClaimResponse> PostSpeedUpAdvert(QString advertToken, Engine::CancellationToken token) override;
    Engine::Task<> UpdateAgentState(Engine::CancellationToken token) override;

    void SetFocusOnAgent(bool agentEnabledValue) override { isAgentEnabled.force(agentEnabledValue); }
    bool IsAgentEnabled() const override { return isAgentEnabled.value(); }
    Engine::Stream<bool> IsFocusOnAgent() const override { return isAgentEnabled; }
    const Engine::Property<AgentStatePtr>& AgentState() const override { return agentState; }
    Engine::Stream<AgentStatePtr> AgentStateSubj() const override;
    void HookIntoEvents(Game& game) override;

private:
    void onCredentialsChanged(const GameSession::CredentialsEventArgs& credentials);
    void onFocus(bool enabled);
    void watchForFirstPlacement();
    Engine::Task<DispatchResponse> dispatch(QByteArray body, Engine::CancellationToken token);
    Engine::Task<> placeBeside(Models::GPS::Coordinates position);

    QString AGENT_V2_URL;
    QString AGENT_V1_URL;
    IGPSService* gpsService = nullptr;
    BackendCalls::Mirror<Models::Agent::AgentLocation> location{&IAgentService::UpdateAgentState, Holds::Agent};
    Engine::Property<AgentStatePtr> agentState{AgentStatePtr()};
    Engine::Property<bool> isAgentEnabled{false};
    Engine::Slot initAgentSubscription;
    bool isAgentInitializing = false;
    bool isSignedIn = false;
};

}  // namespace Services
