#pragma once
#include "core/balance/balance_config.h"
#include "game/account/player_skills.h"
#include "game/navigation/payload.h"

namespace UI::Flyout {

// The offer of a skill's next level; at the highest level the next one is the same.
struct SkillFlyoutPayload : IFlyoutPayload {
    SkillFlyoutPayload(const Models::Skills::Skill& skill, const Models::Configs::SkillConfig& config)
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

    Models::Configs::SkillConfig Config;
    QString NameID;
    QString Name;
    QString DescriptionID;
    Models::Discount::Price Price;
    bool IsDiscount = false;
    int CurrentLevel = 0;
    int NextLevel = 0;
    QString CurrentLevelImpact;
    QString NextLevelImpact;

private:
    static Models::Discount::Price priceOf(const Models::Skills::Skill& skill)
    {
        const auto plain = double(skill.UpgradeCost);
        return skill.Price.value_or(Models::Discount::Price{plain, plain, {}, {}});
    }
};

}  // namespace UI::Flyout
