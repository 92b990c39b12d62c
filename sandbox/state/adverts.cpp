/*
 * Counts watched adverts for each player and kind, and hands out and takes back the tokens for
 * rewards. The questions and watchAdvert all go through countOf, which works out the running
 * period from the clock, so nothing has to reset the counts when it ends. Tokens live apart from
 * the counts: giving or taking one does not count an advert.
 */
#include "sandbox/state/adverts.h"

namespace Sandbox {
namespace {

const TimeSpan PERIOD = TimeSpan::fromTicks(TimeSpan::TicksPerDay);

// The running period's count; a new one begins with the first advert after the last has ended.
AdvertCount countOf(const GameState& state, const Player& player, const QString& kind)
{
    const AdvertCount count = player.adverts.value(kind);
    // Exactly a day after its first advert the period is over. The fresh count is not stored here,
    // so merely asking starts no period.
    return count.watched > 0 && count.since + PERIOD > state.now ? count : AdvertCount{0, state.now};
}

}  // namespace

int advertsLeft(const GameState& state, const Player& player, const QString& kind)
{
    return std::max(ADVERTS_A_DAY - countOf(state, player, kind).watched, 0);
}

DateTime advertsReset(const GameState& state, const Player& player, const QString& kind)
{
    return countOf(state, player, kind).since + PERIOD;
}

bool watchAdvert(const GameState& state, Player& player, const QString& kind)
{
    AdvertCount count = countOf(state, player, kind);
    if (count.watched >= ADVERTS_A_DAY)
        return false;
    ++count.watched;
    player.adverts[kind] = count;
    return true;
}

Answer giveAdvertToken(Player& player, const QString& kind, const Json& grant)
{
    const QString token = randomId();
    player.advertTokens[token] = kind;
    // The grant is not kept with the token; takeAdvertToken later compares just the kind.
    const Json claims = record(
        {{"id", randomId()}, {"version", "1"}, {"data", grant}, {"playerId", player.id}, {"secret", randomId()}});
    return record({{"claims", claims}, {"token", token}});
}

bool takeAdvertToken(Player& player, const QString& kind, const Call& call)
{
    const QString token = call.json()["token"].toText();
    // The kind is compared first, so a token tried for the wrong kind is not used up.
    return player.advertTokens.value(token) == kind && player.advertTokens.remove(token);
}

Answer noAdvertToken() { return refusal(422, "INVALID_TOKEN", "The token is not valid or was used"); }

Answer noAdvertsLeft() { return refusal(422, "NO_ADVERTS_LEFT", "There are no more adverts to watch today"); }

}  // namespace Sandbox
