#pragma once
#include "bank/personal/offer_template.h"
#include "ui/buttons/store/product_purchase_button.h"
#include "ui/countdown/countdown.h"

namespace Bank {

// A personalised offer. Each template is a layout with this at its root.
class OfferItem : public Bank::OfferTemplate {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::ExtendedText, timerText)
    LAYOUT_PART(Engine::Button, card)
    LAYOUT_PART(UI::ProductPurchaseButton, buyButton)

public:
    using OfferTemplate::OfferTemplate;
    // While it is shown. False when it cannot tell what the offer holds.
    bool Initialize(const Offer& offer, const Platform::Product& product);

    Engine::Event<> OnExpired;

private:
    UI::Countdown timer;
};

}  // namespace Bank
