/*
 * Shows an offer or counter-offer and sends the player's yes or no. accept picks the wording for
 * the two kinds, showOffer fills the terms and binds the buttons without waiting for the rules,
 * and setUp adds only the tax. Accepting and declining both run answer, which locks all three
 * buttons during the backend call; counter hands the offer to the popup that names another price.
 */
#include "market/offers/recieved_offer_popup.h"

#include "game/navigation/popup_identifiers.h"
#include "market/offers/offer_report.h"
#include "ui/buttons/busy_button.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/popup/notices.h"
#include "ui/navigation/screens_controller.h"

namespace Market {

int RecievedOfferPopup::Identifier() const { return Game::PopupIdentifier::RecievedOfferPopup; }

bool RecievedOfferPopup::accept(const Game::PayloadPtr& given)
{
    payload = Game::payloadAs<Payload>(given);
    if (!payload) {
        UI::showFault(QStringLiteral("RecievedOfferPopup wrong type of payload"));
        return false;
    }
    const bool isCounter = payload->Offer.IsCounterOffer;
    titleText->SetKey(QLatin1String(isCounter ? "recieved_counter_offer_popup_title" : "recieved_offer_popup_title"));
    playerText->SetKey(QLatin1String(isCounter ? "recieved_counter_offer_player_info" : "recieved_offer_player_info"));
    offerInfoText->SetKey(QLatin1String(isCounter ? "make_offer_buy_info" : "recieved_offer_sell_info"));
    counterOfferButton->setActive(!isCounter);
    return true;
}

void RecievedOfferPopup::showOffer()
{
    const auto property = payload->Offer.Property.value_or(Game::Offers::Property());
    header->ShowShares(property.Shares, property.SharesValue());
    // With a counter-offer the player is the buyer and gives up no shares, so there is no level to
    // lose; the tax in setUp is left out likewise.
    if (!payload->Offer.IsCounterOffer)
        header->WarnOfLostLevel(payload->VenueID, property.Shares);
    offerTerms->Show(payload->Offer);
    header->ShowTerms();
    acceptButton->onClick.add([this] { answer(true); });
    declineButton->onClick.add([this] { answer(false); });
    counterOfferButton->onClick.add({this, &RecievedOfferPopup::counter});
    closeWith(payload->Offer);
}

void RecievedOfferPopup::setUp()
{
    if (!payload->Offer.IsCounterOffer)
        header->ShowTax(config.Tax);
}

Engine::Task<> RecievedOfferPopup::answer(bool accepted)
{
    const Engine::CancellationToken token = CTS().token();
    const QString id = payload->Offer.Id;
    // Declared outside the block, whose end releases the busy button before allowAnswers sets the
    // buttons anew.
    bool isDone = false;
    {
        allowAnswers(false);
        beginAnswer();
        const UI::BusyButton busy(accepted ? acceptButton : declineButton);
        if (accepted)
            isDone = UI::succeeded(co_await offersService->AcceptOffer(id, token), token);
        else
            isDone = UI::succeeded(co_await offersService->RejectOffer(id, token), token);
    }
    // Once the popup's token is cancelled, its buttons and flags are left alone and nothing is
    // reported.
    if (token.isCancelled())
        co_return;
    allowAnswers(true);
    // After a failure this closes the popup if the offer ended during the wait; otherwise the
    // player can try again.
    endAnswer(isDone);
    if (!isDone)
        co_return;
    OfferReport::answered(payload->Offer, accepted);
    Close();
}

void RecievedOfferPopup::allowAnswers(bool allowed)
{
    for (Engine::Button* const button : {acceptButton, declineButton, counterOfferButton})
        button->setInteractable(allowed);
}

void RecievedOfferPopup::counter()
{
    Close();
    // The collection goes along because the way back from the counter popup builds this popup's
    // payload from it.
    UI::ScreensController::Instance()->EnqueuePopup(
        Game::PopupIdentifier::CounterOfferPopup,
        std::make_shared<Game::CounterOfferPayload>(payload->Offer, payload->CollectionID));
}

}  // namespace Market
