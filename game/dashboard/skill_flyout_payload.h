/*
 * Gathers what a flyout needs about a skill from the player's own skill and from its
 * configuration. The values are taken once, in the constructor, so a skill that changes later
 * needs a new payload.
 */
#pragma once
#include "core/balance/balance_config.h"
#include "game/account/player_skills.h"
#include "game/navigation/payload.h"

namespace Game {

// The offer of a skill's next level; at the highest level the next one is the same.
struct SkillFlyoutPayload : IFlyoutPayload {
    SkillFlyoutPayload(const Skill& skill, const Core::SkillConfig& config)
        : Config(config),
          NameID(config.NameID),
          Name(skill.Name),
          DescriptionID(config.DescriptionID),
          Price(priceOf(skill)),
          IsDiscount(skill.IsDiscount()),
          CurrentLevel(skill.Level),
          NextLevel(skill.Level < config.Max ? skill.Level + 1 : skill.Level),
          CurrentLevelImpact(skill.Impact),
          NextLevelImpact(skill.NextLevelImpact)
    {
    }

    Core::SkillConfig Config;
    QString NameID;
    QString Name;
    QString DescriptionID;
    Discount::Price Price;
    bool IsDiscount = false;
    int CurrentLevel = 0;
    // With a Max of 10, level 9 gives 10, and level 10 gives 10 again.
    int NextLevel = 0;
    QString CurrentLevelImpact;
    QString NextLevelImpact;

private:
    static Discount::Price priceOf(const Skill& skill)
    {
        // Used only when the skill has no Price: an UpgradeCost of 500 then gives 500 for both
        // amounts and leaves the rest empty.
        const auto plain = double(skill.UpgradeCost);
        return skill.Price.value_or(Discount::Price{plain, plain, {}, {}});
    }
};

}  // namespace Game
