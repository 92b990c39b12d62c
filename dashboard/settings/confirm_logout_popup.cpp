/*
 * Signs the player out after a confirming tap, or closes without any change.
 */
#include "dashboard/settings/confirm_logout_popup.h"

#include "core/session/game_session.h"
#include "game/navigation/popup_identifiers.h"

namespace Dashboard {

int ConfirmLogoutPopup::Identifier() const { return Game::PopupIdentifier::ConfirmSignOutPopup; }

void ConfirmLogoutPopup::onCreated()
{
    Popup::onCreated();
    closePopup->onClick.add([this] { Close(); });
    confirmButton->onClick.add({this, &ConfirmLogoutPopup::confirmLogout});
}

void ConfirmLogoutPopup::confirmLogout()
{
    // Disabled before SignOut, so that a second tap cannot start it again.
    confirmButton->setInteractable(false);
    Core::GameSession::SignOut();
}

}  // namespace Dashboard
