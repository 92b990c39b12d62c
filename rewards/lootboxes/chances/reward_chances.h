#pragma once

#include "game/rewards/lootbox.h"

namespace Rewards {

// How likely one chest holds each kind of reward. An outcome counts for every kind in it, so they may add up to more
// than 100.
struct RewardChances {
    struct Chance {
        qint64 Weight = 0;  // above 0: it can happen, even where Percent is 0
        int Percent = 0;
    };

    static RewardChances Of(const QList<Game::Lootboxes::Loadout>& loadouts);

    Chance Premium;
    Chance RandomShares;
    Chance Influence;
    Chance Coins;
    Chance PrizeCard;
    Chance Skill;
};

}  // namespace Rewards
