#pragma once
#include "engine/ui/input/button.h"
#include "engine/ui/input/slider.h"

namespace UI {

// A whole amount on a slider, between a minus and a plus whose steps grow with it. Its layout is AmountSlider.
class SteppedSlider : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    // Minus and plus move it by one, however large it is.
    Q_PROPERTY(bool singleSteps MEMBER m_singleSteps FINAL)
    LAYOUT_PART(Engine::Slider, slider)
    LAYOUT_PART(Engine::Button, minusButton)
    LAYOUT_PART(Engine::Button, plusButton)

public:
    using Behaviour::Behaviour;

    // Real changes, those made by code included.
    Engine::Event<qint64> OnValueChanged;

    qint64 Value() const { return m_value; }
    void SetValue(qint64 value);
    // The value moves into them. A maximum below the minimum counts as the minimum.
    void SetLimits(qint64 min, qint64 max);
    void SetInteractable(bool interactable);

protected:
    void onCreated() override;

private:
    qint64 m_min = 0;
    qint64 m_max = 0;
    qint64 m_value = 0;  // exact, where the slider's is not
    bool m_singleSteps = false;
    bool m_settingLimits = false;
};

}  // namespace UI
