/*
 * Keeps the main loop going with a single-shot timer: each frame() runs one frame, works out when
 * the next is due and starts the timer again.
 */
#include "app/frame_timer.h"

#include "engine/async/main_loop.h"
#include "engine/device/screen_facts.h"

namespace App {

FrameTimer::FrameTimer()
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
    m_due = std::max(now, m_due + 1'000'000'000 / std::max(1, Engine::ScreenFacts::instance().targetFrameRate));
    // Adding half a millisecond rounds to the nearest one: 16,666,667 ns become 17 ms.
    m_timer.start(int((m_due - now + 500'000) / 1'000'000));
}

}  // namespace App
