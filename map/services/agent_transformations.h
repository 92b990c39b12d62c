#pragma once
#include "game/map/agent_models.h"
#include "game/map/agent_travel_card.h"
#include "server/models/agent.h"

// The agent service's answers as the game's models. An answer without a body gives nothing.
namespace Services::Agent::ModelTransformations {

namespace Wire = Server::Models::Agent;

std::optional<Models::Agent::AgentLocation> ToAgentLocation(const std::optional<Wire::AgentLocation>& wire);
std::optional<Models::Agent::DispatchAgentResponse>
ToDispatchAgent(const std::optional<Wire::DispatchAgentResponse>& wire);
std::optional<Models::Agent::SpeedUpResponse>
ToSpeedUpForCoinResponse(const std::optional<Wire::SpeedupForCoinsResponse>& wire);
std::optional<Models::Agent::SpeedUpPrice> ToSpeedUpPrice(const std::optional<Wire::SpeedUpCoinsPrice>& wire);
std::optional<Models::Agent::SpeedUpAdvert> ToSpeedUpAdvert(const std::optional<Wire::SpeedUpAdvert>& wire);
std::optional<Models::Agent::PostSpeedUpForAdResponse>
ToPostSpeedUpForAd(const std::optional<Wire::PostSpeedUpForAdResponse>& wire);
// A date that cannot be read becomes the earliest one.
std::optional<QList<Models::Agent::AgentTravelCard>>
ToAgentsCards(const std::optional<QList<Wire::AgentTravelCard>>& wire);

}  // namespace Services::Agent::ModelTransformations
