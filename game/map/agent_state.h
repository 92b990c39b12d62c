#pragma once
#include "core/services/time_service.h"
#include "core/utils/coordinates.h"
#include "engine/text/date_time.h"

#include <memory>
#include <optional>

namespace Game::Agent {
enum class AgentStateEnum : int { NotInitialized = 0, Settled = 1, Traveling = 2 };
}

namespace Game {

// Where the agent was when the backend was asked last. The client never moves it.
struct AgentState {
    Agent::AgentStateEnum State = Agent::AgentStateEnum::NotInitialized;
    std::optional<Core::Coordinates> Location;  // none before it was placed
    // These four only while it travels.
    std::optional<Core::Coordinates> TravellingFromLocation;
    std::optional<Engine::DateTime> TravellingFromDateTime;
    std::optional<Core::Coordinates> TravellingToLocation;
    std::optional<Engine::DateTime> TravellingToDateTime;

    bool IsSettled() const { return State == Agent::AgentStateEnum::Settled; }
    bool IsTraveling() const { return State == Agent::AgentStateEnum::Traveling; }
    bool IsPlaced() const { return State != Agent::AgentStateEnum::NotInitialized; }
    // The journey has ended since the backend was asked.
    bool IsOutdated() const
    {
        return TravellingToDateTime && TravellingToDateTime->toUtc() <= Core::TimeService::UtcNow();
    }
};

// Each is an object of its own, so that equal ones are told as well.
using AgentStatePtr = std::shared_ptr<const AgentState>;

}  // namespace Game
