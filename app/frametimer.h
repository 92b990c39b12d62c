#pragma once
#include <QElapsedTimer>
#include <QTimer>

// Runs the main loop's frames at an even pace, whether the window is drawn or hidden.
class FrameTimer : public QObject {
public:
    explicit FrameTimer(int framesPerSecond);

private:
    void frame();
    qint64 nextAt() const { return (m_frames + 1) * 1'000'000'000 / m_perSecond; }

    const int m_perSecond;
    qint64 m_frames = 0;
    QElapsedTimer m_elapsed;
    QTimer m_timer;
};
