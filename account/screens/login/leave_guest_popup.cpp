/*
 * Turns the closing of the popup into one answer for whoever enqueued it, false unless the leave
 * button was tapped.
 */
#include "account/screens/login/leave_guest_popup.h"

#include "game/navigation/popup_identifiers.h"

namespace Account {

int LeaveGuestPopup::Identifier() const { return Game::PopupIdentifier::LeaveGuestPopup; }

void LeaveGuestPopup::onCreated()
{
    Popup::onCreated();
    leaveButton->onClick.add({this, &LeaveGuestPopup::leave});
    stayButton->onClick.add([this] { Close(); });
}

void LeaveGuestPopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    if (!PopUpPayload || !PopUpPayload->IsForgotten)
        return;
    // Both texts keep the keys of the layout unless the backend has forgotten the guest.
    text->SetKey(QStringLiteral("guest_forgotten_text"));
    leaveText->SetKey(QStringLiteral("guest_forgotten_confirm"));
}

void LeaveGuestPopup::leave()
{
    // Set before Close(), because onPopupClosed reads it for the answer.
    isLeaving = true;
    Close();
}

void LeaveGuestPopup::onPopupClosed()
{
    if (PopUpPayload)
        PopUpPayload->Answer(isLeaving);
}

}  // namespace Account
