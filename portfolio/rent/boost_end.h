#pragma once
#include "game/account/player_summary.h"
#include "ui/countdown/countdown.h"

namespace Portfolio {

// A boost ends without a word of the backend. A member of each view that shows what is earned with it: at the end all
// that tells of rent is asked for again.
class BoostEnd {
public:
    // Answers whether a boost runs.
    bool Follow(const Engine::Owner* view, const Game::PlayerSummary& summary);

private:
    UI::Countdown m_countdown;
};

}  // namespace Portfolio
