#pragma once
#include "core/services/service.h"
#include "core/utils/coordinates.h"

namespace Game {

// A position, and who knows it: the position service for the player, the agent service for the agent.
struct LocationData {
    const Core::ILocationProvider* CurrentProvider = nullptr;
    Core::Coordinates Coordinates;
};

// For streams that leave out repeated positions: whoever they come from, and without any tolerance.
struct LocationDataComparer {
    bool operator()(const LocationData& a, const LocationData& b) const { return a.Coordinates == b.Coordinates; }
};

}  // namespace Game
