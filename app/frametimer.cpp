/*
 * Runs one main loop frame per timeout and rearms the timer from a frame count, so that rounded
 * delays do not add up.
 */
#include "frametimer.h"

#include "mainloop.h"

FrameTimer::FrameTimer(int framesPerSecond) : m_perSecond(framesPerSecond)
{
    m_elapsed.start();
    m_timer.setTimerType(Qt::PreciseTimer);
    m_timer.setSingleShot(true);
    m_timer.callOnTimeout(this, &FrameTimer::frame);
    m_timer.start(0);
}

void FrameTimer::frame()
{
    Engine::MainLoop::instance().frame();
    const qint64 now = m_elapsed.nsecsElapsed();
    // What a slow frame missed is not caught up with.
    m_frames = std::max(m_frames + 1, now * m_perSecond / 1'000'000'000);
    // At 60 per second, a frame that ends at 100 ms waits 17 ms.
    m_timer.start(int(std::max<qint64>(0, nextAt() - now + 500'000) / 1'000'000));
}
