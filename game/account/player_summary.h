#pragma once
#include "server/models/player.h"

namespace Game {

using Server::PlayerBalance;

struct PlayerSummary : Server::PlayerSummary {
    // From the current level's threshold to the next one, 0 to 1.
    float LevelProgress() const;
};

}  // namespace Game
