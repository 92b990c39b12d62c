/*
 * Describes a timed challenge in which finished tasks bring points and checkpoints at set numbers
 * of points give rewards. QuestsChallenges is the whole picture, with its tasks and checkpoints as
 * lists. The two Put structs name what is to be claimed by ids taken from it, and
 * ClaimQuestChallenge and ClaimedChallengeReward hold the state that goes with such claims.
 */
#pragma once
#include <QList>
#include <QString>
#include <QStringList>

#include <optional>

namespace Server::QuestsChallenges {

struct Challenges {
    QString TaskId;
    QString Category;
    qint64 Points = 0;
    // Finished and Claimed are separate steps: a task that is finished but not yet claimed still
    // has something to collect.
    bool Finished = false;
    bool Claimed = false;
    static void Fields(auto& model, auto& field)
    {
        field("taskId", model.TaskId);
        field("category", model.Category);
        field("points", model.Points);
        field("finished", model.Finished);
        field("claimed", model.Claimed);
    }
};

// Which members are there depends on the type.
struct Extras {
    QString Description;
    // Not optional, unlike Shares or Uses, so a 0 here cannot be told from an amount that was left
    // out. Look at Type before relying on it.
    qint64 Amount = 0;
    QString Type;
    QString Currency;
    QString SideNote;
    std::optional<qint64> Shares;
    QString VenueId;
    QString Duration;  // ISO 8601
    std::optional<qint32> Upgrades;
    std::optional<qint32> Travels;
    std::optional<qint32> Uses;
    QString CardId;
    QString TransactionId;
    QString Id;
    static void Fields(auto& model, auto& field)
    {
        field("description", model.Description);
        field("amount", model.Amount);
        field("type", model.Type);
        field("currency", model.Currency);
        field("sideNote", model.SideNote);
        field("shares", model.Shares);
        field("venueId", model.VenueId);
        field("duration", model.Duration);
        field("upgrades", model.Upgrades);
        field("travels", model.Travels);
        field("uses", model.Uses);
        field("cardId", model.CardId);
        // Written without a capital, unlike "venueId" and "cardId"; the key has to match exactly.
        field("transactionid", model.TransactionId);
        field("id", model.Id);
    }
};

struct CheckPointRewards {
    QString Name;
    // Goes under the key "params" and may be missing, so a reward can consist of its name alone.
    std::optional<Server::QuestsChallenges::Extras> Extras;
    static void Fields(auto& model, auto& field)
    {
        field("name", model.Name);
        field("params", model.Extras);
    }
};

struct ChallengeCheckpoint {
    QString CheckPointId;
    // A total to reach and not a step from the previous checkpoint: with checkpoints at 100 and
    // 250, a player at 120 has passed the first and lacks 130 for the second.
    qint64 PointsRequired = 0;
    std::optional<QList<CheckPointRewards>> CheckpointRewards;
    bool Achieved = false;
    bool Claimed = false;
    static void Fields(auto& model, auto& field)
    {
        field("checkpointId", model.CheckPointId);
        field("pointsRequired", model.PointsRequired);
        field("challengeCheckpointRewards", model.CheckpointRewards);
        field("achieved", model.Achieved);
        field("claimed", model.Claimed);
    }
};

struct QuestsChallenges {
    QString ChallengeId;
    QString StartDate;  // a date and time
    QString EndDate;    // a date and time
    QString TimeToEnd;
    qint64 PlayerPoints = 0;
    // The path starts at Server:: because the struct has the same name as its namespace, and the
    // bare name would mean the struct in here. The key is "tasks".
    std::optional<QList<Server::QuestsChallenges::Challenges>> Challenges;
    std::optional<QList<ChallengeCheckpoint>> Rewards;
    static void Fields(auto& model, auto& field)
    {
        field("challengeId", model.ChallengeId);
        field("startDate", model.StartDate);
        field("endDate", model.EndDate);
        field("timeToEnd", model.TimeToEnd);
        field("playerPoints", model.PlayerPoints);
        field("tasks", model.Challenges);
        field("challengeCheckpoints", model.Rewards);
    }
};

struct PutClaimQuest {
    QString ChallengeId;
    QString TaskId;
    static void Fields(auto& model, auto& field)
    {
        field("challengeId", model.ChallengeId);
        field("taskId", model.TaskId);
    }
};

struct ClaimQuestChallenge {
    QString PlayerId;
    // Holds ids and not whole tasks, so the matching entries have to be looked up by TaskId. A
    // missing list differs from an empty one.
    std::optional<QStringList> FinishedTasks;
    std::optional<QStringList> ClaimedTasks;
    qint64 Points = 0;
    QString ExpiresIn;
    QString ExpiresAt;  // a date and time
    static void Fields(auto& model, auto& field)
    {
        field("playerId", model.PlayerId);
        field("finishedTasks", model.FinishedTasks);
        field("claimedTasks", model.ClaimedTasks);
        field("points", model.Points);
        field("expiresIn", model.ExpiresIn);
        field("expiresAt", model.ExpiresAt);
    }
};

struct PutClaimReward {
    QString ChallengeId;
    // The same kind of id as CheckPointId, but the key in this request is "challengeCheckpointId"
    // and not "checkpointId".
    QString ChallengeCheckpointId;
    static void Fields(auto& model, auto& field)
    {
        field("challengeId", model.ChallengeId);
        field("challengeCheckpointId", model.ChallengeCheckpointId);
    }
};

struct ClaimedChallengeReward {
    QString PlayerId;
    QString ChallengeId;
    QString CheckPointId;
    qint64 PointsRequired = 0;
    // Uses the same reward type as ChallengeCheckpoint, so code that shows the rewards beforehand
    // can show the claimed ones too.
    std::optional<QList<CheckPointRewards>> CheckpointRewards;
    static void Fields(auto& model, auto& field)
    {
        field("playerId", model.PlayerId);
        field("challengeId", model.ChallengeId);
        field("checkpointId", model.CheckPointId);
        field("pointsRequired", model.PointsRequired);
        field("challengeCheckpointRewards", model.CheckpointRewards);
    }
};

}  // namespace Server::QuestsChallenges
