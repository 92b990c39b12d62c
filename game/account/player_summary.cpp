/*
 * Computes progress between two level thresholds as a fraction for display.
 */
#include "game/account/player_summary.h"

#include <algorithm>

namespace Game {

float PlayerSummary::LevelProgress() const
{
    // Subtracted before narrowing to float, so large values keep their difference.
    const float gained = float((PropertyValue - CurrentLevelThreshold).toDouble());
    const float needed = float((NextLevelThreshold - CurrentLevelThreshold).toDouble());
    if (needed <= 0)  // no next level
        return gained > 0 ? 1 : 0;
    // Thresholds 100 and 300 with a value of 150 give 50 / 200 = 0.25.
    return std::clamp(gained / needed, 0.0f, 1.0f);
}

}  // namespace Game
