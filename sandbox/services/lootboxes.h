#pragma once
#include "sandbox/http/call.h"
#include "sandbox/state/game_state.h"

namespace Sandbox {

// Draws what a bought lootbox holds, gives it to the player and answers it.
Answer openLootbox(GameState& state, Player& player, const Json& lootbox, const QString& venueId);

}  // namespace Sandbox
