#pragma once
#include <QQuickWindow>

// The window that the game is drawn in.
class Window : public QQuickWindow {
public:
    Window();

    // Stops drawing by itself: draws once for each drawSoon(). For runs whose frames follow each other without pause.
    void setDrawnByHand(bool byHand) { m_drawnByHand = byHand; }
    void drawSoon();

protected:
    bool event(QEvent* event) override;

private:
    bool m_drawnByHand = false;
    bool m_wanted = false;
};
