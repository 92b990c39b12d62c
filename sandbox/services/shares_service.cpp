// New shares: printed on demand for coins, or with a card.
#include "sandbox/services/services.h"
#include "sandbox/state/progress.h"
#include "sandbox/state/trade.h"

namespace Sandbox {
namespace {

constexpr int FEWEST = 10;
constexpr int MOST = 1000;
// Multiplied by the number of shares in print and then cut to whole coins. Small orders fall below
// FEWEST_COINS and cost that minimum instead.
constexpr double COINS_A_SHARE = 0.2;
constexpr qint64 FEWEST_COINS = 5;
constexpr int PRINTING_LEVEL = 1;

// Printing on demand opens only once buyers hold as many shares as the venue has. offer reports
// this and print tests it again, because shares may change hands between the two calls.
bool isSoldOut(const GameState& state, const Venue& venue)
{
    return boughtShares(state, venue) >= maxShares(state, venue);
}

Answer offer(const GameState& state, const Call& call, Player&)
{
    const auto venue = state.venues.venue(call.place("venueId"));
    if (!venue)
        return noVenue(call.place("venueId"));
    return record({{"minShares", FEWEST},
                   {"maxShares", MOST},
                   {"price", record({{"coin", COINS_A_SHARE}, {"coinMinimalCost", FEWEST_COINS}})},
                   {"restrictions", record({{"minLevel", PRINTING_LEVEL}, {"available", isSoldOut(state, *venue)}})}});
}

Answer print(GameState& state, const Call& call, Player& player)
{
    const auto venue = state.venues.venue(call.place("venueId"));
    if (!venue)
        return noVenue(call.place("venueId"));
    // A missing or unreadable count becomes 0, which lies below FEWEST and so can never be
    // printed.
    const qint64 shares = call.json()["shares"].toInt64().value_or(0);
    if (const auto refused = refuseShares(state, player, *venue, shares))
        return *refused;
    // Both ends of the range are allowed: 10 and 1000 pass, 9 and 1001 do not.
    if (!isSoldOut(state, *venue) || shares < FEWEST || shares > MOST)
        return refusal(409, "OPERATION_LOCKED", "This many shares cannot be printed now");
    // The fraction is cut off, not rounded: 33 shares give 6.6 and cost 6 coins, while 10 shares
    // give 2 and are raised to the minimum of 5.
    const qint64 fee = std::max(FEWEST_COINS, qint64(COINS_A_SHARE * double(shares)));
    // Kept so that the cash really spent can be worked out after payForShares has changed the
    // balance. That difference, not a price computed a second time, goes into the holding and the
    // note.
    const BigInteger before = player.balance.cash;
    if (const auto refused = payForShares(state, player, *venue, shares, fee))
        return *refused;
    state.printedShares[venue->id] += shares;
    const qint64 paid = (before - player.balance.cash).toInt64();
    const Holding& holding = giveShares(state, player, *venue, shares, paid);
    didBuy(state, player, *venue);
    noteShares(state, player, "bought_shares", *venue, shares, paid);
    return record({{"paperwork", paperworkRecord(state, holding)}, {"balance", player.balance}});
}

Json cardRecord(const Card& card)
{
    return record(
        {{"id", card.id}, {"shares", card.shares}, {"usesLeft", card.usesLeft}, {"expiresAt", card.expiresAt}});
}

// Lists only cards that can still be used. A card whose expiry equals the present moment counts as
// expired.
Json printingCards(const GameState& state, const Player& player)
{
    Json list = Json::list();
    for (const Card& card : player.cards) {
        if (card.kind == "printing" && card.usesLeft > 0 && card.expiresAt > state.now)
            list.append(cardRecord(card));
    }
    return list;
}

// A card's shares cost nothing and need no paperwork.
Answer usePrintingCard(GameState& state, const Call& call, Player& player)
{
    const auto venue = state.venues.venue(call.place("venueId"));
    if (!venue)
        return noVenue(call.place("venueId"));
    // The pointer leads to the player's own card, so the changes below stay with the player.
    Card* card = usableCard(state, player, call.place("cardId"), "printing");
    if (!card)
        return noCard();
    if (const auto refused = refuseShares(state, player, *venue, card->shares))
        return *refused;
    // The use is spent only after every refusal has been passed, so a refused call costs the
    // player nothing.
    --card->usesLeft;
    card->uses.append({venue->id, 0, state.now});
    // Shares from cards go into the same count per venue as those printed for coins.
    state.printedShares[venue->id] += card->shares;
    giveShares(state, player, *venue, card->shares, 0, false);
    return cardRecord(*card);
}

}  // namespace

void addShares(Backend& backend)
{
    ServiceRoutes routes(backend, "SHARES_URL");
    routes.get("/ondemand/{venueId}", offer);
    routes.post("/ondemand/{venueId}/print", print);
    routes.get("/cards/printing", printingCards);
    routes.post("/cards/printing/{cardId}/venue/{venueId}", usePrintingCard);
}

}  // namespace Sandbox
