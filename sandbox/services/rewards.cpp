// Rewards for adverts and for new levels.
#include "sandbox/services/services.h"
#include "sandbox/state/adverts.h"
#include "sandbox/state/progress.h"
#include "sandbox/state/trade.h"

namespace Sandbox {
namespace {

constexpr int FREE_COINS = 3;
constexpr int FREE_INFLUENCE = 6;
constexpr double FREE_BOOST_HOURS = 2;
constexpr double SPEED_UP_MINUTES = 10;
// A part of the time that is left, not of the whole wait.
constexpr double SPEED_UP_PART = 0.25;

// Takes the level that was reached: arriving at level 2 pays 7 coins.
qint64 levelUpReward(int level) { return 5 + level; }

// Free coins and free influence work alike.
void addFreeCurrency(ServiceRoutes& routes, const char* path, const QString& currency, int amount)
{
    // The handlers below outlive this call, so they copy the path, currency and amount instead of
    // referring to them.
    const QByteArray base = path;
    routes.get(base, [=](const GameState& state, const Player& player) {
        return record({{"leftToWatch", advertsLeft(state, player, currency)},
                       {"dailyLimit", ADVERTS_A_DAY},
                       {"reward", amount},
                       {"resetDate", advertsReset(state, player, currency)}});
    });
    routes.get(base + "/ad-reward-token", [=](const GameState& state, Player& player) -> Answer {
        const int left = advertsLeft(state, player, currency);
        if (left < 1)
            return noAdvertsLeft();
        // Shows the number left as if this advert had been watched, although watchAdvert is called
        // only at the claim.
        return giveAdvertToken(player, currency, record({{"leftToWatch", left - 1}, {"amount", amount}}));
    });
    routes.post(base + "/ad-reward-token/claim",
                [=](const GameState& state, const Call& call, Player& player) -> Answer {
                    // The token is checked first, so a claim without a valid one does not use up
                    // an advert.
                    if (!takeAdvertToken(player, currency, call) || !watchAdvert(state, player, currency))
                        return noAdvertToken();
                    grantCurrency(player, currency, amount);
                    // Only coins count for the quests; influence from an advert does not.
                    if (currency == "coins")
                        did(state, player, "watchVideoToEarnCoins");
                    return record({{"leftToWatch", advertsLeft(state, player, currency)},
                                   {"firstWatchedAt", player.adverts.value(currency).since}});
                });
}

Answer freeBoost(const GameState& state, const Player& player)
{
    return record({{"leftToWatch", advertsLeft(state, player, "boost")},
                   {"dailyLimit", ADVERTS_A_DAY},
                   {"period", isoDuration(TimeSpan::fromHours(FREE_BOOST_HOURS))},
                   {"resetDate", advertsReset(state, player, "boost")}});
}

Answer claimFreeBoost(const GameState& state, Player& player)
{
    // Tested before watchAdvert, so that a refused claim does not cost one of today's adverts.
    if (player.boostUntil && *player.boostUntil > state.now)
        return refusal(422, "ALREADY_BOOSTED", "A boost is running");
    if (!watchAdvert(state, player, "boost"))
        return refusal(409, "NO_ADVERTS_LEFT", "There are no more free boosts today");
    // Has to come before the new boostUntil, so that the rent of the time gone by is settled
    // without this boost.
    saveRent(state, player);
    player.boostUntil = state.now + TimeSpan::fromHours(FREE_BOOST_HOURS);
    did(state, player, "useBoost");
    return freeBoost(state, player);
}

// Lists one step for each level not yet rewarded. From rewarded level 3 to level 5 that is 3 to 4
// for 9 coins and 4 to 5 for 10.
Answer levelUps(const GameState& state, const Player& player)
{
    Json list = Json::list();
    for (int level = player.rewardedLevel; level < levelOf(state, player); ++level)
        list.append(record({{"from", level},
                            {"to", level + 1},
                            {"coins", levelUpReward(level + 1)},
                            {"id", QString("level-%1").arg(level + 1)}}));
    return record({{"playerId", player.id}, {"levelUps", list}});
}

// Claims all open levels at once, with times as the multiplier: 1 for the plain claim, 2 for the
// doubled one.
Answer claimLevelUps(const GameState& state, Player& player, int times)
{
    const int level = levelOf(state, player);
    if (level <= player.rewardedLevel)
        return refusal(409, "OPERATION_LOCKED", "There is no new level to reward");
    qint64 coins = 0;
    // The level goes up before its reward is worked out, which matches the "to" level in levelUps.
    // From 3 to 5 this pays 9 + 10 = 19, or 38 doubled, and leaves nothing for a second claim.
    while (player.rewardedLevel < level)
        coins += times * levelUpReward(++player.rewardedLevel);
    player.balance.coins += coins;
    if (times > 1)
        did(state, player, "watchVideoToEarnCoins");
    return record({{"coins", coins}});
}

// Once for each chest: the coins that were found in it come again.
Answer doubleChest(const GameState& state, const Call& call, Player& player)
{
    // Kept in the same list as the quest claims; the prefix keeps the two apart.
    const QString key = "doubled/" + call.place("chestId");
    const auto coins = std::ranges::find(player.chestClaims, "coins", &ChestClaim::type);
    // Only the chest the player has now can be doubled, and only if coins were among its finds.
    // This also makes sure that coins can be read below.
    if (call.place("chestId") != player.chestId || coins == player.chestClaims.end() || player.claimed.contains(key))
        return refusal(409, "OPERATION_LOCKED", "There is nothing to double");
    player.claimed.append(key);
    player.balance.coins += coins->value;
    did(state, player, "watchVideoToEarnCoins");
    return record({{"coins", coins->value}});
}

// Adverts that shorten a wait: paperwork, or a construction.
struct Wait {
    const char* path;
    // Points to one of the dates in a holding, so that the same handlers serve both kinds of wait.
    std::optional<DateTime> Holding::*until;
};
constexpr Wait WAITS[] = {{"/paperwork/{venueId}", &Holding::paperworkUntil},
                          {"/property-levelup/{venueId}", &Holding::levelUpUntil}};

void addSpeedUps(ServiceRoutes& routes, const Wait& wait)
{
    // Names the advert counter by the path pattern followed by the venue, so each venue has its
    // own daily limit for each kind of wait.
    const auto kindOf = [wait](const Call& call) { return QLatin1String(wait.path) + call.place("venueId"); };
    const auto status = [=](const GameState& state, const Call& call, Player& player) -> Answer {
        return record({{"leftToWatch", advertsLeft(state, player, kindOf(call))},
                       {"dailyLimit", ADVERTS_A_DAY},
                       {"speedupDuration", isoDuration(TimeSpan::fromMinutes(SPEED_UP_MINUTES))},
                       {"speedupPercentage", SPEED_UP_PART},
                       {"resetDate", advertsReset(state, player, kindOf(call))}});
    };
    // Makes the handler for one way of shortening: by a part, or by fixed minutes.
    const auto shorten = [=](bool byPart) {
        return [=](const GameState& state, const Call& call, Player& player) -> Answer {
            Holding* holding = player.holding(call.place("venueId"));
            // Without a wait the call ends here, before an advert is counted.
            if (!holding || !(holding->*wait.until))
                return refusal(409, "NO_PAPERWORK_FOR_PLAYER_AND_VENUE", "There is no wait to shorten");
            if (!watchAdvert(state, player, kindOf(call)))
                return noAdvertsLeft();
            DateTime& until = *(holding->*wait.until);
            // With 60 minutes left, the part leaves 45 and the fixed cut leaves 50. Below 40
            // minutes the fixed cut saves more, and it can move the date into the past.
            until = until - (byPart ? (until - state.now) * SPEED_UP_PART : TimeSpan::fromMinutes(SPEED_UP_MINUTES));
            // Completes a wait that has just run out, so the status is that of the finished
            // holding. The reference to the date is not used after this.
            finishDue(state, player);
            return status(state, call, player);
        };
    };
    const QByteArray path = wait.path;
    routes.get(path, status);
    routes.post(path + "/duration", shorten(false));
    routes.post(path + "/percentage", shorten(true));
}

Answer doubleRentToken(const GameState&, Player& player) { return giveAdvertToken(player, "rent", Json::record()); }

// The next collection pays twice.
Answer claimDoubleRent(const Call& call, Player& player)
{
    if (!takeAdvertToken(player, "rent", call))
        return noAdvertToken();
    // A flag, not a count: claiming twice before a collection still doubles only once. collectRent
    // clears it.
    player.doubleRent = true;
    return record({{"available", true}});
}

}  // namespace

void addRewards(Backend& backend)
{
    ServiceRoutes routes(backend, "REWARDS_URL");
    addFreeCurrency(routes, "/free-coins", "coins", FREE_COINS);
    addFreeCurrency(routes, "/free-influence", "influence", FREE_INFLUENCE);
    routes.get("/free-boost", freeBoost);
    routes.post("/free-boost/claim", claimFreeBoost);
    routes.get("/levelup", levelUps);
    // Both claims draw on the same open levels, so whichever comes first takes them all.
    routes.post("/levelup/claim",
                [](const GameState& state, Player& player) { return claimLevelUps(state, player, 1); });
    routes.post("/levelup/double",
                [](const GameState& state, Player& player) { return claimLevelUps(state, player, 2); });
    routes.post("/double-chest/{chestId}/double", doubleChest);
    for (const Wait& wait : WAITS)
        addSpeedUps(routes, wait);
    ServiceRoutes rent(backend, "DOUBLE_RENT_URL");
    rent.get("/double-rent/ad-reward-token", doubleRentToken);
    rent.post("/double-rent/ad-reward-token/claim", claimDoubleRent);
}

}  // namespace Sandbox
