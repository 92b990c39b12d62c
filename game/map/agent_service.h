#pragma once
#include "core/services/service.h"
#include "engine/async/task.h"
#include "engine/reactive/stream.h"
#include "game/map/agent_models.h"
#include "game/map/agent_travel_card.h"
#include "server/response/service_response.h"

namespace Game {

// The agent, the player's second place to buy from, and whether the player looks at it.
//
// The backend decides all about a journey; the state changes only when somebody asks for it. A new player's agent is
// placed beside the first good position by the service itself. Calls that change something run to their end once sent.
class IAgentService : public virtual Core::IService, public Core::ILocationProvider {
public:
    using DispatchResponse = Server::HttpResponseWithContent<Agent::DispatchAgentResponse>;
    using CoinsResponse = Server::HttpResponseWithContent<Agent::SpeedUpResponse>;
    using UseCardResponse = Server::HttpResponse<>;
    using PriceResponse = Server::HttpResponseWithContent<Agent::SpeedUpPrice>;
    using AdvertResponse = Server::HttpResponseWithContent<Agent::SpeedUpAdvert>;
    using CardsResponse = Server::HttpResponseWithContent<QList<Agent::AgentTravelCard>>;
    using AdvertClaimResponse = Server::HttpResponseWithContent<Agent::PostSpeedUpForAdResponse>;

    // These three refresh the state before they return, also after a failure; they wait 3 s for it at most.
    virtual Engine::Task<DispatchResponse> PostDispatchAgent(Core::Coordinates destination,
                                                             std::optional<Core::Coordinates> playerLocation,
                                                             Engine::CancellationToken token) = 0;
    virtual Engine::Task<CoinsResponse> PostSpeedUpForCoins(Engine::CancellationToken token) = 0;
    virtual Engine::Task<UseCardResponse> PostUseFreeTravelCard(QString cardID, Core::Coordinates destination,
                                                                Engine::CancellationToken token) = 0;
    virtual Engine::Task<PriceResponse> GetSpeedUpPrice(Engine::CancellationToken token) = 0;
    virtual Engine::Task<AdvertResponse> GetSpeedUpAdvert(Engine::CancellationToken token) = 0;
    virtual Engine::Task<CardsResponse> GetAgentTravelCards(Engine::CancellationToken token) = 0;
    // Refreshes nothing.
    virtual Engine::Task<AdvertClaimResponse> PostSpeedUpAdvert(QString advertToken,
                                                                Engine::CancellationToken token) = 0;
    // A failure leaves the last state.
    virtual Engine::Task<> UpdateAgentState(Engine::CancellationToken token) = 0;

    // Told to all and followed by a refresh, also when the focus stays where it is.
    virtual void SetFocusOnAgent(bool agentEnabledValue) = 0;
    virtual bool IsAgentEnabled() const = 0;
    // The present value at once, then every later one.
    virtual Engine::Stream<bool> IsFocusOnAgent() const = 0;
    // Nothing is known of it, and the last refresh has failed.
    virtual Engine::Stream<bool> HasFailed() const = 0;
    // Null until the first refresh.
    virtual const Engine::Property<AgentStatePtr>& AgentState() const = 0;
    // The same, never null.
    virtual Engine::Stream<AgentStatePtr> AgentStateSubj() const = 0;
};

}  // namespace Game
