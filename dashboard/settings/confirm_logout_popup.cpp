#include "dashboard/settings/confirm_logout_popup.h"

#include "core/session/game_session.h"
#include "game/navigation/popup_identifiers.h"

namespace UI::Flyout {

int ConfirmLogoutPopup::Identifier() const { return UI::PopupIdentifier::ConfirmSignOutPopup; }

void ConfirmLogoutPopup::onCreated()
{
    Popup::onCreated();
    closePopup->onClick.add([this] { Close(); });
    confirmButton->onClick.add({this, &ConfirmLogoutPopup::ConfirmLogout});
}

void ConfirmLogoutPopup::ConfirmLogout()
{
    confirmButton->setInteractable(false);
    GameSession::SignOut();
}

}  // namespace UI::Flyout
