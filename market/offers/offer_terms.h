#pragma once
#include "engine/object/layout_part.h"
#include "game/market/offer.h"
#include "ui/countdown/countdown.h"
#include "ui/text/extended_text.h"

namespace Market {

// The price of an offer that the player has received, and how long it holds. Its layout is OfferAmount.
class OfferTerms : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::ExtendedText, offerPrice)
    LAYOUT_PART(UI::ExtendedText, timerText)

public:
    using Behaviour::Behaviour;

    void Show(const Game::Offers::Offer& offer);

private:
    UI::Countdown countdown;
};

}  // namespace Market
