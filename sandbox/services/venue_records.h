#pragma once
#include "sandbox/http/json_building.h"
#include "sandbox/state/economy.h"

// Parts of a venue that several services send alike.
namespace Sandbox {

Json addressRecord(const Venue& venue);
Json locationRecord(const GameState& state, const Venue& venue);
Json categoryRecord(const Category& category);
Json extrasRecord(const GameState& state, const Venue& venue, std::optional<int> distance = {});
// A venue as seen from a position, if there is one. `level` is the player's: venues that it opens are not locked.
Json venueRecord(const GameState& state, const Venue& venue, int level, const std::optional<Position>& from = {});
// Whether a venue is being built up, and what the next level brings. `holding` may be null.
Json levelUpState(const GameState& state, const Venue& venue, const Holding* holding);
// The parts of a share's daily rent, as the portfolio's and the profit service's estimations name them.
Json rentRecord(const DailyRent& rent);
Json upgradeList(const Holding& holding);
QString cardAddress(const GameState& state, const Venue& venue);

}  // namespace Sandbox
