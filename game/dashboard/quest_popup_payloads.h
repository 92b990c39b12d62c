#pragma once
#include "core/config/tutorial/quests_config.h"
#include "game/account/beginner_quest.h"
#include "game/navigation/payload.h"

#include <functional>

namespace UI::Popups {

// The explanation of one task of the beginner quest.
struct QuestItemPayload : UI::Widget::IPopupPayload {
    ::Config::QuestsConfig::QuestConfig Config;
    std::function<void()> GoToCallback;
    QString AnalyticsTaskName;
};

struct QuestRewardPayload : UI::Widget::IPopupPayload {
    explicit QuestRewardPayload(Models::Quests::Prize prize) : Prize(prize) {}
    Models::Quests::Prize Prize;
};

}  // namespace UI::Popups
