#pragma once
#include "server/models/player.h"

namespace Models::Summary {

using Server::Models::Summary::PlayerBalance;

struct PlayerSummary : Server::Models::Summary::PlayerSummary {
    // From the current level's threshold to the next one, 0 to 1.
    float LevelProgress() const;
};

}  // namespace Models::Summary
