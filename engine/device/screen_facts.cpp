#include "engine/device/screen_facts.h"

#include <QQuickWindow>
#include <QScreen>

namespace Engine {

ScreenFacts& ScreenFacts::instance()
{
    static ScreenFacts* const facts = new ScreenFacts;
    return *facts;
}

void ScreenFacts::follow(QQuickWindow* window)
{
    m_window = window;
    const auto read = [this, window = m_window] {
        if (!window)
            return;
        size = window->size();
        if (const QScreen* screen = window->screen())
            dotsPerInch = screen->physicalDotsPerInch();
        orientation = window->width() > window->height() ? Orientation::LandscapeLeft : Orientation::Portrait;
    };
    read();
    // What the window reports comes between frames, and the game must hear of it inside one.
    const auto readInFrame = [read] { MainLoop::instance().post(read); };
    QObject::connect(window, &QWindow::widthChanged, window, readInFrame);
    QObject::connect(window, &QWindow::heightChanged, window, readInFrame);
    QObject::connect(window, &QWindow::screenChanged, window, readInFrame);
}

QRectF ScreenFacts::safeArea() const
{
    const QSizeF all = size.value();
    return {m_safeMargins.left(), m_safeMargins.bottom(), all.width() - m_safeMargins.left() - m_safeMargins.right(),
            all.height() - m_safeMargins.top() - m_safeMargins.bottom()};
}

QImage ScreenFacts::screenshot() const { return m_window ? m_window->grabWindow() : QImage(); }

}  // namespace Engine
