#pragma once
#include "engine/async/life.h"

#include <QObject>
#include <QPointF>

class QWindow;

namespace App {

// What a desktop has in place of legs and patience: the arrow keys walk in every pose, and against the sandbox F2
// skips an hour. Skipped hours are kept, so that the sandbox's time never goes back. The map's letters work on
// keyboards of every alphabet.
class DesktopKeys : public QObject, public Engine::Owner {
public:
    DesktopKeys(QWindow& window, bool canSkipTime);
    // What the player skipped in earlier runs; before the sandbox begins.
    static void SkipAgain();

protected:
    bool eventFilter(QObject* window, QEvent* event) override;

private:
    void walk(float frameTime);
    void skipAnHour();

    QWindow& m_window;
    QPointF m_walked;  // seconds to the east and to the north that the receiver has not told yet
    double m_sinceFix = 0;
};

}  // namespace App
