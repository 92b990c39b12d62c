/*
 * Measures what frames cost while a script runs. The constructor clears pending drawing and hooks
 * into the window's synchronizing; from then on each call of Frame runs the main loop once, draws
 * if something changed and adds up both costs. The hooks may run on the render thread, so they
 * share only atomics with the main thread.
 */
#include "app/desktop/remote_control/meter.h"

#include "app/window.h"
#include "engine/async/main_loop.h"
#include "engine/object/scene.h"

#include <QFile>
#include <qpa/qplatformwindow.h>

#include <ctime>
#include <unistd.h>

namespace App {

namespace {

// Each thread has its own clock, so a difference means something only between two calls on the
// same thread.
qint64 timeOfThisThread()
{
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return time.tv_sec * 1'000'000'000LL + time.tv_nsec;
}

double residentMegabytes()
{
    QFile pages("/proc/self/statm");
    if (!pages.open(QIODevice::ReadOnly))
        return 0;
    // The second number in statm is the resident pages: 50000 of 4096 bytes are 204.8 megabytes.
    return pages.readAll().split(' ').value(1).toDouble() * double(sysconf(_SC_PAGESIZE)) / 1e6;
}

int countObjects() { return int(Engine::Scene::instance().findAll<Engine::Behaviour>().size()); }

void drawIfChanged(Window& window)
{
    if (window.handle()->hasPendingUpdateRequest())
        window.handle()->deliverUpdateRequest();
}

}  // namespace

Meter::Meter(Window& window) : m_window(window), m_objects(countObjects())
{
    // What has piled up until now does not count.
    window.SetDrawnByHand(false);
    window.requestUpdate();
    // Drawn before the hooks are connected, so this drawing is not counted.
    drawIfChanged(window);
    // Taking off the start and adding the end leaves the time between: -5 ms + 7 ms = 2 ms.
    const auto begin = [this] { m_handOver -= timeOfThisThread(); };
    const auto end = [this] {
        m_handOver += timeOfThisThread();
        ++m_drawings;
    };
    // Direct, so that the clock is read at once on the thread that synchronizes; a queued call
    // would read that of the main thread, too late.
    connect(&window, &QQuickWindow::beforeSynchronizing, this, begin, Qt::DirectConnection);
    connect(&window, &QQuickWindow::afterSynchronizing, this, end, Qt::DirectConnection);
}

Meter::~Meter() { m_window.SetDrawnByHand(true); }

void Meter::Frame()
{
    const qint64 begin = timeOfThisThread();
    Engine::MainLoop::instance().frame();
    qint64 time = timeOfThisThread() - begin;
    drawIfChanged(m_window);
    // Takes the sum and resets it in one step, so no hand-over counts twice. The rest of
    // drawIfChanged is left out of the time.
    time += m_handOver.exchange(0);
    ++m_frames;
    m_total += time;
    m_longest = std::max(m_longest, time);
}

int Meter::NewObjects() const { return countObjects() - m_objects; }

QJsonObject Meter::Figures() const
{
    return {{"frames", m_frames},
            {"drawings", Drawings()},
            {"meanMs", double(m_total) / 1e6 / std::max(m_frames, 1)},
            {"longestMs", double(m_longest) / 1e6},
            {"objects", countObjects()},
            {"megabytes", residentMegabytes()}};
}

}  // namespace App
