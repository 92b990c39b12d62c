// Direct offers for shares. Townspeople answer after a while, and make offers of their own.
#include "sandbox/services/services.h"
#include "sandbox/services/venue_records.h"
#include "sandbox/state/people.h"
#include "sandbox/state/progress.h"
#include "sandbox/state/trade.h"

#include <QScopedValueRollback>

namespace Sandbox {
namespace {

// Handles direct offers for shares, from the making to the trade, refusal or expiry. An open offer
// reserves nothing: only the coin fee is taken at once, so trade checks shares and cash again
// before it moves them. isCounterOffer says whose turn it is, and receiver and sender swap with
// it. letOffersAge plays the side of townspeople and removes what a player has left unanswered too
// long, while townOffers makes the offers that come from the town. Messages go to whichever
// players are concerned.
constexpr double TAX = 0.1;
constexpr int LOWEST_LEVEL = 4;
constexpr double LOWEST = 0.5;  // of the shares' value
constexpr double HIGHEST = 5;
constexpr int OFFER_COINS = 2;
constexpr int COUNTER_COINS = 1;
constexpr double ANSWER_SECONDS = 60;
// Closed in both directions: players cannot ask for shares of these venues, and townspeople make
// no offers for them.
const QStringList BLOCKED_COLLECTIONS = {"collection.landPremium"};

// A player's shares are worth what his own card says.
qint64 shareValueOf(const GameState& state, const Offer& offer)
{
    const Player* seller = state.players.find(offer.sellerId);
    // A selling townsperson has no holding with a level, so his shares count at level 1.
    const Holding* holding = seller ? seller->holding(offer.venueId) : nullptr;
    return shareValue(*state.venues.venue(offer.venueId), holding ? holding->level : 1);
}

qint64 valueOf(const GameState& state, const Offer& offer) { return offer.shares * shareValueOf(state, offer); }

// Who has to answer.
const QString& receiver(const Offer& offer) { return offer.isCounterOffer ? offer.buyerId : offer.sellerId; }

Json offerRecord(const GameState& state, const Offer& offer)
{
    const Venue venue = *state.venues.venue(offer.venueId);
    const Category& category = *venue.category;
    const Json about =
        record({{"id", venue.id},
                {"name", venue.name},
                {"address", addressRecord(venue)},
                {"location", locationRecord(state, venue)},
                {"category", record({{"id", QString::number(category.id)}, {"valuationLevel", category.stars}})},
                {"extras", record({{"tags", QStringList()}})},
                {"categoryId", QString::number(category.id)},
                {"isSpecial", venue.isSpecial()}});
    return record(
        {{"id", offer.id},
         {"seller", personRecord(state, findPerson(state, offer.sellerId).value_or(Person()))},
         {"buyer", personRecord(state, findPerson(state, offer.buyerId).value_or(Person()))},
         {"isCounterOffer", offer.isCounterOffer},
         {"offer", record({{"amount", offer.amount}, {"type", offer.isCounterOffer ? "counterOffer" : "firstOffer"}})},
         {"activeUntil", offer.activeUntil},
         {"property", record({{"venue", about},
                              {"shareValue", shareValueOf(state, offer)},
                              {"shares", offer.shares},
                              {"totalShares", maxShares(state, venue)}})}});
}

// The buyer pays the full amount and the seller bears the tax: of 1000 he receives 900.
qint64 afterTax(const Offer& offer) { return qint64(double(offer.amount) * (1 - TAX)); }

std::optional<Answer> refuseMissingShares(const GameState& state, const Offer& offer)
{
    const Person seller = findPerson(state, offer.sellerId).value_or(Person());
    // Works for players and townspeople alike. It is asked when an offer is made, countered and
    // carried out, since the seller may have parted with the shares in between.
    if (sharesOf(state, *state.venues.venue(offer.venueId), seller) >= offer.shares)
        return {};
    return refusal(409, "NOT_ENOUGH_SHARES_ON_VENUE", "The seller owns fewer shares");
}

// Moves money and shares. When one side no longer has what it needs, nothing moves.
std::optional<Answer> trade(GameState& state, const Offer& offer)
{
    const Venue venue = *state.venues.venue(offer.venueId);
    // A null pointer here and below stands for a townsperson: no cash, paperwork or holding of his
    // is touched.
    Player* seller = state.players.contains(offer.sellerId) ? &state.players[offer.sellerId] : nullptr;
    Player* buyer = state.players.contains(offer.buyerId) ? &state.players[offer.buyerId] : nullptr;
    const Holding* holding = seller ? seller->holding(offer.venueId) : nullptr;
    if (const auto refused = refuseMissingShares(state, offer))
        return refused;
    // Has to follow the check for missing shares, which is what shows that a selling player has a
    // holding to read from.
    if (seller && holding->paperworkUntil)
        return refusal(409, "TRANSFERRING_PLAYER_HAS_VENUE_UNDER_PAPERWORK", "The paperwork is still running");
    if (buyer && buyer->balance.cash < BigInteger(offer.amount))
        return notEnough("cash");
    // Only a player who buys is subject to the limits on owning shares.
    if (const auto refused = buyer ? refuseShares(state, *buyer, venue, offer.shares) : std::nullopt)
        return refused;
    // From here on nothing refuses any more, so money and shares move together or not at all.
    if (seller) {
        takeShares(state, *seller, venue.id, offer.shares);
        seller->balance.cash += afterTax(offer);
    } else {
        const Person from = findPerson(state, offer.sellerId).value_or(Person());
        // Trades of townspeople are kept as differences per venue and person: what they sell is
        // subtracted, what they buy is added.
        state.offeredShares[venue.id][from.holderId()] -= offer.shares;
    }
    if (buyer) {
        buyer->balance.cash -= offer.amount;
        giveShares(state, *buyer, venue, offer.shares, offer.amount);
        didBuy(state, *buyer, venue);
    } else {
        state.offeredShares[venue.id][offer.buyerId] += offer.shares;
    }
    // Empty means that the trade went through; a value is the refusal. Callers test it in that
    // sense.
    return {};
}

// Who waits for the answer.
const QString& sender(const Offer& offer) { return offer.isCounterOffer ? offer.sellerId : offer.buyerId; }

void noteAnswer(GameState& state, const Offer& offer, const QString& answer)
{
    // A townsperson who made the offer needs no message. The receiver of the message follows from
    // isCounterOffer, so call this before the offer is changed or removed.
    if (!state.players.contains(sender(offer)))
        return;
    OrderedMap<QString> params;
    params["venue"] = state.venues.venue(offer.venueId)->name;
    params["priceCash"] = QString::number(offer.amount);
    note(state, state.players[sender(offer)], answer, params);
}

bool townAccepts(GameState& state, const Offer& offer)
{
    // The reason for a refusal is dropped here: townspeople do not explain, and the caller decides
    // what a failure means.
    if (trade(state, offer))
        return false;
    noteAnswer(state, offer, "offer_accepted");
    return true;
}

// It waits for its answer as long as a new one: the client counts those as unseen that end later than what it has
// shown.
void becomeCounterOffer(const GameState& state, Offer& offer, qint64 amount)
{
    // Swaps sender and receiver, so from now on the other side has to answer.
    offer.isCounterOffer = true;
    offer.amount = amount;
    // The waiting time of townspeople is counted from `made`; with the old time, they would answer
    // a player's counter-offer too early.
    offer.made = state.now;
    offer.activeUntil = state.now + TimeSpan::fromDays(1);
}

void townCounters(GameState& state, Offer& offer, std::optional<qint64> amount = {})
{
    // Without an amount, a quarter above the value is asked: 1250 for 1000. The buyer must be a
    // player, as he is looked up for the message.
    becomeCounterOffer(state, offer, amount.value_or(valueOf(state, offer) * 5 / 4));
    note(state, state.players[offer.buyerId], "your_offer_countered", {});
}

// What townspeople offer for shares of this value.
qint64 townPrice(qint64 value) { return value * 6 / 5; }

// The most that they pay when the player names the price. One tap on "+" leads from their own price to the next round
// one, which must not lose him the offer.
qint64 highestTownPrice(qint64 value)
{
    const qint64 offered = townPrice(value);
    qint64 step = 1;
    // Finds the power of ten of the leading digit: 1200 gives 1000, because 100 is still within
    // 1200 / 10 = 120 and 1000 is not.
    while (step <= offered / 10)
        step *= 10;
    // For a value of 1000 they offer 1200; the next round price is 2000, which beats 1500. For
    // 5000 they offer 6000; the next is 7000, so half above the value, 7500, is the limit.
    return std::max(value * 3 / 2, (offered / step + 1) * step);
}

// Without an id, the venue chooses the buyer. False when the player has nothing to sell.
bool townOffers(GameState& state, Player& player, const QString& buyerId = {}, std::optional<qint64> amount = {})
{
    for (const Holding& holding : std::as_const(player.holdings)) {
        const Venue venue = *state.venues.venue(holding.venueId);
        // They want a quarter, rounded down, so a holding of fewer than 4 shares is passed over.
        // The first holding that fits is taken and the rest are not looked at.
        const qint64 shares = holding.shares / 4;
        if (holding.paperworkUntil || shares < 1 || BLOCKED_COLLECTIONS.contains(venue.category->collectionId))
            continue;
        // Depends on the venue alone, so while its share value stays the same, the same
        // townsperson asks for it.
        const Person& someone = townspeople()[size_t(venue.shareValue) % townspeople().size()];
        state.offers.append({.id = randomId(),
                             .sellerId = player.id,
                             .buyerId = buyerId.isEmpty() ? someone.id : buyerId,
                             .venueId = venue.id,
                             .shares = shares,
                             .amount = amount.value_or(townPrice(shares * shareValue(venue, holding.level))),
                             .made = state.now,
                             .activeUntil = state.now + TimeSpan::fromDays(1)});
        // Also set when the offer was asked for through offerAs, which puts off the next one of
        // invite by a day.
        player.lastInvited = state.now;
        note(state, player, "you_received_offer", {});
        return true;
    }
    return false;
}

// One townsperson at a time, and one a day, is interested in what the player owns.
void invite(GameState& state, Player& player)
{
    // A player who was never asked is due at once; otherwise a full day must have passed.
    const bool isDue = !player.lastInvited || *player.lastInvited + TimeSpan::fromDays(1) <= state.now;
    // Any open offer in which the player is the seller holds back a new one, also one that he has
    // countered. If nothing can be sold, lastInvited stays and the next call tries again.
    if (isDue && std::ranges::find(state.offers, player.id, &Offer::sellerId) == state.offers.end())
        townOffers(state, player);
}

Answer offers(GameState& state, Player& player)
{
    // Looking at the list is what brings new offers in, so it comes first and the answer already
    // contains them.
    invite(state, player);
    Json list = Json::list();
    for (const Offer& offer : state.offers) {
        // Both roles are listed, whoever has to answer; isCounterOffer in the record tells the
        // client whose turn it is.
        if (offer.sellerId == player.id || offer.buyerId == player.id)
            list.append(offerRecord(state, offer));
    }
    return list;
}

std::optional<Answer> refusePrice(qint64 amount, qint64 leastValue, qint64 mostValue)
{
    // Both limits are included: with a least and a most value of 1000, prices from 500 to 5000
    // pass. Two values are taken because the buyer may have been shown different ones.
    if (double(amount) >= LOWEST * double(leastValue) && double(amount) <= HIGHEST * double(mostValue))
        return {};
    return refusal(409, "INVALID_OFFER", "The price is too low or too high");
}

Answer make(GameState& state, const Call& call, Player& player)
{
    const Json body = call.json();
    const auto venue = state.venues.venue(body["venueId"].toText());
    if (!venue)
        return noVenue(body["venueId"].toText());
    // Built before the checks, as several of them take a whole offer. It enters the state only at
    // the end.
    Offer offer{.id = randomId(),
                .sellerId = body["sellerId"].toText(),
                .buyerId = player.id,
                .venueId = venue->id,
                .shares = body["shares"].toInt64().value_or(0),
                .amount = body["offer"]["amount"].toInt64().value_or(0),
                .made = state.now,
                .activeUntil = state.now + TimeSpan::fromDays(1)};
    if (levelOf(state, player) < LOWEST_LEVEL || BLOCKED_COLLECTIONS.contains(venue->category->collectionId))
        return refusal(403, "OPERATION_LOCKED", "Offers for this venue are not open to the player");
    if (offer.sellerId == player.id)
        return refusal(409, "TRANSFERRING_PLAYER_CANNOT_BE_RECEIVER", "The shares are the player's own");
    if (const auto refused = refuseShares(state, player, *venue, offer.shares))
        return *refused;
    if (const auto refused = refuseMissingShares(state, offer))
        return *refused;
    // Depending on where he asks, the buyer was shown the price at the first level, at his own or at the seller's, less
    // what a trend takes off.
    const Holding* own = player.holding(venue->id);
    const qint64 lowest = priceOf(state, *venue, nullptr).cash;
    // For 10 shares with a lowest price of 90 and a highest value of 150 each, the offer may lie
    // between 450 and 7500.
    const qint64 highest = std::max(shareValueOf(state, offer), shareValue(*venue, own ? own->level : 1));
    if (const auto refused = refusePrice(offer.amount, offer.shares * lowest, offer.shares * highest))
        return *refused;
    // The cash is only looked at, not taken. It may be spent before the answer, so trade checks it
    // once more.
    if (player.balance.cash < BigInteger(offer.amount))
        return notEnough("cash");
    if (player.balance.coins < OFFER_COINS)
        return notEnough("coins");
    // The fee is for asking: it does not come back when the offer is declined or expires.
    player.balance.coins -= OFFER_COINS;
    state.offers.append(offer);
    return offerRecord(state, offer);
}

// The offer that the player has to answer.
Offer* offerTo(GameState& state, const Call& call, const Player& player)
{
    const auto found = std::ranges::find(state.offers, call.place("offerId"), &Offer::id);
    // An offer whose turn is not the player's counts as not found, so nobody can accept his own.
    // The pointer leads into state.offers and holds until that list changes.
    return found != state.offers.end() && receiver(*found) == player.id ? &*found : nullptr;
}

Answer noOffer() { return refusal(404, "OFFER_NOT_FOUND", "There is no such offer to answer"); }

// A copy of the id: the offer that it may come from moves.
void forget(GameState& state, QString id)
{
    // Gone without a message or any change of money or shares; the callers see to those first.
    state.offers.removeIf([&](const Offer& offer) { return offer.id == id; });
}

Answer accept(GameState& state, const Call& call, Player& player)
{
    const Offer* offer = offerTo(state, call, player);
    if (!offer)
        return noOffer();
    // A refused trade leaves the offer open, so the player can try again, for example once he has
    // the cash.
    if (const auto refused = trade(state, *offer))
        return *refused;
    const Venue venue = *state.venues.venue(offer->venueId);
    // The note shows what really reached the player: after the tax for a seller, the full price
    // for a buyer.
    if (offer->sellerId == player.id)
        noteShares(state, player, "sold_shares", venue, offer->shares, afterTax(*offer));
    else
        noteShares(state, player, "bought_shares", venue, offer->shares, offer->amount);
    // Must come before forget, after which the pointer no longer leads to this offer.
    noteAnswer(state, *offer, "offer_accepted");
    forget(state, offer->id);
    return done();
}

Answer reject(GameState& state, const Call& call, Player& player)
{
    const Offer* offer = offerTo(state, call, player);
    if (!offer)
        return noOffer();
    // Nothing has to be given back, as no cash or shares were set aside for the offer.
    noteAnswer(state, *offer, "offer_declined");
    forget(state, offer->id);
    return done();
}

Answer counter(GameState& state, const Call& call, Player& player)
{
    Offer* offer = offerTo(state, call, player);
    // There is one round only: a counter-offer can be accepted or rejected, but not countered
    // again.
    if (!offer || offer->isCounterOffer)
        return noOffer();
    if (const auto refused = refuseMissingShares(state, *offer))
        return *refused;
    const qint64 cash = call.json()["cash"].toInt64().value_or(0);
    const qint64 value = valueOf(state, *offer);
    // Here the player is the seller and was shown the value at his own level, so one value serves
    // for both limits.
    if (const auto refused = refusePrice(cash, value, value))
        return *refused;
    if (player.balance.coins < COUNTER_COINS)
        return notEnough("coins");
    player.balance.coins -= COUNTER_COINS;
    // Changes the offer in place: it keeps its id and shares, and only price, turn and times are
    // new.
    becomeCounterOffer(state, *offer, cash);
    return offerRecord(state, *offer);
}

// Until when other paperwork of the player who made the offer keeps it from being carried out.
std::optional<DateTime> busyUntil(const Player& player, const Offer& offer)
{
    QList<DateTime> ends;
    for (const Holding& holding : player.holdings) {
        if (!holding.paperworkUntil)
            continue;
        // Paperwork on the same venue blocks the trade whichever side the player is on, so its end
        // decides at once.
        if (holding.venueId == offer.venueId)
            return holding.paperworkUntil;
        ends.append(*holding.paperworkUntil);
    }
    // The capacity matters only to a buyer, whose purchase would need a free place. If all places
    // are taken until 10:00 and 10:20, the earlier end, 10:00, is the answer.
    if (offer.buyerId != player.id || ends.size() < PAPERWORK_CAPACITY)
        return {};
    return *std::ranges::min_element(ends);
}

// Whoever is asked for another price and comes back too late finds nothing else of his offer.
void noteEnd(GameState& state, const Offer& offer)
{
    // Only a player who buys is told; a townsperson's offer to a player ends without a message.
    if (!state.players.contains(offer.buyerId))
        return;
    // The clock stands at the moment of expiry while the note is written, however late the check
    // runs.
    const QScopedValueRollback now(state.now, offer.activeUntil);
    OrderedMap<QString> params;
    params["venue"] = state.venues.venue(offer.venueId)->name;
    note(state, state.players[offer.buyerId], "offer_expired", params);
}

}  // namespace

// What townspeople answer to players' offers: they sell above the value, ask for more near it, and decline the rest.
void letOffersAge(GameState& state)
{
    QList<Offer> open;
    // Empties the list and works on copies, so whatever is added to state.offers on the way cannot
    // disturb the loop; it is joined on again at the end.
    for (Offer offer : std::exchange(state.offers, {})) {
        const bool isForTown = !state.players.contains(receiver(offer));
        const DateTime answer = offer.made + TimeSpan::fromSeconds(ANSWER_SECONDS);
        const bool isAnswered = isForTown && answer <= state.now;
        // Kept as it is when a player has to answer, or when the minute of the townsperson is not
        // over yet.
        if (!isAnswered) {
            open.append(offer);
            continue;
        }
        // The answer happens at the moment it was due. So a counter-offer made below starts its
        // day then, and not when somebody calls.
        const QScopedValueRollback now(state.now, answer);
        const qint64 value = valueOf(state, offer);
        // For a value of 1000, a first offer of 700 is declined, 900 is answered with a
        // counter-offer of 1250, and 1200 goes on towards the trade.
        const double part = double(offer.amount) / double(value);
        const Player* player = state.players.find(sender(offer));
        const auto busy = player ? busyUntil(*player, offer) : std::nullopt;
        if (!offer.isCounterOffer && part >= 0.8 && part < 1.1) {
            townCounters(state, offer);
            open.append(offer);
        } else if (offer.isCounterOffer ? offer.amount > highestTownPrice(value) : part < 0.8) {
            noteAnswer(state, offer, "offer_declined");
        } else if (busy) {
            // The paperwork of other trades comes first.
            offer.made = *busy;
            open.append(offer);
        } else if (!townAccepts(state, offer)) {
            noteAnswer(state, offer, "offer_declined");
        }
    }
    open.removeIf([&](const Offer& offer) {
        // Only offers that wait for a player expire; townspeople always answer in the end. A
        // counter-offer made above for a moment long past can be over here already, in the same
        // call.
        const bool isOver = state.players.contains(receiver(offer)) && offer.activeUntil <= state.now;
        if (isOver)
            noteEnd(state, offer);
        return isOver;
    });
    // Offers still open keep their order and come before those added meanwhile.
    state.offers = open + state.offers;
}

QString offerAs(GameState& state, Player& player, const QString& personId, std::optional<qint64> amount)
{
    // Goes past the once-a-day rule of invite. With an empty person id, the venue chooses the
    // buyer.
    return townOffers(state, player, personId, amount) ? "ok" : "error: the player has no shares to sell";
}

QString answerAs(GameState& state, Player& player, const QString& personId, const QString& deed,
                 std::optional<qint64> amount)
{
    // Lets due answers happen first, so an offer that a townsperson has already settled cannot be
    // answered a second time.
    letOffersAge(state);
    // Takes the first offer by the player that waits for this person, or for anybody when the id
    // is empty.
    const auto offer = std::ranges::find_if(state.offers, [&](const Offer& one) {
        return sender(one) == player.id && (personId.isEmpty() || receiver(one) == personId);
    });
    if (offer == state.offers.end())
        return "error: no offer of the player waits for this person";
    if (deed == "counter") {
        if (offer->isCounterOffer)
            return "error: a counter-offer cannot be countered";
        // Returns without erasing: a countered offer stays open and now waits for the player.
        townCounters(state, *offer, amount);
        return "ok";
    }
    // On failure the offer stays in the list and nothing has moved. On success townAccepts has
    // already told the player.
    if (deed == "accept" && !townAccepts(state, *offer))
        return "error: one side no longer has what the offer needs";
    if (deed == "reject")
        noteAnswer(state, *offer, "offer_declined");
    state.offers.erase(offer);
    return "ok";
}

void addOffers(Backend& backend)
{
    ServiceRoutes routes(backend, "OFFERS_URL");
    routes.get("/", offers);
    routes.get("/config", [](const Call&) {
        // The client gets the same constants that the handlers check, so its limits and prices
        // follow when one is changed here.
        return record({{"tax", TAX},
                       {"minimalPlayerLevel", LOWEST_LEVEL},
                       {"maximalOffer", HIGHEST},
                       {"minimalOffer", LOWEST},
                       {"counterCostInCoins", COUNTER_COINS},
                       {"offerCostInCoins", OFFER_COINS},
                       {"blockedCollections", BLOCKED_COLLECTIONS}});
    });
    routes.post("/make", make);
    routes.post("/{offerId}/accept", accept);
    routes.post("/{offerId}/reject", reject);
    routes.post("/{offerId}/counter", counter);
}

}  // namespace Sandbox
