#pragma once
#include <qpa/qplatforminputcontext.h>

namespace App {

// The keyboard that a phone opens for a field: it covers the lower part of the display until the field is left, or
// until the player puts it away.
class PhoneKeyboard : public QPlatformInputContext {
public:
    PhoneKeyboard();
    ~PhoneKeyboard() override;

    bool isValid() const override { return true; }
    void showInputPanel() override { setOpen(true); }
    void hideInputPanel() override { setOpen(false); }
    bool isInputPanelVisible() const override { return !m_place.isNull(); }
    QRectF keyboardRect() const override { return m_place; }
    // What it covers of the window, in the window's units, whatever Qt makes of its place.
    static double CoveredHeight() { return s_coveredHeight; }

private:
    void setOpen(bool isOpen);
    QRectF m_place;
    static inline double s_coveredHeight = 0;
};

}  // namespace App
