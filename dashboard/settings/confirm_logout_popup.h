#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "ui/navigation/popup/popup.h"

namespace Dashboard {

// Asks before signing out, which forgets the player on this device and ends the program.
class ConfirmLogoutPopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, closePopup)
    LAYOUT_PART(Engine::Button, confirmButton)

public:
    using Popup::Popup;

    int Identifier() const override;

protected:
    void onCreated() override;

private:
    void confirmLogout();
};

}  // namespace Dashboard
