#pragma once
#include <QElapsedTimer>
#include <QTimer>

namespace App {

// Runs the main loop's frames at the game's target rate, whether the window is drawn or hidden.
class FrameTimer : public QObject {
public:
    FrameTimer();

private:
    void frame();

    qint64 m_due = 0;  // nanoseconds
    QElapsedTimer m_elapsed;
    QTimer m_timer;
};

}  // namespace App
