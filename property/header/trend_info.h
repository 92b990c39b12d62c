#pragma once
#include "engine/object/layout_part.h"
#include "game/nearby/category_trends.h"
#include "ui/countdown/countdown.h"
#include "ui/text/extended_text.h"

namespace Property {

// Shows the current trend until it ends. Its layout is TrendBadge.
class TrendInfo : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::ExtendedText, trendText)
    LAYOUT_PART(UI::ExtendedText, timeLeftText)

public:
    using Behaviour::Behaviour;

    void Init(const Game::Categories::CategoriesTrend& trend);

private:
    UI::Countdown m_countdown;
};

}  // namespace Property
