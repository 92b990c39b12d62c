#include "portfolio/rent/boost_end.h"

#include "game/changes.h"

namespace UI {

bool BoostEnd::follow(const Engine::Owner* view, const Models::Summary::PlayerSummary& summary)
{
    const auto end = Engine::DateTime::parse(summary.BoostEndDate);
    const bool isBoosted = end && !Countdown::isOver(*end);
    if (isBoosted)
        m_countdown.start(view, *end, {.atZero = [] { BackendCalls::touch(Holds::Rent); }});
    else
        m_countdown.stop();
    return isBoosted;
}

}  // namespace UI
