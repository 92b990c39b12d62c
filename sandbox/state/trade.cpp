/*
 * Checks and carries out changes to what a player owns: shares, money, cards and the feed of
 * activities. For a purchase, refuseShares tests the right to buy, payForShares tests and takes
 * the price, and giveShares books the shares; none of them calls the next, so the caller keeps
 * that order. A refusal comes back as an answer and leaves the player unchanged. Both functions
 * that change the number of shares call saveRent first.
 */
#include "sandbox/state/trade.h"

#include <cmath>

namespace Sandbox {

const Bid* topBid(const Auction& auction)
{
    // Of equal bids the first in the list wins, because max_element keeps the earliest.
    const auto top = std::ranges::max_element(auction.bids, {}, &Bid::amount);
    return top == auction.bids.end() ? nullptr : &*top;
}

std::optional<Answer> refuseVenue(const GameState& state, const Player& player, const QString& venueId)
{
    // A set counts a venue once, even if the player both holds it and leads its auction. Someone
    // who holds A and B, leads for C and asks for D needs a capacity of 4.
    QSet<QString> venues{venueId};
    for (const Holding& holding : player.holdings)
        venues.insert(holding.venueId);
    for (const Auction& auction : state.auctions) {
        if (const Bid* top = topBid(auction); top && top->bidder == player.id)
            venues.insert(auction.venueId);
    }
    // More shares of a venue already held take no new place, so they pass even when the portfolio
    // is full.
    if (player.holding(venueId) || venues.size() <= portfolioCapacity(player))
        return {};
    return refusal(409, "RECEIVING_PLAYER_CANNOT_OWN_MORE_VENUES", "The portfolio is full");
}

std::optional<Answer> refuseShares(const GameState& state, const Player& player, const Venue& venue, qint64 shares)
{
    // The first failed test decides the answer, so the order of these tests shows in what the
    // player is told.
    if (shares < 1)
        return refusal(400, "NON_POSITIVE_AMOUNT_OF_SHARES", "At least one share is needed");
    if (venue.unlockedByLevel > levelOf(state, player))
        return refusal(403, "OPERATION_LOCKED", QString("The venue opens at level %1").arg(venue.unlockedByLevel));
    const Holding* holding = player.holding(venue.id);
    if (holding && holding->paperworkUntil)
        return refusal(409, "RECEIVING_PLAYER_HAS_VENUE_UNDER_PAPERWORK",
                       "The paperwork for the venue is still running");
    if (const auto refused = refuseVenue(state, player, venue.id))
        return refused;
    // Counts running paperwork over all holdings. This venue cannot be among them, since that case
    // has been answered above.
    if (std::ranges::count_if(player.holdings, [](const Holding& one) { return one.paperworkUntil.has_value(); })
        >= PAPERWORK_CAPACITY)
        return refusal(409, "RECEIVING_PLAYER_CANNOT_HAVE_MORE_PAPERWORKS", "Too much paperwork is running");
    return {};
}

std::optional<Answer> payForShares(const GameState& state, Player& player, const Venue& venue, qint64 shares,
                                   qint64 extraCoins)
{
    const SharePrice price = priceOf(state, venue, player.holding(venue.id));
    Balance& balance = player.balance;
    // Multiplied as BigInteger, since price times shares may exceed 64 bits.
    const BigInteger cash = BigInteger(price.cash) * BigInteger(shares);
    // Rounded like the price on a venue's card.
    const qint64 influence = qint64(std::round(price.influence * double(shares))) + price.influenceFee;
    // The fee in influence above is added once for the purchase, while contracts are due for each
    // share. At 0.3 influence a share, 5 shares cost round(1.5) = 2 plus the fee.
    const qint64 contracts = price.contracts * shares;
    if (balance.cash < cash)
        return refusal(409, "NOT_ENOUGH_CASH", "Not enough cash");
    if (balance.coins < extraCoins)
        return refusal(409, "NOT_ENOUGH_COINS", "Not enough coins");
    if (balance.influence < influence)
        return refusal(409, "NOT_ENOUGH_INFLUENCE", "Not enough influence");
    if (contracts > 0 && balance.contract(price.contractTier) < contracts)
        return refusal(409, "NOT_ENOUGH_CONTRACTS", "Not enough contracts");
    // Nothing is taken before every test has passed, so a refusal never leaves a purchase half
    // paid.
    balance.cash -= cash;
    balance.coins -= extraCoins;
    balance.influence -= influence;
    if (contracts > 0)
        balance.contract(price.contractTier) -= contracts;
    return {};
}

Holding& giveShares(GameState& state, Player& player, const Venue& venue, qint64 shares, qint64 paidCash,
                    bool withPaperwork)
{
    // Rent begins to pile up with the first shares.
    if (player.holdings.isEmpty() && player.savedRent == 0)
        player.rentCollected = state.now;
    // Must run before the number of shares changes, and after rentCollected is set for a first
    // holding.
    saveRent(state, player);
    // Points into player.holdings, as does the returned reference: adding or removing a holding
    // can invalidate it.
    Holding* holding = player.holding(venue.id);
    if (!holding)
        holding =
            &player.holdings.emplaceBack(Holding{.venueId = venue.id, .bought = state.now, .rentSince = state.now});
    holding->shares += shares;
    holding->paidCash += paidCash;
    // Shares given without paperwork leave the date of one already running as it is.
    if (withPaperwork)
        holding->paperworkUntil = state.now + paperworkTime(player, venue);
    return *holding;
}

void takeShares(GameState& state, Player& player, const QString& venueId, qint64 shares)
{
    saveRent(state, player);
    // The player must hold the venue, as the pointer is used at once.
    Holding* holding = player.holding(venueId);
    holding->shares -= shares;
    // Selling the last share removes the holding, and with it what the pointer refers to.
    if (holding->shares <= 0)
        player.holdings.removeIf([&](const Holding& one) { return one.venueId == venueId; });
}

// An unknown currency changes nothing and gives false. The amount is added with its sign, so a
// negative one takes away.
bool grantCurrency(Player& player, const QString& currency, qint64 amount)
{
    if (currency == "cash")
        player.balance.cash += amount;
    else if (currency == "coins" || currency == "coin")
        player.balance.coins += amount;
    else if (currency == "influence")
        player.balance.influence += amount;
    else
        return false;
    return true;
}

void grantCard(const GameState& state, Player& player, const QString& kind, int uses, const QString& duration,
               qint64 shares)
{
    // A duration that cannot be parsed gives the card three days.
    player.cards.append({.id = randomId(),
                         .kind = kind,
                         .usesLeft = uses,
                         .shares = shares,
                         .expiresAt = state.now + TimeSpan::parseIso(duration).value_or(TimeSpan::fromDays(3))});
}

void note(const GameState& state, Player& player, const QString& type, const OrderedMap<QString>& params)
{
    // The newest entry is first, so its number plus one stays unique even after old ones are
    // dropped: the 101st entry gets 101, and number 1 leaves the list.
    const int id = player.activities.isEmpty() ? 1 : player.activities.first().id + 1;
    player.activities.prepend({id, type, state.now, params});
    if (player.activities.size() > 100)
        player.activities.removeLast();
}

void noteShares(const GameState& state, Player& player, const QString& type, const Venue& venue, qint64 shares,
                qint64 cash)
{
    OrderedMap<QString> params;
    params["venue"] = venue.name;
    params["shares"] = QString::number(shares);
    params["priceCash"] = QString::number(cash);
    note(state, player, type, params);
}

Json paperworkRecord(const GameState& state, const Holding& holding)
{
    // Without paperwork the result is an empty Json, not a record with empty fields.
    if (!holding.paperworkUntil)
        return {};
    return record({{"id", "paperwork-" + holding.venueId},
                   {"endDate", *holding.paperworkUntil},
                   {"finishCost", finishCost(state.now, *holding.paperworkUntil)}});
}

}  // namespace Sandbox
