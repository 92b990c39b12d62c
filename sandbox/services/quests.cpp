// The beginner's quest, and the challenges of the day, week and month.
#include "sandbox/services/services.h"
#include "sandbox/state/progress.h"
#include "sandbox/state/trade.h"

namespace Sandbox {
namespace {

// An action is a name as services give it to did(), such as "collectIncome", and must be spelled
// the same.
struct Goal {
    const char* action;
    int count;
};
// The actions are keys of player.quest and of the answer too, so renaming one loses sight of the
// progress made under the old name.
constexpr Goal BEGINNER_GOALS[] = {
    {"buyPropertyOnNearby", 1},   {"collectIncome", 1},        {"useBoost", 1},  {"collectChestsRewards", 1},
    {"watchVideoToEarnCoins", 1}, {"buyPropertyWithAgent", 1}, {"refillCash", 1}};
constexpr qint64 PRIZE_CASH = 50'000;
constexpr qint64 PRIZE_COINS = 50;
// Seven days in ISO 8601 form. It belongs to the upgrade card of a challenge checkpoint, not to
// the beginner's prize.
constexpr const char* PRIZE_CARD_DURATION = "P7D";

// Worked out from the counters at each call; only the claim itself is stored.
bool isFinished(const Player& player)
{
    return std::ranges::all_of(BEGINNER_GOALS,
                               [&](const Goal& goal) { return player.quest.value(goal.action) >= goal.count; });
}

Json prize() { return record({{"cash", PRIZE_CASH}, {"coin", PRIZE_COINS}}); }

// Quest and state have the same action keys, so that each target can be set against its progress.
Answer beginnerQuest(const GameState&, const Player& player)
{
    Json quest = Json::record(), state = Json::record();
    for (const Goal& goal : BEGINNER_GOALS) {
        quest.set(goal.action, goal.count);
        // Capped at the target: five collections where one is asked for still show as 1.
        state.set(goal.action, std::min(player.quest.value(goal.action), goal.count));
    }
    quest.set("prize", prize());
    state.set("finished", isFinished(player));
    state.set("claimed", player.questClaimed);
    return record({{"beginner", record({{"quest", quest}, {"state", state}})}});
}

Answer claimPrize(const GameState&, Player& player)
{
    if (!isFinished(player) || player.questClaimed)
        return refusal(409, "OPERATION_LOCKED", "There is no prize to claim");
    // Set with the payment, so that the prize is paid once.
    player.questClaimed = true;
    player.balance.cash += PRIZE_CASH;
    player.balance.coins += PRIZE_COINS;
    return prize();
}

// Count and points are those of a day; factor() raises both for longer periods.
struct Task {
    const char* id;
    const char* category;
    const char* action;
    int count;
    int points;
};
// The order matters, because a day takes the first four. Their points add up to 45, and those of
// all eight to 120, before the factor.
constexpr Task TASKS[] = {
    {"collect_rent", "portfolio", "collectIncome", 1, 10},
    {"open_chest", "map", "collectChestsRewards", 1, 10},
    {"buy_nearby", "nearby", "buyPropertyOnNearby", 1, 15},
    {"watch_video", "bank", "watchVideoToEarnCoins", 1, 10},
    {"buy_with_agent", "nearby-agent", "buyPropertyWithAgent", 1, 20},
    {"buy_in_trend", "trend", "buyInTrend", 1, 20},
    {"boost_rent", "boost", "useBoost", 1, 20},
    {"learn_skill", "dashboard", "buySkill", 1, 15},
};
// Daily has the first four; the longer ones have all, with more to do.
size_t taskCount(const Period& period) { return qstrcmp(period.challenge, "Daily") == 0 ? 4 : std::size(TASKS); }
// Scales the counts, the points and the currency rewards alike. Whatever is neither Daily nor
// Weekly gets 10.
int factor(const Period& period)
{
    return qstrcmp(period.challenge, "Daily") == 0 ? 1 : qstrcmp(period.challenge, "Weekly") == 0 ? 3 : 10;
}

// Such as "collect_rent", and "collect_rent_3" where it is to be done three times: the text says how often.
QString idOf(const Task& task, const Period& period)
{
    // The id changes with the period, so claimTask has to build it the same way to recognise what
    // the caller sends. Claims are stored under the plain task id instead.
    const int times = task.count * factor(period);
    return times == 1 ? QString(task.id) : QString("%1_%2").arg(task.id).arg(times);
}

// A checkpoint with a currency pays that currency; one without gives upgrade cards, and amount is
// then the number of upgrades.
struct Checkpoint {
    const char* id;
    int percent;  // of all points
    const char* type;
    const char* currency;
    int amount;
};
constexpr Checkpoint CHECKPOINTS[] = {{"bronze", 25, "grant-currency", "cash", 5000},
                                      {"silver", 50, "grant-currency", "coin", 10},
                                      {"gold", 75, "grant-free-upgrade-card", "", 1},
                                      {"diamond", 100, "grant-currency", "influence", 25}};

int pointsOf(const Task& task, const Period& period) { return task.points * factor(period); }

// Multiplies before dividing, and rounds down. Bronze of a day needs 45 * 25 / 100 = 11 points;
// silver of a week needs half of 360, which is 180. Diamond takes every point there is.
int pointsRequired(const Checkpoint& checkpoint, const Period& period)
{
    int all = 0;
    for (const Task& task : std::span(TASKS).first(taskCount(period)))
        all += pointsOf(task, period);
    return all * checkpoint.percent / 100;
}

// Tasks and checkpoints share the list player.claimed, so no task may have the id of a checkpoint.
// The period in front lets the same id be claimed in each challenge.
QString claimKey(const Period& period, const char* id) { return period.key + '/' + QLatin1String(id); }

bool isDone(const Player& player, const Period& period, const Task& task)
{
    return timesDone(player, period, task.action) >= task.count * factor(period);
}

// Describes what claimCheckpoint grants, and has to be kept in step with it.
Json rewards(const Checkpoint& checkpoint, const Period& period)
{
    const bool isCurrency = *checkpoint.currency;
    // Bronze grows from 5000 cash in a day to 15000 in a week. The upgrades of a card are not
    // multiplied, which is why they use the plain amount below.
    const int amount = checkpoint.amount * factor(period);
    Json params = record({{"description", ""},
                          {"amount", isCurrency ? amount : 0},
                          {"type", checkpoint.type},
                          {"currency", checkpoint.currency},
                          {"sideNote", ""}});
    if (!isCurrency) {
        params.set("upgrades", checkpoint.amount);
        params.set("duration", QString(PRIZE_CARD_DURATION));
    }
    return Json::list({record({{"name", checkpoint.id}, {"params", params}})});
}

// Points come from claimed tasks only: a task can be finished while its points are still missing
// here, and a checkpoint is achieved by points alone.
Json challenge(const GameState& state, const Player& player, const Period& period)
{
    const int points = player.points.value(period.key);
    const Json tasks = listOf(std::span(TASKS).first(taskCount(period)), [&](const Task& task) {
        return record({{"taskId", idOf(task, period)},
                       {"category", task.category},
                       {"points", pointsOf(task, period)},
                       {"finished", isDone(player, period, task)},
                       {"claimed", player.claimed.contains(claimKey(period, task.id))}});
    });
    const Json checkpoints = listOf(CHECKPOINTS, [&](const Checkpoint& checkpoint) {
        return record({{"checkpointId", checkpoint.id},
                       {"pointsRequired", pointsRequired(checkpoint, period)},
                       {"challengeCheckpointRewards", rewards(checkpoint, period)},
                       {"achieved", points >= pointsRequired(checkpoint, period)},
                       {"claimed", player.claimed.contains(claimKey(period, checkpoint.id))}});
    });
    return record({{"challengeId", period.challenge},
                   {"startDate", period.start},
                   {"endDate", period.end},
                   {"timeToEnd", isoDuration(period.end - state.now)},
                   {"playerPoints", points},
                   {"tasks", tasks},
                   {"challengeCheckpoints", checkpoints}});
}

Answer challengeSummary(const GameState& state, const Player& player)
{
    return listOf(runningPeriods(state), [&](const Period& period) { return challenge(state, player, period); });
}

// Looks only among the running periods, so a challenge that is over gives nothing, as does an
// unknown id.
std::optional<Period> periodOf(const GameState& state, const Call& call)
{
    const QString id = call.json()["challengeId"].toText();
    for (const Period& period : runningPeriods(state)) {
        if (id == QLatin1String(period.challenge))
            return period;
    }
    return {};
}

Answer nothingToClaim() { return refusal(409, "OPERATION_LOCKED", "There is nothing to claim here"); }

// Pays out points, not currency; those are what claimCheckpoint asks for.
Answer claimTask(const GameState& state, const Call& call, Player& player)
{
    const auto period = periodOf(state, call);
    const QString id = call.json()["taskId"].toText();
    // The search covers all tasks and tests the period first, since an id cannot be built without
    // one.
    const auto task = std::ranges::find_if(TASKS, [&](const Task& one) { return period && id == idOf(one, *period); });
    // The order keeps the period and the task from being used before they are known to exist. The
    // position check turns away tasks that a day does not have, such as "learn_skill".
    if (!period || task == std::end(TASKS) || size_t(task - std::begin(TASKS)) >= taskCount(*period)
        || !isDone(player, *period, *task) || player.claimed.contains(claimKey(*period, task->id)))
        return nothingToClaim();
    player.claimed.append(claimKey(*period, task->id));
    player.points[period->key] += pointsOf(*task, *period);
    // Gathered after the claim, so the task just claimed is in both lists.
    QStringList finished, claimed;
    for (const Task& one : std::span(TASKS).first(taskCount(*period))) {
        if (isDone(player, *period, one))
            finished.append(idOf(one, *period));
        if (player.claimed.contains(claimKey(*period, one.id)))
            claimed.append(idOf(one, *period));
    }
    return record({{"playerId", player.id},
                   {"finishedTasks", finished},
                   {"claimedTasks", claimed},
                   {"points", player.points.value(period->key)},
                   {"expiresIn", isoDuration(period->end - state.now)},
                   {"expiresAt", period->end}});
}

// Points are compared but not spent, and checkpoints can be claimed in any order once there are
// enough.
Answer claimCheckpoint(const GameState& state, const Call& call, Player& player)
{
    const auto period = periodOf(state, call);
    const QString id = call.json()["challengeCheckpointId"].toText();
    const auto checkpoint =
        std::ranges::find_if(CHECKPOINTS, [&](const Checkpoint& one) { return id == QLatin1String(one.id); });
    if (!period || checkpoint == std::end(CHECKPOINTS)
        || player.points.value(period->key) < pointsRequired(*checkpoint, *period)
        || player.claimed.contains(claimKey(*period, checkpoint->id)))
        return nothingToClaim();
    player.claimed.append(claimKey(*period, checkpoint->id));
    // Used for currency only; a card gets the unscaled amount, as rewards() tells the player.
    const int amount = checkpoint->amount * factor(*period);
    if (*checkpoint->currency)
        grantCurrency(player, checkpoint->currency, amount);
    else
        grantCard(state, player, "upgrade", checkpoint->amount, PRIZE_CARD_DURATION);
    return record({{"playerId", player.id},
                   {"challengeId", period->challenge},
                   {"checkpointId", checkpoint->id},
                   {"pointsRequired", pointsRequired(*checkpoint, *period)},
                   {"challengeCheckpointRewards", rewards(*checkpoint, *period)}});
}

}  // namespace

// Two services with separate addresses: the beginner's quest claims with POST, the challenges with
// PUT.
void addQuests(Backend& backend)
{
    ServiceRoutes quests(backend, "QUESTS_URL");
    quests.get("/beginner", beginnerQuest);
    quests.post("/beginner", claimPrize);
    ServiceRoutes challenges(backend, "QUESTS_CHALLENGES_URL");
    challenges.get("/summary", challengeSummary);
    challenges.put("/claim/task", claimTask);
    challenges.put("/claim/challenge-checkpoint", claimCheckpoint);
}

}  // namespace Sandbox
