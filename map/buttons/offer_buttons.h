#pragma once
#include "engine/ui/input/button.h"
#include "engine/ui/text/label.h"
#include "game/bank/iap_starter_pack_service.h"
#include "game/bank/promo_offer.h"
#include "ui/countdown/countdown.h"
#include "ui/pictures/remote_picture.h"

namespace Map {

// Reports the promotion as shown from that place, and opens its popup.
void openPromoPopUp(const Game::PromoOffer& offer, const QString& offerLocation);

// Shows a button with the picture of an offer and its time left, while there is one. It stands beside that button, so
// that it hears of the next offer while the button is hidden.
class OfferButton : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Use one of its kinds")
    LAYOUT_PART(Engine::Button, button)
    LAYOUT_PART(UI::RemotePicture, itemIcon)
    LAYOUT_PART(Engine::Label, itemLabelText)

public:
    using Engine::Behaviour::Behaviour;

protected:
    void onCreated() override;
    void onEnabled() override;
    void onDisabled() override;
    virtual void onClick() = 0;
    void hideOffer();

    Engine::CancellationSource CTS;
    UI::Countdown countdown;
};

// The promotion that is current.
class PromoButton : public Map::OfferButton {
    Q_OBJECT
    QML_ELEMENT

public:
    using OfferButton::OfferButton;

protected:
    void onCreated() override;
    void onEnabled() override;
    void onClick() override;

private:
    void updatePromo(const std::optional<Game::PromoOffer>& current);

    std::optional<Game::PromoOffer> offer;
};

// The starter pack, until it is bought or its time is up. It opens the bank.
class StarterPacksButton : public Map::OfferButton {
    Q_OBJECT
    QML_ELEMENT

public:
    using OfferButton::OfferButton;

protected:
    void onEnabled() override;
    void onClick() override;

private:
    void setUp(const Game::SellableStarterPacks& offers);
    Engine::Task<> show(QString icon);
};

}  // namespace Map
