/*
 * Works out prices, rent, levels and waiting times from the game's state and its clock. Rent is
 * not booked by a timer: rentDue derives it on demand from the time stamps of the player and his
 * holdings, at the current rate. So a change to what the rate depends on needs saveRent first,
 * which keeps what was earned until now. Only saveRent, endPaperwork and finishDue write to the
 * player. The venue of each holding has to exist, as it is used without a check.
 */
#include "sandbox/state/economy.h"

#include "sandbox/state/data_file.h"

#include <cmath>

namespace Sandbox {
namespace {

constexpr double DAILY_YIELD = 0.24;  // of a share's value
constexpr double RENT_PAUSE_MINUTES = 5;
constexpr double BOOST = 0.5;  // on top of the revenue
constexpr qint64 PROMOTION_TICKS = 2 * TimeSpan::TicksPerDay;

bool isBoosted(const GameState& state, const Player& player)
{
    return player.boostUntil && *player.boostUntil > state.now;
}

double skill(const Player& player, const char* name) { return player.skills.value(name); }

// What each of the upgrades promises, together: a part of the revenue.
double upgradeBonus(const Holding& holding)
{
    // Whole per cents are added up and divided once: upgrades of 5 and 10 give 0.15.
    qint64 percent = 0;
    for (const Json& upgrade : balanceData()["upgrades"].elements()) {
        if (holding.upgrades.contains(int(upgrade["id"].toInt64().value_or(0))))
            percent += upgrade["bonus_rent"].toInt64().value_or(0);
    }
    return double(percent) / 100;
}

// The same for the player's other venues of the kind.
double collectionBonus(const GameState& state, const Collected& collected, const QString& collectionId)
{
    const auto isIt = [&](const Collection& one) { return one.nameId == collectionId && one.isCollectable; };
    // A collection that is unknown or not collectable gives nothing, however many of its venues
    // the player has.
    if (std::ranges::none_of(state.venues.collections(), isIt))
        return 0;
    // Ten venues make level 2, which gives 0.01 * 2 * 2 = 0.04 of the revenue.
    return 0.01 * COLLECTION_BONUS * collectionLevel(collected.value(collectionId));
}

}  // namespace

qint64 trendDay(const GameState& state) { return state.now.ticks() / TimeSpan::TicksPerDay; }

const Category& trendOf(const GameState& state, qint64 day)
{
    const auto& categories = state.venues.everydayCategories();
    // Goes through the list in steps of five: of 12 categories, days 0 to 3 take 0, 5, 10 and 3.
    // The list must not be empty, and its length must be no multiple of 5 if each category is to
    // have its turn.
    return *categories[size_t(day * 5) % categories.size()];
}

PromotionPeriod promotionPeriod(const GameState& state, const Player& player)
{
    // Whole periods since joining: after five days the number is 2, and the period runs from day 4
    // to day 6. A clock set before the joining counts as period 0.
    const qint64 number = std::max<qint64>(0, (state.now - player.joined).ticks() / PROMOTION_TICKS);
    const DateTime start = player.joined + TimeSpan::fromTicks(number * PROMOTION_TICKS);
    return {number, start, start + TimeSpan::fromTicks(PROMOTION_TICKS)};
}

qint64 maxShares(const GameState& state, const Venue& venue)
{
    return venue.maxShares + state.printedShares.value(venue.id);
}

qint64 townShares(const GameState& state, const Venue& venue)
{
    qint64 shares = venue.soldShares + state.townShares.value(venue.id);
    for (const auto& [person, traded] : state.offeredShares.value(venue.id))
        shares += traded;
    return shares;
}

qint64 boughtShares(const GameState& state, const Venue& venue)
{
    qint64 shares = townShares(state, venue);
    for (const auto& [id, player] : state.players)
        shares += player.sharesOf(venue.id);
    for (const Auction& auction : state.auctions)
        shares += auction.venueId == venue.id ? auction.shares : 0;
    return shares;
}

// Levels add to the base value and do not compound: 100 becomes 120 at level 2 and 140 at level 3.
// Fractions are cut.
qint64 shareValue(const Venue& venue, int level) { return qint64(double(venue.shareValue) * (1 + 0.2 * (level - 1))); }

SharePrice priceOf(const GameState& state, const Venue& venue, const Holding* holding)
{
    SharePrice price;
    // Without a holding the price is that of level 1.
    price.regularCash = shareValue(venue, holding ? holding->level : 1);
    price.onTrend = trendOf(state, trendDay(state)).id == venue.category->id;
    // A trend invites new owners. Shares that somebody has keep their value; the bank takes the trend off what it pays.
    price.cash =
        price.onTrend && !holding ? std::llround(double(price.regularCash) * (1 - TREND_BONUS)) : price.regularCash;
    price.coins = 0;
    if (venue.category->stars >= 4)
        price.influence = 1;  // whole, as the cards show it
    if (venue.isSpecial() || venue.category->stars == 5) {
        price.contractTier = venue.tier;
        price.contracts = 1;
    }
    if (venue.kind == VenueKind::Premium)
        price.influenceFee = 5;
    return price;
}

int collectionLevel(qint64 venues)
{
    // upper_bound finds the first step above the count, and the step before it is the level: 9
    // venues give 1, 10 give 2, and 40 or more give 4.
    return int(std::ranges::upper_bound(COLLECTION_STEPS, venues) - std::begin(COLLECTION_STEPS)) - 1;
}

Collected collectedBy(const GameState& state, const Player& player)
{
    Collected collected;
    // Counts one for each holding, whatever its shares.
    for (const Holding& holding : player.holdings)
        ++collected[state.venues.venue(holding.venueId)->category->collectionId];
    return collected;
}

DailyRent dailyRent(const GameState& state, const Player& player, const Venue& venue, const Holding* holding, int level)
{
    return dailyRent(state, player, venue, holding, level, collectedBy(state, player));
}

DailyRent dailyRent(const GameState& state, const Player& player, const Venue& venue, const Holding* holding, int level,
                    const Collected& collected)
{
    DailyRent rent;
    // For one share; the parts below build on it. A value of 100 gives 24 a day.
    rent.revenue = double(shareValue(venue, level)) * DAILY_YIELD;
    // A tenth of the revenue. Each point of Accountant takes 4 per cent off that, down to a fifth
    // of it at 20 points.
    rent.costs = rent.revenue * 0.1 * std::max(1 - 0.04 * skill(player, "Accountant"), 0.2);
    rent.tarvenor = rent.revenue * 0.01 * skill(player, "Tarvenor");
    rent.tier = rent.revenue * 0.02 * (level - 1);
    if (venue.isSpecial())
        rent.specialVenue = rent.revenue * 0.05 * venue.tier;
    if (trendOf(state, trendDay(state)).id == venue.category->id)
        rent.category = rent.revenue * (TREND_BONUS + 0.01 * skill(player, "Speculator"));
    if (isBoosted(state, player))
        rent.boost = rent.revenue * BOOST;
    // For a buyer without a holding these parts stay 0.
    if (holding) {
        rent.upgrades = rent.revenue * upgradeBonus(*holding);
        rent.collection = rent.revenue * collectionBonus(state, collected, venue.category->collectionId);
        // A part of the upgrades' rent, not of the revenue, so it has to come after that is set.
        rent.innovator = rent.upgrades * 0.02 * skill(player, "Innovator");
        // Printed shares count in the whole, so printing can cost a tier: 50 of 100 shares give
        // 0.1 of the revenue, 50 of 200 just 0.05.
        const double part = double(holding->shares) / double(maxShares(state, venue));
        rent.shareholderTier = rent.revenue * (part >= MAJORITY ? 0.1 : part >= TOP ? 0.05 : 0);
    }
    return rent;
}

int rentHours(const Player& player)
{
    int hours = 0;
    // The hours add up: "base" and "base.xxl" together give 12. With nobody employed there are
    // none, and rentDue counts whatever follows the last collection as lost.
    for (const QString& employee : player.employees)
        hours += employee == "base" ? 8 : employee == "base.xxl" ? 4 : 12;
    return hours;
}

DateTime nextRentCollection(const Player& player)
{
    return player.rentCollected + TimeSpan::fromMinutes(RENT_PAUSE_MINUTES);
}

RentDue rentDue(const GameState& state, const Player& player)
{
    const DateTime full = player.rentCollected + TimeSpan::fromHours(rentHours(player));
    const Collected collected = collectedBy(state, player);
    double available = player.savedRent, lost = player.savedLoss;
    for (const Holding& holding : player.holdings) {
        const auto venue = state.venues.venue(holding.venueId);
        const DailyRent aDay = dailyRent(state, player, *venue, &holding, holding.level, collected);
        const auto earned = [&](const DateTime& from, const DateTime& to) {
            // A boost that has ended since paid until then: the rent was saved when it began.
            const DateTime boosted = std::clamp(player.boostUntil.value_or(from), from, to);
            // The boost comes off the daily profit and is added again for the boosted time alone.
            // With a revenue of 24, costs of 2.4 and a boost for half of one day, a share earns
            // 33.6 - 12 + 12 * 0.5 = 27.6.
            return double(holding.shares)
                   * ((aDay.profit() - aDay.boost) * (to - from).totalDays()
                      + aDay.revenue * BOOST * (boosted - from).totalDays());
        };
        // A venue pays nothing while its paperwork runs.
        const DateTime since = std::max(holding.rentSince, holding.paperworkUntil.value_or(holding.rentSince));
        // Lifted to since, so that both spans are empty and not negative while paperwork runs; the
        // clamp below also needs its bounds in order.
        const DateTime now = std::max(state.now, since);
        // With room for 8 hours and 10 gone by since the collection, 8 go to the available rent
        // and 2 to the lost.
        const DateTime end = std::clamp(full, since, now);
        available += earned(since, end);
        lost += earned(end, now);
    }
    // Cut to whole cash after the sum, not for each venue.
    return {qint64(available), qint64(lost)};
}

void saveRent(const GameState& state, Player& player)
{
    // Must come before rentSince moves, because rentDue measures from there.
    const RentDue due = rentDue(state, player);
    player.savedRent = double(due.available);
    player.savedLoss = double(due.lost);
    // Now counts as the new start, or the saved rent would be earned twice. rentCollected stays,
    // so saving gives no new hours of room.
    for (Holding& holding : player.holdings)
        holding.rentSince = std::max(holding.rentSince, state.now);
}

qint64 propertyValue(const GameState& state, const Player& player)
{
    qint64 value = 0;
    for (const Holding& holding : player.holdings)
        value += holding.shares * shareValue(*state.venues.venue(holding.venueId), holding.level);
    return value;
}

// The inverse of levelOf: level 3 begins at 4000 * 2 * 2 = 16000, and 15999 is still level 2.
qint64 levelThreshold(int level) { return 4000 * qint64(level - 1) * (level - 1); }

int levelOf(qint64 propertyValue)
{
    const int level = 1 + int(std::sqrt(double(std::max(propertyValue, qint64(0))) / 4000));
    return std::min(level, MAXIMUM_LEVEL);
}

int levelOf(const GameState& state, const Player& player)
{
    // Less property lowers the first value, but the level does not fall below the other two.
    return std::max({levelOf(propertyValue(state, player)), player.rewardedLevel, player.leastLevel});
}

qint64 cashPerCoin(int level) { return 1000 + 250 * (level - 1); }

qint64 boostPrice(int level, int days) { return days * (8 + level * 2); }

int portfolioCapacity(const Player& player) { return 10 + player.skills.value("Zantho"); }

int marketplaceCapacity(const Player& player) { return 2 + player.skills.value("Auctioner"); }

TimeSpan paperworkTime(const Player& player, const Venue& venue)
{
    // Three stars take 6 minutes; 10 points of Lawyer make that 4.2.
    return TimeSpan::fromMinutes(2 * venue.category->stars * (1 - 0.03 * skill(player, "Lawyer")));
}

TimeSpan levelUpTime(int level) { return TimeSpan::fromMinutes(15 * level); }

qint64 levelUpCash(const Venue& venue, int level) { return shareValue(venue, level) * 100; }

qint64 levelUpCoins(int level) { return 10 * level; }

qint64 finishCost(const DateTime& now, const DateTime& until)
{
    // Ten minutes cost 1 + 3 = 4, and a few seconds still cost 1.
    return until <= now ? 0 : 1 + qint64((until - now).totalMinutes() / 3);
}

void endPaperwork(const GameState& state, Player& player, Holding& holding)
{
    // Paperwork that has run out pays from its own end, even if that is noticed later; if it is
    // cut short, rent starts now. paperworkUntil must be set, and is read before the reset.
    holding.rentSince = std::max(holding.rentSince, std::min(*holding.paperworkUntil, state.now));
    holding.paperworkUntil.reset();
    // A newcomer's first property comes with an hour of rent, so that the tour has some to collect.
    if (player.holdings.size() == 1 && player.rentCollected == holding.bought
        && state.now < nextRentCollection(player)) {
        // Both stamps go back: rentDue earns from rentSince, and the earlier rentCollected ends
        // the pause before collecting. As rentCollected then differs from bought, a second call
        // would not give the hour again.
        player.rentCollected = player.rentCollected - TimeSpan::fromHours(1);
        holding.rentSince = holding.rentSince - TimeSpan::fromHours(1);
    }
}

void finishDue(const GameState& state, Player& player)
{
    for (Holding& holding : player.holdings) {
        if (holding.paperworkUntil && *holding.paperworkUntil <= state.now)
            endPaperwork(state, player, holding);
    }
}

// Cut to whole seconds; a negative span gives PT0S.
QString isoDuration(TimeSpan span) { return QString("PT%1S").arg(qint64(std::max(span.totalSeconds(), 0.0))); }

}  // namespace Sandbox
