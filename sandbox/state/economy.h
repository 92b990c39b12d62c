#pragma once
#include "sandbox/state/game_state.h"

// The rules by which the sandbox reckons: just enough for every feature to show and to react.
namespace Sandbox {

struct SharePrice {
    qint64 cash = 0;  // as charged
    qint64 regularCash = 0;
    qint64 coins = 0;
    double influence = 0;
    int contractTier = 0;
    qint64 contracts = 0;
    qint64 influenceFee = 0;  // once for a purchase
    bool onTrend = false;
};

// What one share yields in a day.
struct DailyRent {
    double revenue = 0;
    double boost = 0;
    double costs = 0;
    double collection = 0;
    double tarvenor = 0;
    double innovator = 0;
    double upgrades = 0;
    double tier = 0;
    double specialVenue = 0;
    double category = 0;
    double shareholderTier = 0;
    double profit() const
    {
        return revenue + boost + collection + tarvenor + innovator + upgrades + tier + specialVenue + category
               + shareholderTier - costs;
    }
};

struct RentDue {
    qint64 available = 0;
    qint64 lost = 0;
};

constexpr int MAXIMUM_LEVEL = 50;  // of players
constexpr int MAXIMUM_PROPERTY_LEVEL = 20;
constexpr int AGENT_SPEED = 20;  // metres a second
constexpr int PAPERWORK_CAPACITY = 5;
constexpr double MAJORITY = 0.5;  // fractions of a venue's shares that make a shareholder's tier
constexpr double TOP = 0.25;
constexpr double BIG = 0.1;
constexpr double TREND_BONUS = 0.15;
constexpr qint64 COLLECTION_STEPS[] = {0, 3, 10, 25, 40};  // venues for each level of a collection
constexpr int COLLECTION_BONUS = 2;                        // per cent of rent for each level

// Trends change every day; day 0 is the first one ever.
qint64 trendDay(const GameState& state);
const Category& trendOf(const GameState& state, qint64 day);

// What is promoted to a player changes every two days, counted from his first one.
struct PromotionPeriod {
    qint64 number = 0;
    DateTime start;
    DateTime end;
};
PromotionPeriod promotionPeriod(const GameState& state, const Player& player);

qint64 maxShares(const GameState& state, const Venue& venue);
qint64 townShares(const GameState& state, const Venue& venue);  // of townspeople
qint64 boughtShares(const GameState& state, const Venue& venue);
qint64 shareValue(const Venue& venue, int level);
// `holding` is the buyer's, or null.
SharePrice priceOf(const GameState& state, const Venue& venue, const Holding* holding);

int collectionLevel(qint64 venues);
// How many venues of each collection the player has.
using Collected = QHash<QString, qint64>;
Collected collectedBy(const GameState& state, const Player& player);

// `holding` may be null: what a buyer would get. Whoever asks for many venues counts the collections once.
DailyRent dailyRent(const GameState& state, const Player& player, const Venue& venue, const Holding* holding, int level,
                    const Collected& collected);
DailyRent dailyRent(const GameState& state, const Player& player, const Venue& venue, const Holding* holding,
                    int level);
RentDue rentDue(const GameState& state, const Player& player);
// The hours that rent keeps piling up for.
int rentHours(const Player& player);
DateTime nextRentCollection(const Player& player);
// Before the shares of a holding change: keeps what they have earned.
void saveRent(const GameState& state, Player& player);

qint64 propertyValue(const GameState& state, const Player& player);
int levelOf(qint64 propertyValue);
int levelOf(const GameState& state, const Player& player);
qint64 levelThreshold(int level);
qint64 cashPerCoin(int level);
qint64 boostPrice(int level, int days);

int portfolioCapacity(const Player& player);
int marketplaceCapacity(const Player& player);
TimeSpan paperworkTime(const Player& player, const Venue& venue);
TimeSpan levelUpTime(int level);
qint64 levelUpCash(const Venue& venue, int level);
qint64 levelUpCoins(int level);
// Coins that skip a wait; at least 1 while there is one.
qint64 finishCost(const DateTime& now, const DateTime& until);
void endPaperwork(const GameState& state, Player& player, Holding& holding);
// Ends paperwork whose time has come. A construction waits for the player to complete it.
void finishDue(const GameState& state, Player& player);

// An ISO 8601 duration, as "PT90S".
QString isoDuration(TimeSpan span);

}  // namespace Sandbox
