// What players do with what they own: paperwork, levels and upgrades.
#include "sandbox/services/services.h"
#include "sandbox/services/venue_records.h"
#include "sandbox/state/trade.h"

namespace Sandbox {
namespace {

// Shares that a holding must have before it can be built up. They are only checked, not spent. The
// refusal in startLevelUp repeats the number in words, so both have to change together.
constexpr int SHARES_FOR_LEVEL_UP = 500;

// The id of the one upgrade whose list price lies above what it costs.
constexpr int UPGRADE_ON_SALE = 4;

// Upgrade 4 is listed at 20 but costs 16. For every other id the list price equals the price.
qint64 upgradeListPrice(int id) { return id == UPGRADE_ON_SALE ? 20 : 4 * id; }

// The price rises with the id: upgrade 3 costs 12 coins. It is worked out for unknown ids too, so
// buyUpgrade has the id checked before it charges.
qint64 upgradePrice(int id) { return 4 * id; }

bool isUpgrade(int id)
{
    // An entry without a number as its id gives an empty optional, which equals no id.
    return std::ranges::any_of(balanceData()["upgrades"].elements(),
                               [&](const Json& upgrade) { return upgrade["id"].toInt64() == id; });
}

Json upgradeRecord(int id, bool isBought)
{
    Json discounts = Json::list();
    // A saving of zero adds no discount, so only the upgrade on sale carries one: 20 - 16 = 4.
    if (const qint64 saved = upgradeListPrice(id) - upgradePrice(id))
        discounts.append(record({{"name", "sale"}, {"value", saved}}));
    const Json details = record(
        {{"net", upgradePrice(id)}, {"list", upgradeListPrice(id)}, {"currency", "coin"}, {"discounts", discounts}});
    return record({{"id", id}, {"price", upgradePrice(id)}, {"isBought", isBought}, {"priceDetails", details}});
}

// Why the upgrade cannot be added to the holding.
std::optional<Answer> refuseUpgrade(const Holding* holding, int upgradeId)
{
    // This check has to come first, as the last one reads the holding. An empty result therefore
    // also tells the caller that the holding exists.
    if (!holding)
        return refusal(404, "VENUE_NOT_OWNED", "The player owns nothing of this venue");
    if (!isUpgrade(upgradeId))
        return refusal(404, "UPGRADE_NOT_AVAILABLE_FOR_PURCHASE", "There is no such upgrade");
    if (holding->upgrades.contains(upgradeId))
        return refusal(409, "VENUE_ALREADY_HAS_THIS_UPGRADE", "The venue has this upgrade already");
    return {};
}

// The player must own the venue, for the holding is used without a check. Both callers make sure
// of it through refuseUpgrade.
void addUpgrade(const GameState& state, Player& player, const QString& venueId, int upgradeId)
{
    // Rent is saved before the upgrade is added, so that the saved sum is reckoned without it.
    saveRent(state, player);
    player.holding(venueId)->upgrades.append(upgradeId);
}

// Pays to end the paperwork at once. All refusals come before the first change, so a refused call
// costs nothing.
Answer completePaperwork(const GameState& state, const Call& call, Player& player)
{
    Holding* holding = player.holding(call.place("venueId"));
    if (!holding)
        return refusal(404, "NO_PAPERWORK_FOR_PLAYER_AND_VENUE", "There is no paperwork for this venue");
    if (!holding->paperworkUntil)
        return refusal(409, "PAPERWORK_ALREADY_FINISHED", "The paperwork is finished");
    // The price is worked out from the present moment and the end, not taken from an earlier
    // answer, so it can differ from the one paperworkList gave.
    const qint64 cost = finishCost(state.now, *holding->paperworkUntil);
    if (player.balance.coins < cost)
        return notEnough("coins");
    player.balance.coins -= cost;
    endPaperwork(state, player, *holding);
    return done();
}

Answer startLevelUp(const GameState& state, const Call& call, Player& player)
{
    Holding* holding = player.holding(call.place("venueId"));
    const auto venue = state.venues.venue(call.place("venueId"));
    if (!holding || !venue)
        return refusal(404, "VENUE_NOT_OWNED", "The player owns nothing of this venue");
    // A venue can have only one level-up under way, and a set levelUpUntil marks it.
    if (holding->levelUpUntil || holding->level >= MAXIMUM_PROPERTY_LEVEL)
        return refusal(409, "OPERATION_LOCKED", "The venue cannot be built up now");
    if (holding->shares < SHARES_FOR_LEVEL_UP)
        return refusal(409, "NOT_ENOUGH_SHARES_ON_VENUE", "Building up needs 500 shares");
    const qint64 cash = levelUpCash(*venue, holding->level);
    if (player.balance.cash < BigInteger(cash))
        return notEnough("cash");
    // Both currencies are checked before either is taken. Otherwise a player short of coins would
    // lose the cash and still be refused.
    const qint64 coins = levelUpCoins(holding->level);
    if (player.balance.coins < coins)
        return notEnough("coins");
    player.balance.cash -= cash;
    player.balance.coins -= coins;
    // Start and end are set together, because propertyLevel reads the start whenever the end is
    // set. The level itself stays as it is until the work is finished.
    holding->levelUpStarted = state.now;
    holding->levelUpUntil = state.now + levelUpTime(holding->level);
    OrderedMap<QString> params;
    params["venue"] = venue->name;
    // The note names the level being built, not the present one: from level 2 it says 3.
    params["level"] = QString::number(holding->level + 1);
    note(state, player, "level_up_started", params);
    return record({{"from", holding->level},
                   {"to", holding->level + 1},
                   {"started", state.now},
                   {"length", isoDuration(levelUpTime(holding->level))}});
}

// Ends a running level-up early for coins and raises the level by one.
Answer finishLevelUp(const GameState& state, const Call& call, Player& player)
{
    Holding* holding = player.holding(call.place("venueId"));
    if (!holding || !holding->levelUpUntil)
        return refusal(409, "ILLEGAL_FINISH_REQUEST", "Nothing is being built");
    const qint64 cost = finishCost(state.now, *holding->levelUpUntil);
    if (player.balance.coins < cost)
        return notEnough("coins");
    player.balance.coins -= cost;
    // This has to come before the level rises, so that rent up to now is reckoned at the old
    // level.
    saveRent(state, player);
    ++holding->level;
    // Clearing both times lets the next level-up start.
    holding->levelUpUntil.reset();
    holding->levelUpStarted.reset();
    return done();
}

Answer buyUpgrade(const GameState& state, const Call& call, Player& player)
{
    // Text that is no number becomes 0, which is refused unless the balance data lists an upgrade
    // 0.
    const int id = call.place("upgradeId").toInt();
    if (const auto refused = refuseUpgrade(player.holding(call.place("venueId")), id))
        return *refused;
    if (player.balance.coins < upgradePrice(id))
        return notEnough("coins");
    player.balance.coins -= upgradePrice(id);
    addUpgrade(state, player, call.place("venueId"), id);
    // The balance is read after the charge, so the client gets the new one.
    return record({{"balance", player.balance}, {"upgrade", upgradeRecord(id, true)}});
}

// Answers for any known venue, owned or not; one that the player does not own counts as level 1.
Answer propertyLevel(const GameState& state, const Call& call, Player& player)
{
    const auto venue = state.venues.venue(call.place("venueId"));
    if (!venue)
        return noVenue(call.place("venueId"));
    const Holding* holding = player.holding(venue->id);
    const int level = holding ? holding->level : 1;
    // These stay empty unless filled below: the first two while nothing is being built, the last
    // at the highest level.
    Json progress, finish, next;
    if (holding && holding->levelUpUntil) {
        progress = record({{"started", *holding->levelUpStarted},
                           {"length", isoDuration(*holding->levelUpUntil - *holding->levelUpStarted)}});
        finish = finishCost(state.now, *holding->levelUpUntil);
    }
    if (level < MAXIMUM_PROPERTY_LEVEL)
        next = record({{"valuation", shareValue(*venue, level + 1)},
                       {"levelUpCostCash", levelUpCash(*venue, level)},
                       {"levelUpCostCoins", levelUpCoins(level)},
                       {"levelUpTime", isoDuration(levelUpTime(level))}});
    return record({{"propertyLevel", record({{"level", level}, {"nextInProgress", progress}})},
                   {"nextLevel", next},
                   {"finishCostCoins", finish}});
}

Json upgradeCards(const GameState& state, const Player& player)
{
    Json list = Json::list();
    for (const Card& card : player.cards) {
        // The same conditions as in usableCard, so that the list offers only cards that
        // useUpgradeCard accepts. A card that expires at this very moment is already out.
        if (card.kind != "upgrade" || card.usesLeft < 1 || card.expiresAt <= state.now)
            continue;
        const Json uses = listOf(card.uses, [](const CardUse& use) {
            return record({{"venueID", use.venueId}, {"upgradeID", QString::number(use.upgradeId)}, {"at", use.at}});
        });
        list.append(
            record({{"id", card.id}, {"usesLeft", card.usesLeft}, {"expiresAt", card.expiresAt}, {"usages", uses}}));
    }
    return list;
}

// Adds an upgrade for one use of a card instead of coins.
Answer useUpgradeCard(const GameState& state, const Call& call, Player& player)
{
    const QString venueId = call.json()["venueID"].toText();
    const int upgradeId = int(call.json()["upgradeID"].toInt64().value_or(0));
    Card* card = usableCard(state, player, call.place("cardId"), "upgrade");
    if (!card)
        return noCard();
    if (const auto refused = refuseUpgrade(player.holding(venueId), upgradeId))
        return *refused;
    // The use is taken only after every refusal, so a failed try does not wear the card out.
    --card->usesLeft;
    card->uses.append({venueId, upgradeId, state.now});
    addUpgrade(state, player, venueId, upgradeId);
    return done();
}

Json paperworkList(const GameState& state, const Player& player)
{
    Json list = Json::list();
    for (const Holding& holding : player.holdings) {
        if (!holding.paperworkUntil)
            continue;
        const auto venue = state.venues.venue(holding.venueId);
        // Only the end is stored. The length is worked out anew from the player and the venue, and
        // "since" follows by counting back from the end, so it shifts if paperworkTime gives
        // another length later.
        const TimeSpan length = paperworkTime(player, *venue), left = *holding.paperworkUntil - state.now;
        list.append(record({{"venueId", holding.venueId},
                            {"since", *holding.paperworkUntil - length},
                            {"until", *holding.paperworkUntil},
                            {"length", isoDuration(length)},
                            {"timeToEnd", isoDuration(left)},
                            {"finishCost", finishCost(state.now, *holding.paperworkUntil)}}));
    }
    return list;
}

}  // namespace

Json upgradeList(const Holding& holding)
{
    // Lists every upgrade in the balance data, with those of this holding marked as bought.
    return listOf(balanceData()["upgrades"].elements(), [&](const Json& upgrade) {
        const int id = int(upgrade["id"].toInt64().value_or(0));
        return upgradeRecord(id, holding.upgrades.contains(id));
    });
}

// Gives a record with a single member, "InProgress" or "Finished", whose name tells the client
// which fields to expect. Without a holding the venue counts as level 1 and "Finished".
Json levelUpState(const GameState& state, const Venue& venue, const Holding* holding)
{
    const int level = holding ? holding->level : 1;
    const bool hasNext = level < MAXIMUM_PROPERTY_LEVEL;
    // Leaves a value empty at the highest level. The argument is still worked out first, so
    // shareValue is called even for MAXIMUM_PROPERTY_LEVEL + 1 and has to accept it.
    const auto next = [&](qint64 value) { return hasNext ? Json(value) : Json(); };
    const Json nextValue = next(shareValue(venue, level + 1));
    if (holding && holding->levelUpUntil)
        return record({{"InProgress", record({{"from", level},
                                              {"to", level + 1},
                                              {"end", *holding->levelUpUntil},
                                              {"costInCoin", finishCost(state.now, *holding->levelUpUntil)},
                                              {"nextTierValuation", nextValue}})}});
    return record({{"Finished", record({{"tier", level},
                                        {"nextTierValuation", nextValue},
                                        {"costInCash", next(levelUpCash(venue, level))},
                                        {"costInCoin", next(levelUpCoins(level))}})}});
}

Card* usableCard(const GameState& state, Player& player, const QString& id, const QString& kind)
{
    // The pointer leads to the player's own card, so what a caller changes through it lasts. It is
    // null when the card is missing, used up or expired.
    Card* card = player.card(id, kind);
    return card && card->usesLeft > 0 && card->expiresAt > state.now ? card : nullptr;
}

Answer noCard() { return refusal(404, "CARD_NOT_FOUND", "The player has no such card left"); }

void addDevelopment(Backend& backend)
{
    // The names in braces are the ones that the handlers pass to call.place, so both have to be
    // renamed together.
    ServiceRoutes portfolio(backend, "PORTFOLIO_URL");
    portfolio.post("/player/property/{venueId}/completePaperwork", completePaperwork);
    portfolio.post("/player/property/{venueId}/level-up", startLevelUp);
    portfolio.put("/player/property/{venueId}/level-up/finish", finishLevelUp);
    portfolio.post("/player/property/{venueId}/upgrade/{upgradeId}/buy", buyUpgrade);
    ServiceRoutes(backend, "PROPERTY_LEVEL_URL").get("/{venueId}", propertyLevel);
    ServiceRoutes upgrades(backend, "UPGRADES_URL");
    upgrades.get("/cards/free-upgrade", upgradeCards);
    upgrades.post("/cards/free-upgrade/{cardId}", useUpgradeCard);
    ServiceRoutes(backend, "PAPERWORK_URL").get("/", paperworkList);
}

}  // namespace Sandbox
