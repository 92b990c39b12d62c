#pragma once
#include "engine/object/layout_part.h"
#include "game/bank/bundle_item.h"
#include "game/dashboard/info_splash_payload.h"
#include "ui/buttons/store/product_purchase_button.h"
#include "ui/locale/translatable_text.h"
#include "ui/navigation/popup/popup.h"
#include "ui/pictures/remote_picture.h"

namespace Dashboard {

// A banner's large picture with its action, or with the price of what it sells. Opening it uses the banner up.
class InfoSplashPopUp : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::RemotePicture, splashImage)
    LAYOUT_PART(Engine::Button, closeButton)
    LAYOUT_PART(Engine::Button, actionButton)
    LAYOUT_PART(UI::TranslatableText, actionButtonText)
    LAYOUT_PART(UI::ProductPurchaseButton, buyButton)
    LAYOUT_PART(UI::TranslatableText, captionText)

public:
    using Payload = Game::InfoSplashPayload;
    using Popup::Popup;

    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;

protected:
    void onCreated() override;
    void onPopupClosed() override;

private:
    void performAction();
    void onPurchased(const Game::BoughtBundle& bought);

    Game::DashboardBanner banner;
    Engine::Slot timerDisposable;
};

}  // namespace Dashboard
