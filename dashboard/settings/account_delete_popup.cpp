/*
 * Lets the player ask for account deletion and remembers, by player ID, that the request was sent.
 * A confirmed tap leads to a support ticket, whose answer comes back in a callback that stores the
 * mark and then updates the popup if it still exists. A player who already has a mark sees the
 * final text at once.
 */
#include "dashboard/settings/account_delete_popup.h"

#include "account/sign_in/deletion_requests.h"
#include "core/session/game_session.h"
#include "game/account/player_service.h"
#include "game/navigation/popup_identifiers.h"
#include "ui/phone/support/support_desk.h"

namespace Dashboard {
namespace {

QString currentPlayerID() { return service<Game::IPlayerService>()->CurrentPlayerID(); }

}  // namespace

int AccountDeletePopup::Identifier() const { return Game::PopupIdentifier::AccountDeletePopup; }

void AccountDeletePopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    for (Engine::Button* const button : {noButton, closeButton})
        button->onClick.add([this] { Close(); });
    yesButton->onClick.add({this, &AccountDeletePopup::confirm});
    // With a stored mark both answer buttons are hidden, so the same player cannot send a second
    // ticket from here.
    if (Account::DeletionRequests::has(currentPlayerID()))
        showFinalText(REQUEST_PROCESSING_SENT_KEY);
}

void AccountDeletePopup::confirm()
{
    const Platform::SupportInterface* const desk = UI::readySupportDesk();
    // This also hides the message of an earlier failed attempt. Without a desk, yesButton stays
    // usable for another try.
    failureText->setActive(!desk);
    if (!desk)
        return;
    // Read once and captured by value, so the mark goes to the player who asked, even if the
    // current player changes before the answer.
    const QString playerID = currentPlayerID();
    UI::SupportService::Instance()->ResetTagsToDefault();
    UI::SupportService::Instance()->SetPlayerData(playerID);
    sending.emplace(yesButton);
    // closeButton stays, so the popup can be gone when the answer arrives.
    noButton->setActive(false);
    // The mark is stored also when the popup was closed meanwhile.
    desk->SendTicket(QStringLiteral("account_deletion"), QStringLiteral("Please, delete my account"),
                     [playerID, popup = Engine::Ref(this)](bool isSent) {
                         if (isSent)
                             Account::DeletionRequests::add(playerID);
                         if (popup)
                             popup->onAnswered(isSent);
                     });
}

void AccountDeletePopup::onAnswered(bool isSent)
{
    // The busy state ends before showFinalText hides the buttons. After a failure both buttons
    // remain, with failureText shown.
    sending.reset();
    noButton->setActive(true);
    failureText->setActive(!isSent);
    if (isSent)
        showFinalText(REQUEST_SENT_KEY);
}

void AccountDeletePopup::showFinalText(const QString& key)
{
    infoText->SetKey(key);
    yesButton->setActive(false);
    noButton->setActive(false);
}

}  // namespace Dashboard
