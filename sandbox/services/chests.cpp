// The chest that appears on the map every few hours. Any two chests in a row hold every kind of reward but more time
// for a chest: here it would only keep the next one away.
#include "sandbox/services/services.h"
#include "sandbox/state/progress.h"
#include "sandbox/state/trade.h"

namespace Sandbox {
namespace {

constexpr qint64 CHEST_HOURS = 4;
constexpr int CARDS = 3;  // after so many the map shows a chest as emptied

struct Reward {
    const char* type;
    int value;  // an amount, or a card's uses
};
constexpr Reward REWARDS[] = {{"influence", 15}, {"agent-instant-travel-card", 1}, {"cash", 12'000},
                              {"coins", 8},      {"free-upgrade-card", 1},         {"printing-card", 1}};
constexpr int CARD_SHARES = 25;
constexpr const char* CARD_DURATION = "P3D";

qint64 period(const GameState& state) { return state.now.ticks() / (CHEST_HOURS * TimeSpan::TicksPerHour); }

// Which reward lies behind a hidden one: the kinds change with every chest.
const Reward& rewardOf(qint64 chest, int place)
{
    return REWARDS[size_t(chest * 3 + place * 2 + 1) % std::size(REWARDS)];
}

// Empties the list of claims when another chest has come.
void followTime(const GameState& state, Player& player)
{
    const QString id = QString("chest-%1").arg(period(state));
    if (player.chestId != id) {
        player.chestId = id;
        player.chestClaims.clear();
    }
}

struct Cost {
    const char* type;
    qint64 amount;
};
// The first reward is free, the others cost ever more coins, or an advert.
QList<Cost> costs(const Player& player)
{
    if (player.chestClaims.isEmpty())
        return {{"free-cost", 0}};
    return {{"coins-cost", 5 * player.chestClaims.size()}, {"watch-ad-cost", 0}};
}

Answer chest(const GameState& state, Player& player)
{
    followTime(state, player);
    QStringList hidden;
    for (int place = 0; place < CARDS; ++place) {
        const QString id = QString("reward-%1").arg(place);
        if (std::ranges::find(player.chestClaims, id, &ChestClaim::id) == player.chestClaims.end())
            hidden.append(id);
    }
    const Json claimed = listOf(player.chestClaims, [](const ChestClaim& claim) {
        return record({{"id", claim.id},
                       {"reward", record({{"value", claim.value}, {"type", claim.type}})},
                       {"selectedCost", record({{"type", claim.cost}})},
                       {"at", claim.at}});
    });
    const qint64 end = (period(state) + 1) * CHEST_HOURS * TimeSpan::TicksPerHour;
    return record({{"id", player.chestId},
                   {"hiddenRewards", hidden},
                   {"claimedRewards", claimed},
                   {"claimCost", listOf(costs(player),
                                        [](const Cost& cost) {
                                            return record({{"amount", cost.amount}, {"type", cost.type}});
                                        })},
                   {"expiresAt", DateTime::fromTicks(end, Engine::DateKind::Utc)}});
}

// Gives the reward and words it as its kind is worded.
Json grant(const GameState& state, Player& player, const Reward& reward)
{
    const QString type = reward.type;
    if (grantCurrency(player, type, reward.value))
        return record({{"type", type}, {"value", reward.value}});
    if (type == "agent-instant-travel-card") {
        grantCard(state, player, "travel", reward.value, CARD_DURATION);
        return record({{"type", type}, {"travels", reward.value}, {"duration", CARD_DURATION}});
    }
    if (type == "free-upgrade-card") {
        grantCard(state, player, "upgrade", reward.value, CARD_DURATION);
        return record({{"type", type}, {"upgrades", reward.value}, {"duration", CARD_DURATION}});
    }
    grantCard(state, player, "printing", reward.value, CARD_DURATION, CARD_SHARES);
    return record({{"type", type}, {"uses", reward.value}, {"shares", CARD_SHARES}, {"duration", CARD_DURATION}});
}

Answer collect(const GameState& state, const Call& call, Player& player)
{
    followTime(state, player);
    const QString id = call.json()["rewardId"].toText(), way = call.json()["claimCost"].toText();
    const int place = id.section('-', 1).toInt();
    const bool isHidden = id == QString("reward-%1").arg(place) && place >= 0 && place < CARDS
                          && std::ranges::find(player.chestClaims, id, &ChestClaim::id) == player.chestClaims.end();
    const auto allowed = costs(player);
    const auto cost = std::ranges::find_if(allowed, [&](const Cost& one) { return way == QLatin1String(one.type); });
    if (call.place("chestId") != player.chestId || !isHidden)
        return refusal(404, "REWARD_NOT_FOUND", "The chest holds no such reward");
    if (cost == allowed.end())
        return refusal(409, "OPERATION_LOCKED", "The reward cannot be paid for in this way");
    if (player.balance.coins < cost->amount)
        return notEnough("coins");
    player.balance.coins -= cost->amount;
    const Reward& reward = rewardOf(period(state), place);
    player.chestClaims.append({id, reward.type, reward.value, way, state.now});
    did(state, player, "collectChestsRewards");
    return grant(state, player, reward);
}

}  // namespace

void addChests(Backend& backend)
{
    ServiceRoutes routes(backend, "CHESTS_URL");
    routes.get("/multi", chest);
    routes.post("/multi/{chestId}", collect);
}

}  // namespace Sandbox
