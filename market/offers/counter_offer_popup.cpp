#include "market/offers/counter_offer_popup.h"

#include "game/navigation/popup_identifiers.h"
#include "game/property/own_portfolio.h"
#include "market/offers/offer_report.h"
#include "market/shared/trader.h"
#include "ui/buttons/busy_button.h"
#include "ui/buttons/price_binding.h"
#include "ui/locale/filled_with.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/popup/notices.h"
#include "ui/navigation/screens_controller.h"
#include "ui/text/amounts.h"

namespace UI::New::Offers {

int CounterOfferPopup::Identifier() const { return UI::PopupIdentifier::CounterOfferPopup; }

bool CounterOfferPopup::accept(const UI::PayloadPtr& given)
{
    payload = payloadAs<Payload>(given);
    if (!payload)
        showFault(QStringLiteral("CounterOfferPopup wrong type of payload"));
    return bool(payload);
}

void CounterOfferPopup::setUp()
{
    const Models::Offers::Offer& offer = payload->Offer;
    const auto property = offer.Property.value_or(Models::Offers::Property());
    header->ShowShares(property.Shares, property.SharesValue());
    header->ShowTax(config.Tax);
    recievedOfferAmount->Show(offer);
    priceInCoins->SetKey(MAKE_OFFER_ACTION_KEY, filledWith(Amounts::coins(config.CounterCostInCoins)));
    backButton->onClick.add({this, &CounterOfferPopup::back});
    offerPriceInput->OnChanged.add({this, &CounterOfferPopup::bindButtons});
    offerPriceInput->Reset(config.LimitsFor(property.SharesValue()), offer.OfferData ? offer.OfferData->Amount : 0);
    Market::balance()
        .subscribe([this](const Market::Balance& balance) {
            coins = balance.Coins;
            bindButtons();
        })
        .untilHidden(this);
    closeWith(offer);
}

void CounterOfferPopup::bindButtons()
{
    backButton->setInteractable(!isAnswering());
    counterButton->setInteractable(!isAnswering() && coins && offerPriceInput->IsAllowed());
    Buttons::bindCoinPrice(
        counterButton, coins.value_or(0), config.CounterCostInCoins, [this] { send(); }, Shortfall::Report::None,
        [this] { return refusal(); });
    counterButton->setTerms(offerPriceInput->Value().toString());
}

// Only sellers counter.
QString CounterOfferPopup::refusal() const
{
    const auto property = payload->Offer.Property.value_or(Models::Offers::Property());
    return OwnPortfolio::refusalToOffer(payload->VenueID, property.Shares);
}

Engine::Task<> CounterOfferPopup::send()
{
    const Engine::CancellationToken token = CTS().token();
    const Engine::BigInteger price = offerPriceInput->Value();
    // Accepting brings this price, too, at once and without a fee.
    if (payload->Offer.OfferData && price == payload->Offer.OfferData->Amount) {
        showToastOfKey(QStringLiteral("counter_offer_same_price"));
        co_return;
    }
    beginAnswer();
    bindButtons();
    std::optional<Buttons::BusyButton> busy(counterButton);
    const auto answer = offersService->CounterOffer(payload->Offer.Id, price, token);
    tellWhenSent(answer);
    const auto response = co_await answer;
    busy.reset();
    if (token.isCancelled())
        co_return;
    const bool isDone = succeeded(response, token);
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
    ScreensController::Instance()->EnqueuePopup(
        PopupIdentifier::RecievedOfferPopup,
        std::make_shared<RecievedOfferPayload>(payload->Offer, payload->CollectionID));
}

}  // namespace UI::New::Offers
