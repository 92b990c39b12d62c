/*
 * Holds the time of the current frame, so that all who ask within it get the same answer.
 * beginFrame reads the system's clocks; after setManual it does nothing, and time moves only
 * through advance and set. The atomics beside the class carry what other threads may ask for,
 * through steadyNow and the holds.
 */
#include "engine/async/clock.h"

#include <QDateTime>

#include <atomic>
#include <ctime>

namespace Engine {
namespace {

// The 719,162 days from the beginning of year 1 to 1970, at 864,000,000,000 ticks a day.
constexpr qint64 TICKS_TO_1970 = 621'355'968'000'000'000;
std::atomic<int> holdCount{0};
std::atomic<bool> manual{false};
std::atomic<qint64> manualSteady{0};

std::atomic<qint64> skipped = 0;  // nanoseconds that running clocks were moved on by hand

qint64 systemTicks()
{
    using namespace std::chrono;
    return TICKS_TO_1970 + duration_cast<nanoseconds>(system_clock::now().time_since_epoch()).count() / 100;
}

// The time since the device was started, sleep included.
qint64 uptimeTicks()
{
#if defined(CLOCK_BOOTTIME)
    constexpr clockid_t CLOCK = CLOCK_BOOTTIME;
#else
    constexpr clockid_t CLOCK = CLOCK_MONOTONIC;  // which sleeps on Linux alone
#endif
    timespec time{};
    clock_gettime(CLOCK, &time);
    return qint64(time.tv_sec) * 10'000'000 + time.tv_nsec / 100;
}

}  // namespace

Clock& Clock::instance()
{
    static Clock clock;
    return clock;
}

Clock::Clock() { beginFrame(); }

qint64 Clock::localTicks() const
{
    // The offset is that of the moment itself, summer time included. Two hours ahead of UTC adds
    // 72,000,000,000 ticks.
    const QDateTime moment = QDateTime::fromMSecsSinceEpoch((m_utcTicks - TICKS_TO_1970) / 10'000);
    return m_utcTicks + qint64(moment.offsetFromUtc()) * 10'000'000;
}

void Clock::setManual(qint64 utcTicks)
{
    m_manual = true;
    manual = true;
    m_shift = 0;
    m_utcTicks = utcTicks;
    manualSteady = m_steady.count();
}

void Clock::advance(Nanoseconds by)
{
    // A running clock is read afresh in each frame, so the skip must be kept apart or the next
    // beginFrame would undo it.
    if (!m_manual) {
        skipped += by.count();
        m_shift += by.count() / 100;
    }
    m_steady += by;
    m_utcTicks += by.count() / 100;
    manualSteady = m_steady.count();
}

// beginTicks moves by the same difference, and steady not at all: from 1,000 to 1,600 adds 600.
void Clock::set(qint64 utcTicks) { m_beginTicks += utcTicks - std::exchange(m_utcTicks, utcTicks); }

void Clock::beginFrame()
{
    if (m_manual)
        return;
    m_steady = std::chrono::steady_clock::now().time_since_epoch() + Nanoseconds(skipped);
    const qint64 now = systemTicks();
    m_utcTicks = now + m_shift;
    // Taken without m_shift, so that time skipped by advance does not look like a clock that
    // somebody has set.
    m_beginTicks = now - uptimeTicks();
}

Clock::Nanoseconds Clock::steadyNow() const
{
    return manual ? Nanoseconds(manualSteady.load())
                  : std::chrono::steady_clock::now().time_since_epoch() + Nanoseconds(skipped);
}

Clock::Hold::Hold() { ++holdCount; }
Clock::Hold::~Hold() { --holdCount; }
int Clock::holds() { return holdCount; }

}  // namespace Engine
