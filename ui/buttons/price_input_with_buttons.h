#pragma once
#include "engine/object/layout_part.h"
#include "engine/reactive/stream.h"
#include "engine/ui/input/button.h"
#include "engine/ui/input/text_field.h"

#include "engine/text/big_integer.h"

#include <limits>

namespace UI {

// A whole amount of cash that the player types, or changes by steps that grow with it. Typing may leave the limits, and
// an empty field counts as 0; the end of typing and the buttons keep to the limits.
class PriceInputWithButtons : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::TextField, priceInputField)
    LAYOUT_PART(Engine::Button, pricePlusButton)
    LAYOUT_PART(Engine::Button, priceMinusButton)

public:
    using Engine::Behaviour::Behaviour;

    Engine::Property<Engine::BigInteger> InputValue{Engine::BigInteger()};

    void SetValueLimits(qint64 min, const Engine::BigInteger& max, const Engine::BigInteger& initValue);
    void SetValueLimits(qint64 min, qint64 max);
    void SetInitValue(const Engine::BigInteger& initValue);
    void Toggle(bool state);

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    void onPlus();
    void onMinus();
    void onTextChanged(const QString& text);
    void onEndEdit(const QString& text);
    void show(const Engine::BigInteger& value);
    // Told only when it is another one.
    void store(const Engine::BigInteger& value);
    // The number in the text, beside the sign of a currency; without one the field goes back to the last value.
    std::optional<qint64> read(QString text);

    qint64 MinValue = 0;
    Engine::BigInteger MaxValue = std::numeric_limits<qint64>::max();
};

}  // namespace UI
