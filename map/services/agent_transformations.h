#pragma once
#include "game/map/agent_models.h"
#include "game/map/agent_travel_card.h"
#include "server/models/agent.h"

// The agent service's answers as the game's models. An answer without a body gives nothing.
namespace Map {

std::optional<Game::Agent::AgentLocation> toAgentLocation(const std::optional<Server::Agent::AgentLocation>& wire);
std::optional<Game::Agent::DispatchAgentResponse>
toDispatchAgent(const std::optional<Server::Agent::DispatchAgentResponse>& wire);
std::optional<Game::Agent::SpeedUpResponse>
toSpeedUpForCoinResponse(const std::optional<Server::Agent::SpeedupForCoinsResponse>& wire);
std::optional<Game::Agent::SpeedUpPrice> toSpeedUpPrice(const std::optional<Server::Agent::SpeedUpPrice>& wire);
std::optional<Game::Agent::SpeedUpAdvert> toSpeedUpAdvert(const std::optional<Server::Agent::SpeedUpAdvert>& wire);
std::optional<Game::Agent::PostSpeedUpForAdResponse>
toPostSpeedUpForAd(const std::optional<Server::Agent::PostSpeedUpForAdResponse>& wire);
// A date that cannot be read becomes the earliest one.
std::optional<QList<Game::Agent::AgentTravelCard>>
toAgentsCards(const std::optional<QList<Server::Agent::AgentTravelCard>>& wire);

}  // namespace Map
