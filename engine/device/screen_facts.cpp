#include "engine/device/screen_facts.h"

#include "engine/device/platform.h"
#include "engine/object/scene.h"

#include <QGuiApplication>
#include <QInputMethod>
#include <QQuickWindow>
#include <QScreen>
#include <private/qhighdpiscaling_p.h>
#include <qpa/qplatformwindow.h>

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
        // Many platforms tell none, and their margins come from elsewhere.
        const QMarginsF margins = window->handle()
                                      ? QHighDpi::fromNativePixels(window->handle()->safeAreaMargins(), window.get())
                                      : QMargins();
        m_windowTellsMargins = m_windowTellsMargins || !margins.isNull();
        if (m_windowTellsMargins)
            safeMargins = margins;
    };
    read();
    // What the window reports comes between frames, and the game must hear of it inside one.
    const auto readInFrame = [read] { MainLoop::instance().post(read); };
    QObject::connect(window, &QWindow::widthChanged, window, readInFrame);
    QObject::connect(window, &QWindow::heightChanged, window, readInFrame);
    QObject::connect(window, &QWindow::screenChanged, window, readInFrame);
    QObject::connect(window, &QWindow::visibilityChanged, window, readInFrame);
    QObject::connect(QGuiApplication::inputMethod(), &QInputMethod::keyboardRectangleChanged, window,
                     [this] { readKeyboard(); });
}

// Qt tells its place from the upper left corner of the window, on Android in pixels of the display.
void ScreenFacts::readKeyboard()
{
    const QRectF keyboard = QGuiApplication::inputMethod()->keyboardRectangle();
    const qreal top = keyboard.top() / (Platform::instance().isAndroid() ? pixelRatio() : 1);
    const int covered = keyboard.isEmpty() ? 0 : std::max(0, qRound(size.value().height() - top));
    MainLoop::instance().post([this, covered] { keyboardHeight = covered; });
}

qreal ScreenFacts::pixelRatio() const { return m_window ? m_window->effectiveDevicePixelRatio() : 1; }

QSize ScreenFacts::displaySize()
{
    const QScreen* const display = QGuiApplication::primaryScreen();
    return (QSizeF(display->size()) * display->devicePixelRatio()).toSize();
}

QImage ScreenFacts::screenshot() const
{
    // As before every drawing.
    Scene::instance().layoutNow();
    return m_window ? m_window->grabWindow() : QImage();
}

}  // namespace Engine
