/*
 * Shows the current trend as a negative percentage with the time left, and hides itself at zero.
 */
#include "property/header/trend_info.h"

#include "engine/text/rounding.h"
#include "ui/text/amounts.h"

namespace Property {

void TrendInfo::Init(const Game::Categories::CategoriesTrend& trend)
{
    const auto current = trend.Current.value_or(Game::Categories::CategoryTrend());
    // A trend of 0.25 reads as -25%.
    trendText->setText(u'-'
                       + UI::Amounts::withPercent(QString::number(Engine::toInt32(current.Trend.value_or(0) * 100))));
    setActive(current.EndTime && !UI::Countdown::IsOver(*current.EndTime));
    // Being active implies an end time, so it can be dereferenced.
    if (isActive())
        m_countdown.Start(this, *current.EndTime, {.label = timeLeftText, .atZero = [this] { setActive(false); }});
}

}  // namespace Property
