#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"
#include "core/balance/balance_config.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/slider.h"
#include "game/account/achievement.h"
#include "ui/locale/translatable_text.h"

namespace Account {

// One achievement with its stars and the way to the next. Its layout is AchievementRow.
class AchievementElement : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, loaderBackground)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, spriteImg)
    LAYOUT_PART(UI::TranslatableText, title)
    LAYOUT_PART(UI::TranslatableText, content)
    LAYOUT_PART(UI::TranslatableText, status)
    LAYOUT_PART(Engine::Slider, progressBar)
    LAYOUT_PART(Engine::Behaviour, stars)  // its children, in their order

public:
    static constexpr QLatin1String ACHIEVEMENT_FINISHED_KEY{"achievements_completed_label"};

    struct Payload {
        Game::Achievement Achievement;
        std::optional<Core::AchievementConfig> Config;  // without it the id stands for the name
        int Index = 0;
    };
    using Behaviour::Behaviour;

    void Set(const Payload& payload);
};

}  // namespace Account
