#pragma once
#include "engine/reactive/stream.h"
#include "game/account/player_summary.h"

namespace Game {

// The player's money. Nothing comes first while it is not known, which is not the same as none.
Engine::Stream<std::optional<PlayerBalance>> ownBalance();

}  // namespace Game
