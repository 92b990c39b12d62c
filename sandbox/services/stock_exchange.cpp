// The broker who sells influence for coins at a rate that changes every quarter of a minute.
#include "sandbox/services/services.h"

namespace Sandbox {
namespace {

constexpr qint64 RATE_SECONDS = 15;
constexpr qint64 POINTS = 10;
constexpr double PAPERWORK_MINUTES = 10;

// The number of the present quarter of a minute, not a price. influenceOf works the price out from
// this number alone, so no rates are stored and an older one can be recomputed at will. Its first
// part holds for four numbers, a minute, and adds -3 to 3 to the base of 8; the second changes
// with each number and adds -1 to 1.
qint64 currentRate(const GameState& state) { return state.now.ticks() / (RATE_SECONDS * TimeSpan::TicksPerSecond); }

// Influence for one coin: wanders between 4 and 12.
qint64 influenceOf(qint64 rate) { return 8 + qint64(qHash(rate / 4) % 7) - 3 + qint64(qHash(rate) % 3) - 1; }

Json amountOf(const char* currency, qint64 amount) { return record({{"currency", currency}, {"amount", amount}}); }

// The id carries the number of the rate, which exchange reads back from the client's request. The
// timestamp is the moment at which that rate began.
Json rateRecord(qint64 rate)
{
    const DateTime time = DateTime::fromTicks(rate * RATE_SECONDS * TimeSpan::TicksPerSecond, Engine::DateKind::Utc);
    return record({{"id", QString("rate-%1").arg(rate)},
                   {"fromCurrency", "coin"},
                   {"toCurrency", "influence"},
                   {"exchangeRate", double(influenceOf(rate))},
                   {"timestamp", time}});
}

// Coins for influence is the only trade. Each handler tests this first, the opposite direction
// included.
bool isOtherPair(const Call& call) { return call.place("sell") != "coin" || call.place("buy") != "influence"; }
Answer noBroker() { return refusal(404, "NO_BROKER", "Nobody exchanges these currencies"); }

// A player who has never exchanged has no end time and is not busy. An end time equal to the
// present counts as over, which speedUpBroker relies on.
bool isBusy(const GameState& state, const Player& player)
{
    return player.exchangeUntil && *player.exchangeUntil > state.now;
}

// Also describes finished paperwork, since the times stay after the end. Before the first exchange
// both are empty and the duration is zero.
Json paperworkOf(const Player& player)
{
    const bool isThere = player.exchangeCreated && player.exchangeUntil;
    return record({{"sellCurrency", "coin"},
                   {"buyCurrency", "influence"},
                   {"created", player.exchangeCreated},
                   {"duration", isThere ? isoDuration(*player.exchangeUntil - *player.exchangeCreated) : "PT0S"},
                   {"until", player.exchangeUntil}});
}

Answer graph(const GameState& state, const Call& call, Player&)
{
    if (isOtherPair(call))
        return noBroker();
    Json values = Json::list();
    // The bounds start from the present rate, which is among the points anyway, so they need no
    // invented starting values.
    qint64 lowest = influenceOf(currentRate(state)), highest = lowest;
    // Oldest first and ending with the present rate: at rate 100 the points are 91 to 100, which
    // cover 150 seconds.
    for (qint64 rate = currentRate(state) - POINTS + 1; rate <= currentRate(state); ++rate) {
        lowest = std::min(lowest, influenceOf(rate));
        highest = std::max(highest, influenceOf(rate));
        values.append(record({{"exchangeProfit", amountOf("influence", influenceOf(rate))},
                              {"sellCurrencyAmount", amountOf("coin", 1)},
                              {"exchangeRateInTime", rateRecord(rate)}}));
    }
    return record(
        {{"graphBounds", record({{"max", amountOf("influence", highest)}, {"min", amountOf("influence", lowest)}})},
         {"values", values}});
}

Answer exchange(const GameState& state, const Call& call, Player& player)
{
    if (isOtherPair(call))
        return noBroker();
    if (isBusy(state, player))
        return refusal(409, "BROKER_BUSY", "The broker is busy with paperwork");
    const Json body = call.json();
    // Rates stay good for a minute.
    const qint64 rate = body["exchangeRateInTimeId"].toText().section('-', 1).toLongLong();
    // At rate 100 the numbers 96 to 100 are accepted. Four steps back are needed because a rate
    // may be fetched at the very end of its quarter and must still hold for a minute. A number
    // from the future is refused, as its price could be worked out but has not been offered yet.
    if (rate > currentRate(state) || rate < currentRate(state) - 4)
        return refusal(409, "RATE_EXPIRED", "The rate has changed");
    qint64 coins = body["sellCurrencyAmount"]["amount"].toInt64().value_or(0);
    qint64 influence = body["buyCurrencyAmount"]["amount"].toInt64().value_or(0);
    // Exactly one of the two amounts must be given; a missing one counts as 0. Both or neither are
    // refused, and so is a negative one.
    if (coins < 0 || influence < 0 || (coins == 0) == (influence == 0))
        return refusal(400, "NON_POSITIVE_AMOUNT_OF_COINS", "The request needs one amount");
    // Coins are rounded up, so a part of a coin is never given away: 20 influence at a rate of 8
    // cost 2 + 1 = 3 coins. The buyer still gets the 20 that were asked for, not 24.
    if (influence > 0)
        coins = influence / influenceOf(rate) + (influence % influenceOf(rate) != 0);
    if (player.balance.coins < coins)
        return notEnough("coins");
    // Worked out only after the balance test, so the coins multiplied here are no more than the
    // player owns.
    if (influence == 0)
        influence = coins * influenceOf(rate);
    // The influence arrives at once. The paperwork that starts here only keeps the player from
    // another exchange until it ends.
    player.balance.coins -= coins;
    player.balance.influence += influence;
    player.exchangeCreated = state.now;
    player.exchangeUntil = state.now + TimeSpan::fromMinutes(PAPERWORK_MINUTES);
    return record({{"exchangePriceInTime", record({{"exchangePrice", amountOf("coin", coins)},
                                                   {"buyCurrencyAmount", amountOf("influence", influence)},
                                                   {"exchangeRateInTime", rateRecord(rate)}})},
                   {"paperwork", paperworkOf(player)}});
}

Answer busy(const GameState& state, const Call& call, Player& player)
{
    if (isOtherPair(call))
        return noBroker();
    // Without any earlier exchange the present time stands in for the end.
    return record({{"isBusy", isBusy(state, player)}, {"until", player.exchangeUntil.value_or(state.now)}});
}

Answer paperwork(const GameState&, const Call& call, Player& player)
{
    return isOtherPair(call) ? noBroker() : Answer(paperworkOf(player));
}

// Returns 0 when there is nothing to speed up. Testing isBusy first also makes sure that the end
// time exists before it is read.
qint64 brokerSpeedUpPrice(const GameState& state, const Player& player)
{
    return isBusy(state, player) ? finishCost(state.now, *player.exchangeUntil) : 0;
}

Answer price(const GameState& state, const Call& call, Player& player)
{
    return isOtherPair(call) ? noBroker() : Answer(amountOf("coin", brokerSpeedUpPrice(state, player)));
}

Answer speedUpBroker(const GameState& state, const Call& call, Player& player)
{
    if (isOtherPair(call))
        return noBroker();
    // The price is worked out anew here, so what is paid follows the time left now and not what an
    // earlier price request answered.
    const qint64 coins = brokerSpeedUpPrice(state, player);
    if (coins == 0)
        return refusal(409, "PAPERWORK_ALREADY_FINISHED", "The broker is not busy");
    if (player.balance.coins < coins)
        return notEnough("coins");
    player.balance.coins -= coins;
    // Moving the end to the present is enough to free the broker, because isBusy asks for an end
    // later than now.
    player.exchangeUntil = state.now;
    return amountOf("coin", coins);
}

}  // namespace

void addStockExchange(Backend& backend)
{
    ServiceRoutes routes(backend, "STOCK_EXCHANGE_URL");
    routes.get("/price-graph/{sell}/{buy}/sell", graph);
    routes.put("/broker/{sell}/{buy}", exchange);
    routes.get("/broker/is-busy/{sell}/{buy}", busy);
    routes.get("/paperwork/{sell}/{buy}", paperwork);
    routes.get("/paperwork/speed-up/{sell}/{buy}", price);
    routes.put("/paperwork/speed-up/{sell}/{buy}", speedUpBroker);
}

}  // namespace Sandbox
