#include "window.h"

#include "scene.h"

Window::Window() : m_stage(new QQuickItem(contentItem()))
{
    m_stage->setTransformOrigin(QQuickItem::TopLeft);
    setColor(QColor(0xEE, 0xF3, 0xFA));
    setMinimumSize(QSize(270, 480));
    Engine::Scene::instance().setStage(m_stage);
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

void Window::resizeEvent(QResizeEvent* event)
{
    QQuickWindow::resizeEvent(event);
    const qreal scale = width() / qreal(WIDTH);
    m_stage->setScale(scale);
    m_stage->setSize(QSizeF(WIDTH, height() / scale));
}
