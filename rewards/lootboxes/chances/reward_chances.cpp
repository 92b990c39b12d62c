/*
 * Works out, from the weighted loadouts of a case, how likely a chest is to hold each kind of
 * reward, by running the same count once per kind.
 */
#include "rewards/lootboxes/chances/reward_chances.h"

#include "engine/text/rounding.h"

namespace Rewards {

RewardChances RewardChances::Of(const QList<Game::Lootboxes::Loadout>& loadouts)
{
    using Game::Lootboxes::ExpectedRewards;
    // isHeld is either a pointer to a member or a lambda; std::invoke accepts both.
    const auto chanceOf = [&](auto isHeld) {
        Chance chance;
        float total = 0;
        for (const Game::Lootboxes::Loadout& loadout : loadouts) {
            // A loadout without rewards still adds to the total, and so lowers the other chances.
            total += float(loadout.Weight);
            if (loadout.Rewards && std::invoke(isHeld, *loadout.Rewards))
                chance.Weight += loadout.Weight;
        }
        // Guards against dividing by 0 when the list is empty or the weights are 0; Percent then
        // stays 0. Halves round to the even number: weight 1 of 8 is 12.5 and gives 12.
        if (total > 0)
            chance.Percent = Engine::toInt32(Engine::roundHalfEven(float(chance.Weight) / total * 100));
        return chance;
    };
    return {.Premium = chanceOf(&ExpectedRewards::PremiumShares),
            .RandomShares = chanceOf(&ExpectedRewards::RandomShares),
            .Influence = chanceOf(&ExpectedRewards::Influence),
            .Coins = chanceOf(&ExpectedRewards::Coins),
            .PrizeCard = chanceOf([](const ExpectedRewards& held) {
                // One test for three cards, so a loadout that holds two of them adds its weight
                // once.
                return held.InstantTravelCard || held.FreeUpgradeCard || held.PrintingCard;
            }),
            .Skill = chanceOf(&ExpectedRewards::Skill)};
}

}  // namespace Rewards
