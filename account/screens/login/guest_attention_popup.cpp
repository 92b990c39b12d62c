#include "account/screens/login/guest_attention_popup.h"

#include "engine/text/logging.h"
#include "game/navigation/popup_identifiers.h"

int GuestAttentionPopup::Identifier() const { return UI::PopupIdentifier::GuestAttentionPopup; }

void GuestAttentionPopup::onCreated()
{
    Popup::onCreated();
    backButton->onClick.add({this, &GuestAttentionPopup::onBackClicked});
    understandButton->onClick.add({this, &GuestAttentionPopup::OnUnderstandClicked});
}

void GuestAttentionPopup::OnInstantiated(const UI::PayloadPtr& given, int sortOrder)
{
    Popup::OnInstantiated(given, sortOrder);
    payload = payloadAs<Payload>(given);
    if (!payload)
        Engine::Log::error(QStringLiteral("Invalid payload provided to popup {0} - {1}"), Identifier(), name());
}

void GuestAttentionPopup::OnUnderstandClicked()
{
    if (IsClosed())
        return;
    Close();
    if (payload)
        payload->GuestLoginAction();
    else
        Engine::Log::error(QStringLiteral("Payload not set!"));
}
