/*
 * Plays a phone's on-screen keyboard towards Qt: while it lives, Qt's input method asks it instead
 * of the platform's own context, and each change of state is worked out in setOpen and then
 * announced.
 */
#include "app/desktop/remote_control/phone_keyboard.h"

#include "engine/device/platform.h"
#include "engine/device/screen_facts.h"

#include <private/qinputmethod_p.h>

namespace App {

PhoneKeyboard::PhoneKeyboard() { QInputMethodPrivate::get(QGuiApplication::inputMethod())->testContext = this; }
PhoneKeyboard::~PhoneKeyboard() { QInputMethodPrivate::get(QGuiApplication::inputMethod())->testContext = nullptr; }

void PhoneKeyboard::setOpen(bool isOpen)
{
    if (isOpen == isInputPanelVisible())
        return;
    // Both are cleared first, so closing leaves a null place, which is what isInputPanelVisible
    // reads as shut.
    m_place = QRectF();
    s_coveredHeight = 0;
    if (isOpen) {
        const Engine::ScreenFacts& screen = Engine::ScreenFacts::instance();
        const qreal ratio = screen.pixelRatio();
        const QSizeF display = QSizeF(screen.size.value()) * ratio;
        // The system pushes the window up until the field shows, whose place Qt tells in pixels of the display.
        const double top = std::max(0.6 * display.height(), inputItemRectangle().bottom());
        // With a display 2400 pixels high, a ratio of 3 and a field that ends at 1500, top is 1500
        // rather than 1440, and 300 units are covered.
        s_coveredHeight = (display.height() - top) / ratio;
        const qreal unit = Engine::Platform::instance().isAndroid() ? 1 : ratio;
        m_place = QRectF(QPointF(0, top) / unit, QSizeF(display.width(), 0.4 * display.height()) / unit);
    }
    emitInputPanelVisibleChanged();
    emitKeyboardRectChanged();
}

}  // namespace App
