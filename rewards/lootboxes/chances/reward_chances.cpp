#include "rewards/lootboxes/chances/reward_chances.h"

#include "engine/text/rounding.h"

namespace Services::Lootboxes::LootboxChancesTooltip {

RewardChances RewardChances::of(const QList<Models::Lootboxes::Loadout>& loadouts)
{
    using Models::Lootboxes::ExpectedRewards;
    const auto chanceOf = [&](auto isHeld) {
        Chance chance;
        float total = 0;
        for (const Models::Lootboxes::Loadout& loadout : loadouts) {
            total += float(loadout.Weight);
            if (loadout.Rewards && std::invoke(isHeld, *loadout.Rewards))
                chance.Weight += loadout.Weight;
        }
        if (total > 0)
            chance.Percent = Engine::toInt32(Engine::roundHalfEven(float(chance.Weight) / total * 100));
        return chance;
    };
    return {.Premium = chanceOf(&ExpectedRewards::PremiumShares),
            .RandomShares = chanceOf(&ExpectedRewards::RandomShares),
            .Influence = chanceOf(&ExpectedRewards::Influence),
            .Coins = chanceOf(&ExpectedRewards::Coins),
            .PrizeCard = chanceOf([](const ExpectedRewards& held) {
                return held.InstantTravelCard || held.FreeUpgradeCard || held.PrintingCard;
            }),
            .Skill = chanceOf(&ExpectedRewards::Skill)};
}

}  // namespace Services::Lootboxes::LootboxChancesTooltip
