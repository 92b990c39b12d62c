// Rent: what waits, collecting it, what was lost, and what shares yield.
#include "sandbox/services/services.h"
#include "sandbox/services/venue_records.h"
#include "sandbox/state/progress.h"
#include "sandbox/state/trade.h"

namespace Sandbox {
namespace {

// Half of what a refill asks for as much cash.
qint64 recoveryCost(const GameState& state, const Player& player, qint64 cash)
{
    // Whole coins, rounded down, with the 1 so that even a tiny loss costs something. If a coin
    // buys 100 cash, recovering 950 costs 1 + 950 / 200 = 5.
    return 1 + cash / (2 * cashPerCoin(levelOf(state, player)));
}

// Only a preview: nothing is reset, and a double rent that waits for the next collection is not
// counted in. The loss is the one still building up; collectRent moves it to lostRent, where
// recovery finds it.
Answer rent(const GameState& state, const Player& player)
{
    const RentDue due = rentDue(state, player);
    // What cannot be collected yet is not offered: "Welcome back" takes no look at the collection date.
    return record({{"availableToCollect", nextRentCollection(player) > state.now ? 0 : due.available},
                   {"lost", due.lost},
                   {"recoveryCostCoins", due.lost > 0 ? Json(recoveryCost(state, player, due.lost)) : Json()}});
}

Answer collectRent(const GameState& state, Player& player)
{
    if (nextRentCollection(player) > state.now)
        return refusal(409, "TOO_SOON_FOR_COLLECTION", "Rent was collected a moment ago");
    // Worked out before the dates and savings below are reset, as nothing could be told from them
    // afterwards.
    RentDue due = rentDue(state, player);
    // Reading the flag also clears it, so one collection uses it up, even with no rent available.
    // The loss is not doubled.
    if (std::exchange(player.doubleRent, false))
        due.available *= 2;
    player.balance.cash += due.available;
    // Holds the doubled amount. The loss below replaces the previous one, so what was not
    // recovered by now is gone.
    player.lastRent = due.available;
    // Less than what a coin buys is not worth one.
    player.lostRent = due.lost < cashPerCoin(levelOf(state, player)) ? 0 : due.lost;
    // Savings and the start date of each holding are reset together, or rent already paid would
    // count again.
    player.savedRent = 0;
    player.savedLoss = 0;
    player.rentCollected = state.now;
    for (Holding& holding : player.holdings)
        holding.rentSince = state.now;
    did(state, player, "collectIncome");
    OrderedMap<QString> params;
    params["priceCash"] = QString::number(due.available);
    note(state, player, "collected_rent", params);
    return record({{"rent", due.available}, {"lost", due.lost}, {"balance", player.balance}});
}

// The player is the one named in the path, not the caller. Without holdings the date is null.
Answer collectionDate(const GameState& state, const Call& call, Player&)
{
    const Player* player = state.players.find(call.place("playerId"));
    if (!player)
        return refusal(404, "PLAYER_NOT_FOUND", "There is no player " + call.place("playerId"));
    return record({{"nextCollectionDate", player->holdings.isEmpty() ? Json() : toJson(nextRentCollection(*player))}});
}

// The next extension is the first in the order of the balance data that the player does not
// employ, or null once all are.
Answer extensions(const GameState&, const Player& player)
{
    Json next;
    for (const Json& extension : balanceData()["rentExtensions"].elements()) {
        if (next.isNull() && !player.employees.contains(extension["name"].toText()))
            next = extension["name"];
    }
    return record({{"current", player.employees}, {"next", next}});
}

Answer recovery(const GameState& state, const Player& player)
{
    const qint64 cash = player.lostRent;
    return record(
        {{"cashToRecover", cash}, {"recoveryCost", cash > 0 ? Json(recoveryCost(state, player, cash)) : Json()}});
}

// The caller must send back the very cash and coins that recovery showed. The price depends on the
// level, so an outdated offer is refused instead of charged differently.
Answer recover(const GameState& state, const Call& call, Player& player)
{
    const qint64 cost = recoveryCost(state, player, player.lostRent);
    if (player.lostRent < 1 || call.json()["cash"].toInt64() != player.lostRent
        || call.json()["coins"].toInt64() != cost)
        return refusal(409, "OPERATION_LOCKED", "This is not what can be recovered");
    if (player.balance.coins < cost)
        return notEnough("coins");
    player.balance.coins -= cost;
    player.balance.cash += player.lostRent;
    player.lostRent = 0;
    return done();
}

// For a venue the player has no holding in, the estimate is made at level 1.
Answer buyEstimation(const GameState& state, const Call& call, Player& player)
{
    const auto venue = state.venues.venue(call.place("venueId"));
    if (!venue)
        return noVenue(call.place("venueId"));
    const Holding* holding = player.holding(venue->id);
    const DailyRent rent = dailyRent(state, player, *venue, holding, holding ? holding->level : 1);
    // A part of 30 in a revenue of 120 gives 25.
    const auto percent = [&](double part) { return 100 * part / rent.revenue; };
    // Rent is the amount before costs, so they are added back to the profit.
    return record({{"rent", rent.profit() + rent.costs},
                   {"costs", rent.costs},
                   {"profit", rent.profit()},
                   {"guaranteed", Json()},
                   {"factorsPercent", record({{"category", percent(rent.category)}, {"tier", percent(rent.tier)}})}});
}

Answer dailyEstimations(const GameState& state, const Call& call, Player& player)
{
    const auto venue = state.venues.venue(call.place("venueId"));
    if (!venue)
        return noVenue(call.place("venueId"));
    const Holding* holding = player.holding(venue->id);
    const int level = holding ? holding->level : 1;
    // The holding stays the same for both estimates; only the level differs.
    const auto at = [&](int level) {
        const DailyRent rent = dailyRent(state, player, *venue, holding, level);
        Json estimation = rentRecord(rent);
        estimation.set("category", rent.category);
        return estimation;
    };
    return record(
        {{"earnings", at(level)}, {"nextTierEarnings", level < MAXIMUM_PROPERTY_LEVEL ? at(level + 1) : Json()}});
}

}  // namespace

// GET shows and POST acts on the same path. What each handler is given follows from its
// parameters, as ServiceRoutes sorts out.
void addProfit(Backend& backend)
{
    ServiceRoutes routes(backend, "PROFIT_URL");
    routes.get("/rent", rent);
    routes.post("/rent", collectRent);
    routes.get("/{playerId}/collection-date", collectionDate);
    routes.get("/rent-extensions", extensions);
    routes.get("/cash-recovery", recovery);
    routes.post("/cash-recovery", recover);
    routes.get("/property/{venueId}/buy-estimation", buyEstimation);
    routes.get("/daily-estimations-detailed/{venueId}", dailyEstimations);
}

}  // namespace Sandbox
