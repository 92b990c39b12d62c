#pragma once
#include "engine/reactive/stream.h"

#include <QImage>
#include <QRectF>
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
    Property<int> keyboardHeight{0};  // 0 while it is closed
    // The part without notches and rounded corners. The whole screen unless margins were set.
    QRectF safeArea() const;
    void setSafeMargins(const QMarginsF& margins) { m_safeMargins = margins; }

    int targetFrameRate = 60;
    bool verticalSync = true;

    // What the window shows now; an empty picture without one.
    QImage screenshot() const;

private:
    ScreenFacts() = default;
    QMarginsF m_safeMargins;
    QPointer<QQuickWindow> m_window;
};

}  // namespace Engine
