#pragma once
#include "engine/object/layout_part.h"
#include "market/offers/offer_popup.h"
#include "market/offers/offer_terms.h"

namespace UI::New::Offers {

// An offer for the player's shares, or the counter-offer to one that the player made: to accept or decline. Only the
// first can be countered.
class RecievedOfferPopup : public UI::New::Offers::OfferPopup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::New::Offers::OfferTerms, offerTerms)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, titleText)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, playerText)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, offerInfoText)
    LAYOUT_PART(Engine::Button, acceptButton)
    LAYOUT_PART(Engine::Button, declineButton)
    LAYOUT_PART(Engine::Button, counterOfferButton)

public:
    using Payload = RecievedOfferPayload;

    using OfferPopup::OfferPopup;

    int Identifier() const override;

private:
    bool accept(const UI::PayloadPtr& given) override;
    void setUp() override;
    Engine::Task<> answer(bool accepted);
    void allowAnswers(bool allowed);
    void counter();

    std::shared_ptr<Payload> payload;
};

}  // namespace UI::New::Offers
