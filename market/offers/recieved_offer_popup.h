#pragma once
#include "engine/object/layout_part.h"
#include "market/offers/offer_popup.h"
#include "market/offers/offer_terms.h"

namespace Market {

// An offer for the player's shares, or the counter-offer to one that the player made: to accept or decline. Only the
// first can be countered.
class RecievedOfferPopup : public Market::OfferPopup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Market::OfferTerms, offerTerms)
    LAYOUT_PART(UI::TranslatableText, titleText)
    LAYOUT_PART(UI::TranslatableText, playerText)
    LAYOUT_PART(UI::TranslatableText, offerInfoText)
    LAYOUT_PART(Engine::Button, acceptButton)
    LAYOUT_PART(Engine::Button, declineButton)
    LAYOUT_PART(Engine::Button, counterOfferButton)

public:
    using Payload = Game::RecievedOfferPayload;

    using OfferPopup::OfferPopup;

    int Identifier() const override;

private:
    bool accept(const Game::PayloadPtr& given) override;
    void showOffer() override;
    void setUp() override;
    Engine::Task<> answer(bool accepted);
    void allowAnswers(bool allowed);
    void counter();

    std::shared_ptr<Payload> payload;
};

}  // namespace Market
