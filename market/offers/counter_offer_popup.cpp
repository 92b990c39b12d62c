/*
 * Lets a seller answer a received offer with another price. The base class calls accept first,
 * then setUp once the rules of offers are in config. From then on a change of the price or of the
 * balance runs bindButtons, which decides whether the counter button works and what a tap on it
 * does. The tap leads to send, which puts beginAnswer and endAnswer around the backend call, so
 * that an offer that ends meanwhile does not close the popup under the answer.
 */
#include "market/offers/counter_offer_popup.h"

#include "game/account/own_balance.h"
#include "game/navigation/popup_identifiers.h"
#include "game/property/own_portfolio.h"
#include "market/offers/offer_report.h"
#include "ui/buttons/busy_button.h"
#include "ui/buttons/price_binding.h"
#include "ui/locale/filled_with.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/popup/notices.h"
#include "ui/navigation/screens_controller.h"
#include "ui/text/amounts.h"

namespace Market {

int CounterOfferPopup::Identifier() const { return Game::PopupIdentifier::CounterOfferPopup; }

bool CounterOfferPopup::accept(const Game::PayloadPtr& given)
{
    payload = Game::payloadAs<Payload>(given);
    if (!payload)
        UI::showFault(QStringLiteral("CounterOfferPopup wrong type of payload"));
    // On false the base closes the popup and setUp does not run, so the methods bound there can
    // use payload without a check.
    return bool(payload);
}

void CounterOfferPopup::setUp()
{
    const Game::Offers::Offer& offer = payload->Offer;
    const auto property = offer.Property.value_or(Game::Offers::Property());
    header->ShowShares(property.Shares, property.SharesValue());
    header->ShowTax(config.Tax);
    header->WarnOfLostLevel(payload->VenueID, property.Shares);
    recievedOfferAmount->Show(offer);
    priceInCoins->SetKey(MAKE_OFFER_ACTION_KEY, UI::filledWith(UI::Amounts::coins(config.CounterCostInCoins)));
    backButton->onClick.add({this, &CounterOfferPopup::back});
    offerPriceInput->OnChanged.add({this, &CounterOfferPopup::bindButtons});
    // The field starts at the amount offered. send turns exactly that amount away, so the player
    // has to change it before a counter goes out.
    offerPriceInput->Reset(config.LimitsFor(property.SharesValue()), offer.OfferData ? offer.OfferData->Amount : 0);
    Game::ownBalance()
        .subscribe([this](const auto& known) {
            // Kept because bindButtons also runs on a change of price, when no new balance is at
            // hand.
            balance = known;
            bindButtons();
        })
        .untilHidden(this);
    closeWith(offer);
}

void CounterOfferPopup::bindButtons()
{
    backButton->setInteractable(!isAnswering());
    counterButton->setInteractable(!isAnswering() && offerPriceInput->IsAllowed());
    UI::bindCoinPrice(
        counterButton, balance, config.CounterCostInCoins, [this] { send(); }, Game::Shortfall::Report::None,
        [this] { return refusal(); });
    counterButton->setTerms(offerPriceInput->Value().toString());
}

// Only sellers counter.
QString CounterOfferPopup::refusal() const
{
    const auto property = payload->Offer.Property.value_or(Game::Offers::Property());
    return Game::refusalToOffer(payload->VenueID, property.Shares);
}

Engine::Task<> CounterOfferPopup::send()
{
    const Engine::CancellationToken token = CTS().token();
    const Engine::BigInteger price = offerPriceInput->Value();
    // Accepting brings this price, too, at once and without a fee.
    if (payload->Offer.OfferData && price == payload->Offer.OfferData->Amount) {
        UI::showToastOfKey(QStringLiteral("counter_offer_same_price"));
        co_return;
    }
    // Comes before bindButtons, which reads isAnswering to lock both buttons.
    beginAnswer();
    bindButtons();
    // An optional, so that the busy state can end before bindButtons sets the button anew, and not
    // only when the coroutine ends.
    std::optional<UI::BusyButton> busy(counterButton);
    const auto answer = offersService->CounterOffer(payload->Offer.Id, price, token);
    tellWhenSent(answer);
    const auto response = co_await answer;
    busy.reset();
    if (token.isCancelled())
        co_return;
    const bool isDone = UI::succeeded(response, token);
    // Comes before bindButtons, which would otherwise keep both buttons locked after a failure.
    endAnswer(isDone);
    bindButtons();
    if (!isDone)
        co_return;
    OfferReport::countered(payload->Offer.Id, response.Content, config.CounterCostInCoins, price);
    Close();
}

void CounterOfferPopup::back()
{
    Close();
    UI::ScreensController::Instance()->EnqueuePopup(
        Game::PopupIdentifier::RecievedOfferPopup,
        std::make_shared<Game::RecievedOfferPayload>(payload->Offer, payload->CollectionID));
}

}  // namespace Market
