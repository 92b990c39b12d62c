/*
 * Keeps an exact whole value in step with a slider and two buttons. Changes from the slider, the
 * buttons and new limits end in SetValue, which clamps, moves the slider and reports a real
 * change. Until SetLimits is called both limits are 0, and so is the value.
 */
#include "ui/buttons/stepped_slider.h"

#include "core/utils/calculation_utils.h"
#include "engine/text/rounding.h"

namespace UI {

void SteppedSlider::onCreated()
{
    using Core::CalculationUtils;
    Behaviour::onCreated();
    slider->onValueChanged.add([this](double value) {
        if (!m_settingLimits)
            SetValue(Engine::BigInteger::fromDouble(std::round(value)).toInt64());
    });
    minusButton->onClick.add([this] {
        SetValue(m_singleSteps ? m_value - 1
                               : CalculationUtils::GetDecreasedValueWithDynamicStep(m_value, m_min, m_max));
    });
    plusButton->onClick.add([this] {
        // Saturated, because at the largest qint64 a plain + 1 would overflow before SetValue
        // could clamp it.
        SetValue(m_singleSteps ? Engine::addSaturated(m_value, 1)
                               : CalculationUtils::GetIncreasedValueWithDynamicStep(m_value, m_min, m_max));
    });
}

void SteppedSlider::SetValue(qint64 value)
{
    value = std::clamp(value, m_min, m_max);
    slider->setValueSilently(double(value));
    if (std::exchange(m_value, value) != value)
        OnValueChanged(value);
}

void SteppedSlider::SetLimits(qint64 min, qint64 max)
{
    m_min = min;
    m_max = std::max(min, max);
    // New bounds may make the slider change its own value; the flag keeps such an intermediate or
    // rounded value out of m_value.
    m_settingLimits = true;
    slider->setMinimum(double(m_min));
    slider->setMaximum(double(m_max));
    m_settingLimits = false;
    SetValue(m_value);
}

void SteppedSlider::SetInteractable(bool interactable)
{
    for (Engine::Control* const control : std::initializer_list<Engine::Control*>{slider, minusButton, plusButton})
        control->setInteractable(interactable);
}

}  // namespace UI
