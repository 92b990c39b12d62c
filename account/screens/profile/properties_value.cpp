/*
 * Writes a player's property worth into the layout, in one of two forms. The PlayerSummary form
 * fills the slider, percentage, worth and remaining amount, while the plain number form touches
 * only the worth. Close empties all four parts.
 */
#include "account/screens/profile/properties_value.h"

#include "core/utils/string_format.h"
#include "engine/text/culture.h"
#include "ui/locale/localization_manager.h"
#include "ui/text/amounts.h"

#include <cmath>

namespace Account {

void PropertiesValue::SetData(const Game::PlayerSummary& summary)
{
    using UI::StringUtils::IconCash;
    const float progress = summary.LevelProgress();
    slider->setValue(progress);
    // Rounds to two decimals of a percent: a progress of 0.4567 becomes 4567, then 45.67.
    const double percent = std::nearbyint(double(progress) * 10'000) / 100;
    nextLevelPercentage->setText(UI::Amounts::withPercent(Engine::Culture::current().plain(percent)));
    propertyValue->setText(UI::LocalizationManager::NumberToCultureInfo(summary.PropertyValue, IconCash));
    // A next threshold that is not above the current one means there is no further level, so the
    // text needs no amount.
    if (summary.NextLevelThreshold <= summary.CurrentLevelThreshold)
        return nextLevelLeftValueText->SetKey(HIGHEST_LEVEL_KEY);
    // They may be worth more already: the backend raises his level later.
    const QString left = UI::Amounts::brief(std::max(summary.NextLevelThreshold - summary.PropertyValue, {}));
    // The amount is captured by value because the local would not outlive this call.
    nextLevelLeftValueText->SetKey(LEVEL_PROGRESS_KEY, [left](const QString& text) {
        return Core::Translations::StringFormat(text, left).replace(u'$', IconCash);
    });
}

void PropertiesValue::SetData(qint64 value) { propertyValue->setText(UI::Amounts::shortCash(value)); }

void PropertiesValue::Close()
{
    slider->setValue(0);
    propertyValue->setText({});
    nextLevelPercentage->setText({});
    nextLevelLeftValueText->setText({});
}

}  // namespace Account
