#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "game/bank/promo_offer.h"
#include "ui/countdown/countdown.h"
#include "ui/pictures/remote_picture.h"
#include "ui/text/extended_text.h"

namespace Dashboard {

// While a promotion is current it stands in the place of the properties button, with its icon and the time left.
class PromoController : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, specialOfferButton)
    LAYOUT_PART(Engine::Behaviour, promoButton)
    LAYOUT_PART(Engine::Behaviour, propertiesButton)
    LAYOUT_PART(UI::RemotePicture, icon)
    LAYOUT_PART(UI::ExtendedText, timerLabel)

public:
    using Behaviour::Behaviour;

protected:
    void onCreated() override;
    void onEnabled() override;
    void onDisabled() override;

private:
    void show(const std::optional<Game::PromoOffer>& current);
    void openPromoPopUp();

    std::optional<Game::PromoOffer> offer;
    Engine::CancellationSource CTS{this};
    UI::Countdown countdown;
};

}  // namespace Dashboard
