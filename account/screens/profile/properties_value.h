#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/input/slider.h"
#include "game/account/player_summary.h"
#include "ui/locale/translatable_text.h"

namespace Account {

// What a player's properties are worth, and for the own how far it is to the next level.
class PropertiesValue : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Slider, slider)
    LAYOUT_PART(UI::ExtendedText, propertyValue)
    LAYOUT_PART(UI::ExtendedText, nextLevelPercentage)
    LAYOUT_PART(UI::TranslatableText, nextLevelLeftValueText)

public:
    static constexpr QLatin1String LEVEL_PROGRESS_KEY{"dashboard_level_progress"};
    static constexpr QLatin1String HIGHEST_LEVEL_KEY{"profile_highest_level"};

    using Behaviour::Behaviour;

    void SetData(const Game::PlayerSummary& summary);
    void SetData(qint64 value);
    void Close();
};

}  // namespace Account
