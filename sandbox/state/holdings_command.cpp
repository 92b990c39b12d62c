/*
 * Carries out two text commands for the player who signed in last: one gives shares of venues
 * around the last known position, the other lists what the player has. Both answer plain text,
 * which begins with "error:" when the command is refused. The gift makes all its checks before its
 * first change to the state, so a refusal leaves the holdings as they were.
 */
#include "sandbox/state/holdings_command.h"

#include "sandbox/state/economy.h"

#include <QHash>

#include <span>

namespace Sandbox {

QString ownVenues(GameState& state, const QStringList& words)
{
    constexpr qint64 DEFAULT_SHARES = 20;
    constexpr double WIDEST_SEARCH = 8000;  // metres

    // A missing or unreadable number becomes 0, so the check below also refuses "shares" with
    // nothing after it.
    const qsizetype count = words.value(0).toInt();
    const qsizetype sharesAt = words.indexOf("shares");
    const qint64 shares = sharesAt < 0 ? DEFAULT_SHARES : words.value(sharesAt + 1).toLongLong();
    const bool premium = words.contains("premium");
    if (count < 1 || shares < 1)
        return "error: 'own' needs a number of venues";
    if (!state.players.find(state.currentPlayer))
        return "error: nobody has signed in";
    Player* const player = &state.players[state.currentPlayer];

    const Position centre = state.lastPosition.value_or(TOWN_CENTRE);
    std::vector<Venue> found;
    // Tries 500, 1000, 2000, 4000 and 8000 metres, each time from scratch, until enough venues are
    // left after the filter.
    for (double metres = 500; qsizetype(found.size()) < count; metres *= 2) {
        if (metres > WIDEST_SEARCH)
            return "error: there are not so many such venues";
        found = state.venues.venuesNear(centre.latitude, centre.longitude, metres);
        std::erase_if(found, [&](const Venue& venue) {
            return (venue.kind != VenueKind::Ordinary) != premium || player->holding(venue.id)
                   || maxShares(state, venue) - boughtShares(state, venue) < shares;
        });
    }
    if (premium) {
        // Numbers each venue within its kind, then sorts by that number: kinds A A B A get 0 1 0 2
        // and come out as A B A A, with the earlier order kept among equals.
        QMap<VenueKind, int> seen;
        QHash<QString, int> turn;
        for (const Venue& venue : found)
            turn[venue.id] = seen[venue.kind]++;
        std::ranges::stable_sort(found, {}, [&](const Venue& venue) { return turn[venue.id]; });
    }

    // All at once: giveShares reckons the whole rent anew for each venue.
    if (player->holdings.isEmpty() && player->savedRent == 0)
        player->rentCollected = state.now;
    QStringList ids;
    // The search ended with at least `count` venues, so this cannot reach past the end.
    for (const Venue& venue : std::span(found).first(std::size_t(count))) {
        Holding holding{.venueId = venue.id, .shares = shares, .bought = state.now, .rentSince = state.now};
        if (words.contains("paperwork"))
            holding.paperworkUntil = state.now + paperworkTime(*player, venue);
        player->holdings.append(holding);
        ids.append(venue.id);
    }
    // A gift brings no level-up rewards, whose popup would stand in the way.
    player->rewardedLevel = levelOf(state, *player);
    return ids.join('\n');
}

QString books(const GameState& state)
{
    const Player* const player = state.players.find(state.currentPlayer);
    if (!player)
        return "error: nobody has signed in";
    QStringList lines{"cash " + player->balance.cash.toString(), QString("coins %1").arg(player->balance.coins),
                      QString("influence %1").arg(player->balance.influence)};
    // A holding whose venue is not found gets no line.
    for (const Holding& holding : player->holdings) {
        if (const auto venue = state.venues.venue(holding.venueId))
            lines += QString("%1/%2 %3").arg(holding.shares).arg(maxShares(state, *venue)).arg(venue->name);
    }
    return lines.join('\n');
}

}  // namespace Sandbox
