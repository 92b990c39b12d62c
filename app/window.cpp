#include "app/window.h"

#include "engine/object/scene.h"

namespace App {

Window::Window()
{
    setColor(QColor(0xEE, 0xF3, 0xFA));
    setMinimumSize(QSize(270, 480));
    Engine::Scene::instance().setStage(contentItem());
    // A window that gets another size is drawn before the next frame. Its drawing thread must not be the one that lays
    // it out.
    connect(this, &QQuickWindow::afterAnimating, [] { Engine::Scene::instance().layoutNow(); });
}

void Window::DrawSoon()
{
    m_wanted = true;
    requestUpdate();
}

bool Window::event(QEvent* event)
{
    if (event->type() == QEvent::UpdateRequest && m_drawnByHand && !std::exchange(m_wanted, false))
        return true;
    return QQuickWindow::event(event);
}

}  // namespace App
