/*
 * Declares the popup in which a seller names another price; the base drives it through accept and
 * setUp, and the price and the balance then drive the buttons.
 */
#pragma once
#include "engine/object/layout_part.h"
#include "game/account/player_summary.h"
#include "market/offers/offer_popup.h"
#include "market/offers/offer_price.h"
#include "market/offers/offer_terms.h"

namespace Market {

// Answers an offer with another price. Its way back leads to the offer.
class CounterOfferPopup : public Market::OfferPopup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Market::OfferTerms, recievedOfferAmount)  // sic
    LAYOUT_PART(Market::OfferPrice, offerPriceInput)
    LAYOUT_PART(UI::TranslatableText, priceInCoins)
    LAYOUT_PART(Engine::Button, backButton)
    LAYOUT_PART(Engine::Button, counterButton)

public:
    using Payload = Game::CounterOfferPayload;

    using OfferPopup::OfferPopup;

    int Identifier() const override;

private:
    bool accept(const Game::PayloadPtr& given) override;
    void setUp() override;
    void bindButtons();
    QString refusal() const;
    Engine::Task<> send();
    void back();

    // Set by accept; setUp and all that it binds rely on it not being null.
    std::shared_ptr<Payload> payload;
    // Empty until the balance is first known.
    std::optional<Game::PlayerBalance> balance;
};

}  // namespace Market
