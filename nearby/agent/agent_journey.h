#pragma once
#include "core/balance/configs_service.h"
#include "core/utils/coordinates.h"
#include "engine/text/time_span.h"

#include <vector>

// What the client works out by itself about a journey of the agent.
namespace Nearby::Journey {

inline constexpr double AGENT_PATH_SPLIT_METERS_DISTANCE = 5000;

// In whole seconds. None without a speed.
std::optional<Engine::TimeSpan> duration(double metres, qint32 metresPerSecond);
// From start to end, both included, about 5 km apart.
std::vector<Core::Coordinates> route(const Core::Coordinates& start, const Core::Coordinates& end);
// The agent's figures in the game's balance, once they are known.
Engine::Stream<Core::AgentConfig> settings();

}  // namespace Nearby::Journey
