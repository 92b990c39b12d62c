#include "account/screens/login/leave_guest_popup.h"

#include "game/navigation/popup_identifiers.h"

int LeaveGuestPopup::Identifier() const { return UI::PopupIdentifier::LeaveGuestPopup; }

void LeaveGuestPopup::onCreated()
{
    Popup::onCreated();
    leaveButton->onClick.add({this, &LeaveGuestPopup::leave});
    stayButton->onClick.add([this] { Close(); });
}

void LeaveGuestPopup::OnInstantiated(const UI::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    if (!PopUpPayload || !PopUpPayload->IsForgotten)
        return;
    text->SetKey(QStringLiteral("guest_forgotten_text"));
    leaveText->SetKey(QStringLiteral("guest_forgotten_confirm"));
}

void LeaveGuestPopup::leave()
{
    isLeaving = true;
    Close();
}

void LeaveGuestPopup::OnPopupClosed()
{
    if (PopUpPayload)
        PopUpPayload->Answer(isLeaving);
}
