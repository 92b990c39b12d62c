#pragma once

#include "engine/async/clock.h"
#include "game/rewards/lootbox.h"

namespace UI::Popups::Lootbox {

// By the device's clock; negative once the promotion has ended.
inline Engine::TimeSpan timeLeftOf(const Models::Lootboxes::PromotedInfo& promotion)
{
    return promotion.End.toUtc()
           - Engine::DateTime::fromTicks(Engine::Clock::instance().utcTicks(), Engine::DateKind::Utc);
}

}  // namespace UI::Popups::Lootbox
