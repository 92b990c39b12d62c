/*
 * Shows a single promotion with its rewards and a buy button, and closes when that promotion is
 * bought. Its state is a copy of the offer, taken on instantiation, and the slot for the price
 * polling.
 */
#pragma once
#include "engine/object/layout_part.h"
#include "game/bank/bundle_item.h"
#include "game/dashboard/promo_popup_payload.h"
#include "ui/buttons/store/product_purchase_button.h"
#include "ui/navigation/popup/popup.h"
#include "ui/pictures/remote_picture.h"

namespace Dashboard {

// A promotion's picture with its price. Opening marks it as seen; closing lets the service choose anew.
class PromoPopUp : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::RemotePicture, promoOfferImage)
    LAYOUT_PART(Engine::Button, closeButton)
    LAYOUT_PART(UI::ProductPurchaseButton, buyButton)
    LAYOUT_PART(UI::ExtendedText, rewardsText)

public:
    using Payload = Game::PromoPopUpPayload;
    using Popup::Popup;

    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;

protected:
    void onCreated() override;
    void onPopupClosed() override;

private:
    void onPurchased(const Game::BoughtBundle& bought);

    Game::PromoOffer offer;
    // Holds the polling that whenPriced() starts. The poll clears this slot through a reference,
    // so it has to outlive the call as a member.
    Engine::Slot timerDisposable;
};

}  // namespace Dashboard
