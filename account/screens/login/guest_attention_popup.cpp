/*
 * Puts a confirmation before a guest login: the action in the payload runs when the player says he
 * understands, while the back button just closes.
 */
#include "account/screens/login/guest_attention_popup.h"

#include "engine/text/logging.h"
#include "game/navigation/popup_identifiers.h"

namespace Account {

int GuestAttentionPopup::Identifier() const { return Game::PopupIdentifier::GuestAttentionPopup; }

void GuestAttentionPopup::onCreated()
{
    Popup::onCreated();
    backButton->onClick.add({this, &GuestAttentionPopup::onBackClicked});
    understandButton->onClick.add({this, &GuestAttentionPopup::onUnderstandClicked});
}

void GuestAttentionPopup::OnInstantiated(const Game::PayloadPtr& given, int sortOrder)
{
    Popup::OnInstantiated(given, sortOrder);
    payload = payloadAs<Payload>(given);
    // The popup still opens without its payload; confirming then closes it and logs an error.
    if (!payload)
        Engine::Log::error("Invalid payload provided to popup {0} - {1}", Identifier(), name());
}

void GuestAttentionPopup::onUnderstandClicked()
{
    // Once closed, a further tap must not run the login action a second time.
    if (IsClosed())
        return;
    Close();
    if (payload)
        payload->GuestLoginAction();
    else
        Engine::Log::error("Payload not set!");
}

}  // namespace Account
