/*
 * Decides when something is loaded again. Poll() is called repeatedly and starts a load once the
 * pause is over; the end of the load sets the next pause, which grows with the attempts until
 * Reset().
 */
#include "core/utils/reload_schedule.h"

#include "core/utils/part_of_pause.h"
#include "engine/async/clock.h"
#include "engine/text/logging.h"

#include <QRandomGenerator>

namespace Core {
namespace {

constexpr int ATTEMPTS_TO_LONGEST = 7;

}  // namespace

void ReloadSchedule::Poll(const Reload& reload)
{
    if (!m_inFlight && Engine::Clock::instance().steady() >= m_due)
        run(reload);
}

void ReloadSchedule::Reset()
{
    // Due at once. A load in flight goes on, and m_isReset lets its success skip the pause, so the
    // next Poll() loads again.
    m_due = {};
    m_attempts = 0;
    m_failed = false;
    m_isReset = true;
    m_began = Engine::Clock::instance().steady();
}

void ReloadSchedule::Failed(std::chrono::nanoseconds took)
{
    // A running load sets its own pause when it ends.
    if (!m_inFlight)
        pause(true, took);
}

Engine::Task<> ReloadSchedule::run(Reload reload)
{
    m_began = Engine::Clock::instance().steady();
    m_inFlight = true;
    m_isReset = false;
    bool succeeded = false;
    try {
        // The argument is false when the last attempt failed.
        succeeded = co_await reload(!m_failed);
    } catch (const Engine::Abandoned&) {
    } catch (const std::exception& error) {
        Engine::Log::exception(error);
    }
    m_inFlight = false;
    if (!succeeded || !m_isReset)
        pause(!succeeded, Engine::Clock::instance().steady() - m_began);
}

void ReloadSchedule::pause(bool failed, std::chrono::nanoseconds took)
{
    m_failed = failed;
    // With whole pauses and no lower limit, a first failure after 10 seconds tries 2, 4, 8 and
    // settles on 16.
    std::chrono::seconds next;
    // A load that fails late has made attempts and pauses of its own: the next pause is no shorter.
    do
        next = std::chrono::seconds(SecondsAfter(++m_attempts));
    while (failed && next < took && m_attempts < ATTEMPTS_TO_LONGEST);
    m_due = Engine::Clock::instance().steady() + next;
}

int ReloadSchedule::SecondsAfter(int attempts, int longest)
{
    // Gives 2, 4, 8, 16, then 30, 60, 120; capping the shift at 10 prevents overflow.
    const int pause = attempts < 5 ? 1 << attempts : 30 << std::min(attempts - 5, 10);
    return qRound(std::min(pause, longest) * partOfPause()());
}

std::function<double()>& partOfPause()
{
    static std::function<double()> part = [] {
        return Engine::Clock::instance().isManual() ? 1 : 0.5 + QRandomGenerator::global()->bounded(0.5);
    };
    return part;
}

}  // namespace Core
