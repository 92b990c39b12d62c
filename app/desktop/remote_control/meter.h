#pragma once
#include <QJsonObject>

#include <atomic>

namespace App {

class Window;

// What the frames of a script cost from its making on. Meanwhile the window is drawn after every frame that changed it.
//
// Times are processor time, so a busy machine hardly changes them. A frame's time is what keeps the main thread: the
// game's own frame and the hand-over to the renderer, in which texts and drawings are painted.
class Meter : public QObject {
public:
    explicit Meter(Window& window);
    ~Meter() override;

    // Runs a frame of the main loop.
    void Frame();
    int Drawings() const { return m_drawings; }
    // How many more objects there are than at the beginning.
    int NewObjects() const;
    QJsonObject Figures() const;

private:
    Window& m_window;
    const int m_objects;
    int m_frames = 0;
    qint64 m_total = 0, m_longest = 0;  // nanoseconds
    // Written by the render thread.
    std::atomic<qint64> m_handOver = 0;
    std::atomic<int> m_drawings = 0;
};

}  // namespace App
