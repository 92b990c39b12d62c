/*
 * Hands the popup the reached levels together with the range they span, worked out once on
 * construction.
 */
#pragma once

#include "game/navigation/payload.h"
#include "game/rewards/reward_models.h"

namespace Game {

// Popup LevelUpPopup.
struct LevelUpPayload : IPopupPayload {
    explicit LevelUpPayload(const Rewards::LevelUp& levelUpData) : LevelUpData(levelUpData)
    {
        // Steps 3 to 4 and 4 to 5 give 3 and 5, in whichever order they come.
        for (const auto& step : levelUpData.LevelUpRewards.value_or(QList<Rewards::LevelUpReward>())) {
            FromLevel = std::min(FromLevel.value_or(step.From), step.From);
            ToLevel = std::max(ToLevel.value_or(step.To), step.To);
        }
    }

    Rewards::LevelUp LevelUpData;
    std::optional<qint32> FromLevel;  // none without steps
    std::optional<qint32> ToLevel;
};

}  // namespace Game
