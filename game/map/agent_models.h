/*
 * Adds to the server's agent models the rules for reading them. A record does not store its state:
 * AgentState() derives it from which locations are set, and Location() picks the position that
 * fits this state.
 */
#pragma once
#include "game/map/agent_state.h"
#include "server/models/agent.h"

namespace Game::Agent {

struct Location : Server::Agent::Location {
    // Asks whether both values are there, not what they are: latitude 0 with longitude 0 counts as
    // set.
    bool IsLocationSet() const { return Latitude && Longitude; }
    std::optional<Core::Coordinates> Coordinates() const
    {
        return IsLocationSet() ? std::optional(Core::Coordinates(*Latitude, *Longitude)) : std::nullopt;
    }
};

// The backend's record of the agent.
struct AgentLocation {
    Agent::Location SettledLocation;
    Agent::Location Origin;
    Agent::Location CurrentLocation;
    Agent::Location Destination;
    std::optional<Engine::DateTime> DepartureDate;
    std::optional<Engine::DateTime> ArrivalDate;
    QString ShorterBy;

    AgentStateEnum AgentState() const
    {
        // Comes first, so a journey outranks a settled location. All three places are needed;
        // without the current one, the settled location decides. The dates play no part.
        if (Origin.IsLocationSet() && CurrentLocation.IsLocationSet() && Destination.IsLocationSet())
            return AgentStateEnum::Traveling;
        return SettledLocation.IsLocationSet() ? AgentStateEnum::Settled : AgentStateEnum::NotInitialized;
    }
    std::optional<Core::Coordinates> Location() const
    {
        // An agent that is not initialized takes the second branch too, and its unset location
        // gives nullopt.
        return (AgentState() == AgentStateEnum::Traveling ? CurrentLocation : SettledLocation).Coordinates();
    }
};

struct DispatchAgentResponse {
    Location Origin;
    Location CurrentLocation;
    Location Destination;
    Engine::DateTime DepartureDate;
    Engine::DateTime ArrivalDate;
    QString ShorterBy;
};

using Server::Agent::SpeedUpPrice;

struct AfterSpeedUp {
    Agent::Location Location;
};

struct SpeedUpResponse {
    std::optional<Agent::AfterSpeedUp> AfterSpeedUp;
    std::optional<SpeedUpPrice> CoinsCost;
};

using Server::Agent::PostSpeedUpForAdResponse;
using Server::Agent::SpeedUpAdvert;  // its token goes back unchanged with the claim; never log it

}  // namespace Game::Agent
