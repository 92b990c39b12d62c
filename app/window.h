#pragma once
#include <QQuickWindow>

namespace App {

// The window that the game is drawn in.
class Window : public QQuickWindow {
public:
    Window();

    // Stops drawing by itself: draws once for each DrawSoon(). For runs whose frames follow each other without pause.
    void SetDrawnByHand(bool byHand) { m_drawnByHand = byHand; }
    void DrawSoon();

protected:
    bool event(QEvent* event) override;

private:
    bool m_drawnByHand = false;
    bool m_wanted = false;
};

}  // namespace App
