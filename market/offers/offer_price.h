#pragma once
#include "engine/object/layout_part.h"
#include "game/market/offer.h"
#include "ui/buttons/price_input_with_buttons.h"

namespace Market {

// The price that the player names. While it lies beyond its limits a message says so. Its layout is OfferPriceInput.
class OfferPrice : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::PriceInputWithButtons, input)
    LAYOUT_PART(Engine::Behaviour, lowPriceErrorMessage)
    LAYOUT_PART(Engine::Behaviour, highPriceErrorMessage)

public:
    using Behaviour::Behaviour;

    // Of the price or its limits.
    Engine::Event<> OnChanged;

    // The first price may lie beyond the limits.
    void Reset(const Game::Offers::PriceLimits& newLimits, qint64 price)
    {
        limits = newLimits;
        input->SetValueLimits(limits.Min, limits.Max, price);
        following = input->InputValue.subscribe([this](const Engine::BigInteger& value) {
            // An emptied field waits for a price; it has no wrong one.
            const bool isEmpty = input->priceInputField->text().isEmpty();
            lowPriceErrorMessage->setActive(value < limits.Min && !isEmpty);
            highPriceErrorMessage->setActive(value > limits.Max);
            OnChanged();
        });
    }

    Engine::BigInteger Value() const { return input->InputValue.value(); }
    bool IsAllowed() const { return Value() >= limits.Min && Value() <= limits.Max; }

private:
    Game::Offers::PriceLimits limits;
    Engine::Slot following;
};

}  // namespace Market
