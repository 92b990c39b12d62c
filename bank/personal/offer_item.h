#pragma once
#include "bank/personal/offer_template.h"
#include "ui/buttons/store/product_purchase_button.h"
#include "ui/countdown/countdown.h"

namespace UI::Screens::Bank {

// A personalised offer. Each template is a layout with this at its root.
class OfferItem : public Tools::Offers::OfferTemplate {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::ExtendedText, timerText)
    LAYOUT_PART(Engine::Button, card)
    LAYOUT_PART(UI::Screens::Bank::ProductPurchaseButton, buyButton)

public:
    using OfferTemplate::OfferTemplate;
    // While it is shown.
    void Initialize(const Models::PersonalizedOffers::Offer& offer, const Product& product);

    Engine::Event<> OnExpired;

private:
    Countdown timer;
};

}  // namespace UI::Screens::Bank
