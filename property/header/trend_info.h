#pragma once
#include "engine/object/layout_part.h"
#include "game/nearby/category_trends.h"
#include "ui/countdown/countdown.h"
#include "ui/text/extended_text.h"

namespace UI::New {

// Shows the current trend until it ends. Its layout is TrendBadge.
class TrendInfo : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::ExtendedText, trendText)
    LAYOUT_PART(UI::ExtendedText, timeLeftText)

public:
    using Behaviour::Behaviour;

    void Init(const Models::Categories::CategoriesTrend& trend);

private:
    UI::Countdown m_countdown;
};

}  // namespace UI::New
