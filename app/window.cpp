#include "app/window.h"

#include "engine/object/scene.h"

Window::Window()
{
    setColor(QColor(0xEE, 0xF3, 0xFA));
    setMinimumSize(QSize(270, 480));
    Engine::Scene::instance().setStage(contentItem());
}

void Window::drawSoon()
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
