#pragma once
#include "engine/ui/input/slider.h"
#include "ui/locale/translatable_text.h"

namespace Portfolio {

// Hours of rent before and after hiring somebody. The slider is what is gained.
class ProgressInfo : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Slider, impactCalculationSlider)
    LAYOUT_PART(UI::TranslatableText, currentHoursCalculationsText)
    LAYOUT_PART(UI::TranslatableText, maxHoursCalculationsText)
    LAYOUT_PART(UI::TranslatableText, currentText)
    LAYOUT_PART(UI::TranslatableText, maxText)
    // Each holds its two texts.
    LAYOUT_PART(Engine::Behaviour, currentHoursImageDown)
    LAYOUT_PART(Engine::Behaviour, maxHoursImageDown)

public:
    using Behaviour::Behaviour;
    // Without a gain the bar is full, and has the first label.
    void Initialize(float min, float max, const QString& minTextKey, const QString& maxTextKey);
};

// "8 h", behind a prefix.
void showHours(UI::TranslatableText* text, float hours, const QString& prefix = {});

}  // namespace Portfolio
