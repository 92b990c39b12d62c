#include "core/session/paced_load.h"

#include "core/session/backend_events.h"
#include "core/session/touches.h"
#include "engine/reactive/operators.h"

namespace BackendCalls {

PacedLoad::PacedLoad(std::function<Need()> need, Auxiliary::ReloadSchedule::Reload load)
    : m_need(std::move(need)), m_load(std::move(load))
{
    BackendEvents::Retry().add({this, &PacedLoad::hurry});
    touches().subscribe([this](const Touch&) { hurry(); }).until(this);
}

PacedLoad::~PacedLoad() { BackendEvents::Retry().remove({this, &PacedLoad::hurry}); }

void PacedLoad::look()
{
    if (m_need() != Need::None)
        m_ticks = Engine::timer(1).subscribe([this](qint64) { tick(); });
}

void PacedLoad::hurry()
{
    m_schedule.reset();
    look();
}

void PacedLoad::tick()
{
    const Need need = m_need();
    if (need == Need::None)
        m_ticks.clear();
    else if (need == Need::Now)
        m_schedule.poll([this](bool showError) { return run(showError); });
}

Engine::Task<bool> PacedLoad::run(bool showError)
{
    const bool helped = co_await m_load(showError);
    if (helped)
        m_schedule.reset();
    co_return helped;
}

}  // namespace BackendCalls
