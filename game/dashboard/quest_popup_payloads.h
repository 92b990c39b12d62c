#pragma once
#include "core/config/tutorial/quests_config.h"
#include "game/account/beginner_quest.h"
#include "game/navigation/payload.h"

#include <functional>

namespace Game {

// The explanation of one task of the beginner quest.
struct QuestItemPayload : IPopupPayload {
    Core::QuestsConfig::QuestConfig Config;
    std::function<void()> GoToCallback;
    QString AnalyticsTaskName;
};

struct QuestRewardPayload : IPopupPayload {
    explicit QuestRewardPayload(Game::Prize prize) : Prize(prize) {}
    Game::Prize Prize;
};

}  // namespace Game
