#include "app/desktop/remote_control/phone_keyboard.h"

#include "engine/device/platform.h"
#include "engine/device/screen_facts.h"

#include <private/qinputmethod_p.h>

PhoneKeyboard::PhoneKeyboard() { QInputMethodPrivate::get(QGuiApplication::inputMethod())->testContext = this; }
PhoneKeyboard::~PhoneKeyboard() { QInputMethodPrivate::get(QGuiApplication::inputMethod())->testContext = nullptr; }

void PhoneKeyboard::setOpen(bool isOpen)
{
    if (isOpen == isInputPanelVisible())
        return;
    const Engine::ScreenFacts& screen = Engine::ScreenFacts::instance();
    const QSizeF window = screen.size.value();
    m_place = QRectF();
    if (isOpen) {
        // The system pushes the window up until the field shows.
        const double top = std::max(0.6 * window.height(), inputItemRectangle().bottom());
        const qreal unit = Engine::Platform::instance().isAndroid() ? screen.pixelRatio() : 1;
        m_place = QRectF(0, top * unit, window.width() * unit, 0.4 * window.height() * unit);
    }
    emitInputPanelVisibleChanged();
    emitKeyboardRectChanged();
}
