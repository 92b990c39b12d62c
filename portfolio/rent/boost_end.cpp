#include "portfolio/rent/boost_end.h"

#include "game/changes.h"

namespace UI {

bool BoostEnd::follow(const Engine::Owner* view, const Models::Summary::PlayerSummary& summary)
{
    const auto end = Engine::DateTime::parse(summary.BoostEndDate);
    // A phone whose clock is less than a second ahead would be told the boosted rent once more.
    const auto certainEnd = end ? *end + Engine::TimeSpan::fromSeconds(1) : Engine::DateTime();
    if (!Countdown::isOver(certainEnd))
        m_countdown.start(view, certainEnd, {.atZero = [] { BackendCalls::touch(Holds::Rent); }});
    else
        m_countdown.stop();
    return end && !Countdown::isOver(*end);
}

}  // namespace UI
