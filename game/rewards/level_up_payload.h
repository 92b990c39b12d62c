#pragma once

#include "game/navigation/payload.h"
#include "game/rewards/reward_models.h"

namespace UI::Popups {

// Popup LevelUpPopup.
struct LevelUpPayload : UI::Widget::IPopupPayload {
    explicit LevelUpPayload(const Models::Rewards::LevelUp& levelUpData) : LevelUpData(levelUpData)
    {
        for (const auto& step : levelUpData.LevelUpRewards.value_or(QList<Models::Rewards::LevelUpReward>())) {
            FromLevel = std::min(FromLevel.value_or(step.From), step.From);
            ToLevel = std::max(ToLevel.value_or(step.To), step.To);
        }
    }

    Models::Rewards::LevelUp LevelUpData;
    std::optional<qint32> FromLevel;  // none without steps
    std::optional<qint32> ToLevel;
};

}  // namespace UI::Popups
