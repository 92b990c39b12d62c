#pragma once
#include "sandbox/state/game_state.h"

namespace Sandbox {

// "own N [shares S] [premium] [paperwork]": the player who signed in last gets, for nothing, shares of the N nearest
// venues that have so many for sale and are not yet theirs. With "premium" they are premium ones, of each kind in turn.
// Answers the venues' ids, or what was wrong.
QString ownVenues(GameState& state, const QStringList& words);

// "books": what that player has, a line each: "cash 1200", "coins 5", "influence 30", and "20/3000 Amber Museum" for
// every venue.
QString books(const GameState& state);

}  // namespace Sandbox
