/*
 * Asks a shareholder to sell some shares. The controls form a chain: the slider gives the number
 * of shares, chooseShares turns it into a value, price limits and a first price, and a change of
 * price or balance runs bindButton, which sets what a tap on the offer button does. The tap leads
 * to send, or to showTip when the cash falls short. All this begins in setUp, after accept has
 * taken the payload and the base has the rules.
 */
#include "market/offers/make_offer_popup.h"

#include "core/session/game_session.h"
#include "core/utils/button_extensions.h"
#include "engine/text/logging.h"
#include "game/account/own_balance.h"
#include "game/changes.h"
#include "game/navigation/popup_identifiers.h"
#include "game/nearby/categories_service.h"
#include "market/offers/offer_report.h"
#include "ui/buttons/busy_button.h"
#include "ui/buttons/price_binding.h"
#include "ui/locale/filled_with.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/popup/notices.h"
#include "ui/text/amounts.h"

namespace Market {

int MakeOfferPopup::Identifier() const { return Game::PopupIdentifier::MakeOfferPopup; }

bool MakeOfferPopup::accept(const Game::PayloadPtr& given)
{
    payload = Game::payloadAs<Payload>(given);
    if (!payload) {
        UI::showFault(QStringLiteral("MakeOfferPopup payload is null"));
        return false;
    }
    // send addresses the offer to the shareholder's player ID, so a payload without a shareholder
    // cannot lead to an offer.
    if (!payload->ShareHolder) {
        Engine::Log::error("Close MakeOfferPopup due to: payload.ShareHolder is null ");
        return false;
    }
    titleText->SetOutsideText(payload->VenueName);
    return true;
}

void MakeOfferPopup::setUp()
{
    offerPriceText->SetKey(MAKE_OFFER_ACTION_KEY, UI::filledWith(UI::Amounts::coins(config.OfferCostInCoins)));
    header->ShowTax(config.Tax);
    sharesSlider->SetLimits(1, payload->AvailableShares);
    sharesSlider->OnValueChanged.add({this, &MakeOfferPopup::chooseShares});
    sharesPrice->OnChanged.add({this, &MakeOfferPopup::bindButton});
    // Called by hand, after the limits are set, so that the amount, value and price are filled
    // before the player moves the slider.
    chooseShares(sharesSlider->Value());
    Game::ownBalance()
        .subscribe([this](const auto& known) {
            balance = known;
            bindButton();
        })
        .untilHidden(this);
}

// The price begins anew at what the shares are worth.
void MakeOfferPopup::chooseShares(qint64 shares)
{
    // Multiplied as a BigInteger and narrowed afterwards. A share value of 250 and 4 shares give
    // 1000, which is both the first price and the base of its limits.
    const qint64 value = (Engine::BigInteger(payload->ShareValue) * shares).toInt64();
    sharesAmount->setText(QString::number(shares));
    header->ShowShares(shares, value);
    sharesPrice->Reset(config.LimitsFor(value), value);
}

void MakeOfferPopup::bindButton()
{
    offerButton->setInteractable(sharesSlider->Value() <= payload->AvailableShares && sharesPrice->IsAllowed());
    // The balance is dereferenced below, so nothing may pass here before it is known.
    if (!UI::awaitBalance(offerButton, balance))
        return;
    Core::ButtonExtensions::subscribeBasedOnPrice(offerButton, balance->Cash, sharesPrice->Value(), [this] { send(); },
                                                  {this, &MakeOfferPopup::showTip});
}

void MakeOfferPopup::showTip()
{
    // Others may have paid the player meanwhile.
    Core::BackendCalls::touch(Game::Holds::Money);
    constexpr QSizeF TIP_SIZE(500, 350);
    constexpr QPointF TIP_OFFSET(0, 200);
    UI::showTip(QStringLiteral("levelupproperty_not_enough_coins"), {}, offerButton, {TIP_SIZE, TIP_OFFSET});
}

Engine::Task<> MakeOfferPopup::send()
{
    const Engine::CancellationToken token = CTS().token();
    // Shares and price are read before the wait, so that the report names what was sent even if
    // the controls change meanwhile.
    const qint64 shares = sharesSlider->Value();
    const Engine::BigInteger price = sharesPrice->Value();
    const UI::BusyButton busy(offerButton);
    const auto answer =
        offersService->MakeOffer(payload->ShareHolder->Player.ID, payload->VenueID, shares, price, token);
    tellWhenSent(answer);
    const auto response = co_await answer;
    if (!UI::succeeded(response, token)) {
        // The holder may have sold meanwhile: the card beneath shows what is left.
        Core::BackendCalls::touch(Game::Holds::Shares);
        co_return;
    }
    // Held in a local while made runs, since made gets a bare pointer; it copes with null.
    const auto trends = service<Game::ICategoriesService>()->CurrentTrend();
    OfferReport::made(response.Content, config, shares, price, trends.get());
    Close();
}

}  // namespace Market
