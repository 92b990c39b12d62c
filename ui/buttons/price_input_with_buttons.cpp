/*
 * Keeps a text field, two step buttons and the observable InputValue in agreement. Steps and
 * corrected values go through show, which writes the field and then stores the value; typing goes
 * through read and store, which leave a valid text as the player typed it. The handlers are
 * connected only while the component is enabled.
 */
#include "ui/buttons/price_input_with_buttons.h"

#include "core/utils/calculation_utils.h"
#include "engine/text/logging.h"

#include <QRegularExpression>

using Engine::BigInteger;
using Core::CalculationUtils;

namespace UI {

void PriceInputWithButtons::onEnabled()
{
    Engine::Behaviour::onEnabled();
    pricePlusButton->onClick.add({this, &PriceInputWithButtons::onPlus});
    priceMinusButton->onClick.add({this, &PriceInputWithButtons::onMinus});
    priceInputField->onValueChanged.add({this, &PriceInputWithButtons::onTextChanged});
    priceInputField->onEndEdit.add({this, &PriceInputWithButtons::onEndEdit});
}

void PriceInputWithButtons::onDisabled()
{
    pricePlusButton->onClick.remove({this, &PriceInputWithButtons::onPlus});
    priceMinusButton->onClick.remove({this, &PriceInputWithButtons::onMinus});
    priceInputField->onValueChanged.remove({this, &PriceInputWithButtons::onTextChanged});
    priceInputField->onEndEdit.remove({this, &PriceInputWithButtons::onEndEdit});
    Engine::Behaviour::onDisabled();
}

void PriceInputWithButtons::SetValueLimits(qint64 min, const BigInteger& max, const BigInteger& initValue)
{
    // The limits are set before show, because a listener told of the new value may already step
    // it. The initial value itself is not clamped.
    MinValue = min;
    MaxValue = max;
    show(initValue);
}

void PriceInputWithButtons::SetValueLimits(qint64 min, qint64 max)
{
    // The current value stays as it is, even outside the new limits, until a step or the end of an
    // edit.
    MinValue = min;
    MaxValue = max;
}

void PriceInputWithButtons::SetInitValue(const BigInteger& initValue) { show(initValue); }

void PriceInputWithButtons::Toggle(bool state)
{
    pricePlusButton->setInteractable(state);
    priceMinusButton->setInteractable(state);
}

void PriceInputWithButtons::show(const BigInteger& value)
{
    // First the field: whoever hears of the value may change it.
    priceInputField->setTextSilently(value.toString());
    store(value);
}

void PriceInputWithButtons::store(const BigInteger& value)
{
    if (InputValue.value() != value)
        InputValue = value;
}

void PriceInputWithButtons::onPlus()
{
    show(CalculationUtils::GetIncreasedValueWithDynamicStep(InputValue.value(), MinValue, MaxValue));
}

void PriceInputWithButtons::onMinus()
{
    show(CalculationUtils::GetDecreasedValueWithDynamicStep(InputValue.value(), MinValue, MaxValue));
}

std::optional<qint64> PriceInputWithButtons::read(QString text)
{
    static const QRegularExpression ICON_CASH_PATTERN(QStringLiteral("\\<(.*?)\\>"));
    // Cuts the first bracketed tag out of the copy, so only the text around it is parsed.
    if (const auto tag = ICON_CASH_PATTERN.match(text); tag.hasMatch())
        text.remove(tag.capturedStart(), tag.capturedLength());
    const std::optional<BigInteger> value = BigInteger::parse(text);
    // A number beyond qint64 is treated like text that is no number: the field returns to the last
    // stored value and InputValue stays.
    if (value && value->fitsInt64())
        return value->toInt64();
    priceInputField->setTextSilently(InputValue.value().toString());
    Engine::Log::error("Input invalid value");
    return std::nullopt;
}

void PriceInputWithButtons::onTextChanged(const QString& text)
{
    if (text.isEmpty())
        store(0);
    else if (const std::optional<qint64> value = read(text))
        store(*value);
}

void PriceInputWithButtons::onEndEdit(const QString& text)
{
    // With limits 100 to 5000, typing 7000 ends as 5000 and an empty field as 100; 300 is merely
    // stored, since the field already shows it.
    const std::optional<qint64> typed = text.isEmpty() ? 0 : read(text);
    if (!typed)
        return;
    const BigInteger value(*typed);
    if (value < BigInteger(MinValue))
        show(MinValue);
    else if (value > MaxValue)
        show(MaxValue);
    else if (text.isEmpty())
        show(value);
    else
        store(value);
}

}  // namespace UI
