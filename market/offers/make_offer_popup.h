/*
 * Declares the popup that asks a shareholder for shares; the number of shares drives the price,
 * and the price and balance together drive the offer button.
 */
#pragma once
#include "engine/object/layout_part.h"
#include "game/account/player_summary.h"
#include "game/market/make_offer_payload.h"
#include "market/offers/offer_popup.h"
#include "market/offers/offer_price.h"
#include "ui/buttons/stepped_slider.h"

namespace Market {

// Asks a shareholder for some shares, at a price of the player's choice.
class MakeOfferPopup : public Market::OfferPopup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::SteppedSlider, sharesSlider)
    LAYOUT_PART(UI::ExtendedText, sharesAmount)
    LAYOUT_PART(Market::OfferPrice, sharesPrice)
    LAYOUT_PART(UI::ExtendedText, titleText)
    LAYOUT_PART(UI::TranslatableText, offerPriceText)
    LAYOUT_PART(Engine::Button, offerButton)

public:
    using Payload = Game::MakeOfferPayload;

    using OfferPopup::OfferPopup;

    int Identifier() const override;

private:
    bool accept(const Game::PayloadPtr& given) override;
    void setUp() override;
    // Resets the price too, so one that the player has typed is lost when the number of shares
    // changes.
    void chooseShares(qint64 shares);
    void bindButton();
    void showTip();
    Engine::Task<> send();

    // Once accept has returned true, neither this nor its ShareHolder is null.
    std::shared_ptr<Payload> payload;
    std::optional<Game::PlayerBalance> balance;
};

}  // namespace Market
