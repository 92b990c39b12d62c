#pragma once
#include "engine/object/layout_part.h"
#include "game/bank/bundle_item.h"
#include "game/dashboard/promo_popup_payload.h"
#include "ui/buttons/store/product_purchase_button.h"
#include "ui/navigation/popup/popup.h"
#include "ui/pictures/remote_picture.h"

namespace UI::Popups {

// A promotion's picture with its price. Opening marks it as seen; closing lets the service choose anew.
class PromoPopUp : public UI::Widget::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::Widget::RemotePicture, promoOfferImage)
    LAYOUT_PART(Engine::Button, closeButton)
    LAYOUT_PART(UI::Screens::Bank::ProductPurchaseButton, buyButton)
    LAYOUT_PART(UI::ExtendedText, rewardsText)

public:
    using Payload = PromoPopUpPayload;
    using Popup::Popup;

    int Identifier() const override;
    void OnInstantiated(const UI::PayloadPtr& payload, int sortOrder) override;

protected:
    void onCreated() override;
    void OnPopupClosed() override;

private:
    void OnPurchased(const Models::Bank::BoughtBundle& bought);

    Models::SpecialOffers::PromoOffer offer;
    Engine::Slot timerDisposable;
};

}  // namespace UI::Popups
