#pragma once
#include "sandbox/http/call.h"
#include "sandbox/state/economy.h"

// Rewards for watched adverts: how many are left in a period, and the tokens that entitle to one reward each.
namespace Sandbox {

constexpr int ADVERTS_A_DAY = 5;

// `kind` names what the adverts are for, as "coins" or "paperwork/VENUE".
int advertsLeft(const GameState& state, const Player& player, const QString& kind);
DateTime advertsReset(const GameState& state, const Player& player, const QString& kind);
// False when none are left.
bool watchAdvert(const GameState& state, Player& player, const QString& kind);

// The answer with a fresh token for one reward; `grant` is the data that its claims carry.
Answer giveAdvertToken(Player& player, const QString& kind, const Json& grant);
// Whether the call's body holds a token for this kind that was not used yet; uses it up.
bool takeAdvertToken(Player& player, const QString& kind, const Call& call);
Answer noAdvertToken();
Answer noAdvertsLeft();

}  // namespace Sandbox
