#include "core/utils/reload_schedule.h"

#include "core/utils/part_of_pause.h"
#include "engine/async/clock.h"
#include "engine/text/logging.h"

#include <QRandomGenerator>

#include <array>

namespace Core {

void ReloadSchedule::Poll(const Reload& reload)
{
    if (!m_inFlight && Engine::Clock::instance().steady() >= m_due)
        run(reload);
}

void ReloadSchedule::Reset()
{
    m_due = {};
    m_attempts = 0;
    m_failed = false;
}

Engine::Task<> ReloadSchedule::run(Reload reload)
{
    m_inFlight = true;
    ++m_attempts;
    bool succeeded = false;
    try {
        succeeded = co_await reload(!m_failed);
    } catch (const Engine::Abandoned&) {
    } catch (const std::exception& error) {
        Engine::Log::exception(error);
    }
    m_inFlight = false;
    if (m_attempts == 0)  // reset meanwhile
        co_return;
    m_failed = !succeeded;
    m_due = Engine::Clock::instance().steady() + std::chrono::seconds(SecondsAfter(m_attempts));
}

int ReloadSchedule::SecondsAfter(int attempts)
{
    static constexpr std::array PAUSES{2, 4, 8, 16, 30, 60, 120};
    return qRound(PAUSES[std::min(std::size_t(attempts), PAUSES.size()) - 1] * partOfPause()());
}

std::function<double()>& partOfPause()
{
    static std::function<double()> part = [] {
        return Engine::Clock::instance().isManual() ? 1 : 0.5 + QRandomGenerator::global()->bounded(0.5);
    };
    return part;
}

}  // namespace Core
