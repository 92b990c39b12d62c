#pragma once
#include "stream.h"

namespace Models::Summary { struct PlayerSummary; }

namespace Services {

// Where those below the player's account learn of the player's money. The player service answers.
class IPlayerSummarySource {
public:
    virtual ~IPlayerSummarySource() = default;
    // The last summary at once, then each new one.
    virtual Engine::Stream<Models::Summary::PlayerSummary> PlayerSummaryModel() const = 0;
};

}  // namespace Services
