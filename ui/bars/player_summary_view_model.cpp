/*
 * Copies the balance out of a player summary into three observable amounts; a null summary is
 * logged as a warning, while one without a balance is passed over silently.
 */
#include "ui/bars/player_summary_view_model.h"

#include "engine/text/logging.h"
#include "game/account/player_summary.h"

namespace UI {

void PlayerSummaryViewModel::Update(const Game::PlayerSummary* summary)
{
    if (!summary) {
        Engine::Log::warning("Failed to Update the PlayerSummaryViewModel due to argument is null");
        return;
    }
    if (!summary->Balance)
        return;
    // Large numbers do not compare by themselves.
    if (Cash.value() != summary->Balance->Cash)
        Cash = summary->Balance->Cash;
    Coins = summary->Balance->Coins;
    Influence = summary->Balance->Influence;
}

}  // namespace UI
