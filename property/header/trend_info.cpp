#include "property/header/trend_info.h"

#include "engine/text/rounding.h"
#include "ui/text/amounts.h"

namespace UI::New {

void TrendInfo::Init(const Models::Categories::CategoriesTrend& trend)
{
    const auto current = trend.Current.value_or(Models::Categories::CategoryTrend());
    trendText->setText(u'-' + Amounts::withPercent(QString::number(Engine::toInt32(current.Trend.value_or(0) * 100))));
    setActive(current.EndTime && !Countdown::isOver(*current.EndTime));
    if (isActive())
        m_countdown.start(this, *current.EndTime, {.label = timeLeftText, .atZero = [this] { setActive(false); }});
}

}  // namespace UI::New
