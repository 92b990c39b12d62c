/*
 * Shows the time left until a moment, on a repeating timer, and runs the plan's callbacks. Start
 * sets the plan and the timer, SetEnd the moment; tick then shows the time and, at zero, calls
 * atZero once and polls reload.
 */
#include "ui/countdown/countdown.h"

#include "core/services/time_service.h"
#include "core/utils/date_and_time.h"
#include "engine/reactive/operators.h"
#include "engine/ui/text/label.h"

namespace UI {

Engine::TimeSpan Countdown::TimeLeft(const Engine::DateTime& end)
{
    return std::max(end.toUtc() - Core::TimeService::UtcNow(), Engine::TimeSpan());
}

void Countdown::Start(const Engine::Owner* owner, const Engine::DateTime& end, Plan plan)
{
    m_plan = std::make_shared<const Plan>(std::move(plan));
    m_toldZero = false;
    m_ticks = Engine::timer(1).subscribe([this](qint64) { tick(); }).untilHidden(owner);
    SetEnd(end);
}

void Countdown::SetEnd(const Engine::DateTime& end)
{
    m_end = end;
    // An end that is already over keeps m_toldZero, so atZero is not called a second time for it.
    if (!IsOver(end)) {
        m_toldZero = false;
        m_reloads.Reset();
    }
    show();
}

void Countdown::show() const
{
    const auto plan = m_plan;
    if (!plan)
        return;
    const Engine::TimeSpan left = TimeLeft(m_end);
    if (plan->label)
        plan->label->setText(Core::DateAndTime::ToTwoSignificant(left));
    if (plan->onTick)
        plan->onTick(left);
}

void Countdown::tick()
{
    // Holds the plan while its callbacks run, even if one of them replaces it.
    const auto plan = m_plan;
    const Engine::Life life = m_reloads.life();
    // Each callback may stop, restart or delete the countdown.
    const auto isStillOver = [&] { return !life.ended() && m_plan == plan && IsRunning() && IsOver(m_end); };

    if (!m_toldZero)
        show();
    if (!isStillOver())
        return;
    // Stopped before atZero, so that a Start inside that callback is not undone.
    if (!plan->reload)
        Stop();
    if (!std::exchange(m_toldZero, true) && plan->atZero)
        plan->atZero();
    if (isStillOver())
        m_reloads.Poll(plan->reload);
}

}  // namespace UI
