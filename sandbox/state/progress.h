#pragma once
#include "sandbox/state/game_state.h"

// What players have done, as tasks count it.
namespace Sandbox {

// The running day, week and month, each with a name that changes when the next begins: "Daily/20814".
struct Period {
    const char* challenge;  // "Daily"
    QString key;
    DateTime start;
    DateTime end;
};
std::vector<Period> runningPeriods(const GameState& state);

// Counts one action, such as "collectIncome", for the beginner's quest and for all running challenges.
void did(const GameState& state, Player& player, const QString& action);
// Counts a purchase of shares, also from other players, for all tasks that ask for one.
void didBuy(const GameState& state, Player& player, const Venue& venue, bool onlyAgentIsThere = false);
int timesDone(const Player& player, const Period& period, const QString& action);
// The command "did ACTION...": counts each for the player who signed in last. Answers what was wrong, if anything.
QString countActions(GameState& state, const QStringList& actions);

}  // namespace Sandbox
