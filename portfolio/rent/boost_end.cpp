/*
 * Keeps one countdown in step with the player's boost: a running boost starts it, while a missing,
 * unreadable or past end date stops it.
 */
#include "portfolio/rent/boost_end.h"

#include "game/changes.h"

namespace Portfolio {

bool BoostEnd::Follow(const Engine::Owner* view, const Game::PlayerSummary& summary)
{
    const auto end = Engine::DateTime::parse(summary.BoostEndDate);
    const bool isBoosted = end && !UI::Countdown::IsOver(*end);
    if (isBoosted)
        m_countdown.Start(view, *end, {.atZero = [] { Core::BackendCalls::touch(Game::Holds::Rent); }});
    else
        m_countdown.Stop();
    return isBoosted;
}

}  // namespace Portfolio
