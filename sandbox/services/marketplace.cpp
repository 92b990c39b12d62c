// Auctions of shares. Townspeople sell, bid against players, and bid for what players sell.
#include "sandbox/services/services.h"
#include "sandbox/state/people.h"
#include "sandbox/state/progress.h"
#include "sandbox/state/trade.h"
#include "sandbox/town/chance.h"

#include <QScopedValueRollback>

#include <cmath>

namespace Sandbox {
namespace {

constexpr double SALE_TAX = 0.1;
constexpr double STEP = 1.05;         // each bid is at least this much above the last
constexpr double RIVAL_SECONDS = 60;  // until a townsperson answers a bid
constexpr size_t RIVAL_BIDS = 2;      // in one auction

// Whoever is not among the players counts as a townsperson, who has no balance to pay from or
// into.
bool isPlayer(const GameState& state, const QString& id) { return state.players.contains(id); }

// Uses the level stored in the auction, not the seller's present one, so the value holds after his
// shares have left him.
qint64 valueOf(const GameState& state, const Auction& auction)
{
    return auction.shares * shareValue(*state.venues.venue(auction.venueId), auction.level);
}

// An auction's luck, which a restart does not change.
std::uint64_t lotOf(const Auction& auction, qint64 of)
{
    // Reads the first 16 characters of the id as a hexadecimal number. `of` separates the draws of
    // one auction: 5 decides whether there is a rival, 7 how much he pays, and the count of
    // earlier rival bids who he is. That count stays below RIVAL_BIDS, so a limit above 5 would
    // make it meet the 5.
    return Town::seedOf(auction.id.left(16).toULongLong(nullptr, 16), of);
}

// The added 1 keeps small bids rising although the fraction is cut off: after 10 the next bid is
// at least 10 + 1 = 11. Without a bid, the starting price holds.
qint64 minimumBid(const Auction& auction)
{
    const Bid* top = topBid(auction);
    return top ? qint64(double(top->amount) * STEP) + 1 : auction.minimumBid;
}

// Five times the value: 10 shares worth 200 each can fetch up to 10000.
qint64 maximumBid(const GameState& state, const Auction& auction) { return valueOf(state, auction) * 5; }

// Gives the last leader the money back that the bid had taken.
void outbid(GameState& state, Auction& auction, const Bid& bid)
{
    // The refund must come before the append, which makes the new bid the leading one and may move
    // the list that `last` points into. Taking the new bidder's cash is left to the caller.
    if (const Bid* last = topBid(auction); last && isPlayer(state, last->bidder)) {
        Player& loser = state.players[last->bidder];
        loser.balance.cash += last->amount;
        // A leader who raises his own bid gets the old amount back too, but no message about it.
        if (loser.id != bid.bidder) {
            OrderedMap<QString> params;
            params["venue"] = state.venues.venue(auction.venueId)->name;
            params["priceCash"] = QString::number(bid.amount);
            note(state, loser, "outbid", params);
        }
    }
    auction.bids.append(bid);
}

void settle(GameState& state, const Auction& auction)
{
    const Venue venue = *state.venues.venue(auction.venueId);
    const Bid* top = topBid(auction);
    const bool isSold = top != nullptr;
    // Without a bid, the seller is treated as the receiver and gets his shares back for 0.
    const QString buyer = isSold ? top->bidder : auction.sellerId;
    if (isPlayer(state, buyer)) {
        Player& winner = state.players[buyer];
        giveShares(state, winner, venue, auction.shares, isSold ? top->amount : 0, isSold);
        if (isSold) {
            // Only a real sale counts as a purchase; shares that return to their seller do not.
            didBuy(state, winner, venue);
            noteShares(state, winner, "won_auction", venue, auction.shares, top->amount);
        }
    } else {
        // Covers shares that a townsperson won as well as unsold ones, which fillUp had deducted.
        state.townShares[venue.id] += auction.shares;
    }
    if (isSold && isPlayer(state, auction.sellerId)) {
        Player& seller = state.players[auction.sellerId];
        // The tax comes out of the seller's side: a top bid of 1000 pays him 900. The buyer is
        // charged nothing here, as his cash went when he bid.
        const qint64 cash = qint64(double(top->amount) * (1 - SALE_TAX));
        seller.balance.cash += cash;
        noteShares(state, seller, "sold_shares", venue, auction.shares, cash);
    }
}

// Keeps some auctions of townspeople running; one of them always ends soon.
void fillUp(GameState& state)
{
    const auto isOfTown = [&](const Auction& auction) { return !isPlayer(state, auction.sellerId); };
    if (!state.lastPosition)
        return;
    // About one venue in three can be auctioned.
    const double metres = std::max(450.0, 120 * std::sqrt(state.townAuctions));
    const auto venues = state.venues.venuesNear(state.lastPosition->latitude, state.lastPosition->longitude, metres);
    for (const Venue& venue : venues) {
        // Counted anew for each venue, because the loop itself adds auctions. The count also sets
        // the end and the featured mark below.
        const auto count = std::ranges::count_if(state.auctions, isOfTown);
        if (count >= state.townAuctions)
            return;
        const Person* seller = topHolder(venue);
        // A venue has at most one auction started here at a time, and none while a player auctions
        // its shares. The minimum of 100 sold shares makes the tenth below at least 10.
        if (!seller || venue.isSpecial() || venue.unlockedByLevel || venue.soldShares < 100
            || std::ranges::find(state.auctions, venue.id, &Auction::venueId) != state.auctions.end())
            continue;
        const qint64 shares = venue.soldShares / 10;
        // Players may have bought them all.
        if (sharesOf(state, venue, *seller) < shares)
            continue;
        // Sets the shares aside for the auction's whole run; settle gives them to the winner or
        // books them back.
        state.townShares[venue.id] -= shares;
        // The first one ends after 0.9 minutes, or 54 seconds, and the next after 20, 40 and so
        // on. When the short one is over and others still run, a new one is timed by how many are
        // left.
        const DateTime end = state.now + TimeSpan::fromMinutes(count == 0 ? 0.9 : 20.0 * double(count));
        state.auctions.append({.id = randomId(),
                               .featured = count == 1,
                               .sellerId = seller->id,
                               .venueId = venue.id,
                               .shares = shares,
                               .start = state.now,
                               .end = end,
                               .minimumBid = qint64(double(shares * venue.shareValue) * 0.7)});
    }
}

Json bidRecords(const Auction& auction)
{
    return listOf(auction.bids, [](const Bid& bid) {
        return record({{"bidder", bid.bidder}, {"amount", bid.amount}, {"id", bid.id}});
    });
}

// A level stays with whoever has built it when the shares change hands.
qint64 shareValueTo(const GameState& state, const Player& player, const Auction& auction)
{
    const Holding* own = player.holding(auction.venueId);
    // The seller sees the level kept in the auction, since his holding has given up these shares.
    // Another holder sees what the shares would be worth at his own level, and anyone else at
    // level 1.
    const int level = auction.sellerId == player.id ? auction.level : own ? own->level : 1;
    return shareValue(*state.venues.venue(auction.venueId), level);
}

Answer auctions(GameState& state, Player& player)
{
    // Asking for the list is what creates the auctions of townspeople, so this must come before
    // the records are built.
    fillUp(state);
    return listOf(state.auctions, [&](const Auction& auction) {
        QStringList bidders;
        for (const Bid& bid : auction.bids) {
            // Names each bidder once, in the order of first bids, however often he has raised.
            if (!bidders.contains(bid.bidder))
                bidders.append(bid.bidder);
        }
        return record({{"id", auction.id},
                       {"featured", auction.featured},
                       {"userId", auction.sellerId},
                       {"venueId", auction.venueId},
                       {"shares", auction.shares},
                       {"shareValue", shareValueTo(state, player, auction)},
                       {"endDate", auction.end},
                       {"minimumBid", minimumBid(auction)},
                       {"maximumBid", maximumBid(state, auction)},
                       {"bidders", bidders},
                       {"bids", bidRecords(auction)}});
    });
}

// The pointer leads into state.auctions and holds only until that list changes. An auction found
// under a different venue id counts as not found.
Auction* auctionOf(GameState& state, const Call& call)
{
    const auto found = std::ranges::find(state.auctions, call.place("auctionId"), &Auction::id);
    return found != state.auctions.end() && found->venueId == call.place("venueId") ? &*found : nullptr;
}

// Also the answer for an id that never existed: ended auctions leave the list, so the two cases
// look the same.
Answer auctionEnded() { return refusal(409, "BIDDING_FAILED_AUCTION_ENDED", "The auction has ended"); }

Answer bids(GameState& state, const Call& call, Player&)
{
    const Auction* auction = auctionOf(state, call);
    return auction ? Answer(bidRecords(*auction)) : auctionEnded();
}

// The price of a bid or a listing in coins, from the list and the member that `matches` chooses.
qint64 feeOf(const char* list, const char* by, const QString& value, const char* price)
{
    for (const Json& entry : balanceData()[list].elements()) {
        if (entry[by].toText() == value)
            return entry[price].toInt64().value_or(0);
    }
    // Tells an unknown choice from one that is free or has no price, which gives 0. list refuses a
    // duration by this sign.
    return -1;
}

Answer bid(GameState& state, const Call& call, Player& player)
{
    Auction* auction = auctionOf(state, call);
    // Every refusal comes before the first change, so a refused bid costs neither coins nor cash.
    if (!auction)
        return auctionEnded();
    const qint64 amount = call.json()["amount"].toInt64().value_or(0);
    if (auction->sellerId == player.id)
        return refusal(409, "TRANSFERRING_PLAYER_CANNOT_BE_RECEIVER", "The auction is the player's own");
    if (const auto refused = refuseVenue(state, player, auction->venueId))
        return *refused;
    if (amount < minimumBid(*auction))
        return refusal(409, "BIDDING_FAILED_AMOUNT_TOO_LOW", "The bid is too low");
    if (amount > maximumBid(state, *auction))
        return refusal(409, "BIDDING_FAILED_AMOUNT_TOO_HIGH", "The bid is too high");
    const Venue venue = *state.venues.venue(auction->venueId);
    const qint64 coins = feeOf("bids", "venue_type", venue.isSpecial() ? "special" : "standard", "bid_price");
    // A leader who raises pays only the difference.
    const Bid* top = topBid(*auction);
    // Whoever leads with 1000 and raises to 1200 needs only 200 in cash, because outbid returns
    // the 1000 first. A plain number is kept, as `top` may no longer be valid after outbid.
    const qint64 held = top && top->bidder == player.id ? top->amount : 0;
    if (player.balance.cash < BigInteger(amount - held))
        return notEnough("cash");
    if (player.balance.coins < coins)
        return notEnough("coins");
    player.balance.coins -= coins;
    // Must run before the cash is taken: with the refund booked first, the full amount can be
    // subtracted without going below zero.
    outbid(state, *auction, {randomId(), player.id, amount, state.now});
    player.balance.cash -= amount;
    return done();
}

Answer list(GameState& state, const Call& call, Player& player)
{
    const Json body = call.json();
    const QString id = body["venueId"].toText(), duration = body["duration"].toText();
    const qint64 shares = body["shares"].toInt64().value_or(0);
    const bool featured = body["featured"].toBool().value_or(false);
    const auto length = TimeSpan::parseIso(duration);
    const qint64 coins =
        feeOf("auctions", "auction_time", duration, featured ? "auction_featured_price" : "auction_price");
    const Holding* holding = player.holding(id);
    if (!holding || shares > holding->shares)
        return refusal(409, "NOT_ENOUGH_SHARES_ON_VENUE", "The player owns fewer shares");
    if (shares < 1)
        return refusal(400, "NON_POSITIVE_AMOUNT_OF_SHARES", "At least one share is needed");
    // A duration has to be on the price list and also be readable as a time span, since the one
    // gives the fee and the other the end.
    if (coins < 0 || !length)
        return refusal(400, "INVALID_DURATION", "Auctions do not last this long");
    if (holding->paperworkUntil)
        return refusal(409, "TRANSFERRING_PLAYER_HAS_VENUE_UNDER_PAPERWORK", "The paperwork is still running");
    // Counts the player's auctions still in the list; each one that letAuctionsRun ends frees a
    // place.
    if (std::ranges::count(state.auctions, player.id, &Auction::sellerId) >= marketplaceCapacity(player))
        return refusal(409, "MARKETPLACE_CAPACITY_FULL", "The player has too many auctions");
    if (player.balance.coins < coins)
        return notEnough("coins");
    player.balance.coins -= coins;
    // Level and value are read before takeShares, which changes the holding that the pointer leads
    // to.
    const int level = holding->level;
    const qint64 value = shares * shareValue(*state.venues.venue(id), level);
    takeShares(state, player, id, shares);
    // Bidding starts at half the value, but never at 0: a value of 1 would halve to 0 and is
    // lifted to 1.
    state.auctions.append({.id = randomId(),
                           .featured = featured,
                           .sellerId = player.id,
                           .venueId = id,
                           .shares = shares,
                           .level = level,
                           .start = state.now,
                           .end = state.now + *length,
                           .minimumBid = std::max(value / 2, qint64(1))});
    return toJson(state.auctions.last().id);
}

}  // namespace

// What townspeople do, and what the clock ends.
void letAuctionsRun(GameState& state)
{
    for (Auction& auction : state.auctions) {
        const Bid* top = topBid(auction);
        // Townspeople act only while a player leads or, before the first bid, while a player
        // sells. So they do not outbid each other, and a second rival bid needs a player's bid in
        // between.
        const bool isForPlayer = top ? isPlayer(state, top->bidder) : isPlayer(state, auction.sellerId);
        const DateTime since = top ? top->at : auction.start;
        const auto rivals =
            std::ranges::count_if(auction.bids, [&](const Bid& bid) { return !isPlayer(state, bid.bidder); });
        const DateTime answer = since + TimeSpan::fromSeconds(RIVAL_SECONDS);
        // Every other auction has a rival who does not give in at once.
        const bool hasRival = (isPlayer(state, auction.sellerId) || lotOf(auction, 5) % 2 == 0)
                              && minimumBid(auction) <= maximumBid(state, auction);
        // The answer must be due by now and not fall after the end. An answer due before the end
        // is still given when the call comes later.
        if (isForPlayer && hasRival && size_t(rivals) < RIVAL_BIDS && answer <= std::min(state.now, auction.end)) {
            const Person& rival = townspeople()[lotOf(auction, rivals) % townspeople().size()];
            // Holds the clock at the due moment while outbid runs; leaving the block puts it back.
            const QScopedValueRollback now(state.now, answer);
            // Nobody gets a player's shares for the half at which their auction begins.
            const qint64 worth = isPlayer(state, auction.sellerId)
                                     ? valueOf(state, auction) * qint64(90 + lotOf(auction, 7) % 31) / 100
                                     : 0;
            outbid(state, auction, {randomId(), rival.id, std::max(minimumBid(auction), worth), answer});
        }
    }
    const auto hasEnded = [&](const Auction& auction) { return auction.end <= state.now; };
    QList<Auction> ended;
    std::ranges::copy_if(state.auctions, std::back_inserter(ended), hasEnded);
    // Ended auctions leave the list before any is settled, so settle works on copies and nothing
    // it calls finds them still running.
    state.auctions.removeIf(hasEnded);
    for (const Auction& auction : ended) {
        // Its paperwork has run since then, also while nobody called.
        const QScopedValueRollback now(state.now, auction.end);
        settle(state, auction);
    }
}

QString bidAs(GameState& state, const Player& player, const QString& personId, std::optional<qint64> amount)
{
    // Brings the auctions up to date first, so that no ended one is picked below.
    letAuctionsRun(state);
    const auto auction = std::ranges::find_if(state.auctions, [&](const Auction& one) {
        return one.sellerId == player.id || (topBid(one) && topBid(one)->bidder == player.id);
    });
    if (auction == state.auctions.end())
        return "error: the player neither leads nor sells in an auction";
    // Only the lower limit is checked, and no fee or cash is taken from the person. Without an
    // amount, the bid is the minimum.
    if (amount && *amount < minimumBid(*auction))
        return "error: the bid is too low";
    outbid(state, *auction, {randomId(), personId, amount.value_or(minimumBid(*auction)), state.now});
    return "ok";
}

void addMarketplace(Backend& backend)
{
    // None of these handlers moves the clock or compares end times, so they count on
    // letAuctionsRun having run before.
    ServiceRoutes routes(backend, "MARKETPLACE_URL");
    routes.get("/", auctions);
    routes.post("/", list);
    routes.get("/{venueId}/{auctionId}/bids", bids);
    routes.post("/{venueId}/{auctionId}/bid", bid);
}

}  // namespace Sandbox
