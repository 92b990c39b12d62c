/*
 * Plain data for challenges, their checkpoints and the answers to claims. A QuestsChallenges holds
 * the tasks of one period and its checkpoints, each with the points it requires and its rewards.
 */
#pragma once
#include "server/models/quests_challenges.h"

// Daily, weekly and monthly challenges, as the screens read them.
namespace Game::QuestsChallenges {

// Which members are there depends on the reward's type.
struct Extras {
    QString Description;
    // Unset means that the reward has no amount, which differs from 0.
    std::optional<qint64> Amount;
    QString Type;
    QString Currency;
    QString SideNote;
    std::optional<qint64> Shares;
    QString VenueId;
    QString Duration;
    std::optional<qint32> Upgrades;
    std::optional<qint32> Travels;
    std::optional<qint32> Uses;
    QString TransactionId;
    QString CardId;
    QString Id;
};

struct CheckPointRewards {
    QString Name;
    // The type is written in full because the member takes the same name within this struct.
    std::optional<Game::QuestsChallenges::Extras> Extras;
};

struct ChallengeCheckpoint {
    QString CheckpointId;
    qint64 PointsRequired = 0;
    QList<Game::QuestsChallenges::CheckPointRewards> CheckPointRewards;
    // Reaching a checkpoint and collecting its rewards are recorded separately.
    bool Achieved = false;
    bool Claimed = false;
};

using Server::QuestsChallenges::Challenges;

// From here on the bare name means this struct inside the namespace, so later types are qualified
// from Game.
struct QuestsChallenges {
    QString ChallengeId;  // also the name of its period
    QString StartDate;
    QString EndDate;
    QString TimeToEnd;
    qint64 PlayerPoints = 0;
    QList<Challenges> Tasks;
    QList<ChallengeCheckpoint> Rewards;
};

struct ClaimQuestChallenge {
    QString PlayerId;
    QStringList FinishedTasks;
    QStringList ClaimedTasks;
    qint64 Points = 0;
    QString ExpiresIn;
    QString ExpiresAt;
};

struct ClaimReward {
    QString PlayerId;
    QString ChallengeId;
    QString CheckpointId;
    qint64 PointsRequired = 0;
    QList<Game::QuestsChallenges::CheckPointRewards> CheckPointRewards;
};

}  // namespace Game::QuestsChallenges
