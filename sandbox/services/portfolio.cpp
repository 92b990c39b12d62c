// Holdings: what players own, what shares cost and yield, who else holds them, buying and selling.
#include "sandbox/services/services.h"
#include "sandbox/services/venue_records.h"
#include "sandbox/state/people.h"
#include "sandbox/state/progress.h"
#include "sandbox/state/trade.h"

namespace Sandbox {
namespace {

// The part of the sale value that sell keeps back, before any deduction for a trend.
constexpr double BANK_SALE_TAX = 0.3;

// The higher tier is tested first, since a majority holder would pass the lower bound as well.
// Below both bounds the tier is an empty text, which tiers uses as its test for having none.
QString tierOf(qint64 shares, qint64 all)
{
    const double part = double(shares) / double(all);
    return part >= MAJORITY ? "majority" : part >= TOP ? "top" : "";
}

// holding is null when only a number of shares is known, as for persons who aren't players. The
// record then shows level 1, a purchase at the present time for nothing, and no paperwork.
Json propertyRecord(const GameState& state, const Venue& venue, qint64 shares, const Holding* holding)
{
    const qint64 all = maxShares(state, venue);
    const Json about = record({{"id", venue.id},
                               {"name", venue.name},
                               {"address", addressRecord(venue)},
                               {"location", locationRecord(state, venue)},
                               {"category", categoryRecord(*venue.category)},
                               {"extras", extrasRecord(state, venue)},
                               {"isSpecial", venue.isSpecial()},
                               {"categoryId", QString::number(venue.category->id)}});
    const Json purchase = record({{"date", holding ? holding->bought : state.now},
                                  {"priceCash", holding ? holding->paidCash : 0},
                                  {"priceCoins", holding ? holding->paidCoins : 0}});
    return record({{"venue", about},
                   {"shareValue", shareValue(venue, holding ? holding->level : 1)},
                   {"shares", shares},
                   {"totalShares", all},
                   {"boughtShares", boughtShares(state, venue)},
                   {"purchase", purchase},
                   {"paperwork", holding ? paperworkRecord(state, *holding) : Json()},
                   {"auction", Json()},
                   {"shareholderTier", tierOf(shares, all)}});
}

// Needs every holding to name a venue that the state knows, because the result of the lookup is
// used directly.
Json portfolioOf(const GameState& state, const Player& player)
{
    return listOf(player.holdings, [&](const Holding& holding) {
        return propertyRecord(state, *state.venues.venue(holding.venueId), holding.shares, &holding);
    });
}

Json rentEstimations(const GameState& state, const Player& player)
{
    // Gathered once for the player and handed to each dailyRent call, instead of being worked out
    // again for every holding.
    const Collected collected = collectedBy(state, player);
    return listOf(player.holdings, [&](const Holding& holding) {
        const DailyRent rent =
            dailyRent(state, player, *state.venues.venue(holding.venueId), &holding, holding.level, collected);
        return record({{"id", holding.venueId}, {"profit", rent.profit()}, {"guaranteed", Json()}});
    });
}

// An object with one member for each known venue among the ids.
template <class Function>
Json byVenue(const GameState& state, const QStringList& ids, Function&& value)
{
    Json result = Json::record();
    for (const QString& id : ids) {
        // Unknown ids are left out without an error, so the answer may have fewer members than
        // were asked for. toJson lets the callback return a plain number as well as a record.
        if (const auto venue = state.venues.venue(id))
            result.set(id, toJson(value(*venue)));
    }
    return result;
}

// The player may hold nothing here; levelUpState then gets a null holding.
Json stateView(const GameState& state, const Player& player, const Venue& venue)
{
    return record(
        {{"ownedView", record({{"maxShares", maxShares(state, venue)}, {"boughtShares", boughtShares(state, venue)}})},
         {"levelUp", levelUpState(state, venue, player.holding(venue.id))}});
}

// Works for venues the player doesn't own: the holding is then null and everything is reckoned at
// level 1. The valuation is the worth of one share at that level times all shares of the venue.
Answer details(const GameState& state, const Player& player, const Venue& venue)
{
    const Holding* holding = player.holding(venue.id);
    const int level = holding ? holding->level : 1;
    const SharePrice price = priceOf(state, venue, holding);
    const DailyRent rent = dailyRent(state, player, venue, holding, level);
    // "rent" is the income before costs, so the costs are added back to the profit. Where there
    // are fractions, each figure is cut by itself: a profit of 7.6 and costs of 2.5 give 10, 2 and
    // 7.
    const qint64 income = qint64(rent.profit() + rent.costs), costs = qint64(rent.costs);
    const Json prices = record({{"cash", price.cash},
                                {"regularCash", price.regularCash},
                                {"coins", price.coins},
                                {"cashExchange", 0},
                                {"influence", price.influence},
                                {"influenceMinimalCost", price.influence},
                                {"contract", record({{"tier", price.contractTier}, {"cost", price.contracts}})},
                                {"contractMinimalCost", price.contracts},
                                {"onTrend", price.onTrend},
                                {"influenceFee", price.influenceFee}});
    return record(
        {{"valuation", shareValue(venue, level) * maxShares(state, venue)},
         {"price", prices},
         {"estimatedEarnings", record({{"rent", income}, {"costs", costs}})},
         {"estimations",
          record({{"rent", income}, {"costs", costs}, {"profit", qint64(rent.profit())}, {"guaranteed", Json()}})}});
}

Json shareholders(const GameState& state, const Venue& venue)
{
    return listOf(shareholdersOf(state, venue), [&](const Shareholder& holder) {
        return record({{"player", personRecord(state, holder.person)},
                       {"shares", holder.shares},
                       {"shareValue", venue.shareValue}});
    });
}

// Splits the holders into one at the top and a list of big ones; holders below the BIG part don't
// appear. shareValue is the worth of all the holder's shares here, so 20 shares at 150 give 3000,
// while shareholders sends the worth of a single share.
Json tiers(const GameState& state, const Venue& venue)
{
    const qint64 all = maxShares(state, venue);
    const auto info = [&](const Shareholder& holder) {
        return record({{"profile", record({{"player", personRecord(state, holder.person)},
                                           {"shares", holder.shares},
                                           {"shareValue", holder.shares * venue.shareValue}})},
                       {"majority", tierOf(holder.shares, all) == "majority"}});
    };
    Json top, big = Json::list();
    for (const Shareholder& holder : shareholdersOf(state, venue)) {
        // The first holder with a tier takes the top place, so the order of shareholdersOf decides
        // who that is. Later ones go to the big list if they reach its bound, even when they have
        // a tier too.
        if (top.isNull() && !tierOf(holder.shares, all).isEmpty())
            top = info(holder);
        else if (double(holder.shares) >= BIG * double(all))
            big.append(info(holder));
    }
    // Cuts to whole shares: a part of 0.25 of 90 shares gives 22.
    const auto threshold = [&](double part) { return qint64(part * double(all)); };
    return record({{"top", top},
                   {"big", big.elements().isEmpty() ? Json() : big},
                   {"thresholds", record({{"majorityThreshold", threshold(MAJORITY)},
                                          {"topThreshold", threshold(TOP)},
                                          {"bigThreshold", threshold(BIG)}})}});
}

Answer card(const GameState& state, const Player& player, const Venue& venue)
{
    // The cards of premium venues ask for it whether the player owns shares or not.
    const Holding none{.venueId = venue.id};
    // Points to the empty holding rather than to null, so the lines below can read the level,
    // upgrades and paperwork without checking.
    const Holding* holding = player.holding(venue.id) ? player.holding(venue.id) : &none;
    const bool hasNext = holding->level < MAXIMUM_PROPERTY_LEVEL;
    // The level is passed apart from the holding, which lets the next level be estimated without
    // changing what the player owns.
    const auto rent = [&](int level) { return rentRecord(dailyRent(state, player, venue, holding, level)); };
    return record(
        {{"dailyEstimations", rent(holding->level)},
         {"nextTierDailyEstimations", hasNext ? rent(holding->level + 1) : Json()},
         {"levelUp", levelUpState(state, venue, holding)},
         {"upgrades", upgradeList(*holding)},
         {"shareholders", shareholders(state, venue)},
         {"totalShares", maxShares(state, venue)},
         {"purchaseAllowed", boughtShares(state, venue) < maxShares(state, venue) && !holding->paperworkUntil}});
}

// Paying is the last step that can refuse, and only after it are the shares handed over. A missing
// or non-numeric count becomes 0 and is left to refuseShares.
Answer buy(GameState& state, const Call& call, Player& player)
{
    const Json body = call.json();
    const auto venue = state.venues.venue(body["id"].toText());
    if (!venue)
        return noVenue(body["id"].toText());
    const qint64 shares = body["sharesForCash"].toInt64().value_or(0);
    if (body["sharesForCoins"].toInt64().value_or(0) != 0)
        return refusal(400, "SHARES_NOT_FOR_COINS", "Shares of this venue are sold for cash only");
    if (const auto refused = refuseShares(state, player, *venue, shares))
        return *refused;
    // Compares with what is left: of 100 shares with 95 bought, at most 5 can be had. This has to
    // be known before payForShares takes any money.
    if (shares > maxShares(state, *venue) - boughtShares(state, *venue))
        return refusal(409, "NOT_ENOUGH_SHARES_ON_VENUE", "The venue has fewer shares for sale");
    // The price paid is measured as the drop in cash, so the holding and the note record what
    // payForShares really took.
    const BigInteger before = player.balance.cash;
    if (const auto refused = payForShares(state, player, *venue, shares))
        return *refused;
    const qint64 paid = (before - player.balance.cash).toInt64();
    const Holding& holding = giveShares(state, player, *venue, shares, paid);
    didBuy(state, player, *venue, body["context"].toText() == "agent");
    noteShares(state, player, "bought_shares", *venue, shares, paid);
    return record({{"paperwork", paperworkRecord(state, holding)}, {"balance", player.balance}});
}

// Checks everything first, then takes the shares and pays out the value less the deductions. Both
// lookups may come back empty and are tested before use.
Answer sell(GameState& state, const Call& call, Player& player)
{
    const QString id = call.json()["id"].toText();
    const qint64 shares = call.json()["shares"].toInt64().value_or(0);
    const auto venue = state.venues.venue(id);
    const Holding* holding = player.holding(id);
    if (!venue)
        return noVenue(id);
    // A negative count passes this comparison and is caught by the next check, as is a missing
    // one, which becomes 0.
    if (!holding || shares > holding->shares)
        return refusal(409, "NOT_ENOUGH_SHARES_ON_VENUE", "The player owns fewer shares");
    if (shares < 1)
        return refusal(400, "NON_POSITIVE_AMOUNT_OF_SHARES", "At least one share is needed");
    if (holding->paperworkUntil)
        return refusal(409, "TRANSFERRING_PLAYER_HAS_VENUE_UNDER_PAPERWORK", "The paperwork is still running");
    // As the card promises: both parts are taken from the whole.
    const SharePrice price = priceOf(state, *venue, holding);
    const qint64 value = price.cash * shares;
    // Single precision and the cut to whole numbers are part of the result. Beyond 16,777,216 a
    // float can't hold every whole number, so reckoning in double could pay out other amounts.
    const auto partOf = [&](double part) { return qint64(float(part) * float(value)); };
    // Each deduction is cut separately and from the full value, not from what the other leaves.
    // For a value of 999 the tax is 299.7, cut to 299, which leaves 700 when there is no trend.
    const qint64 cash = value - partOf(BANK_SALE_TAX) - (price.onTrend ? partOf(TREND_BONUS) : 0);
    takeShares(state, player, id, shares);
    player.balance.cash += cash;
    noteShares(state, player, "sold_shares", *venue, shares, cash);
    return record({{"balance", player.balance}});
}

}  // namespace

void addPortfolio(Backend& backend)
{
    // Not const, unlike in the player's routes, because buy and sell take a state they can change.
    // The handlers refer to it, so the backend has to outlive them.
    GameState& state = backend.state;
    ServiceRoutes routes(backend, "PORTFOLIO_URL");
    routes.get("/", portfolioOf);
    routes.get("/player/{playerId}", [&state](const Call& call) -> Answer {
        if (const Player* player = state.players.find(call.place("playerId")))
            return portfolioOf(state, *player);
        const auto person = findPerson(state, call.place("playerId"));
        if (!person)
            return refusal(404, "PLAYER_NOT_FOUND", "There is no player " + call.place("playerId"));
        // Such persons have shares but no Holding, hence the null, which makes propertyRecord fall
        // back to its defaults.
        return listOf(holdingsOf(state, *person), [&](const PersonsShares& holding) {
            return propertyRecord(state, holding.venue, holding.shares, nullptr);
        });
    });
    routes.get("/config", [](const Call&) {
        // These are the bare parts of a whole; tiers sends the same bounds as numbers of shares
        // for one venue.
        return record({{"shareholdersTiers",
                        record({{"majorityThreshold", MAJORITY}, {"topThreshold", TOP}, {"bigThreshold", BIG}})}});
    });
    routes.get("/daily-rent-estimations", rentEstimations);
    routes.get("/owned", [&state](const Call& call) {
        return byVenue(state, call.queryValues("id"), [&](const Venue& venue) {
            return record({{"maxShares", maxShares(state, venue)}, {"boughtShares", boughtShares(state, venue)}});
        });
    });
    routes.get("/property/state/view", [&state](const Call& call, Player& player) {
        return byVenue(state, call.queryValues("id"),
                       [&](const Venue& venue) { return stateView(state, player, venue); });
    });
    routes.get("/property/states/view", [&state](const Call&, Player& player) {
        // Collects the player's own venues, so the answer has the same form as
        // /property/state/view without any ids in the query.
        QStringList ids;
        for (const Holding& holding : player.holdings)
            ids.append(holding.venueId);
        return byVenue(state, ids, [&](const Venue& venue) { return stateView(state, player, venue); });
    });
    routes.get("/property/valuation-level", [&state](const Call& call, Player& player) {
        return byVenue(state, call.queryValues("id"), [&](const Venue& venue) {
            const Holding* holding = player.holding(venue.id);
            // A venue that the player doesn't own counts as level 1, as in details.
            return holding ? holding->level : 1;
        });
    });

    // Registers a handler that finds the venue named in the address and refuses unknown ones, so
    // the answer functions always get a real venue.
    const auto aboutVenue = [&](const char* pattern, auto answer) {
        // answer is copied into the handler because it is a parameter that is gone once this call
        // returns, while the handler stays registered.
        routes.get(pattern, [&state, answer](const Call& call, Player& player) -> Answer {
            const auto venue = state.venues.venue(call.place("venueId"));
            // The explicit Answer gives both branches one type, as some of the functions return
            // Json and others an Answer.
            return venue ? Answer(answer(state, player, *venue)) : noVenue(call.place("venueId"));
        });
    };
    aboutVenue("/property/{venueId}/card", card);
    aboutVenue("/{venueId}/details", details);
    aboutVenue("/{venueId}/shareholders",
               [](const GameState& state, const Player&, const Venue& venue) { return shareholders(state, venue); });
    aboutVenue("/{venueId}/shareholders/tiers",
               [](const GameState& state, const Player&, const Venue& venue) { return tiers(state, venue); });

    routes.post("/buy", buy);
    routes.post("/sell", sell);
}

}  // namespace Sandbox
