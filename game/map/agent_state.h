#pragma once
#include "core/services/time_service.h"
#include "core/utils/coordinates.h"
#include "engine/text/date_time.h"

#include <memory>
#include <optional>

namespace Models::Agent {
enum class AgentStateEnum : int { NotInitialized = 0, Settled = 1, Traveling = 2 };
}

namespace Services {

// Where the agent was when the backend was asked last. The client never moves it.
struct AgentState {
    Models::Agent::AgentStateEnum State = Models::Agent::AgentStateEnum::NotInitialized;
    std::optional<Models::GPS::Coordinates> Location;  // none before it was placed
    // These four only while it travels.
    std::optional<Models::GPS::Coordinates> TravellingFromLocation;
    std::optional<Engine::DateTime> TravellingFromDateTime;
    std::optional<Models::GPS::Coordinates> TravellingToLocation;
    std::optional<Engine::DateTime> TravellingToDateTime;

    bool isSettled() const { return State == Models::Agent::AgentStateEnum::Settled; }
    bool isTraveling() const { return State == Models::Agent::AgentStateEnum::Traveling; }
    bool isPlaced() const { return State != Models::Agent::AgentStateEnum::NotInitialized; }
    // The journey has ended since the backend was asked.
    bool isOutdated() const { return TravellingToDateTime && TravellingToDateTime->toUtc() <= TimeService::UtcNow(); }
};

// Each is an object of its own, so that equal ones are told as well.
using AgentStatePtr = std::shared_ptr<const AgentState>;

}  // namespace Services
