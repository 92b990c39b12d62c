#pragma once
#include <QQuickWindow>

// The window that the game is drawn in. Whatever its pixels, the stage inside is 1080 units wide.
class Window : public QQuickWindow {
public:
    static constexpr int WIDTH = 1080;

    Window();

    QQuickItem* stage() const { return m_stage; }
    // Stops drawing by itself: draws once for each drawSoon(). For runs whose frames follow each other without pause.
    void setDrawnByHand(bool byHand) { m_drawnByHand = byHand; }
    void drawSoon();

protected:
    bool event(QEvent* event) override;
    void resizeEvent(QResizeEvent* event) override;

private:
    QQuickItem* m_stage;
    bool m_drawnByHand = false;
    bool m_wanted = false;
};
