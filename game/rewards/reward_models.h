#pragma once

#include "engine/text/date_time.h"
#include "server/models/bank.h"
#include "server/models/rewards.h"

namespace Game::Rewards {

using Server::Reward::LevelUpClaimedReward;
using Server::Reward::LevelUpReward;
using Server::Reward::PaperworkSpeedUp;  // what adverts can take off a paperwork or a construction

// The levels that the player has reached and not claimed yet.
struct LevelUp {
    QString PlayerId;
    std::optional<QList<LevelUpReward>> LevelUpRewards;
};

using LevelUpDoubleReward = LevelUpClaimedReward;
using ChestRewardDoubleReward = LevelUpClaimedReward;

}  // namespace Game::Rewards

namespace Game {

// The day's allowance of adverts for coins, or for influence.
struct RewardConfig {
    qint32 LeftToWatch = 0;
    qint32 DailyLimit = 0;
    qint32 Reward = 0;
    Engine::DateTime ResetDate;  // the minimum when the backend named none
};

using Server::Bank::AdToken;
using Server::Bank::ClaimReward;

using Server::FreeBoost;

// Whether another answer about a reward for videos offers anything new. When the videos are counted anew matters only
// once none is left: until then that time may move with each answer.
template <class Status>
bool isSameOffer(Status one, const Status& other)
{
    if (one.LeftToWatch > 0)
        one.ResetDate = other.ResetDate;
    return one == other;
}

// Whether the next count brings any back. The backend may be late with it, but not for longer than a day.
template <class Status>
bool isAnyUsed(const Status& status)
{
    return status.LeftToWatch < std::max(status.DailyLimit, 1);
}
constexpr double SECONDS_TO_RECOUNT = 24 * 3600;

}  // namespace Game
