/*
 * Turns the mouse, touch, wheel and key events of a window into the presses, moves and releases of
 * Input. Each event's place is flipped so that y grows upwards, and mouse and touch events leave
 * their timestamp in m_heardTime while they are handled. Returning true keeps an event from the
 * window itself.
 */
#include "engine/ui/input/input.h"

#include <QMouseEvent>
#include <QQuickWindow>
#include <QScopeGuard>
#include <QTouchEvent>
#include <QWheelEvent>

namespace Engine {

void Input::listenTo(QQuickWindow* window) { window->installEventFilter(this); }

bool Input::eventFilter(QObject* watched, QEvent* event)
{
    const auto* const window = qobject_cast<QQuickWindow*>(watched);
    if (!window)
        return false;
    // Runs on each way out below, so a time does not outlast its event.
    const auto forgetTime = qScopeGuard([this] { m_heardTime = 0; });
    // In a window 800 high, y = 100 from the top becomes 700 from the bottom.
    const auto position = [&](const QPointF& place) { return QPointF(place.x(), window->height() - place.y()); };
    switch (event->type()) {
    case QEvent::MouseButtonPress:
    case QEvent::MouseButtonDblClick:
    case QEvent::MouseButtonRelease:
    case QEvent::MouseMove: {
        const auto* const mouse = static_cast<QMouseEvent*>(event);
        event->accept();
        // Mouse events made from touches are swallowed, or a finger would press twice: here and as
        // a touch.
        if (mouse->source() != Qt::MouseEventNotSynthesized)
            return true;
        const QPointF at = position(mouse->scenePosition());
        m_heardTime = mouse->timestamp();
        if (event->type() == QEvent::MouseMove)
            move(at);
        else if (mouse->button() == Qt::LeftButton)
            event->type() == QEvent::MouseButtonRelease ? release(at) : press(at);
        return true;
    }
    case QEvent::TouchBegin:
    case QEvent::TouchUpdate:
    case QEvent::TouchEnd: {
        m_heardTime = static_cast<QTouchEvent*>(event)->timestamp();
        // One event lists all fingers, resting ones too; those match no branch. The id tells the
        // fingers apart.
        for (const QEventPoint& finger : static_cast<QTouchEvent*>(event)->points()) {
            const QPointF at = position(finger.scenePosition());
            if (finger.state() == QEventPoint::Pressed)
                press(at, finger.id());
            else if (finger.state() == QEventPoint::Released)
                release(at, finger.id());
            else if (finger.state() == QEventPoint::Updated)
                move(at, finger.id());
        }
        event->accept();
        return true;
    }
    case QEvent::TouchCancel:
        cancelFingers();
        event->accept();
        return true;
    case QEvent::Wheel: {
        const auto* const turned = static_cast<QWheelEvent*>(event);
        // A usual wheel notch is 120, so an angle of -240 becomes -2.
        wheel(position(turned->scenePosition()), QPointF(turned->angleDelta()) / 120.0);
        event->accept();
        return true;
    }
    case QEvent::KeyPress:
    case QEvent::KeyRelease: {
        const auto* const key = static_cast<QKeyEvent*>(event);
        // A held key repeats its events; only the first press and the real release count.
        if (!key->isAutoRepeat())
            event->type() == QEvent::KeyPress ? pressKey(Qt::Key(key->key())) : releaseKey(Qt::Key(key->key()));
        // A phone closes the window whose back key nobody has taken.
        return key->key() == Qt::Key_Back;
    }
    case QEvent::FocusOut:
        // Their releases go to another window.
        releaseKeys();
        return false;
    default:
        return false;
    }
}

}  // namespace Engine
