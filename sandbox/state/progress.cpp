/*
 * Counts what players do, for the beginner's quest and for the running challenges. Each action
 * goes through did, which raises a lasting count and one for each running period; didBuy turns one
 * purchase into several actions, and timesDone reads a period's count back. The keys join period
 * and action, so both sides must build them alike.
 */
#include "sandbox/state/progress.h"

#include "sandbox/state/economy.h"

namespace Sandbox {
namespace {

// An agent who was only placed beside the player has not been sent anywhere.
bool isAtAgent(const GameState& state, const Player& player, const Venue& venue)
{
    // An agent who arrives exactly now is already there.
    if (!player.agent || player.agent->arrival > state.now || player.agent->origin == player.agent->destination)
        return false;
    const Position& at = player.agent->destination;
    return distance(at.latitude, at.longitude, venue.latitude, venue.longitude) <= state.venuesReach;
}

}  // namespace

std::vector<Period> runningPeriods(const GameState& state)
{
    struct Length {
        const char* challenge;
        qint64 days;
    };
    std::vector<Period> periods;
    for (const auto& [challenge, days] : {Length{"Daily", 1}, Length{"Weekly", 7}, Length{"Monthly", 30}}) {
        // Periods are whole multiples of their length from tick zero, not calendar weeks or
        // months. On day 100 the keys are "Daily/100", "Weekly/14" (days 98 to 105) and
        // "Monthly/3" (days 90 to 120); the end is the next period's start.
        const qint64 length = days * TimeSpan::TicksPerDay, number = state.now.ticks() / length;
        const auto at = [&](qint64 count) { return DateTime::fromTicks(count * length, Engine::DateKind::Utc); };
        periods.push_back({challenge, QString("%1/%2").arg(challenge).arg(number), at(number), at(number + 1)});
    }
    return periods;
}

void did(const GameState& state, Player& player, const QString& action)
{
    ++player.quest[action];
    OrderedMap<int> counts;
    for (const Period& period : runningPeriods(state)) {
        // What belongs to past periods is left behind.
        for (const auto& [key, count] : player.challengeCounts) {
            // Without the slash, "Daily/10" would also match the keys of "Daily/100".
            if (key.startsWith(period.key + '/'))
                counts[key] = count;
        }
        ++counts[period.key + '/' + action];
    }
    player.challengeCounts = counts;
}

// Whoever buys beside his agent has bought with it, also where he could have walked and the order tells of no agent.
void didBuy(const GameState& state, Player& player, const Venue& venue, bool onlyAgentIsThere)
{
    did(state, player, "buyShares");
    // A purchase within the player's own reach and beside the agent counts as both.
    if (!onlyAgentIsThere)
        did(state, player, "buyPropertyOnNearby");
    if (onlyAgentIsThere || isAtAgent(state, player, venue))
        did(state, player, "buyPropertyWithAgent");
    if (trendOf(state, trendDay(state)).id == venue.category->id)
        did(state, player, "buyInTrend");
}

int timesDone(const Player& player, const Period& period, const QString& action)
{
    return player.challengeCounts.value(period.key + '/' + action);
}

QString countActions(GameState& state, const QStringList& actions)
{
    if (!state.players.find(state.currentPlayer))
        return "error: nobody has signed in";
    // An action named twice counts twice, and names are taken as they stand.
    for (const QString& action : actions)
        did(state, state.players[state.currentPlayer], action);
    return {};
}

}  // namespace Sandbox
