/*
 * Draws the hours of rent before and after a hire as a bar with two labelled ends, and formats
 * hours for other texts of the employees.
 */
#include "portfolio/employees/progress_info.h"

#include "core/utils/string_format.h"

namespace Portfolio {

void ProgressInfo::Initialize(float min, float max, const QString& minTextKey, const QString& maxTextKey)
{
    const auto showLabel = [](UI::TranslatableText* label, const QString& key) {
        label->setActive(!key.isEmpty());
        if (!key.isEmpty())
            label->SetKey(key);
    };
    // From 8 to 12 hours the slider stands at 4 of 12. From 12 to 12 nothing is gained, so it
    // stands at 12 of 12 and the upper end takes the first label.
    const bool isFull = max <= min;
    impactCalculationSlider->setMaximum(max);
    impactCalculationSlider->setValue(isFull ? max : max - min);
    currentHoursImageDown->setActive(!isFull);
    maxHoursImageDown->setActive(isFull || min != 0);
    showLabel(currentText, minTextKey);
    showLabel(maxText, isFull ? minTextKey : maxTextKey);
    showHours(currentHoursCalculationsText, min);
    showHours(maxHoursCalculationsText, max);
}

void showHours(UI::TranslatableText* text, float hours, const QString& prefix)
{
    // Captured by value, so the prefix and hours stay valid whenever the format is applied.
    text->SetKey(QStringLiteral("time_abbreviation_h"),
                 [=](const QString& format) { return prefix + Core::Translations::StringFormat(format, hours); });
}

}  // namespace Portfolio
