#pragma once
#include "engine/reactive/stream.h"

#include <QImage>
#include <QMarginsF>
#include <QSize>

class QQuickWindow;

namespace Engine {

enum class Orientation { Portrait, PortraitUpsideDown, LandscapeLeft, LandscapeRight };

// The screen as the game sees it, in window pixels counted from the lower left corner. Every value can be set.
class ScreenFacts {
public:
    static ScreenFacts& instance();

    // From here on sizes follow the window, and screenshot() shows it.
    void follow(QQuickWindow* window);

    Property<QSize> size{QSize(1080, 2160)};
    Property<qreal> dotsPerInch{420};
    Property<Orientation> orientation{Orientation::Portrait};
    Property<int> keyboardHeight{0};  // what it covers of the window; 0 while it is closed
    // What notches, rounded corners and the system's bars take at each side.
    Property<QMarginsF> safeMargins{QMarginsF()};
    // Pixels of the display to one of the window.
    qreal pixelRatio() const;
    // The whole display, in its own pixels.
    static QSize displaySize();

    int targetFrameRate = 60;
    bool verticalSync = true;

    // What the window shows now; an empty picture without one.
    QImage screenshot() const;

private:
    ScreenFacts() = default;
    void readKeyboard();
    QPointer<QQuickWindow> m_window;
    bool m_windowTellsMargins = false;
};

}  // namespace Engine
