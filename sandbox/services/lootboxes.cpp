// Lootboxes: what is on offer, and what they hold.
#include "sandbox/services/lootboxes.h"
#include "sandbox/services/services.h"
#include "sandbox/state/trade.h"

#include <QRandomGenerator>

namespace Sandbox {
namespace {

// Serves the lootboxes on offer and opens bought ones. The promoted route pairs boxes with
// landmarks near the last position and keeps each pair in the player's promotedLootboxes;
// openLootbox looks the same pair up later to decide about an extra chest. For each chest it draws
// one loadout, from a queue or by weight, and grant books the rewards and returns them for the
// answer. Which boxes exist, and what they may hold, comes from balanceData().
constexpr int PROMOTION_LEVEL = 2;  // newcomers are left in peace
constexpr int PROMOTION_EXTRA = 1;  // chests

// The venue id goes along because a box's premium shares belong to one venue: openLootbox takes
// such an id back and grant pays the shares there.
Json bundle(const Json& lootbox, const Venue& venue, const Json& promotion = {})
{
    return record({{"id", lootbox["id"]},
                   {"sku", lootbox["sku"]},
                   {"loadouts", lootbox["loadouts"]},
                   {"amount", lootbox["amount"]},
                   {"promotedInfo", promotion},
                   {"venueId", venue.id}});
}

// The nearest landmarks: their shares are in the boxes.
std::vector<Venue> landmarks(const GameState& state)
{
    // Stays empty without a last position, so callers have to check before they index or divide by
    // its size.
    std::vector<Venue> found;
    if (state.lastPosition)
        found = state.venues.venuesNear(state.lastPosition->latitude, state.lastPosition->longitude, 900);
    std::erase_if(found, [](const Venue& venue) { return venue.kind != VenueKind::Landmark; });
    return found;
}

// The key ties a promotion to one box at one venue: box "a" at venue "b" gives "a/b". Storing and
// looking up must both go through here, or extras are lost.
QString promotionOf(const Json& lootbox, const Venue& venue) { return lootbox["id"].toText() + '/' + venue.id; }

// What was promoted once stays so: whoever pays may be somewhere else by then, or look at his agent's surroundings.
Json promoted(const GameState& state, Player& player)
{
    Json list = Json::list();
    const auto venues = landmarks(state);
    // The empty check also protects the modulo by venues.size() below.
    if (venues.empty() || levelOf(state, player) < PROMOTION_LEVEL)
        return list;
    const PromotionPeriod period = promotionPeriod(state, player);
    const Json promotion = record({{"start", period.start}, {"end", period.end}, {"extraAmount", PROMOTION_EXTRA}});
    const auto& boxes = balanceData()["lootboxes"].elements();
    const char* const slots[] = {"both", "bank", "popup"};
    for (size_t i = 0; i < std::size(slots); ++i) {
        // Boxes wrap around when there are fewer than slots: two boxes fill the three slots as 0,
        // 1, 0. The list must not be empty, as its size is the divisor.
        const Json& box = boxes[qsizetype(i) % boxes.size()];
        // The period number shifts the landmarks, so they rotate from period to period: with 4
        // landmarks, period 6 gives the slots venues 2, 3 and 0.
        const Venue& venue = venues[(i + size_t(period.number)) % venues.size()];
        if (const QString told = promotionOf(box, venue); !player.promotedLootboxes.contains(told))
            player.promotedLootboxes.append(told);
        list.append(record({{"bundles", Json::list({bundle(box, venue, promotion)})},
                            {"slot", slots[i]},
                            {"bundlePriorities", Json::list({box["id"]})}}));
    }
    return list;
}

Answer ofVenue(const GameState& state, const Call& call, Player&)
{
    const auto venue = state.venues.venue(call.place("venueId"));
    if (!venue)
        return noVenue(call.place("venueId"));
    // Ordinary venues answer an empty list rather than a refusal; the other kinds offer every box,
    // without promotion data.
    if (venue->kind == VenueKind::Ordinary)
        return Json::list();
    return listOf(balanceData()["lootboxes"].elements(), [&](const Json& box) { return bundle(box, *venue); });
}

// Returns a reference, which openLootbox hands to grant's by-value parameter within the same
// expression.
const Json& draw(Player& player, const QList<Json>& loadouts)
{
    // Queued numbers go before chance, one per chest, and are used up. Any number maps to a
    // loadout: with 3 loadouts, -4 picks index 1.
    if (!player.nextLoadouts.isEmpty())
        return loadouts[std::abs(player.nextLoadouts.takeFirst()) % loadouts.size()]["rewards"];
    qint64 all = 0;
    for (const Json& loadout : loadouts)
        all += loadout["weight"].toInt64().value_or(0);
    // The lot lies from 0 to all - 1, so the weights must add up to more than 0. With weights 70,
    // 25 and 5, lot 80 becomes 10 after the first and -15 after the second, which is drawn. A
    // loadout without a weight is never drawn.
    qint64 lot = QRandomGenerator::global()->bounded(all);
    for (const Json& loadout : loadouts) {
        lot -= loadout["weight"].toInt64().value_or(0);
        if (lot < 0)
            return loadout["rewards"];
    }
    // Not reached while no weight is negative, since the lot is below their sum.
    return loadouts.last()["rewards"];
}

// Gives one set of rewards; a random venue is drawn here and named in the answer.
Json grant(GameState& state, Player& player, Json rewards, const Venue& premium)
{
    grantCurrency(player, "coins", rewards["coins"].toInt64().value_or(0));
    grantCurrency(player, "influence", rewards["influence"].toInt64().value_or(0));
    // Only skills that the player already has an entry for are raised; an unknown name adds
    // nothing.
    if (const QString skill = rewards["skill"]["name"].toText(); player.skills.contains(skill))
        player.skills[skill] += int(rewards["skill"]["levels"].toInt64().value_or(0));
    // These shares are new ones, so they are counted as printed too, and they cost the player
    // nothing.
    const auto giveNew = [&](const Venue& venue, qint64 shares) {
        state.printedShares[venue.id] += shares;
        giveShares(state, player, venue, shares, 0, false);
    };
    if (const qint64 shares = rewards["premiumShares"].toInt64().value_or(0))
        giveNew(premium, shares);
    if (const Json random = rewards["randomShares"]; random.isRecord()) {
        auto venues = state.venues.venuesNear(premium.latitude, premium.longitude, 1500);
        // The first venue of the wanted category wins; without one, the first venue of the list
        // stands in, so the list must not be empty.
        const auto match = std::ranges::find_if(
            venues, [&](const Venue& venue) { return venue.category->nameId == random["category"].toText(); });
        const Venue& drawn = match == venues.end() ? venues.front() : *match;
        const qint64 shares = random["shares"].toInt64().value_or(0);
        giveNew(drawn, shares);
        // Replaces the category by the venue really drawn. `rewards` is this call's own copy, so
        // the balance data stays as it is.
        rewards.set("randomShares", record({{"venueId", drawn.id}, {"shares", shares}}));
    }
    const auto giveCard = [&](const char* member, const char* kind) {
        if (const Json card = rewards[member]; card.isRecord())
            grantCard(state, player, kind, int(card["usages"].toInt64().value_or(1)), card["duration"].toText(),
                      card["shares"].toInt64().value_or(0));
    };
    giveCard("instantTravelCard", "travel");
    giveCard("freeUpgradeCard", "upgrade");
    giveCard("printingCard", "printing");
    return rewards;
}

}  // namespace

// Takes no payment: the caller must have charged the player before. An unknown venue id falls back
// to the first landmark nearby, and only without one is the opening refused.
Answer openLootbox(GameState& state, Player& player, const Json& lootbox, const QString& venueId)
{
    auto venue = state.venues.venue(venueId);
    if (const auto near = landmarks(state); !venue && !near.empty())
        venue = near.front();
    if (!venue)
        return noVenue(venueId);
    Json rewards = Json::list();
    // Looked up with the venue finally used, after the fallback. A box of 3 chests with a
    // promotion gives 4 separate draws.
    const int extra = player.promotedLootboxes.contains(promotionOf(lootbox, *venue)) ? PROMOTION_EXTRA : 0;
    for (qint64 i = lootbox["amount"].toInt64().value_or(1) + extra; i > 0; --i)
        rewards.append(grant(state, player, draw(player, lootbox["loadouts"].elements()), *venue));
    return record({{"bundleId", lootbox["id"]}, {"rewards", rewards}, {"venueId", venue->id}});
}

void addLootboxes(Backend& backend)
{
    ServiceRoutes routes(backend, "LOOTBOXES_URL");
    routes.get("/config", [](const Call&) {
        return record(
            {{"skus", listOf(balanceData()["lootboxes"].elements(), [](const Json& box) { return box["sku"]; })}});
    });
    routes.get("/promoted", [](const GameState& state, Player& player) -> Answer { return promoted(state, player); });
    routes.get("/{venueId}", ofVenue);
}

}  // namespace Sandbox
