#include "core/session/paced_load.h"

#include "core/session/backend_events.h"
#include "core/session/touches.h"
#include "engine/async/clock.h"
#include "engine/reactive/operators.h"

namespace Core::BackendCalls {

PacedLoad::PacedLoad(std::function<Need()> need, ReloadSchedule::Reload load)
    : m_need(std::move(need)), m_load(std::move(load))
{
    BackendEvents::Retry().add({this, &PacedLoad::Hurry});
    touches().subscribe([this](const Touch&) { Hurry(); }).until(this);
}

PacedLoad::~PacedLoad() { BackendEvents::Retry().remove({this, &PacedLoad::Hurry}); }

void PacedLoad::Look()
{
    if (m_need() != Need::None)
        m_ticks = Engine::timer(1).subscribe([this](qint64) { tick(); });
}

void PacedLoad::LookForNewcomer()
{
    constexpr std::chrono::seconds apart(10);
    const auto now = Engine::Clock::instance().steady();
    if (now - std::exchange(m_newcomerAt, now) >= apart)
        m_schedule.Reset();
    Look();
}

void PacedLoad::Hurry()
{
    m_schedule.Reset();
    Look();
}

void PacedLoad::tick()
{
    const Need need = m_need();
    if (need == Need::None)
        m_ticks.clear();
    else if (need == Need::Now)
        m_schedule.Poll([this](bool showError) { return run(showError); });
}

Engine::Task<bool> PacedLoad::run(bool showError)
{
    const bool helped = co_await m_load(showError);
    if (helped)
        m_schedule.Reset();
    co_return helped;
}

}  // namespace Core::BackendCalls
