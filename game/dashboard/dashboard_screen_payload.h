#pragma once
#include "game/navigation/payload.h"

namespace Game {

// The tabs, in their order.
enum class SubScreenType : int { PROFILE = 0, SKILLS = 1, ACHIEVEMENTS = 2, MESSAGES = 3, SETTINGS = 4 };

struct DashboardScreenPayload : IScreenPayload {
    explicit DashboardScreenPayload(SubScreenType type) : Type(type) {}
    SubScreenType Type;
};

}  // namespace Game
